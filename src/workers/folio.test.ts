/*
 * Runs the portfolio workers against the development server and compares what the account accepted
 * with what the device holds. Before each test the server's world is reset, the device's list
 * emptied and BORIS signed in, so a test creates the portfolios it needs. Special answers are
 * prepared with next, and endOf then tells whether an action was accepted or refused. The device's
 * list is read from app.folio_all, the account's listed answer from trevano.folio_payload.
 */
import {folioAllSetAction} from '#/store/slices/app';
import * as folio from '#/store/slices/trevano';
import {store} from '#/store/store';
import type {FolioTransaction} from '#/types/folio';
import {endOf, withServer} from './forTests';

const server = withServer();
// Their accounts are empty.
const BORIS = 2;
const CARL = 4;
const folios = () => store.getState().app.folio_all;
const named = (name: string) => folios().find(each => each.name === name)!;

/**
 * The uid follows from the quantity, so purchase(2) is 'device-2', and the fixed date makes two
 * calls with the same quantity equal.
 */
const purchase = (quantity: number): FolioTransaction => ({
  uid: `device-${quantity}`,
  name: '',
  sale: false,
  price: 10,
  quantity,
  createDate: Date.parse('2026-01-02T03:04:05.678Z'),
  currency: 'USD',
});

beforeEach(async () => {
  server.served.world.reset();
  // One store serves the whole file, so portfolios left by the previous test have to go before the
  // next sign-in.
  store.dispatch(folioAllSetAction([]));
  await server.signIn(BORIS);
});
afterEach(() => server.signOut());

const create = (name: string) => endOf(folio.folioRequestAction({name}));
const buy = (folioId: number | string, quantity: number, coinId = 1) =>
  folio.folioCoinEditRequestAction({
    folioId,
    coinId,
    action_type: 'update_transactions',
    transactionsParams: [purchase(quantity)],
  });

test('what the account has accepted stands on the device as it stands there', async () => {
  await create('Savings');
  await create('Play');
  expect(folios().filter(({main}) => main)).toHaveLength(1);
  const {id} = named('Savings');

  // Two quick purchases and a new name, sent without waiting.
  const ends = await Promise.all([
    endOf(buy(id, 2)),
    endOf(buy(id, 3)),
    endOf(folio.folioEditRequestAction({folioId: id, action_type: 'edit', name: 'House'})),
  ]);
  expect(ends).toEqual(['accepted', 'accepted', 'accepted']);
  const {purchases} = named('House').folio_coins[1];
  expect(purchases.map(({quantity}) => quantity).sort()).toEqual([2, 3]);
  // The purchases were sent with text uids such as 'device-2'. A number shows that the account's
  // version has taken their place, with the date kept to the millisecond.
  expect(purchases[0]).toMatchObject({uid: expect.any(Number), createDate: purchase(2).createDate});

  // Without transactionsParams the action deletes the purchase. The first deletion leaves one of
  // the two, and the second takes coin 1 out of folio_coins altogether.
  const [first, second] = purchases.map(({uid}) =>
    folio.folioTransactionRequestAction({
      folioId: id,
      coinId: 1,
      transactionId: uid,
      action_type: 'update_transactions',
    }),
  );
  await endOf(first);
  expect(named('House').folio_coins[1].purchases).toHaveLength(1);
  await endOf(second);
  expect(named('House').folio_coins).toEqual({});
});

test('a refused change leaves the device as it was', async () => {
  await create('Savings');
  const before = folios();
  server.served.next({path: '/coins/1/', status: 500});
  expect(await endOf(buy(before[0].id, 2))).toBe('refused');
  // toBe compares identity: a refusal must not even put an equal copy of the list into the store.
  expect(folios()).toBe(before);
});

