/*
 * Runs the real reducers, offline queue and saga middleware over an in-memory storage to pin down
 * what callers of the store may rely on. Two runs given the same storage stand for an app that was
 * closed and opened again. A small root worker records what gets past the queue, so the tests can
 * tell waiting actions from sent ones.
 */
import {takeEvery} from 'redux-saga/effects';
import type {SavedStorage} from './core/persistence';
import {coinsExchangeClickRequestAction} from './slices/coins';
import {createAppStore} from './store';

function memory(): SavedStorage {
  const entries = new Map<string, string>();
  return {
    getItem: async key => entries.get(key) ?? null,
    setItem: async (key, value) => void entries.set(key, value),
    removeItem: async key => void entries.delete(key),
  };
}

/** One run of the app, with the requests that reach the workers. */
async function run(storage: SavedStorage) {
  const {store, persistor, startRootWorker} = createAppStore(storage);
  const sent: unknown[] = [];
  startRootWorker(function* () {
    yield takeEvery('COINS_EXCHANGE_CLICK_REQUEST', (action: any) => {
      // The connection flag is read at the moment of delivery, so `[1, true]` proves that the
      // reducer had gone online before the first waiting click was released.
      sent.push([action.exchange_click_data.coin_id, store.getState().offline.isConnected]);
    });
  });
  await persistor.whenRestored();
  const click = (coin_id: number) =>
    store.dispatch(coinsExchangeClickRequestAction({coin_id, exchange_id: 1}));
  return {store, persistor, sent, click};
}

test('marked actions wait while offline, also over a restart, and are sent in order', async () => {
  const storage = memory();
  const first = await run(storage);
  first.click(1);
  first.click(2);
  expect(first.sent).toEqual([]);
  expect(first.store.getState().coins.exchange_click_fetching).toBe(false);
  // Writes pending state now, since the next run reads the same storage and must find clicks 1 and
  // 2 there.
  await first.persistor.flush();

  const {store, sent, click} = await run(storage);
  click(3);
  expect(store.getState().offline.queue).toHaveLength(3);
  store.dispatch({type: 'ONLINE'});
  expect(sent).toEqual([
    [1, true],
    [2, true],
    [3, true],
  ]);
  expect(store.getState().offline.queue).toEqual([]);
  // The queue is empty by now, so going online again must send nothing twice.
  store.dispatch({type: 'ONLINE'});
  expect(sent).toHaveLength(3);
  expect(store.getState().coins.exchange_click_fetching).toBe(true);

  click(4);
  expect(sent).toHaveLength(4);
  store.dispatch({type: 'OFFLINE'});
  click(5);
  expect(sent).toHaveLength(4);
});

test('an action that no slice handles leaves the very same records', async () => {
  const {store} = await run(memory());
  const before = store.getState();
  store.dispatch({type: 'NOBODY_HANDLES_THIS'});
  // Compared by identity: an equal copy would still update subscribers that compare references.
  expect(store.getState()).toBe(before);
});

test('of the user only the account is written to disk', async () => {
  const storage = memory();
  const {store, persistor} = await run(storage);
  const set = (key: string, value: unknown) =>
    store.dispatch({type: 'USER_REDUCER_SET_PARAM', reducer_params: {key, value}});
  set('auth_payload', {nickname: 'Mia'});
  set('registration_payload', {data: {token: 'secret'}});
  await persistor.flush();

  expect(await storage.getItem('persist:root')).not.toContain('secret');
  expect((await run(storage)).store.getState().user.auth_payload).toEqual({nickname: 'Mia'});
});
