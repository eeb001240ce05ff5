import type {Folio} from '#/types/folio';
import {holdSame, requiresManualSync} from './folioSync';
import {deals, type Deal} from './forTests';

const SECOND = 1000;
const folio = (id: string | number, updatedAt = 0, list: Deal[] = [['buy', 1, 2, SECOND]], name = 'Own') =>
  ({id, updatedAt, name, folio_coins: {7: {created: 0, purchases: deals(...list)}}}) as unknown as Folio;

test.each([
  ['nothing on both sides', [], [], false],
  ['an integer and its text', [folio(7)], [folio('7')], false],
  ['another id', [folio(7)], [folio(8)], true],
  ['one more', [folio(7)], [folio(7), folio(8)], true],
  ['10 seconds apart', [folio(7, 10 * SECOND)], [folio(7)], false],
  ['11 seconds apart', [folio(7, 11 * SECOND)], [folio(7)], true],
  ['a newer transaction', [folio(7)], [folio(7, 0, [['buy', 1, 2, 2 * SECOND]])], true],
  ['the same second', [folio(7)], [folio(7, 0, [['buy', 1, 2, SECOND + 400]])], false],
])('a choice between device and account, %s: %j', (_, device, account, expected) => {
  expect(requiresManualSync(device, account)).toBe(expected);
});

test.each([
  ['a late answer', folio(7, 99 * SECOND), true],
  ['the same second', folio(7, 0, [['buy', 1, 2, SECOND + 400]]), true],
  ['another name', folio(7, 0, undefined, 'Other'), false],
  ['another price', folio(7, 0, [['buy', 1, 3, SECOND]]), false],
])('hold the same, %s: %s', (_, account, expected) => {
  expect(holdSame([folio(7)], [account])).toBe(expected);
});
