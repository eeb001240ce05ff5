/*
 * Turns the server's answers at the start and at a refresh into lists of Redux actions;
 * dispatching them is left to the caller. Most parts fall back to an empty value when the answer
 * lacks them, so old data doesn't stay behind. At the start, parts guarded by a condition give no
 * action when they are missing, and what was held remains. Coins are combined with those in the
 * state, so both functions need the current state along with the answer.
 */
import type {Action} from 'redux';
import {alertsCoinsListSuccessAction, alertsGlobalListSuccessAction} from '#/store/slices/alerts';
import {appReducerSetParam} from '#/store/slices/app';
import {coinsGlobalSuccessAction, coinsInfoSuccessAction, coinsListSuccessAction} from '#/store/slices/coins';
import {announcementSuccessAction, userSpecsSuccessAction} from '#/store/slices/common';
import {setUserReactionsAction} from '#/store/slices/interactions';
import {
  newsGetAdsSuccessAction,
  newsLatestSuccessAction,
  newsSourcesSuccessAction,
} from '#/store/slices/news';
import {notifsListSuccessAction, notifsUnreadSuccessAction} from '#/store/slices/notifications';
import {folioCoinsInfoSuccessAction} from '#/store/slices/portfolio';
import {folioAlertsListSuccessAction} from '#/store/slices/trevano';
import {userReducerSetParam} from '#/store/slices/user';
import type {RootState} from '#/store/store';
import type {GlobalFigures} from '#/types/coins';
import type {InitResponse, RefreshAnswer, StartAnswer} from '#/types/init';
import {withCoins, withNewerCoins} from './coinPages';
import {keepUnchanged} from './keepUnchanged';
import {pushSettingsReceived} from './pushSettings';
import {recordsOf} from './recordOf';

/** The user's reaction to each article, from the articles of each reaction. */
const reactionsByArticle = (articles: Record<string, number[]> = {}) =>
  Object.fromEntries(Object.entries(articles).flatMap(([code, ids]) => ids.map(id => [id, code])));

/**
 * One shared object: answers without figures bring the same reference each time, which a
 * comparison by identity sees as unchanged.
 */
const noFigures = {} as GlobalFigures;

/**
 * Parts the start answer into the changes that bring it to the slices, and what is kept as the start data. What the
 * answer lacks empties its place, except for the parts with a condition.
 */
export function partsOfStart(answer: Partial<StartAnswer>, {app, coins}: RootState, bookmarks: Action[]) {
  // Whatever is named here stays out of `startData`, so a new part of the answer lands there until
  // it is listed. `banner` and `bookmarks` are named just to be left out; the bookmarks come as
  // finished actions in the third argument.
  const {
    advertisings,
    announcement,
    appDicts,
    articlesLast24Hours,
    banner: _banner,
    bookmarks: _bookmarks,
    client,
    coinRateAlert,
    global,
    notificationCenter,
    pinCoins,
    staticPages,
    ticker,
    twitter,
    web,
    ...startData
  } = answer;
  // `startData` is a new object made by the rest pattern, so this assignment leaves the caller's
  // answer as it was.
  if (startData.currencies) startData.currencies = recordsOf(startData.currencies);
  const {clientServiceShow, farming, selvar, specializations, trevanoAlert} = startData;
  // The held coins are given along so that unchanged ones can be kept. Without a `ticker` the
  // market is `{}`, which empties the list.
  const held = coins.coins_list_payload.items;
  const market = ticker ? {...ticker, items: keepUnchanged(held, ticker.items ?? [])} : {};
  // Pairs for `Object.fromEntries`: `{trevanoId: 3, alerts: [a]}` ends up as `{3: [a]}`. Without
  // `trevanoAlert` this is undefined, and the held alerts stay.
  const folioAlerts = trevanoAlert?.map(({trevanoId, alerts}) => [trevanoId, alerts]);

  // A part behind `&&` leaves a falsy entry when it is missing, which the filter below removes.
  // The guard and the fallback differ: without `global` the held figures stay, while a `global`
  // without `rates` replaces them with `noFigures`.
  const changes = [
    announcementSuccessAction(announcement ?? {}),
    global && coinsGlobalSuccessAction(global.rates ?? noFigures),
    global && alertsGlobalListSuccessAction(global.alerts ?? []),
    coinRateAlert && alertsCoinsListSuccessAction(coinRateAlert),
    folioAlerts && folioAlertsListSuccessAction(Object.fromEntries(folioAlerts)),
    coinsListSuccessAction(market),
    ...bookmarks,
    newsLatestSuccessAction(articlesLast24Hours ?? {}),
    notifsListSuccessAction(notificationCenter?.list ?? {}),
    advertisings && newsGetAdsSuccessAction({...advertisings, items: recordsOf(advertisings.items)}),
    ...(client?.articleSettings ? pushSettingsReceived(app, client.articleSettings) : []),
    setUserReactionsAction(reactionsByArticle(client?.articleReactions)),
    coinsInfoSuccessAction(withCoins(coins.info_payload, pinCoins ?? [])),
    newsSourcesSuccessAction({web, twitter}),
    appReducerSetParam({key: 'services_enabled', value: clientServiceShow}),
    notifsUnreadSuccessAction(notificationCenter?.unread ?? false),
    userReducerSetParam({key: 'user_blacklist', value: client?.blacklist ?? []}),
    appReducerSetParam({key: 'farming_ended', value: Boolean(farming?.end)}),
    appReducerSetParam({key: 'selvar_enabled', value: Boolean(selvar?.active)}),
    appReducerSetParam({key: 'is_moderator', value: Boolean(client?.moderator)}),
    userSpecsSuccessAction(specializations ?? []),
  ];
  return {
    changes: changes.filter(change => !!change),
    dictionaries: appDicts,
    policyPages: staticPages?.pages,
    startData: startData satisfies InitResponse,
  };
}

/** The changes that bring a refresh to the slices. Coins that a list lacks aren't added to it. */
export function partsOfRefresh(answer: Partial<RefreshAnswer>, {coins, portfolio}: RootState): Action[] {
  const tickerCoins = answer.tickerCoins ?? [];
  // When no coin of the list has changed, the held object itself comes back. The comparison below
  // relies on that to leave out a needless action.
  const market = withNewerCoins(coins.coins_list_payload, tickerCoins);
  // The portfolio's coins are keyed by id. With coins 1 and 5 in the answer and only 5 in the
  // portfolio, just 5 is passed on.
  const ownCoins = tickerCoins.filter(({id}) => id in portfolio.info_payload);
  // Apart from the coin list, these actions are sent at every refresh. Unlike at the start, an
  // answer without `global` empties the figures.
  return [
    newsLatestSuccessAction(answer.last24hours ?? {}),
    announcementSuccessAction(answer.announcement ?? {}),
    coinsGlobalSuccessAction(answer.global?.rates ?? noFigures),
    notifsUnreadSuccessAction(answer.notificationCenter?.unread ?? false),
    appReducerSetParam({key: 'services_enabled', value: answer.clientServiceShow}),
    appReducerSetParam({key: 'farming_ended', value: Boolean(answer.farmingEnd)}),
    ...(market === coins.coins_list_payload ? [] : [coinsListSuccessAction(market)]),
    coinsInfoSuccessAction(withCoins(coins.info_payload, answer.pinCoins ?? [])),
    folioCoinsInfoSuccessAction(withCoins(portfolio.info_payload, ownCoins)),
  ];
}
