import {AppConstants} from '#/constants/AppConstants';
import {fromUsd, toUsd} from '#/model/currencies';
import {sameId} from '#/model/ids';
import {folioLegend} from '#/model/legend';
import {computedCoins} from '#/model/profit';
import {folioSetActiveAction} from '#/store/slices/app';
import {store} from '#/store/store';
import type {Folio, FolioCoins, FolioId, FolioSort} from '#/types/folio';
import {getRates} from '../numbers/currencies';
import type {TextKey} from '#/translations';
import {translate} from '../texts/translate';

// The portfolio model's figures for what the store holds.

const app = () => store.getState().app;
const findFolio = (id: FolioId | null | undefined) => app().folio_all.find(folio => sameId(folio.id, id));
const mainFolio = () => app().folio_all.find(({main}) => main);

/** US dollars to a currency or, from any other, a currency to US dollars. */
export const currencyConverter = ({
  value,
  currency,
  fromCurrency,
}: {
  value: number;
  currency: string;
  fromCurrency?: string;
}) => (fromCurrency === 'USD' ? fromUsd(value, currency, getRates()) : toUsd(value, currency, getRates()));

export const getMainFolioId = () => (app().folio_all.length ? mainFolio()?.id : -1);

export function setActiveMainFolio() {
  const id = mainFolio()?.id;
  if (id) store.dispatch(folioSetActiveAction(id));
}

const noCoins: FolioCoins = {};

/** The coins of the shown portfolio or of the main one; of the first when there is no such portfolio. */
export const getActiveFolioCoins = (main = false): FolioCoins =>
  ((main ? mainFolio() : findFolio(app().folio_active_id)) ?? app().folio_all.at(0))?.folio_coins ?? noCoins;

export function getActiveFolioSort(main = false, id?: FolioId): FolioSort {
  const folioId = id ?? (main ? mainFolio()?.id : app().folio_active_id);
  return app().folio_active_sort[String(folioId)] ?? AppConstants.folioBaseSort;
}
export const getSortByFolio = (id: FolioId) => ({active_sort: getActiveFolioSort(false, id)});

export function getSortPeriodString(period: string) {
  const option = AppConstants.folioPeriodOptions.find(({name}) => name === period);
  return option ? translate(option.localized as TextKey) : '';
}

export const folioId2name = (id: FolioId) => findFolio(id)?.name ?? '';
export const folioId2Index = (id: FolioId) => app().folio_all.findIndex(folio => sameId(folio.id, id));
export const getFolioCount = () => app().folio_all.length;
export const folioList2Id = (list: Folio[] = []) => list.map(({id}) => id);

/** The figures of every coin of a portfolio, in its own currency. */
export const calcAllFolioCoins = (folio: Folio) =>
  computedCoins(
    folio,
    store.getState().portfolio.info_payload,
    getActiveFolioSort(false, folio.id).sort_modal_currency,
    getRates(),
  );

export const calcMultipleFolios = () => app().folio_all.map(calcAllFolioCoins);
export const calcFolioLegends = () =>
  calcMultipleFolios().map(coins => folioLegend(coins, AppConstants.colorArray));
