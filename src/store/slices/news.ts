/*
 * Declares the news actions and the reducer that turns them into one flat state. A request action
 * raises the flags of its kind, and the success or error action that follows settles them; `kind`
 * supplies these handlers under a field prefix. Rubric lists differ: they are tracked by key in
 * two arrays, so that one answer doesn't end the loading of another list. Handlers written out
 * below a spread wrap the supplied one and add what it lacks, such as storing a payload under
 * another field name or merging it. `PURGE` brings everything back to the start.
 */
import type {
  AdList,
  LatestNews,
  NewsItem,
  NewsLists,
  NewsPage,
  NewsSearchQuery,
  NewsSources,
} from '#/types/news';
import {setParam, type Nothing, type Param} from '../core/fields';
import {queued} from '../core/queued';
import {action, idle, reducer, requestKind, signal} from '../core/slice';

type Article = {article_id: number};

export const newsSourcesRequestAction = signal('NEWS_SOURCES_REQUEST');
export const newsSourcesSuccessAction = action('NEWS_SOURCES_SUCCESS', 'sources_payload')<NewsSources>();
export const newsSourcesErrorAction = signal('NEWS_SOURCES_ERROR');

/**
 * `rubric` is the key under which the request is tracked, so the success or error action must
 * carry the same number.
 */
export const newsListRequestAction = action('NEWS_LIST_REQUEST', 'list_data')<{
  rubric: number;
  page: number;
}>();
/** Carries the whole map: the worker lays the new page over it. */
export const newsListSuccessAction = action('NEWS_LIST_SUCCESS', 'rubric_list_data')<{
  rubric: number;
  updatedList: NewsLists;
}>();
/**
 * Names the rubric because other lists may still be loading; without it the reducer couldn't tell
 * which key to take out.
 */
export const newsListErrorAction = action('NEWS_LIST_ERROR', 'list_error_data')<{rubric: number}>();
export const newsListResetDataAction = signal('NEWS_LIST_RESET_DATA');

/**
 * The action's field and the array inside it share a name, so the ids are at
 * `action.sources_picked.sources_picked`.
 */
export const newsCustomFeedRequestAction = action('NEWS_CUSTOM_FEED_REQUEST', 'sources_picked')<{
  sources_picked: number[];
  page?: number;
}>();
/**
 * The state keeps this page as `custom_feed_list`, not under the action's field name, hence the
 * extra step in the reducer.
 */
export const newsCustomFeedSuccessAction = action('NEWS_CUSTOM_FEED_SUCCESS', 'custom_feed_payload')<
  NewsPage | Nothing
>();
export const newsCustomFeedErrorAction = signal('NEWS_CUSTOM_FEED_ERROR');

export const newsSearchRequestAction = action('NEWS_SEARCH_REQUEST', 'query_params')<NewsSearchQuery>();
export const newsSearchSuccessAction = action('NEWS_SEARCH_SUCCESS', 'search_payload')<NewsPage | Nothing>();
export const newsSearchErrorAction = signal('NEWS_SEARCH_ERROR');

export const newsBookmarkRequestAction = queued(
  action('NEWS_BOOKMARK_REQUEST', 'bookmark_data')<Article & {action: number; isQuiet?: boolean}>(),
  {untilAccepted: true},
);
export const newsBookmarkSuccessAction = signal('NEWS_BOOKMARK_SUCCESS');
export const newsBookmarkErrorAction = signal('NEWS_BOOKMARK_ERROR');

export const newsGetSingleRequestAction = action('NEWS_GET_SINGLE_REQUEST', 'article_data')<
  Article & {isQuiet?: boolean}
>();
export const newsGetSingleSuccessAction = action('NEWS_GET_SINGLE_SUCCESS', 'get_single_payload')<Nothing>();
export const newsGetSingleErrorAction = signal('NEWS_GET_SINGLE_ERROR');

/**
 * `article_data` is also the field of the single article and share requests, so the type has to
 * tell them apart, not the field.
 */
export const newsGetSimilarRequestAction = action('NEWS_GET_SIMILAR_REQUEST', 'article_data')<Article>();
export const newsGetSimilarSuccessAction = action('NEWS_GET_SIMILAR_SUCCESS', 'get_similar_payload')<
  Record<number, NewsItem[]>
