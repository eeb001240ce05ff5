/*
 * Checks the texts for an empty portfolio.
 */
import type {Folio} from '#/types/folio';
import {getFolioSyncStats} from './syncChoice';

const folio = (id: string | number, main: boolean): Folio => ({
  id,
  main,
  name: String(id),
  createdAt: 1,
  updatedAt: 0,
  folio_coins: {},
});

test('a portfolio without coins or dates still has its line', () => {
  const lang = () => 'coins';
  // The euro sign is passed in, yet dollars are expected: the sign is used only when there are
  // coins.
  expect(getFolioSyncStats({folio: folio(1, true), coins: [], sign: '€', lang})).toEqual({
    updatedText: '-',
    totalQuantityText: '0 coins',
    totalBalanceText: '$\u00A00',
    byCoinData: [],
  });
});
