import isEqual from 'fast-deep-equal';
import {FEED, HOT, LATEST} from '#/constants/newsLists';
import {selectors} from '#/store/selectors';
import type {RootState} from '#/store/store';
import type {AdItem, NewsItem, NewsListItem, NewsLists, NewsPage, PlacedAd, PollCard} from '#/types/news';
import type {MemeItem} from '#/types/memes';
import type {PollItem} from '#/types/polls';
import {escapeHtml} from '../texts/text';

/** Lists up to this length get other ads at each placement. */
const SHORT_LIST = 30;

const pickOne = <T>(list: T[]): T | undefined => list[Math.floor(Math.random() * list.length)];

const placed = ({id, link, title, image}: AdItem, placeId: number): PlacedAd => ({
  id,
  link,
  title,
  image,
  type: 'advertising',
  placeId,
});

const pollCard = ({id, title, image}: PollItem, position: number): PollCard => ({
  id,
  type: 'poll',
  title,
  image,
  placeId: `poll_${id}_${position}`,
});

/** Only polls and advertisements are cards: what servers name otherwise, also in times to come, is an article. */
export const isArticle = (item: NewsListItem): item is NewsItem =>
  item.type !== 'poll' && item.type !== 'advertising';

/** The items with a poll's card before each position that it names. Earlier cards are taken out first. */
const withPolls = (items: NewsListItem[], polls: PollItem[]): NewsListItem[] =>
  items.filter(isArticle).flatMap((item, index) => {
    const position = index + 1;
    const poll = polls.find(({positions}) => positions?.includes(position));
    return poll ? [pollCard(poll, position), item] : [item];
  });

/** The ads that have been placed in this run, by list and index. */
const rememberedAds = new Map<string, PlacedAd>();

function adFor(key: number, index: number, ads: AdItem[]) {
  const ad = pickOne(ads);
  const belongs = (place: AdItem['places'][number]) =>
    key === LATEST || key === FEED ? place.inMain : place.rubricId === key;
  const place = ad?.places?.find(each => each.place === index + 1 && belongs(each));
  return ad && place && placed(ad, place.id);
}

function withAds(key: number, items: NewsListItem[], ads: AdItem[], reuse: boolean): NewsListItem[] {
  const content = items.filter(({type}) => type !== 'advertising');
  const keepsAds = reuse || content.length > SHORT_LIST;
  return content.flatMap((item, index) => {
    const slot = `${key}_${index}`;
    const ad = (keepsAds && rememberedAds.get(slot)) || adFor(key, index, ads);
    if (!ad) return [item];
    rememberedAds.set(slot, ad);
    return [ad, item];
  });
}

/** The page with these items. Cards that stood there before stay the same records, and so does an unchanged page. */
function withItems(page: NewsPage, items: NewsListItem[]): NewsPage {
  const cards = page.items.filter(item => !isArticle(item));
  const kept = items.map(item => (!isArticle(item) && cards.find(card => isEqual(card, item))) || item);
  const isSame = kept.length === page.items.length && kept.every((item, index) => item === page.items[index]);
  return isSame ? page : {...page, items: kept};
}

/** The lists with the current polls and ads in their places; with `reuse` the ads that were placed before stay. */
export function injectAdsAndPolls(state: RootState, lists: NewsLists, reuse = false): NewsLists {
  const polls = selectors.polls(state);
  const {items: ads = []} = selectors.ads(state);
  const entries = Object.entries(lists)
    .filter(([, page]) => page)
    .map(([key, page]) => {
      const list = Number(key);
      let items = polls.length ? withPolls(page.items, polls) : page.items;
      if (ads.length && list !== HOT) items = withAds(list, items, ads, reuse);
      return [key, withItems(page, items)];
    });
  return Object.fromEntries(entries);
}

type MemeEntry = MemeItem | PlacedAd;

/** Advertisements stand among the memes, from the server, too. */
export const isMeme = (entry: MemeEntry): entry is MemeItem => entry.type !== 'advertising';

/** The memes with ads in their places. */
export function injectAdsToMemes<T extends {memes?: MemeEntry[]}>(state: RootState, page: T): T {
  const {items: all = []} = selectors.ads(state);
  if (!all.length || !page.memes) return page;
  const ads = all.filter(({memesPlaces}) => memesPlaces?.length);
  const memes = page.memes.filter(isMeme).flatMap((meme, index): MemeEntry[] => {
    const ad = pickOne(ads);
    const place = ad?.memesPlaces?.find(each => each.place === index + 1);
    return ad && place ? [placed(ad, place.id), meme] : [meme];
  });
  return {...page, memes};
}

/** Up to three ads for inside an article of a rubric. */
export function getNewsPostAds(state: RootState, rubricId: number) {
  const {items: ads = []} = selectors.ads(state);
  return [1, 2, 3].flatMap(() => {
    const ad = pickOne(ads);
    const place = ad?.places?.find(each => each.rubricId === rubricId);
    return ad && place ? [{...placed(ad, place.id), paragraph: place.paragraph}] : [];
  });
}

const message = (event: string, more: object) =>
  escapeHtml(`window.ReactNativeWebView.postMessage(${JSON.stringify(JSON.stringify({event, ...more}))})`);

/** The same as HTML, each to take the place of the paragraph that it names. */
export const makeAdsHtml = (state: RootState, rubricId: number) =>
  getNewsPostAds(state, rubricId).map(({placeId, paragraph, title, image, link}) => ({
    place_id: placeId,
    paragraph,
    markup:
      `<p style="position:relative" onclick="${message('ad_click', {link, data: placeId})}">` +
      `<span style="position:absolute;left:16px;top:8px;color:white">${escapeHtml(title)}</span>` +
      `<img class="quorvadv" src="${escapeHtml(image)}" onload="${message('ad_loaded', {data: placeId})}"></p>`,
  }));
