/*
 * Sends portfolio requests to a test server and compares the device's portfolios, folio_all, with
 * the account's, folio_payload. Before each test the server's world is reset, the device's
 * portfolios are emptied and a user with an empty account signs in. The helpers build the requests
 * and await their end, 'accepted' or 'refused'. Tests that need the two sides to differ write to
 * the store directly, which the server doesn't hear of, and then let an upload, a fetch or a
 * restore bring them together.
 */
import {AppConstants} from '#/constants/AppConstants';
import {transformApiData} from '#/model/apiFolio';
import {together} from '#/store/core/together';
import {
  appReducerMassImport,
  appReducerSetParam,
  folioAllSetAction,
  folioOnlyHereAction,
} from '#/store/slices/app';
import * as folio from '#/store/slices/trevano';
import {store} from '#/store/store';
import type {Folio, FolioTransaction} from '#/types/folio';
import {endOf, withServer} from '../forTests';

const server = withServer();
// Their accounts are empty.
const BORIS = 2;
const CARL = 4;
const folios = () => store.getState().app.folio_all;
/**
 * Reads the store anew at each call, so it must be called again after a change; a name that isn't
 * there gives undefined despite the type.
 */
const named = (name: string) => folios().find(each => each.name === name)!;

/**
 * The quantity also makes the uid, so purchase(2) is 'device-2' and differs from purchase(3) in
 * both. The date has milliseconds, so a loss of precision on the way to the account and back would
 * show.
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
  // Both go in together, so that the device is empty and holds nothing of its own before the
  // sign-in.
  store.dispatch(together([folioAllSetAction([]), folioOnlyHereAction(false)]));
  await server.signIn(BORIS);
});
afterEach(() => server.signOut());

const create = (name: string) => endOf(folio.folioRequestAction({name}));
/**
 * Gives the action without dispatching it, unlike create, so the caller passes it to endOf.
 */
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
  // Sorted, because the order in which the two purchases end up isn't part of what is checked.
  expect(purchases.map(({quantity}) => quantity).sort()).toEqual([2, 3]);
  // The uid was the string 'device-2' or 'device-3' when it was sent; a number shows that the
  // account's own id has taken its place.
  expect(purchases[0]).toMatchObject({uid: expect.any(Number), createDate: purchase(2).createDate});

  // Both actions are built before the first deletion, while the two uids are still at hand.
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
  // With its last purchase the coin's entry goes too, instead of staying with an empty list.
  expect(named('House').folio_coins).toEqual({});
});

test('a refused change leaves the device as it was', async () => {
  await create('Savings');
  const before = folios();
  server.served.next({path: '/coins/1/', status: 500});
  expect(await endOf(buy(before[0].id, 2))).toBe('refused');
  // The very same array must still be there: a change that was made and then taken back would
  // leave an equal one at best.
  expect(folios()).toBe(before);
});

test('a list that was asked for before a change is asked for again', async () => {
  await create('Savings');
  // The list's answer is held back for 100 ms, so that Play can be created after the question and
  // before the answer. An answer that lacks Play would have one entry instead of two.
  server.served.next({path: '/trevano/', delay: 100});
  const list = endOf(folio.folioRequestAction());
  await endOf(folio.folioRequestAction({name: 'Play'}));
  await list;
  expect(store.getState().trevano.folio_payload).toHaveLength(2);
});

/**
 * A portfolio as the device makes it without an account: its id is a string, which also serves as
 * its name, and it holds one purchase of coin 1.
 */
const ofDevice = (id: string, quantity: number): Folio => ({
  id,
  main: true,
  name: id,
  createdAt: 1000,
  updatedAt: 1000,
  folio_coins: {1: {created: 1000, purchases: [purchase(quantity)]}},
});
/**
 * Asks the server again and shortens each portfolio to its name and the quantities bought of coin
 * 1. One with a purchase of 7 becomes ['House', 7], and one without that coin just ['Play'].
 */
const inAccount = async () => {
  await endOf(folio.folioRequestAction());
  return transformApiData(store.getState().trevano.folio_payload).map(({name, folio_coins}) => [
    name,
    ...(folio_coins[1]?.purchases ?? []).map(({quantity}) => quantity),
  ]);
};
/**
 * Without givenUp the upload is one that nobody asked for. With it the user has chosen, and the
 * list holds the account's portfolios as he saw them.
 */
const bringUp = (jsonData: Folio[], givenUp?: Folio[]) =>
  endOf(folio.folioMigrationRequestAction({type: 'new', isMigration: true, jsonData, givenUp}));

