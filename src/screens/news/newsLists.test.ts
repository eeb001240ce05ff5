/*
 * Checks the functions behind the news tabs: merging saved articles into a list, splitting the
 * latest news, deciding on a further page and choosing a tab.
 */
import {BOOKMARKS, FEED, HOT, LATEST_TAB} from '#/constants/newsLists';
import type {NewsItem, NewsListItem, NewsPage, PollCard} from '#/types/news';
import {latestNews, nextLatest, placeAfterSorting, placeOf, withSaved} from './newsLists';

const article = (id: number, publication = 0, more = {}) => ({id, publication, ...more}) as NewsItem;
const poll = {id: 1, type: 'poll', placeId: 'poll_1_1'} as PollCard;
const ids = (items: NewsListItem[]) => items.map(({id, type}) => (type ? `${type} ${id}` : id));

test('saved articles stand among the others by their age, and win over them; polls stay where they are', () => {
  // A poll takes the time of the article above it: the first has none and stays on top, the second
  // gets 10 from article 2. Saved article 3 with its 20 falls between 30 and 10. Saved article 2
  // ties with the second poll at 10 and stays above it, because saved ones enter the stable sort
  // first.
  const list = [poll, article(1, 30), article(2, 10), {...poll, id: 2}, article(4, 5)];
  const merged = withSaved(list, [article(3, 20), article(2, 10, {_offline: true})]);
  expect(ids(merged)).toEqual(['poll 1', 1, 3, 2, 'poll 2', 4]);
  expect(merged[3]).toMatchObject({_offline: true});
  // toBe compares identity: with nothing saved, the same array comes back.
  expect(withSaved(list, [])).toBe(list);
});

test('the first hot article is missing from the latest ones, the others may stand in both', () => {
  const hot = [poll, ...Array.from({length: 12}, (_, id) => article(id + 1))];
  const {slider, list} = latestNews(hot, [poll, article(1), article(2), article(20)]);
  expect(ids(slider)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
  expect(ids(list)).toEqual(['poll 1', 2, 20]);
});

const held = (page: number, length: number) =>
  ({page, items: Array.from({length}, (_, id) => article(id))}) as NewsPage;

// The third column is what was remembered at the previous request. Only a higher page with an
// unchanged number of articles stops the asking, as page 2 with 20 after page 1 with 20. A failure
// leaves the page at 1 and a refresh takes it from 2 back to 1, so both go on.
test.each([
  ['at first', held(1, 20), null, true],
  ['after a page that brought something', held(2, 40), {page: 1, articles: 20}, true],
  ['after one that failed', held(1, 20), {page: 1, articles: 20}, true],
  ['after one that brought nothing', held(2, 20), {page: 1, articles: 20}, false],
  ['after a refresh', held(1, 20), {page: 2, articles: 20}, true],
])('the latest news are asked for more %s', (_, page, asked, expected) =>
  expect(nextLatest(page, asked) !== null).toBe(expected),
);

const tabs = [BOOKMARKS, FEED, LATEST_TAB, HOT, 7].map(key => ({key}));
const withoutLatest = tabs.filter(({key}) => key !== LATEST_TAB);

// Key 8 is in neither list: it leads to the latest news at 2, or to 0 where they are missing too.
test.each([
  [tabs, 7, 4],
  [tabs, 8, 2],
  [withoutLatest, 8, 0],
])('the place of a tab', (order, key, expected) => expect(placeOf(order, key)).toBe(expected));

// Tab 7 stands at 4. Shown at 3, it is followed there; shown at 4, nothing has moved and the
// latest news at 2 open instead.
test.each([
  ['the open tab has moved', tabs, 7, 3, 4],
  ['it has not', tabs, 7, 4, 2],
  ['it has not, and the latest news are hidden', withoutLatest, 7, 3, 3],
  ['it is hidden', tabs, 8, 4, 2],
])('after sorting, when %s', (_, order, active, shown, expected) =>
  expect(placeAfterSorting({tabs: order, active, shown})).toBe(expected),
);
