/*
 * Draws a small floating bar with three buttons, labelled with the theme, language and font size
 * now in force; a press moves that value on to the next. Theme and font size go to the store as
 * changes of style_params, while the language goes through applyLanguage. The labels are read back
 * from the store, so the bar keeps no state of its own.
 */
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {useAppDispatch, useAppSelector} from '#/store/hooks';
import {settingsStyleParamsAction} from '#/store/slices/app';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {applyLanguage} from './core/language';
import {useRun} from './core/run';

const sizes = [0.9, 1, 1.2, 1.4];
/**
 * The last value leads back to the first: from 1.4, at index 3, (3 + 1) % 4 gives 0, so 0.9. A
 * value that isn't in the list has index -1 and leads to the first one too.
 */
const after = <T,>(list: T[], value: T) => list[(list.indexOf(value) + 1) % list.length];

/** Switches theme, language and font size in development builds, until the settings can. */
export function DevelopmentBar() {
  const {getStyle} = useApp();
  const dispatch = useAppDispatch();
  const {dark_theme, font_size} = useAppSelector(({app}) => app.style_params);
  const locale = useAppSelector(({lang}) => lang.locale);
  const {navigated, showLoader} = useRun();
  const locales = utils.getSupportedLangs().map(({value}) => value);

  const buttons: [label: string, press: () => void][] = [
    [
      dark_theme ? 'Dark' : 'Light',
      () => dispatch(settingsStyleParamsAction({field: 'dark_theme', value: !dark_theme})),
    ],
    [locale, () => void applyLanguage(after(locales, locale))],
    [
      `× ${font_size}`,
      () => dispatch(settingsStyleParamsAction({field: 'font_size', value: after(sizes, font_size)})),
    ],
  ];
  // It would lie over the buttons of consent and splash.
  if (!navigated || showLoader) return null;
  // Order and number of the buttons are fixed, so the index is a stable key; a label as key would
  // mount its button anew after a press.
  return (
    <View style={getStyle(styles.bar)}>
      {buttons.map(([label, press], index) => (
        <DebouncedTouchable key={index} debounce={0} onPress={press} style={getStyle(styles.button)}>
          <QVText style={getStyle(styles.label)}>{label}</QVText>
        </DebouncedTouchable>
      ))}
    </View>
  );
}

const styles = styleTable({
  bar: {
    position: 'absolute',
    bottom: 80,
    alignSelf: 'center',
    flexDirection: 'row',
    borderRadius: 22,
    backgroundColor: 'qvDark',
    opacity: 0.9,
  },
  button: {minWidth: 64, height: 44, alignItems: 'center', justifyContent: 'center'},
  label: {fontSize: 12, fontFamily: font(600), color: 'white'},
});
