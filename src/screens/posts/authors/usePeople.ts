/*
 * Serves a list of people that can be searched: it gives the typed text, the rows to draw and the
 * flags for loading and failure. Typing changes the text at once, while the query, and with it the
 * store key from which the rows are read, changes on a search or when the text becomes too short.
 * Between two queries the former rows are kept in state.
 */
import {useState} from 'react';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useCanAsk} from '#/store/hooks/useNeeded';
import {usePagedList} from '#/store/hooks/usePagedList';
import {publicListKey, selvarPublicSubsRequestAction, selvarReducerSetParam} from '#/store/slices/selvar';
import {store} from '#/store/store';
import type {SelvarAuthor} from '#/types/selvar';

const SHORTEST = 3;
/**
 * One shared array, so that the comparison with the last rows finds the same object on the next
 * render.
 */
const nobody: SelvarAuthor[] = [];

/** Who follows a user, or whom he follows, and those whom a search finds among them. */
export function usePeople(type: 'followers' | 'following', userId: number) {
  const [text, setText] = useState('');
  const [query, setQuery] = useState('');
  const isConnected = useAppSelector(({offline}) => offline.isConnected);
  // With "ann" typed and no search yet, this is true: no rows, but loading. After a search for
  // "ann", typing "anna" leaves the query at "ann", so its rows stay until the next search.
  const isTyping = text !== '' && !query;
  const list = {type, userId, query};
  const key = publicListKey(list);
  const people = usePagedList({
    held: ({selvar}) => selvar.selvar_public_subs[key],
    // While this is true the query is empty, and a request would ask for the whole list.
    ask: page => (isTyping ? null : selvarPublicSubsRequestAction({...list, page})),
    begins: useCanAsk(),
    empty: () => {
      const value = {...store.getState().selvar.selvar_public_subs, [key]: {}};
      return selvarReducerSetParam({key: 'selvar_public_subs', value});
    },
  });

  // The rows of one search stay until those of the next have come.
  const [last, setLast] = useState(nobody);
  const isKnown = people.hasBegun || people.rows.length > 0;
  const rows = isTyping ? nobody : isKnown ? people.rows : last;
  // Setting state while rendering makes React render again at once. It ends because the next pass
  // finds the same array, so the rows must keep their identity between renders.
  if (rows !== last) setLast(rows);

  return {
    text,
    rows,
    type: (next: string) => {
      setText(next);
      if (next.length < SHORTEST) setQuery('');
    },
    search: () => setQuery(text),
    isLoading: isTyping
      ? text.length >= SHORTEST
      : isConnected && !people.hasFailed && (!people.hasBegun || people.loading !== null),
    hasFailed: !isTyping && (people.hasFailed || !isConnected),
    retry: people.retry,
    loadMore: people.loadMore,
  };
}
