/*
 * Checks that figures are reused by identity: toBe and includes compare references, so an equal
 * copy would fail.
 */
import {coin, deals, rates} from '#/model/forTests';
import type {Folio} from '#/types/folio';
import {folioFigures} from './folioFigures';

const folio = {
  id: 1,
  folio_coins: {
    7: {created: 1, purchases: deals(['buy', 1, 100, 1, 'BTC'])},
    8: {created: 2, purchases: deals(['buy', 2, 100, 1])},
  },
} as unknown as Folio;
const records = {7: coin, 8: {...coin, id: 8}};
/**
 * Called at the start of a test, because only the latest result for each coin and portfolio is
 * held.
 */
const usual = () => folioFigures(folio, records, 'USD', rates);

test('what a coin doesn’t depend on computes nothing anew', () => {
  const before = usual();
  expect(folioFigures(folio, {...records, 9: coin}, 'USD', {...rates, EUR: 2})).toBe(before);
});

// The balance is that of coin 8, second in the list: 2 * 300 gives 600. Without its record the
// list has one entry, and the new BTC rate touches only coin 7.
test.each([
  ['a new price', {...records, 8: {...coin, id: 8, priceUsd: 300}}, rates, 600],
  ['a late record', {7: coin}, rates, undefined],
  ['the rate in which it was bought', records, {...rates, BTC: 40_000}, 400],
])('%s changes the figures of its coin alone', (_, newRecords, newRates, balance) => {
  const before = usual();
  const now = folioFigures(folio, newRecords, 'USD', newRates);
  expect(now[1]?.computedBalance).toBe(balance);
  expect(now.filter(each => before.includes(each))).toHaveLength(1);
});

test('another currency', () => {
  expect(folioFigures(folio, records, 'EUR', rates)[0].computedBalance).toBe(160);
});