// Jest spreads each row into arguments, hence the extra brackets: the row [[]] passes [] as the
// body.
test.each([[[]], [{message: 'Done'}], [[null]], ['<html>Welcome</html>']])(
  'a restore that brings %j is a failure, and the device keeps its portfolios',
  async body => {
    await create('Savings');
    const before = folios();
    server.served.next({path: '/backup/unpack/', body});
    expect(await endOf(folio.folioRestoreRequestAction({type: 'new', jsonData: [ofDevice('Copy', 2)]}))).toBe(
      'refused',
    );
    expect(folios()).toBe(before);
  },
);

test("the device's portfolios go up unasked only into an empty account", async () => {
  await create('Of the other phone');
  await endOf(buy(folios()[0].id, 3));
  // Takes the other phone's portfolio off the device but not out of the account, so the two sides
  // now hold different things.
  store.dispatch(folioAllSetAction([ofDevice('Own', 2)]));
  await bringUp(folios());
  expect(folios()).toHaveLength(1);
  expect(folios()[0].name).toBe('Own');
  // It is there to be compared.
  expect(store.getState().trevano.folio_payload).toMatchObject([{name: 'Of the other phone'}]);
  expect(await inAccount()).toEqual([['Of the other phone', 3]]);
});

test('a portfolio that an upload has given another id is shown as before', async () => {
  const sort = {...AppConstants.folioBaseSort, sort_modal_currency: 'EUR'};
  store.dispatch(folioAllSetAction([ofDevice('Own', 2)]));
  // The sort settings are kept by portfolio id. When the upload replaces 'Own' by the account's
  // id, the entry has to move to the new key, or the choice of EUR would be lost.
  store.dispatch(appReducerSetParam({key: 'folio_active_sort', value: {Own: sort}}));
  await bringUp(folios());
  expect(store.getState().app.folio_active_sort).toEqual({[named('Own').id]: sort});
});

test('what was bought without an account stays on the device when the account is asked after a failure', async () => {
  await create('Savings');
  const [savings] = folios();
  const grown = {...savings, folio_coins: ofDevice('Own', 2).folio_coins};
  // The account has Savings without coins, while the device's Savings holds a purchase of 2 and is
  // marked as being only here. A fetch that took over the account's list would lose that purchase.
  store.dispatch(together([folioAllSetAction([grown]), folioOnlyHereAction(true)]));
  await endOf(folio.folioRequestAction({action_type: 'store'}));
  expect(folios()).toEqual([grown]);
  expect(store.getState().trevano.folio_payload).toHaveLength(1);
});

test('what the account accepts before it has heard of changes made without it hinders nobody', async () => {
  await create('Savings');
  const [{id}] = folios();
  await endOf(buy(id, 5));
  const known_folios = folios();
  const {created, purchases} = known_folios[0].folio_coins[1];
  const edited = {
    ...known_folios[0],
    folio_coins: {1: {created, purchases: [{...purchases[0], quantity: 7}]}},
  };
  // known_folios is what the device last knew of the account, with a quantity of 5; folio_all has
  // 7. The difference between them is the change made without the account, which still has to go
  // up.
  store.dispatch(appReducerMassImport({folio_all: [edited], folio_only_here: true, known_folios}));
  await endOf(folio.folioEditRequestAction({folioId: id, action_type: 'edit', name: 'House'}));
  await create('Play');
  await bringUp(folios());
  // The name comes from the edit that the account accepted, the 7 from the device's unsent change,
  // and Play from the creation in between: none of them undoes another.
  expect(await inAccount()).toEqual([['House', 7], ['Play']]);
});

test('an upload that nobody asked for undoes no change that the account accepts meanwhile', async () => {
  await create('Savings');
  const known_folios = folios();
  const [{id}] = known_folios;
  const grown = {...known_folios[0], folio_coins: ofDevice('Own', 2).folio_coins};
  store.dispatch(appReducerMassImport({folio_all: [grown], folio_only_here: true, known_folios}));
  // Not awaited, so that the new name is sent while the upload is still running.
  const upload = bringUp(folios());
  await endOf(folio.folioEditRequestAction({folioId: id, action_type: 'edit', name: 'House'}));
  expect(await upload).toBe('accepted');
  // The upload brings the purchase of 2 but was begun with the name Savings; it must not write
  // that name back over House.
  expect(await inAccount()).toEqual([['House', 2]]);
});

test('what another phone does while the user chooses stays in the account', async () => {
  await create('Savings');
  await create('Play');
  // What the user sees while he chooses: Savings without purchases, and Play. The purchase of 5
  // and the portfolio New come after this, as if from another phone.
  const shown = folios();
  const {id} = named('Savings');
  await endOf(buy(id, 5));
  await create('New');
  expect(await bringUp([ofDevice('Own', 2)], shown)).toBe('accepted');
  expect(store.getState().app.folio_only_here).toBe(false);
  // Play is as it was shown, so it is given up. Savings has gained a purchase since and New wasn't
  // shown at all, so both stay beside the uploaded Own.
  expect(await inAccount()).toEqual([['Own', 2], ['Savings', 5], ['New']]);
  expect(
    folios()
      .map(({name}) => name)
      .sort(),
  ).toEqual(['New', 'Own', 'Savings']);
});

