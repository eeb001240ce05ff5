import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import type {CoinItem} from '#/types/coins';

export type CoinPart = Pick<CoinItem, 'id'> & Partial<CoinItem>;

/** The record that the sums and rates are made of; until there is one, the market's or the opener's. */
export const useFolioCoin = (item: CoinPart): CoinPart =>
  useAppSelector(
    state => state.portfolio.info_payload[item.id] ?? selectors.newestCoin(state, item.id) ?? item,
  );
