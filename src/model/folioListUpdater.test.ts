/*
 * Runs the updater's actions on small lists and compares the results as short texts, such as "1*!
 * 30:a,b". The cases go through `update`, which fixes the clock and the next id and also makes
 * sure that the given list is left as it was. Other tests call the updater directly to see that
 * the very same list comes back, or check how the account's portfolios are converted and joined
 * with those of the device. The last one guards the speed of deleting.
 */
import type {Folio, FolioTransaction} from '#/types/folio';
import {joinFolios, transformApiData} from './apiFolio';
import {folioListUpdater, type FolioAction} from './folioListUpdater';

const NOW = 1_750_000_000_000;
/**
 * Holds just the fields that the cases need. Deals of the default quantity differ in nothing but
 * their uid, which lets a backup's deal be recognised as one that is there already.
 */
const deal = (uid: number | string, quantity = 1, sale = false) =>
  ({uid, quantity, sale}) as FolioTransaction;
/**
 * `updatedAt` is 1, so a "!" can come only from the change under test. `createdAt` is 0 unless a
 * case sets it, so portfolios of equal rank keep the order they were given in.
 */
const folio = (
  id: number | string,
  coins: Record<number, FolioTransaction[]> = {},
  more: Partial<Folio> = {},
): Folio => ({
  id,
  main: false,
  name: String(id),
  createdAt: 0,
  updatedAt: 1,
  folio_coins: Object.fromEntries(
    Object.entries(coins).map(([coin, purchases]) => [coin, {created: 5, purchases}]),
  ),
  ...more,
});
const main = {main: true};

/** What a person sees of a list: "*" marks the main portfolio, "!" a new time of change. */
const show = (list: Folio[]) =>
  list.map(({id, main, updatedAt, folio_coins}) => {
    const coins = Object.entries(folio_coins).map(
      ([coin, {purchases}]) => `${coin}:${purchases.map(({uid}) => uid)}`,
    );
    // Without coins a space would be left after the id; `trim` takes it off, which gives "1*!".
    return `${id}${main ? '*' : ''}${updatedAt === NOW ? '!' : ''} ${coins.join(' ')}`.trim();
  });

const update = (action: FolioAction, payload: object, folio_all: Folio[]) => {
  // Kept as text, because a record changed in place would still be equal to itself when compared
  // afterwards.
  const before = JSON.stringify(folio_all);
  const list = folioListUpdater({action, payload: {folio_all, ...payload}, now: NOW, newId: () => 'new'});
  expect(JSON.stringify(folio_all)).toBe(before);
  return show(list);
};

/**
 * Made anew for each call, so no case sees the list of another. One id is a number and the other a
 * text, as both kinds occur.
 */
const two = () => [folio(1, {30: [deal('a'), deal('b')]}, main), folio('x', {30: [deal('c')]})];

