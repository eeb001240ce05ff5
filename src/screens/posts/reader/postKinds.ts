/*
 * Holds, for each kind of tagged posts, what a shared paged list needs: where its posts are held,
 * how a page is asked for and how the list is emptied. A screen looks up its kind once and needs
 * no further branches.
 */
import type {Action} from 'redux';
import {
  selvarHashtagPostsRequestAction,
  selvarHashtagPostsSuccessAction,
  selvarReducerSetParam,
  selvarTickerPostsRequestAction,
  type PostList,
} from '#/store/slices/selvar';
import type {RootState} from '#/store/store';

type Kind = {
  /** The screen's name in the analytics. */
  screen: string;
  sign: string;
  held: (state: RootState) => PostList;
  ask: (id: number, page: number) => Action;
  empty: () => Action;
};

/**
 * Used for reading, asking and emptying alike. If one of them named another key, the list would
 * watch a place that the others don't touch.
 */
const reducer = 'selvar_ticker_posts_payload';

/** Everything that differs between the posts of a hashtag and of a coin. */
export const postKinds: Record<'hashtags' | 'tickers', Kind> = {
  hashtags: {
    screen: 'Selvar Hashtag Posts',
    sign: '#',
    held: ({selvar}) => selvar.selvar_hashtag_posts_payload,
    ask: (hashtag_id, page) => selvarHashtagPostsRequestAction({hashtag_id, page}),
    // Emptied through the success action with an empty answer, whereas coins set their key
    // directly.
    empty: () => selvarHashtagPostsSuccessAction({}),
  },
  tickers: {
    screen: 'Selvar Ticker Posts',
    sign: '$',
    held: ({selvar}) => selvar[reducer],
    ask: (ticker_id, page) => selvarTickerPostsRequestAction({ticker_id, page, reducer}),
    empty: () => selvarReducerSetParam({key: reducer, value: {}}),
  },
};
