/*
 * Runs the cache functions against the real store and checks two results: the merged list they
 * return, and the reaction and comment-count records they leave in the `selvar` slice. The lists
 * themselves are passed in as `current` and come back as return values, so the tests carry them
 * from call to call by hand. Titles and texts of 'held' and 'new' show which copy of an item
 * survived a merge. The store outlives a single test, so the records are emptied before each one.
 */
import {selvarReducerSetParam} from '#/store/slices/selvar';
import {store} from '#/store/store';
import type {CommentItem, ReactionSummary} from '#/types/comments';
import type {ApiPost} from '#/types/selvar';
import {
  updateCommentCache,
  updateCommentsCount,
  updatePostCache,
  updatePostReactionsCache,
  updateSearchCache,
  updateSelvarReactions,
} from './postCaches';

/**
 * The cast hides the fields left out here; `more` is spread last, so that a test can replace any
 * default.
 */
const post = (id: number, more: Partial<ApiPost> = {}) =>
  ({id, title: 'new', reactions: {}, numComments: 0, ...more}) as ApiPost;
/**
 * Both ends are included: `posts(19, 38)` makes 20 posts.
 */
const posts = (from: number, to: number, title = 'new') =>
  Array.from({length: to - from + 1}, (_, index) => post(from + index, {title}));
/**
 * The count of likes equals the id, so a count found in the store can be traced to its comment.
 */
const comment = (id: number, text = 'new') => ({id, text, reactions: {like: id}}) as unknown as CommentItem;
const selvar = () => store.getState().selvar;

// Several tests compare a whole record. Without this, the counts of post 2 from one test would
// still be there when the next expects post 1 alone.
beforeEach(() => {
  for (const key of [
    'selvar_reactions_by_post',
    'selvar_user_post_reactions',
    'selvar_reactions_by_comments',
    'selvar_user_comment_reactions',
    'selvar_comments_count_by_post',
  ] as const) {
    store.dispatch(selvarReducerSetParam({key, value: {}}));
  }
});

const current = {posts: posts(1, 20, 'held'), page: 1, more: true};

// Posts 1 to 20 and 19 to 38 are 40 together, and 19 and 20 come twice, which leaves 38. Without a
// number the page is 1 + 1 = 2. Page 1 keeps only the 20 that came.
test.each([
  ['another page is added, and posts held already keep their place', 2, posts(19, 38), 38, 2],
  ['a page without a number is the next one', undefined, posts(21, 22), 22, 2],
  ['page 1 takes the place of the list', 1, posts(19, 38), 20, 1],
])('%s', (_, page, added, length, newPage) => {
  const merged = updatePostCache({page, current, incoming: {posts: added, more: false}});
  expect(merged).toMatchObject({page: newPage, more: false});
  expect(merged.posts).toHaveLength(length);
  expect(merged.posts.find(({id}) => id === 19)?.title).toBe(page === 1 ? 'new' : 'held');
});

test('search results merge alike, and answers without a list change nothing', () => {
  const held = {items: [{id: 1}, {id: 2}], page: 3, more: true};
  const incoming = {items: [{id: 2}, {id: 3}], more: false};
  expect(updateSearchCache({current: held, incoming})).toEqual({
    items: [{id: 1}, {id: 2}, {id: 3}],
    page: 4,
    more: false,
  });
  expect(updateSearchCache({current: {}, incoming: {}})).toEqual({items: [], page: 1});
  // A default parameter replaces undefined but not null, so null lists and null reactions are
  // tried separately from missing ones.
  const nothing = {posts: null, items: null, comments: null, clientReactions: null} as never;
  for (const incoming of [{}, nothing]) {
    expect(updatePostCache({current: {}, incoming})).toMatchObject({posts: [], page: 1});
    expect(updateCommentCache({current: {}, incoming, requestParams: {post_id: 4}})).toMatchObject({
      4: {items: [], total: 0},
    });
  }
});

test('a new page leaves the reactions given on earlier pages alone', () => {
  updatePostCache({page: 1, current: {}, incoming: {posts: [post(1, {reactions: {like: 3}})]}});
  updatePostReactionsCache({postReactions: {1: {like: 4}}, clientReactions: {1: 'like'}});
  // This list still says 3 likes while the store says 4. Only the counts of incoming posts are
  // written, so the older 3 must not come back with page 2.
  const held = {posts: [post(1, {reactions: {like: 3}})], page: 1};
  const incoming = {posts: [post(2, {reactions: {like: 7}})], clientReactions: {2: 'like'}};
  expect(updatePostCache({page: 2, current: held, incoming})).not.toHaveProperty('clientReactions');
  expect(selvar().selvar_reactions_by_post).toEqual({1: {like: 4}, 2: {like: 7}});
  expect(selvar().selvar_user_post_reactions).toEqual({1: 'like', 2: 'like'});
});

