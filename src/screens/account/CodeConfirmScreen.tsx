/*
 * Sends a mailed code as soon as its cells are complete, without a button for it. `enter` stores
 * each change and starts the request; its end leads to `goOn` or `tryAgain`. Asking for another
 * code is left to the `resendCallback` of the route, while the waiting time lives in the store as
 * `mail_timer`, where `ResendLink` reads it. The `verification` parameter chooses the texts, the
 * kind of request and the way on.
 */
import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useRef, useState} from 'react';
import {ScrollView} from 'react-native';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {LoaderOver} from '#/components/loaders/LoaderOver';
import {Highlighter} from '#/components/text/Highlighter';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {openLink} from '#/platform/exchange/links';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {setTimerValueAction} from '#/store/slices/timers';
import {codeConfirmRequestAction} from '#/store/slices/user';
import {store} from '#/store/store';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {CodeCells, type CodeCellsHandle} from './CodeCells';
import {codeOf, emptyCells, type Cells} from './typedCode';
import {ResendLink} from './ResendLink';

/** So many wrong codes may follow each other; the next one closes the screen. */
const TRIES = 5;
/** So long a quick further key changes nothing after a code has left, in milliseconds. */
const PAUSE = 500;

/**
 * Only sets the value to count from. `ResendLink` stays disabled until the stored value is down to
 * 0.
 */
const startTimer = (seconds: number) =>
  store.dispatch(setTimerValueAction({timer_type: 'mail_timer', timer_value: seconds}));

/** Takes the code that was mailed: to confirm a new account, or to set a new password. */
export function CodeConfirmScreen({route: {params}, navigation}: ScreenProps<'CodeConfirmScreen'>) {
  const {verification = false, email = '', timerValue = 50, resendCallback, successCallback} = params;
  const {getStyle, lang} = useApp();
  const {isRunning, send} = useOwnRequest();
  const [cells, setCells] = useState<Cells>(emptyCells);
  const [isPausing, setPausing] = useState(false);
  const [isSending, setSending] = useState(false);
  // Two kinds of work block the screen: the check of a code, tracked by `useOwnRequest`, and the
  // mailing of a new one, which runs in the caller's callback and so needs its own flag.
  const isBusy = isRunning || isSending;
  const field = useRef<CodeCellsHandle>(null);
  // Refs, because neither value is drawn, and the callbacks must read the latest one and not that
  // of an older render.
  const failed = useRef(0);
  const hasLedOn = useRef(false);

  const Name = verification ? 'Account Verification' : 'Password recovery';
  useScreenView({Name});
  useEffect(() => {
    // A timer that still runs is left alone, so opening the screen again doesn't change the wait:
    // with 20 left it stays at 20, with 0 it starts at `timerValue`, by default 50.
    if (!store.getState().timers.mail_timer) startTimer(timerValue);
    // Only for the code that has led here.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  // This runs on the first focus as well, when `hasLedOn` is still false and nothing happens. It
  // acts when the user comes back from the password screen.
  useFocusEffect(
    useCallback(() => {
      // The code is used up: there is nothing to come back to.
      if (hasLedOn.current) navigation.navigate('MainTabs', {screen: 'Settings'}, {pop: true});
    }, [navigation]),
  );

  // The flag is set before the navigation, so it is already true whenever this screen gets the
  // focus again. After a verification the caller's callback runs first, and then the screen
  // closes.
  const goOn = () => {
    hasLedOn.current = true;
    if (!verification) return navigation.navigate('PasswordChangeScreen', {email});
    successCallback?.();
    navigation.goBack();
  };
  const tryAgain = () => {
    // The count rises before it is compared: failures 1 to 5 empty the cells, the sixth gives 6 >
    // 5 and leaves. Mailing a new code doesn't reset the count.
    if (++failed.current > TRIES) return navigation.goBack();
    setCells(emptyCells);
    field.current?.focusFirst();
  };
  // The cells are stored before any test, so that an incomplete code is shown too. While a request
  // runs, changes still appear, but no second request starts.
  const enter = (changed: Cells) => {
    setCells(changed);
    const code = codeOf(changed);
    if (!code || isRunning) return;
    setPausing(true);
    // The pause ends by time, not with the request. It only catches keys that follow the last
    // digit too quickly; a slow answer is covered by the `isRunning` test above.
    setTimeout(() => setPausing(false), PAUSE);
    const confirmationType = verification ? 'confirm-email' : 'confirm-code';
    send(codeConfirmRequestAction({email, code, confirmationType}), end => {
      const Result = end === 'accepted' ? 'Correct' : 'Invalid';
      utils.eventReporter({analyticsEvent: 'VerificationCodeEntered', data: {Name, Result}});
      if (end === 'accepted') goOn();
      else tryAgain();
    });
  };
  const resend = () => {
    if (!resendCallback || isBusy) return;
    setSending(true);
    resendCallback(isSent => {
      setSending(false);
      utils.eventReporter({
        analyticsEvent: 'RecoveryCodeSent',
        data: {Name, Result: isSent ? 'Success' : 'Error'},
      });
      // The wait starts anew only if the mail has gone out. After a failure the timer stays as it
      // is, so the link can be pressed again at once.
      if (isSent) startTimer(timerValue);
      else utils.informUser({type: 'danger', message: lang('error.title')});
    });
  };
  const openMail = () => {
    utils.eventReporter({analyticsEvent: 'OpenUserEmail', data: {}});
    void openLink('mailto:');
  };

  // Further down, the address is inserted by a function, since a replacement string gives `$` a
  // special meaning: an address with `$$` in it would lose one of them, and `Highlighter` would no
  // longer find it.
  const explanation = lang(verification ? 'user.codeTooltip' : 'user.changePassTooltip');
  return (
    <ScreenWrapper
      style={getStyle(styles.screen)}
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      behavior="padding"
    >
      <Header text={verification ? lang('user.verification.title') : ''} onBack={navigation.goBack} />
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={getStyle(styles.content)}
      >
        <Highlighter
          textToHighlight={explanation.replace('[email]', () => email)}
          searchWords={[email]}
          highlightStyle={getStyle(styles.address)}
          style={getStyle(styles.explanation)}
        />
        <CodeCells ref={field} cells={cells} onChange={enter} isPausing={isPausing} isWaiting={isBusy} />
        <ResendLink onPress={resend} />
      </ScrollView>
      <Button text={lang('user.openEmail')} onPress={openMail} style={getStyle(styles.openMail)} />
      {isBusy ? <LoaderOver /> : null}
    </ScreenWrapper>
  );
}

const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  content: {flexGrow: 1, justifyContent: 'center', padding: 16, gap: 32},
  explanation: {
    maxWidth: 320,
    alignSelf: 'center',
    fontSize: 12,
    lineHeight: 18,
    fontFamily: font(400),
    color: 'dark_white',
    textAlign: 'center',
  },
  address: {fontFamily: font(700), color: 'qvBlue'},
  openMail: {width: 'auto', height: 48, borderRadius: 16, marginHorizontal: 16, marginBottom: 24},
});
