/*
 * Pins down which requests bring the account to what was saved. Portfolios and saves are made up
 * by small helpers, the requests are computed but never sent, and `told` turns them into short
 * phrases, so that content and order are compared at once. One group starts from a plain save,
 * another from saves whose answers were lost. The remaining tests deal with the limit on sales and
 * with the values of a draft.
 */
import {folioCoinEditRequestAction, folioTransactionRequestAction} from '#/store/slices/trevano';
import type {Folio, FolioTransaction} from '#/types/folio';
import {canStore, isCovered, marketPrice, priced, totalOf, type Draft} from './draft';
import {requestsAfter, requestsFor} from './saving';

/**
 * The one coin of all portfolios and saves here; `folio` files the purchases under it.
 */
const COIN = 7;
/**
 * In these cases a letter as uid stands for a transaction that the account hasn't numbered yet, a
 * number for one that it holds. Name, price, date and currency are the same for all, so two deals
 * differ only in uid, quantity and side.
 */
const deal = (uid: string | number, quantity: number, sale = false): FolioTransaction => ({
  uid,
  name: 'Deal',
  sale,
  price: 10,
  quantity,
  createDate: 1_700_000_000_123,
  currency: 'USD',
});
/**
 * Without purchases the portfolio has no entry for the coin at all, rather than an entry with an
 * empty list.
 */
const folio = (id: number, ...purchases: FolioTransaction[]): Folio => ({
  id,
  main: id === 1,
  name: `Folio ${id}`,
  createdAt: id,
  updatedAt: id,
  folio_coins: purchases.length ? {[COIN]: {created: 1, purchases}} : {},
});

/** What a request does, in a few words. */
function told(request: ReturnType<typeof requestsFor>[number]) {
  // The type tells where the data lies: additions bear it in `coin_action_data`, the others in
  // `transaction_data`.
  if (request.type === folioCoinEditRequestAction.type) {
    const {folioId, transactionsParams = []} = request.coin_action_data;
    return `add ${transactionsParams.map(({quantity}) => quantity).join()} to ${folioId}`;
  }
  // `satisfies` only has the compiler check that the remaining request is a transaction request;
  // it does nothing at run time.
  const {action_type, folioId, transactionId, transactionsParams, recieverFolioId} =
    request.transaction_data satisfies ReturnType<typeof folioTransactionRequestAction>['transaction_data'];
  if (action_type === 'edit_transaction')
    return `${transactionId} in ${folioId} is ${transactionsParams?.quantity}`;
  // Whatever is neither an edit nor a transfer is told as a deletion, so another `action_type`
  // would need its own branch before that.
  if (action_type === 'transaction_transfer') return `${transactionId} from ${folioId} to ${recieverFolioId}`;
  return `delete ${transactionId} in ${folioId}`;
}

// Usually the change goes before the move. The sale of 5 is the exception: portfolio 1 holds just
// 2 other coins and can't cover it, portfolio 2 has 9, so the move has to come first. The last
// three cases show that a transaction is edited where the portfolios now hold it, not where
// `editedIn` says, and that it is moved back only if the portfolio was picked.
test.each([
  {
    name: 'new ones',
    folios: [folio(1)],
    save: {folioId: 1, transactions: [deal('a', 2), deal('b', 3)]},
    does: ['add 2,3 to 1'],
  },
  {
    name: 'a change',
    folios: [folio(1, deal(5, 2))],
    save: {folioId: 1, transactions: [deal(5, 3)], editedIn: 1},
    does: ['5 in 1 is 3'],
  },
  {
    name: 'a change and a move',
    folios: [folio(1, deal(5, 2)), folio(2)],
    save: {folioId: 2, transactions: [deal(5, 3)], editedIn: 1},
    does: ['5 in 1 is 3', '5 from 1 to 2'],
  },
  {
    name: 'a mere move',
    folios: [folio(1, deal(5, 2)), folio(2)],
    save: {folioId: 2, transactions: [deal(5, 2)], editedIn: 1},
    does: ['5 from 1 to 2'],
  },
  {
    name: 'a sale that only the receiver covers',
    folios: [folio(1, deal(4, 2), deal(5, 1, true)), folio(2, deal(6, 9))],
    save: {folioId: 2, transactions: [deal(5, 5, true)], editedIn: 1},
    does: ['5 from 1 to 2', '5 in 2 is 5'],
  },
  {
    name: 'a move whose answer was lost',
    folios: [folio(1), folio(2, deal(5, 3))],
    save: {folioId: 2, transactions: [deal(5, 4)], editedIn: 1},
    does: ['5 in 2 is 4'],
  },
  {
    name: 'one that another phone has moved',
    folios: [folio(1), folio(2, deal(5, 3))],
    save: {folioId: 1, transactions: [deal(5, 4)], editedIn: 1},
    does: ['5 in 2 is 4'],
  },
  {
    name: 'one that another phone has moved, and a portfolio that was picked',
    folios: [folio(1), folio(2, deal(5, 3))],
    save: {folioId: 1, isPicked: true, transactions: [deal(5, 4)], editedIn: 1},
    does: ['5 in 2 is 4', '5 from 2 to 1'],
  },
])('$name: $does', ({folios, save, does}) => {
  expect(requestsFor({coinId: COIN, ...save}, folios).map(told)).toEqual(does);
});

