import {fromUsd, toUsd, type Rates} from '#/model/currencies';
import {lightTheme} from '#/theme/theme';
import type {AlertLevels} from '#/types/alerts';
import {capitalize} from '../texts/text';
import {toPlainDecimal} from './plainDecimal';

type Conversion = {value: number; fromCurrency: string; toCurrency: string};

/** An amount in another currency; 0 when one of the two has no rate. */
export const convertCurrency = ({value, fromCurrency, toCurrency}: Conversion, rates: Rates) =>
  fromUsd(toUsd(value, fromCurrency, rates), toCurrency, rates);

type Figure = 'price' | 'marketCap' | 'volume24h';

/** The name of a coin's figure in a currency: `priceEur`. */
export const figureField = <F extends Figure>(figure: F, currency: string) =>
  `${figure}${capitalize(currency)}` as `${F}${Capitalize<string>}`;

type Alert = Partial<AlertLevels> & Pick<AlertLevels, 'currency'> & {active: boolean};

/** The levels of the active alerts as prices in the display currency, each once; a chart draws a line at each. */
export function getCoinNotifValues(
  {notifs, sortModalCurrency}: {notifs: Alert[]; sortModalCurrency: string},
  rates: Rates,
): number[] {
  const levels = notifs
    .filter(({active}) => active)
    .flatMap(({above = 0, aboveDx = 0, belowDx = 0, below = 0, currency}) =>
      [above, aboveDx, belowDx, below].map(value =>
        convertCurrency({value, fromCurrency: currency, toCurrency: sortModalCurrency}, rates),
      ),
    );
  return [...new Set(levels)].filter(level => level > 0);
}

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
