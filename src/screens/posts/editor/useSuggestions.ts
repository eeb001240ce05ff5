import isEqual from 'fast-deep-equal';
import {useEffect, useEffectEvent, useRef} from 'react';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {sources} from './suggestedTags';

/** Milliseconds without a key before it is searched. */
const PAUSE = 200;
/** Shorter beginnings would find half of the market. */
const SHORTEST = 3;

/** What a tag that is being typed, such as "@ann", can become: what the last search that was answered has found. */
export function useSuggestions(begun: string) {
  const {isRunning, send} = useOwnRequest();
  const {rowHeight, ask, found} = sources[begun[0]!]!;
  const {rows, nextPage} = useAppSelector(found, isEqual);
  const answered = useRef('');

  const search = (page: number) =>
    send(ask(begun.slice(1), page), end => {
      if (end === 'accepted') answered.current = begun;
    });
  const begin = useEffectEvent(() => search(1));
  useEffect(() => {
    if (begun.length <= SHORTEST) return;
    const timer = setTimeout(() => begin(), PAUSE);
    return () => clearTimeout(timer);
  }, [begun]);

  return {
    rows,
    rowHeight,
    loadMore() {
      if (nextPage && answered.current === begun && !isRunning) search(nextPage);
    },
  };
}
