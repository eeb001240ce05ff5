/*
 * Lists the polls, opens a single one and sends the user's votes. The last two pass their requests
 * through holding, so an answer without a poll becomes a failure before it can reach the store.
 * Both then merge their poll into polls_by_id as it stands after the request, which keeps polls
 * that arrived meanwhile.
 */
import {call, put, select} from 'typed-redux-saga';
import * as api from '#/api/polls';
import * as polls from '#/store/slices/polls';
import type {RootState} from '#/store/store';
import type {ApiResponse} from '#/types/api';
import type {PollDetail} from '#/types/polls';
import {soundRecordsOf} from '../checks/recordOf';
import {soundPoll} from '../checks/soundPoll';
import {placeCards} from '../news/placeCards';
import {tellSuccess, tellingFailure} from '../tellUser';
import {afterwards, ask, plain, worker} from '../worker';

const known = ({polls}: RootState) => polls.polls_by_id;

type Ask<Asked> = (asked: Asked) => Promise<ApiResponse<PollDetail>>;

/** The same request. An answer without a poll must not take the place of the one that is being answered. */
const holding =
  <Asked>(request: Ask<Asked>): Ask<Asked> =>
  async asked => {
    const answer = await request(asked);
    if (!answer.ok) return answer;
    // Either results or a list of questions is enough. An answer that is ok but has null data
    // falls through to the failure below.
    if (answer.data?.results || Array.isArray(answer.data?.survey?.questions))
      return {...answer, data: soundPoll(answer.data)};
    return {...answer, ok: false, problem: 'SERVER_ERROR', data: null};
  };

const list = worker(polls.pollsRequestAction, polls.pollsErrorAction, function* () {
  const answer = yield* call(api.pollsGet);
  if (!answer.ok || !Array.isArray(answer.data)) return polls.pollsErrorAction();
  placeCards(true);
  return polls.pollsSuccessAction(soundRecordsOf(answer.data));
});

const one = worker(
  polls.pollsGetOneRequestAction,
  polls.pollsGetOneErrorAction,
  function* ({poll_id, callback}) {
    const before = (yield* select(known))[poll_id];
    const data = yield* ask(holding(api.pollsGetOne), {poll_id});
    const held = yield* select(known);
    // Questions that were asked for before the vote must not take the place of its results.
    const hasVoted = held[poll_id] !== before && Boolean(held[poll_id]?.results);
    // If the entry was replaced during the request and now has results, these go to both the
    // callback and the store, and the fetched data is dropped. An entry that has merely been
    // reloaded without results gives way to data.
    const current = hasVoted ? held[poll_id] : data;
    if (callback) afterwards(() => callback(current));
    return polls.pollsGetOneSuccessAction({...held, [poll_id]: current});
  },
);

const answers = worker(
  polls.pollsSendAnswersRequestAction,
  polls.pollsSendAnswersErrorAction,
  function* (asked) {
    const data = yield* ask(tellingFailure(holding(api.pollsSendAnswers)), asked);
    tellSuccess('common.polls.done');
    const results: Record<number, PollDetail> = {...(yield* select(known)), [asked.poll_id]: data};
    // The results are stored before the worker ends, so they are there when the success action
    // arrives.
    yield* put(polls.pollsGetOneSuccessAction(results));
    return polls.pollsSendAnswersSuccessAction();
  },
);

export const latest = [list, plain(polls, 'pollsSendStats', api.pollsSendStats)];

// The invitation loads its poll while another one may be opened.
export const every = [one, answers];
