import type {ViewStyle} from 'react-native';
import {utils} from '#/utils';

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
type Place = {bubble: ViewStyle; triangle: ViewStyle; isAbove: boolean};

export const bubbleWidth = ({width}: {width: number}) => width - 120;

/** Between a bubble and the edges of the screen. */
const EDGE = 10;
/** Between a bubble and the target below it. */
const GAP = 5;
const TRIANGLE = 16;
/** The triangle keeps off the round corners of the box. */
const CORNER = 8;

const within = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high));

/** Where a bubble lies beside its target and within the screen, and its triangle beside the box. */
export function bubblePlace({subtype, position}: TooltipBubble, layer: Layer, bubbleHeight = 0): Place {
  const {height, pageY} = position;
  const pageX = utils.shownX(position, layer.width);
  const {isRTL} = layer;
  const box = bubbleWidth(layer);
  // `start` and `tip` count from the edge where lines begin.
  const atEnd = (end: number, triangle: number) => ({
    start: layer.width - end - box,
    tip: layer.width - end - triangle - TRIANGLE / 2,
  });
  const around = (x: number) => {
    const tip = isRTL ? layer.width - x : x;
    return {start: within(tip + 30 - box / 2, EDGE, layer.width - EDGE - box), tip};
  };
  const aroundReaction = () => {
    const place = around(pageX + (isRTL ? 10 : 14));
    const isPinned = !isRTL && box > layer.width - pageX;
    return isPinned ? {...place, start: layer.width - EDGE - box} : place;
  };
  const {start, tip, top} = {
    rating: () => ({...around(pageX + 6), top: pageY + 8}),
    feedback: () => ({...atEnd(6, 30), top: pageY + height}),
    banned: () => ({...atEnd(EDGE, 18), top: pageY + height}),
    user_top_reaction: () => ({...aroundReaction(), top: pageY + 14}),
  }[subtype]();

  const fitsAbove = pageY - GAP - bubbleHeight >= 0;
  const fitsBelow = top + bubbleHeight <= layer.height;
  const isAbove = subtype === 'banned' ? fitsAbove || !fitsBelow : fitsAbove && !fitsBelow;
  return {
    bubble: {start, ...(isAbove ? {bottom: layer.height - pageY + GAP} : {top})},
    triangle: {end: within(start + box - tip - TRIANGLE / 2, CORNER, box - TRIANGLE - CORNER)},
    isAbove,
  };
}
