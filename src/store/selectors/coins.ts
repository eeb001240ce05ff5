import type {CoinItem} from '#/types/coins';
import type {RootState} from '../store';

/** The newest record of a coin that the device holds, wherever it was loaded. */
export const newestCoin = ({coins, portfolio}: RootState, id: number): CoinItem | undefined =>
  [
    portfolio.info_payload[id],
    coins.info_payload[id],
    coins.coins_list_payload.items?.find(coin => coin.id === id),
  ].reduce((newest, record) => ((record?.lastUpdated ?? 0) > (newest?.lastUpdated ?? 0) ? record : newest));
