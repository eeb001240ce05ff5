/*
 * Checks how answers are merged into what the store holds of posts, search results, comments and
 * reactions. The functions under test return new state or partial changes and dispatch nothing, so
 * the store only lends its starting state. Where a test needs several steps, it lays each result
 * over the state before and passes that on. Titles and texts of 'held' and 'new' tell which copy
 * of a record has survived a merge.
 */
import {store} from '#/store/store';
import type {CommentItem, ReactionSummary} from '#/types/comments';
import type {ApiPost} from '#/types/selvar';
import {afterReaction, withPostMarks, withReactions, type Selvar} from './postMarks';
import {withOwnComment, withPostComments, withPosts, withResults} from './postPages';

const post = (id: number, more: Partial<ApiPost> = {}) =>
  ({id, title: 'new', reactions: {}, numComments: 0, ...more}) as ApiPost;
/**
 * Both ends are included: posts(19, 38) makes 20 posts.
 */
const posts = (from: number, to: number, title = 'new') =>
  Array.from({length: to - from + 1}, (_, index) => post(from + index, {title}));
const comment = (id: number, text = 'new') => ({id, text, reactions: {like: id}}) as unknown as CommentItem;
const empty = store.getState().selvar;
/**
 * Lays partial changes over a state, so that the next step sees them.
 */
const after = (state: Selvar, changes: Partial<Selvar>): Selvar => ({...state, ...changes});

const held = {posts: posts(1, 20, 'held'), page: 1, more: true};

// Posts 19 and 20 are in both lists, so page 2 adds 18 to the 20 held and makes 38, while page 1
// leaves only its own 20.
test.each([
  ['another page is added, and posts held already keep their place', 2, posts(19, 38), 38, 2],
  ['a page without a number is the next one', undefined, posts(21, 22), 22, 2],
  ['page 1 takes the place of the list', 1, posts(19, 38), 20, 1],
])('%s', (_, page, added, length, newPage) => {
  const merged = withPosts(held, {posts: added, more: false, clientReactions: {}}, page);
  expect(merged).toMatchObject({page: newPage, more: false});
  expect(merged).not.toHaveProperty('clientReactions');
  expect(merged.posts).toHaveLength(length);
  // Post 19 is held in every case; its title shows whether the held copy stayed or page 1 replaced
  // it.
  expect(merged.posts!.find(({id}) => id === 19)?.title).toBe(page === 1 ? 'new' : 'held');
});

test('search results merge alike, and answers without a list bring nothing', () => {
  // Page 3 is held and none is asked for, so the answer counts as page 4.
  const found = {items: [{id: 1}, {id: 2}], page: 3, more: true};
  expect(withResults(found, {items: [{id: 2}, {id: 3}], more: false})).toEqual({
    items: [{id: 1}, {id: 2}, {id: 3}],
    page: 4,
    more: false,
  });
  // Null gets past default values, which only stand in for undefined, so each list has to be
  // checked itself.
  const nothing = {posts: null, items: null, comments: null, clientReactions: null} as never;
  expect(withPosts({}, nothing)).toMatchObject({posts: [], page: 1});
  expect(withResults({}, nothing)).toMatchObject({items: [], page: 1});
  expect(withPostComments({}, {post_id: 4}, nothing)[4]).toMatchObject({items: [], total: 0});
});

test('a page that comes after its list has begun anew leaves no gap', () => {
  // Page 1 is held, so page 3 would leave out page 2. The same object comes back, not a copy.
  expect(withPosts(held, {posts: posts(41, 60)}, 3)).toBe(held);
  expect(withResults({}, {items: [{id: 1}]}, 2)).toEqual({});
});

