/*
 * Checks where a bookmarked record lands. Each row gives the bookmarked ids, oldest first, the
 * records held, newest first, the id to add and the order expected.
 */
import type {NewsItem} from '#/types/news';
import {withBookmark} from './bookmarks';

const records = (...ids: (number | string)[]) => ids.map(id => ({id}) as NewsItem);

test.each([
  ['a new bookmark comes first', [1, 2, 3], [2, 1], 3, [3, 2, 1]],
  ['an older one comes below what is read', [1, 2, 3], [3, 2], 1, [3, 2, 1]],
  ['one that was missed takes its place', {5: [1, 2], 6: [3]}, [3, 1], 2, [3, 2, 1]],
  ['one that is hidden counts for nothing', [1, 2, 3], [9, 3, 2], 1, [9, 3, 2, 1]],
  ['a renewed one stays in its place', [1, 2, 3], [3, 2, 1], 2, [3, 2, 1]],
  ['one whose id comes as a text is the same', [1, 2, 3], [3, 2, 1], '2', [3, '2', 1]],
])('%s', (_, ids, held, id, expected) => {
  // The id keeps its type, so '2' in the result shows that the new record replaced the held one.
  const [record] = records(id);
  expect(withBookmark(records(...held), record, ids as number[]).map(({id: shown}) => shown)).toEqual(
    expected,
  );
});
