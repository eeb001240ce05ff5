import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {useAppDispatch} from '#/store/hooks';
import {store} from '#/store/store';
import {useOwnRequest} from '#/store/useOwnRequest';
import {sources, type Suggestions} from './suggestedTags';

/** Milliseconds without a key before it is searched. */
const PAUSE = 200;
/** Shorter beginnings would find half of the market. */
const SHORTEST = 3;

type Found = Suggestions & {query: string};

/** What a tag that is being typed, such as "@ann", can become. Earlier suggestions stay until newer ones have come. */
export function useSuggestions(begun: string) {
  const dispatch = useAppDispatch();
  const {isRunning, send} = useOwnRequest();
  const [found, setFound] = useState<Found>({query: '', rows: []});
  const source = sources[begun[0]!]!;
  const query = begun.slice(1);
  const latest = useRef(query);

  const search = (page: number) =>
    send(source.ask(query, page), end => {
      // After the next key an answer suggests what isn't meant any more.
      if (end === 'accepted' && latest.current === query)
        setFound({query, ...source.found(store.getState())});
    });
  const begin = useEffectEvent(() => search(1));
  useEffect(() => {
    latest.current = query;
    if (query.length < SHORTEST) return;
    const timer = setTimeout(() => begin(), PAUSE);
    return () => clearTimeout(timer);
  }, [query]);

  const leave = useEffectEvent(() => void dispatch(source.empty()));
  useEffect(() => () => leave(), []);

  return {
    rows: found.rows,
    rowHeight: source.rowHeight,
    loadMore() {
      if (found.nextPage && found.query === query && !isRunning) search(found.nextPage);
    },
  };
}