test('a new page leaves the reactions given on earlier pages alone', () => {
  const first = after(empty, withPostMarks(empty, [post(1, {reactions: {like: 3}})]));
  const liked = after(first, afterReaction(first, 'post', {id: 1, code: 'like', action: 1}));
  // The 7 already counts a like, so the user's own isn't added again.
  const second = withPostMarks(liked, [post(2, {reactions: {like: 7}})], {2: 'like'});
  expect(second).toMatchObject({
    selvar_reactions_by_post: {1: {like: 4}, 2: {like: 7}},
    selvar_user_post_reactions: {1: 'like', 2: 'like'},
  });
  // Compared by identity: an entry that stayed equal must remain the same record.
  expect(second.selvar_reactions_by_post![1]).toBe(liked.selvar_reactions_by_post[1]);
});

test.each<[string, ReactionSummary, ReactionSummary]>([
  ['is added when the server has not counted it', {like: 3}, {like: 3, fire: 1}],
  ['is not added to a count, even of 0', {like: 3, fire: 0}, {like: 3, fire: 0}],
])("the user's own reaction %s", (_, reactions, counts) => {
  // Only a code missing from the counts is completed with 1; a 0 is an answer too.
  const {selvar_reactions_by_post} = withPostMarks(empty, [post(1, {reactions})], {1: 'fire'});
  expect(selvar_reactions_by_post).toEqual({1: counts});
});

test.each<[string, ReactionSummary, string | null, string, 1 | -1, ReactionSummary]>([
  ['a first reaction', {like: 3}, null, 'fire', 1, {like: 3, fire: 1}],
  ['another reaction', {like: 3, fire: 1}, 'like', 'fire', 1, {like: 2, fire: 2}],
  ['the same one once more', {like: 3}, 'like', 'like', 1, {like: 3}],
  ['one taken back', {like: 3, fire: 1}, 'like', 'like', -1, {like: 2, fire: 1}],
  ['one taken back twice', {like: 3}, null, 'like', -1, {like: 3}],
  ['one taken back that was not counted', {like: 0}, 'like', 'like', -1, {like: 0}],
])('the counts after %s', (_, counts, own, code, action, result) => {
  // The user's earlier reaction is stored first, because the new counts depend on it: from 'like'
  // to 'fire', 3 and 1 become 2 and 2.
  const before = after(empty, withReactions(empty, 'comment', {1: counts}, {1: own}));
  expect(afterReaction(before, 'comment', {id: 1, code, action})).toEqual({
    selvar_reactions_by_comments: {1: result},
    selvar_user_comment_reactions: {1: action === 1 ? code : null},
  });
});

test('a list counts the comments of a post that has none yet, and no others', () => {
  const counted = (state: Selvar, numComments: number) =>
    after(state, withPostMarks(state, [post(1, {numComments})]));
  // Each count goes into the state left by the one before: null and 0 both give 0, 5 replaces that
  // 0, and 7 no longer changes the 5.
  const state = [null!, 0, 5, 7].reduce(counted, empty);
  expect(state.selvar_comments_count_by_post).toEqual({1: 5});
});

test("comments are gathered by post; the user's own change counts, but is no page", () => {
  const first = {comments: [comment(1, 'held'), comment(2)], more: true, total: 9};
  let all = withPostComments({}, {post_id: 4, page: 1}, first);
  // Comment 1 comes again and keeps its held text; only comment 3 is added.
  all = withPostComments(all, {post_id: 4, page: 2}, {comments: [comment(1), comment(3)], total: 9});
  expect(all[4]).toMatchObject({items: [{id: 1, text: 'held'}, {id: 2}, {id: 3}], page: 2, total: 9});

  // The inner call adds comment 8 and raises the total from 9 to 10. The outer one replaces
  // comment 1 in its place, so the total stays, and so does page 2.
  all = withOwnComment(withOwnComment(all, 4, comment(8)), 4, comment(1, 'edited'));
  expect(all[4]).toMatchObject({
    items: [{id: 1, text: 'edited'}, {id: 2}, {id: 3}, {id: 8}],
    page: 2,
    total: 10,
  });
});