// A moved coin's deals follow the receiver's own: c, then a and b. Ids 1 and '1' name one
// portfolio, so that move does nothing. A new portfolio comes last, because it is created at NOW
// and the others at 0. Restored coins keep known ids: k equals a deal that is there and becomes a,
// while l has another quantity and stays l. When the coins belong to no portfolio in the list, the
// new one and portfolio 1 are both marked as main, and the new one wins by standing first.
test.each<[string, FolioAction, object, string[]]>([
  ['deleting the main one', 'erase', {folioId: 1}, ['x* 30:c']],
  ['another main one, named by its text', 'main', {folioId: 'x'}, ['x* 30:c', '1 30:a,b']],
  ['emptying', 'wipe', {folioId: '1'}, ['1*!', 'x 30:c']],
  ['moving a coin', 'transfer', {folioId: 1, recieverFolioId: 'x', coinId: 30}, ['1*!', 'x! 30:c,a,b']],
  ['moving to nowhere', 'transfer', {folioId: 1, recieverFolioId: 9, coinId: 30}, ['1* 30:a,b', 'x 30:c']],
  ['moving to itself', 'transfer', {folioId: 1, recieverFolioId: '1', coinId: 30}, ['1* 30:a,b', 'x 30:c']],
  [
    'moving a transaction',
    'transaction_transfer',
    {folioId: 1, recieverFolioId: 'x', coinId: 30, transactionTransferId: 'a'},
    ['1*! 30:b', 'x! 30:c,a'],
  ],
  [
    'adding keeps the first of equal ids',
    'update_transactions',
    {folioId: 1, transactionsUpdateData: {coinId: 30, transactions: [deal('b', 9), deal('d')]}},
    ['1*! 30:a,b,d', 'x 30:c'],
  ],
  [
    'adding nothing counts as a change',
    'update_transactions',
    {folioId: 1, transactionsUpdateData: {coinId: 40}},
    ['1*! 30:a,b', 'x 30:c'],
  ],
  [
    'deleting the last transaction',
    'update_transactions',
    {folioId: 'x', transactionsUpdateData: {coinId: 30, deleteTransaction: true, uid: 'c'}},
    ['1* 30:a,b', 'x!'],
  ],
  [
    'editing',
    'edit_transaction',
    {folioId: 1, transactionsEditData: {coinId: 30, uid: 'a', editedTransaction: deal('z')}},
    ['1*! 30:z,b', 'x 30:c'],
  ],
  [
    'editing what is not there',
    'edit_transaction',
    {folioId: 1, transactionsEditData: {coinId: 30, uid: 'z', editedTransaction: deal('z')}},
    ['1* 30:a,b', 'x 30:c'],
  ],
  ['removing a coin', 'remove_coin', {folioId: 1, coinRemoveData: {coinRemoveId: 30}}, ['1*!', 'x 30:c']],
  ['a new portfolio', 'edit', {name: 'N'}, ['1* 30:a,b', 'x 30:c', 'new!']],
  ['a backup without data', 'apply_backup', {folioId: 1, backupData: []}, ['1* 30:a,b', 'x 30:c']],
  ['a backup of something else', 'apply_backup', {folioId: 1, backupData: [{a: 1}]}, ['1* 30:a,b', 'x 30:c']],
  ['a backup', 'apply_backup', {folioId: 1, backupData: [folio(5), folio(6)]}, ['5*', '6']],
  [
    'a backup with damaged transactions',
    'apply_backup',
    {folioId: 1, backupData: [folio(5, {30: [null as never]})]},
    ['1* 30:a,b', 'x 30:c'],
  ],
  [
    'a backup of coins',
    'apply_backup',
    {folioId: 1, backupData: {40: {created: 1, purchases: [deal('k')]}}},
    ['1*! 40:k', 'x 30:c'],
  ],
  [
    'a backup of coins that are there under other ids',
    'apply_backup',
    {folioId: 1, backupData: {30: {created: 1, purchases: [deal('k'), deal('l', 9)]}}},
    ['1*! 30:a,l', 'x 30:c'],
  ],
  [
    'a backup of coins for no portfolio in the list',
    'apply_backup',
    {backupData: {40: {created: 1, purchases: [deal('k')]}}},
    ['new*! 40:k', '1 30:a,b', 'x 30:c'],
  ],
])('%s', (_, action, payload, expected) => {
  expect(update(action, payload, two())).toEqual(expected);
});

// `edit` makes its portfolio with `main: false`, yet it gets the "*", because the first of a list
// without a main one is chosen. The coin in the backup has no `created`: its form is accepted by
// its id and its purchases alone.
test.each<[string, FolioAction, object, string[]]>([
  ['a new portfolio', 'edit', {name: 'N'}, ['new*!']],
  ['a backup of coins', 'apply_backup', {backupData: {40: {purchases: [deal('k')]}}}, ['new*! 40:k']],
])('the first portfolio comes by %s', (_, action, payload, expected) => {
  expect(update(action, payload, [])).toEqual(expected);
});

test('transactions that share an id since two coins were joined stay when another is added', () => {
  // Only the added deal is compared with the ids that are there. The two 7s are not compared with
  // each other, so neither is lost.
  const payload = {folioId: 1, transactionsUpdateData: {coinId: 30, transactions: [deal(8)]}};
  expect(update('update_transactions', payload, [folio(1, {30: [deal(7), deal(7, 2)]}, main)])).toEqual([
    '1*! 30:7,7,8',
  ]);
});

test('a holding of 0.1 + 0.7 lets a sale of 0.8 come in, and no more', () => {
  // Plain addition makes 0.1 + 0.7 into 0.7999999999999999, which would be too little for a sale
  // of 0.8. The second portfolio receives the sale and must hold enough for it.
  const list = (sold: number) => [
    folio(1, {30: [deal('buy', 1), deal('sale', sold, true)]}, main),
    folio(2, {30: [deal('a', 0.1), deal('b', 0.7)]}),
  ];
  const payload = {folioId: 1, recieverFolioId: 2, coinId: 30, transactionTransferId: 'sale'};
  expect(update('transaction_transfer', payload, list(0.8))).toEqual(['1*! 30:buy', '2! 30:a,b,sale']);
  // One step above the holding the move is refused, and neither portfolio gets a new time of
  // change.
  expect(update('transaction_transfer', payload, list(0.8000001))).toEqual(['1* 30:buy,sale', '2 30:a,b']);
});

