import type {Action} from 'redux';
import {call, delay, put, race, select, take} from 'typed-redux-saga';
import * as api from '#/api/account';
import {notSent} from '#/client/requestParts';
import {hasUnsentSettings} from '#/store/session/accountSettings';
import {withChoices} from '#/store/session/withChoices';
import {folioOnlyHereAction} from '#/store/slices/app';
import {userProfileSuccessAction} from '#/store/slices/interactions';
import * as user from '#/store/slices/user';
import type {RootState} from '#/store/store';
import type {AuthPayload, ProfileChanges} from '#/types/user';
import {utils} from '#/utils';
import {filledOf, partOf, recordOf, soundRecordsOf, withoutGaps} from '../checks/recordOf';
import {savePushSettings} from '../notifications/pushSettings';
import {oneByOne} from '../oneByOne';
import {tellFailure, tellSuccess, tellingFailure} from '../tellUser';
import {ask, plain, refusal, worker} from '../worker';
import {sendSettings, upload} from './syncSettings';

const own = ({user: {auth_payload}}: RootState) => auth_payload;
const device = ({app}: RootState) => app;
const profiles = ({interactions}: RootState) => interactions.user_profile_payload;

// The tokens are stored before the user counts as signed in: whatever reacts to that sends them at once.
const signIn = worker(
  user.authRequestAction,
  () => user.authErrorAction(null),
  function* (credentials) {
    const answer = yield* call(tellingFailure(api.userAuth), credentials);
    if (!answer.ok) return user.authErrorAction(answer.data);
    const {userData, ...tokens} = recordOf(answer.data);
    const record = recordOf(userData);
    if (!tokens.token || !Object.keys(record).length) {
      tellFailure();
      return user.authErrorAction(null);
    }
    yield* call(utils.saveAuthTokens, tokens);
    return user.authSuccessAction(record);
  },
);

const register = worker(
  user.registrationRequestAction,
  () => user.registrationErrorAction(notSent),
  function* (registration) {
    const answer = yield* call(tellingFailure(api.userRegister), registration);
    return answer.ok ? user.registrationSuccessAction(answer) : user.registrationErrorAction(answer);
  },
);

const recover = worker(
  user.recoveryRequestAction,
  () => user.recoveryErrorAction(notSent),
  function* (asked) {
    const answer = yield* call(tellingFailure(api.userRecovery), asked);
    if (answer.ok) return user.recoverySuccessAction(answer);
    yield* put(user.authErrorAction(answer.data));
    return user.recoveryErrorAction(answer);
  },
);

const confirmCode = worker(user.codeConfirmRequestAction, user.codeConfirmErrorAction, function* (code) {
  const answer = yield* ask(tellingFailure(api.userCodeConfirm), code);
  yield* call(utils.saveRecoveryToken, {email: code.email, token: answer?.recoveryToken ?? ''});
  return user.codeConfirmSuccessAction();
});

const changePassword = worker(
  user.passwordChangeRequestAction,
  user.passwordChangeErrorAction,
  function* (asked) {
    const answer = yield* call(tellingFailure(api.userPasswordChange), asked);
    return answer.ok ? user.passwordChangeSuccessAction(answer) : user.passwordChangeErrorAction();
  },
);

const signsOut = (action: Action) =>
  action.type === user.authSuccessAction.type &&
  !Object.keys((action as ReturnType<typeof user.authSuccessAction>).auth_payload).length;

const chooseNickname = worker(
  user.oauthNicknameRequestAction,
  user.oauthNicknameErrorAction,
  function* (asked) {
    // Whoever leaves this step gives his tokens up. By the time of the answer, somebody else's may be stored.
    const {answer} = yield* race({
      answer: call(tellingFailure(api.oauthNickname), asked),
      left: take(signsOut),
    });
    if (!answer?.ok) return user.oauthNicknameErrorAction();
    yield* put(user.authSuccessAction(recordOf(answer.data.userData)));
    return user.oauthNicknameSuccessAction();
  },
);

/** What others see of the own record. */
const publicPart = (record: AuthPayload) => {
  const {image, about, socialLink, specializations, favoriteCoin, service} = record;
  return {image, about, socialLink, specializations, favoriteCoin, service};
};

/** The server replaces each of these whole. */
const wholes = ['socialLink', 'specializations', 'service'] as const;

