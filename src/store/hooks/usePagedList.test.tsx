/*
 * Drives `usePagedList` with lists of coins against the app's store and a test server, and judges
 * it by what it returns and by the page numbers that the server was asked for. A test opens a
 * list, waits until nothing is loading, then acts and compares. Store and call log outlive a test,
 * so both are emptied before the next. A failure or delay is set up before the step whose request
 * it is meant for.
 */
import {act, renderHook} from '@testing-library/react-native';
import {waitFor} from '#/forTests';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import type {CoinSortField} from '#/types/coins';
import {withServer} from '#/workers/forTests';
import {coinsListRequestAction, coinsListSuccessAction} from '../slices/coins';
import {store} from '../store';
import {usePagedList} from './usePagedList';

const server = withServer();
const empty = () => coinsListSuccessAction({});
const asked = () => server.asked('/coins/ticker/').map(({url}) => Number(/page=(\d+)/.exec(url)?.[1]));

/** The coins in the order of a field, or no list. */
function open(first: CoinSortField | null = 'marketCap', isSearch = false) {
  // `loadMore` and `renewEnd` read the imported store directly, so the hook must be drawn with
  // that same one.
  const inStore = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>;
  const hook = renderHook(
    ({sort_by}: {sort_by: CoinSortField | null}) =>
      usePagedList({
        held: ({coins}) => coins.coins_list_payload,
        ask: page => sort_by && coinsListRequestAction({page, sort_by, sort_dir: 'asc'}),
        empty,
        isSearch,
      }),
    {wrapper: inStore, initialProps: {sort_by: first}},
  );
  const list = () => hook.result.current;
  const settled = () => waitFor(() => expect(list().loading).toBeNull());
  return {...hook, list, settled};
}

beforeEach(() => {
  server.served.calls.length = 0;
  store.dispatch(empty());
});

test('pages come one after another, each asked for once', async () => {
  const {list, settled} = open();
  expect(list()).toMatchObject({rows: [], loading: 'first'});
  act(() => list().loadMore());
  await settled();
  expect(asked()).toEqual([1]);
  const {length} = list().rows;
  // Both calls come before the next drawing: the second is held back by the `running` ref, which
  // is set at once, while the drawn state would still say that nothing runs.
  act(() => {
    list().loadMore();
    list().loadMore();
  });
  expect(list().loading).toBe('more');
  await settled();
  await waitFor(() => expect(asked()).toEqual([1, 2]));
  expect(list().rows).toHaveLength(2 * length);
});

test('the end asks once each time that it is reached, also after a failure', async () => {
  const {list, settled} = open();
  await settled();
  // At 2500 the window of 500 touches the end of the 3000; 2490 is still near it and is no new
  // arrival, so the list has to go back to 0 first.
  const scroll = (y: number) =>
    act(() => {
      const size = {width: 300, height: 500};
      list().onScroll({
        contentOffset: {x: 0, y},
        contentSize: {width: 300, height: 3000},
        layoutMeasurement: size,
      } as Parameters<ReturnType<typeof list>['onScroll']>[0]);
    });
  server.served.next({path: 'page=2', status: 500});
  scroll(2500);
  await settled();
  expect(list().hasFailed).toBe(true);
  scroll(2490);
  expect(asked()).toEqual([1, 2]);
  scroll(0);
  scroll(2500);
  await settled();
  await waitFor(() => expect(asked()).toEqual([1, 2, 2]));
  expect(list().hasFailed).toBe(false);
});

test('what has failed is asked for once more when the connection is back', async () => {
  // Each action has an `act` of its own: the hook must be drawn once without a connection, or it
  // wouldn't notice the return.
  const comeBack = () => ['OFFLINE', 'ONLINE'].forEach(type => act(() => void store.dispatch({type})));
  server.served.next({path: 'page=1', status: 500});
  const {list, settled} = open();
  await settled();
  expect(list().hasFailed).toBe(true);
  comeBack();
  await settled();
  expect(list()).toMatchObject({hasFailed: false, hasBegun: true});
  server.served.next({path: 'page=2', status: 500});
  act(() => list().loadMore());
  await settled();
  comeBack();
  await settled();
  comeBack();
  expect(asked()).toEqual([1, 1, 2, 2]);
});

test('a failed pull takes no page away from who reads on when the connection is back', async () => {
  const {list, settled} = open();
  await settled();
  act(() => list().loadMore());
  await settled();
  const {length} = list().rows;
  server.served.next({path: 'page=1', status: 500});
  act(() => list().refresh());
  await settled();
  // The list has begun, holds rows and last asked for a pull, so no retry follows: it would put
  // page 1 in place of both pages.
  ['OFFLINE', 'ONLINE'].forEach(type => act(() => void store.dispatch({type})));
  await settled();
  expect(list().rows).toHaveLength(length);
});

test('a page asked for before a pull changes nothing', async () => {
  const {list, settled} = open();
  await settled();
  const {rows} = list();
  server.served.next({path: 'page=2', delay: 100});
  act(() => list().loadMore());
  act(() => list().refresh());
  expect(list().loading).toBe('pull');
  await settled();
  // Longer than the delay of 100 ms, so that a late page 2 would show in the rows.
  await new Promise(resolve => setTimeout(resolve, 150));
  expect(list().rows).toHaveLength(rows.length);
});

test('a pull is not lost when the end must be renewed meanwhile', async () => {
  const {list, settled} = open();
  await settled();
  act(() => list().loadMore());
  await settled();
  const {length} = list().rows;
  server.served.next({path: 'page=1', delay: 100});
  act(() => list().refresh());
  // While a pull is on its way this sends page 1 again as a pull, not page 2: hence three requests
  // for page 1 in all.
  act(() => list().renewEnd());
  expect(list().loading).toBe('pull');
  await settled();
  expect(list().rows).toHaveLength(length / 2);
  await waitFor(() => expect(asked().toSorted()).toEqual([1, 1, 1, 2]));
});

test('another list begins empty, and no list asks for nothing', async () => {
  const {list, settled, rerender} = open();
  await settled();
  const [first] = list().rows;
  // Emptying also forgets that this list had begun, so the same order further down starts anew
  // from page 1.
  rerender({sort_by: null});
  expect(list()).toMatchObject({rows: [], loading: null, hasFailed: false});
  expect(asked()).toEqual([1]);
  rerender({sort_by: 'marketCap'});
  expect(list()).toMatchObject({rows: [], loading: 'first'});
  await settled();
  // Its price may have moved since.
  expect(list().rows[0].id).toBe(first.id);
});

test('the rows of a search stay until the next has found some, and go with its text', async () => {
  const {list, settled, rerender} = open('marketCap', true);
  await settled();
  const {rows} = list();
  // With `isSearch` another request doesn't empty the store, whereas the null below, which leaves
  // nothing to ask for, does.
  rerender({sort_by: 'name'});
  expect(list()).toMatchObject({rows, loading: 'first'});
  await settled();
  expect(list().rows).not.toEqual(rows);
  rerender({sort_by: null});
  expect(list().rows).toEqual([]);
});
