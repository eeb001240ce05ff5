import {AppConstants} from '#/constants/AppConstants';
import type {CoinItem} from '#/types/coins';
import type {MarketSort} from '#/types/settings';
import {utils} from '#/utils';

const changeFields: Record<string, string | undefined> = AppConstants.periodSort2ApiSort;

/** The field that holds a coin's change over the chosen period. */
export const changeField = ({sort_modal_period}: Pick<MarketSort, 'sort_modal_period'>) =>
  changeFields[sort_modal_period] ?? '-';

/** The newest of a coin's records that has a price in the currency; if none has, the newest one. */
export function newestRecord<T extends Partial<CoinItem>>(records: (T | undefined)[], currency: string): T {
  const held = records.filter(record => record !== undefined);
  const priced = held.filter(record => record[utils.figureField('price', currency)] != null);
  return (priced.length ? priced : held).reduce((newest, record) =>
    (record.lastUpdated ?? 0) > (newest.lastUpdated ?? 0) ? record : newest,
  );
}

export type Currency = {currencyName: string; currencySymbol: string; isETH: boolean};

/** The price as it is read; without an amount only the sign is shown. */
export function priceText(coin: Partial<CoinItem>, {currencyName, currencySymbol, isETH}: Currency) {
  const price = coin[utils.figureField('price', currencyName)];
  const amount = price == null ? '' : String(price === 0 ? 0 : utils.formatNumber({n: price}));
  return isETH ? amount : utils.mirroredMoney(currencySymbol, amount);
}

/** Market cap or volume, shortened. */
export function figureText(
  coin: Partial<CoinItem>,
  figure: 'marketCap' | 'volume24h',
  {currencyName, currencySymbol}: Currency,
) {
  const amount = coin[utils.figureField(figure, currencyName)];
  return utils.money(currencySymbol, amount == null ? '' : String(utils.abbreviateNumber({num: amount})));
}
