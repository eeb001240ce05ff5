import type {AuthError} from '#/types/user';
import {utils} from '#/utils';

export const emptyFields = {
  email: '',
  nickname: '',
  password: '',
  confirmPassword: '',
  /** Of whoever has invited the user to the points game. */
  farmingReferral: '',
  promoCode: '',
};
type AuthFields = typeof emptyFields;
export type AuthField = keyof AuthFields;

export type AuthView = 'nickname' | 'providers' | 'registration' | 'email';

export const canSignIn = ({email, password}: AuthFields) => Boolean(email && password);

export const canRegister = ({email, nickname, password, confirmPassword}: AuthFields) =>
  utils.emailValid(email) && Boolean(nickname.trim() && password) && password === confirmPassword;

/** Which fields are marked as wrong; an address only once the user has gone on to another field. */
export function wrongFields(
  {email, password, confirmPassword}: AuthFields,
  view: AuthView,
  focused: AuthField | null,
) {
  const isWeak = view === 'registration' && Boolean(password) && !utils.strongPassword(password);
  return {
    email: Boolean(email) && focused !== 'email' && !utils.emailValid(email),
    password: isWeak,
    confirmPassword: isWeak || confirmPassword !== password,
  };
}

/** Where a refused user is sent on to. */
export function roadAfter({code, feedback, daysCount = 0}: AuthError): 'feedback' | 'restore' | null {
  if (feedback || code === 'error.client_disabled') return 'feedback';
  return daysCount > 0 && code === 'error.your_account_has_been_deleted' ? 'restore' : null;
}
