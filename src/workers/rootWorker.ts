import type {Action} from 'redux';
import {all, call, cancelled, put, takeEvery, takeLatest} from 'typed-redux-saga';
import {connectClients} from '#/api/client/services';
import {tellRequestEnd} from '#/store/requestEnds';
import {utils} from '#/utils';
import * as account from './account';
import * as alerts from './alerts';
import * as coins from './coins';
import * as comments from './comments';
import * as common from './common';
import * as farming from './farming';
import * as folio from './folio';
import * as memes from './memes';
import * as news from './news';
import * as notifications from './notifications';
import * as polls from './polls';
import * as selvarLists from './selvarLists';
import * as selvarPosts from './selvarPosts';
import * as start from './start';
import {refusal, type Worker} from './worker';

connectClients(utils);

const subjects: {latest?: Worker[]; every?: Worker[]}[] = [
  start,
  common,
  account,
  news,
  comments,
  coins,
  folio,
  alerts,
  notifications,
  polls,
  farming,
  memes,
  selvarLists,
  selvarPosts,
];

/** Loading and searching: a newer request takes the place of a running one, whose answer is then not used. */
const latest = subjects.flatMap(subject => subject.latest ?? []);

/** What runs to its end whatever is asked after it: details that load side by side, and all that a user did. */
const every = subjects.flatMap(subject => subject.every ?? []);

/** Runs one request to its closing action; whatever goes wrong on the way, it is closed, and no other one suffers. */
const guarded = ({run, fail}: Worker) =>
  function* (action: Action<string>) {
    let isOpen = true;
    try {
      const closing = yield* call(run, action);
      isOpen = false;
      yield* put(closing);
      tellRequestEnd(action, closing.type.endsWith('_SUCCESS') ? 'accepted' : 'refused');
    } catch (error) {
      if (error !== refusal) utils.metricaReportError('APP', `${action.type}; ${error}`);
      if (isOpen) yield* put(fail(action));
      tellRequestEnd(action, 'refused');
    } finally {
      if (yield* cancelled()) tellRequestEnd(action, 'dropped');
    }
  };

/** Hands each request action to its worker, for the whole run. */
export function* rootWorker() {
  yield* all([
    ...latest.map(worker => takeLatest(worker.type, guarded(worker))),
    ...every.map(worker => takeEvery(worker.type, guarded(worker))),
  ]);
}
