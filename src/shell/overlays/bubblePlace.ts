import type {ViewStyle} from 'react-native';

/** A bubble that explains something on the screen; the kind decides how it lies beside its target. */
export type TooltipBubble = {
  subtype: 'rating' | 'feedback' | 'banned' | 'user_top_reaction';
  text: string;
  /** Of the target, on the screen. */
  position: {width: number; height: number; pageX: number; pageY: number};
  buttonText?: string;
  mainAction?: () => void;
};

type Layer = {width: number; height: number; isRTL: boolean};
type Place = {bubble: ViewStyle; triangle: ViewStyle; isAbove?: boolean};

export const bubbleWidth = ({width}: {width: number}) => width - 120;

const centred: ViewStyle = {alignSelf: 'center', end: 30};

/** Where a bubble lies beside its target, and its triangle beside the box. */
export function bubblePlace({subtype, position}: TooltipBubble, layer: Layer): Place {
  const {width, height, pageX, pageY} = position;
  const {isRTL} = layer;
  const box = bubbleWidth(layer);
  /** From the edge where lines begin to the middle of the box under the target. */
  const start = (isRTL ? layer.width - pageX : pageX) - box / 2;
  switch (subtype) {
    case 'rating':
      return {bubble: {top: pageY + 8, start: start + (isRTL ? 24 : 36)}, triangle: centred};
    case 'feedback':
      return {bubble: {top: pageY + height, end: 6}, triangle: {end: 30}};
    case 'banned':
      return {bubble: {bottom: layer.height - pageY + 5, end: 10}, triangle: {end: 18}, isAbove: true};
    case 'user_top_reaction': {
      const top = pageY + 14;
      const room = isRTL ? pageX + width : layer.width - pageX;
      if (box <= room) return {bubble: {top, start: start + (isRTL ? 20 : 44)}, triangle: centred};
      return {bubble: {top, end: 10}, triangle: {end: isRTL ? pageX - 8 : layer.width - pageX - 32}};
    }
  }
}
