import type {FlashListRef} from '@shopify/flash-list';
import type {RefObject} from 'react';

type Steady = {
  /** To be called when the list has scrolled. */
  noteScroll: () => void;
  /** For the list. */
  onCommitLayoutEffect?: () => void;
};

/** Keeps the rows that are being read in their place when others come above them. Phones do that by themselves. */
export const useSteadyRows = <Row extends {id: number}>(
  _list: RefObject<FlashListRef<Row> | null>,
  /** The list is on its way to another place. */
  _isMoving: () => boolean,
): Steady => steady;

const steady = {noteScroll: () => {}};
