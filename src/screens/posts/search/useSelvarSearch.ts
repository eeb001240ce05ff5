/*
 * Holds the state of a search screen and joins it with the lists of posts, authors and hashtags.
 * Typing changes `text`, and `search` copies it to `query`, which is what the lists ask for. The
 * same hook serves as a picker when the route brings a `pickerCallback`: taps then go to that
 * callback and to a local list of ids instead of following or unfollowing.
 */
import {createContext, use, useEffect, useEffectEvent, useRef, useState} from 'react';
import {selvarRefs} from '#/components/tabLists';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useCanAsk} from '#/store/hooks/useNeeded';
import {usePagedList} from '#/store/hooks/usePagedList';
import {
  selvarMyRequestAction,
  selvarPostListRequestAction,
  selvarReducerSetParam,
} from '#/store/slices/selvar';
import {store} from '#/store/store';
import type {RouteParams} from '#/types/navigation';
import type {SubscriptionType} from '#/types/selvar';
import {utils} from '#/utils';
import {followOrNot} from '../followOrNot';
import {MY} from '../tab/postPages';
import {searchForms, SHORTEST, type Thing} from './searchForms';
import {useThings} from './useThings';

const POSTS = 'selvar_post_search_payload';

/** One search screen: what is typed, and what its tabs list. */
export function useSelvarSearch(params: RouteParams['SelvarSearchScreen']) {
  const {type: form, picked: pickedAtFirst = [], pickerCallback, unmountCallback} = params ?? {};
  const {tabs} = searchForms[form ?? 'everything'];
  const [page, setPage] = useState(0);
  const [text, setText] = useState('');
  // Kept apart from `text` so that typing alone sends no request.
  const [query, setQuery] = useState('');
  const [hasSearched, setSearched] = useState(false);
  const [pickedHere, setPickedHere] = useState(pickedAtFirst);
  const followed = useAppSelector(({selvar}) => selvar.user_subscriptions);
  const canAsk = useCanAsk();
  const tab = tabs[page]!;

  /** What a tab is asked for; only the shown one is searched. */
  const searched = (of: typeof tab) => (of === tab ? {text, query} : {text: '', query: ''});
  const postQuery = searched('posts').query;
  const posts = usePagedList({
    held: ({selvar}) => selvar[POSTS],
    ask: number =>
      postQuery
        ? selvarPostListRequestAction({page: number, isSearch: true, query: postQuery, reducer: POSTS})
        : null,
    begins: canAsk,
    empty: () => selvarReducerSetParam({key: POSTS, value: {}}),
    isSearch: true,
  });
  // A picker marks its own ids, which start with those from the route; otherwise the marks are the
  // followed ids from the store.
  const picked = (of: SubscriptionType) => (pickerCallback ? pickedHere : (followed[of] ?? []));
  const options = (of: SubscriptionType) => ({
    form,
    isPicker: Boolean(pickerCallback),
    canAsk,
    picked: picked(of),
    ...searched(of),
  });
  const authors = useThings('authors', options('authors'));
  const hashtags = useThings('hashtags', options('hashtags'));
  const lists = {posts, authors, hashtags};

  // Whoever comes back from a post reads on; the options narrow the search anew.
  const hasSeenOptions = useRef(false);
  // Reloads only if the options were opened while a query stood. The flag is lowered at each
  // return, so coming back from a post later keeps the list and its place.
  const comeBack = useEffectEvent(() => {
    if (query && hasSeenOptions.current) lists[tab].reload();
    hasSeenOptions.current = false;
  });
  useEffect(() => {
    if (canAsk) comeBack();
  }, [canAsk]);

  // A ref is enough, since the flag is read only on leaving and nothing drawn depends on it.
  const hasTapped = useRef(false);
  const tap = (of: SubscriptionType) => (thing: Thing, isPicked: boolean) => {
    hasTapped.current = true;
    if (!pickerCallback) return followOrNot[of](thing, isPicked);
    pickerCallback(of, thing);
    setPickedHere(ids => utils.addOrUpdate(thing.id, ids));
  };
  // As an effect event it sees the form and the picked ids of the last render, though the effect
  // that calls it on unmounting has no dependencies. After a tap in the personal form, the list of
  // one's own posts returns to its top and its first page is requested again.
  const leave = useEffectEvent(() => {
    if (form === 'personal' && hasTapped.current) {
      selvarRefs[MY]?.scrollToOffset({offset: 0, animated: false});
      store.dispatch(selvarMyRequestAction({page: 1}));
    }
    unmountCallback?.({
      Option: form === 'authors' ? 'Authors' : 'Hashtag',
      Value: utils.amountWord(pickedHere.length),
    });
  });
  useEffect(() => () => leave(), []);

  return {
    form,
    tabs,
    tab,
    page,
    ...lists,
    picked,
    text,
    textOf: (of: typeof tab) => searched(of).text,
    hasSearched,
    hasRows: tabs.some(of => lists[of].rows.length > 0),
    // Going below three characters drops the query, while longer edits keep the former one until
    // the next search: after "gold", typing "golds" still lists "gold", but "go" ends the search.
    type: (next: string) => {
      setText(next);
      if (next.length < SHORTEST) setQuery('');
    },
    search: () => {
      setQuery(text);
      setSearched(true);
    },
    leaveForOptions: () => void (hasSeenOptions.current = true),
    // Text and query are shared by the tabs, so both are emptied; otherwise the next tab would at
    // once search for the words of the last one.
    turnTo: (next: number) => {
      setText('');
      setQuery('');
      setPage(next);
    },
    onPress: {authors: tap('authors'), hashtags: tap('hashtags')},
  };
}

/** For the pages of the screen. */
export const SearchContext = createContext<ReturnType<typeof useSelvarSearch> | null>(null);
/**
 * Works only below a provider of `SearchContext`. Elsewhere the value is null, which the assertion
 * hides from the type checker.
 */
export const useSearch = () => use(SearchContext)!;
