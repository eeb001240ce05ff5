import {settings} from '#/settings';
import {store} from '#/store/store';
import type {ApiResponse, SentRequest} from '#/types/api';
import {httpRequest, type HttpAnswer} from './httpRequest';
import {answerOnDevice, trackRequest} from './requestControl';
import {getSignedInId} from './requestParts';
import {injectRequestProtection} from './signature';
import {traffic} from './traffic';

type Method = 'GET' | 'DELETE' | 'HEAD' | 'LINK' | 'UNLINK' | 'POST' | 'PUT' | 'PATCH';
type CallConfig = {
  headers?: Record<string, string>;
  /** The signed-in user whose request it is. */
  asker?: number;
  isQuiet?: boolean;
};

const TIMEOUT = 20_000;
/** A lost answer to a refresh loses the new tokens, so it may take longer. */
const REFRESH_TIMEOUT = 40_000;
/** In bytes: a post with its pictures weighs megabytes, which a slow line doesn't send within the usual time. */
const LARGE = 300_000;
/** Bytes in a millisecond. */
const SLOWEST = 30;

function timeoutOf(url: string, {length} = '') {
  if (url.includes('refresh-token')) return REFRESH_TIMEOUT;
  return length > LARGE ? TIMEOUT + Math.round(length / SLOWEST) : TIMEOUT;
}

/**
 * The URL as it travels: what the platforms would encode on their way is encoded here, or the signature would cover
 * another text than the server sees.
 */
const wireUrl = (url: string) =>
  url.replace(/[^\w\-.~:/?[\]@!$&()*+,;=%]/gu, char => (char === "'" ? '%27' : encodeURIComponent(char)));

/** The browser's date text may end with the zone's name in the user's language, which no header can carry. */
const localDate = () => String(new Date()).replace(/ \(.*/, '');

/** Whether it isn't from our servers: they never answer anything with a page, and only a ping with a text. */
function isForeign(data: unknown, {method, url}: SentRequest) {
  if (typeof data !== 'string') return false;
  const wantsData = method === 'GET' && !url.endsWith('/ping/');
  return wantsData ? data !== '' : /^\s*</.test(data);
}

function toApiResponse<T>(
  {ok, status, problem, data, headers, duration, originalError}: HttpAnswer,
  config: SentRequest,
): ApiResponse<T> {
  // A hotel's network answers everything with its log-in page; that must pass neither for data nor for a change made.
  if (ok && isForeign(data, config)) {
    return {ok: false, status, problem: 'NETWORK_ERROR', data: null, config};
  }
  return {ok, status, problem, data, headers, duration, originalError, config} as ApiResponse<T>;
}

/** The answer for a user who has signed out meanwhile: neither its data nor its orders concern the next one. */
const abandoned = (config: SentRequest) =>
  ({ok: false, status: null, problem: 'CANCEL_ERROR', data: null, config}) as const;

const lateAnswer = (config: SentRequest) =>
  ({
    ok: false,
    status: 408,
    problem: 'TIMEOUT_ERROR',
    data: null,
    headers: null,
    duration: config.timeout,
    originalError: 'REQUEST_TIMEOUT_ERROR',
    config,
  }) as const;

/** One of the two roads to our servers. Its methods never throw: failures are answers too. */
export function createClient(server: {baseURL: string; accessKey: string}) {
  let {baseURL} = server;

  async function send<T>(
    method: Method,
    url: string,
    body?: object | null,
    config?: CallConfig,
  ): Promise<ApiResponse<T>> {
    const headers: Record<string, string> = {
      Accept: 'application/json',
      ...(body && {'Content-Type': 'application/json'}),
      'Cache-Control': 'no-cache',
      'X-Auth-Token': server.accessKey,
      'x-version': settings.versionHeader,
      ...config?.headers,
    };
    const data = body ? JSON.stringify(body) : undefined;
    const timeout = timeoutOf(url, data);
    // Whoever is signed in as it leaves: without its token, a request whose session has just ended is a guest's.
    const request: SentRequest = {
      baseURL,
      url: wireUrl(url),
      method,
      headers,
      data,
      timeout,
      asker: getSignedInId(),
      isQuiet: config?.isQuiet,
    };

    // When a session ends before its requests leave, their user may still read as a guest, but do nothing.
    const asker = headers.Authorization || method !== 'GET' ? config?.asker : undefined;
    const hasLeft = () => asker !== undefined && getSignedInId() !== asker;
    const refusal = await answerOnDevice(headers);
    if (hasLeft()) return abandoned(request);
    if (refusal) {
      const answer = {ok: false, ...refusal, config: request} as const;
      traffic.onAnswer(answer);
      return answer;
    }

    if (store.getState().app.show_api_errors) headers['X-Request-Start-Local-Date'] = localDate();
    traffic.onRequest(request);
    headers['X-Private-Key'] = injectRequestProtection(request);

    const {handle, settled} = trackRequest();
    const address = baseURL.replace(/\/+$/, '') + request.url;
    const answered = httpRequest({url: address, method, headers, body: data, signal: handle.signal}).then(
      answer => {
        const response = hasLeft() ? abandoned(request) : toApiResponse<T>(answer, request);
        traffic.onAnswer(response);
        return response;
      },
    );

    let timer: ReturnType<typeof setTimeout>;
    const late = new Promise<ApiResponse<T>>(resolve => {
      timer = setTimeout(() => {
        const answer = lateAnswer(request);
        traffic.onAnswer(answer);
        resolve(answer);
        handle.abort();
      }, timeout);
    });
    return Promise.race([answered, late]).finally(() => {
      clearTimeout(timer);
      settled();
    });
  }

  const plain =
    (method: Method) =>
    <T>(url: string, config?: CallConfig) =>
      send<T>(method, url, null, config);
  const withBody =
    (method: Method) =>
    <T>(url: string, body?: object | null, config?: CallConfig) =>
      send<T>(method, url, body, config);

  return {
    get: plain('GET'),
    delete: plain('DELETE'),
    head: plain('HEAD'),
    link: plain('LINK'),
    unlink: plain('UNLINK'),
    post: withBody('POST'),
    put: withBody('PUT'),
    patch: withBody('PATCH'),
    setBaseURL(url: string) {
      baseURL = url;
    },
  };
}
