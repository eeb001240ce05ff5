import type {ViewToken} from '@shopify/flash-list';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {keyOf, type ShownItem} from './newsListRules';
import {reportPoll} from './reportPoll';

/** A card counts as looked at when half of it was visible for a second. */
const SECOND = 1000;
/** While a list scrolls, only the rows at which it rests count; in milliseconds. */
const BURST = 100;
export const viewabilityConfig = {itemVisiblePercentThreshold: 50, minimumViewTime: SECOND};

type Watched = {items: ShownItem[]; isShown: boolean; isPulled: boolean};

/**
 * Reports the polls that the user looks at; those of a page beside the shown one wait until it is turned to. A pull that
 * brings other items is a new look. Returns what must hear which rows are visible.
 */
export function usePollViews({items, isShown, isPulled}: Watched) {
  const [rows, setRows] = useState<number[]>([]);
  const [isWatched, setWatched] = useState(false);
  const reported = useRef<string[]>([]);
  const beforePull = useRef(items);

  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => setWatched(true), SECOND);
    return () => {
      clearTimeout(timer);
      setWatched(false);
    };
  }, [isShown]);

  const pull = useEffectEvent(() => {
    if (isPulled) beforePull.current = items;
    else if (beforePull.current !== items) reported.current = [];
  });
  useEffect(() => pull(), [isPulled]);

  const report = useEffectEvent(() => {
    // Whoever comes back from an article sees what was in sight before.
    if (!isWatched) return;
    const polls = rows.map(row => items[row]).filter(item => item?.type === 'poll');
    polls.filter(poll => !reported.current.includes(keyOf(poll))).forEach(poll => reportPoll(poll, 'view'));
    reported.current = polls.map(keyOf);
  });
  useEffect(() => {
    const timer = setTimeout(() => report(), BURST);
    return () => clearTimeout(timer);
  }, [rows, isWatched, isPulled]);

  return ({viewableItems}: {viewableItems: ViewToken<ShownItem>[]}) =>
    setRows(viewableItems.flatMap(({index}) => index ?? []));
}
