/*
 * Runs the portfolio and price alert routes against one server that the tests share. Before each
 * test the world is reset and the added clock time goes back to zero, so no test sees what another
 * has left. The server's clock reads `passed` at each call, so a test moves time simply by
 * assigning it.
 */
import {transformApiData} from '#/model/apiFolio';
import type {ApiFolio} from '#/types/folio';
import {asking, serveClients, testStart} from '../forTests';

let served: Awaited<ReturnType<typeof serveClients>>;
let passed = 0;

beforeAll(async () => {
  served = await serveClients({clock: () => testStart + passed});
});
afterAll(() => served.stop());
beforeEach(() => {
  passed = 0;
  served.world.reset();
});

const buy = (quantity: number, sale = false) => ({
  name: '',
  sale,
  quantity,
  price: 1,
  currency: 'USD',
  date: 1,
});

test('nobody can sell or move more than there is', async () => {
  const ask = asking(served.world, 2);
  const [one, other] = [await ask('POST trevano/', {name: 'One'}), await ask('POST trevano/', {name: 'Two'})];
  const coin = `trevano/${one.id}/coins/1/`;
  // 3 bought and 2 sold leave 1, so the sale of 2 more that follows has to be refused.
  const {transactions} = await ask<ApiFolio>(`POST ${coin}`, [buy(3), buy(2, true)]);
  expect((await ask(`POST ${coin}`, [buy(2, true)])).code).toBe('error.quantity');
  // Neither transaction can go alone: without the purchase this portfolio would hold -2, and the
  // sale by itself would put the other one at -2.
  const sold = `trevano/${one.id}/transactions/${transactions![0].id}/transfer/`;
  expect((await ask(`PUT ${sold}`, {trevanoId: other.id})).code).toBe('error.quantity');
  // Moving the whole coin takes both transactions together, which leaves 0 here and 1 there.
  await ask(`PUT ${coin}`, {trevanoId: other.id});
  const folios = await ask<ApiFolio[]>('GET trevano/');
  expect(folios.map(folio => [folio.main, folio.transactions!.length])).toEqual([
    [true, 0],
    [false, 2],
  ]);
});

test('an upload leaves exactly what was sent', async () => {
  const ask = asking(served.world, 1);
  const [first, second, third] = transformApiData(await ask<ApiFolio[]>('GET trevano/'));
  // The upload differs from the server in four ways: a new name, another order, an id the server
  // has not given out, and no third portfolio.
  const sent = [
    {...second, name: 'Renamed'},
    {...first, id: 'made-here', main: true},
  ];
  const kept = await ask<ApiFolio[]>('POST trevano/backup/unpack/', sent);
  expect(kept.map(({name, main}) => [name, main])).toEqual([
    ['Renamed', false],
    [first.name, true],
  ]);
  expect(kept[0].id).toBe(second.id);
  expect(kept.map(({id}) => id)).not.toContain(third.id);
  // With `recreate` even portfolios the server knows get new ids, so none of the kept ids may come
  // back.
  const anew = await ask<ApiFolio[]>('POST trevano/backup/unpack/?recreate=true', transformApiData(kept));
  expect(anew.some(({id}) => kept.some(old => old.id === id))).toBe(false);
  expect(await ask('GET trevano/')).toEqual(anew);
});

test('a price that passes its level is reported once', async () => {
  const ask = asking(served.world);
  const [{priceUsd}] = await ask('GET coins/?ids=1');
  // Both levels sit at the current price, so a move in either direction passes one of them.
  const alert = {coinId: 1, above: priceUsd, below: priceUsd, currency: 'USD', quantity: 1};
  await ask('POST alerts/coins/phone/', alert);
  await ask('PUT notification-center/phone/all/');
  expect(await ask('GET notification-center/phone/have-unread/')).toBe(false);
  passed = 3_600_000;
  expect(await ask('GET notification-center/phone/have-unread/')).toBe(true);
  const {items} = await ask('GET notification-center/phone/?page=1');
  // The notifications have been asked for twice since the hour passed, and still there is a single
  // unread one; the alert itself is now inactive.
  expect(items.filter(({read}: {read: boolean}) => !read)).toHaveLength(1);
  expect(items[0]).toMatchObject({type: 'coin', title: expect.stringContaining('Bitcoin')});
  expect(await ask('GET alerts/coins/phone/')).toMatchObject([{coin: {id: 1}, active: false}]);
});
