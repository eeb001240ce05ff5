import type {ViewProps} from 'react-native';
import {forwardSign} from '../paging/useSideSwipe';

type Adjustable = {
  label: string;
  least: number;
  most: number;
  /** Whole numbers: Android drops the rest. */
  value: number;
  /** The value as it is said. */
  text: string;
  /** What a step on and a step back are called. */
  steps: [on: string, back: string];
  onStep: (by: 1 | -1) => void;
};

/** What lets screen reader and keyboard change a value that others change by dragging. */
export const adjustable = ({label, least, most, value, text, steps, onStep}: Adjustable) =>
  ({
    accessible: true,
    // On iPhones the role "slider" says nothing.
    accessibilityRole: 'adjustable',
    'aria-label': label,
    'aria-valuemin': least,
    'aria-valuemax': most,
    'aria-valuenow': value,
    'aria-valuetext': text,
    accessibilityActions: [
      {name: 'increment', label: steps[0]},
      {name: 'decrement', label: steps[1]},
    ],
    onAccessibilityAction: ({nativeEvent}) => onStep(nativeEvent.actionName === 'increment' ? 1 : -1),
    tabIndex: 0,
    onKeyDown: ({key}: KeyboardEvent) => {
      const side = key === 'ArrowRight' ? 1 : key === 'ArrowLeft' ? -1 : 0;
      if (side) onStep(side === -forwardSign() ? 1 : -1);
    },
  }) as ViewProps;
