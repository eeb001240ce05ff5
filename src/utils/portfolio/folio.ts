import {AppConstants} from '#/constants/AppConstants';
import {fromUsd, toUsd} from '#/model/currencies';
import {folioLegend} from '#/model/folioLegend';
import {computedCoins} from '#/model/profit';
import {selectors} from '#/store/selectors';
import {folioSetActiveAction} from '#/store/slices/app';
import {store, type RootState} from '#/store/store';
import type {TextKey} from '#/translations';
import type {Folio} from '#/types/folio';

type Conversion = {value: number; currency: string; fromCurrency?: string};

/** US dollars to a currency or, from any other, a currency to US dollars. */
export const currencyConverter = (state: RootState, {value, currency, fromCurrency}: Conversion) =>
  (fromCurrency === 'USD' ? fromUsd : toUsd)(value, currency, selectors.rates(state));

export function setActiveMainFolio() {
  const id = store.getState().app.folio_all.find(({main}) => main)?.id;
  if (id) store.dispatch(folioSetActiveAction(id));
}

/** The text of a period by which a portfolio shows its profit. */
export function getSortPeriodString(period: string, lang: (key: TextKey) => string) {
  const option = AppConstants.folioPeriodOptions.find(({name}) => name === period);
  return option ? lang(option.localized as TextKey) : '';
}

export const folioList2Id = (list: Folio[] = []) => list.map(({id}) => id);

/** The figures of every coin of a portfolio, in its own currency. */
export const calcAllFolioCoins = (state: RootState, folio: Folio) =>
  computedCoins(
    folio,
    state.portfolio.info_payload,
    selectors.folioSort(state, folio.id).sort_modal_currency,
    selectors.rates(state),
  );

export const calcMultipleFolios = (state: RootState) =>
  state.app.folio_all.map(folio => calcAllFolioCoins(state, folio));
export const calcFolioLegends = (state: RootState) =>
  calcMultipleFolios(state).map(coins => folioLegend(coins, AppConstants.colorArray));
