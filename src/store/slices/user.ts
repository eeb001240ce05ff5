/*
 * Keeps the signed-in user and the progress of account requests, from sign-up and sign-in to
 * blocking. Most kinds need only the generated handlers, which move a fetching and an error flag.
 * Sign-in has its handlers written out, as its error field holds the server's answer instead of a
 * flag. Answers to registration, recovery and password requests pass through `keep`, which cuts
 * them down before they enter the state. `auth_payload` tells who is signed in: a successful
 * sign-in or sign-out changes it, and a cleanup leaves it.
 */
import type {Trust} from '#/types/comments';
import type {
  AuthError,
  AuthPayload,
  BlockedUser,
  Credentials,
  KeptAnswer,
  MailedCode,
  NewPassword,
  ProfileChanges,
  Registration,
} from '#/types/user';
import {setParam, type Nothing, type Param} from '../core/fields';
import {action, idle, reducer, requestKind, signal} from '../core/slice';

export const registrationRequestAction = action('REGISTRATION_REQUEST', 'registration_data')<Registration>();
export const registrationSuccessAction = action('REGISTRATION_SUCCESS', 'registration_payload')<KeptAnswer>();
/**
 * Fills the same field as the success, so `registration_error` tells which of the two an answer
 * came from.
 */
export const registrationErrorAction = action('REGISTRATION_ERROR', 'registration_payload')<KeptAnswer>();

export const authRequestAction = action('AUTH_REQUEST', 'auth_data')<Credentials>();
/** Signs in; an empty record signs out. */
export const authSuccessAction = action('AUTH_SUCCESS', 'auth_payload')<AuthPayload>();
/**
 * The reason may be null or undefined, so a falsy `auth_error` alone doesn't prove that the
 * sign-in succeeded.
 */
export const authErrorAction = action('AUTH_ERROR', 'auth_error')<AuthError | null | undefined>();

export const recoveryRequestAction = action('RECOVERY_REQUEST', 'recovery_data')<{
  email: string;
  recoveryAccount?: boolean;
}>();
export const recoverySuccessAction = action('RECOVERY_SUCCESS', 'recovery_payload')<KeptAnswer>();
export const recoveryErrorAction = action('RECOVERY_ERROR', 'recovery_payload')<KeptAnswer>();

export const passwordRequestAction = action('PASSWORD_REQUEST', 'password_data')<{
  token: string;
  password: string;
}>();
export const passwordSuccessAction = action('PASSWORD_SUCCESS', 'password_payload')<KeptAnswer>();
export const passwordErrorAction = action('PASSWORD_ERROR', 'password_payload')<KeptAnswer>();

export const refreshRequestAction = action('REFRESH_REQUEST', 'refresh_data')<{refreshToken: string}>();
/**
 * Brings no data: it only moves the flags, and `auth_payload` stays as it is.
 */
export const refreshSuccessAction = signal('REFRESH_SUCCESS');
export const refreshErrorAction = signal('REFRESH_ERROR');

export const userUpdateRequestAction = action('USER_UPDATE_REQUEST', 'update_data')<ProfileChanges>();
export const userUpdateSuccessAction = signal('USER_UPDATE_SUCCESS');
export const userUpdateErrorAction = signal('USER_UPDATE_ERROR');

export const logoutRequestAction = signal('LOGOUT_REQUEST');
export const logoutSuccessAction = signal('LOGOUT_SUCCESS');
export const logoutErrorAction = signal('LOGOUT_ERROR');

export const userDeleteRequestAction = signal('USER_DELETE_REQUEST');
/**
 * Only the flags react to it; `auth_payload` isn't emptied here, as it is by
 * `logoutSuccessAction`.
 */
export const userDeleteSuccessAction = signal('USER_DELETE_SUCCESS');
export const userDeleteErrorAction = signal('USER_DELETE_ERROR');

export const passwordChangeRequestAction = action(
  'PASSWORD_CHANGE_REQUEST',
  'password_change_data',
)<NewPassword>();
export const passwordChangeSuccessAction = action(
  'PASSWORD_CHANGE_SUCCESS',
  'password_change_payload',
)<KeptAnswer>();
/**
 * Unlike the other password requests, a refused change brings no answer to keep.
 */
export const passwordChangeErrorAction = signal('PASSWORD_CHANGE_ERROR');

/** Sends the settings that the user has chosen and the account doesn't know yet. */
export const userSettingsRequestAction = signal('USER_SETTINGS_REQUEST');
export const userSettingsSuccessAction = signal('USER_SETTINGS_SUCCESS');
export const userSettingsErrorAction = signal('USER_SETTINGS_ERROR');

