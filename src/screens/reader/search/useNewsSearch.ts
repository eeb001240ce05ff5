import {useEffect, useRef, useState} from 'react';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {newsSearchRecentSetAction} from '#/store/slices/app';
import {newsSearchRequestAction, newsSearchSuccessAction} from '#/store/slices/news';
import {store} from '#/store/store';
import {isOther, withRecent, type SearchQuery} from './newsSearch';

function remember(text: string) {
  const {app, news} = store.getState();
  if (news.search_payload.items?.length && app.search_recent[0] !== text)
    store.dispatch(newsSearchRecentSetAction(withRecent(app.search_recent, text)));
}

/** Asks for articles, and holds what they were found for. */
export function useNewsSearch() {
  const dispatch = useAppDispatch();
  const results = useAppSelector(({news}) => news.search_payload);
  const {send} = useOwnRequest();
  const [state, setState] = useState<'idle' | 'running' | 'refused'>('idle');
  const [found, setFound] = useState<SearchQuery | null>(null);
  /** The query whose answer is still wanted. */
  const wanted = useRef<SearchQuery>(null);

  const ask = (query: SearchQuery, page = 1) => {
    wanted.current = query;
    setState('running');
    const isTold = Boolean(results.items?.length) && isOther(found, query);
    send(newsSearchRequestAction({...query, page, isTold}), end => {
      if (wanted.current !== query) return;
      setState(end === 'accepted' ? 'idle' : 'refused');
      if (end !== 'accepted') return;
      setFound(query);
      remember(query.searchQuery);
    });
  };

  /** Empties the page. A running request is closed with it: the worker then drops its answer. */
  const clear = () => {
    wanted.current = null;
    setState('idle');
    setFound(null);
    dispatch(newsSearchSuccessAction({}));
  };
  useEffect(() => () => void dispatch(newsSearchSuccessAction({})), [dispatch]);

  /** The next page belongs to the results on the screen, whatever has been typed since. */
  const askMore = () => {
    const {page = 1, more = false} = store.getState().news.search_payload;
    if (found && more) ask(found, page + 1);
  };

  return {results, state, found, ask, askMore, clear};
}
