import type {ApiResponse, ErrorBody} from './api';
import type {CoinMention} from './coins';

export type SocialLinks = Partial<
  Record<'socLinkedIn' | 'socTwitter' | 'socDiscord' | 'socYoutube' | 'socTelegram', string>
>;

/** One main field of work (0 is none) and any number of further ones. */
export type Specializations = {base: number; additional: number[]};

/** A paid service that a user offers; `price` is in dollars per hour. */
export type UserService = {name: string; price: number; description: string};

/** The signed-in user's record. */
export type UserData = {
  id: number;
  email: string;
  nickname: string;
  image?: string;
  about?: string;
  socialLink?: SocialLinks;
  specializations?: Specializations;
  /** Without fields, like null, when there is none; so is `service`. */
  favoriteCoin?: Partial<CoinMention> | null;
  /** Why the user is banned. */
  profileStatus?: {title: string; reason: string};
  /** `comment_blocking_date` is in unix seconds. */
  blocked?: {permanent?: boolean; comment_blocking_date?: number} | null;
  service?: Partial<UserService> | null;
  serviceOrdersCount?: number;
};

/** The same; an empty record means signed out. */
export type AuthPayload = Partial<UserData>;

export type TokenPair = {token: string; refreshToken: string};
export type SignInAnswer = TokenPair & {userData?: AuthPayload};

/** The sign-in tokens as they are stored. */
export type AuthTokens = {
  auth_token?: string;
  refreshToken?: string;
  /** When the access token ends, in unix seconds as text. */
  tokenActualization?: string;
};

/** Why a sign-in failed. */
export type AuthError = ErrorBody & {
  /** The account is blocked; the user is sent to the feedback form. */
  feedback?: boolean;
  /** Days until an account that was deleted is gone. */
  daysCount?: number;
};

/** What is kept of an answer: never the request, which may hold a password. */
export type KeptAnswer = Pick<ApiResponse<unknown>, 'ok' | 'status' | 'problem' | 'data'>;

export type Credentials = {email: string; password: string};
export type Registration = Credentials & {nickname: string; utmRegistration?: string | null};
export type MailedCode = {
  email: string;
  code: string;
  confirmationType: 'confirm-email' | 'confirm-code';
};
export type NewPassword = {new_password: string; recoveryToken: string; email: string};
export type ProfileChanges = Partial<Pick<UserData, 'image' | 'about' | 'socialLink' | 'specializations'>> & {
  service?: UserService | Record<string, never>;
  /** A coin id; 0 removes it. */
  favoriteCoin?: number;
};

export type BlockedUser = {id: number; nickname?: string; avatar?: string; image?: string};
