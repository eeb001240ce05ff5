/*
 * Feeds pages of posts, comments and search results to the cache functions and checks both of
 * their results: the merged list that they return, and the reactions and comment counts that they
 * leave in the selvar slice. Later calls build on what earlier ones stored, so the order within a
 * test matters.
 */
import {selvarReducerSetParam} from '#/store/slices/selvar';
import {store} from '#/store/store';
import type {ApiPost, SelvarCommentPage} from '#/types/selvar';
import {updateCommentCache, updatePostCache, updateSearchCache, updateSelvarReactions} from './postCaches';

const selvar = () => store.getState().selvar;
const post = (id: number, reactions = {}, numComments = 0) => ({id, reactions, numComments}) as ApiPost;

// The store outlives a test, so what one test noted of post 1 would otherwise count in the next.
beforeEach(() => {
  for (const key of [
    'selvar_user_post_reactions',
    'selvar_reactions_by_post',
    'selvar_comments_count_by_post',
  ] as const) {
    store.dispatch(selvarReducerSetParam({key, value: {}}));
  }
});

test('a further page adds its own posts, and what was known of earlier ones stays', () => {
  const first = updatePostCache({
    page: 1,
    current: {posts: [post(9)]},
    incoming: {posts: [post(1, {like: 2}, 4)], clientReactions: {1: 'like'}},
  });
  // Without a page number the page goes up by one, from 1 to 2. Post 1 comes again with 0
  // comments, yet its count stays 4.
  const both = updatePostCache({current: first, incoming: {posts: [post(1, {like: 2}), post(2, {}, 1)]}});
  expect(both).toMatchObject({posts: [{id: 1}, {id: 2}], page: 2});
  expect(selvar().selvar_user_post_reactions).toEqual({1: 'like'});
  expect(selvar().selvar_comments_count_by_post).toEqual({1: 4, 2: 1});
});

test("the user's own reaction counts even where the server has not counted it yet", () => {
  updatePostCache({page: 1, current: {}, incoming: {posts: [post(1)], clientReactions: {1: 'fire'}}});
  expect(selvar().selvar_reactions_by_post[1]).toEqual({fire: 1});
});

// Post 1 starts with two likes, one of them the user's own. Changing to fire gives 2 - 1 = 1 like
// and 1 fire; taking the like back leaves 1.
test.each([
  ['another reaction takes the place of the first', {code: 'fire', remove: false}, {like: 1, fire: 1}],
  ['a reaction is taken back', {code: 'like', remove: true}, {like: 1}],
])('%s', (_, change, expected) => {
  updatePostCache({
    page: 1,
    current: {},
    incoming: {posts: [post(1, {like: 2})], clientReactions: {1: 'like'}},
  });
  expect(updateSelvarReactions({id: 1, ...change})[1]).toEqual(expected);
});

test('comments of a post grow by pages without doubles; its count is the total of the server', () => {
  const comments = (...ids: number[]) => ids.map(id => ({id})) as SelvarCommentPage['comments'];
  const requestParams = {post_id: 5};
  const first = updateCommentCache({
    current: {},
    incoming: {comments: comments(1, 2), total: 7},
    requestParams: {...requestParams, page: 1},
  });
  // Comment 2 is on both pages and is kept once. This answer has no total, so the count becomes 3,
  // as many as are held.
  const both = updateCommentCache({current: first, incoming: {comments: comments(2, 3)}, requestParams});
  expect(both[5]).toMatchObject({items: [{id: 1}, {id: 2}, {id: 3}], page: 2});
  expect(selvar().selvar_comments_count_by_post[5]).toBe(3);
});

test('a new search takes the place of the old results', () => {
  const current = {items: [{id: 1}], page: 3};
  expect(updateSearchCache({page: 1, current, incoming: {items: [{id: 2}]}})).toEqual({
    items: [{id: 2}],
    page: 1,
  });
  // A further page is merged instead: result 1 isn't doubled, and page 3 becomes 4.
  expect(updateSearchCache({current, incoming: {items: [{id: 1}, {id: 2}]}})).toMatchObject({
    items: [{id: 1}, {id: 2}],
    page: 4,
  });
});
