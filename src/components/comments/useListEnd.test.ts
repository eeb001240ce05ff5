/*
 * Checks whether a list that was sent to its end keeps going there while its rows still change, or
 * gives way to the user.
 */
import type {FlashListRef} from '@shopify/flash-list';
import {renderHook} from '@testing-library/react-native';
import type {NativeScrollEvent} from 'react-native';
import {useListEnd} from './useListEnd';

const HEIGHT = 600;
const at = (offset: number, height: number) =>
  ({
    contentOffset: {y: offset},
    contentSize: {height},
    layoutMeasurement: {height: HEIGHT},
  }) as NativeScrollEvent;

// The window is 600 high, so offset 1400 of 2000 is the very end. Going back to 1380 exceeds the 4
// allowed, but the height fell as well, so it isn't taken for the user's pull.
test.each([
  ['who waits for it is led to the end', at(1420, 2020), true],
  ['a list that has become shorter leads on', at(1380, 1980), true],
  ['who scrolls up right after sending stays there', at(1300, 2000), false],
])('%s', (_, next, goesOn) => {
  const scrollToEnd = jest.fn();
  const list = {
    current: {scrollToEnd, getWindowSize: () => ({height: HEIGHT})} as unknown as FlashListRef<any>,
  };
  const {result} = renderHook(() => useListEnd(list, true));
  result.current.onScroll(at(1400, 2000));
  result.current.show();
  result.current.onScroll(next);
  result.current.onContentSizeChange();
  result.current.showAgain();
  // The first call is from `show` itself; only further ones mean that the list went on.
  expect(scrollToEnd.mock.calls.length > 1).toBe(goesOn);
});
