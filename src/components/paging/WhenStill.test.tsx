/*
 * Checks when three pages, at distances 0, 1 and 2 from the shown one, take over new content while
 * movement starts and stops, with fake timers standing in for the waiting.
 */
import {act, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {setMoving} from '#/platform/drawing/stillness';
import {PageDistance, WhenStill} from './WhenStill';

jest.useFakeTimers();

const pages = (price: string) =>
  [0, 1, 2].map(distance => (
    <PageDistance key={distance} value={distance}>
      <WhenStill before={<Text>…</Text>}>
        <Text>{price}</Text>
      </WhenStill>
    </PageDistance>
  ));
/**
 * The pattern matches any text that isn't empty, so placeholders are listed too, in page order.
 */
const drawn = () => screen.getAllByText(/./).map(({props}) => props.children);
const move = (moves: boolean) => act(() => setMoving(moves));
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

test('pages keep their drawing while they turn, then the shown one comes first and its neighbour follows', () => {
  render(<>{pages('$1')}</>);
  expect(drawn()).toEqual(['$1', '…', '…']);
  wait(100);
  expect(drawn()).toEqual(['$1', '$1', '…']);

  move(true);
  screen.rerender(<>{pages('$2')}</>);
  wait(1000);
  expect(drawn()).toEqual(['$1', '$1', '…']);

  // The next swipe begins at once.
  move(false);
  // Too short a rest even for the shown page, so the old prices must outlast this swipe as well.
  wait(50);
  move(true);
  wait(1000);
  expect(drawn()).toEqual(['$1', '$1', '…']);

  move(false);
  wait(100);
  expect(drawn()).toEqual(['$2', '$1', '…']);
  wait(100);
  expect(drawn()).toEqual(['$2', '$2', '…']);
});
