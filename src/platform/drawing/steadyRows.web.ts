import {useRef} from 'react';
import type * as phone from './steadyRows';

/** Rows that have come take this long to get their heights; in milliseconds. */
const SETTLING = 400;

/** While new rows get their heights the list corrects its place step by step, and in the browser it loses steps. */
export const useSteadyRows: typeof phone.useSteadyRows = (list, isMoving) => {
  /** The first row that is read, and where it stands on the screen. */
  const read = useRef({id: 0, place: 0});
  const settling = useRef({rows: 0, lastId: 0, until: 0});

  return {
    noteScroll() {
      const index = list.current?.getFirstVisibleIndex() ?? -1;
      const row = list.current?.props.data?.[index];
      const layout = list.current?.getLayout(index);
      if (row && layout)
        read.current = {id: row.id, place: layout.y - list.current!.getScrollableNode().scrollTop};
    },
    onCommitLayoutEffect() {
      const rows = list.current?.props.data ?? [];
      const lastId = rows.at(-1)?.id ?? 0;
      const before = settling.current;
      if (rows.length !== before.rows || lastId !== before.lastId) {
        const isAbove = rows.length > before.rows && lastId === before.lastId;
        settling.current = {rows: rows.length, lastId, until: isAbove ? Date.now() + SETTLING : 0};
      }
      if (isMoving() || Date.now() > settling.current.until) return;
      const {id, place} = read.current;
      const layout = list.current?.getLayout(rows.findIndex(row => row.id === id));
      if (layout) list.current!.getScrollableNode().scrollTop = layout.y - place;
    },
  };
};
