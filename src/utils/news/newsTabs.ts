import {getLangForApi} from '#/client/requestParts';
import {transformRubrics} from '#/client/serverData';
import {reactionsByArticleSetAction} from '#/store/slices/interactions';
import {store} from '#/store/store';
import type {ReactionSummary} from '#/types/comments';
import type {NewsItem, NewsTab} from '#/types/news';
import {loggedIn} from '../account/account';
import {uniqueById} from '../numbers/lists';
import {translate} from '../texts/translate';

const HOT = 0;
const DISCUSSED = -4;

const app = () => store.getState().app;
const rubrics = () => transformRubrics(app().init_response_data?.rubrics);

/** The drawing of a rubric's icon as the server sent it; empty without one. */
export function getRubricSvgIcon(key: number): string {
  try {
    const picture = app().init_response_data?.rubricsLogo?.[key] ?? '';
    const bytes = Uint8Array.from(atob(picture.split('base64,')[1]), character => character.charCodeAt(0));
    return new TextDecoder().decode(bytes);
  } catch {
    return '';
  }
}

const guestTabs = {tab_order: [] as number[], excluded_tabs: [] as number[]};

/** Every tab in the built-in order. */
function allTabs(): NewsTab[] {
  const tab = (key: number, title: string, nameEn: string, logo?: number): NewsTab => ({
    key,
    title,
    nameEn,
    icon: logo === undefined ? '' : getRubricSvgIcon(logo),
  });
  const hasDiscussed = ['ru', 'en'].includes(getLangForApi());
  return [
    tab(-4000, translate('bookmarks.title'), 'Bookmarks'),
    tab(-1000, translate('userSources.title'), 'My feed', -3),
    tab(-5000, translate('news.latest'), 'Latest news', -1),
    tab(HOT, translate('news.main'), 'Hot news', HOT),
    ...(hasDiscussed ? [tab(DISCUSSED, translate('news.discussed'), 'Most Discussed', DISCUSSED)] : []),
    ...rubrics().map(({id, name, nameEn}) => tab(id, name, nameEn, id)),
  ];
}

/** Tabs that the user's order lacks come first; hot and discussed news stand behind the user's first two. */
function rankOf(key: number, order: number[]) {
  const isLate = (key === HOT || key === DISCUSSED) && order.length > 0 && !order.includes(key);
  return isLate ? 2 : order.indexOf(key);
}

/** The tabs of the news screen in the user's order, without the hidden ones; guests see all. */
export function getOrderedNewsTabs({
  useExclude = true,
  customTabOrder,
}: {useExclude?: boolean; customTabOrder?: number[]} = {}): NewsTab[] {
  const {tab_order, excluded_tabs} = loggedIn() ? app().news_params : guestTabs;
  const order = customTabOrder ?? tab_order;
  const shown = allTabs().filter(({key}) => !useExclude || !excluded_tabs.includes(key));
  return uniqueById(
    shown.sort((a, b) => rankOf(a.key, order) - rankOf(b.key, order)),
    ({key}) => key,
  );
}

/** The names of rubrics, in alphabetical order. */
export const rubricIds2Name = (ids: (number | string)[] = [], english = false) =>
  ids
    .map(id => {
      const rubric = rubrics().find(each => String(each.id) === String(id));
      return (english ? rubric?.nameEn : rubric?.name) ?? '';
    })
    .sort()
    .join(', ');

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

export const isNewsPreviewEnabled = () => Boolean(app().news_preview);

/** The reaction counts of articles, and of those that they are related to, by article id. */
export function reactionsPicker(articles: NewsItem[]): Record<number, ReactionSummary> {
  const counts = articles.map(({id, reactions, related}) => ({
    ...(reactions && Object.keys(reactions).length ? {[id]: reactions} : {}),
    ...reactionsPicker(related ?? []),
  }));
  return Object.assign({}, ...counts);
}

/** Makes the reactions of articles kept on the device known without a request. */
export const setCachedReactions = (articles: NewsItem[] = []) =>
  store.dispatch(reactionsByArticleSetAction({values: reactionsPicker(articles)}));
