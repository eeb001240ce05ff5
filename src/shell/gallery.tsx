/*
 * Draws the icons, pictures, animations and some components of the app on one scrolling page, as
 * two columns side by side. Both columns are the same Pieces tree and differ only in the
 * AppContext value above them, which holds the light or the dark theme. Icons and pictures come
 * from iconNames and images, so a new entry there shows up without a change here. The store is
 * provided around everything, and the root is registered as soon as the module runs.
 */
import {registerRootComponent} from 'expo';
import {use, type ReactNode} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import {Provider} from 'react-redux';
import {AppContext} from '#/components/AppContext';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {Loader} from '#/components/loaders/Loader';
import {NoImage} from '#/components/loaders/NoImage';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {iconNames} from '#/icons/names';
import startupLogoAnimation from '#/images/animations/startupLogoAnimation.json';
import {images} from '#/images/images';
import {Animation} from '#/platform/drawing/animation';
import {loadFonts} from '#/platform/drawing/fonts';
import {store} from '#/store/store';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {translations} from '#/translations';
import {createContextService} from './contextService';

// Shows what the app is drawn from, on light and on dark ground: open the preview with "?gallery".

const texts = translations.EN;
/**
 * Built once, when the module loads, so both contexts keep their identity however often Gallery is
 * drawn. The first is light, the second dark.
 */
const themes = [false, true].map(isDark => createContextService({isDark, fontSize: 1, texts}));
/**
 * The import starts here and not inside CubeFilm because `use` needs the same promise at each
 * drawing. One made while drawing would be new each time and would suspend again.
 */
const cubeFilm = import('#/images/animations/farmingCubeAnimation.json');

/**
 * Title and row lie in a fragment, so they become direct children of the page and no box of their
 * own surrounds them.
 */
function Section({title, children}: {title: string; children: ReactNode}) {
  const {getStyle} = useApp();
  return (
    <>
      <QVText style={getStyle(styles.title)}>{title}</QVText>
      <View style={getStyle(styles.row)}>{children}</View>
    </>
  );
}

/**
 * The caption keeps to one line, so a long icon name is cut and doesn't make its tile taller than
 * the others.
 */
function Named({name, children}: {name: string; children: ReactNode}) {
  const {getStyle} = useApp();
  return (
    <View style={getStyle(styles.named)}>
      {children}
      <QVText numberOfLines={1} style={getStyle(styles.name)}>
        {name}
      </QVText>
    </View>
  );
}

function CubeFilm() {
  // Suspends until the import is done. The JSON arrives as the default export of its module.
  const {default: film} = use(cubeFilm);
  return <Animation source={film} loop style={{width: 192, height: 192}} />;
}

/**
 * Takes colours and styles from useApp and names no theme itself, which is what lets one tree
 * serve both columns.
 */
function Pieces() {
  const {getColor, getStyle} = useApp();
  return (
    <View style={getStyle(styles.page)}>
      <Section title="Icons">
        {iconNames.map(name => (
          <Named key={name} name={name}>
            <Icon name={name} size={32} color={getColor('dark_white')} />
          </Named>
        ))}
      </Section>
      <Section title="Pictures">
        {Object.entries(images).map(([name, source]) => (
          <Named key={name} name={name}>
            <QvBaseImage source={source} width={72} height={72} resizeMode="contain" />
          </Named>
        ))}
      </Section>
      <Section title="Animations">
        <Animation source={startupLogoAnimation} loop style={{width: 180, height: 360}} />
        <CubeFilm />
      </Section>
      <Section title="Components">
        <Button text="Button" />
        <Button text="Disabled" disabled />
        <Button text="Plain" noBackground />
        <ShadowContainer style={getStyle(styles.card)}>
          <QVText style={getStyle(styles.text)}>{'A card with <b>bold</b> text'}</QVText>
        </ShadowContainer>
        <View style={{width: 72, height: 72}}>
          <NoImage />
        </View>
        <Loader />
      </Section>
    </View>
  );
}

/**
 * The row direction of the scrolled content sets the two columns next to each other, and `flex: 1`
 * in the page style gives them equal shares. The index is good enough as a key, since the list of
 * themes never changes.
 */
function Gallery() {
  return (
    <Provider store={store}>
      <GestureHandlerRootView style={StyleSheet.absoluteFill}>
        <ScrollView contentContainerStyle={{flexDirection: 'row'}}>
          {themes.map((service, index) => (
            <AppContext key={index} value={service}>
              <Pieces />
            </AppContext>
          ))}
        </ScrollView>
      </GestureHandlerRootView>
    </Provider>
  );
}

/**
 * Colours are given by name and not by value. They go through getStyle at each drawing, so the
 * same table fits both grounds.
 */
const styles = styleTable({
  page: {flex: 1, padding: 16, backgroundColor: 'contentBackground'},
  title: {fontSize: 18, lineHeight: 28, fontFamily: font(600), color: 'dark_white', marginTop: 16},
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12},
  named: {width: 76, alignItems: 'center', gap: 4},
  name: {fontSize: 8, lineHeight: 10, fontFamily: font(400), color: 'dark_light'},
  card: {padding: 16, borderRadius: 8, backgroundColor: 'default_dark_grey'},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
});

// Not awaited: the page is registered at once, whether or not the fonts are there.
void loadFonts();
registerRootComponent(Gallery);
