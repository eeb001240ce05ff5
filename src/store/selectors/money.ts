import {ratesOf, signOf, type Rates} from '#/model/currencies';
import type {CurrencyItem} from '#/types/coins';
import {oncePer} from '../oncePer';
import type {RootState} from '../store';

const ratesIn = oncePer(ratesOf);
const none: CurrencyItem[] = [];

/** The currencies with their rates: the latest list, or the one of the start data. */
export const currencies = ({coins, app}: RootState): CurrencyItem[] =>
  coins.currencies_payload?.items ?? app.init_response_data?.currencies ?? none;

/** What one unit of each currency is worth in US dollars. */
export const rates = (state: RootState): Rates => ratesIn(currencies(state));

/** The symbol of a currency. */
export const currencySign = ({app}: RootState, currency: string) =>
  signOf(app.init_response_data?.currencies, currency);