>();
export const newsGetSimilarErrorAction = signal('NEWS_GET_SIMILAR_ERROR');

/** `time` is in milliseconds. */
export const newsSendStatRequestAction = queued(
  action('NEWS_SEND_STAT_REQUEST', 'news_stat_data')<Article & {time: number}>(),
);
export const newsSendStatSuccessAction = signal('NEWS_SEND_STAT_SUCCESS');
export const newsSendStatErrorAction = signal('NEWS_SEND_STAT_ERROR');

export const newsShareRequestAction = queued(action('NEWS_SHARE_REQUEST', 'article_data')<Article>());
export const newsShareSuccessAction = signal('NEWS_SHARE_SUCCESS');
export const newsShareErrorAction = signal('NEWS_SHARE_ERROR');

export const newsInfolinkPressRequestAction = queued(
  action('NEWS_INFOLINK_PRESS_REQUEST', 'info_link_data')<
    Article & {link_id: number; action: 'view' | 'click'}
  >(),
);
export const newsInfolinkPressSuccessAction = signal('NEWS_INFOLINK_PRESS_SUCCESS');
export const newsInfolinkPressErrorAction = signal('NEWS_INFOLINK_PRESS_ERROR');

export const newsSuggestRequestAction = action('NEWS_SUGGEST_REQUEST', 'suggest_data')<{
  email: string;
  /** The title of the article that it is similar to. */
  name: string | null;
  link: string;
}>();
export const newsSuggestSuccessAction = signal('NEWS_SUGGEST_SUCCESS');
export const newsSuggestErrorAction = signal('NEWS_SUGGEST_ERROR');

export const newsGetOfflineRequestAction = action('NEWS_GET_OFFLINE_REQUEST', 'articles_data')<{
  article_ids: number[];
  images?: boolean;
}>();
export const newsGetOfflineSuccessAction = action(
  'NEWS_GET_OFFLINE_SUCCESS',
  'get_offline_payload',
)<Nothing>();
export const newsGetOfflineErrorAction = signal('NEWS_GET_OFFLINE_ERROR');

export const newsAdvertRequestAction = action('NEWS_ADVERT_REQUEST', 'advert_data')<{
  place_id: number | string;
  action?: 'view' | 'click';
}>();
export const newsAdvertSuccessAction = signal('NEWS_ADVERT_SUCCESS');
export const newsAdvertErrorAction = signal('NEWS_ADVERT_ERROR');

export const newsLatestRequestAction = signal('NEWS_LATEST_REQUEST');
export const newsLatestSuccessAction = action('NEWS_LATEST_SUCCESS', 'latest_payload')<LatestNews>();
export const newsLatestErrorAction = signal('NEWS_LATEST_ERROR');

export const newsAllRequestAction = signal('NEWS_ALL_REQUEST');
/**
 * Its lists take the place of the whole `list_payload`: a rubric missing here is missing in the
 * state afterwards.
 */
export const newsAllSuccessAction = action('NEWS_ALL_SUCCESS', 'all_news')<NewsLists>();
export const newsAllErrorAction = signal('NEWS_ALL_ERROR');

export const newsByCoinRequestAction = action('NEWS_BY_COIN_REQUEST', 'news_by_coin_data')<{
  coin_id: number;
  page?: number;
}>();
/**
 * `updatedList` is stored as it is, so it must also contain the coins loaded earlier. `coin_id`
 * isn't read by the success handler.
 */
export const newsByCoinSuccessAction = action('NEWS_BY_COIN_SUCCESS', 'by_coin_list_data')<{
  coin_id: number;
  updatedList: NewsLists;
}>();
export const newsByCoinErrorAction = signal('NEWS_BY_COIN_ERROR');

export const complaintSendRequestAction = action('COMPLAINT_SEND_REQUEST', 'complaint_send_data')<{
  articleId: number;
  reason: string;
  message?: string;
}>();
export const complaintSendSuccessAction = signal('COMPLAINT_SEND_SUCCESS');
export const complaintSendErrorAction = signal('COMPLAINT_SEND_ERROR');

