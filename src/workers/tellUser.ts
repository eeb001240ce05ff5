import type {TranslationKey} from '#/translations';
import type {ApiResponse, Problem} from '#/types/api';
import {utils} from '#/utils';

/** Without an answer of the server there are no words of its own, either. */
const unanswered: (Problem | null)[] = ['NETWORK_ERROR', 'TIMEOUT_ERROR', 'AUTH_TOKEN_EXPIRED'];

/**
 * A server that breaks down has nothing to say, nor has a page that stands for an answer: without a message of the app's own,
 * nobody would learn of the failure. Of a 404 he needn't: a post that is gone is made anew.
 */
function isMute({ok, status, problem, data}: ApiResponse<unknown>) {
  if (!ok && typeof data === 'string') return status !== 404;
  const {msg, error, message} = (data ?? {}) as Record<string, unknown>;
  return problem === 'SERVER_ERROR' && !msg && !error && !message;
}

export const tellSuccess = (key: TranslationKey) =>
  utils.informUser({type: 'success', message: utils.translate(key)});

export const tellFailure = () =>
  utils.informUser({type: 'danger', message: utils.translate('error_NETWORK_ERROR')});

/** The same request; a server that can't be reached, or doesn't say what is wrong, is told to the user. */
export const tellingFailure =
  <Asked extends unknown[], Data>(request: (...asked: Asked) => Promise<ApiResponse<Data>>) =>
  async (...asked: Asked) => {
    const answer = await request(...asked);
    if (unanswered.includes(answer.problem) || isMute(answer)) tellFailure();
    return answer;
  };
