/*
 * Puts one advertisement and one poll into the shared store, then checks how the functions of
 * ./placement set them among articles, memes and paragraphs. The functions are given no cards, so
 * the store has to be filled before they are called.
 */
import {newsGetAdsSuccessAction} from '#/store/slices/news';
import {pollsSuccessAction} from '#/store/slices/polls';
import {store} from '#/store/store';
import type {AdItem, NewsItem, NewsListItem, NewsPage} from '#/types/news';
import {injectAdsAndPolls, injectAdsToMemes, makeAdsHtml} from './placement';

const place = (rubricId: number, at: number, inMain = false) => ({
  id: 70 + at,
  rubricId,
  place: at,
  inMain,
  paragraph: 2,
});
/**
 * Place 71 is in rubric 0 but not in main, and no list below expects it; 73, which is in main,
 * goes to list -1.
 */
const ad: AdItem = {
  id: 7,
  link: 'https://example.com/?a="b"',
  title: '<b>Ad</b>',
  image: 'https://example.com/ad.png',
  places: [place(5, 2), place(0, 1), place(0, 3, true)],
  memesPlaces: [{id: 90, place: 2}],
};
const poll = {id: 3, title: 'Poll', image: '', description: '', positions: [1, 4]};
const article = (id: number) => ({id, title: `${id}`}) as NewsItem;
const page = (items: NewsListItem[]): NewsPage => ({items, page: 1, more: false, total: items.length});
const read = (items: NewsListItem[]) =>
  items.map(item => ('type' in item && item.type ? `${item.type} ${item.placeId}` : item.id));

beforeEach(() => {
  store.dispatch(newsGetAdsSuccessAction({items: [ad]}));
  store.dispatch(pollsSuccessAction([poll]));
});

test('cards stand in the places of their list, and placing them again doubles none', () => {
  const articles = [1, 2, 3, 4].map(article);
  const lists = {5: page(articles), 0: page(articles), [-1]: page(articles)};
  const once = injectAdsAndPolls(lists);
  // A poll's position counts articles alone: position 4 stands right before article 4. An
  // advertisement's place counts cards too: place 2 comes right after the first poll.
  const expected = {
    rubric: ['poll poll_3_1', 'advertising 72', 1, 2, 3, 'poll poll_3_4', 4],
    hot: ['poll poll_3_1', 1, 2, 3, 'poll poll_3_4', 4],
    latest: ['poll poll_3_1', 1, 'advertising 73', 2, 3, 'poll poll_3_4', 4],
  };
  for (const placed of [once, injectAdsAndPolls(once), injectAdsAndPolls(once, true)]) {
    expect({
      rubric: read(placed[5].items),
      hot: read(placed[0].items),
      latest: read(placed[-1].items),
    }).toEqual(expected);
  }
  // The lists passed in must keep their own items, without cards.
  expect(read(lists[5].items)).toEqual([1, 2, 3, 4]);
});

test('memes get their ads once', () => {
  const memes = [{id: 1}, {id: 2}] as never[];
  const once = injectAdsToMemes({memes});
  expect(injectAdsToMemes(once)).toEqual(once);
  expect(once.memes.map(({id}: {id: number}) => id)).toEqual([1, 7, 2]);
});

test('what an advertiser wrote stays text inside an article', () => {
  const [{markup, paragraph}] = makeAdsHtml(5);
  expect(paragraph).toBe(2);
  expect(markup).toContain('&lt;b&gt;Ad&lt;/b&gt;');
  // The link holds quotation marks, and a raw one would end the onclick attribute early.
  expect(markup).not.toMatch(/onclick="[^"]*"b"/);
});
