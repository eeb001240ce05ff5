/*
 * Loads the polls, loads a single one by its id and sends the user's answers. The list is stored
 * first and then worked into the news lists by injectAdsAndPolls. A single poll and the reply to
 * sent answers are both merged into a copy of polls_by_id under the poll's id.
 */
import {call, put, select} from 'typed-redux-saga';
import * as api from '#/api/polls';
import {newsReducerSetParam} from '#/store/slices/news';
import * as polls from '#/store/slices/polls';
import type {RootState} from '#/store/store';
import type {PollDetail} from '#/types/polls';
import {utils} from '#/utils';
import {recordsOf} from './recordOf';
import {afterwards, ask, plain, worker} from './worker';

const newsLists = ({news}: RootState) => news.list_payload;
const known = ({polls}: RootState) => polls.polls_by_id;

const list = worker(polls.pollsRequestAction, polls.pollsErrorAction, function* () {
  const answer = yield* call(api.pollsGet);
  // An empty array is a valid answer, while null or an object ends in the error action before
  // anything is stored.
  if (!answer.ok || !Array.isArray(answer.data)) return polls.pollsErrorAction();
  const current = recordsOf(answer.data);
  // What places the polls' cards in the news finds them in the store.
  yield* put(polls.pollsReducerSetParam({key: 'polls_payload', value: current}));
  const lists = utils.injectAdsAndPolls(yield* select(newsLists), true);
  yield* put(newsReducerSetParam({key: 'list_payload', value: lists}));
  return polls.pollsSuccessAction(current);
});

const one = worker(
  polls.pollsGetOneRequestAction,
  polls.pollsGetOneErrorAction,
  function* ({poll_id, callback}) {
    const data = yield* ask(api.pollsGetOne, {poll_id});
    if (callback) afterwards(() => callback(data));
    // The known polls are read after the answer, so those that came in meanwhile stay; the entry
    // under this id is replaced.
    return polls.pollsGetOneSuccessAction({...(yield* select(known)), [poll_id]: data});
  },
);

const answers = worker(
  polls.pollsSendAnswersRequestAction,
  polls.pollsSendAnswersErrorAction,
  function* (asked) {
    const data = yield* ask(api.pollsSendAnswers, asked);
    utils.informUser({type: 'success', message: utils.translate('common.polls.done')});
    const results: Record<number, PollDetail> = {...(yield* select(known)), [asked.poll_id]: data};
    // Stored by an action of its own, since the success action below carries no data.
    yield* put(polls.pollsReducerSetParam({key: 'polls_by_id', value: results}));
    return polls.pollsSendAnswersSuccessAction();
  },
);

export const latest = [list, one, plain(polls, 'pollsSendStats', api.pollsSendStats)];

export const every = [answers];
