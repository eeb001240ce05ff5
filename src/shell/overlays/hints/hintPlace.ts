import type {ViewStyle} from 'react-native';
import type {TooltipName} from '#/constants/tooltips';
import type {Box} from './holes';

type Stand = {
  /** Where the arrow stands: over the target, under it, or before it in its line. */
  side: 'above' | 'below' | 'before';
  /** How far the arrow's tip is from an edge of the target; without it, it points at the middle. */
  at?: {start: number} | {end: number};
  /** Where the words are, seen from the arrow. */
  words: 'before' | 'after' | 'under';
  /** Of the words. */
  maxWidth?: number;
};

const stands: Record<TooltipName, Stand> = {
  // Over it there is no room on phones with a low status bar.
  MCAlertsTooltip: {side: 'before', words: 'before'},
  MCFilterTooltip: {side: 'below', words: 'before'},
  NewsSrcTooltip: {side: 'before', words: 'before', maxWidth: 200},
  NewsSliderTooltip: {side: 'below', words: 'before'},
  NewsReactionTooltip: {side: 'below', words: 'before', maxWidth: 240},
  CoinActionsTooltip: {side: 'below', words: 'under'},
  FolioCreateTooltip: {side: 'below', words: 'under'},
  FolioAddCoinTooltip: {side: 'below', words: 'before', maxWidth: 240},
  // The card's actions are at its end.
  FolioCoinActionsTooltip: {side: 'above', at: {end: 28}, words: 'before'},
  FolioCoinDragTooltip: {side: 'below', at: {start: 20}, words: 'after'},
  LangChangeTooltip: {side: 'above', words: 'before'},
  LayoutSettingsTooltip: {side: 'below', words: 'after'},
};

export const ARROW = 20;
/** From the arrow's outer edge to its tip, where it bends. */
const TIP = 14;
const GAP = 4;
/** Between arrow and words, and between the words and the edge of the screen. */
const SPACE = 8;
const EDGE = 16;
export const LINE = 24;

/** The part of the screen that is free for hints. */
export type Layer = {width: number; top: number; bottom: number; isRTL: boolean};

type HintPlace = {
  /** From the edge where lines begin. */
  arrow: {start: number; top: number};
  /** The drawn arrows point forward, or bend forward and up. */
  turn: ViewStyle['transform'];
  words: {start: number; width: number; top: number};
  align: 'start' | 'center' | 'end';
};

/** Where a hint stands: its arrow's tip at the hole of its target, its words beside the arrow and on the screen. */
export function hintPlace(name: TooltipName, hole: Box, layer: Layer, wordsHeight = LINE): HintPlace {
  const {side, at, words, maxWidth = Infinity} = stands[name];
  const {width, top, bottom, isRTL} = layer;
  const start = isRTL ? width - hole.x - hole.width : hole.x;
  const end = start + hole.width;
  const within = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high));
  const inView = (value: number) => within(value, top, bottom - wordsHeight);

  if (side === 'before') {
    const middle = hole.y + hole.height / 2;
    const arrow = {start: start - GAP - ARROW, top: middle - ARROW / 2};
    const room = arrow.start - SPACE - EDGE;
    const size = Math.min(room, maxWidth);
    return {
      arrow,
      // The one that bends comes from above then.
      turn: [{scaleX: isRTL ? -1 : 1}, {rotate: name === 'NewsSrcTooltip' ? '0deg' : '90deg'}],
      words: {
        start: arrow.start - SPACE - size,
        width: size,
        top: inView(Math.min(middle - wordsHeight / 2, hole.y + hole.height - GAP - wordsHeight)),
      },
      align: 'end',
    };
  }

  const aim = at ? ('start' in at ? start + at.start : end - at.end) : (start + end) / 2;
  const tip = within(aim, EDGE + TIP, width - EDGE - TIP);
  const below = hole.y + hole.height + GAP;
  const above = hole.y - GAP;
  const needed = words === 'under' ? ARROW + GAP + wordsHeight : Math.max(ARROW, wordsHeight);
  // Where a target lies too near to the edge of the screen, its hint changes the side.
  const isBelow = side === 'below' ? below + needed <= bottom : above - needed < top;
  const arrowTop = isBelow ? below : above - ARROW;

  if (words === 'under') {
    const half = Math.min(tip - EDGE, width - EDGE - tip);
    const isCentred = half > width / 4;
    const size = isCentred ? Math.min(2 * half, width / 2 + 30) : width / 2;
    return {
      arrow: {start: tip - ARROW / 2, top: arrowTop},
      turn: [{rotate: isBelow ? '-90deg' : '90deg'}],
      words: {
        start: isCentred ? tip - size / 2 : width - EDGE - size,
        width: size,
        top: inView(isBelow ? arrowTop + ARROW + GAP : arrowTop - GAP - wordsHeight),
      },
      align: isCentred ? 'center' : 'end',
    };
  }

  const isAfter = words === 'after';
  const arrowStart = isAfter ? tip - (ARROW - TIP) : tip - TIP;
  const room = isAfter ? width - EDGE - arrowStart - ARROW - SPACE : arrowStart - SPACE - EDGE;
  const size = Math.min(room, maxWidth);
  return {
    arrow: {start: arrowStart, top: arrowTop},
    turn: [{scaleX: isAfter === isRTL ? 1 : -1}, {scaleY: isBelow ? 1 : -1}],
    words: {
      start: isAfter ? arrowStart + ARROW + SPACE : arrowStart - SPACE - size,
      width: size,
      top: inView(isBelow ? arrowTop + GAP : arrowTop + ARROW - GAP - wordsHeight),
    },
    align: isAfter ? 'start' : 'end',
  };
}
