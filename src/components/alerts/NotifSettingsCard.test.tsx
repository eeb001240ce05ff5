/*
 * Checks how a card writes its levels, and what its switch shows while a change is under way and
 * after it is refused.
 */
import {act, fireEvent, screen} from '@testing-library/react-native';
import {draw} from '#/components/forTests';
import type {RequestEnd} from '#/store/core/requestEnds';
import type {AnyAlert} from './alertFigures';
import {NotifSettingsCard} from './NotifSettingsCard';

const alert = (levels: Partial<AnyAlert>): AnyAlert => ({
  id: 1,
  active: true,
  above: 0,
  below: 0,
  aboveDx: 0,
  belowDx: 0,
  currency: 'EUR',
  quantity: 0,
  ...levels,
});

// Billions are the largest unit: 9,100,500,000,000 stays 9100.5B.
test.each([
  [12.3456789, '12.3457'],
  [65_432, '65.4K'],
  [9_100_500_000_000, '9100.5B'],
])('the level %d reads "%s"', (above, expected) => {
  draw(<NotifSettingsCard item={alert({above})} />);
  expect(screen.getByText(expected)).toBeTruthy();
});

test('a switch moves at once, and back when its change has failed', async () => {
  let end = (_: RequestEnd) => {};
  // The promise stays open until the test calls `end`, so the switch can be looked at in between.
  const onEnable = jest.fn(() => new Promise<RequestEnd>(resolve => (end = resolve)));
  draw(<NotifSettingsCard item={alert({above: 5})} onEnable={onEnable} />);
  fireEvent.press(screen.getByRole('switch'));
  expect(screen.getByRole('switch')).not.toBeChecked();
  // The item is still the same object, so dropping the asked state brings back its `active: true`.
  await act(async () => end('refused'));
  expect(screen.getByRole('switch')).toBeChecked();
});
