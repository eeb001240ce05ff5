/*
 * Tests which requests a save leads to, and in what order, from the portfolios as they stand. The
 * first table covers plain saves and edits through `requestsFor`; the second, and the last test,
 * cover repeated saves through `requestsAfter`. Both tables turn requests into short phrases with
 * `told`, so a case reads as a list of steps.
 */
import {folioCoinEditRequestAction, folioTransactionRequestAction} from '#/store/slices/trevano';
import type {Folio, FolioTransaction} from '#/types/folio';
import {requestsAfter, requestsFor} from './transactionRequests';

const COIN = 7;
/**
 * Deals differ only in id, quantity and side, so two with the same quantity and side have equal
 * content whatever their ids.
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
 * Without purchases the portfolio has no record of the coin at all, which the lookups must bear.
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
  // The type tells the two kinds of request apart, as each carries its data under another key.
  if (request.type === folioCoinEditRequestAction.type) {
    const {folioId, transactionsParams = []} = request.coin_action_data;
    return `add ${transactionsParams.map(({quantity}) => quantity).join()} to ${folioId}`;
  }
  const {action_type, folioId, transactionId, transactionsParams, recieverFolioId} =
    request.transaction_data satisfies ReturnType<typeof folioTransactionRequestAction>['transaction_data'];
  if (action_type === 'edit_transaction')
    return `${transactionId} in ${folioId} is ${transactionsParams?.quantity}`;
  if (action_type === 'transaction_transfer') return `${transactionId} from ${folioId} to ${recieverFolioId}`;
  // What remains is `update_transactions` on a single transaction, which stands for its deletion.
  return `delete ${transactionId} in ${folioId}`;
}

// Order matters where both a change and a move are due. In the case of the sale, portfolio 1 has
// bought 2, so a sale of 5 can't stand there; portfolio 2 has 9, so the move comes first. Where
// the transaction is found in another portfolio than `editedIn`, the requests start from where it
// is now.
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
// The lost try added 2 as "a". An unknown stored purchase with that content is taken for it, and
// the id "a" then links it to what is typed now: with 4 typed, stored 2 is edited; with "a" no
// longer typed, it is deleted.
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
  // Id 1 is in `before`, so `old` can't pass for the lost try although its content is the same.
  const lost = {saves: [{...place, transactions: [deal('a', 2)]}], before: [folio(1, old)]};
  expect(requestsAfter(lost, {...place, transactions: typed}, [folio(1, ...now)]).map(told)).toEqual(does);
});

test('a new purchase whose change arrived, but not its move, is no second one', () => {
  const tries = [
    {coinId: COIN, folioId: 1, transactions: [deal('a', 2)]},
    {coinId: COIN, folioId: 2, transactions: [deal('a', 4)]},
  ];
  // The first try, of 2, matches nothing here. The second, of 4, matches id 5 in portfolio 1, so
  // its values are right and only the move to 2 is left; nothing remains to be added.
  const now = [folio(1, deal(5, 4)), folio(2)];
  const lost = {saves: tries, before: [folio(1), folio(2)]};
  expect(requestsAfter(lost, tries[1], now).map(told)).toEqual(['5 from 1 to 2']);
});
