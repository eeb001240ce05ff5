/*
 * Checks the joining of news pages and the choosing of counts as plain functions, without a server
 * or store. The shared held page mixes articles with cards whose ids collide with theirs, so that
 * a mix-up between the two would show in the order or number of entries.
 */
import type {NewsItem, NewsListItem, PlacedAd, PollCard} from '#/types/news';
import {commentCounts, newCounts} from './newsCounts';
import {withNewsPage} from './newsPages';

const article = (id: number, more = {}) => ({id, title: `Article ${id}`, ...more}) as NewsItem;
/**
 * All have the id 1, as article 1 does; only `placeId` tells them apart.
 */
const ad = (placeId: number) => ({id: 1, type: 'advertising', placeId}) as PlacedAd;
const poll = {id: 2, type: 'poll'} as PollCard;
const held = {items: [poll, article(1), ad(5), article(2)], page: 1, more: true, total: 9};
/**
 * Cards are written with their type, articles as bare numbers.
 */
const ids = (items: NewsListItem[]) => items.map(({id, type}) => (type ? `${type} ${id}` : id));
const all = () => true;

// In the last row `ad(5)` is known by its place and not added twice, while `ad(6)` is new in spite
// of the same id, so 'advertising 1' appears twice.
test.each<[string, number, NewsListItem[], typeof all | undefined, unknown[]]>([
  ['the first page replaces', 1, [article(3), null as any], undefined, [3]],
  ['a later one appends without the cards placed before', 2, [article(2), article(3)], undefined, [1, 2, 3]],
  [
    'a list that keeps its ads knows them by place',
    2,
    [ad(5), ad(6), article(3)],
    all,
    ['poll 2', 1, 'advertising 1', 2, 'advertising 1', 3],
  ],
])('%s', (_, number, items, kept, expected) => {
  const page = withNewsPage(held, {items, page: 2, more: false, total: 9}, number, kept);
  expect(ids(page.items)).toEqual(expected);
  // The page number in the result is the answer's own, here 2 even where the list was asked to
  // begin anew with 1.
  expect(page).toMatchObject({page: 2, more: false});
});

test('fields that are null count as missing, so that no card meets one', () => {
  const gaps = {title: null, image: null, related: null} as object;
  const odd = {title: null, related: [null, article(9)]} as object;
  const {items} = withNewsPage(undefined, {items: [article(7, gaps), article(8, odd)]});
  expect(items).toEqual([{id: 7}, {id: 8, related: [article(9)]}]);
});

test('an article that has not changed stays the same record', () => {
  const {items} = withNewsPage(held, {items: [article(2), article(1, {title: 'New'})]});
  // The order has changed, so the old record must be found by its key and not by its position.
  expect(items[0]).toBe(held.items[3]);
  expect(items[1]).toEqual(article(1, {title: 'New'}));
});

test('comment counts come from related articles too, and 0 tells nothing', () => {
  // Article 3 must be missing from the result: a 0 there would replace a count that the app holds.
  const related = [article(2, {numberComments: 4}), article(3, {numberComments: 0})];
  expect(commentCounts([article(1, {numberComments: 7, related})])).toEqual({1: 7, 2: 4});
});

test.each([
  ['newer', true, {1: {like: 2}, 3: {like: 1}}],
  ['no newer', false, {3: {like: 1}}],
])('of an answer that is %s only changes count', (_, isNewer, expected) => {
  // Article 1 differs and is taken only from a newer answer, 2 is equal and is left out, and 3
  // isn't held and so is taken in both cases.
  const counts = {1: {like: 1}, 2: {like: 5}};
  expect(newCounts({1: {like: 2}, 2: {like: 5}, 3: {like: 1}}, counts, isNewer)).toEqual(expected);
});