// The user's reaction is filled in only where its code has no count at all: a 0 is a count from
// the server and stays 0.
test.each<[string, ReactionSummary, ReactionSummary]>([
  ['is added when the server has not counted it', {like: 3}, {like: 3, fire: 1}],
  ['is not added to a count, even of 0', {like: 3, fire: 0}, {like: 3, fire: 0}],
])("the user's own reaction %s", (_, reactions, counts) => {
  updatePostCache({current: {}, incoming: {posts: [post(1, {reactions})], clientReactions: {1: 'fire'}}});
  expect(selvar().selvar_reactions_by_post).toEqual({1: counts});
});

// Each row gives the counts, the user's stored reaction, the code now chosen, whether it is taken
// back, and the counts expected. Changing from like to fire moves one from the first count to the
// second; a count of 0 does not fall below 0.
test.each<[string, ReactionSummary, string | null, string, boolean, ReactionSummary]>([
  ['a first reaction', {like: 3}, null, 'fire', false, {like: 3, fire: 1}],
  ['another reaction', {like: 3, fire: 1}, 'like', 'fire', false, {like: 2, fire: 2}],
  ['one taken back', {like: 3, fire: 1}, 'like', 'like', true, {like: 2, fire: 1}],
  ['one taken back that was not counted', {like: 0}, 'like', 'like', true, {like: 0}],
])('the counts after %s', (_, counts, own, code, remove, result) => {
  for (const comment of [false, true]) {
    const [countsKey, ownKey] = comment
      ? (['selvar_reactions_by_comments', 'selvar_user_comment_reactions'] as const)
      : (['selvar_reactions_by_post', 'selvar_user_post_reactions'] as const);
    store.dispatch(selvarReducerSetParam({key: countsKey, value: {1: counts}}));
    store.dispatch(selvarReducerSetParam({key: ownKey, value: {1: own}}));
    expect(updateSelvarReactions({id: 1, code, remove, comment})).toEqual({1: result});
    // The new counts are only returned: the store must still hold the old ones.
    expect(selvar()[countsKey]).toEqual({1: counts});
  }
});

test("lists count a post's comments until its own comments have been counted", () => {
  const count = () => selvar().selvar_comments_count_by_post[1];
  // A count of 0 gives way to the 5 of a later list, but 5 does not give way to 7. Only the count
  // taken from the comments themselves replaces it.
  updateCommentsCount({posts: [post(1, {numComments: 0})]});
  updateCommentsCount({posts: [post(1, {numComments: 5})]});
  updateCommentsCount({posts: [post(1, {numComments: 7})]});
  expect(count()).toBe(5);
  updateCommentsCount({comments: {post_id: 1, count: 12}});
  expect(count()).toBe(12);
});

test("comments are gathered by post; the server's total is the count", () => {
  const first = {comments: [comment(1, 'held'), comment(2)], more: true, total: 9};
  let held = updateCommentCache({current: {}, incoming: first, requestParams: {post_id: 4, page: 1}});
  held = updateCommentCache({
    current: held,
    incoming: {comments: [comment(1), comment(3)], more: false, total: 9, clientReactions: {3: 'fire'}},
    requestParams: {post_id: 4, page: 2},
  });
  expect(held[4]).toMatchObject({
    items: [{id: 1, text: 'held'}, {id: 2}, {id: 3}],
    comments: [],
    page: 2,
    more: false,
  });
  // Three comments are held, yet the count is 9, because the server's total goes before the length
  // of the list.
  expect(selvar().selvar_comments_count_by_post[4]).toBe(9);
  expect(selvar().selvar_reactions_by_comments[3]).toEqual({like: 3, fire: 1});

  // One comment without a total, as when the user has just written it: 9 known, and the list grows
  // from 3 to 4, which makes 10.
  const added = updateCommentCache({
    current: held,
    incoming: {comments: [comment(8)]},
    requestParams: {post_id: 4},
  });
  expect(added[4].items!.at(-1)!.id).toBe(8);
  expect(selvar().selvar_comments_count_by_post[4]).toBe(10);
});
