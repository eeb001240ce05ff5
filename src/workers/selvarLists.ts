/*
 * Loads the pages of posts, authors and subscriptions, and keeps the ids of whom the user follows.
 * A worker asks the server first, then reads the slice, joins the answered page to the list held
 * there, and returns the action that closes the request. Some success actions carry the list
 * themselves; elsewhere `set` writes the field before an empty success. A refused request throws
 * inside `ask`, so the steps after it don't run and the held lists stay as they were.
 */
import {put, select} from 'typed-redux-saga';
import * as api from '#/api/selvarLists';
import * as selvar from '#/store/slices/selvar';
import type {RootState} from '#/store/store';
import type {SelvarPostPage, SelvarRequests, SelvarStart} from '#/types/selvar';
import {utils} from '#/utils';
import {ask, plain, worker} from './worker';

const held = (state: RootState) => state.selvar;
const set = selvar.selvarReducerSetParam;

type Lists = 'selvar_my_payload' | 'selvar_bookmarks_payload' | 'selvar_hashtag_posts_payload';

/** The list of one field with the answered page. Counts and own reactions of its posts are noted on the way. */
function* withPosts(field: Lists | NonNullable<Target>, incoming: SelvarPostPage, page?: number) {
  // Callers come here with the answer in hand, so this is the list as it is now, not as it was
  // when the request went out.
  const current = (yield* select(held))[field];
  return utils.updatePostCache({current, incoming, page});
}
/**
 * The fields that a request may name as its `reducer`, and the list of all posts. `withPosts`
 * strips the undefined that an optional `reducer` brings in.
 */
type Target =
  | SelvarRequests['POST_LIST']['reducer']
  | SelvarRequests['TICKER_POSTS']['reducer']
  | 'selvar_post_list_payload';

/**
 * For `[{id: 3}, {id: 8}]` this gives `[3, 8]`, for an undefined list `[]`.
 */
const idsOf = (items: {id: number}[] = []) => items.map(({id}) => id);

const start = worker(selvar.selvarInitRequestAction, selvar.selvarInitErrorAction, function* () {
  const answer = yield* ask(api.selvarInit);
  // Even an empty answer goes the whole way: nobody counts as followed then, and the three lists
  // begin without posts.
  const data: Partial<SelvarStart> = answer ?? {};
  const {authors, hashtags} = data.subscriptions ?? {};
  const followed = {authors: idsOf(authors?.subscriptions), hashtags: idsOf(hashtags?.subscriptions)};
  // Both kinds are written at once, so ids from an earlier start don't linger. `follow` and
  // `subscriptions` later change one kind at a time.
  yield* put(set({key: 'user_subscriptions', value: followed}));
  yield* put(set({key: 'selvar_author_subs', value: authors ?? {}}));
  yield* put(set({key: 'selvar_hashtag_subs', value: hashtags ?? {}}));

  // The three lists are first pages: they begin their lists anew.
  const first = (incoming: Partial<SelvarPostPage> = {}) =>
    utils.updatePostCache({current: {}, incoming, page: 1});
  yield* put(selvar.selvarBookmarksSuccessAction(first(data.byBookmarks)));
  yield* put(selvar.selvarMySuccessAction(first(data.mySelvar)));
  yield* put(selvar.selvarPostListSuccessAction(first(data.posts)));
  return selvar.selvarInitSuccessAction(data);
});

const authors = worker(selvar.selvarAuthorsRequestAction, selvar.selvarAuthorsErrorAction, function* (asked) {
  const data = yield* ask(api.selvarAuthors, asked);
  // Selected after the answer, so that a page which arrived in the meantime isn't lost in the
  // merge.
  const {selvar_authors_payload: current} = yield* select(held);
  const {page} = asked;
  return selvar.selvarAuthorsSuccessAction(utils.updateSearchCache({current, incoming: data, page}));
});

const posts = worker(selvar.selvarPostListRequestAction, selvar.selvarPostListErrorAction, function* (asked) {
  const data = yield* ask(api.selvarPosts, asked);
  const {isSearch, reducer = 'selvar_post_search_payload', page} = asked;
  // The list of all posts is closed by an action that carries it. A search goes on to the field
  // that the request names, or to `selvar_post_search_payload` when it names none.
  if (!isSearch)
    return selvar.selvarPostListSuccessAction(yield* withPosts('selvar_post_list_payload', data, page));
  yield* put(set({key: reducer, value: yield* withPosts(reducer, data, page)}));
  // The found posts are in their field already. The null closes the request without touching the
  // list of all posts.
  return selvar.selvarPostListSuccessAction(null);
});