test('a portfolio that the account has deleted already leaves the device, whatever the answer', async () => {
  await create('Savings');
  await create('Play');
  const {id} = named('Play');
  const erase = folio.folioEditRequestAction({folioId: id, action_type: 'erase'});
  // The account still has the portfolio after this failure, so the worker finds it in the list and
  // refuses.
  server.served.next({path: `/trevano/${id}/`, status: 500});
  expect(await endOf(erase)).toBe('refused');
  expect(folios()).toHaveLength(2);

  const before = folios();
  await endOf({...erase});
  // The deletion has gone through, and putting the old list back imitates a device that never got
  // the answer. Erasing once more must then be accepted and leave Savings alone.
  store.dispatch(folioAllSetAction(before));
  expect(await endOf({...erase})).toBe('accepted');
  expect(folios().map(({name}) => name)).toEqual(['Savings']);
});

test('a list that was asked for before a change is asked for again', async () => {
  await create('Savings');
  server.served.next({path: '/trevano/', delay: 100});
  const list = endOf(folio.folioRequestAction());
  await endOf(folio.folioRequestAction({name: 'Play'}));
  await list;
  // Savings and Play make two. A count of one would mean that the answer from before the creation
  // had been kept.
  expect(store.getState().trevano.folio_payload).toHaveLength(2);
});

// Each inner array is one row of arguments, so [[]] passes an empty list as the body. The rows
// cover an empty list, an object that is no portfolio, a list with a null in it and a page of
// HTML.
test.each([[[]], [{message: 'Done'}], [[null]], ['<html>Welcome</html>']])(
  'a restore that brings %j is a failure, and the device keeps its portfolios',
  async body => {
    await create('Savings');
    const before = folios();
    server.served.next({path: '/backup/unpack/', body});
    expect(await endOf(folio.folioRestoreRequestAction({type: 'new', jsonData: before}))).toBe('refused');
    expect(folios()).toBe(before);
  },
);

test("a damaged list doesn't pass for an account without portfolios", async () => {
  await create('Savings');
  await endOf(folio.folioRequestAction());
  const before = store.getState().trevano.folio_payload;
  server.served.next({path: '/trevano/', body: [null]});
  expect(await endOf(folio.folioRequestAction())).toBe('refused');
  expect(store.getState().trevano.folio_payload).toBe(before);
});

test('what one user has asked for neither reaches the next one nor happens in his account', async () => {
  await create('Savings');
  server.served.next({path: '/trevano/', delay: 200});
  const ends = [
    endOf(folio.folioRequestAction({name: 'Slow'})),
    create('Queued'),
    endOf(folio.folioRequestAction()),
  ];
  // The first answer is held for 200 ms, so signing out after 100 ms falls in the middle of it.
  await new Promise(resolve => setTimeout(resolve, 100));
  await server.signOut();
  store.dispatch(folioAllSetAction([]));
  await server.signIn(CARL);
  // Both creations are refused. The list is accepted, but it has to be CARL's, which is empty.
  expect(await Promise.all(ends)).toEqual(['refused', 'refused', 'accepted']);
  expect(folios()).toEqual([]);
  expect(store.getState().trevano.folio_payload).toEqual([]);
});

test('signed out, transactions are changed on the device alone, and its portfolios have no alerts', async () => {
  await server.signOut();
  const coins = {5: {created: 1, purchases: [purchase(1), purchase(2)]}};
  store.dispatch(
    folioAllSetAction([
      {id: 'device', main: true, name: 'Own', createdAt: 1, updatedAt: 1, folio_coins: coins},
    ]),
  );
  // Counted after signing out, so the comparison at the end shows that neither the deletion nor
  // the request for alerts has reached the server.
  const calls = server.served.calls.length;
  const change = {folioId: 'device', coinId: 5, transactionId: 'device-1'} as const;
  await endOf(folio.folioTransactionRequestAction({...change, action_type: 'update_transactions'}));
  expect(folios()[0].folio_coins[5].purchases).toEqual([purchase(2)]);
  expect(await endOf(folio.folioAlertsListRequestAction({folioId: 'device'}))).toBe('refused');
  expect(server.served.calls).toHaveLength(calls);
});
