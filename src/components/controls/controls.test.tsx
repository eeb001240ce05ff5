/*
 * Presses the switch and the box as a user would and checks what their owners are told and what is
 * shown. The switch may show a tap before its owner takes it up, so its cases compare both the
 * calls and the state after each tap. The box has no state of its own, so counting its calls is
 * enough.
 */
import {act, fireEvent, screen} from '@testing-library/react-native';
import {useState} from 'react';
import {draw} from '../forTests';
import {Checkbox} from './Checkbox';
import {CustomSwitch} from './CustomSwitch';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const isOn = () =>
  screen.getByRole('switch').props['aria-checked'] ??
  screen.getByRole('switch').props.accessibilityState?.checked;

// After the name and the props come the values that two taps ask for, then what is shown after
// each. A lazy switch stays off without its owner, so both taps ask for `true`; the usual one has
// moved, so its second tap asks for `false`.
test.each([
  ['moves at once and keeps its value', {}, [true, false], [true, false]],
  ['a lazy one waits for its owner', {lazy: true}, [true, true], [false, false]],
  ['one that follows its owner accepts every tap', {syncSwitcherState: true}, [true, true], [false, false]],
  ['a disabled one ignores taps', {disabled: true}, [], [false, false]],
])('a switch: %s', (_, props, asked, shown) => {
  const calls: boolean[] = [];
  draw(<CustomSwitch isOn={false} onSwitch={value => calls.push(value)} {...props} />);
  const states = [0, 1].map(() => {
    fireEvent.press(screen.getByRole('switch'));
    return isOn();
  });
  expect(states).toEqual(shown);
  expect(calls).toEqual(asked);
});

test('a switch that its owner puts back accepts the next tap', () => {
  const calls: boolean[] = [];
  function Refusing() {
    const [value, setValue] = useState(false);
    const refuse = (next: boolean) => {
      // The owner first takes the value and only later puts it back: the switch follows changes of
      // `isOn`, and a value that had stayed `false` would be no change.
      calls.push(next);
      setValue(next);
      setTimeout(() => setValue(false), 100);
    };
    return <CustomSwitch isOn={value} onSwitch={refuse} />;
  }
  draw(<Refusing />);
  for (let tap = 0; tap < 2; tap++) {
    fireEvent.press(screen.getByRole('switch'));
    expect(isOn()).toBe(true);
    act(() => jest.advanceTimersByTime(200));
    expect(isOn()).toBe(false);
  }
  expect(calls).toEqual([true, true]);
});

test.each([
  ['reports a tap', {}, 1],
  ['a disabled one plays the ripple only', {disabled: true}, 0],
  ['one whose row takes the taps does nothing', {clickable: false}, 0],
])('a box: %s', (_, props, calls) => {
  const onCheck = jest.fn();
  draw(<Checkbox onCheck={onCheck} {...props} />);
  fireEvent.press(screen.getByRole('checkbox'));
  // Lets waiting timers run before the count, so that a late call is counted too.
  act(() => jest.runOnlyPendingTimers());
  expect(onCheck).toHaveBeenCalledTimes(calls);
});
