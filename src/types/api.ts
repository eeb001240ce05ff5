/** Why a request failed. The last two name answers that the app makes itself, without asking the server. */
export type Problem =
  | 'CLIENT_ERROR'
  | 'SERVER_ERROR'
  | 'TIMEOUT_ERROR'
  | 'NETWORK_ERROR'
  | 'UNKNOWN_ERROR'
  | 'CANCEL_ERROR'
  | 'APP_IS_BACKGROUND'
  | 'AUTH_TOKEN_EXPIRED';

/** What the servers answer when they refuse; single calls add fields of their own. */
export type ErrorBody = {
  /** A dotted key such as "error.unauthorized". */
  code?: string;
  msg?: string;
  error?: string;
  message?: string;
  [field: string]: unknown;
};

/** A request as it was sent. */
export type SentRequest = {
  baseURL: string;
  /** Relative, with its query. */
  url: string;
  method: string;
  headers: Record<string, string>;
  /** The body's JSON text. */
  data?: string;
  /** Milliseconds. */
  timeout: number;
  /** The user who was signed in. */
  asker?: number;
  /** The app asks by itself: a failure isn't told. */
  isQuiet?: boolean;
};

type Answer = {
  /** Under lower-case names. */
  headers?: Record<string, string> | null;
  config?: SentRequest;
  /** Milliseconds. */
  duration?: number;
  originalError?: unknown;
};

/** The result of every request; requests never throw. */
export type ApiResponse<T> = Answer &
  (
    | {ok: true; status: number; problem: null; data: T}
    | {ok: false; status: number | null; problem: Problem | null; data?: ErrorBody | null}
  );

/** The answer of the call that tests the request signature. */
export type ProtectionTest = {signatureMatches: boolean};
