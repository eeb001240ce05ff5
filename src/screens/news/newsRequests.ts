import {newsRefs} from '#/components/tabLists';
import {AppConstants} from '#/constants/AppConstants';
import {FEED, HOT, LATEST, LATEST_TAB} from '#/constants/newsLists';
import {newsAllRequestAction, newsCustomFeedRequestAction, newsListRequestAction} from '#/store/slices/news';
import {store} from '#/store/store';

// They read the store when they are called, so lists and effects can keep them.

const news = () => store.getState().news;
const madeByApp: readonly number[] = AppConstants.injectedRubricKeys;

/** Asks for a page of a list, unless one is on its way. */
export function getNewsCards(rubric: number, page = 1) {
  if (news().list_fetching.includes(rubric) || madeByApp.includes(rubric)) return;
  store.dispatch(newsListRequestAction({rubric, page}));
}

export function getLatestNewsCards() {
  getNewsCards(HOT);
  getNewsCards(LATEST);
}

/** Asks for the articles of the picked sources; without any there are none. */
export function getPersonalFeed(page = 1) {
  const {sources_picked} = store.getState().app;
  if (sources_picked.length) store.dispatch(newsCustomFeedRequestAction({sources_picked, page}));
}

/** Asks for the first pages of all lists. */
export function getAllNews() {
  getPersonalFeed();
  store.dispatch(newsAllRequestAction());
}

export function onLoadMore(rubric: number) {
  const {list_payload, news_all_fetching} = news();
  const {page = 1, more = false} = list_payload[rubric] ?? {};
  if (more && !news_all_fetching) getNewsCards(rubric, page + 1);
}

export function onLoadMorePersonal() {
  const {page = 1, more = false} = news().custom_feed_list;
  if (more) getPersonalFeed(page + 1);
}

const isEmpty = (list: number) => !news().list_payload[list]?.items.length;

/** Whether somebody reads further down in a tab: there the first page would take the place of what is read. */
export const isReadOn = (tab: number) => Boolean(newsRefs[tab]?.isScrolled?.());

/** Asks for what a tab shows if it is empty and not on its way; for the personal feed only if it was never answered. */
export function fillTab(key: number) {
  const {news_all_fetching, list_fetching, custom_feed_fetching, custom_feed_list} = news();
  if (key === FEED) {
    if (!custom_feed_fetching && !custom_feed_list.items) getPersonalFeed();
    return;
  }
  if (news_all_fetching || list_fetching.includes(key)) return;
  if (key === LATEST_TAB) {
    if (isEmpty(HOT) || isEmpty(LATEST)) getLatestNewsCards();
  } else if (isEmpty(key)) getNewsCards(key);
}

/** The connection is back: the latest news and those of the open tab are asked for anew, unless somebody reads on there. */
export function renewNews() {
  const open = store.getState().app.news_tab_key;
  const tabsOf = (list: number) => (list === HOT ? [HOT, LATEST_TAB] : [list === LATEST ? LATEST_TAB : list]);
  for (const list of [HOT, LATEST, open])
    if (isEmpty(list) || !tabsOf(list).some(isReadOn)) getNewsCards(list);
  fillTab(open);
}
