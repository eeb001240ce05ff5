import {call, put, select} from 'typed-redux-saga';
import * as api from '#/api/account';
import {notSent} from '#/api/client/requestParts';
import {userProfileSuccessAction} from '#/store/slices/interactions';
import * as user from '#/store/slices/user';
import type {RootState} from '#/store/store';
import type {AuthError} from '#/types/user';
import {utils} from '#/utils';
import {recordOf} from './recordOf';
import {plain, worker} from './worker';

const own = ({user: {auth_payload}}: RootState) => auth_payload;
const profiles = ({interactions}: RootState) => interactions.user_profile_payload;

const tell = (key: 'common.saved' | 'common.messageSuccess') =>
  utils.informUser({type: 'success', message: utils.translate(key)});

const unexpected: AuthError = {code: 'error.title'};

// The tokens are stored before the user counts as signed in: whatever reacts to that sends them at once.
const signIn = worker(
  user.authRequestAction,
  () => user.authErrorAction(unexpected),
  function* (credentials) {
    const answer = yield* call(api.userAuth, credentials);
    if (!answer.ok) return user.authErrorAction(answer.data ?? unexpected);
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
    yield* put(user.authErrorAction(answer.data ?? unexpected));
    return user.recoveryErrorAction(answer);
  },
);

const confirmCode = worker(user.codeConfirmRequestAction, user.codeConfirmErrorAction, function* (code) {
  const answer = yield* call(api.userCodeConfirm, code);
  if (!answer.ok) return user.codeConfirmErrorAction();
  const token = answer.data?.recoveryToken ?? '';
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
    const answer = yield* call(api.oauthNickname, asked);
    if (!answer.ok) return user.oauthNicknameErrorAction();
    yield* put(user.authSuccessAction(recordOf(answer.data.userData)));
    return user.oauthNicknameSuccessAction();
  },
);

const update = worker(user.userUpdateRequestAction, user.userUpdateErrorAction, function* (changes) {
  const answer = yield* call(api.userUpdate, changes);
  if (!answer.ok) return user.userUpdateErrorAction();
  // Whoever has signed out meanwhile must not be signed in again.
  if (utils.loggedIn())
    yield* put(user.authSuccessAction({...(yield* select(own)), ...recordOf(answer.data?.userData)}));
  tell('common.saved');
  return user.userUpdateSuccessAction();
});

const trust = worker(user.userTrustRequestAction, user.userTrustErrorAction, function* (mark) {
  const answer = yield* call(api.userTrustAction, mark);
  if (!answer.ok) return user.userTrustErrorAction();
  const held = yield* select(profiles);
  const profile = {...held[mark.user_id], currentTrust: mark.trust};
  yield* put(userProfileSuccessAction({...held, [mark.user_id]: profile}));
  return user.userTrustSuccessAction();
});

const askForService = worker(user.userServiceRequestAction, user.userServiceErrorAction, function* (request) {
  const answer = yield* call(api.requestService, request);
  if (!answer.ok) return user.userServiceErrorAction();
  tell('common.messageSuccess');
  return user.userServiceSuccessAction();
});

// The server has ended the session, so the app's own ends too, even if the tokens can't be erased.

const signOut = worker(user.logoutRequestAction, user.logoutErrorAction, function* () {
  const answer = yield* call(api.userLogout);
  if (!answer.ok) return user.logoutErrorAction();
  yield* call(utils.safeExec, utils.logoutUser);
  return user.logoutSuccessAction();
});

const deleteAccount = worker(user.userDeleteRequestAction, user.userDeleteErrorAction, function* () {
  const answer = yield* call(api.userDelete);
  if (!answer.ok) return user.userDeleteErrorAction();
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
  plain(user, 'avatarGen', api.userAvatar),
  plain(user, 'getBlacklist', api.userBlacklist),
  plain(user, 'userSettings', api.userSettings),
];

export const every = [update, trust, askForService];
