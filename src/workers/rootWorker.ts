import type {Action} from 'redux';
import {all, call, cancelled, put, takeEvery, takeLatest} from 'typed-redux-saga';
import {connectClients} from '#/api/client/services';
import {tellRequestEnd} from '#/store/requestEnds';
import {utils} from '#/utils';
import * as coins from './coins';
import type {Worker} from './worker';

connectClients(utils);

/** Loading and searching: a newer request takes the place of a running one, whose answer is then not used. */
const latest = [...coins.latest];

/** What runs to its end whatever is asked after it: details that load side by side, and all that a user did. */
const every = [...coins.every];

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
      utils.metricaReportError('APP', `${action.type}; ${error}`);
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
