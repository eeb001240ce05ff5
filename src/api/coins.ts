/*
 * Turns coin queries into addresses and sends them through `api`; the click on an exchange is
 * posted, the rest is read. No request here passes the header of a signed-in user. The global
 * figures hang off the root path, the others off `coins()`.
 */
import {api} from '#/client/clients';
import {getPath} from '#/client/requestParts';
import type {
  ChartAnswer,
  ChartQuery,
  CoinInfoQuery,
  CoinItem,
  CoinPage,
  CoinSearchQuery,
  CoinsQuery,
  CurrencyList,
  ExchangePriceRow,
  ExchangesQuery,
  GlobalFigures,
} from '#/types/coins';

/**
 * A function, because `getPath` inserts the current language; a constant would keep the one from
 * module load.
 */
const coins = () => `/${getPath('coins')}`;

export function getCoinsList({page, page_size, sort_by, sort_dir, currency}: CoinsQuery) {
  // `||` also replaces 0, so page 0 is asked for as page 1. The sort fields have no fallback and
  // must come from the caller.
  const query = `page=${page || 1}&pagesize=${page_size || 20}&sortBy=${sort_by}&sortDir=${sort_dir}`;
  return api.get<Partial<CoinPage>>(`${coins()}/ticker/?${query}${currency ? `&currency=${currency}` : ''}`);
}

export const getCoinsGlobal = ({currency}: {currency: string}) =>
  api.get<GlobalFigures>(`/${getPath('root')}/globals/?currency=${currency}`);

export const getCurrencies = ({update}: {update?: number}) =>
  api.get<CurrencyList>(`${coins()}/currencies/?updated=${update || 0}`);

export function searchCoins({query, currency, searchCoinType}: CoinSearchQuery) {
  // Encoding keeps typed text inside its parameter: `a&b` becomes `a%26b` and does not start a new
  // one.
  const search = `searchQuery=${encodeURIComponent(query)}&currency=${currency}`;
  return api.get<CoinItem[]>(`${coins()}/search/?${search}&searchCoinType=${searchCoinType || 'name'}`);
}

/**
 * `join()` separates with commas, so ids 1 and 2 give `ids=1,2`.
 */
export const getCoinInfo = ({ids, currency}: CoinInfoQuery) =>
  api.get<CoinItem[]>(`${coins()}/?ids=${ids.join()}&currency=${currency || 'USD'}`);

export const getCoinChart = ({id, type, interval, currency}: ChartQuery) =>
  api.get<ChartAnswer>(
    `${coins()}/${encodeURIComponent(id)}/charts/${type}/?interval=${interval}&currency=${currency || 'USD'}`,
  );

export function getCoinExchangeStats({coin_id, currency, sortBy, sortDir}: ExchangesQuery) {
  const query = `currency=${currency}&sortBy=${sortBy}&sortDir=${sortDir}`;
  return api.get<ExchangePriceRow[]>(`${coins()}/${encodeURIComponent(coin_id)}/price/exchanges/?${query}`);
}

export const onGoToExchange = ({coin_id, exchange_id}: {coin_id: number; exchange_id: number}) =>
  api.post(`${coins()}/${encodeURIComponent(coin_id)}/click/exchanges/${encodeURIComponent(exchange_id)}/`);
