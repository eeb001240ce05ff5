import {idsOf} from '#/model/bookmarks';
import {coinIdsIn} from '#/model/folioCoins';
import {isMoney} from '#/model/currencies';
import {together} from '#/store/core/together';
import {soundSettings} from '#/store/session/accountSettings';
import {appReducerMassImport, appReducerSetParam, updateRequiredAction} from '#/store/slices/app';
import {initialSettings} from '#/store/slices/appState';
import {portfolioReducerSetParam} from '#/store/slices/portfolio';
import {proPinEnteredAction} from '#/store/slices/pro';
import {cleanUserReducerAction} from '#/store/slices/user';
import {persistor, store, type RootState} from '#/store/store';
import type {Folio} from '#/types/folio';
import {utils} from '#/utils';

const only = <T>(record: Record<string, T>, keys: Set<string>) =>
  Object.fromEntries(Object.entries(record).filter(([key]) => keys.has(key)));

/** The kept records without those of portfolios and coins that are gone; without portfolios all stay, and money always. */
export function prunedFolioRecords(
  folios: Folio[],
  sorts: RootState['app']['folio_active_sort'],
  coins: RootState['portfolio']['info_payload'],
) {
  if (!folios.length) return {sorts, coins};
  const folioIds = new Set(folios.map(({id}) => String(id)));
  const money = Object.keys(coins).filter(id => isMoney(coins[Number(id)]));
  const coinIds = new Set([...money, ...coinIdsIn(folios)]);
  return {sorts: only(sorts, folioIds), coins: only(coins, coinIds)};
}

/** What the last run was in the middle of means nothing to this one. */
export function cleanStore() {
  const {app, portfolio} = store.getState();
  const {sorts, coins} = prunedFolioRecords(app.folio_all, app.folio_active_sort, portfolio.info_payload);
  store.dispatch(
    together([
      cleanUserReducerAction(),
      portfolioReducerSetParam({key: 'info_payload', value: coins}),
      portfolioReducerSetParam({key: 'folio_coins_list_payload', value: {}}),
      appReducerMassImport({...initialSettings(), ...soundSettings(app), folio_active_sort: sorts}),
      appReducerSetParam({key: 'app_state', value: 'active'}),
      updateRequiredAction(false),
      proPinEnteredAction(false),
    ]),
  );
  utils.setActiveMainFolio();
}

/** A phone that was restored from a backup has the user's record, but not his tokens. One that can't tell has them. */
const hasTokens = () =>
  utils.retrieveAuthTokens().then(
    ({auth_token, refreshToken}) => Boolean(auth_token || refreshToken),
    () => true,
  );

/** Deletes what earlier runs have left in files, and the tokens of nobody; done when all of it is gone. */
export async function cleanStorage() {
  const {user, app} = store.getState();
  void utils.cleanupLogs();
  // The saved user and bookmarks may only be out of reach for the moment.
  if (!persistor.hasRead()) return;
  // What was bookmarked last has no record yet: the list of bookmarks makes it when it is next looked at.
  const bookmarked = idsOf(app.bookmarks_list_payload).map(id => ({id}));
  await Promise.allSettled([
    utils.cacheCleanup({bookmarkedNews: [...app.cached_bookmarks, ...bookmarked]}),
    user.auth_payload?.nickname && (await hasTokens()) ? null : utils.logoutUser(),
  ]);
}
