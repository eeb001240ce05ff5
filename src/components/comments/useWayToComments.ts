import {useEffect, useRef} from 'react';
import {
  useWindowDimensions,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import {utils} from '#/utils';

type Options = {
  scrollTo: (offset: number, animated: boolean) => void;
  /** The first comments have come, or there are none. */
  isLoaded: boolean;
  /** They are in sight, or soon will be. */
  onNear: () => void;
};

/** So near counts as there. */
const NEAR = 2;
/** Whoever scrolls is told so much before the comments. */
const AHEAD = 700;
/** Once the comments have come, all is laid out after this time; in milliseconds. */
const LAYING_OUT = 1000;

/**
 * Leads from the article to the comments below it. While they are still loading there may be no room to scroll that far:
 * the way then ends when they have come, or as soon as the user scrolls.
 */
export function useWayToComments({scrollTo, isLoaded, onNear}: Options) {
  const sight = useWindowDimensions().height - utils.getDefaultScreenTopPadding();
  const isOnWay = useRef(false);
  const latestEnd = useRef(Infinity);
  const offset = useRef(0);
  /** Where the comments begin. */
  const top = useRef(0);

  const goOn = (animated: boolean) => {
    if (Date.now() > latestEnd.current) isOnWay.current = false;
    if (isOnWay.current) scrollTo(top.current, animated);
  };
  const limit = () => {
    latestEnd.current = isLoaded ? Date.now() + LAYING_OUT : Infinity;
  };
  useEffect(limit, [isLoaded]);

  return {
    go(animated: boolean) {
      isOnWay.current = true;
      limit();
      goOn(animated);
    },
    isOnWay: () => isOnWay.current,
    /** They are where they can be read on. */
    isThere: () => offset.current >= top.current - NEAR,
    onBodyLayout({nativeEvent}: LayoutChangeEvent) {
      top.current = nativeEvent.layout.height;
      if (top.current <= sight) onNear();
      goOn(false);
    },
    // Only now there is room to scroll to.
    onContentSizeChange: () => goOn(true),
    onScroll({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) {
      const {y} = nativeEvent.contentOffset;
      // The way itself only leads forward, and not past the comments' beginning.
      if (y < offset.current - NEAR || y > top.current + NEAR) isOnWay.current = false;
      offset.current = y;
      if (y + sight >= top.current - AHEAD) onNear();
    },
  };
}