/** The changes laid over the newest record: what another phone has changed since it was shown must not go back. */
function* overNewest(changes: ProfileChanges) {
  const changed = wholes.filter(key => Object.keys(changes[key] ?? {}).length);
  if (!changed.length) return changes;
  const shown = yield* select(own);
  if (!(yield* call(utils.renewOwnRecord))) {
    tellFailure();
    throw refusal;
  }
  const newest = yield* select(own);
  // Somebody else may have signed in meanwhile.
  if (newest.id !== shown.id) throw refusal;
  const laid = changed.map(key => [key, withChoices<unknown>(newest[key], changes[key], shown[key])]);
  return {...changes, ...Object.fromEntries(laid)} as ProfileChanges;
}

// Each answer holds the whole record, so that of an earlier change must not come last.
const changeRecord = oneByOne(tellingFailure(api.userUpdate), () => 0);
const update = worker(user.userUpdateRequestAction, user.userUpdateErrorAction, function* (changes) {
  const answer = yield* call(changeRecord, yield* overNewest(changes));
  if (!answer.ok) {
    // When only the answer was lost, the account has changed all the same.
    if (answer.problem !== 'CLIENT_ERROR') void utils.actualizeTokens(true);
    throw refusal;
  }
  const {data} = answer;
  // Whoever has signed out meanwhile must not be signed in again.
  if (utils.loggedIn()) {
    const record = {...(yield* select(own)), ...partOf(data?.userData)};
    yield* put(user.authSuccessAction(record));
    // The own profile was seen before: it must not open with what has just been changed.
    const held = yield* select(profiles);
    const seen = held[record.id ?? 0];
    if (seen) {
      const profile = withoutGaps({...seen, ...publicPart(record)});
      yield* put(userProfileSuccessAction({...held, [seen.id]: profile}));
    }
  }
  tellSuccess('common.saved');
  return user.userUpdateSuccessAction();
});

const setTrust = oneByOne(api.userTrustAction, ({user_id}) => user_id);
const trust = worker(user.userTrustRequestAction, user.userTrustErrorAction, function* (mark) {
  yield* ask(setTrust, mark);
  const held = yield* select(profiles);
  const profile = {...held[mark.user_id], currentTrust: mark.trust};
  yield* put(userProfileSuccessAction({...held, [mark.user_id]: profile}));
  return user.userTrustSuccessAction();
});

const askForService = worker(user.userServiceRequestAction, user.userServiceErrorAction, function* (request) {
  yield* ask(tellingFailure(api.requestService), request);
  tellSuccess('common.messageSuccess');
  return user.userServiceSuccessAction();
});

/** So long a sign-out waits for the settings and pushes that were still to be sent; in milliseconds. */
const LAST_UPLOAD = 5000;

function* sendLastChoices() {
  const app = yield* select(device);
  for (const send of [hasUnsentSettings(app) && sendSettings, app.has_unsent_pushes && savePushSettings]) {
    try {
      if (send) yield* call(send);
    } catch {
      // They hold nobody up.
    }
  }
}

// The server has ended the session, so the app's own ends too, even if the tokens can't be erased.

const signOut = worker(user.logoutRequestAction, user.logoutErrorAction, function* () {
  yield* race({sent: call(sendLastChoices), late: delay(LAST_UPLOAD)});
  const answer = yield* call(tellingFailure(api.userLogout));
  // Whoever wants to leave has left, also when his session had ended before.
  if (!answer.ok && answer.data?.code !== 'error.unauthorized' && utils.loggedIn()) throw refusal;
  yield* call(utils.safeExec, utils.logoutUser);
  return user.logoutSuccessAction();
});

const deleteAccount = worker(user.userDeleteRequestAction, user.userDeleteErrorAction, function* () {
  // Noted before the answer, which may be lost. If the account stays, its next list takes the note back.
  yield* put(folioOnlyHereAction(true));
  yield* ask(tellingFailure(api.userDelete));
  yield* call(utils.safeExec, utils.logoutUser);
  return user.userDeleteSuccessAction();
});

export const latest = [
  signIn,
  register,
  recover,
  confirmCode,
  changePassword,
  chooseNickname,
  signOut,
  deleteAccount,
  plain(user, 'avatarGen', tellingFailure(api.userAvatar), filledOf),
  plain(user, 'getBlacklist', api.userBlacklist, soundRecordsOf),
  upload,
  askForService,
];

export const every = [update, trust];
