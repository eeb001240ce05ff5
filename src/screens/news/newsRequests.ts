import {newsRefs} from '#/components/tabLists';
import {AppConstants} from '#/constants/AppConstants';
import {FEED, HOT, LATEST, LATEST_TAB} from '#/constants/newsLists';
import {REFRESH_INTERVAL} from '#/store/age';
import {newsAllRequestAction, newsCustomFeedRequestAction, newsListRequestAction} from '#/store/slices/news';
import {store} from '#/store/store';

// They read the store when they are called, so lists and effects can keep them.

const news = () => store.getState().news;
const madeByApp: readonly number[] = AppConstants.injectedRubricKeys;

/** The page of each list that was asked for last. */
const asked = new Map<number, number>();

/** Asks for a page of a list, unless one is on its way. The first one takes the place of a further one. */
export function getNewsCards(rubric: number, page = 1) {
  const isUnderWay = news().list_fetching.includes(rubric) && page >= (asked.get(rubric) ?? 1);
  if (isUnderWay || madeByApp.includes(rubric)) return;
  asked.set(rubric, page);
  store.dispatch(newsListRequestAction({rubric, page}));
}

export function getLatestNewsCards() {
  getNewsCards(HOT);
  getNewsCards(LATEST);
}

/** Whether nobody reads further down in a list: there the first page would take the place of what is read. */
export const isAtTop = (key: number) => !newsRefs[key]?.isScrolled?.();

/** Asks for the latest news, but not for the hot ones while somebody reads on in their own tab. */
const renewLatest = () => (isAtTop(HOT) ? getLatestNewsCards() : getNewsCards(LATEST));

/** When the app or its connection last came back. */
let backAt = 0;
export const noteBack = () => void (backAt = Date.now());

/** Asks anew for what had grown old by then. Who reads on gets it as soon as he is at the top again. */
export function renewOldTab(key: number) {
  const {custom_feed_list, list_payload} = news();
  const held = key === FEED ? custom_feed_list : list_payload[key === LATEST_TAB ? LATEST : key];
  if (backAt - (held?.loaded_at ?? backAt) >= REFRESH_INTERVAL && isAtTop(key)) reloadTab(key);
}

/** The app is back. Other tabs wait until they are turned to. */
export function renewOldNews() {
  noteBack();
  for (const key of new Set([LATEST_TAB, store.getState().app.news_tab_key])) {
    renewOldTab(key);
    // What the server couldn't give before may come now. Without a connection, its return brings it.
    if (store.getState().offline.isConnected) fillTab(key);
  }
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

/** Asks anew for what a tab shows. */
export function reloadTab(key: number) {
  if (key === LATEST_TAB) renewLatest();
  else if (key === FEED) getPersonalFeed();
  else getNewsCards(key);
}

/** A tab that has been turned to asks for its lists when they are empty, unless they are on their way. */
export function fillTab(key: number) {
  const {news_all_fetching, list_fetching, list_payload, custom_feed_fetching, custom_feed_list} = news();
  const isEmpty = (list: number) => !list_payload[list]?.items.length;
  if (key === FEED) {
    if (!custom_feed_fetching && !custom_feed_list.items?.length) getPersonalFeed();
    return;
  }
  if (news_all_fetching || list_fetching.includes(key)) return;
  if (key === LATEST_TAB) {
    if (isEmpty(HOT) || isEmpty(LATEST)) getLatestNewsCards();
  } else if (isEmpty(key)) getNewsCards(key);
}
