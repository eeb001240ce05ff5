/*
 * Loads the lists of posts, hashtags and authors, and the start that fills several of them at
 * once. Most post lists go through loadPosts: it requests a page, reads the state afterwards,
 * joins the page to the list at its place, and puts list and marks in one batch. askFor gives up
 * the waiting when a screen empties the field meanwhile. The time noted before a request lets
 * later changes by the user win over its answer. Profiles and coins have a list for each owner,
 * and their workers are keyed by that place.
 */
import type {Action} from 'redux';
import {call, put, race, select, take} from 'typed-redux-saga';
import * as api from '#/api/selvarLists';
import {keepingRecords} from '#/model/idLists';
import {together} from '#/store/core/together';
import * as selvar from '#/store/slices/selvar';
import type {RootState} from '#/store/store';
import type {ApiResponse} from '#/types/api';
import type {
  SelvarPostPage,
  SelvarRequests,
  SelvarStart,
  Subscriptions,
  SubscriptionType,
} from '#/types/selvar';
import {utils} from '#/utils';
import {partOf, recordOf, recordsOf, soundRecordsOf} from '../checks/recordOf';
import {soundPosts} from '../checks/soundPosts';
import {moment, ownChanges} from '../ownChanges';
import {joinPages} from '../pages';
import {ask, refusal, worker} from '../worker';
import {noteBookmarked} from './bookmarkedPosts';
import {withPageMarks, type Selvar} from './postMarks';
import {isList, withPosts, withResults} from './postPages';
import {followedIds} from './selvarFollows';

const held = (state: RootState) => state.selvar;

/** Lists of profiles and coins, which may lie over each other: each has its own. */
type OwnedField = 'selvar_posts_by_user' | 'selvar_posts_by_coin';
/**
 * Picks the slice's fields that hold a single list of posts; the others turn into never and drop
 * out. Fields with one list per owner have to be named with that owner.
 */
type PostField = Exclude<
  {[K in keyof Selvar]: Selvar[K] extends selvar.PostList ? K : never}[keyof Selvar],
  OwnedField
>;
/** Where a list of posts is held. */
type Place = {field: PostField; owner?: undefined} | {field: OwnedField; owner: number};

/**
 * An owner whose list has not been loaded yet has an empty one.
 */
const postsAt = (state: Selvar, {field, owner}: Place): selvar.PostList =>
  owner === undefined ? state[field] : (state[field][owner] ?? {});
/**
 * Replaces one owner's list and carries over those of the others.
 */
const withPostsAt = (state: Selvar, {field, owner}: Place, list: selvar.PostList): Partial<Selvar> => ({
  [field]: owner === undefined ? list : {...state[field], [owner]: list},
});
/**
 * Serves as the key of a worker: "selvar_posts_by_user 7" and "selvar_posts_by_user 8" run side by
 * side.
 */
const nameOf = ({field, owner}: Place) => `${field} ${owner ?? ''}`;

/** Whether an action empties this field: a screen has closed, or its search text has become too short. */
const empties = (field: keyof Selvar) => (action: Action & Record<string, any>) => {
  // A field can be set in two ways, by its key through the general setter or by a success action
  // that carries it under its own name.
  const {reducer_params: set, [field]: received} = action;
  const value = set?.key === field ? set.value : received;
  // Matches {} as well as []. A null does not count, so a success action with null as its payload
  // ends no request.
  return typeof value === 'object' && value !== null && !Object.keys(value).length;
};

/** The data for a list that is shown; nothing when it has been emptied before they came. */
function* askFor<Asked, Data>(
  field: keyof Selvar,
  request: (asked: Asked) => Promise<ApiResponse<Data>>,
  asked: Asked,
) {
  // Whichever comes first cancels the other, so an emptied field leaves answer undefined, and the
  // caller keeps the list as it is.
  const {answer, emptied} = yield* race({answer: ask(request, asked), emptied: take(empties(field))});
  // The check for emptied is needed: without it the missing answer would be taken for a senseless
  // one and reported as a failure.
  if (!emptied && !isList(answer)) throw refusal;
  return answer;
}

/** The server's list of bookmarked posts, but as the device has it where the user has changed it since. */
const bookmarkedPosts = (state: Selvar, answer: Partial<SelvarPostPage>, askedAt: number) => ({
  ...answer,
  posts: keepingRecords(
    recordsOf(answer.posts),
    state.selvar_bookmarks_payload.posts,
    ownChanges.postBookmarks.since(askedAt).map(({post_id}) => post_id),
  ),
});

