import {useRef} from 'react';
import type {
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollView,
  View,
} from 'react-native';

/** Until the keyboard has come up; in milliseconds. */
const KEYBOARD_TIME = 350;
/** The button that floats over the list's end. */
const BELOW = 76;

/** Scrolls a list of fields so far that the one with the focus stands above the keyboard. */
export function useFieldsInView() {
  const scroller = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const seen = useRef({top: 0, height: 0});

  const showField = (field: View | null) =>
    void setTimeout(() => {
      if (!field || !content.current) return;
      field.measureLayout(content.current, (_x, y, _width, height) => {
        const bottom = y + height + BELOW;
        const {top, height: room} = seen.current;
        if (bottom > top + room) scroller.current?.scrollTo({y: bottom - room});
      });
    }, KEYBOARD_TIME);
  return {
    scroller,
    content,
    showField,
    onScroll: ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) =>
      void (seen.current.top = nativeEvent.contentOffset.y),
    onLayout: ({nativeEvent}: LayoutChangeEvent) => void (seen.current.height = nativeEvent.layout.height),
  };
}
