/*
 * Frames the sign-in views: it draws the background, the way back, the title and the loader, and
 * picks the component for the current view from `authViews`. The state lives in `useAuth`, whose
 * result is passed whole to the view, the actions below it and the dialogs, so they act on the
 * same form. When the view changes, this screen stays mounted and swaps its title and controls.
 * The time spent is measured apart for signing in and for registering.
 */
import {ScrollView, View} from 'react-native';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {LoaderOver} from '#/components/loaders/LoaderOver';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {authViews, BottomActions} from './AuthViews';
import {InfoModal} from './InfoModal';
import {RestoreDialog} from './RestoreDialog';
import {useAuth, type Auth} from './useAuth';

/** Measures one view: the next one has another key. */
function ViewTime({Name, From}: {Name: string; From: string}) {
  // A component of its own, because a hook can't be given a key but a component can.
  useScreenView({Name, From});
  return null;
}

/** Signs in, registers, recovers a password, and gives a new account its nickname. */
export function AuthScreen(props: ScreenProps<'AuthScreen'>) {
  const {getColor, getStyle, lang} = useApp();
  const say = useSpoken();
  const auth = useAuth(props);
  const {view, method} = auth;
  const isDark = useAppSelector(selectors.darkModeEnabled);
  // The screen may be opened without parameters, and the origin is then reported as an empty text.
  const {promoted, from = ''} = props.route.params ?? {};

  // One title for each view. The nickname is asked for after signing in through a provider, and
  // without a known `method` its title stays blank.
  const titles = {
    registration: lang('user.register'),
    nickname: method && `${lang('user.oauth.method')} ${utils.capitalize(method)}`,
    email: lang('user.signIn'),
    providers: lang('user.signIn'),
  };
  // Going from `providers` to `email` keeps the name and thus the key, so the measuring goes on.
  // Going to `registration` changes the key, which ends one measurement and starts another.
  const reported = view === 'registration' ? 'Sign Up' : 'Sign In';
  // The name needs its capital letter, as JSX takes a lower-case tag for a built-in element, and
  // the underscore keeps it apart from React Native's `View`.
  const View_ = authViews[view];
  // The pattern is moved up by the inset and takes the full screen height, so it isn't cut off by
  // the room the wrapper leaves. It comes before the scrolling part and so lies behind it. Taps on
  // the controls are handled even while the keyboard is open. The nickname view has no actions
  // below it and gets padding in their place.
  return (
    <ScreenWrapper
      style={getStyle(styles.screen)}
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      behavior="padding"
    >
      <ViewTime key={reported} Name={reported} From={from} />
      <View
        style={[getStyle(styles.pattern), {top: -utils.getNavBarBottomInset(), opacity: isDark ? 0.2 : 1}]}
      >
        <Icon
          name="qv_pattern"
          color={getColor('auth_bg')}
          width={utils.getScreenWidth()}
          height={utils.getTrueScreenHeight()}
        />
      </View>
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={getStyle(styles.content)}
      >
        <View>
          <DebouncedTouchable
            aria-label={say('back')}
            onPress={props.navigation.goBack}
            style={getStyle(styles.back)}
          >
            <Icon rtl name="arrow_left" size={16} color={getColor('dark_white')} />
          </DebouncedTouchable>
          <QVText role="heading" style={getStyle(styles.title)}>
            {titles[view]}
          </QVText>
          {promoted ? <QVText style={getStyle(styles.promotion)}>{lang('user.auth.title')}</QVText> : null}
        </View>
        <View style={[getStyle(styles.controls), view === 'nickname' && {paddingBottom: 24}]}>
          <View_ auth={auth} />
          {view === 'nickname' ? null : <BottomActions auth={auth} />}
        </View>
      </ScrollView>
      {auth.isRunning ? <LoaderOver /> : null}
      <Dialogs auth={auth} />
    </ScreenWrapper>
  );
}

/**
 * Shows at most one dialog, as `dialog` holds a single value.
 */
function Dialogs({auth}: {auth: Auth}) {
  const {lang} = useApp();
  const {dialog, closeDialog} = auth;
  if (!dialog) return null;
  if (dialog === 'restoreAddress') return <RestoreDialog auth={auth} />;
  // Whatever is neither `restoreAddress` nor `blocked` gets the text about the missing address, so
  // a new kind of dialog needs its own case before this.
  const text = lang(dialog === 'blocked' ? 'user.onAuthBlocked' : 'feedback.error.noEmail');
  return <InfoModal text={text} hideModal={closeDialog} />;
}

/**
 * `flexGrow` with `space-between` puts the title at the top and the controls at the bottom of a
 * tall screen. When they need more room than there is, the content grows and scrolls.
 */
const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  pattern: {position: 'absolute', pointerEvents: 'none'},
  content: {flexGrow: 1, justifyContent: 'space-between', paddingHorizontal: 16},
  back: {
    width: AppConstants.headerHeight,
    height: AppConstants.headerHeight,
    justifyContent: 'center',
  },
  title: {fontSize: 32, lineHeight: 40, maxFontSize: 38, fontFamily: font(700), color: 'dark_white'},
  promotion: {marginTop: 8, fontSize: 16, lineHeight: 24, fontFamily: font(500), color: 'dark_white'},
  controls: {gap: 16, paddingTop: 32},
});
