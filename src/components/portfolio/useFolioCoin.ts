import {useAppSelector} from '#/store/hooks';
import type {CoinItem} from '#/types/coins';

export type CoinPart = Pick<CoinItem, 'id'> & Partial<CoinItem>;

/** The newest record of a coin that the portfolio holds; the market's, or the opener's, until it has come. */
export const useFolioCoin = (item: CoinPart): CoinPart =>
  useAppSelector(
    ({portfolio, coins}) =>
      portfolio.info_payload[item.id] ??
      coins.coins_list_payload.items?.find(({id}) => id === item.id) ??
      item,
  );
