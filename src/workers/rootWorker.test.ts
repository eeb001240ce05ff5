/*
 * Runs the real root worker and store against a local server for the whole file, so the tests
 * share one state. `served.next` sets the answer for a matching path, and `endOf` gives the end
 * that the worker tells for one action: accepted, refused or dropped.
 */
import {endOf} from '#/store/endOf';
import {serveClients} from '../../server/forTests';
import {appSetBackgroundAction} from '#/store/slices/app';
import {coinsListRequestAction, coinsSearchRequestAction} from '#/store/slices/coins';
import {startRootWorker, store} from '#/store/store';
import {rootWorker} from './rootWorker';

let served: Awaited<ReturnType<typeof serveClients>>;
beforeAll(async () => {
  served = await serveClients();
  startRootWorker(rootWorker);
});
afterAll(() => served.stop());

const search = (query: string) => coinsSearchRequestAction({query, currency: 'USD'});

test('each request learns its own end, although all share the flags of the slice', async () => {
  // The delay keeps the first search running until the second takes its place; otherwise it could
  // end as accepted.
  served.next({path: 'searchQuery=first', delay: 100});
  served.next({path: 'searchQuery=third', status: 500});
  const ends = await Promise.all([endOf(search('first')), endOf(search('second'))]);
  expect(ends).toEqual(['dropped', 'accepted']);
  expect(await endOf(search('third'))).toBe('refused');
});

test('a fault closes its own request and no other one suffers', async () => {
  served.next({path: '/coins/ticker/', body: 'null'});
  const list = coinsListRequestAction({sort_by: 'name', sort_dir: 'asc', currency: 'USD'});
  expect(await endOf(list)).toBe('refused');
  expect(store.getState().coins).toMatchObject({coins_list_fetching: false, coins_list_error: true});
  expect(await endOf(search('bit'))).toBe('accepted');
});

test('what is asked when the app has just left the front is answered when it is back', async () => {
  store.dispatch(appSetBackgroundAction('background'));
  const end = endOf(search('bit'));
  // Leaves time for an answer to come if the request had gone out; `search_fetching` still being
  // true shows that it waits.
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(store.getState().coins.search_fetching).toBe(true);
  store.dispatch(appSetBackgroundAction('active'));
  expect(await end).toBe('accepted');
});
