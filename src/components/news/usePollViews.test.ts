/*
 * Drives usePollViews with fake timers and counts the calls of a mocked reportPoll.
 */
import type {ViewToken} from '@shopify/flash-list';
import {act, renderHook} from '@testing-library/react-native';
import type {ShownItem} from './newsListRules';
import {reportPoll} from './reportPoll';
import {usePollViews} from './usePollViews';

jest.mock('./reportPoll');

test('a poll counts as seen when it comes into sight, and not again after each article', () => {
  jest.useFakeTimers();
  const items = [{type: 'poll', id: 1, placeId: 'first'} as ShownItem];
  const {result, rerender} = renderHook(
    ({isShown}: {isShown: boolean}) => usePollViews({items, isShown, isPulled: false}),
    {initialProps: {isShown: true}},
  );
  const see = (...rows: number[]) =>
    act(() => result.current({viewableItems: rows.map(index => ({index}) as ViewToken<ShownItem>)}));
  // Two steps are needed: the first ends the second of watching, and only the draw after it starts
  // the short timer that the next step runs out.
  const pass = () => [1000, 500].forEach(time => act(() => jest.advanceTimersByTime(time)));
  see(0);
  expect(reportPoll).not.toHaveBeenCalled();
  pass();
  expect(reportPoll).toHaveBeenCalledTimes(1);
  rerender({isShown: false});
  pass();
  rerender({isShown: true});
  pass();
  expect(reportPoll).toHaveBeenCalledTimes(1);
  // Back in sight before that timer ends, so the empty rows are never handled.
  see();
  see(0);
  pass();
  expect(reportPoll).toHaveBeenCalledTimes(1);
  // Now they are, which clears the reported keys and makes the next look a new one.
  see();
  pass();
  see(0);
  pass();
  expect(reportPoll).toHaveBeenCalledTimes(2);
});
