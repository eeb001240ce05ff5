/*
 * Draws a screen that throws inside guarded and checks that the fault stays in its own area, is
 * reported once and goes away on a retry. Only names found in the screens table, such as
 * FontScreen, get a way back.
 */
import {NavigationContext} from '@react-navigation/native';
import {fireEvent, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {draw} from '#/components/forTests';
import {onUncaughtError} from '#/platform/device/errors';
import {guarded} from './ScreenGuard';

test.each([
  ['MainTabs', false],
  ['Market', false],
  ['FontScreen', true],
])('%s is reported when it fails, and can be drawn anew; with a way back: %s', async (name, hasBack) => {
  // React logs caught render errors too, which would clutter the test output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const report = jest.fn();
  onUncaughtError(report);
  // Lives outside the component, so the retry after it is cleared draws the whole screen.
  let isFaulty = true;
  const Faulty = () => {
    if (isFaulty) throw new Error('Boom');
    return <Text>Whole</Text>;
  };
  const navigation = {goBack: () => {}, isFocused: () => true, addListener: () => () => {}};
  draw(
    <NavigationContext value={navigation as never}>
      <Text>Another</Text>
      {guarded({children: <Faulty />, route: {name}, navigation})}
    </NavigationContext>,
  );
  screen.getByText('Another');
  screen.getByText('Unknown error');
  expect(report.mock.calls).toEqual([[new Error('Boom'), true]]);
  expect(Boolean(screen.queryByLabelText('Back'))).toBe(hasBack);

  isFaulty = false;
  fireEvent.press(screen.getByText('Try again'));
  await screen.findByText('Whole');
});
