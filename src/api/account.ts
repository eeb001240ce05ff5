/*
 * Sends the app's requests about the user's account, from registration and sign-in to profile,
 * settings and deletion. Each function builds a path and a body, often renaming fields to what the
 * server reads, and returns the promise of the shared client. Calls made before sign-in carry no
 * authorization header. The others wait for the header first, which can renew the tokens on the
 * way.
 */
import {ip2long, userIp} from '#/client/address';
import {api} from '#/client/clients';
import {getAuthTokenHeader} from '#/client/freshTokens';
import {getDeviceToken, getLangForApi, getPath} from '#/client/requestParts';
import {retrieveAuthTokens} from '#/client/tokens';
import type {Trust} from '#/types/comments';
import type {ExportedSettings} from '#/types/settings';
import type {
  AuthPayload,
  BlockedUser,
  Credentials,
  MailedCode,
  NewPassword,
  ProfileChanges,
  Registration,
  SignInAnswer,
} from '#/types/user';

/**
 * A function and not a constant, because the path contains the interface language, which has to be
 * read anew for each request.
 */
const account = () => `/${getPath('account')}`;

export const userAuth = ({email, password}: Credentials) =>
  api.post<SignInAnswer>(`${account()}/signin/`, {
    email,
    password,
    ip2long: ip2long(userIp),
    deviceToken: getDeviceToken(),
  });

export const userRegister = ({email, password, nickname, utmRegistration = null}: Registration) =>
  api.post(`${account()}/registration/`, {
    email,
    password,
    nickname,
    pro: true,
    utmRegistration,
    locale: getLangForApi(),
    deviceToken: getDeviceToken(),
  });

/** Also asks to restore an account that is being deleted. */
export const userRecovery = ({email, recoveryAccount = false}: {email: string; recoveryAccount?: boolean}) =>
  api.post(`${account()}/recovery/`, {email, recoveryAccount});

/**
 * confirmationType is the last part of the path, such as confirm-email or confirm-code, so one
 * function serves both. The recoveryToken in the answer is what userPasswordChange needs.
 */
export const userCodeConfirm = ({email, code, confirmationType}: MailedCode) =>
  api.post<{recoveryToken?: string}>(`${account()}/${confirmationType}/`, {code, email});

/**
 * The server reads the recovery token from the field code; the code from the mail was already used
 * up to get it.
 */
export const userPasswordChange = ({new_password, recoveryToken}: NewPassword) =>
  api.post<{message?: string}>(`${account()}/recovery-password/`, {
    code: recoveryToken,
    password: new_password,
  });

type Nickname = {nickname: string; utmRegistration?: string | null};
/** Sent before the user counts as signed in, so the stored token alone decides. */
export const oauthNickname = async ({nickname, utmRegistration = null}: Nickname) =>
  api.put<{userData: AuthPayload}>(
    `/${getPath('root')}/oauth/nickname/`,
    {nickname, utmRegistration},
    await getAuthTokenHeader(false),
  );

/** The body of a profile change: only what the user changed. */
export function profileBody(changes: ProfileChanges) {
  // Spreading false or undefined adds no key, so unchanged fields stay out of the body. The typeof
  // checks let an empty text and the number 0 through: {about: ''} is sent and can clear the text.
  // An empty socialLink or service is left out, while an empty specializations array is sent.
  const {socialLink, image, about, service, specializations, favoriteCoin} = changes;
  return {
    ...(socialLink && {socialLink}),
    ...(typeof image === 'string' && {image}),
    ...(typeof about === 'string' && {about}),
    ...(service && {service}),
    ...(specializations && {specializations}),
    ...(typeof favoriteCoin === 'number' && {favoriteCoin}),
  };
}
export const userUpdate = async (changes: ProfileChanges) =>
  api.put<{userData?: AuthPayload}>(`${account()}/`, profileBody(changes), await getAuthTokenHeader());

export const userAvatar = async () =>
  api.post<{url: string}>(`${account()}/avatar/new/`, {}, await getAuthTokenHeader());

/**
 * The server revokes the refresh token named in the body, so it has to be the current one.
 */
export async function userLogout() {
  // The header may renew the pair, so the refresh token is read after it.
  const header = await getAuthTokenHeader();
  const {refreshToken} = await retrieveAuthTokens();
  return api.post(`${account()}/logout/`, {refreshToken, deviceToken: getDeviceToken()}, header);
}

export const userDelete = async () => api.delete(`${account()}/`, await getAuthTokenHeader());

export const userBlacklist = async () =>
  api.get<BlockedUser[]>(`${account()}/blacklist/`, await getAuthTokenHeader());

/**
 * The key -1 needs brackets, as a bare negative number isn't a valid key. With satisfies, a new
 * Trust value that has no word here fails to compile.
 */
const words = {1: 'yes', 0: 'no', [-1]: 'reset'} as const satisfies Record<Trust, string>;
/**
 * The judgement is in the path: trust -1 for user 7 ends in trust/7/reset/.
 */
export const userTrustAction = async ({user_id, trust}: {user_id: number; trust: Trust}) =>
  api.put(`${account()}/trust/${user_id}/${words[trust]}/`, {}, await getAuthTokenHeader());

export const requestService = async (request: {message: string; client_id: number}) =>
  api.put(`${account()}/service/`, request, await getAuthTokenHeader());

/**
 * The settings are wrapped in data, the field under which the server expects them. Partial allows
 * sending just some of them.
 */
export const userSettings = async (data: Partial<ExportedSettings>) =>
  api.put(`${account()}/settings/`, {data}, await getAuthTokenHeader());
