import type {Rates} from '#/model/currencies';
import {computedCoins, type FolioCoinFigures} from '#/model/profit';
import type {CoinsById} from '#/types/coins';
import type {Folio, FolioCoin} from '#/types/folio';

// A new price must draw the cards of its coin alone. So what stayed equal is the very same record, and nothing is
// computed twice: the store's records are never changed in place, and each is the key to what was made of it.

type Sources = [records: CoinsById, currency: string, rates: Rates];

const coinsHeld = new WeakMap<FolioCoin, {inputs: unknown[]; figures: FolioCoinFigures[]}>();
const listsHeld = new WeakMap<Folio, {sources: Sources; figures: FolioCoinFigures[]}>();

const areSame = (a: unknown[], b: unknown[]) =>
  a.length === b.length && a.every((value, index) => Object.is(value, b[index]));

/** One coin of a portfolio; none while its record hasn't arrived. */
function coinFigures(folio: Folio, id: number, [records, currency, rates]: Sources) {
  const coin = folio.folio_coins[id];
  const currencies = [currency, ...coin.purchases.map(purchase => purchase.currency)];
  const inputs = [records[id], currency, ...currencies.map(code => rates[code])];
  const held = coinsHeld.get(coin);
  if (held && areSame(held.inputs, inputs)) return held.figures;
  const figures = computedCoins({...folio, folio_coins: {[id]: coin}}, records, currency, rates);
  coinsHeld.set(coin, {inputs, figures});
  return figures;
}

/** The computed coins of a portfolio in its display currency. */
export function folioFigures(folio: Folio, ...sources: Sources): FolioCoinFigures[] {
  const held = listsHeld.get(folio);
  if (held && areSame(held.sources, sources)) return held.figures;
  const coins = Object.keys(folio.folio_coins).flatMap(id => coinFigures(folio, Number(id), sources));
  const figures = held && areSame(held.figures, coins) ? held.figures : coins;
  listsHeld.set(folio, {sources, figures});
  return figures;
}
