/*
 * Holds the fields of the sign-in screen, decides which view is shown, and runs sign-in,
 * registration, recovery and the choice of a nickname. Requests go out through `send` or
 * `useMailedCodes`, but the outcome of a sign-in is read from the store: a record with a nickname
 * leads to `succeed`, which closes the screen, and a new `auth_error` leads to `refused`. The
 * `restored` ref carries an address from a refused sign-in to the recovery that follows. Leaving
 * the nickname view without a nickname logs the user out.
 */
import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useEffectEvent, useRef, useState} from 'react';
import {useApp} from '#/components/useApp';
import type {InputReport} from '#/components/input/inputProps';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {authRequestAction, oauthNicknameRequestAction, userReducerSetParam} from '#/store/slices/user';
import {store} from '#/store/store';
import type {ScreenProps} from '#/types/navigation';
import type {AuthError} from '#/types/user';
import {utils} from '#/utils';
import {closeScreen} from '#/components/closeScreen';
import {emptyFields, roadAfter, type AuthField, type AuthView} from './authFields';
import {useMailedCodes} from './useMailedCodes';
import {useNewest} from './useNewest';

export type Auth = ReturnType<typeof useAuth>;
export type Provider = 'apple' | 'google';

/** What stands between the user and his account: a dialog of the sign-in screen. */
type AuthDialog = 'noEmail' | 'blocked' | 'restoreAddress';

/**
 * Reads the store at the moment of the call, where a value from the last drawing could be out of
 * date.
 */
const own = () => store.getState().user.auth_payload;

