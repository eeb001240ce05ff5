import type {Folio, FolioCoins} from '#/types/folio';

// A backup file may hold anything: only what has the form of portfolios may take their place.

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const isCoin = (value: unknown) =>
  isRecord(value) && Array.isArray(value.purchases) && value.purchases.every(isRecord);

/** Each under the id of a coin: a portfolio with any other key can't be drawn. */
const isCoins = (value: unknown) =>
  isRecord(value) && Object.entries(value).every(([id, coin]) => /^\d+$/.test(id) && isCoin(coin));

const isFolio = (value: unknown) =>
  isRecord(value) && value.id != null && typeof value.name === 'string' && isCoins(value.folio_coins);

/** Whether it is a list of portfolios with something in it. */
export const holdsFolios = (value: unknown): value is Folio[] =>
  Array.isArray(value) && value.length > 0 && value.every(isFolio);

/** Whether it is the coins of one portfolio, the form of older copies, with something in it. */
export const holdsCoins = (value: unknown): value is FolioCoins =>
  isCoins(value) && Object.keys(value as FolioCoins).length > 0;

/** Whether a portfolio holds the coins of a copy in the older form, with as many transactions of each. */
export function isMadeOf({folio_coins}: Folio, copy: unknown): boolean {
  const coins = isRecord(copy) && Array.isArray(copy.clientCoins) ? copy.clientCoins.filter(isRecord) : [];
  const sizeOf = ({purchases, d}: Record<string, unknown>) =>
    [purchases, d].find(list => Array.isArray(list) && list.length) as unknown[] | undefined;
  const filled = coins.filter(sizeOf);
  return (
    filled.length > 0 &&
    filled.length === Object.keys(folio_coins).length &&
    filled.every(coin => folio_coins[Number(coin.coinId)]?.purchases.length === sizeOf(coin)?.length)
  );
}
