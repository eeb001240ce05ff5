import {lacksPrice} from '#/model/currencies';
import type {CoinItem} from '#/types/coins';
import type {RootState} from '../store';

/** One without a price comes after all others, and none at all comes last. */
function newness(record: CoinItem | undefined) {
  if (!record) return -1;
  return lacksPrice(record) ? 0 : record.lastUpdated || 0;
}

/** The newest record of a coin that the device holds, wherever it was loaded. */
export const newestCoin = ({coins, portfolio}: RootState, id: number): CoinItem | undefined =>
  [
    portfolio.info_payload[id],
    coins.info_payload[id],
    coins.coins_list_payload.items?.find(coin => coin.id === id),
  ].reduce((newest, record) => (newness(record) > newness(newest) ? record : newest));