/**
 * The type strings begin with `NEWS_ADS`, without the `Get` of the creators' names, and so do the
 * keys of the handlers.
 */
export const newsGetAdsRequestAction = signal('NEWS_ADS_REQUEST');
export const newsGetAdsSuccessAction = action('NEWS_ADS_SUCCESS', 'ads_payload')<AdList>();
export const newsGetAdsErrorAction = signal('NEWS_ADS_ERROR');

/**
 * `NewsState` is declared further down and derived from the initial state. That works because
 * types have no order at run time.
 */
export const newsReducerSetParam = action('NEWS_REDUCER_SET_PARAM', 'reducer_params')<Param<NewsState>>();
/**
 * The portfolio reducer handles the same type string, so in a shared store one dispatch resets
 * both slices.
 */
export const newsPurge = signal('PURGE');

const initialState = {
  ...idle('sources'),
  sources_payload: {} as NewsSources,
  /** The keys of the lists that are loading; a key can stand twice. */
  list_fetching: [] as number[],
  list_payload: {} as NewsLists,
  /** The keys of the lists whose last request failed. */
  list_error: [] as number[],
  ...idle('custom_feed'),
  custom_feed_list: {} as NewsPage | Nothing,
  ...idle('search'),
  search_payload: {} as NewsPage | Nothing,
  ...idle('bookmark'),
  ...idle('get_single'),
  get_single_payload: {} as Nothing,
  ...idle('get_similar'),
  /** By article id. */
  get_similar_payload: {} as Record<number, NewsItem[]>,
  ...idle('send_stat'),
  ...idle('share'),
  ...idle('info_link'),
  ...idle('suggest'),
  ...idle('get_offline'),
  get_offline_payload: {} as Nothing,
  ...idle('advert'),
  ...idle('latest'),
  latest_payload: {} as LatestNews,
  ...idle('news_all'),
  ...idle('news_by_coin'),
  /** By coin id. */
  news_by_coin_payload: {} as NewsLists,
  ...idle('complaint_send'),
  ...idle('ads'),
  ads_payload: {} as AdList,
};
/**
 * Derived from the initial value, which is why empty arrays and objects there are cast: without
 * the cast their types would say nothing about later contents.
 */
export type NewsState = typeof initialState;

/**
 * Takes out all copies of the key, not just the first: `without([5, 5, 7], 5)` gives `[7]`. The
 * result is a new array even when the key wasn't there.
 */
const without = (keys: number[], key: number) => keys.filter(other => other !== key);

/**
 * Handler sets that are partly overridden below get a name, so that the override can still call
 * the supplied handler. The others are spread directly.
 */
const kind = requestKind<NewsState>();
const single = kind(newsGetSingleSuccessAction, 'get_single');
const similar = kind(newsGetSimilarSuccessAction, 'get_similar');
const customFeed = kind(newsCustomFeedSuccessAction, 'custom_feed');
const all = kind(newsAllSuccessAction, 'news_all');
/**
 * Takes the bare type prefix instead of the success action. The payload here wraps the map
 * together with the coin id, and the success handler below unpacks it.
 */
const byCoin = kind('NEWS_BY_COIN', 'news_by_coin');

/**
 * `any[]` is needed for the parameters: with `unknown[]`, creators that take a specific payload
 * wouldn't satisfy the constraint under strict function types.
 */
type Of<Creator extends (...args: any[]) => unknown> = ReturnType<Creator>;

/**
 * Order matters in this object: a later key wins, so each spread set must stand before the
 * handlers that override it. Moved below them, it would silently bring the supplied handler back.
 */
