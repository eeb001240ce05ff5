/*
 * Starts the gallery as an app of its own: once the saved store is restored, it takes the look
 * from the address and registers the root component. Gallery subscribes to that look, makes a
 * context service from its theme, text size and language, and wraps the page in the providers. The
 * bar above the page sets no state: a press writes a new address, and the change comes back down
 * through useLook.
 */
import {registerRootComponent} from 'expo';
import {Suspense, useMemo} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {AppContext} from '#/components/AppContext';
import {ModalLayer} from '#/components/frames/ModalLayer';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {LayoutRoot} from '#/platform/drawing/layoutRoot';
import {loadFonts} from '#/platform/drawing/fonts';
import {persistor, store} from '#/store/store';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {translations} from '#/translations';
import {createContextService} from '../contextService';
import {nextLocale, openLook, startLook, useLook, type Look} from './look';
import {pages} from './pages';

// Shows what the app is drawn from, page by page and in every look: open the preview with "?gallery".

/** Switches page and look; both stand in the address, so that a reload keeps them. */
function LookBar({look}: {look: Look}) {
  const {getStyle} = useApp();
  // Goes round the sizes: 1 to 1.4, 1.4 to 0.9, and 0.9 or any other number typed into the address
  // back to 1.
  const after = look.fontSize === 1 ? 1.4 : look.fontSize === 1.4 ? 0.9 : 1;
  // Each button holds just the part of the look that it changes, and a press lays it over the
  // current one. The label is also the React key and is compared with look.page to mark the chosen
  // page, so a page must not be named like another button.
  const buttons: [label: string, next: Partial<Look>][] = [
    ...Object.keys(pages).map((page): [string, Partial<Look>] => [page, {page}]),
    [look.isDark ? 'Dark' : 'Light', {isDark: !look.isDark}],
    [look.locale, {locale: nextLocale(look.locale)}],
    [`× ${look.fontSize}`, {fontSize: after}],
  ];
  return (
    <View style={getStyle(styles.bar)}>
      {buttons.map(([label, next]) => (
        <DebouncedTouchable
          key={label}
          debounce={0}
          onPress={() => openLook({...look, ...next})}
          style={getStyle(label === look.page ? styles.chosen : styles.button)}
        >
          <QVText style={getStyle(styles.label)}>{label}</QVText>
        </DebouncedTouchable>
      ))}
    </View>
  );
}

function Page({look}: {look: Look}) {
  const {getColor, getStyle} = useApp();
  // An unknown name in the address gives undefined here in spite of the type; the bar is still
  // drawn then, so a real page stays within reach.
  const Shown = pages[look.page];
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={{backgroundColor: getColor('contentBackground')}}
      contentContainerStyle={getStyle(styles.page)}
    >
      <LookBar look={look} />
      <Suspense>{Shown ? <Shown /> : null}</Suspense>
    </ScrollView>
  );
}

function Gallery() {
  const look = useLook();
  const {isDark, fontSize, locale} = look;
  // The page is left out of the dependencies, so moving between pages keeps the same service
  // object.
  const service = useMemo(() => {
    const texts = translations[locale as keyof typeof translations];
    return createContextService({isDark, fontSize, texts});
  }, [isDark, fontSize, locale]);
  // The key remounts everything under LayoutRoot when the language changes, so what a page keeps
  // in state starts anew; a change of theme or text size keeps it.
  return (
    <Provider store={store}>
      <GestureHandlerRootView style={StyleSheet.absoluteFill}>
        <SafeAreaProvider>
          <AppContext value={service}>
            <LayoutRoot key={locale}>
              <ModalLayer>
                <Page look={look} />
              </ModalLayer>
            </LayoutRoot>
          </AppContext>
        </SafeAreaProvider>
      </GestureHandlerRootView>
    </Provider>
  );
}

const styles = styleTable({
  page: {padding: 16, paddingBottom: 64},
  bar: {flexDirection: 'row', flexWrap: 'wrap', gap: 8},
  button: {
    height: 32,
    paddingHorizontal: 12,
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: 'qvMedium',
  },
  chosen: {
    height: 32,
    paddingHorizontal: 12,
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: 'qvBlue',
  },
  label: {fontSize: 12, fontFamily: font(600), color: 'white'},
});

// Not waited for, so the first render may come before the fonts.
void loadFonts();
// What an earlier visit saved would come over the look.
void persistor.whenRestored().then(() => {
  startLook();
  registerRootComponent(Gallery);
});
