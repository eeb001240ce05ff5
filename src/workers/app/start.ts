/*
 * Runs the start of the app and the later refresh of its data. Both ask the server, have the
 * answer split into changes and put these together in one dispatch. The success action comes last,
 * so the state is filled before the start counts as done.
 */
import {call, put, select} from 'typed-redux-saga';
import * as api from '#/api/start';
import {together} from '#/store/core/together';
import {
  appReducerSetParam,
  appStartErrorAction,
  appStartRequestAction,
  appStartSuccessAction,
} from '#/store/slices/app';
import {
  dataRefreshErrorAction,
  dataRefreshRequestAction,
  dataRefreshSuccessAction,
} from '#/store/slices/common';
import {selectors} from '#/store/selectors';
import type {RootState} from '#/store/store';
import {utils} from '#/utils';
import {recordOf} from '../checks/recordOf';
import {withStartRates} from '../coins/coinPages';
import {sendGuestBookmarks} from '../news/bookmarks';
import {moment} from '../ownChanges';
import {afterwards, ask, refusal, worker} from '../worker';
import {partsOfRefresh, partsOfStart} from './startParts';

const everything = (state: RootState) => state;

const start = worker(appStartRequestAction, appStartErrorAction, function* (query) {
  // Taken before the request leaves, so that changes made while it is under way can be told from
  // those the answer may already know.
  const askedAt = moment();
  const answer = yield* call(api.appStart, query);
  const isRefused = answer.status === 403;
  // Comes before the refusal below, so a status of 403 is remembered although the start fails, and
  // an answer with another status clears it. Nothing is dispatched while the value stays the same.
  if (isRefused !== (yield* select(everything)).app.start_refused)
    yield* put(appReducerSetParam({key: 'start_refused', value: isRefused}));
  if (!answer.ok) throw refusal;
  // Read after the answer, since the state may have changed during the wait.
  const state = yield* select(everything);
  const body = recordOf(answer.data);
  const {changes, dictionaries, policyPages, startData} = partsOfStart(body, state, {
    ...query,
    askedAt,
  });
  // Nobody gets past the splash without start data, so those of the last run must not give way to none.
  if (Object.values(startData).every(value => value == null)) throw refusal;
  yield* put(together(changes));
  if (body.bookmarks) afterwards(sendGuestBookmarks);
  // What cannot be written leaves the old file.
  yield* call(() =>
    Promise.allSettled([utils.getSetDictionary(dictionaries), utils.getSetPolicyPages(policyPages)]),
  );
  // Takes the rates from the state as it was before the changes were put, to fall back on where
  // the answer has none.
  const currencies = withStartRates(selectors.currencies(state), startData.currencies);
  return appStartSuccessAction({...startData, currencies});
});

const refresh = worker(dataRefreshRequestAction, dataRefreshErrorAction, function* (query) {
  const data = yield* ask(api.dataRefresh, query);
  yield* put(together(partsOfRefresh(recordOf(data), yield* select(everything))));
  return dataRefreshSuccessAction();
});

export const latest = [start, refresh];
