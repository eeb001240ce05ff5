import type {FolioCoinFigures} from '#/model/profit';
import type {Folio} from '#/types/folio';

/** The coins of a portfolio whose records haven't come yet. */
export const missingCoins = ({folio_coins}: Folio, coins: FolioCoinFigures[]) =>
  Object.keys(folio_coins)
    .map(Number)
    .filter(id => !coins.some(coin => coin.id === id));

/**
 * Whether these figures tell what the portfolio is worth: while a record is still to come, a part of it would pass for the
 * whole. Those that the market doesn't know aren't waited for, yet a filled portfolio is never worth 0.
 */
export function isWhole(folio: Folio, coins: FolioCoinFigures[], unlisted: number[]) {
  const missing = missingCoins(folio, coins);
  return coins.length ? missing.every(id => unlisted.includes(id)) : !missing.length;
}
