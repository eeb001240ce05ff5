/*
 * Checks which slide a tap leads to, which items become stories and how a shared link is marked.
 */
import type {NewsListItem} from '#/types/news';
import {slideAfterTap, storiesOf, storyLink} from './stories';

// The middle of 390 is 195, which already counts as right, while 194 is left. Leading on from
// index 2 gives 3 % 3 = 0; leading back from 0 gives -1 and so null.
test.each([
  ['the right half leads on', {x: 200, index: 0}, 1],
  ['the middle belongs to the right half', {x: 195, index: 0}, 1],
  ['the last slide leads to the first', {x: 200, index: 2}, 0],
  ['the left half leads back', {x: 194, index: 2}, 1],
  ['nothing stands before the first slide', {x: 10, index: 0}, null],
  ['from right to left the left half leads on', {x: 10, index: 0, isRTL: true}, 1],
  ['from right to left the right half leads back', {x: 200, index: 1, isRTL: true}, 0],
  ['no slides at all', {x: 200, index: 0, count: 0}, null],
])('%s', (_, tap, expected) =>
  expect(slideAfterTap({width: 390, count: 3, isRTL: false, ...tap})).toBe(expected),
);

test('ten articles are told, and no polls', () => {
  // Id 1 is the poll, so the ten articles reach up to id 10, and 11 to 13 are cut off.
  const items = Array.from({length: 14}, (_, id) => ({id, type: id === 1 ? 'poll' : undefined}));
  const ids = storiesOf(items as NewsListItem[]).map(({id}) => id);
  expect(ids).toEqual([0, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
});

test.each([
  ['https://q.example/1?utm_campaign=shared', 'https://q.example/1?utm_campaign=shared_stories'],
  ['https://q.example/1', 'https://q.example/1'],
  [undefined, ''],
])('%s is shared as %s', (link, shared) => expect(storyLink(link)).toBe(shared));