/** The start's own lists, which may come as null or with gaps. */
function withSoundLists(data: Partial<SelvarStart>): Partial<SelvarStart> {
  // The day's tickers may be missing altogether, so they are opened through partOf before their
  // two lists are read.
  const {gainers, lossers} = partOf(data.topTickersDay);
  return {
    ...data,
    postsDay: {posts: soundPosts(partOf(data.postsDay).posts)},
    authorsDay: soundRecordsOf(data.authorsDay),
    authorsTrending: soundRecordsOf(data.authorsTrending),
    topHashtags: recordsOf(data.topHashtags),
    topTickers: recordsOf(data.topTickers),
    topTickersDay: {gainers: recordsOf(gainers), lossers: recordsOf(lossers)},
    postReactions: recordsOf(data.postReactions),
    topicsClaimsPosts: recordsOf(data.topicsClaimsPosts),
    topicsClaimsComments: recordsOf(data.topicsClaimsComments),
  };
}

/** The same for whom one follows, and the first page of all whom one could. */
const soundSubscriptions = <T extends SubscriptionType>(type: T, sent: Partial<Subscriptions<T>>) => ({
  subscriptions: soundRecordsOf(sent.subscriptions),
  [type]: withResults({}, partOf(sent[type]), 1),
});

const start = worker(selvar.selvarInitRequestAction, selvar.selvarInitErrorAction, function* () {
  const askedAt = moment();
  // Asked before the request, since the answer belongs to whoever was signed in then, even if that
  // changes during the wait.
  const isUser = utils.loggedIn();
  const data = recordOf(yield* ask(api.selvarInit));
  // Without any of its parts it would empty all pages.
  if (Object.values(data).every(part => part == null)) throw refusal;
  const state = yield* select(held);
  const subscriptions = partOf(data.subscriptions);
  const [authors, hashtags] = [partOf(subscriptions.authors), partOf(subscriptions.hashtags)];
  const [all, my] = [partOf(data.posts), partOf(data.mySelvar)];
  // Corrected once and used three times below, for the marks, the held list and the known ids,
  // which therefore agree.
  const bookmarks = bookmarkedPosts(state, partOf(data.byBookmarks), askedAt);
  // One batch, so that no screen sees new posts with the marks and follows of the old ones.
  yield* put(
    together([
      ...selvar.selvarFieldActions({
        ...withPageMarks(state, [bookmarks, my, all, partOf(data.postsDay)], askedAt),
        user_subscriptions: {
          authors: followedIds(state, 'authors', authors.subscriptions, askedAt),
          hashtags: followedIds(state, 'hashtags', hashtags.subscriptions, askedAt),
        },
        selvar_author_subs: soundSubscriptions('authors', authors),
        selvar_hashtag_subs: soundSubscriptions('hashtags', hashtags),
      }),
      // First pages: they begin their lists anew. A guest has none of his own, and whoever signs in next must not take
      // empty ones for his.
      ...(isUser
        ? [
            selvar.selvarBookmarksSuccessAction(withPosts(state.selvar_bookmarks_payload, bookmarks, 1)),
            selvar.selvarMySuccessAction(withPosts(state.selvar_my_payload, my, 1)),
          ]
        : []),
      selvar.selvarPostListSuccessAction(withPosts(state.selvar_post_list_payload, all, 1)),
    ]),
  );
  yield* call(noteBookmarked, bookmarks);
  return selvar.selvarInitSuccessAction(withSoundLists(data));
});

/** Adds a page of posts to a held list, and returns that list. */
function* loadPosts<Asked extends {page?: number}>(
  place: Place,
  request: (asked: Asked) => Promise<ApiResponse<SelvarPostPage>>,
  asked: Asked,
) {
  // Noted before the wait, because both the bookmarks and the marks are compared with changes made
  // after this moment.
  const askedAt = moment();
  const answer = yield* askFor(place.field, request, asked);
  const state = yield* select(held);
  // Emptied meanwhile: the state is read after that, so what is returned is the emptied list, and
  // a success action that carries it brings nothing back.
  if (!answer) return postsAt(state, place);
  const isBookmarks = place.field === 'selvar_bookmarks_payload';
  const page = isBookmarks ? bookmarkedPosts(state, answer, askedAt) : answer;
  // The page asked for decides, not the one in the answer: page 1 begins the list anew and further
  // ones are added to it.
  const list = withPosts(postsAt(state, place), page, asked.page);
  const marks = withPageMarks(state, [page], askedAt);
  yield* put(together(selvar.selvarFieldActions({...marks, ...withPostsAt(state, place, list)})));
  // Comes after the put, and gets the page that was asked for, so that a first page can be told
  // from a later one.
  if (isBookmarks) yield* call(noteBookmarked, page, asked.page);
  return list;
}

