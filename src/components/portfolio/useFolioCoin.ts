import {useAppSelector} from '#/store/hooks';
import {selectors} from '#/store/selectors';
import type {CoinItem} from '#/types/coins';

export type CoinPart = Pick<CoinItem, 'id'> & Partial<CoinItem>;

/** The newest record of a coin; the opener's until there is one. */
export const useFolioCoin = (item: CoinPart): CoinPart =>
  useAppSelector(state => selectors.newestCoin(state, item.id) ?? item);
