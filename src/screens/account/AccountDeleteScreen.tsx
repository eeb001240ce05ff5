/*
 * Lets the user delete the account with one button that starts a countdown, cancels it while it
 * runs, and is disabled once the request is under way. When the countdown ends, the request is
 * sent through `useOwnRequest`. The screen doesn't leave on the answer itself: it waits until the
 * store holds no signed-in user, and then goes to the settings tab. Two events are reported on the
 * way, one for the tap and one for the deletion.
 */
import {useEffect, useEffectEvent} from 'react';
import {ScrollView} from 'react-native';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {LoaderOver} from '#/components/loaders/LoaderOver';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {userDeleteRequestAction} from '#/store/slices/user';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {useCountdown} from './useCountdown';

const report = (Action: 'Tap' | 'Apply') =>
  utils.eventReporter({analyticsEvent: 'DeleteAccount', data: {Action, Language: utils.getLang()}});

/** Deletes the account, after ten seconds to think again. */
export function AccountDeleteScreen({navigation}: ScreenProps<'AccountDeleteScreen'>) {
  const {getStyle, lang} = useApp();
  const {state, isRunning, send} = useOwnRequest();
  // Signed out means an empty `auth_payload` object. The selector gives a boolean, so other
  // changes of the user don't draw the screen again.
  const isSignedIn = useAppSelector(({user}) => Object.keys(user.auth_payload).length > 0);
  const countdown = useCountdown(10, () => send(userDeleteRequestAction()));
  useScreenView({Name: 'Delete account'});

  // An effect event sees the latest `state` without making the effect run again whenever the
  // request moves on.
  const leave = useEffectEvent(() => {
    // The user may also be signed out for another reason. The deletion is reported just when this
    // screen's own request is running or accepted, as the sign-out can come before the request
    // counts as finished.
    if (state === 'running' || state === 'accepted') report('Apply');
    navigation.navigate('MainTabs', {screen: 'Settings'}, {pop: true});
  });
  useEffect(() => {
    if (!isSignedIn) leave();
  }, [isSignedIn]);

  const press = () => {
    // The same button does both jobs: a press with 7 seconds left cancels, a press with 0 left
    // starts anew.
    if (countdown.left) return countdown.cancel();
    report('Tap');
    countdown.start();
  };
  const isCounting = countdown.left > 0;
  return (
    <ScreenWrapper style={getStyle(styles.screen)}>
      <Header text={lang('user.deleteAccount')} onBack={navigation.goBack} />
      <ScrollView bounces={false} contentContainerStyle={getStyle(styles.content)}>
        <QVText style={getStyle(styles.text)}>{lang('user.deleteDescr')}</QVText>
      </ScrollView>
      <Button
        animate={false}
        deCap={!isCounting}
        disabled={isRunning}
        text={
          isCounting
            ? `${lang('common.cancel')} (${countdown.left})`.toUpperCase()
            : lang('user.deleteAccount')
        }
        onPress={press}
        style={getStyle(styles.button)}
        textStyle={isCounting && getStyle(styles.warning)}
      />
      {isRunning ? <LoaderOver /> : null}
    </ScreenWrapper>
  );
}

const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  content: {padding: 16},
  text: {fontSize: 16, lineHeight: 24, fontFamily: font(400), color: 'dark_white'},
  button: {width: 'auto', height: 48, borderRadius: 16, marginHorizontal: 16, marginBottom: 24},
  warning: {fontFamily: font(700), color: 'qvRed'},
});
