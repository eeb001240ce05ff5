import {BOOKMARKS, DISCUSSED, FEED, FEED_ICON, HOT, LATEST, LATEST_TAB} from '#/constants/newsLists';
import {reactionsByArticleSetAction} from '#/store/slices/interactions';
import {selectors} from '#/store/selectors';
import {store, type RootState} from '#/store/store';
import type {ReactionSummary} from '#/types/comments';
import type {NewsItem, NewsTab} from '#/types/news';
import {uniqueById} from '../numbers/lists';
import type {TextKey} from '#/translations';
import {translate} from '../texts/translate';

const guestTabs = {tab_order: [] as number[], excluded_tabs: [] as number[]};

/** Every tab in the built-in order. */
function allTabs(state: RootState): NewsTab[] {
  const tab = (key: number, title: string, nameEn: string, logo?: number): NewsTab => ({
    key,
    title,
    nameEn,
    icon: logo === undefined ? '' : selectors.rubricIcon(state, logo),
  });
  const text = (key: TextKey) => translate(key, state.lang);
  const hasDiscussed = ['RU', 'EN'].includes(state.lang.locale || 'EN');
  return [
    tab(BOOKMARKS, text('bookmarks.title'), 'Bookmarks'),
    tab(FEED, text('userSources.title'), 'My feed', FEED_ICON),
    tab(LATEST_TAB, text('news.latest'), 'Latest news', LATEST),
    tab(HOT, text('news.main'), 'Hot news', HOT),
    ...(hasDiscussed ? [tab(DISCUSSED, text('news.discussed'), 'Most Discussed', DISCUSSED)] : []),
    ...selectors.rubrics(state).map(({id, name, nameEn}) => tab(id, name, nameEn, id)),
  ];
}

/** Tabs that the user's order lacks come first; hot and discussed news stand behind the user's first two. */
function rankOf(key: number, order: number[]) {
  const isLate = (key === HOT || key === DISCUSSED) && order.length > 0 && !order.includes(key);
  return isLate ? 2 : order.indexOf(key);
}

/** The tabs of the news screen in the user's order, without the hidden ones; guests see all. A new list each time. */
export function newsTabs(
  state: RootState,
  {useExclude = true, customTabOrder}: {useExclude?: boolean; customTabOrder?: number[]} = {},
): NewsTab[] {
  const {tab_order, excluded_tabs} = selectors.isSignedIn(state) ? state.app.news_params : guestTabs;
  const order = customTabOrder ?? tab_order;
  const shown = allTabs(state).filter(({key}) => !useExclude || !excluded_tabs.includes(key));
  return uniqueById(
    shown.sort((a, b) => rankOf(a.key, order) - rankOf(b.key, order)),
    ({key}) => key,
  );
}

type Marks = Partial<Pick<NewsItem, 'title' | 'inMain' | 'hasPoll' | 'isPopular' | 'wasNotification'>>;

/** A title with the mark of what the article is. */
export function injectHeaderIcon({hasPoll, wasNotification, inMain, isPopular, ...marked}: Marks = {}) {
  // A damaged article may come without a title, or with null.
  const title = marked.title ?? '';
  if (hasPoll) return `❓ ${title}`;
  if (wasNotification) return `⚡ ${title}`;
  if (inMain) return `🔥 ${title}`;
  return isPopular ? `🔝 ${title}` : title;
}

/** The reaction counts of articles, and of those that they are related to, by article id. */
export function reactionsPicker(articles: NewsItem[]): Record<number, ReactionSummary> {
  const counts = articles.map(({id, reactions, related}) => ({
    ...(reactions && Object.keys(reactions).length ? {[id]: reactions} : {}),
    ...reactionsPicker(related ?? []),
  }));
  return Object.assign({}, ...counts);
}

/** Makes the reactions of articles kept on the device known without a request. Those that are known already are newer. */
export function setCachedReactions(articles: NewsItem[] = []) {
  const {reactions_by_article: known} = store.getState().interactions;
  const missing = Object.entries(reactionsPicker(articles)).filter(([id]) => !(id in known));
  store.dispatch(reactionsByArticleSetAction({values: Object.fromEntries(missing)}));
}
