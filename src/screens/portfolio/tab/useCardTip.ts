import {useEffect, useRef} from 'react';
import {useWindowDimensions, type ScrollView, type View} from 'react-native';
import type {AnimatedRef} from 'react-native-reanimated';
import {utils} from '#/utils';

const TIP = 'FolioCoinActionsTooltip';
/** The list stands still when it has not moved for this long; in milliseconds. */
const STILL = 100;
/** Until then a scroll has begun. */
const START = 500;
/** The tooltips speak below the card, too, and have a button at the bottom of the screen. */
const ROOM_BELOW = 150;

/** Tells where the first coin lies, for the first-run tooltip that points at it, and brings it into view before. */
export function useCardTip(scrollView: AnimatedRef<ScrollView>) {
  const card = useRef<View>(null);
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  const lowest = useWindowDimensions().height - ROOM_BELOW;
  useEffect(() => () => clearTimeout(pending.current), []);

  const report = (pause: number) => {
    clearTimeout(pending.current);
    pending.current = setTimeout(() => {
      pending.current = undefined;
      utils.cacheLayoutDimensions(card.current, TIP);
    }, pause);
  };
  const showCard = (summaryHeight: number) => {
    if (utils.isTooltipSeen(TIP) || !utils.tooltipDisplayConditions(TIP)) return;
    card.current?.measureInWindow((_x, y, _width, height) => {
      if (y + height > lowest) scrollView.current?.scrollTo({y: summaryHeight / 2, animated: true});
      report(START);
    });
  };
  const scrolled = () => {
    if (pending.current !== undefined) report(STILL);
  };
  return {card, showCard, scrolled};
}
