import {store} from '#/store/store';
import {lightTheme} from '#/theme/theme';
import type {CoinAlert} from '#/types/alerts';
import {toPlainDecimal} from './plainDecimal';

/** The symbol of a currency, "$" for "USD"; empty when the server lists none. */
export const getCurrencySign = (currency: string): string =>
  store.getState().app.init_response_data?.currencies?.find(({name}) => name === currency)?.symbol ?? '';

export const isFiatCurrency = (currency = '') => !['BTC', 'ETH', '₿'].includes(currency.toUpperCase());

/** Red for losses, green for gains; both themes share these colours. */
export function getColorByValue(value: number | string | null | undefined): string {
  const n = Number(value);
  if (n > 0) return lightTheme.qvGreen;
  return n < 0 ? lightTheme.qvRed : lightTheme.qvMedium;
}

/** The decimals that show the difference of two numbers below 1: up to its second significant digit. */
export const definePrecision = (a: number, b: number): number =>
  /0\.(0+\d\d)/.exec(toPlainDecimal(a - b))?.[1].length ?? 4;

export const jsDivision = (a: number, b: number) => (a * 100) / b / 100;
