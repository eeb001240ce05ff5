import {useEffect, useEffectEvent, useRef, useState} from 'react';
import type {Action} from 'redux';
import {useNearEnd} from '#/platform/drawing/useNearEnd';
import {store, type RootState} from '../store';
import {useAppDispatch, useAppSelector} from './useAppSelector';
import {useConnectionBack} from './useConnectionBack';
import {useOwnRequest} from './useOwnRequest';

/** The pages of a list as the store holds them: the last one's number, and whether there are more. */
type Pages = {page?: number; more?: boolean; pages?: number};
type Rows = {items?: unknown[]; posts?: unknown[]; memes?: unknown[]};
type RowOf<List> = NonNullable<List[keyof List & keyof Rows]> extends (infer Row)[] ? Row : never;

type Options<List> = {
  /** Where the store holds the list. */
  held: (state: RootState) => List | undefined;
  /** The request for a page; null while there is nothing to ask for, such as a search text that is too short. */
  ask: (page: number) => Action | null;
  /**
   * False while the first page must wait (`useCanAsk`), or when something else brings it. Otherwise it is asked for when
   * the screen opens and when `ask` means another list; a failed one once more when this becomes true again.
   */
  begins?: boolean;
  /**
   * Empties the list in the store, where different lists take turns in one field: between two of them and when the screen
   * closes. The answer under way is dropped then.
   */
  empty?: () => Action;
  /** Another answer brings its first page, too: what is held goes on when the own request for that page has failed. */
  isBrought?: boolean;
  /** The rows stay until those of the next list have come, and go when there is nothing to ask for: so a search types on. */
  isSearch?: boolean;
};

type Kind = 'first' | 'more' | 'pull';

const noRows: never[] = [];
const hasMore = ({more, page = 0, pages = 0}: Pages) => more ?? page < pages;

/**
 * A list that loads by pages: its rows from the store, and how its own requests are going, whatever other screens ask.
 *
 *     const posts = usePagedList({
 *       held: ({selvar}) => selvar.selvar_hashtag_posts_payload,
 *       ask: page => selvarHashtagPostsRequestAction({hashtag_id, page}),
 *       empty: () => selvarHashtagPostsSuccessAction({}),
 *     });
 *     if (!posts.rows.length) return posts.hasFailed ? <NoInternet onReload={posts.retry} /> : …;
 *     <RefreshableWrapper isLoading={posts.loading === 'pull'} onRefresh={posts.refresh} onScroll={posts.onScroll}>
 *
 * A further page is asked for once for each time that the user reaches the end, also after a failure, never while a
 * request runs and never before the first page has come. What has failed is asked for again when the connection is back,
 * unless it would take the place of what is read. The worker joins the pages (`joinPages`).
 */
export function usePagedList<List extends Pages & Rows>({
  held,
  ask,
  begins = true,
  empty,
  isBrought = false,
  isSearch = false,
}: Options<List>) {
  const dispatch = useAppDispatch();
  const list = useAppSelector(held);
  const {state, send} = useOwnRequest();
  const isNearEnd = useNearEnd();
  /** What the last request was for, and of which list. */
  const [asked, setAsked] = useState({kind: 'first' as Kind, name: ''});
  /** The list whose first page has come, by its request. */
  const [begun, setBegun] = useState('');
  /** What is on its way at this moment. */
  const running = useRef<Kind>(null);

  const first = ask(1);
  const name = first ? JSON.stringify(first) : '';
  // Another screen with the same list may have emptied it.
  const isEmptied = empty !== undefined && !Object.keys(list ?? {}).length;
  const hasBegun = name !== '' && begun === name && !isEmptied;
  const hasFailed = name !== '' && asked.name === name && (state === 'refused' || state === 'dropped');
  const rows = (list?.items ?? list?.posts ?? list?.memes ?? noRows) as RowOf<List>[];

  const load = (kind: Kind, page = 1) => {
    const request = ask(page);
    if (!request) return;
    running.current = kind;
    setAsked({kind, name});
    // A copy, so that the end of an earlier try isn't taken for the end of this one.
    send({...request}, end => {
      running.current = null;
      if (end === 'accepted' && page === 1) setBegun(name);
    });
  };
  const reload = () => load('first');
  const loadMore = () => {
    const now = held(store.getState());
    if (running.current) return;
    // What an earlier visit has left may be out of date: it isn't continued. Some lists are emptied by a failure.
    if (!now?.page || (!hasBegun && !isBrought)) {
      if (hasFailed) reload();
    } else if (hasMore(now)) load('more', now.page + 1);
  };

  const lastName = useRef('');
  const begin = useEffectEvent(() => {
    if (hasBegun || (running.current && lastName.current === name)) return;
    if (empty && lastName.current !== name && !(isSearch && name)) {
      dispatch(empty());
      setBegun('');
    }
    lastName.current = name;
    reload();
  });
  useEffect(() => {
    if (begins) begin();
  }, [begins, name]);
  // Whoever has asked for nothing leaves it to the screen below.
  const leave = useEffectEvent(() => empty && lastName.current && dispatch(empty()));
  useEffect(() => () => void leave(), []);

  const retry = () => (asked.kind === 'more' ? loadMore() : reload());
  useConnectionBack(() => {
    // Whoever reads on after a failed pull would lose the further pages.
    const wouldBeginAnew = (hasBegun || isBrought) && asked.kind !== 'more' && rows.length > 0;
    if (begins && hasFailed && !running.current && !wouldBeginAnew) retry();
  });

  const isWaiting = begins && name !== '' && !hasBegun && !hasFailed;
  return {
    /** All that the store holds of it, such as its total. */
    list,
    rows,
    /** What is on its way: the first page, a further one, or the first one after a pull. */
    loading: state === 'running' && asked.name === name ? asked.kind : isWaiting ? 'first' : null,
    hasFailed,
    /** The first page has come since this list was opened. */
    hasBegun,
    hasMore: list !== undefined && hasMore(list),
    reload,
    refresh: () => load('pull'),
    /** Asks for what has failed. */
    retry,
    /** For what tells itself that the end is reached; other lists hand on their scroll events. */
    loadMore,
    onScroll: (scrolled: Parameters<typeof isNearEnd>[0]) => {
      if (isNearEnd(scrolled, rows.length)) loadMore();
    },
    /** Asks for the last page again: what was deleted above it has moved an entry up. */
    renewEnd: () => {
      // A first page that is still on its way may not know of that, and is asked for anew.
      if (running.current && running.current !== 'more') load(running.current);
      else load('more', held(store.getState())?.page);
    },
  };
}
