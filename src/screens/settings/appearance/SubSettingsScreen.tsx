/*
 * Shows the appearance settings kept in the store's style_params and writes changes back one field
 * at a time. A tap on a switch computes the new value from the params of the current render,
 * dispatches it and then reports it to the analytics. The switches hold no state of their own and
 * move when the store's new params come back through the selector. The font size has a screen of
 * its own, reached from here.
 */
import {ScrollView} from 'react-native';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {SwitchRow} from '#/components/rows/SwitchRow';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {settingsStyleParamsAction} from '#/store/slices/app';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';
import type {StyleParams} from '#/types/settings';
import {utils} from '#/utils';
import {SettingsGroup} from '../SettingsGroup';
import {mainScreenAfter, reportedMainScreen} from './appearance';

const {styleParams} = AppConstants;
/**
 * Pairs the stored value with the key of its label, since the two differ: 'Coins' is labelled by
 * market_cap. The rows appear in this order.
 */
const mainScreens: [StyleParams['main_screen'], keyof typeof styleParams][] = [
  ['News', 'news'],
  ['Coins', 'market_cap'],
  ['Folio', 'folio'],
  ['Selvar', 'selvar'],
];

/**
 * Both kinds of change share one event and are told apart by Item.
 */
const report = (Item: string, Value: string) =>
  utils.eventReporter({
    analyticsEvent: 'ChangeSettings',
    data: {Item, Value, Group: 'Styles', Subgroup: 'Appearance'},
  });

/** The theme, the way to the font size, and the tab on which the app opens. */
export function SubSettingsScreen({route, navigation}: ScreenProps<'SubSettingsScreen'>) {
  const {getColor, getStyle, lang} = useApp();
  const dispatch = useAppDispatch();
  const params = useAppSelector(({app}) => app.style_params);
  // Without this flag the 'Selvar' row is left out of the list; the stored choice itself isn't
  // touched here.
  const hasSelvar = useAppSelector(({app}) => app.selvar_enabled);
  useScreenView({Name: 'Settings Appearance'});

  // The dispatch doesn't change the params this render holds, so the new value is laid over them
  // for the report; otherwise the theme before the tap would be named. Switching the system theme
  // on hides the dark theme row but leaves the dark_theme field as it was.
  const toggleTheme = (field: 'system_theme' | 'dark_theme') => {
    const value = !params[field];
    dispatch(settingsStyleParamsAction({field, value}));
    report('Theme', utils.themeName({...params, [field]: value}));
  };
  // The value stored may differ from the row that was tapped: a tap on 'News' while it is chosen
  // stores 'Coins', so one screen stays chosen. The report uses that resulting value, in the
  // analytics' own wording: 'Coins' goes out as 'MarketCap'.
  const chooseMainScreen = (tapped: StyleParams['main_screen']) => {
    const value = mainScreenAfter(tapped, params.main_screen);
    dispatch(settingsStyleParamsAction({field: 'main_screen', value}));
    report('MainScreen', reportedMainScreen[value]);
  };
  const look = {style: getStyle(styles.row), textStyle: getStyle(styles.text)};
  // Fills the [OS] mark in the description of the system theme; any platform but iOS is called
  // Android.
  const system = utils.getPlatform() === 'ios' ? 'iOS' : 'Android';
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('contentBackground')}}>
      <Header text={route.params?.header} onBack={navigation.goBack} />
      <ScrollView contentContainerStyle={{paddingHorizontal: 16, paddingBottom: 32}}>
        <SettingsGroup title={lang('setting.layout.extendedList')}>
          <SwitchRow
            {...look}
            rowText={lang(styleParams.settings_system_theme)}
            description={lang('setting.layout.theme.system.descr').replace('[OS]', system)}
            isOn={params.system_theme}
            onPress={() => toggleTheme('system_theme')}
          />
          {params.system_theme ? null : (
            <SwitchRow
              {...look}
              rowText={lang(styleParams.settings_dark_theme)}
              isOn={params.dark_theme}
              onPress={() => toggleTheme('dark_theme')}
            />
          )}
          <DebouncedTouchable
            onPress={() => navigation.navigate('FontScreen')}
            style={[getStyle(styles.row), getStyle(styles.link)]}
          >
            <QVText style={getStyle(styles.text)}>{lang('settings.fontSize')}</QVText>
            <Icon rtl name="chevron_right" size={12} color={getColor('dark_white')} />
          </DebouncedTouchable>
        </SettingsGroup>
        <SettingsGroup title={lang('setting.layout.mainScreen')}>
          {mainScreens
            .filter(([screen]) => screen !== 'Selvar' || hasSelvar)
            .map(([screen, key]) => (
              <SwitchRow
                key={screen}
                {...look}
                rowText={lang(styleParams[key])}
                isOn={screen === params.main_screen}
                onPress={() => chooseMainScreen(screen)}
              />
            ))}
        </SettingsGroup>
      </ScrollView>
    </ScreenWrapper>
  );
}

/**
 * The link takes row first and adds the horizontal layout, which puts the chevron at the far end
 * from the text.
 */
const styles = styleTable({
  row: {minHeight: 48, paddingVertical: 8, paddingHorizontal: 16},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
  link: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12},
});