export const NewsReducer = reducer(initialState, {
  ...kind(newsSourcesSuccessAction, 'sources'),

  // Several lists load at once, so their flags are lists of keys.
  NEWS_LIST_REQUEST: (state, {list_data: {rubric}}: Of<typeof newsListRequestAction>) => ({
    ...state,
    list_fetching: [...state.list_fetching, rubric],
    list_error: without(state.list_error, rubric),
  }),
  // One answer ends all requests of its rubric: after two requests for 5, `list_fetching` is `[5,
  // 5]`, and the first success leaves `[]`. The failure mark goes too, in case an error came
  // between request and answer.
  NEWS_LIST_SUCCESS: (state, {rubric_list_data}: Of<typeof newsListSuccessAction>) => ({
    ...state,
    list_fetching: without(state.list_fetching, rubric_list_data.rubric),
    list_error: without(state.list_error, rubric_list_data.rubric),
    list_payload: rubric_list_data.updatedList,
  }),
  // A key enters `list_error` once at most: failures of 5, 5 and 6 give `[5, 6]`. `list_payload`
  // stays, so pages loaded earlier remain readable after a failure.
  NEWS_LIST_ERROR: (state, {list_error_data: {rubric}}: Of<typeof newsListErrorAction>) => ({
    ...state,
    list_fetching: without(state.list_fetching, rubric),
    list_error: state.list_error.includes(rubric) ? state.list_error : [...state.list_error, rubric],
  }),
  // Empties the lists but not the key arrays: a request under way still counts as loading, and its
  // answer is stored as usual.
  NEWS_LIST_RESET_DATA: state => ({...state, list_payload: {}}),
  ...all,
  // The supplied handler settles the `news_all` flags first, then the lists are replaced.
  // `list_fetching` and `list_error` are left alone, since they belong to requests for single
  // rubrics.
  NEWS_ALL_SUCCESS: (state, success: Of<typeof newsAllSuccessAction>) => ({
    ...all.NEWS_ALL_SUCCESS(state, success),
    list_payload: success.all_news,
  }),

  ...customFeed,
  // Copies the page into the field that the state declares for it; the flags come from the
  // supplied handler.
  NEWS_CUSTOM_FEED_SUCCESS: (state, success: Of<typeof newsCustomFeedSuccessAction>) => ({
    ...customFeed.NEWS_CUSTOM_FEED_SUCCESS(state, success),
    custom_feed_list: success.custom_feed_payload,
  }),
  ...kind(newsSearchSuccessAction, 'search'),
  ...byCoin,
  // Replaces the map instead of merging it, so the result is right only when the sender has laid
  // the new page over the current map.
  NEWS_BY_COIN_SUCCESS: (state, success: Of<typeof newsByCoinSuccessAction>) => ({
    ...byCoin.NEWS_BY_COIN_SUCCESS(state, success),
    news_by_coin_payload: success.by_coin_list_data.updatedList,
  }),

  ...single,
  // Drops the previous article's result as soon as another is requested, so it can't be taken for
  // the answer to the new request.
  NEWS_GET_SINGLE_REQUEST: (state, request) => ({
    ...single.NEWS_GET_SINGLE_REQUEST(state, request),
    get_single_payload: {},
  }),
  ...similar,
  // Merges by article id: with 10 stored, an answer for 12 leaves both, while another answer for
  // 10 replaces its array. The merge reads `state`, not the supplied handler's result, and must
  // come after that spread to win.
  NEWS_GET_SIMILAR_SUCCESS: (state, success: Of<typeof newsGetSimilarSuccessAction>) => ({
    ...similar.NEWS_GET_SIMILAR_SUCCESS(state, success),
    get_similar_payload: {...state.get_similar_payload, ...success.get_similar_payload},
  }),

  ...kind(newsBookmarkSuccessAction, 'bookmark'),
  ...kind(newsSendStatSuccessAction, 'send_stat'),
  ...kind(newsShareSuccessAction, 'share'),
  ...kind(newsInfolinkPressSuccessAction, 'info_link'),
  ...kind(newsSuggestSuccessAction, 'suggest'),
  ...kind(newsGetOfflineSuccessAction, 'get_offline'),
  ...kind(newsAdvertSuccessAction, 'advert'),
  ...kind(newsLatestSuccessAction, 'latest'),
  ...kind(complaintSendSuccessAction, 'complaint_send'),
  ...kind(newsGetAdsSuccessAction, 'ads'),

  NEWS_REDUCER_SET_PARAM: setParam<NewsState>(),
  // The copy gives the state a new identity, but nested objects and arrays are shared with
  // `initialState`. Changing them in place would spoil later resets.
  PURGE: () => ({...initialState}),
});