// An equal purchase of another day stands in the account all the time.
const old = deal(1, 2);
// Before the lost try the account held only `old`, so number 2 must be what became of 'a'. It is
// then left alone, edited or deleted, depending on whether 'a' is still typed with 2, now has 4,
// or is gone. Number 1 has the same quantity, but it stood there before and so isn't mistaken for
// 'a'.
test.each([
  {name: 'the account never got it', now: [old], typed: [deal('a', 2)], does: ['add 2 to 1']},
  {name: 'the account has it', now: [old, deal(2, 2)], typed: [deal('a', 2)], does: []},
  {name: 'it was changed since', now: [old, deal(2, 2)], typed: [deal('a', 4)], does: ['2 in 1 is 4']},
  {
    name: 'one was added since',
    now: [old, deal(2, 2)],
    typed: [deal('b', 9), deal('a', 2)],
    does: ['add 9 to 1'],
  },
  {
    name: 'it was taken away since',
    now: [old, deal(2, 2)],
    typed: [deal('b', 9)],
    does: ['delete 2 in 1', 'add 9 to 1'],
  },
])('after a lost answer, $name: $does', ({now, typed, does}) => {
  const place = {coinId: COIN, folioId: 1};
  const lost = {saves: [{...place, transactions: [deal('a', 2)]}], before: [folio(1, old)]};
  expect(requestsAfter(lost, {...place, transactions: typed}, [folio(1, ...now)]).map(told)).toEqual(does);
});

// The first try made 'a' number 5 with 2 coins, the second raised it to 4 and was cut off before
// the move. Only the transfer is left to do; adding 4 to portfolio 2 would count the purchase
// twice.
test('a new purchase whose change arrived, but not its move, is no second one', () => {
  const tries = [
    {coinId: COIN, folioId: 1, transactions: [deal('a', 2)]},
    {coinId: COIN, folioId: 2, transactions: [deal('a', 4)]},
  ];
  const now = [folio(1, deal(5, 4)), folio(2)];
  const lost = {saves: tries, before: [folio(1), folio(2)]};
  expect(requestsAfter(lost, tries[1], now).map(told)).toEqual(['5 from 1 to 2']);
});

// The limit itself is allowed: 2 - 2 leaves 0, while 2.0000001 would leave less than nothing.
test.each([
  {sold: 2, is: true},
  {sold: 2.0000001, is: false},
])('of 2 coins, $sold can be sold: $is', ({sold, is}) => {
  const save = {coinId: COIN, folioId: 1, transactions: [deal('a', sold, true)]};
  expect(isCovered([folio(1, deal(1, 2))], save)).toBe(is);
});

// The sale of 3 stays in portfolio 1. With the purchase cut to 1 it is short by 2, with the
// purchase moved away it is short by 3, and with 3 it comes out at exactly 0.
test('the new values of an edited purchase count, also for the portfolio that it leaves', () => {
  const folios = [folio(1, deal(1, 5), deal(2, 3, true)), folio(2)];
  const edited = {coinId: COIN, transactions: [deal(1, 1)]};
  expect(isCovered(folios, {...edited, folioId: 1})).toBe(false);
  expect(isCovered(folios, {...edited, folioId: 2})).toBe(false);
  expect(isCovered(folios, {...edited, folioId: 1, transactions: [deal(1, 3)]})).toBe(true);
});

test.each([
  {quantity: null, price: 1, is: false},
  {quantity: '0.000', price: 1, is: false},
  {quantity: '0.5', price: '', is: false},
  {quantity: '0.5', price: '0', is: true},
  {quantity: '3.', price: '0.1', is: true},
])('$quantity for $price can be saved: $is', ({is, ...typed}) => {
  const draft: Draft = {...deal('a', 1), ...typed};
  expect(canStore([draft])).toBe(is);
  expect(Number.isFinite(totalOf(draft))).toBe(true);
});

// Dividing the price by the rate would give about 1.00012 here, as 84,010 and 84,000 come from
// different moments.
test('a coin costs one of itself, although its price is newer than the rates', () =>
  expect(marketPrice({name: 'Bitcoin', symbol: 'BTC', priceUsd: 84_010}, 'BTC', {BTC: 84_000})).toBe(1));

// The symbol alone doesn't make a coin a currency; the name has to fit as well, or this one would
// cost 1.
test('a coin that only has the symbol of a currency has its own price', () =>
  expect(marketPrice({name: 'Unstable', symbol: 'USD', priceUsd: 0.5}, 'USD', {USD: 1})).toBe(0.5));

// Null and '' must stay apart: if an emptied field counted as untouched, today's price would jump
// back in while the user is about to type another.
test("a price follows today's until somebody types one", () => {
  const draft: Draft = {...deal('a', 1), price: null};
  expect([84_000, 85_000].map(priceUsd => priced(draft, {priceUsd}, {USD: 1}).price)).toEqual([
    84_000, 85_000,
  ]);
  expect(priced({...draft, price: ''}, {priceUsd: 84_000}, {USD: 1}).price).toBe('');
});
