/*
 * Places polls and ads from the store into lists of articles and memes, then compares the
 * resulting order by ids. Many tests feed a result back in, because lists that already hold cards
 * are placed again and must not gather duplicates. Polls, ads and the random draw are shared
 * state, reset before each test. The last test checks the ads that go inside an article.
 */
import {newsGetAdsSuccessAction} from '#/store/slices/news';
import {pollsSuccessAction} from '#/store/slices/polls';
import {store} from '#/store/store';
import type {MemeItem} from '#/types/memes';
import type {AdItem, NewsListItem, NewsPage} from '#/types/news';
import {getNewsPostAds, injectAdsAndPolls, injectAdsToMemes, makeAdsHtml} from '../storeNow';

const page = (length: number): NewsPage => ({
  items: Array.from({length}, (_, index) => ({id: index + 1}) as NewsListItem),
  page: 1,
  more: false,
  total: length,
});
const poll = (id: number, ...positions: number[]) => ({
  id,
  positions,
  title: `Poll ${id}`,
  image: '',
  description: '',
});
/** An ad for one place of the main lists, of rubric 7 and of the memes. */
const ad = (id: number, place: number, more: Partial<AdItem> = {}): AdItem => ({
  id,
  link: 'https://example.com',
  title: `Ad ${id}`,
  image: 'https://example.com/a.png',
  places: [
    {id: id * 10, rubricId: -1, place, inMain: true, paragraph: 1},
    {id: id * 10 + 1, rubricId: 7, place, inMain: false, paragraph: 4},
  ],
  memesPlaces: [{id: id * 10 + 2, place}],
  ...more,
});

/**
 * Called without arguments, this and useAds empty the stored list.
 */
const usePolls = (...polls: ReturnType<typeof poll>[]) => store.dispatch(pollsSuccessAction(polls));
const useAds = (...items: AdItem[]) => store.dispatch(newsGetAdsSuccessAction({items}));
/** Articles by their id, cards by the id of their place. */
const shown = ({items}: {items: NewsListItem[]}) => items.map(item => (item.type ? item.placeId : item.id));
/**
 * A fixed draw of 0 makes anything chosen by Math.random repeatable.
 */
const draw = jest.spyOn(Math, 'random');

beforeEach(() => {
  usePolls();
  useAds();
  draw.mockReturnValue(0);
});
afterAll(() => draw.mockRestore());

// Positions count articles from 1. Both polls want position 3: the first one gets it, and the
// second appears only at 4. Position 6 has no article in a list of five, and the list of two ends
// before position 3.
test('a poll stands before each article whose position it names, never after the last one', () => {
  usePolls(poll(1, 1, 3, 6), poll(2, 3, 4));
  const lists = injectAdsAndPolls({0: page(5), 7: page(2)});
  expect(shown(lists[0])).toEqual(['poll_1_1', 1, 2, 'poll_1_3', 3, 'poll_2_4', 4, 5]);
  expect(shown(lists[7])).toEqual(['poll_1_1', 1, 2]);
  expect(injectAdsAndPolls(lists)).toEqual(lists);

  // With no polls in the store, those placed earlier stay in the lists.
  usePolls();
  expect(injectAdsAndPolls(lists)).toEqual(lists);
});

// Only known card types are cards, so the video counts as the first article and the poll of
// position 1 stands before it.
test('what the server names by a type of its own is an article', () => {
  usePolls(poll(1, 1));
  const video = {id: 9, type: 'video'} as object as NewsListItem;
  const lists = injectAdsAndPolls({7: {...page(0), items: [video]}});
  expect(lists[7].items).toEqual([expect.objectContaining({type: 'poll'}), video]);
});

// Place 2 makes the ad the second item. The lists -1 and -1000 both use the main place 50, rubric
// 7 uses its own place 51, and rubric 8 has no place.
test('ads stand in the places that they have in each list; hot news has none', () => {
  useAds(ad(5, 2));
  const lists = injectAdsAndPolls({0: page(3), [-1]: page(3), [-1000]: page(3), 7: page(3), 8: page(3)});
  expect(Object.fromEntries(Object.entries(lists).map(([key, list]) => [key, shown(list)]))).toEqual({
    0: [1, 2, 3],
    '-1': [1, 50, 2, 3],
    '-1000': [1, 50, 2, 3],
    7: [1, 51, 2, 3],
    8: [1, 2, 3],
  });
});

// The lengths count articles before an ad is added: 30 is still short, 31 is long. Place 51
// belongs to the old ad and 61 to the new one, so the first item tells which was used.
test.each([
  ['a short list draws new ads', 30, false, 61],
  ['a short list keeps them when asked to', 30, true, 51],
  ['a long list keeps them', 31, false, 51],
])('%s', (_, length, reuse, placeId) => {
  useAds(ad(5, 1));
  const lists = injectAdsAndPolls({7: page(length)});
  useAds(ad(6, 1));
  expect(shown(injectAdsAndPolls(lists, reuse)[7]).slice(0, 2)).toEqual([placeId, 1]);
});

test('polls do not move ads out of their places when both are placed again', () => {
  usePolls(poll(1, 1));
  useAds(ad(5, 2));
  const lists = injectAdsAndPolls({7: page(3)});
  // The place of an ad counts the poll as an item: place 2 is right behind the poll, before
  // article 1.
  expect(shown(lists[7])).toEqual(['poll_1_1', 51, 1, 2, 3]);
  expect(injectAdsAndPolls(lists)).toEqual(lists);
});

// Empty and absent meme places both keep an ad out. Once the store has no ad for memes, the one
// placed earlier is taken out again, and an object without memes comes back as it was.
test('memes get only ads that have a place among them', () => {
  const memes = {memes: [{id: 1}, {id: 2}] as MemeItem[], page: 3};
  useAds(ad(5, 1, {memesPlaces: []}));
  expect(injectAdsToMemes(memes)).toEqual(memes);
  useAds(ad(5, 1, {memesPlaces: undefined}), ad(6, 2));
  const placed = injectAdsToMemes(memes);
  expect(placed).toMatchObject({memes: [{id: 1}, {id: 6, placeId: 62}, {id: 2}], page: 3});
  expect(injectAdsToMemes(placed)).toEqual(placed);
  useAds(ad(5, 1, {memesPlaces: []}));
  expect(injectAdsToMemes(placed)).toEqual(memes);
  expect(injectAdsToMemes({})).toEqual({});
});

test('an article gets the ads of its rubric, and nothing that they say breaks out of the markup', () => {
  // The title, link and image hold quotes and brackets that would end an attribute or open a tag
  // if they reached the markup unescaped.
  useAds(
    ad(5, 1, {title: '<script>"x"</script>', link: `https://example.com/?a='"><b>`, image: '"onerror="x'}),
  );
  expect(getNewsPostAds(8)).toEqual([]);
  const ads = makeAdsHtml(7);
  // One stored ad gives three entries here; the first has the place and paragraph of rubric 7.
  expect(ads).toHaveLength(3);
  expect(ads[0]).toMatchObject({place_id: 51, paragraph: 4});
  // Reduces the markup to its tag names in order, so a script or b tag coming from the ad's texts
  // would show up as an extra entry.
  const tags = ads[0].markup.match(/<[^>]*>/g)!.map(tag => tag.match(/^<\/?\w+/)![0]);
  expect(tags).toEqual(['<p', '<span', '</span', '<img', '</p']);
  expect(ads[0].markup).not.toMatch(/"onerror/);
});
