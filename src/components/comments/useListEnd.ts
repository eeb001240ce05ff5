import type {FlashListRef} from '@shopify/flash-list';
import {useRef, type RefObject} from 'react';
import type {NativeScrollEvent} from 'react-native';

/** Who is so near to the end stays there when something newer comes. */
const NEAR = 40;
/** Rows on the way get their heights only when they are drawn, so the end moves meanwhile; in milliseconds. */
const ARRIVING = 1000;

/** The end of a list, where the newest row stands. `staysThere` keeps it in view while the user is there. */
export function useListEnd(list: RefObject<FlashListRef<any> | null>, staysThere: boolean) {
  const isThere = useRef(staysThere);
  const arrivesUntil = useRef(0);
  /** How much of the list lies below the screen. */
  const left = useRef(0);

  const isArriving = () => Date.now() < arrivesUntil.current;
  return {
    isArriving,
    show() {
      arrivesUntil.current = Date.now() + ARRIVING;
      const isNear = left.current < (list.current?.getWindowSize().height ?? 0);
      list.current?.scrollToEnd({animated: isNear});
    },
    stay() {
      if (isThere.current && list.current?.props.data?.length) list.current.scrollToEnd({animated: false});
    },
    onContentSizeChange() {
      if (isArriving()) list.current?.scrollToEnd({animated: false});
    },
    onScroll({contentOffset, contentSize, layoutMeasurement}: NativeScrollEvent) {
      left.current = contentSize.height - contentOffset.y - layoutMeasurement.height;
      isThere.current = staysThere && left.current < NEAR;
    },
  };
}
