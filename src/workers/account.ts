/*
 * Carries out the account's requests: a worker calls the server, puts what has changed into the
 * store and returns the action that ends the request. Sign-in, nickname and profile update share
 * the user's own record, which they write with authSuccessAction. The workers leave here in two
 * lists, latest and every.
 */
import {call, put, select} from 'typed-redux-saga';
import * as api from '#/api/account';
import {notSent} from '#/api/client/requestParts';
import {userProfileSuccessAction} from '#/store/slices/interactions';
import * as user from '#/store/slices/user';
import type {RootState} from '#/store/store';
import type {AuthError} from '#/types/user';
import {utils} from '#/utils';
import {recordOf} from './recordOf';
import {ask, plain, worker} from './worker';

const own = ({user: {auth_payload}}: RootState) => auth_payload;
const profiles = ({interactions}: RootState) => interactions.user_profile_payload;

const tell = (key: 'common.saved' | 'common.messageSuccess') =>
  utils.informUser({type: 'success', message: utils.translate(key)});

/**
 * Stands in for a failure of which the server has said nothing, so that authErrorAction gets a
 * code in that case too.
 */
const unexpected: AuthError = {code: 'error.title'};

// The tokens are stored before the user counts as signed in: whatever reacts to that sends them at once.
const signIn = worker(
  user.authRequestAction,
  () => user.authErrorAction(unexpected),
  function* (credentials) {
    const answer = yield* call(api.userAuth, credentials);
    if (!answer.ok) return user.authErrorAction(answer.data ?? unexpected);
    // Read before the tokens are stored: if the answer has no data, this throws and saveAuthTokens
    // isn't reached.
    const record = recordOf(answer.data.userData);
    yield* call(utils.saveAuthTokens, answer.data);
    return user.authSuccessAction(record);
  },
);

const register = worker(
  user.registrationRequestAction,
  () => user.registrationErrorAction(notSent),
  function* (registration) {
    const answer = yield* call(api.userRegister, registration);
    return answer.ok ? user.registrationSuccessAction(answer) : user.registrationErrorAction(answer);
  },
);

const recover = worker(
  user.recoveryRequestAction,
  () => user.recoveryErrorAction(notSent),
  function* (asked) {
    const answer = yield* call(api.userRecovery, asked);
    if (answer.ok) return user.recoverySuccessAction(answer);
    // A refusal is told twice: its data as the sign-in error, then the whole answer as the end of
    // the recovery.
    yield* put(user.authErrorAction(answer.data ?? unexpected));
    return user.recoveryErrorAction(answer);
  },
);

const confirmCode = worker(user.codeConfirmRequestAction, user.codeConfirmErrorAction, function* (code) {
  const data = yield* ask(api.userCodeConfirm, code);
  const token = data?.recoveryToken ?? '';
  // Stored together with the email it belongs to, and before the success is told, so that whatever
  // reacts to that can already read it.
  yield* call(utils.saveRecoveryToken, {email: code.email, token});
  return user.codeConfirmSuccessAction();
});

const changePassword = worker(
  user.passwordChangeRequestAction,
  user.passwordChangeErrorAction,
  function* (asked) {
    const answer = yield* call(api.userPasswordChange, asked);
    return answer.ok ? user.passwordChangeSuccessAction(answer) : user.passwordChangeErrorAction();
  },
);

const chooseNickname = worker(
  user.oauthNicknameRequestAction,
  user.oauthNicknameErrorAction,
  function* (asked) {
    const data = yield* ask(api.oauthNickname, asked);
    // Whoever has left this step meanwhile has given his tokens up, and isn't signed in without them.
    const {auth_token} = yield* call(utils.retrieveAuthTokens);
    if (!auth_token) return user.oauthNicknameErrorAction();
    // The record goes into the store first, so it is there when the success of this step is told.
    yield* put(user.authSuccessAction(recordOf(data.userData)));
    return user.oauthNicknameSuccessAction();
  },
);

/**
 * The answer may lack fields, so it is laid over the record held: {nickname: 'Ada', about: ''} and
 * an answered {about: 'x'} give {nickname: 'Ada', about: 'x'}.
 */
const update = worker(user.userUpdateRequestAction, user.userUpdateErrorAction, function* (changes) {
  const data = yield* ask(api.userUpdate, changes);
  // Whoever has signed out meanwhile must not be signed in again.
  if (utils.loggedIn())
    yield* put(user.authSuccessAction({...(yield* select(own)), ...recordOf(data?.userData)}));
  // Reached after a sign-out as well: the account has changed, and just the store was left alone.
  tell('common.saved');
  return user.userUpdateSuccessAction();
});

const trust = worker(user.userTrustRequestAction, user.userTrustErrorAction, function* (mark) {
  yield* ask(api.userTrustAction, mark);
  // Selected after the answer, so that profiles which arrived during the call aren't overwritten
  // by an older map.
  const held = yield* select(profiles);
  const profile = {...held[mark.user_id], currentTrust: mark.trust};
  yield* put(userProfileSuccessAction({...held, [mark.user_id]: profile}));
  return user.userTrustSuccessAction();
});

const askForService = worker(user.userServiceRequestAction, user.userServiceErrorAction, function* (request) {
  yield* ask(api.requestService, request);
  tell('common.messageSuccess');
  return user.userServiceSuccessAction();
});

// The server has ended the session, so the app's own ends too, even if the tokens can't be erased.

const signOut = worker(user.logoutRequestAction, user.logoutErrorAction, function* () {
  // A refusal must not get past this line, or the app would drop its session while the server's
  // goes on.
  yield* ask(api.userLogout);
  yield* call(utils.safeExec, utils.logoutUser);
  return user.logoutSuccessAction();
});

const deleteAccount = worker(user.userDeleteRequestAction, user.userDeleteErrorAction, function* () {
  yield* ask(api.userDelete);
  yield* call(utils.safeExec, utils.logoutUser);
  return user.userDeleteSuccessAction();
});

/**
 * The last three have no steps of their own: plain gets the slice, the beginning of the action
 * names, as userSettings in userSettingsRequestAction, and the call.
 */
export const latest = [
  signIn,
  register,
  recover,
  confirmCode,
  changePassword,
  chooseNickname,
  signOut,
  deleteAccount,
  plain(user, 'avatarGen', api.userAvatar),
  plain(user, 'getBlacklist', api.userBlacklist),
  plain(user, 'userSettings', api.userSettings),
];

/**
 * Two such requests in a row are separate changes: a trust mark for user 5 doesn't replace the one
 * for user 4.
 */
export const every = [update, trust, askForService];
