import type {Folio} from '#/types/folio';
import {getFolioSyncStats, mergeFolios} from './syncChoice';

const folio = (id: string | number, main: boolean): Folio => ({
  id,
  main,
  name: String(id),
  createdAt: 1,
  updatedAt: 0,
  folio_coins: {},
});

test('a portfolio of the device never takes the place of an account portfolio with its id', () => {
  const account = [folio(7, true), folio(8, false)];
  const [renamed, own, ...rest] = mergeFolios([folio('7', true), folio('A', false)], account);
  expect(renamed).toMatchObject({name: '7', main: false});
  expect(String(renamed.id)).not.toBe('7');
  expect(own.id).toBe('A');
  expect(rest).toEqual(account);
});

test('a portfolio without coins or dates still has its line', () => {
  const lang = () => 'coins';
  expect(getFolioSyncStats({folio: folio(1, true), coins: [], sign: '€', lang})).toEqual({
    updatedText: '-',
    totalQuantityText: '0 coins',
    totalBalanceText: '$\u00A00',
    byCoinData: [],
  });
});
