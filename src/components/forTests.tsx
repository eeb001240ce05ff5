/*
 * Sets up what components expect around them, namely the store, the safe area, the app's context
 * and the modal layer, and renders a component inside. The store is filled before the first
 * render, and `redraw` wraps the next element in the same way.
 */
import {render} from '@testing-library/react-native';
import type {ReactElement} from 'react';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {createContextService} from '#/shell/contextService';
import {appStartSuccessAction} from '#/store/slices/app';
import {store} from '#/store/store';
import {translations} from '#/translations';
import {AppContext} from './AppContext';
import {ModalLayer} from './frames/ModalLayer';

/**
 * Given up front because nothing measures the screen in a test, and the provider draws its
 * children only once it has insets.
 */
const metrics = {
  frame: {x: 0, y: 0, width: 360, height: 780},
  insets: {top: 24, right: 0, bottom: 48, left: 0},
};

/** Draws a component as the app does: in English, light, at the usual font size. */
export function draw(component: ReactElement) {
  const english = {code: 'en', name: 'English', analyticsName: 'English'};
  store.dispatch(appStartSuccessAction({languages: [english], currencies: []}));
  const service = createContextService({isDark: false, fontSize: 1, texts: translations.EN});
  // Both renders go through this one tree, so React updates the component in `redraw` and keeps
  // its state.
  const inApp = (inner: ReactElement) => (
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={metrics}>
        <AppContext value={service}>
          <ModalLayer>{inner}</ModalLayer>
        </AppContext>
      </SafeAreaProvider>
    </Provider>
  );
  const view = render(inApp(component));
  return {...view, redraw: (next: ReactElement) => view.rerender(inApp(next))};
}
