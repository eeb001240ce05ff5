/*
 * Checks how the pages loaded so far and the newest comments are joined into one discussion: the
 * order, the place up to which it was paged in, and the total.
 */
import type {CommentItem} from '#/types/comments';
import {joinComments, type Loaded} from './commentThread';

/**
 * The id serves as the date too unless one is given, so a higher id means a newer comment.
 */
const comment = (id: number, date = id, content = '') => ({id, date, content}) as CommentItem;
const loaded = (ids: number[], total?: number): Loaded => ({items: ids.map(id => comment(id)), total});

// The columns are what was paged in, the newest, the joined ids, `reach` and the total. With 1, 2
// paged in and 9, 8 as the newest, the list is 1, 2, 8, 9; `reach` is 1, the index of comment 2,
// and the larger total, 11, wins.
test.each<[string, Loaded | undefined, Loaded | undefined, number[], number, number | undefined]>([
  ['nothing loaded', undefined, undefined, [], -1, undefined],
  ['the newest first', loaded([9, 8, 7], 3), loaded([9, 8, 7], 3), [7, 8, 9], 2, 3],
  ['only the newest', undefined, loaded([9, 8], 2), [8, 9], -1, 2],
  ['the oldest, and below a gap the newest', loaded([1, 2], 10), loaded([9, 8], 11), [1, 2, 8, 9], 1, 11],
  ['both with some in common', loaded([1, 2, 3], 4), loaded([4, 3, 2], 4), [1, 2, 3, 4], 2, 4],
  ['a later page held before the first', loaded([3, 4, 1, 2]), undefined, [1, 2, 3, 4], 3, undefined],
  ['a discussion without any', loaded([], 0), undefined, [], -1, 0],
])('%s', (_, paged, newest, ids, reach, total) => {
  const joined = joinComments(paged, newest);
  expect(joined.items.map(({id}) => id)).toEqual(ids);
  expect(joined).toMatchObject({reach, total});
});

// All dates are 5 here, so only the ids decide the order.
test('the copy that was paged in is shown, and comments of the same second keep their order', () => {
  const paged = {items: [comment(1, 5, 'paged'), comment(2, 5)]};
  const newest = {items: [comment(3, 5), comment(2, 5), comment(1, 5, 'newest')]};
  const {items} = joinComments(paged, newest);
  expect(items.map(({id}) => id)).toEqual([1, 2, 3]);
  expect(items[0].content).toBe('paged');
});
