import type {ApiResponse, SentRequest} from '#/types/api';

type ServiceText = 'error.startup403' | 'interactions.frequentComments' | 'interactions.frequentReactions';

/**
 * The members of `utils` that the clients need although they lie below it. The module of the root worker hands them in
 * once, before the first request: `connectClients(utils)`.
 */
export type ClientServices = {
  loggedIn(): boolean;
  userBanned(): boolean;
  /** Whether the stored access token is due for a refresh. */
  userTokenExpired(): Promise<boolean>;
  /** Refreshes the token pair when it is due, or in any case when forced. */
  actualizeTokens(force?: boolean): Promise<unknown>;
  retrieveAuthTokens(): Promise<{auth_token?: string; refreshToken?: string}>;
  logoutUser(): unknown;
  getApiDebugSettings(): {countBytesReceived: number | boolean; isLoggingErrorsEnabled: boolean};
  logger(entry: {data: SentRequest | ApiResponse<unknown>; api: true; stripData?: boolean}): unknown;
  maskSecrets(value: unknown): unknown;
  metricaReportError(kind: 'API', message: string): unknown;
  translate(key: ServiceText): string;
  informUser(message: {type: 'warning'; message: string}): unknown;
};

let connected: ClientServices | undefined;

export function connectClients(services: ClientServices) {
  connected = services;
}

export function services() {
  if (!connected) throw new Error('connectClients(utils) must run before the first request.');
  return connected;
}
