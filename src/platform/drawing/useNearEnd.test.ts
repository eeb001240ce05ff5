import {renderHook} from '@testing-library/react-native';
import type {NativeScrollEvent} from 'react-native';
import {useNearEnd} from './useNearEnd';

const HEIGHT = 600;

/** Scrolls a list of ten rows; each number is what is left of it below the screen. */
function asks(...way: number[]) {
  const {result} = renderHook(() => useNearEnd());
  return way.map(left => {
    const scrolled = {
      contentOffset: {y: 4000 - left},
      contentSize: {height: 4000 + HEIGHT},
      layoutMeasurement: {height: HEIGHT},
    } as NativeScrollEvent;
    return result.current(scrolled, 10);
  });
}

test.each([
  ['once on the way to the end', [900, 280, 5, 4, 0], [false, false, true, false, false]],
  ['each time that the user comes back to it', [0, 80, 0, 10, 0], [true, false, true, false, false]],
])('a further page is wanted %s', (_, way, expected) => {
  expect(asks(...way)).toEqual(expected);
});
