import {coinIdsIn} from '#/model/folioCoins';
import {hasPassed} from '#/platform/running/timing';
import {selectors} from '#/store/selectors';
import {dataRefreshRequestAction} from '#/store/slices/common';
import {farmingRequestAction} from '#/store/slices/farming';
import {newsGetAdsRequestAction} from '#/store/slices/news';
import {pollsRequestAction} from '#/store/slices/polls';
import {store, type RootState} from '#/store/store';
import type {RefreshQuery} from '#/types/init';
import {utils} from '#/utils';
import {sendUnsentPushes} from './push';
import {syncUserSettings} from './settingsInStep';
import {repeatFailedStarts} from './startAgain';
import {startQuery} from './startQuery';

/** The seconds from one refresh to the next. */
const PAUSE = 120;

/** So many coins of the market list are refreshed with those of the portfolios. */
const MARKET_COINS = 20;

/** What the refresh asks for; also the coins that are money, since the rates are their prices. */
export function refreshQuery(state: Pick<RootState, 'app' | 'coins' | 'portfolio'>): RefreshQuery {
  const {app, coins} = state;
  const shown = (coins.coins_list_payload.items ?? []).slice(0, MARKET_COINS);
  const others = [...selectors.moneyCoins(state), ...shown].map(({id}) => String(id));
  const ids = [...new Set([...coinIdsIn(app.folio_all), ...others])].sort();
  return {...startQuery(app), ...(ids.length && {tickerCoinIds: ids.join()})};
}

/** Asks for all that changes while the app is open. */
function renewInfo() {
  store.dispatch(pollsRequestAction());
  store.dispatch(newsGetAdsRequestAction());
  // It would take the place of a claim that is running.
  if (utils.loggedIn() && !store.getState().farming.farming_fetching)
    store.dispatch(farmingRequestAction({}));
  store.dispatch(dataRefreshRequestAction(refreshQuery(store.getState())));
}

let last = 0;
let interval: ReturnType<typeof setInterval> | undefined;

/** Refreshes the shown data now, unless that has just been done. */
export function refreshNow() {
  const now = utils.currentSeconds();
  if (!hasPassed(PAUSE, last, now)) return;
  last = now;
  repeatFailedStarts();
  // Only a start answer brings it.
  if (!store.getState().app.device_token) return;
  renewInfo();
  syncUserSettings();
  sendUnsentPushes();
}

export function stopRefreshing() {
  clearInterval(interval);
  interval = undefined;
}

/** Refreshes every two minutes; there is never more than one interval. */
export function startRefreshing() {
  stopRefreshing();
  interval = setInterval(refreshNow, 1000 * PAUSE);
}
