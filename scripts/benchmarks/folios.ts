/*
 * Builds portfolios from counts and indexes alone, so each run measures the same data. Portfolio
 * ids start at 0 and coin ids at 1, and all portfolios of one call hold the same coins.
 */
import type {Folio, FolioCoins} from '#/types/folio';

export const range = (count: number) => Array.from({length: count}, (_, index) => index);

/** The first coins of the market. */
export const coinIds = (count: number) => range(count).map(index => index + 1);

const coins = (count: number): FolioCoins =>
  Object.fromEntries(
    coinIds(count).map(id => {
      // Every fourth transaction is a sale: uids 3, 7, 11, 15 and 19. Prices run from 9.50 to
      // 9.69.
      const purchases = range(20).map(uid => ({
        uid,
        name: '',
        sale: uid % 4 === 3,
        price: (950 + uid) / 100,
        quantity: (125 + uid) / 1000,
        createDate: uid,
        currency: 'USD',
      }));
      return [id, {created: 0, purchases}];
    }),
  );

/** Portfolios of so many coins, with 20 transactions each. */
export const makeFolios = (count: number, coinCount = 50): Folio[] =>
  range(count).map(id => ({
    id,
    main: id === 0,
    name: `Portfolio ${id}`,
    createdAt: id,
    updatedAt: 0,
    folio_coins: coins(coinCount),
  }));