/** The fields of the sign-in screen, and what its buttons do. */
export function useAuth({route: {params = {}}, navigation}: ScreenProps<'AuthScreen'>) {
  const {register = false, confirmOauth = false, oauthMethod = '', unmountCallback} = params;
  const {lang, open} = useApp();
  const {isRunning, send} = useOwnRequest();
  const [fields, setFields] = useState(emptyFields);
  const [focused, setFocused] = useState<AuthField | null>(null);
  const [chosen, setChosen] = useState<AuthView>(register ? 'registration' : 'providers');
  // The default holds only while the state is undefined. An email sign-in sets '', which keeps the
  // route's `oauthMethod` from coming back, and `report` then names 'email'.
  const [method = oauthMethod, setMethod] = useState<string>();
  const [isOpening, setOpening] = useState(false);
  const [dialog, setDialog] = useState<AuthDialog | null>(null);
  /** The address of an account that is being deleted: its next recovery also restores it. */
  const restored = useRef<string>(undefined);

  const isSignedIn = useAppSelector(({user}) => Object.keys(user.auth_payload).length > 0);
  const ownNickname = useAppSelector(({user}) => user.auth_payload.nickname);
  const needsNickname = useAppSelector(({user}) => user.oauth_should_confirm);
  const changedPassword = useAppSelector(({user}) => user.password_change_payload);
  const hasNewPassword = 'ok' in changedPassword && changedPassword.ok;
  const [seenChange, setSeenChange] = useState(changedPassword);
  // Set during the drawing, so the old password isn't shown once more first. Remembering the
  // payload that was seen ends the repetition.
  if (seenChange !== changedPassword) {
    setSeenChange(changedPassword);
    // The one that was typed here is worth nothing any more.
    if (hasNewPassword) setFields(held => ({...held, password: ''}));
  }
  // A missing nickname goes before whatever view was chosen, also for a user who arrives signed in
  // without one.
  const view = confirmOauth || needsNickname || (isSignedIn && !ownNickname) ? 'nickname' : chosen;

  const {email, password, nickname, promoCode, farmingReferral} = fields;

  const report = (isRefused: boolean) =>
    utils.eventReporter({
      analyticsEvent: 'Authorization',
      data: {Result: isRefused ? 'Error' : 'Success', Method: utils.capitalize(method || 'email')},
    });

  const signIn = () => {
    setMethod('');
    send(authRequestAction({email, password}));
  };
  const registration = () => ({email, password, nickname: nickname.trim(), utmRegistration: promoCode});
  const recovery = (address = email) => ({email: address, recoveryAccount: restored.current === address});
  // The account exists now: when its first sign-in fails, the user tries that again.
  const onConfirmed = () => {
    setChosen('email');
    signIn();
  };
  const codes = useMailedCodes({send, registration, recovery, onConfirmed, timerValue: 60});

  const restore = (address: string) => {
    restored.current = address;
    codes.recover(recovery(address));
  };
  // A provider names no address, and one that was filled in may be that of another account.
  const restoreLater = useNewest(() =>
    view === 'email' && email ? restore(email) : setDialog('restoreAddress'),
  );
  // The cleanup runs when the screen loses focus, so no dialog is still open when the user comes
  // back.
  useFocusEffect(useCallback(() => () => setDialog(null), []));

  const fillCached = () =>
    void utils.cacheEmail().then(address => address && setFields(held => ({...held, email: address})));

  // Tells a fresh sign-in from an account that was complete on arrival, which only closes the
  // screen. Somebody signed in without a nickname starts with true, but the effect below sets
  // false, so choosing the nickname counts as a success.
  const wasSignedIn = useRef(isSignedIn);
  const succeed = useEffectEvent(() => {
    if (!wasSignedIn.current) {
      if (needsNickname) store.dispatch(userReducerSetParam({key: 'oauth_should_confirm', value: false}));
      if (farmingReferral)
        open({type: 'farming', value: {code: farmingReferral.trim(), from: 'Referal link'}});
      report(false);
    }
    closeScreen(navigation);
  });
  useEffect(() => {
    if (isSignedIn && ownNickname) succeed();
    else wasSignedIn.current = false;
  }, [isSignedIn, ownNickname]);

  // The address is remembered before the restore screen opens, so that a recovery for it is sent
  // with `recoveryAccount` true.
  const refused = useEffectEvent((refusal: AuthError) => {
    report(true);
    const road = roadAfter(refusal);
    if (road === 'feedback') setDialog('blocked');
    if (road !== 'restore') return;
    restored.current = email;
    navigation.navigate('ProfileRestoreScreen', {restoreCallback: restoreLater});
  });
  // An error that is held on arrival counts as known. Later ones are told apart by reference, so
  // the same refusal in a new object is handled again, while an emptied error is only remembered.
  useEffect(() => {
    let known = store.getState().user.auth_error;
    return store.subscribe(() => {
      const {auth_error: error} = store.getState().user;
      if (error === known) return;
      known = error;
      if (error && Object.keys(error).length) refused(error);
    });
  }, []);

  // The payload is a dependency too: after a second success in a row `hasNewPassword` is still
  // true and alone would not run this again.
  useEffect(() => {
    if (hasNewPassword) restored.current = undefined;
  }, [hasNewPassword, changedPassword]);

  const arrive = useEffectEvent(() => {
    if (view !== 'registration') fillCached();
  });
  // Asks the store for the nickname, as one may have come in since the last drawing.
  const leave = useEffectEvent(() => {
    unmountCallback?.();
    if (view !== 'nickname' || own().nickname) return;
    // Without a nickname the sign-in is undone.
    void utils.logoutUser();
    report(true);
    store.dispatch(userReducerSetParam({key: 'oauth_should_confirm', value: false}));
  });
  // Runs once for the whole life of the screen; as effect events, both still see the newest view
  // and callback.
  useEffect(() => {
    arrive();
    return () => leave();
  }, []);

  return {
    view,
    fields,
    focused,
    method,
    dialog,
    isRunning: isRunning || isOpening,
    setFocused,
    change({data, field}: InputReport) {
      // Keyboards that complete an address leave a blank after it.
      const text = field === 'email' ? data.replace(/\s/g, '') : data;
      // Compared after the blanks are gone: one added blank keeps the mark for restoring, another
      // address drops it.
      if (field === 'email' && text !== email) restored.current = undefined;
      setFields(held => ({...held, [field as AuthField]: text}));
    },
    show(next: AuthView) {
      setChosen(next);
      // `chosen` is still the view that is being left here, since the new one shows only in the
      // next drawing. A cached address replaces the one typed for the registration.
      if (chosen === 'registration') fillCached();
    },
    signIn,
    // No request of `send` runs meanwhile, so `isOpening` makes the screen count as busy. The
    // provider is kept as `method` for the later report.
    async signInWith(provider: Provider) {
      setMethod(provider);
      setOpening(true);
      const Method = utils.capitalize(provider);
      await utils.oauthLogin(provider, () =>
        utils.eventReporter({analyticsEvent: 'Authorization', data: {Result: 'Error', Method}}),
      );
      setOpening(false);
    },
    register() {
      // A weak password ends it before the address is cached or a code is asked for.
      if (!utils.strongPassword(password)) {
        utils.informUser({type: 'warning', message: lang('user.weakPassword')});
        return;
      }
      void utils.cacheEmail(email);
      codes.register(registration());
    },
    recover() {
      if (!email) setDialog('noEmail');
      else if (!isRunning) codes.recover(recovery());
    },
    restore(address: string) {
      // With this address, and the new password, the user signs in afterwards.
      setChosen('email');
      // The address is also passed on directly, because `email` keeps its old value until the next
      // drawing.
      setFields(held => ({...held, email: address}));
      restore(address);
    },
    chooseNickname: () =>
      send(oauthNicknameRequestAction({nickname: nickname.trim(), utmRegistration: promoCode})),
    closeDialog() {
      setDialog(null);
      // Only the dialog for a blocked account leads on to the feedback; the others just close.
      if (dialog !== 'blocked') return;
      // Where none can be typed, the address is the last user's.
      const typed = view === 'providers' ? undefined : email;
      navigation.navigate('FeedbackScreen', {type: 'feedback', email: typed});
    },
    asGuest() {
      utils.eventReporter({analyticsEvent: 'ContinueAsGuest', data: {}});
      navigation.goBack();
    },
  };
}