// With two marked or none, the first in the list is chosen and not the oldest: 3 wins over 4
// although 4 was created earlier. Age orders only the others, so 6 comes before 5.
test.each([
  ['two main ones', [folio(1, {}, main), folio(2, {}, main)], ['1*', '2']],
  ['none', [folio(3, {}, {createdAt: 9}), folio(4, {}, {createdAt: 2})], ['3*', '4']],
  [
    'the main one comes first, then the oldest',
    [folio(5, {}, {createdAt: 9}), folio(6), folio(7, {}, main)],
    ['7*', '6', '5'],
  ],
  [
    'also when an old copy leaves out what is false',
    [folio(8, {}, {main: undefined}), folio(9, {}, {main: true, createdAt: 4})],
    ['9*', '8'],
  ],
])('exactly one is the main portfolio: %s', (_, list, expected) => {
  expect(update('ensure_has_main', {}, list)).toEqual(expected);
});

test.each(['erase', 'main', 'wipe', 'edit'] as const)(
  '%s of a portfolio that is not there gives the very same list',
  action => {
    const list = two();
    // `toBe` asks for the same array, not an equal one. For `main` this holds because an unknown
    // id falls back to the first portfolio, which is the main one already.
    expect(folioListUpdater({action, payload: {folio_all: list, folioId: 9, name: 'N'}})).toBe(list);
  },
);

test("the account's portfolios: times in milliseconds, ids as they came, the last change by the newest deal", () => {
  // Dates come in seconds: 20 has to become 20,000 milliseconds.
  const transaction = (id: number, coinId: number, date: number) =>
    ({id, coinId, date, currency: 'usd', quantity: 1}) as never;
  // The empty record in the middle has to be dropped, so that the second result is portfolio 2.
  // That one has no `createdAt` and takes its `date` instead, 3 becoming 3000.
  const [first, second] = transformApiData([
    {
      id: 1,
      main: true,
      name: 'A',
      date: 0,
      createdAt: 7,
      updatedAt: 0,
      // One that names no coin can't be shown.
      transactions: [transaction(1, 30, 20), transaction(2, 30, 10), transaction(3, null!, 5)],
    },
    {},
    {id: 2, main: false, name: 'B', date: 3, transactions: {} as never},
  ]);
  // The coin's `created` is the time of its earliest deal, 10, while the portfolio's `updatedAt`
  // is that of the newest, 20.
  expect(first).toMatchObject({
    id: 1,
    createdAt: 7000,
    updatedAt: 20_000,
    folio_coins: {30: {created: 10_000}},
  });
  expect(Object.keys(first.folio_coins)).toEqual(['30']);
  expect(first.folio_coins[30].purchases[0]).toMatchObject({uid: 1, createDate: 20_000, currency: 'USD'});
  // Transactions that are no list count as none, which leaves no coins and 0 as the last change.
  expect(second).toMatchObject({createdAt: 3000, updatedAt: 0, folio_coins: {}});
  expect(transformApiData({})).toEqual([]);
});

test('the account’s portfolios come before those of the device; an id and its text name the same one', () => {
  const account = [folio(7, {30: [deal('account')]}), folio(8)];
  const device = [folio('7', {30: [deal('device')]}, main), folio('mine')];
  // The device's portfolio '7' gives way to the account's 7 and takes its main mark with it, so
  // the joined list has no main one here.
  expect(show(joinFolios(account, device))).toEqual(['7 30:account', '8', 'mine']);
});

test('deleting one of many thousand transactions takes no noticeable time', () => {
  // Comparing each remaining deal with all those before it would take about 200 million steps for
  // 20,000 deals; a set of the ids needs one look for each.
  const list = [folio(1, {30: Array.from({length: 20_000}, (_, uid) => deal(uid))}, main)];
  const begun = performance.now();
  const [shown] = update(
    'update_transactions',
    {
      folioId: 1,
      transactionsUpdateData: {coinId: 30, deleteTransaction: true, uid: 0},
    },
    list,
  );
  expect(performance.now() - begun).toBeLessThan(1000);
  expect(shown).toContain('30:1,2,3');
});
