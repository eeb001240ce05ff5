/*
 * Turns the answer to a start request, and that to a later refresh, into redux actions. Nothing is
 * dispatched here: both functions read the state they are given and return the changes for the
 * caller to apply. A start also hands back the cleaned start data, the dictionaries and the policy
 * pages, while the parts that users change themselves go through partsOfUser with the moment of
 * asking. A start may bring new coins into the market list; a refresh updates coins already in it.
 */
import type {Action} from 'redux';
import {appReducerSetParam} from '#/store/slices/app';
import {coinsGlobalSuccessAction, coinsInfoSuccessAction, coinsListSuccessAction} from '#/store/slices/coins';
import {announcementSuccessAction, userSpecsSuccessAction} from '#/store/slices/common';
import {
  newsGetAdsSuccessAction,
  newsLatestSuccessAction,
  newsSourcesSuccessAction,
} from '#/store/slices/news';
import {notifsUnreadSuccessAction} from '#/store/slices/notifications';
import {folioCoinsInfoSuccessAction, portfolioReducerSetParam} from '#/store/slices/portfolio';
import type {RootState} from '#/store/store';
import type {GlobalFigures} from '#/types/coins';
import type {InitResponse, RefreshAnswer, StartAnswer, StartQuery} from '#/types/init';
import {recordsOf} from '../checks/recordOf';
import {soundSources} from '../checks/soundSources';
import {withCoins, withNewerCoins, withOwnCoins, withStartCoins} from '../coins/coinPages';
import {partsOfUser} from './userParts';

/** The lists of records among the start data. They are kept for later runs, so a damaged one would break those, too. */
const lists = [
  'articleReactions',
  'clientFeedbackClaims',
  'commentReactions',
  'currencies',
  'feedbackThemes',
  'languages',
  'rubrics',
  'specializations',
  'trevanoAlert',
] as const satisfies (keyof InitResponse)[];

/**
 * Only lists that came are cleaned, so one that is absent or null stays so and isn't turned into
 * an empty list. For example, currencies as [null, {…}] becomes [{…}], while languages as null
 * stays null.
 */
function withSoundLists(data: InitResponse): InitResponse {
  const sent = lists.filter(key => data[key] != null);
  return {...data, ...Object.fromEntries(sent.map(key => [key, recordsOf<object>(data[key])]))};
}

/**
 * Takes the place of the rates when the answer has a global part without them. It is one shared
 * object, so it must not be changed.
 */
const noFigures = {} as GlobalFigures;

/**
 * Parts the start answer into the changes that bring it to the slices, and what is kept as the start data. What the
 * answer lacks empties its place, except for the parts with a condition.
 */
export function partsOfStart(
  answer: Partial<StartAnswer>,
  state: RootState,
  {askedAt, tickerCurrency}: {askedAt: number} & StartQuery,
) {
  // Whatever is named here stays out of the start data; a new field of the answer lands there
  // unless it is added to this list. The names with an underscore are taken out for that reason
  // alone: partsOfUser reads bookmarks, coinRateAlert and notificationCenter from the answer
  // itself.
  const {
    advertisings,
    announcement,
    appDicts,
    articlesLast24Hours,
    banner: _banner,
    bookmarks: _bookmarks,
    client,
    coinRateAlert: _coinRateAlert,
    global,
    notificationCenter: _notificationCenter,
    pinCoins,
    staticPages,
    ticker,
    twitter,
    web,
    ...others
  } = answer;
  const startData = withSoundLists(others);
  // Read from the cleaned data and not from the answer, so specializations has lost its damaged
  // records before it reaches its slice.
  const {clientServiceShow, farming, selvar, specializations} = startData;
  const {coins, portfolio} = state;
  const records = [...recordsOf(ticker?.items), ...recordsOf(pinCoins)];

  // An entry behind && gives a falsy value when its part is missing, and the slice then keeps what
  // it holds. The others run regardless: without client, is_moderator becomes false, and without
  // announcement an empty one is set.
  const changes = [
    announcementSuccessAction(announcement ?? {}),
    global && coinsGlobalSuccessAction(global.rates ?? noFigures),
    coinsListSuccessAction(withStartCoins(coins.coins_list_payload, ticker, tickerCurrency)),
    ...partsOfUser(answer, state, askedAt),
    newsLatestSuccessAction(articlesLast24Hours ?? {}),
    advertisings && newsGetAdsSuccessAction({...advertisings, items: recordsOf(advertisings.items)}),
    coinsInfoSuccessAction(withCoins(coins.info_payload, pinCoins)),
    portfolioReducerSetParam({key: 'info_payload', value: withOwnCoins(portfolio.info_payload, records)}),
    newsSourcesSuccessAction(soundSources({web, twitter})),
    appReducerSetParam({key: 'services_enabled', value: clientServiceShow}),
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
export function partsOfRefresh(answer: Partial<RefreshAnswer>, state: RootState): Action[] {
  const {coins, portfolio} = state;
  const records = [...recordsOf(answer.pinCoins), ...recordsOf(answer.tickerCoins)];
  // The same list object comes back when no record is newer. The comparison by identity below
  // depends on this to leave out a needless change of the list.
  const market = withNewerCoins(coins.coins_list_payload, records);
  // Empty rates are passed over here, so the held figures stay; at a start, a global part without
  // rates replaces them with an empty record.
  const figures = answer.global?.rates;
  return [
    newsLatestSuccessAction(answer.last24hours ?? {}),
    announcementSuccessAction(answer.announcement ?? {}),
    ...(figures && Object.keys(figures).length ? [coinsGlobalSuccessAction(figures)] : []),
    notifsUnreadSuccessAction(answer.notificationCenter?.unread ?? false),
    appReducerSetParam({key: 'services_enabled', value: answer.clientServiceShow}),
    appReducerSetParam({key: 'farming_ended', value: Boolean(answer.farmingEnd)}),
    ...(market === coins.coins_list_payload ? [] : [coinsListSuccessAction(market)]),
    coinsInfoSuccessAction(withCoins(coins.info_payload, answer.pinCoins)),
    folioCoinsInfoSuccessAction(withOwnCoins(portfolio.info_payload, records)),
  ];
}