export const codeConfirmRequestAction = action('CODE_CONFIRM_REQUEST', 'code_confirm_data')<MailedCode>();
export const codeConfirmSuccessAction = signal('CODE_CONFIRM_SUCCESS');
export const codeConfirmErrorAction = signal('CODE_CONFIRM_ERROR');

export const avatarGenRequestAction = signal('AVATAR_GENERATE_REQUEST');
export const avatarGenSuccessAction = action('AVATAR_GENERATE_SUCCESS', 'avatar_generate_payload')<{
  url: string;
}>();
export const avatarGenErrorAction = signal('AVATAR_GENERATE_ERROR');

/** The last step of a first sign-in through a provider. */
export const oauthNicknameRequestAction = action('OAUTH_NICKNAME_REQUEST', 'oauth_nickname_data')<{
  nickname: string;
  utmRegistration?: string | null;
}>();
export const oauthNicknameSuccessAction = signal('OAUTH_NICKNAME_SUCCESS');
export const oauthNicknameErrorAction = signal('OAUTH_NICKNAME_ERROR');

/** Asks another user for the paid service that he offers. */
export const userServiceRequestAction = action('USER_SERVICE_REQUEST', 'user_service_data')<{
  message: string;
  client_id: number;
}>();
export const userServiceSuccessAction = signal('USER_SERVICE_SUCCESS');
export const userServiceErrorAction = signal('USER_SERVICE_ERROR');

export const getBlacklistRequestAction = signal('GET_BLACKLIST_REQUEST');
/**
 * Fills `get_blacklist_payload` with whole records; the ids in `user_blacklist` are a separate
 * field that this doesn't update.
 */
export const getBlacklistSuccessAction = action('GET_BLACKLIST_SUCCESS', 'get_blacklist_payload')<
  BlockedUser[]
>();
export const getBlacklistErrorAction = signal('GET_BLACKLIST_ERROR');

export const userTrustRequestAction = action('USER_TRUST_REQUEST', 'user_trust_data')<{
  user_id: number;
  trust: Trust;
}>();
export const userTrustSuccessAction = signal('USER_TRUST_SUCCESS');
export const userTrustErrorAction = signal('USER_TRUST_ERROR');

/** Resets all but the signed-in user. */
export const cleanUserReducerAction = signal('USER_REDUCER_CLEAN');
/**
 * Sets one field by its key, for instance `user_blacklist` to [4]. Apart from the cleanup, no
 * other handler here writes `user_blacklist` or `oauth_should_confirm`.
 */
export const userReducerSetParam = action('USER_REDUCER_SET_PARAM', 'reducer_params')<Param<UserState>>();

type Answer = KeptAnswer | Nothing;

/**
 * The sign-in fields are spelled out because `idle` would make `auth_error` a boolean. It starts
 * as an empty record, which is truthy, so a plain truth test can't tell a fresh state from a
 * refused sign-in.
 */
const initialState = {
  ...idle('registration'),
  registration_payload: {} as Answer,
  auth_fetching: false,
  auth_payload: {} as AuthPayload,
  /** False while a sign-in runs and after it succeeded, else what the server said. */
  auth_error: {} as AuthError | false | null | undefined,
  ...idle('recovery'),
  recovery_payload: {} as Answer,
  ...idle('password'),
  password_payload: {} as Answer,
  ...idle('refresh'),
  ...idle('update'),
  ...idle('logout'),
  ...idle('user_delete'),
  ...idle('password_change'),
  password_change_payload: {} as Answer,
  ...idle('user_settings'),
  ...idle('code_confirm'),
  ...idle('avatar_generate'),
  avatar_generate_payload: {} as {url: string} | Nothing,
  ...idle('oauth_nickname'),
  /** The account still needs a nickname. */
  oauth_should_confirm: false,
  ...idle('user_service'),
  ...idle('get_blacklist'),
  get_blacklist_payload: [] as BlockedUser[],
  ...idle('user_trust'),
  /** Ids of blocked users. */
  user_blacklist: [] as number[],
};
export type UserState = typeof initialState;

const kind = requestKind<UserState>();
/**
 * Held in constants because the reducer below replaces some of these handlers, and the
 * replacements still call the generated ones.
 */
const registration = kind(registrationSuccessAction, 'registration');
const recovery = kind(recoverySuccessAction, 'recovery');
const password = kind(passwordSuccessAction, 'password');
const passwordChange = kind(passwordChangeSuccessAction, 'password_change');
const logout = kind(logoutSuccessAction, 'logout');

