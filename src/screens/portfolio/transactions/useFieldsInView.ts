import {useRef} from 'react';
import type {ScrollView, View} from 'react-native';
import {useSeenPart} from '#/components/layout/useSeenPart';

/** Until the keyboard has come up; in milliseconds. */
const KEYBOARD_TIME = 350;
/** The button that floats over the list's end. */
const BELOW = 76;

/** Scrolls a list of fields so far that the one with the focus stands above the keyboard. */
export function useFieldsInView() {
  const scroller = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const {seen, ...page} = useSeenPart();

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
    ...page,
  };
}
