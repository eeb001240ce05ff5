import {useRef} from 'react';
import type {LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent} from 'react-native';

/** Which part of a scrolled page is seen: where it begins, and how high it is. The page gets both callbacks. */
export function useSeenPart() {
  const seen = useRef({top: 0, height: 0});
  return {
    seen,
    onScroll: ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) =>
      void (seen.current.top = nativeEvent.contentOffset.y),
    onLayout: ({nativeEvent}: LayoutChangeEvent) => void (seen.current.height = nativeEvent.layout.height),
  };
}
