import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {Text} from 'react-native';
import {draw} from '#/components/forTests';
import {showSystemAlert} from '#/platform/exchange/alert';
import {guarded} from './ScreenGuard';

jest.mock('#/platform/exchange/alert', () => ({showSystemAlert: jest.fn()}));

test('a screen that fails is reported, leaves the others alone and can be drawn anew', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  let isFaulty = true;
  const Faulty = () => {
    if (isFaulty) throw new Error('Boom');
    return <Text>Whole</Text>;
  };
  draw(
    <>
      <Text>Another</Text>
      {guarded({children: <Faulty />})}
    </>,
  );
  screen.getByText('Another');
  screen.getByText('Unknown error');
  await waitFor(() => expect(showSystemAlert).toHaveBeenCalledTimes(1));
  isFaulty = false;
  fireEvent.press(screen.getByText('Try again'));
  await screen.findByText('Whole');
});