/**
 * The four fields that `keep` may write, from `registration_payload` to `password_change_payload`.
 */
type AnswerField = `${'registration' | 'recovery' | 'password' | 'password_change'}_payload`;
type Handler = (state: UserState, action: any) => UserState;

/** The handler of an action whose answer is kept, but not the request in it: that may hold a password. */
const keep = <T extends string, F extends AnswerField>(
  {type, field}: {type: T; field: F},
  handlers: Record<T, Handler>,
) => {
  const handler = (state: UserState, action: Record<F, KeptAnswer>): UserState => {
    // Destructuring throws when the action has no answer, so each action given to `keep` must
    // carry one. Picking four fields by name means that `config`, or whatever else the answer
    // holds, is left behind.
    const {ok, status, problem, data} = action[field];
    // The order matters: the generated handler moves the flags and may store the answer whole, so
    // the short one has to come last to replace it.
    return {...handlers[type](state, action), [field]: {ok, status, problem, data}};
  };
  // A computed key would widen to any string; the cast keeps the literal type, such as
  // REGISTRATION_SUCCESS.
  return {[type]: handler} as Record<T, typeof handler>;
};

type Of<Creator extends (...args: any[]) => unknown> = ReturnType<Creator>;

/**
 * Of two handlers with the same key the later one wins, so each group is spread first and its
 * replacements follow. Moved above its group, a `keep` would be overridden, and the full answer
 * with its request could end up in the state.
 */
export const UserReducer = reducer(initialState, {
  ...registration,
  // Empties the field, so that the answer to an earlier try can't be taken for the answer to this
  // one.
  REGISTRATION_REQUEST: (state, request) => ({
    ...registration.REGISTRATION_REQUEST(state, request),
    registration_payload: {},
  }),
  ...keep(registrationSuccessAction, registration),
  ...keep(registrationErrorAction, registration),

  // `auth_payload` isn't touched, so whoever is signed in stays so while another try runs or
  // fails. `as const` keeps false from widening to boolean, which the field's type doesn't allow.
  AUTH_REQUEST: state => ({...state, auth_fetching: true, auth_error: false as const}),
  AUTH_SUCCESS: (state, {auth_payload}: Of<typeof authSuccessAction>) => ({
    ...state,
    auth_fetching: false,
    auth_error: false as const,
    auth_payload,
  }),
  AUTH_ERROR: (state, {auth_error}: Of<typeof authErrorAction>) => ({
    ...state,
    auth_fetching: false,
    auth_error,
  }),

  ...recovery,
  ...keep(recoverySuccessAction, recovery),
  ...keep(recoveryErrorAction, recovery),

  ...password,
  ...keep(passwordSuccessAction, password),
  ...keep(passwordErrorAction, password),

  ...kind(refreshSuccessAction, 'refresh'),
  ...kind(userUpdateSuccessAction, 'update'),
  ...logout,
  // Only a successful sign-out drops the user; after LOGOUT_ERROR the generated handler leaves
  // `auth_payload` in place. `auth_error` returns to the empty record of the initial state rather
  // than to false.
  LOGOUT_SUCCESS: (state, success) => ({
    ...logout.LOGOUT_SUCCESS(state, success),
    auth_payload: {},
    auth_error: {},
  }),
  ...kind(userDeleteSuccessAction, 'user_delete'),

  ...passwordChange,
  // Matters most on failure: the error brings no answer, so without this the answer to an earlier
  // change would stay beside the new error.
  PASSWORD_CHANGE_REQUEST: (state, request) => ({
    ...passwordChange.PASSWORD_CHANGE_REQUEST(state, request),
    password_change_payload: {},
  }),
  ...keep(passwordChangeSuccessAction, passwordChange),

  ...kind(userSettingsSuccessAction, 'user_settings'),
  ...kind(codeConfirmSuccessAction, 'code_confirm'),
  ...kind(avatarGenSuccessAction, 'avatar_generate'),
  ...kind(oauthNicknameSuccessAction, 'oauth_nickname'),
  ...kind(userServiceSuccessAction, 'user_service'),
  ...kind(getBlacklistSuccessAction, 'get_blacklist'),
  ...kind(userTrustSuccessAction, 'user_trust'),

  // Fetching flags fall back too, even for a request still under way; its success or error is
  // handled as usual when it arrives.
  USER_REDUCER_CLEAN: ({auth_payload}) => ({...initialState, auth_payload}),
  USER_REDUCER_SET_PARAM: setParam<UserState>(),
});
