/*
 * Brings together what a tab of authors or hashtags lists: the pages found by a query, the
 * followed ones and the catalogue. `sources` maps both kinds to the same set of selectors and
 * actions, so the hook has no branches for the type. `listedThings` then merges the lists, and the
 * loading, failure and reload values cover the search and the catalogue together.
 */
import type {Action} from 'redux';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {usePagedList} from '#/store/hooks/usePagedList';
import {
  selvarAuthorsRequestAction,
  selvarAuthorsSuccessAction,
  selvarHashtagsRequestAction,
  selvarHashtagsSuccessAction,
  selvarSubsRequestAction,
} from '#/store/slices/selvar';
import type {RootState} from '#/store/store';
import type {SelvarSearchForm} from '#/types/navigation';
import type {SelvarHashtag, SelvarSearchPage, SubscriptionType} from '#/types/selvar';
import {utils} from '#/utils';
import {listedThings, listsAll, type Thing} from './searchForms';

type Things = Partial<SelvarSearchPage<Thing>>;

/** Hashtags are found all at once. */
const asPage = utils.oncePer((items: SelvarHashtag[]): Things => ({items, more: false}));

/**
 * What differs between authors and hashtags. A further kind needs an entry in `sources` with all
 * of these.
 */
type Source = {
  found: (state: RootState) => Things;
  search: (asked: {query: string; page: number; isSearch: true}) => Action;
  empty: () => Action;
  /** The records of those whom the user follows. */
  followed: (state: RootState) => Thing[] | undefined;
  all: (state: RootState) => Things | undefined;
  /** Those of the day. */
  top: (state: RootState) => Thing[] | undefined;
};

const sources: Record<SubscriptionType, Source> = {
  authors: {
    found: ({selvar}) => selvar.selvar_authors_payload,
    search: selvarAuthorsRequestAction,
    empty: () => selvarAuthorsSuccessAction({}),
    followed: ({selvar}) => selvar.selvar_author_subs.subscriptions,
    all: ({selvar}) => selvar.selvar_author_subs.authors,
    top: ({selvar}) => selvar.selvar_init_payload.authorsDay,
  },
  hashtags: {
    found: ({selvar}) => asPage(selvar.selvar_hashtags_payload),
    search: selvarHashtagsRequestAction,
    empty: () => selvarHashtagsSuccessAction([]),
    followed: ({selvar}) => selvar.selvar_hashtag_subs.subscriptions,
    all: ({selvar}) => selvar.selvar_hashtag_subs.hashtags,
    top: ({selvar}) => selvar.selvar_init_payload.topHashtags,
  },
};

type Options = {
  form?: SelvarSearchForm;
  isPicker: boolean;
  /** What stands in the field. */
  text: string;
  /** What is searched. */
  query: string;
  canAsk: boolean;
  /** The ids that are marked. */
  picked: number[];
};

/** The authors or the hashtags of the search. */
export function useThings(type: SubscriptionType, {form, isPicker, text, query, canAsk, picked}: Options) {
  const source = sources[type];
  const found = usePagedList({
    held: source.found,
    // Null stands for nothing to ask, which is the case as long as there is no query.
    ask: page => (query ? source.search({query, page, isSearch: true}) : null),
    begins: canAsk,
    empty: source.empty,
    isSearch: true,
  });
  const isPersonal = form === 'personal';
  // Only the personal form begins this list by itself; the other forms show what the store already
  // holds of it.
  const all = usePagedList({
    held: source.all,
    ask: page => selvarSubsRequestAction({type, page}),
    // The start has brought the first page; whom one follows is asked anew.
    begins: canAsk && isPersonal,
  });
  const isConnected = useAppSelector(({offline}) => offline.isConnected);
  const followed = useAppSelector(source.followed);
  const top = useAppSelector(source.top);
  // Covers the time before the first request, so that the personal list counts as loading and not
  // as empty.
  const isBeginning = isPersonal && !all.hasBegun && !all.hasFailed;
  const isTop = form === 'top_authors' || form === 'top_hashtags';

  // `count` prefers the total told with the search and falls back to the rows loaded so far.
  // Without a connection nothing counts as loading; it is a failure instead, but only where
  // something was to be asked: in the personal form or with a query.
  return {
    rows: listedThings({form, isPicker, text, found: found.rows, followed, all: all.rows}),
    fixed: isPersonal ? picked : isTop ? (top ?? []).map(({id}) => id) : [],
    count: found.list?.total ?? found.rows.length,
    isLoading: isConnected && (isBeginning || found.loading !== null || all.loading !== null),
    hasFailed: found.hasFailed || all.hasFailed || (!isConnected && (isPersonal || query !== '')),
    // A query decides which list is meant, so a retry during a search leaves the catalogue alone.
    reload: () => (query ? found : all).reload(),
    // The catalogue grows only while it is listed, that is with an empty field and outside a
    // picker. The search is always told to go on, and without a query its `ask` gives null.
    loadMore: () => {
      if (listsAll({form, isPicker, text})) all.loadMore();
      found.loadMore();
    },
  };
}
