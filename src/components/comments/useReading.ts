import {useEffect, useEffectEvent, useRef, useState} from 'react';
import type {Commented} from './commented';
import {useComments} from './useComments';
import {useSteadyScroll} from './useSteadyScroll';
import {useWayToComments} from './useWayToComments';

type Options = {
  newsData: Commented;
  /** It is a post. */
  selvar?: boolean;
  /** The text has its height. */
  isReady: boolean;
  /** How the reader was opened: each time it may be for the comments. */
  opened: {toComments?: boolean};
};

export type Reading = ReturnType<typeof useReading>;

/** Until a text that has its height has moved what stands below it; in milliseconds. */
const LAYING_OUT = 100;

/** An article or a post with its comments below it, as one list: a `ReadingList` draws it. */
export function useReading({newsData, selvar, isReady, opened}: Options) {
  // Whoever has just begun to read a post asks for none of its comments.
  const [isNear, setNear] = useState(!selvar);
  const comments = useComments({newsData, selvar, invertedLoading: true, begins: isNear});
  const {list, pages} = comments;

  const scrollTo = (offset: number, animated: boolean) => list.current?.scrollToOffset({offset, animated});
  const way = useWayToComments({
    scrollTo,
    isLoaded: pages.items.length > 0 || !pages.isLoading,
    onNear: () => setNear(true),
  });
  const steady = useSteadyScroll(offset => way.isOnWay() || scrollTo(offset, false));

  const firstOpened = useRef(opened);
  const begin = useEffectEvent(() => {
    if (!opened.toComments) return;
    way.go(false);
    // A push leads to the comments that are on the screen already.
    if (opened !== firstOpened.current) comments.showNew();
  });
  useEffect(() => {
    if (!isReady) return;
    const timer = setTimeout(begin, LAYING_OUT);
    return () => clearTimeout(timer);
  }, [isReady, opened]);

  return {comments, way, steady, toComments: () => way.go(true)};
}
