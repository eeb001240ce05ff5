import type {FlashListRef} from '@shopify/flash-list';
import {useRef, type RefObject} from 'react';
import type {NativeScrollEvent} from 'react-native';

/** Who is so near to the end stays there when something newer comes. */
const NEAR = 40;
/** Who scrolls up by so much wants to leave it. */
const BACK = 4;
/** Rows on the way get their heights only when they are drawn, so the end moves meanwhile; in milliseconds. */
const ARRIVING = 1000;

/** The end of a list, where the newest row stands; it may begin there. */
export function useListEnd(list: RefObject<FlashListRef<any> | null>, beginsThere: boolean) {
  const isThere = useRef(beginsThere);
  const arrivesUntil = useRef(0);
  /** How much of the list lies below the screen. */
  const left = useRef(0);
  const last = useRef({offset: 0, height: 0});

  const isArriving = () => Date.now() < arrivesUntil.current;
  const show = () => {
    arrivesUntil.current = Date.now() + ARRIVING;
    const isNear = left.current < (list.current?.getWindowSize().height ?? 0);
    list.current?.scrollToEnd({animated: isNear});
  };
  return {
    isArriving,
    show,
    /** Once more, unless the user has left it meanwhile. */
    showAgain() {
      if (isArriving() || isThere.current) show();
    },
    /** Keeps it in view for a user who is there. */
    stay() {
      if (isThere.current && list.current?.props.data?.length) list.current.scrollToEnd({animated: false});
    },
    onContentSizeChange() {
      if (isArriving()) list.current?.scrollToEnd({animated: false});
      // Rows that were loaded at the end aren't read yet.
      else if (!beginsThere) isThere.current = false;
    },
    onScroll({contentOffset, contentSize, layoutMeasurement}: NativeScrollEvent) {
      const [offset, height] = [contentOffset.y, contentSize.height];
      // The list itself only goes back when it has become shorter.
      const isPulledBack = offset < last.current.offset - BACK && height >= last.current.height;
      if (isPulledBack) arrivesUntil.current = 0;
      last.current = {offset, height};
      left.current = height - offset - layoutMeasurement.height;
      isThere.current = left.current < NEAR && !isPulledBack;
    },
  };
}
