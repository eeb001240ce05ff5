import {coinIdsIn} from '#/model/folioCoins';
import {endOf} from '#/store/endOf';
import {selectors} from '#/store/selectors';
import {coinsCurrenciesRequestAction} from '#/store/slices/coins';
import {folioCoinsInfoRequestAction} from '#/store/slices/portfolio';
import {folioAlertsListRequestAction, folioRequestAction} from '#/store/slices/trevano';
import {store, type RootState} from '#/store/store';
import {utils} from '#/utils';

/** Whether anything that the tab shows is on its way, or a change of it. */
export const isFetching = ({portfolio, trevano}: RootState) =>
  portfolio.info_fetching ||
  trevano.folio_fetching ||
  trevano.folio_edit_fetching ||
  trevano.alerts_list_fetching ||
  trevano.folio_coin_action_fetching ||
  trevano.folio_transaction_fetching ||
  trevano.folio_restore_fetching ||
  trevano.folio_migration_fetching;

/** The account's portfolios. Nothing is done with them here: the app compares them with those of the device. */
export function loadFolios() {
  if (utils.loggedIn() && !isFetching(store.getState())) store.dispatch(folioRequestAction());
}

/** The alerts of a portfolio, of the active one if it isn't named. They are asked for when it is first shown. */
export const alertsRequest = (folioId = store.getState().app.folio_active_id) =>
  utils.loggedIn() && folioId !== null ? folioAlertsListRequestAction({params: null, folioId}) : null;

/** Everything that the tab shows, asked anew; a pull asks for the account's portfolios whatever else is running. */
function refreshRequests(isPull: boolean) {
  const state = store.getState();
  const held = coinIdsIn(state.app.folio_all).map(Number);
  // The rates are the prices of coins, too.
  const ids = new Set([...held, ...selectors.moneyCoins(state).map(({id}) => id)]);
  const asksAccount = utils.loggedIn() && (isPull || !isFetching(state));
  return [
    asksAccount ? folioRequestAction() : null,
    isPull && selectors.isFolioOfAccount(state, state.app.folio_active_id) ? alertsRequest() : null,
    held.length ? folioCoinsInfoRequestAction({currency: 'USD', ids: [...ids]}) : null,
    coinsCurrenciesRequestAction({update: 0}),
  ].filter(request => request !== null);
}

export const refreshFolios = () => refreshRequests(false).forEach(request => store.dispatch(request));

/** Done when the last of the requests has ended. */
export const pullFolios = () => Promise.all(refreshRequests(true).map(endOf));
