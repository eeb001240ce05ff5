/*
 * Draws two components with values of zero or none, which are easily confused.
 */
import {screen} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {draw} from '#/components/forTests';
import {BonusDialog} from './BonusDialog';
import type {GameProps} from './gameProps';
import {MissionRow} from './missions/MissionRow';

// The content is drawn without the modal around it, so the queries meet just the dialog's own
// text.
jest.mock('#/components/frames/ModalWrapper', () => ({
  ModalWrapper: ({children}: {children: ReactNode}) => children,
}));

test.each([
  [150, true],
  // Another phone of the user has taken it.
  [0, false],
])('a bonus of %s points has a dialog: %s', (value, isShown) => {
  draw(<BonusDialog {...({game: {info: {retrodrop: {value}}}, play: {}} as GameProps)} />);
  expect(Boolean(screen.queryByText(/^150/))).toBe(isShown);
});

// A reward of 0 is still written as "+0"; a missing one leaves no text with a plus.
test.each([
  [25, '+25'],
  [0, '+0'],
  [undefined, null],
])('a mission that brings %s', (reward, text) => {
  draw(
    <MissionRow
      code="farming.missions.app"
      index={0}
      reward={reward}
      onName={jest.fn()}
      onReward={jest.fn()}
    />,
  );
  expect(screen.queryByText(/^\+/)?.props.children ?? null).toBe(text);
});
