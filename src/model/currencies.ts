import type {CoinItem, CurrencyItem} from '#/types/coins';

/** What one unit of each currency is worth in US dollars. */
export type Rates = {readonly [currency: string]: number | undefined};

export const ratesOf = (currencies: readonly CurrencyItem[]): Rates =>
  Object.fromEntries(currencies.map(({name, priceUsd}) => [name, priceUsd]));

const coinNames: Record<string, string> = {BTC: 'Bitcoin', ETH: 'Ethereum'};

/** Whether amounts are held and shown in this coin, too. Another one may have the same symbol. */
export const isMoney = (coin: Pick<CoinItem, 'name' | 'symbol'> | null | undefined) =>
  Boolean(coin && Object.hasOwn(coinNames, coin.symbol) && coinNames[coin.symbol] === coin.name);

/** Whether a record lacks the price of a coin that is still traded: then the last one holds, or the coin would seem lost. */
export const lacksPrice = ({active, priceUsd}: Pick<CoinItem, 'active' | 'priceUsd'>) =>
  active !== false && priceUsd === null;

/** The symbol of a currency, "$" for "USD"; empty when the server lists none. */
export const signOf = (currencies: readonly CurrencyItem[] | undefined, currency: string) =>
  currencies?.find(({name}) => name === currency)?.symbol ?? '';

/** The number, or 0 in place of one that can't be shown. */
export const finite = (value: number) => (Number.isFinite(value) ? value : 0);

/** An amount in US dollars; 0 for a currency without a rate. */
export const toUsd = (value: number, currency: string, rates: Rates) =>
  finite(value * (rates[currency] ?? 0));

/** US dollars in a currency; 0 when it has no rate. */
export const fromUsd = (value: number, currency: string, rates: Rates) =>
  finite(value / (rates[currency] ?? 0));
