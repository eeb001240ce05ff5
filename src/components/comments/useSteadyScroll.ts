import {useRef} from 'react';
import type {LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent} from 'react-native';

/** Keeps the lines that are being read in their place when a picture above them comes late and makes room for itself. */
export function useSteadyScroll(scrollTo: (offset: number) => void) {
  const offset = useRef(0);
  const textTop = useRef(0);
  const growth = useRef(0);

  const onScroll = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
  };
  const onTextLayout = ({nativeEvent}: LayoutChangeEvent) => {
    textTop.current = nativeEvent.layout.y;
  };
  const onGrow = (by: number, from: number) => {
    if (textTop.current + from < offset.current) growth.current += by;
  };
  // Only now there is room to scroll to.
  const onContentSizeChange = () => {
    if (growth.current) scrollTo(offset.current + growth.current);
    growth.current = 0;
  };
  return {onScroll, onContentSizeChange, onTextLayout, onGrow};
}
