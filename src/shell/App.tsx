import {useLayoutEffect, useState} from 'react';
import {Provider} from 'react-redux';
import {loadFonts} from '#/platform/drawing/fonts';
import {GestureRoot} from '#/platform/drawing/gestureRoot';
import {keepLaunchScreen} from '#/platform/drawing/launchScreen';
import {persistor, store} from '#/store/store';
import {beforeFirstScreen} from './beforeFirstScreen';
import {Root} from './Root';

keepLaunchScreen();
// On phones a text that is drawn before its font stays in another one. They load while the saved state is read.
const fonts = loadFonts().catch(() => {});

/** Draws nothing until the saved state is back; what draws is not even loaded before the start request has left. */
export function App() {
  const [isReady, setReady] = useState(false);
  useLayoutEffect(() => {
    persistor
      .whenRestored()
      .then(beforeFirstScreen)
      .then(() => fonts)
      .finally(() => setReady(true));
  }, []);
  if (!isReady) return null;
  return (
    <Provider store={store}>
      <GestureRoot style={{flex: 1}}>
        <Root />
      </GestureRoot>
    </Provider>
  );
}
