import {useLayoutEffect, useRef} from 'react';

type List<Item> = {
  items: readonly Item[];
  keyOf: (item: Item) => string;
  /** Receives the items in their new order, and the key of the one that has moved. */
  onMove: (items: Item[], key: string) => void;
};

/** Gives what moves an item of a list by a place. It stays the same function, so that no row is drawn anew for it. */
export function useMover<Item>(list: List<Item>) {
  const current = useRef(list);
  useLayoutEffect(() => void (current.current = list));
  return (key: string, by: 1 | -1) => {
    const {items, keyOf, onMove} = current.current;
    const from = items.findIndex(item => keyOf(item) === key);
    if (from < 0 || !items[from + by]) return;
    const moved = [...items];
    [moved[from], moved[from + by]] = [items[from + by], items[from]];
    onMove(moved, key);
  };
}
