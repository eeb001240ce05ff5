/*
 * Checks at which moments the touchables call their handlers, and how a button writes its label.
 * Time is faked: `tapAt` moves the clock to each tap, and the handlers note the clock in an array
 * that is compared with the expected times.
 */
import {act, fireEvent, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {draw} from '../forTests';
import {Button} from './Button';
import {DebouncedTouchable} from './DebouncedTouchable';
import {Ripple} from './Ripple';

// The clock of `performance.now`, which `useQuietTime` reads, is faked along with the timers, so
// both advance together.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

/** Taps at these times, in milliseconds, and gives the times at which `onPress` was called. */
function tapAt(times: number[], calls: number[]) {
  const start = performance.now();
  for (const time of times) {
    // Times count from the start, so only the rest is waited: 500 ms between the taps at 800 and
    // 1300.
    wait(start + time - performance.now());
    fireEvent.press(screen.getByRole('button'));
  }
  // Lets a delayed call still come, such as the one at 1650 for the tap at 1300.
  wait(2000);
  return calls.map(call => Math.round(call - start));
}

// The tap at 400 is dropped, and restarts the quiet time: 800 is only 400 ms later and is dropped,
// too. 1300 is 500 ms after that and acts, 350 ms later with the animation.
test.each([
  ['a button acts 350 ms after a tap and drops taps that follow within 500 ms', {}, [350, 1650]],
  ['without its animation it acts at once', {animate: false}, [0, 1300]],
  ['without a ground, too', {noBackground: true}, [0, 1300]],
  ['one that only looks disabled acts at once', {disabledClickable: true}, [0, 1300]],
  ['a disabled one never acts', {disabled: true}, []],
])('%s', (_, props, expected) => {
  const calls: number[] = [];
  draw(<Button text="Save" onPress={() => calls.push(performance.now())} {...props} />);
  expect(tapAt([0, 400, 800, 1300], calls)).toEqual(expected);
});

// Without a value the default of 1000 ms holds, and no later tap has such a gap before it. With
// 450 the gaps of 400 fail and the last one of 500 passes.
test.each([
  [undefined, [0]],
  [0, [0, 400, 800, 1300]],
  [450, [0, 1300]],
])('a touchable with the quiet time %p acts at %j', (debounce, expected) => {
  const calls: number[] = [];
  draw(<DebouncedTouchable debounce={debounce} onPress={() => calls.push(performance.now())} />);
  expect(tapAt([0, 400, 800, 1300], calls)).toEqual(expected);
});

test('of two quick taps on a ripple the last one counts, with the handler that it has by then', () => {
  const [before, after] = [jest.fn(), jest.fn()];
  const {redraw} = draw(<Ripple onPress={before} />);
  fireEvent.press(screen.getByRole('button'));
  wait(50);
  redraw(<Ripple onPress={after} />);
  fireEvent.press(screen.getByRole('button'));
  // Now 149 ms after the first tap, whose own delay of 100 would have ended; the second tap has
  // cleared it.
  wait(99);
  expect(after).not.toHaveBeenCalled();
  wait(1);
  expect(after).toHaveBeenCalledTimes(1);
  expect(before).not.toHaveBeenCalled();
});

test('the label of a button loses its further capitals, unless it is told to keep them', () => {
  draw(
    <>
      <Button text="SAVE CHANGES" />
      <Button text="USD" deCap={false} />
      <Button>
        <Text>icon</Text>
      </Button>
    </>,
  );
  expect(screen.getByText('Save changes')).toBeTruthy();
  expect(screen.getByText('USD')).toBeTruthy();
});
