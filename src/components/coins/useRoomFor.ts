import {useWindowDimensions} from 'react-native';
import {useApp} from '#/components/useApp';
import type {StyleRecord} from '#/theme/styleTable';

/** Whether the screen is as wide as so many letters of a text, in the user's font size. */
export function useRoomFor(letters: number, text: StyleRecord) {
  const {getStyle} = useApp();
  const {width} = useWindowDimensions();
  return width >= letters * Number(getStyle(text).fontSize);
}