test('a restore that was made is no failure when only its answer is lost', async () => {
  await create('Savings');
  const copy = [ofDevice('Copy', 2)];
  await endOf(folio.folioRestoreRequestAction({type: 'new', jsonData: copy}));
  store.dispatch(folioAllSetAction([]));
  server.served.next({path: '/backup/unpack/', status: 500});
  // The first restore has already put the copy into the account. The second gets a 500 but finds
  // the same portfolio there, so it counts as made, and Copy stands on the device once.
  expect(await endOf(folio.folioRestoreRequestAction({type: 'new', jsonData: copy}))).toBe('accepted');
  expect(folios().map(({name}) => name)).toEqual(['Copy']);
});

test('a copy of the old form is added once, however often its answer is lost', async () => {
  await create('Savings');
  const before = folios();
  const clientCoins = [{coinId: 1, createDate: 1, purchases: [{...purchase(3), id: 1}]}];
  const restore = () => endOf(folio.folioRestoreRequestAction({type: 'old', jsonData: {clientCoins}}));
  await restore();
  // Puts the device back to where it was before the first restore, as if the answer had not
  // arrived; the account keeps its Backup.
  store.dispatch(folioAllSetAction(before));
  server.served.next({path: '/trevano/', body: {}});
  expect(await restore()).toBe('refused');
  expect(await restore()).toBe('accepted');
  // Three restores were asked for, yet there is one Backup with its purchase of 3.
  expect(await inAccount()).toEqual([['Savings'], ['Backup', 3]]);
});

test.each([{}, []])('a purchase or a portfolio that is answered with %j has failed', async body => {
  await create('Savings');
  const before = folios();
  server.served.next({path: '/coins/1/', body});
  expect(await endOf(buy(before[0].id, 2))).toBe('refused');
  server.served.next({path: '/trevano/', body});
  expect(await create('Play')).toBe('refused');
  // Neither of the two refused requests may touch the list, not even by writing an equal one.
  expect(folios()).toBe(before);
});

test.each([[[null]], [{}], ['null']])("%j doesn't pass for what the account holds", async body => {
  await create('Savings');
  await endOf(folio.folioRequestAction());
  const before = store.getState().trevano.folio_payload;
  server.served.next({path: '/trevano/', body});
  expect(await endOf(folio.folioRequestAction())).toBe('refused');
  expect(store.getState().trevano.folio_payload).toBe(before);
});

test.each([{}, null])('nothing is uploaded when %j stands for what the account holds', async body => {
  await create('Savings');
  // An upload that nobody asked for and one where the user gives up nothing both have to know the
  // account's list first. {} or null must not be taken for an empty account, which would let Own
  // go up.
  for (const givenUp of [undefined, []]) {
    server.served.next({path: '/trevano/', body});
    expect(await bringUp([ofDevice('Own', 2)], givenUp)).toBe('refused');
  }
  expect(await inAccount()).toEqual([['Savings']]);
});

test('what one user has asked for neither reaches the next one nor happens in his account', async () => {
  await create('Savings');
  // The answer takes 200 ms and the user leaves after 100, so Slow is still on its way at the
  // sign-out.
  server.served.next({path: '/trevano/', delay: 200});
  const ends = [
    endOf(folio.folioRequestAction({name: 'Slow'})),
    create('Queued'),
    endOf(folio.folioRequestAction()),
  ];
  await new Promise(resolve => setTimeout(resolve, 100));
  await server.signOut();
  store.dispatch(folioAllSetAction([]));
  await server.signIn(CARL);
  expect(await Promise.all(ends)).toEqual(['refused', 'refused', 'refused']);
  await endOf(folio.folioRequestAction());
  expect(folios()).toEqual([]);
  // Both sides have to be empty: a late answer would show the first user's portfolios here, and a
  // creation sent after the sign-in would have put Queued into this account.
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
  // Counted after the sign-out, which may call the server itself; from here on the number must not
  // grow.
  const calls = server.served.calls.length;
  const change = {folioId: 'device', coinId: 5, transactionId: 'device-1'} as const;
  await endOf(folio.folioTransactionRequestAction({...change, action_type: 'update_transactions'}));
  expect(folios()[0].folio_coins[5].purchases).toEqual([purchase(2)]);
  expect(await endOf(folio.folioAlertsListRequestAction({folioId: 'device'}))).toBe('refused');
  expect(server.served.calls).toHaveLength(calls);
});
