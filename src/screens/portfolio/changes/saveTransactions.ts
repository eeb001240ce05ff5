import {keepFolios} from '#/components/portfolio/keepFolios';
import type {CoinPart} from '#/components/portfolio/useFolioCoin';
import {followed, isOfAccount} from '#/model/folioSync';
import {sameId} from '#/model/ids';
import {purchasesIn} from '#/model/purchases';
import {endOf} from '#/store/endOf';
import {folioUpdateAction} from '#/store/slices/app';
import {portfolioReducerSetParam} from '#/store/slices/portfolio';
import {folioRequestAction} from '#/store/slices/trevano';
import {store} from '#/store/store';
import type {CoinItem} from '#/types/coins';
import type {FolioId} from '#/types/folio';
import {utils} from '#/utils';
import {askAccount} from './folioChanges';
import {requestsAfter, requestsFor, storedAs, type LostTries, type Save} from './transactionRequests';

const held = () => store.getState().app.folio_all;

/** Hands the coin's record to the portfolio screens, which leave out a coin that has none. */
export function keepCoin(coin: CoinPart) {
  const {info_payload} = store.getState().portfolio;
  if (coin.priceUsd === undefined || info_payload[coin.id]) return;
  const value = {...info_payload, [coin.id]: coin as CoinItem};
  store.dispatch(portfolioReducerSetParam({key: 'info_payload', value}));
}

/** Waits until no portfolio of the device is on its way to the account. */
const uploadEnd = () =>
  new Promise<void>(resolve => {
    const check = () => {
      if (store.getState().trevano.folio_migration_fetching) return;
      unfollow();
      resolve();
    };
    const unfollow = store.subscribe(check);
    check();
  });

/** The account must know a portfolio as it is here before it can change. */
const isInAccount = (folioId: FolioId) => isOfAccount(folioId) && !store.getState().app.folio_only_here;

/** What was made or changed without the account goes up first, and may get other ids. */
async function placedInAccount(save: Save): Promise<Save | null> {
  const before = held();
  if ((await endOf(folioRequestAction())) !== 'accepted') return null;
  await uploadEnd();
  const now = held();
  const {coinId, transactions} = save;
  const folioId = followed(save.folioId, before, now);
  if (!isInAccount(folioId)) return null;
  if (save.editedIn === undefined) return {...save, folioId};
  const editedIn = followed(save.editedIn, before, now);
  const edited = purchasesIn(before, save.editedIn, coinId).find(({uid}) => sameId(uid, transactions[0].uid));
  const stored = edited && storedAs(edited, {coinId, folioId: editedIn}, now);
  return stored ? {...save, folioId, editedIn, transactions: [{...transactions[0], uid: stored.uid}]} : null;
}

/**
 * Stores transactions, and tells whether that has succeeded. When not, the next try takes `lost`: an answer that never
 * came says nothing about what the account holds, so it is asked first.
 */
export async function saveTransactions(save: Save, lost: LostTries): Promise<boolean> {
  const isSignedIn = utils.loggedIn();
  if (isSignedIn && !isInAccount(save.folioId)) {
    const placed = await placedInAccount(save);
    return placed !== null && saveTransactions(placed, lost);
  }
  const isRetry = lost.saves.length > 0;
  if (isRetry && isSignedIn && (await endOf(folioRequestAction({action_type: 'store'}))) !== 'accepted')
    return false;
  const requests = isRetry ? requestsAfter(lost, save, held()) : requestsFor(save, held());
  if (!lost.saves.length) lost.before = held();
  lost.saves.push(save);
  for (const request of requests) {
    if (!isSignedIn && 'coin_action_data' in request) {
      const {coinId, folioId, transactionsParams: transactions} = request.coin_action_data;
      store.dispatch(folioUpdateAction({coinId, folioId, transactions}));
      continue;
    }
    if ((await endOf(request)) === 'accepted') continue;
    // The portfolio may be gone from the account.
    askAccount();
    return false;
  }
  lost.saves = [];
  keepFolios();
  return true;
}
