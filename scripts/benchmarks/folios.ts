import type {Folio, FolioCoins} from '#/types/folio';

export const range = (count: number) => Array.from({length: count}, (_, index) => index);

/** The first 50 coins of the market. */
export const coinIds = range(50).map(index => index + 1);

const coins = (): FolioCoins =>
  Object.fromEntries(
    coinIds.map(id => {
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

/** Portfolios of 50 coins with 20 transactions each. */
export const makeFolios = (count: number): Folio[] =>
  range(count).map(id => ({
    id,
    main: id === 0,
    name: `Portfolio ${id}`,
    createdAt: id,
    updatedAt: 0,
    folio_coins: coins(),
  }));
