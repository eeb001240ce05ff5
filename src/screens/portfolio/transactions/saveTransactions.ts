import {keepFolios} from '#/components/portfolio/changeFolios';
import type {CoinPart} from '#/components/portfolio/useFolioCoin';
import {endOf} from '#/store/endOf';
import {folioUpdateAction} from '#/store/slices/app';
import {portfolioReducerSetParam} from '#/store/slices/portfolio';
import {folioRequestAction} from '#/store/slices/trevano';
import {store} from '#/store/store';
import type {CoinItem} from '#/types/coins';
import {utils} from '#/utils';
import {requestsAfter, requestsFor, type LostTries, type Save} from './saving';

const held = () => store.getState().app.folio_all;

/** Hands the coin's record to the portfolio screens, which leave out a coin that has none. */
export function keepCoin(coin: CoinPart) {
  const {info_payload} = store.getState().portfolio;
  if (coin.priceUsd === undefined || info_payload[coin.id]) return;
  const value = {...info_payload, [coin.id]: coin as CoinItem};
  store.dispatch(portfolioReducerSetParam({key: 'info_payload', value}));
}

/**
 * Stores transactions, and tells whether that has succeeded. When not, the next try takes `lost`: an answer that never
 * came says nothing about what the account holds, so it is asked first.
 */
export async function saveTransactions(save: Save, lost: LostTries): Promise<boolean> {
  const {coinId, folioId, transactions, editedIn} = save;
  const isSignedIn = utils.loggedIn();
  if (!isSignedIn && editedIn === undefined) {
    store.dispatch(folioUpdateAction({coinId, folioId, transactions}));
    keepFolios();
    return true;
  }
  const isRetry = isSignedIn && lost.saves.length > 0;
  if (isRetry && (await endOf(folioRequestAction({action_type: 'store'}))) !== 'accepted') return false;
  const requests = isRetry ? requestsAfter(lost, save, held()) : requestsFor(save, held());
  if (!lost.saves.length) lost.before = held();
  lost.saves.push(save);
  for (const request of requests) if ((await endOf(request)) !== 'accepted') return false;
  lost.saves = [];
  keepFolios();
  return true;
}
