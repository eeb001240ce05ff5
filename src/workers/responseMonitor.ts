import {isDebug} from '#/platform/device/build';
import {store} from '#/store/store';
import {appSetBytesReceived} from '#/store/slices/app';
import {setErrorAction} from '#/store/slices/error';
import type {ApiResponse, SentRequest} from '#/types/api';
import {utils} from '#/utils';

type Answer = ApiResponse<unknown>;

const SPAM_COUNT = 15;
const now = () => Math.floor(Date.now() / 1000);

let counted = 0;
let windowStart = now();

const urlOf = (answer: Answer) => answer.config?.url ?? '';
const failureOf = (answer: Answer) => (answer.ok ? null : answer.data);
const codeOf = ({data}: Answer) => (data as {code?: unknown} | null | undefined)?.code;

const showAlert = (message: string) => utils.informUser({type: 'warning', message});

/** Tells the developer when the app asks the servers too often. */
function watchForSpam(answer: Answer) {
  counted += 1;
  const age = now() - windowStart;
  if (age <= 10) return;
  if (age <= 20 && counted >= SPAM_COUNT && isDebug()) showAlert(`REQUEST SPAM WARNING!\n${urlOf(answer)}`);
  counted = 0;
  windowStart = now();
}

function record(answer: Answer) {
  const {countBytesReceived, isLoggingErrorsEnabled} = utils.getApiDebugSettings();
  if (isLoggingErrorsEnabled) {
    utils.logger({
      data: answer,
      api: true,
      stripData: answer.ok && !urlOf(answer).includes('test-protect'),
    });
  }
  if (countBytesReceived) {
    const size = new TextEncoder().encode(JSON.stringify(answer)).length;
    store.dispatch(appSetBytesReceived(Number(countBytesReceived) + size));
  }
  if (isLoggingErrorsEnabled && !answer.ok) {
    store.dispatch(setErrorAction(JSON.stringify(utils.maskSecrets(answer))));
  }
}

/**
 * Ends the session that an answer is about: by the token that was sent, or without one by who has asked. When it comes late,
 * somebody may have signed in anew.
 */
async function endSession({config}: Answer) {
  if (!config) return;
  const {auth_token, refreshToken} = await utils.retrieveAuthTokens();
  const {headers, data, asker} = config;
  const sent = headers.Authorization ?? data?.match(/"refreshToken":"(.*?)"/)?.[1];
  const isCurrent = sent
    ? [`Bearer ${auth_token}`, refreshToken].includes(sent)
    : asker === utils.getUserId();
  if (isCurrent) await utils.logoutUser();
}

function followOrders(answer: Answer) {
  if (codeOf(answer) === 'error.unauthorized') endSession(answer).catch(console.error);
  // The refresh also brings the user record with its block, after which the code asks for nothing more.
  if (codeOf(answer) === 'error.add_comment_block_in_comment' && !utils.userBanned()) {
    utils.actualizeTokens(true);
  }
}

function reportApiErrorToAnalytics(answer: Answer) {
  const {status, config} = answer;
  const url = urlOf(answer);
  if (status === 400 || String(status).startsWith('5') || url.includes('/start/')) {
    utils.metricaReportError('API', `METHOD: ${config?.method}; STATUS: ${status}; URL: ${url}`);
  }
}

/** What the user reads about a failed answer; empty when there is nothing to say. */
function messageOf(answer: Answer) {
  const {msg, error, message} = failureOf(answer) ?? {};
  let text = [msg, error, message].find(part => part && typeof part === 'string') as string | undefined;
  if (text === 'JWT Token not found' && !isDebug()) text = '';
  if (!text && utils.getApiDebugSettings().isLoggingErrorsEnabled) {
    text = `Ошибка. Код: ${answer.problem}, status: ${answer.status}`;
  }
  if (answer.status === 403 && urlOf(answer).includes('/start/')) {
    // The device's clock is wrong.
    text = utils.translate('error.startup403');
  }
  return text;
}

const pathOf = (answer: Answer) => urlOf(answer).split('?')[0]!;

/** The start requests whose failure the user knows of. They are repeated by themselves until they come. */
const failedStarts = new Set<string>();

/** Whoever tries again himself reads of each failure. */
export const forgetFailedStarts = () => failedStarts.clear();

function isToldAlready(answer: Answer) {
  const path = pathOf(answer);
  const isTold = failedStarts.has(path);
  if (path.endsWith('/start/')) failedStarts.add(path);
  return isTold;
}

let strip: ReturnType<typeof setTimeout> | undefined;

/** Failures that arrive together show one strip, with the last message. */
function showServerText(answer: Answer) {
  const message = messageOf(answer);
  if (!message || answer.config?.isQuiet || answer.problem === 'CANCEL_ERROR' || isToldAlready(answer))
    return;
  clearTimeout(strip);
  strip = setTimeout(() => showAlert(message), 0);
}

/** Logs each request while the log is on. */
export function logRequest(request: SentRequest) {
  if (utils.getApiDebugSettings().isLoggingErrorsEnabled) utils.logger({data: request, api: true});
}

/** Sees every answer of both clients, also those that the app made itself. It changes none, and its faults stay here. */
export function responseMonitor(answer: Answer) {
  try {
    watchForSpam(answer);
    record(answer);
    followOrders(answer);
    if (answer.ok) failedStarts.delete(pathOf(answer));
    if (answer.ok || !store.getState().offline.isConnected) return;
    reportApiErrorToAnalytics(answer);
    showServerText(answer);
  } catch (error) {
    console.error(error);
  }
}
