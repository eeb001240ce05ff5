/*
 * Follows `useCoinFile` through a read that finds no file, with and without a connection. Online,
 * the rows stay undefined until a request has run and ended; offline, they are empty at once.
 */
import {act, renderHook} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {store} from '#/store/store';
import {useCoinFile} from './useCoinFile';

const inApp = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>;
const nothing = () => Promise.resolve(null);

test.each<[string, string, unknown[] | undefined]>([
  ['says nothing before its request has ended', 'ONLINE', undefined],
  ['has no rows when none can be sent', 'OFFLINE', []],
])('a file that is not there yet %s', async (_, type, expected) => {
  store.dispatch({type});
  const {result, rerender} = renderHook(
    ({isFetching}: {isFetching: boolean}) =>
      useCoinFile({name: 'chart', read: nothing, isFetching, hasFailed: false}),
    {wrapper: inApp, initialProps: {isFetching: false}},
  );
  // Waiting inside `act` lets the promise of `read` settle and its state update be drawn.
  await act(nothing);
  expect(result.current.rows).toEqual(expected);
  // Plays a request that starts and then ends.
  for (const isFetching of [true, false]) rerender({isFetching});
  await act(nothing);
  expect(result.current.rows).toEqual([]);
});
