/*
 * Checks how pages, edits, deletions and reactions change the held comments, on plain values
 * without a store or a server. Small builders make comments and pages with few fields, and many
 * results are compared by their ids, where order and duplicates show. Where nothing may change,
 * the test asks for the very same object.
 */
import type {CommentItem, CommentPage, ReactionChange, UserCommentPage} from '#/types/comments';
import {soundComments} from '../checks/soundComments';
import {
  afterReaction,
  moderatedCounts,
  withComments,
  withEdit,
  withNewComment,
  withUserComments,
} from './commentLists';

const comment = (id: number, content = '') => ({id, content}) as CommentItem;
const page = (number: number, ...items: CommentItem[]) =>
  ({page: number, items, more: true}) as CommentPage & UserCommentPage;
const idsOf = ({items}: {items: CommentItem[]}) => items.map(({id}) => id);

test('a first page replaces the held comments, a later one joins them with the newer version', () => {
  const held = {7: page(1, comment(5, 'old'), comment(4))};
  expect(idsOf(withComments(held, 7, page(1, comment(9), comment(9)))[7])).toEqual([9]);
  // Comment 5 is in both pages, as when new comments push the list down between two requests. It
  // keeps its first place and takes the later content: 5, 4 and 5, 3 become 5, 4, 3.
  const joined = withComments(held, 7, page(2, comment(5, 'new'), comment(3)))[7];
  expect(idsOf(joined)).toEqual([5, 4, 3]);
  expect(joined.items[0].content).toBe('new');
});

test('a page that comes after the list has begun anew leaves no gap', () => {
  const held = {7: page(1, comment(9))};
  // After page 1, page 3 would hide that page 2 is missing, so the cache comes back as it was.
  expect(withComments(held, 7, page(3, comment(2)))).toBe(held);
});

test('an accepted comment is the newest, also of an article whose newest were never asked for', () => {
  const held = {7: {...page(2, comment(5)), total: 4}};
  expect(withNewComment(held, 7, comment(9))[7]).toMatchObject({
    items: [{id: 9}, {id: 5}],
    total: 5,
    page: 2,
  });
  expect(withNewComment({}, 7, comment(9))).toEqual({7: {items: [comment(9)]}});
});

test('a deleted comment keeps its place without its text, which its answers no longer quote', () => {
  const change = {action: 'delete', article_id: 7, comment_id: 5} as const;
  const answer = {...comment(4, 'other'), toComment: comment(5, 'text')};
  const {items} = withEdit({7: page(1, comment(5, 'text'), answer)}, change)[7];
  // `edited` is set on the comment itself, while the quote takes just the content and `deleted`.
  expect(items).toEqual([
    {id: 5, content: '', deleted: true, edited: false},
    {...answer, toComment: {id: 5, content: '', deleted: true}},
  ]);
});

test('comments without an author, or that quote one, can be drawn like others', () => {
  const author = {id: 3, nickname: 'Cleo'};
  const odd = [
    null,
    {id: 1, author: null},
    {id: 2, author, toComment: {id: 1}},
    {id: 3, author, toComment: null},
  ];
  const nobody = {id: 0, nickname: '', deleted: true};
  expect(soundComments(odd as CommentItem[])).toEqual([
    {id: 1, author: nobody},
    {id: 2, author, toComment: {id: 1, author: nobody}},
    {id: 3, author, toComment: null},
  ]);
});

test("a first page that comes again adds a user's new comments at the end, and the place in the list stays", () => {
  const held = page(3, comment(3, 'old'), comment(2), comment(1));
  // Page 1 comes again while page 3 is held: 4 goes to the end, the held version of 3 stays, and
  // `page` and `more` remain those of the reading so far.
  const fresh = withUserComments(held, {...page(1, comment(4), comment(3, 'edited')), more: false});
  expect(idsOf(fresh)).toEqual([3, 2, 1, 4]);
  expect(fresh).toMatchObject({page: 3, more: true});
  expect(fresh.items[0].content).toBe('old');
  expect(idsOf(withUserComments(held, page(4, comment(0))))).toEqual([3, 2, 1, 0]);
});

// The columns after the name are own reactions, counts, reaction, action and the two expected
// tables, for id 8. From like to fire, {like: 3, fire: 1} becomes {like: 2, fire: 2}; without a
// count for the old reaction there is nothing to lower.
test.each([
  ['a first reaction', {}, {like: 3}, 'fire', 'reaction', {like: 3, fire: 1}, {8: 'fire'}],
  ['another reaction', {8: 'like'}, {like: 3, fire: 1}, 'fire', 'reaction', {like: 2, fire: 2}, {8: 'fire'}],
  ['the last one taken back', {8: 'like'}, {like: 1}, 'like', 'reaction_reset', {like: 0}, {}],
  ['one taken back twice', {}, {like: 3}, 'like', 'reaction_reset', {like: 3}, {}],
  ['an uncounted one changed', {8: 'like'}, {}, 'fire', 'reaction', {fire: 1}, {8: 'fire'}],
] as const)('%s', (_, own, counts, reaction_code, action_type, expectedCounts, expectedOwn) => {
  const change: ReactionChange = {reaction_code, action_type};
  expect(afterReaction(own, counts, 8, change)).toEqual({counts: expectedCounts, own: expectedOwn});
});

test.each([null, []])('%j in place of the moderators’ counts means none', none => {
  const answer = {moderatingReactions: {5: {like: 2}}, moderatingProcessReactions: none} as object;
  expect(moderatedCounts(answer as CommentPage)).toEqual({5: {like: 2}});
});
