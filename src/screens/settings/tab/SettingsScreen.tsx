/*
 * Builds the settings tab from the store, the row tables in `AppConstants` and the actions of
 * `useMenu`. The key of a table row picks its action, so the two belong together. The screen's own
 * state says whether the language modal is open and how far the debug button has been revealed.
 * `HiddenEntry` watches the touches over the title and, on the right sequence, starts the confetti
 * and reveals the button. While `useRowHints` holds the page, scrolling is off and a layer over
 * the page takes the touches.
 */
import {useNavigation} from '@react-navigation/native';
import {useRef, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {GameBanner} from '#/components/game/GameBanner';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {Confetti} from '#/components/pictures/Confetti';
import {settingsRef} from '#/components/tabLists';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {AppConstants} from '#/constants/AppConstants';
import {settings} from '#/settings';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {utils} from '#/utils';
import {SettingsGroup} from '../SettingsGroup';
import {AccountInfo} from './AccountInfo';
import {gestureWatcher, stepOf} from './developerGesture';
import {LangModal} from './LangModal';
import {MenuRow} from './MenuRow';
import {useMenu} from './useMenu';
import {useRowHints} from './useRowHints';

const {tabBarHeight, mainSettings, abouApp} = AppConstants;
/**
 * The order here is the order on the page; the titles are keys for `lang`.
 */
const groups = [
  {title: 'settings.basicSettings', rows: mainSettings},
  {title: 'settings.aboutApp', rows: abouApp},
] as const;

/** The last tab: the account, and the way to all settings and pages about the app. */
export function SettingsScreen() {
  const {getColor, lang} = useApp();
  const navigation = useNavigation();
  const locale = useAppSelector(state => state.lang.locale);
  const languages = useAppSelector(selectors.languages);
  const userData = useAppSelector(({user}) => user.auth_payload);
  const isSignedIn = useAppSelector(selectors.isSignedIn);
  const hasNotifs = useAppSelector(({notifications}) => notifications.notifs_unread_payload);
  const [isChoosing, setChoosing] = useState(false);
  // Moves one way: from `hidden` to `celebrated` on the gesture, and to `shown` when the confetti
  // ends. The button stands in both later stages, the confetti only in the middle one.
  const [developer, setDeveloper] = useState<'hidden' | 'celebrated' | 'shown'>('hidden');
  const page = useRef<ScrollView>(null);
  // The row for the language opens the modal on this screen instead of navigating, hence the
  // callback.
  const actions = useMenu(() => setChoosing(true));
  const hints = useRowHints(page);
  useScreenView({Name: 'Settings'});

  const changeLanguage = ({value, analytics_name}: utils.LanguageOption) => {
    // Comes before the check, so that choosing the current language still closes the list, with no
    // report and no change.
    setChoosing(false);
    if (value === locale) return;
    utils.eventReporter({
      analyticsEvent: 'ChangeLanguage',
      data: analytics_name ? {Language: analytics_name} : {},
    });
    void utils.changeLanguage(value);
  };
  const showDeveloper = () => {
    // A repeated gesture keeps the stage as it is, so the confetti doesn't start again, though the
    // page still scrolls to its end.
    setDeveloper(now => (now === 'hidden' ? 'celebrated' : now));
    // Once the button stands there.
    setTimeout(() => page.current?.scrollToEnd({animated: true}), 100);
  };
  // One view serves two refs: `page`, for this screen and `useRowHints`, and the shared
  // `settingsRef`, which offers a list's `scrollToOffset` on top of `scrollTo`, so an offset of
  // 120 becomes a `y` of 120. React passes null when the view goes, and both refs are then
  // cleared.
  const hold = (view: ScrollView | null) => {
    page.current = view;
    settingsRef.current = view && {
      scrollToOffset: ({offset, animated}) => view.scrollTo({y: offset, animated}),
    };
  };
  // A missing or empty nickname is the sign of an unfinished registration. The result counts only
  // if `isSignedIn` holds.
  const member = userData?.nickname ? 'loggedIn' : 'activate';
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('contentBackground')}}>
      <Header
        isRoot
        headerCentered={false}
        style={{paddingStart: 16}}
        text={lang('settingsC.title')}
        hasNotifs={Boolean(hasNotifs)}
        onBells={() => navigation.navigate('NotificationCenterScreen')}
      />
      <HiddenEntry onCode={showDeveloper} />
      <ScrollView
        ref={hold}
        scrollEnabled={!hints.isHeld}
        scrollEventThrottle={50}
        onScroll={hints.scrolled}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{padding: 16, paddingTop: 8, paddingBottom: tabBarHeight + 16}}
      >
        <AccountInfo
          infoType={isSignedIn ? member : 'suggestLogin'}
          userData={userData}
          onSignIn={() => navigation.navigate('AuthScreen', {from: 'Settings'})}
          onRegister={() => navigation.navigate('AuthScreen', {register: true, from: 'Settings'})}
          onAccountInfo={() => navigation.navigate('AccountSettingsScreen')}
          onPublicProfile={() =>
            userData.id && navigation.navigate('UserInfoScreen', {from: 'Settings', id: Number(userData.id)})
          }
        />
        <GameBanner />
        {groups.map(({title, rows}) => (
          <SettingsGroup key={title} title={lang(title)} indent={48}>
            {rows.map(row => (
              <MenuRow
                key={row.key}
                text={lang(row.localized)}
                icon={row.icon}
                iconSize={'iconSize' in row ? row.iconSize : undefined}
                value={'lang' in row ? languages.find(({value}) => value === locale)?.key : undefined}
                onPress={() => actions[row.key](lang(row.localized))}
                textRef={row.key === 'option_style' ? hints.appearance : undefined}
                valueRef={'lang' in row ? hints.language : undefined}
              />
            ))}
          </SettingsGroup>
        ))}
        {utils.isDebug() || developer !== 'hidden' ? (
          <Button
            deCap={false}
            text="DEBUG"
            onPress={() => navigation.navigate('DebugScreen')}
            style={{marginTop: 24, alignSelf: 'center'}}
          />
        ) : null}
      </ScrollView>
      {hints.isHeld ? <View onStartShouldSetResponder={() => true} style={StyleSheet.absoluteFill} /> : null}
      <LangModal
        visible={isChoosing}
        languages={languages}
        onChangeLang={changeLanguage}
        hideModal={() => setChoosing(false)}
      />
      {developer === 'celebrated' ? <Confetti onEnd={() => setDeveloper('shown')} /> : null}
    </ScreenWrapper>
  );
}

/** Lies unseen over the title and waits for the developers' swipes and taps. */
function HiddenEntry({onCode}: {onCode: () => void}) {
  // Where the finger went down, in page coordinates. A ref is enough, as nothing drawn depends on
  // it.
  const start = useRef(0);
  // The initializer runs once per mount. A new watcher on each render would forget the steps made
  // so far.
  const [watch] = useState(() => gestureWatcher(settings.developerGesture));
  return (
    <View
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={({nativeEvent}) => void (start.current = nativeEvent.pageX)}
      onResponderRelease={({nativeEvent}) => {
        // Only the sideways distance from press to release counts: from 150 to 90 it is -60, which
        // makes the step `L`.
        if (watch(stepOf(nativeEvent.pageX - start.current), Date.now())) onCode();
      }}
      style={{
        position: 'absolute',
        zIndex: 1,
        top: utils.getStatusBarHeight(),
        start: 0,
        width: 200,
        height: 70,
      }}
    />
  );
}
