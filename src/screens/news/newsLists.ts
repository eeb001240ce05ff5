import {LATEST_TAB} from '#/constants/newsLists';
import type {NewsItem, NewsListItem, NewsPage, NewsTab} from '#/types/news';
import {utils} from '#/utils';

/** Hot news that stand above the latest ones. */
const SLIDER_LENGTH = 10;

const none: NewsListItem[] = [];

/**
 * The articles saved on the device among those of a list, newest first; a saved copy wins. A poll stays below the article
 * that it follows: without it, the rows below would jump each time that the line is lost.
 */
export function withSaved(items: NewsListItem[] = none, saved: NewsItem[]): NewsListItem[] {
  if (!saved.length) return items;
  const ids = new Set(saved.map(({id}) => id));
  let time = Number.MAX_SAFE_INTEGER;
  const listed = items.map(item => {
    if (utils.isArticle(item)) time = item.publication;
    return {item, time};
  });
  const others = listed.filter(({item}) => !utils.isArticle(item) || !ids.has(item.id));
  return [...saved.map(item => ({item, time: item.publication})), ...others]
    .sort((a, b) => b.time - a.time)
    .map(({item}) => item);
}

/** The tab of the latest news: hot news in a slider, and the others, without the one that everybody sees first. */
export function latestNews(hot: NewsListItem[], latest: NewsListItem[]) {
  const slider = hot.filter(utils.isArticle).slice(0, SLIDER_LENGTH);
  return {slider, list: latest.filter(item => !utils.isArticle(item) || item.id !== slider[0]?.id)};
}

type Asked = {page: number; articles: number};

const known = ({page, items}: NewsPage): Asked => ({page, articles: items.filter(utils.isArticle).length});

/**
 * What to remember when the next page of the latest news is asked for, which go on without an end; null once a page has
 * brought nothing new, until a refresh begins anew.
 */
export function nextLatest(held: NewsPage, asked: Asked | null): Asked | null {
  const now = known(held);
  const broughtNothing = asked !== null && now.page > asked.page && now.articles === asked.articles;
  return broughtNothing ? null : now;
}

type Tabs = Pick<NewsTab, 'key'>[];

const find = (tabs: Tabs, wanted: number) => tabs.findIndex(({key}) => key === wanted);

/** The place of the stored tab. At the start it may be missing, as in another language: then the first one is open. */
export const startPlace = (tabs: Tabs, key: number) => Math.max(0, find(tabs, key));

/** Where to go when tabs have come or gone: to the open one, else to the latest news, else to the first. */
export function placeOf(tabs: Tabs, key: number) {
  const place = find(tabs, key);
  return place >= 0 ? place : startPlace(tabs, LATEST_TAB);
}

type Rearranged = {tabs: Tabs; active: number; shown: number};

/** Where to go after the user has signed in or out, or sorted the tabs: after the open tab, else to the latest news. */
export function placeAfterSorting({tabs, active, shown}: Rearranged) {
  const place = placeOf(tabs, active);
  const latest = find(tabs, LATEST_TAB);
  return place !== shown || latest < 0 ? place : latest;
}
