import {folioListUpdater} from '#/model/folioListUpdater';
import {together} from '#/store/core/together';
import {
  appSetIsMigratedAction,
  coinsSetPinnedAction,
  folioAllSetAction,
  folioSetActiveAction,
  folioUpdateAction,
  migrationDoneAction,
  newsSourceAction,
} from '#/store/slices/app';
import {store} from '#/store/store';
import type {Folio, TransactionsUpdate} from '#/types/folio';
import {utils} from '#/utils';

type Holding = Omit<TransactionsUpdate, 'folioId'>;

type OldRecords = {
  /** What the new portfolio will hold; null makes none. */
  holdings: Holding[] | null;
  /** Ids of coins. */
  pinned: number[];
  /** Ids of news sources. */
  sources: number[];
};

/** One more portfolio beside those that the device has, and the one that is shown. */
function newPortfolio(folio_all: Folio[], holdings: Holding[]) {
  const folioId = utils.generateUID();
  const list = folioListUpdater({
    action: 'edit',
    payload: {folio_all, name: 'Trevano 1'},
    newId: () => folioId,
  });
  return [
    folioAllSetAction(list),
    folioSetActiveAction(folioId),
    ...holdings.map(holding => folioUpdateAction({...holding, folioId})),
  ];
}

/**
 * Brings the old records into the store, and notes that they are here. Both are one change: if the app ended between
 * them, the next import would bring the holdings a second time.
 */
export function takeOver({holdings, pinned, sources}: OldRecords) {
  const {folio_all, pinned_coins} = store.getState().app;
  store.dispatch(
    together([
      ...(holdings ? newPortfolio(folio_all, holdings) : []),
      coinsSetPinnedAction([...new Set([...pinned_coins, ...pinned])]),
      ...sources.map(id => newsSourceAction(id)),
      migrationDoneAction(true),
      appSetIsMigratedAction(true),
    ]),
  );
}