function placeOfSearch({isSearch, reducer, forcedSearchParams}: SelvarRequests['POST_LIST']): Place {
  if (!isSearch) return {field: 'selvar_post_list_payload'};
  // Only the first author of the search names the profile. Without one, the result goes to the
  // general search field even if the profile field was asked for.
  const owner = forcedSearchParams?.authors?.[0]?.id;
  if (reducer === 'selvar_posts_by_user' && owner) return {field: reducer, owner};
  return {field: 'selvar_post_search_payload'};
}
const posts = worker(
  selvar.selvarPostListRequestAction,
  selvar.selvarPostListErrorAction,
  function* (asked) {
    yield* loadPosts(placeOfSearch(asked), api.selvarPosts, asked);
    // The list is already in its place, which may be that of a search or a profile. Null keeps
    // this action from writing it into the list of all posts.
    return selvar.selvarPostListSuccessAction(null);
  },
  asked => nameOf(placeOfSearch(asked)),
);

const my = worker(selvar.selvarMyRequestAction, selvar.selvarMyErrorAction, function* (asked) {
  const list = yield* loadPosts({field: 'selvar_my_payload'}, api.selvarMy, asked);
  return selvar.selvarMySuccessAction(list);
});

const bookmarks = worker(
  selvar.selvarBookmarksRequestAction,
  selvar.selvarBookmarksErrorAction,
  function* (asked) {
    const list = yield* loadPosts({field: 'selvar_bookmarks_payload'}, api.selvarBookmarks, asked);
    return selvar.selvarBookmarksSuccessAction(list);
  },
);

/**
 * Coins get a list each; any other field named by the request holds one list that coins share.
 */
const placeOfTicker = ({reducer, ticker_id}: SelvarRequests['TICKER_POSTS']): Place =>
  reducer === 'selvar_posts_by_coin' ? {field: reducer, owner: ticker_id} : {field: reducer};
const ofTicker = worker(
  selvar.selvarTickerPostsRequestAction,
  selvar.selvarTickerPostsErrorAction,
  function* (asked) {
    yield* loadPosts(placeOfTicker(asked), api.selvarTickerPosts, asked);
    return selvar.selvarTickerPostsSuccessAction();
  },
  asked => nameOf(placeOfTicker(asked)),
);

const ofHashtag = worker(
  selvar.selvarHashtagPostsRequestAction,
  selvar.selvarHashtagPostsErrorAction,
  function* (asked) {
    const list = yield* loadPosts({field: 'selvar_hashtag_posts_payload'}, api.selvarHashtagPosts, asked);
    return selvar.selvarHashtagPostsSuccessAction(list);
  },
);

const hashtags = worker(
  selvar.selvarHashtagsRequestAction,
  selvar.selvarHashtagsErrorAction,
  function* (asked) {
    const found = yield* askFor('selvar_hashtags_payload', api.selvarHashtags, asked);
    // Read only now, so that a field emptied during the wait stays empty. The same holds for the
    // authors below.
    const {selvar_hashtags_payload: list} = yield* select(held);
    return selvar.selvarHashtagsSuccessAction(found ? joinPages(list, recordsOf(found)) : list);
  },
);

const authors = worker(selvar.selvarAuthorsRequestAction, selvar.selvarAuthorsErrorAction, function* (asked) {
  const answer = yield* askFor('selvar_authors_payload', api.selvarAuthors, asked);
  const {selvar_authors_payload: list} = yield* select(held);
  return selvar.selvarAuthorsSuccessAction(answer ? withResults(list, answer, asked.page) : list);
});

/**
 * The start comes with the lists it fills. Requests for posts and tickers are told apart by their
 * place, so two profiles do not displace each other.
 */
export const latest = [start, hashtags, authors, posts, my, bookmarks, ofTicker, ofHashtag];