const my = worker(selvar.selvarMyRequestAction, selvar.selvarMyErrorAction, function* (asked) {
  const data = yield* ask(api.selvarMy, asked);
  return selvar.selvarMySuccessAction(yield* withPosts('selvar_my_payload', data, asked.page));
});

const bookmarks = worker(
  selvar.selvarBookmarksRequestAction,
  selvar.selvarBookmarksErrorAction,
  function* (asked) {
    const data = yield* ask(api.selvarBookmarks, asked);
    const list = yield* withPosts('selvar_bookmarks_payload', data, asked.page);
    return selvar.selvarBookmarksSuccessAction(list);
  },
);

const ofTicker = worker(
  selvar.selvarTickerPostsRequestAction,
  selvar.selvarTickerPostsErrorAction,
  function* (asked) {
    const data = yield* ask(api.selvarTickerPosts, asked);
    const {reducer, page} = asked;
    // The field comes from the request, so different screens can hold posts of different tickers
    // side by side.
    yield* put(set({key: reducer, value: yield* withPosts(reducer, data, page)}));
    return selvar.selvarTickerPostsSuccessAction();
  },
);

const ofHashtag = worker(
  selvar.selvarHashtagPostsRequestAction,
  selvar.selvarHashtagPostsErrorAction,
  function* (asked) {
    const data = yield* ask(api.selvarHashtagPosts, asked);
    const list = yield* withPosts('selvar_hashtag_posts_payload', data, asked.page);
    return selvar.selvarHashtagPostsSuccessAction(list);
  },
);

const subscriptions = worker(selvar.selvarSubsRequestAction, selvar.selvarSubsErrorAction, function* (asked) {
  const data = yield* ask(api.selvarSubs, asked);
  const {type, page} = asked;
  const {user_subscriptions, ...state} = yield* select(held);
  const key = type === 'authors' ? 'selvar_author_subs' : 'selvar_hashtag_subs';
  const record: Record<string, any> = state[key];
  const incoming = data[type] ?? {};
  // The page is merged into the entry of its own type, and the other entries of the record are
  // copied along. For `authors` that is `selvar_author_subs.authors`.
  const value = {...record, [type]: utils.updateSearchCache({current: record[type] ?? {}, incoming, page})};
  // The ids aren't merged by page: the answer's `subscriptions` replace those of this type, and
  // the ids of the other type stay.
  const followed = {...user_subscriptions, [type]: idsOf(data.subscriptions)};
  yield* put(set({key: 'user_subscriptions', value: followed}));
  yield* put(set({key, value} as Parameters<typeof set>[0]));
  return selvar.selvarSubsSuccessAction();
});

const follow = worker(
  selvar.selvarSubsActionRequestAction,
  selvar.selvarSubsActionErrorAction,
  function* (asked) {
    yield* ask(api.selvarSubsAction, asked);
    // Read only after the server has agreed. Of two requests under way, the later one to finish
    // builds on what the first has written.
    const {user_subscriptions} = yield* select(held);
    const id = asked.type === 'hashtags' ? asked.hashtag_id : asked.author_id;
    // The id is taken out first in either case, so following twice makes no duplicate: with `[4,
    // 9]`, following 4 gives `[9, 4]` and taking it back gives `[9]`.
    const others = (user_subscriptions[asked.type] ?? []).filter(other => other !== id);
    const value = {...user_subscriptions, [asked.type]: asked.action === -1 ? others : [...others, id]};
    yield* put(set({key: 'user_subscriptions', value}));
    return selvar.selvarSubsActionSuccessAction();
  },
);

const ofUser = worker(
  selvar.selvarPublicSubsRequestAction,
  selvar.selvarPublicSubsErrorAction,
  function* (asked) {
    const data = yield* ask(api.selvarPublicSubs, asked);
    // Whatever isn't `followers` is filed among the subscriptions, so a new type would need a
    // field of its own here.
    const key = asked.type === 'followers' ? 'selvar_public_followers' : 'selvar_public_subs';
    const current = (yield* select(held))[key];
    const value = utils.updateSearchCache({current, incoming: data, page: asked.page});
    yield* put(set({key, value}));
    return selvar.selvarPublicSubsSuccessAction();
  },
);

/**
 * None of these gives a `listOf`, so requests of one kind aren't told apart by what they load.
 */
export const latest = [
  start,
  plain(selvar, 'selvarHashtags', api.selvarHashtags),
  authors,
  posts,
  my,
  bookmarks,
  ofTicker,
  ofHashtag,
  ofUser,
];

/**
 * Both write `user_subscriptions`. Each reads it after its answer and replaces the ids of one
 * type, so a request for authors doesn't undo one for hashtags.
 */
export const every = [subscriptions, follow];
