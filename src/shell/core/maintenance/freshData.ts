import {selectors} from '#/store/selectors';
import {dataRefreshRequestAction} from '#/store/slices/common';
import {farmingRequestAction} from '#/store/slices/farming';
import {newsGetAdsRequestAction} from '#/store/slices/news';
import {pollsRequestAction} from '#/store/slices/polls';
import {folioCoinsInfoRequestAction} from '#/store/slices/portfolio';
import {store, type RootState} from '#/store/store';
import type {Folio} from '#/types/folio';
import type {RefreshQuery} from '#/types/init';
import {utils} from '#/utils';
import {startQuery} from '../startQuery';

/** So many coins of the market list are refreshed with those of the portfolios. */
const MARKET_COINS = 20;

const coinIds = (folios: Folio[]) => folios.flatMap(({folio_coins}) => Object.keys(folio_coins));

/** What the refresh asks for; also the coins that are money, since the rates are their prices. */
export function refreshQuery(state: Pick<RootState, 'app' | 'coins' | 'portfolio'>): RefreshQuery {
  const {app, coins} = state;
  const shown = (coins.coins_list_payload.items ?? []).slice(0, MARKET_COINS);
  const others = [...selectors.moneyCoins(state), ...shown].map(({id}) => String(id));
  const ids = [...new Set([...coinIds(app.folio_all), ...others])].sort();
  return {...startQuery(app), ...(ids.length && {tickerCoinIds: ids.join()})};
}

/** Asks for all that changes while the app is open. */
export function renewInfo() {
  store.dispatch(pollsRequestAction());
  store.dispatch(newsGetAdsRequestAction());
  // It would take the place of a claim that is running.
  if (utils.loggedIn() && !store.getState().farming.farming_fetching)
    store.dispatch(farmingRequestAction({}));
  store.dispatch(dataRefreshRequestAction(refreshQuery(store.getState())));
}

/** Fetches the records that coins of these portfolios lack. */
export function ensureHasCoinInfo(folios: Folio[] = []) {
  const {info_payload} = store.getState().portfolio;
  const ids = [...new Set(coinIds(folios))].filter(id => !(id in info_payload)).map(Number);
  if (ids.length) store.dispatch(folioCoinsInfoRequestAction({currency: 'USD', ids}));
}
