/*
 * Covers the handlers that the selvar slice adds to its generated ones: a search that reports
 * null, drafts that are emptied and the reset at sign-out. Each test folds a sequence of actions
 * over the initial state and looks at the fields left at the end.
 */
import {AppConstants} from '#/constants/AppConstants';
import type {ApiPost} from '#/types/selvar';
import {logoutResetInteractionsCache} from './interactions';
import {
  selvarBookmarksSuccessAction,
  selvarDraftCreateErrorAction,
  selvarDraftCreateRequestAction,
  selvarDraftCreateSuccessAction,
  selvarPostListRequestAction,
  selvarPostListSuccessAction,
  SelvarReducer,
  selvarReducerSetParam,
  selvarSetSearchParams,
} from './selvar';

/**
 * Starting `reduce` from undefined makes the first action meet the reducer's initial state.
 */
const after = (...actions: {type: string}[]) => actions.reduce(SelvarReducer, undefined)!;
const posts = {posts: [{id: 7} as ApiPost], page: 1, more: false};

test('a search leaves the list of all posts as it was', () => {
  const state = after(
    selvarPostListSuccessAction(posts),
    selvarPostListRequestAction({query: 'eth', isSearch: true}),
    selvarPostListSuccessAction(null),
  );
  // The null falls back to the stored posts, yet still lowers the flag that the search raised.
  expect(state).toMatchObject({selvar_post_list_payload: posts, selvar_post_list_fetching: false});
});

test.each([
  ['asked for', selvarDraftCreateRequestAction({title: 'Next'})],
  ['refused', selvarDraftCreateErrorAction()],
])('the id of the last draft is gone when another is %s', (_, action) => {
  // Id 42 has to be stored first, as a fresh state holds an empty record anyway.
  expect(after(selvarDraftCreateSuccessAction({id: 42}), action).selvar_draft_create_payload).toEqual({});
});

test('the next user sees nothing of the one who signed out', () => {
  const state = after(
    selvarBookmarksSuccessAction(posts),
    selvarReducerSetParam({key: 'user_subscriptions', value: {authors: [3], hashtags: [4]}}),
    selvarReducerSetParam({key: 'selvar_user_post_reactions', value: {7: 'like'}}),
    selvarReducerSetParam({key: 'selvar_reactions_by_post', value: {7: {like: 2}}}),
    selvarSetSearchParams({...AppConstants.selvarSearchParams, specs: [5]}),
    logoutResetInteractionsCache(),
  );
  expect(state.selvar_bookmarks_payload).toEqual({});
  expect(state.user_subscriptions).toEqual({authors: [], hashtags: []});
  expect(state.selvar_user_post_reactions).toEqual({});
  expect(state.search_params).toEqual(AppConstants.selvarSearchParams);
  // Counts per post don't belong to the user, so the 2 likes stay while the user's own reaction is
  // dropped.
  expect(state.selvar_reactions_by_post).toEqual({7: {like: 2}});
});
