/*
 * Checks how the portfolios of a device and an account are compared, joined and brought in step.
 * The tables feed small portfolios to the functions of folioSync and mostly reduce the result to
 * names and quantities. inStep answers with the account's own list, another list or null, which
 * the tests turn into "as it is", the reduced list or "ask". The portfolios declared between the
 * tests are shared, so a test must not change them in place.
 */
import type {Folio, FolioTransaction} from '#/types/folio';
import {followed, holdSame, inStep, keptOf, lostWithout, mergeFolios, requiresManualSync} from './folioSync';
import {deals, type Deal} from './forTests';

/**
 * Times are in milliseconds but the leeway counts seconds: 10 * SECOND is just within it, 11 *
 * SECOND just beyond.
 */
const SECOND = 1000;
/**
 * An empty list still leaves coin 7 in place, without purchases. As deals numbers from 0,
 * transactions at the same place in two portfolios share a uid.
 */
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

const other: Deal = ['buy', 5, 6, SECOND];
const first: Deal = ['buy', 1, 2, SECOND];

// Ids and times don't count here, only names and transactions. Equal purchases are counted one by
// one: of [first, first] the single purchase of the other side matches one, and one is left over.
test.each([
  ['a late answer', folio(7, 99 * SECOND), true],
  ['the same second', folio(7, 0, [['buy', 1, 2, SECOND + 400]]), true],
  ['the ids of an upload', folio(9), true],
  ['another name', folio(7, 0, undefined, 'Other'), false],
  ['another price', folio(7, 0, [['buy', 1, 3, SECOND]]), false],
  ['one more purchase', folio(7, 0, [first, first]), false],
])('hold the same, %s: %s', (_, account, expected) => {
  expect(holdSame([folio(7)], [account])).toBe(expected);
});

test('a renamed transaction is a difference', () => {
  const renamed = folio(7);
  // This changes only the portfolio built above, as each call of folio makes new transactions.
  renamed.folio_coins[7].purchases[0].name = 'New roof';
  expect(holdSame([folio(7)], [renamed])).toBe(false);
});

/**
 * An id that isn't a whole number marks a portfolio that no account has given an id; 1001 and 1002
 * below count as an account's.
 */
const own = folio('3f-a');
// Without a uid of its own this purchase would bear 0, like the one in anns.
own.folio_coins[7].purchases[0].uid = 'a';
const anns = folio(1001, 0, [other], 'Of Ann');
/**
 * The order matters: the purchase shared with anns keeps uid 0 and the added one gets 1. In
 * "edited" below, uid 0 bears another quantity, which makes it an edit.
 */
const changed = folio(1001, 99 * SECOND, [other, first], 'Of Ann');
const edited = folio(1001, 99 * SECOND, [['buy', 7, 6, SECOND]], 'Of Ann');
const emptied = folio(1001, 99 * SECOND, [], 'Of Ann');
const second = folio(1002, 0, [first], 'Second');
const named = folio('3f-b', 0, [], 'Named');

/** What the account is to hold, with all transactions of each; "as it is" when nothing goes up. */
function decided(device: Folio[], account: Folio[], isOnlyHere: boolean | null, known: Folio[] | null) {
  const list = inStep(device, account, {folio_only_here: isOnlyHere, known_folios: known});
  // Identity is the signal that nothing is to be uploaded, so an equal copy must not pass for it.
  if (list === account) return 'as it is';
  return (
    list?.map(({name, folio_coins}) =>
      [name, ...folio_coins[7].purchases.map(({quantity}) => quantity)].join(' '),
    ) ?? 'ask'
  );
}

// No known portfolios are noted in these rows, so inStep can't tell who changed what and may take
// the device's version only if it holds everything of the account's. In "the same, and a purchase
// since", 3f-a first takes over the id 1001, because the account's purchase of 5 is in it, and
// then goes up with 5 and 1. "One of the same seconds" is only 5 seconds apart, but the leeway
// doesn't apply to changes made without the account.
test.each([
  ['nothing on the device', [], [folio(8)], null, 'as it is'],
  ['nothing on either side', [], [], null, 'as it is'],
  ['an upload whose answer was lost', [own], [folio(8)], true, 'as it is'],
  ['the same, and a purchase since', [{...changed, id: '3f-a'}], [anns], true, ['Of Ann 5 1']],
  ['only portfolios made without an account', [own], [], true, ['Own 1']],
  ['those of the user before, and an empty account', [anns], [], false, 'ask'],
  ['a new one beside those of the user before', [own, anns], [], true, 'ask'],
  ['portfolios on both sides', [own], [anns], true, 'ask'],
  ['a change on another phone', [anns], [changed], false, 'as it is'],
  ['those of the user before, and an account with others', [anns], [folio(8)], false, 'as it is'],
  ['what was added without the account', [changed], [anns], true, ['Of Ann 5 1']],
  ['what was edited without the account, and nobody knows when', [edited], [anns], true, 'ask'],
  [
    'one of the same seconds',
    [folio(1001, 5 * SECOND, [['buy', 9, 6, SECOND]], 'Of Ann')],
    [anns],
    true,
    'ask',
  ],
  ['a phone that has noted nothing yet', [anns], [changed], null, 'ask'],
  ['one that came from no account', [own, anns], [anns], false, 'ask'],
  ['a portfolio that was only named', [named], [anns], true, 'as it is'],
  ['the same, and an empty account', [named], [], true, ['Named']],
  ['an account where one was only named', [own], [folio(8, 0, [], 'There')], true, ['Own 1', 'There']],
  ['the emptied one of the user before', [emptied], [], true, 'as it is'],
])('device and account, %s', (_, device, account, isOnlyHere, expected) => {
  expect(decided(device, account, isOnlyHere, null)).toEqual(expected);
});

const known = [anns, second];
// The noted portfolios now show which side has changed. Each portfolio is judged by itself: the
// edit of 1001 goes up while 1002 keeps what the other phone made of it. A portfolio that is
// unchanged here but gone from the account stays deleted, and one that both sides have edited
// needs an answer.
test.each([
  ['an edit', [edited, second], known, ['Of Ann 7', 'Second 1']],
  ['a new portfolio', [anns, second, own], known, ['Own 1', 'Of Ann 5', 'Second 1']],
  ['nothing in the end', known, known, 'as it is'],
  ['less on the device', [emptied], known, 'as it is'],
  [
    'an edit, while another phone has changed the other one',
    [edited, second],
    [anns, folio(1002)],
    ['Of Ann 7', 'Own 1'],
  ],
  ['an edit, while another phone has deleted the other one', [edited, second], [anns], ['Of Ann 7']],
  ['an edit on both phones', [edited, second], [changed, second], 'ask'],
  ["an edit, and somebody else's account", [edited, second], [folio(8)], 'ask'],
])('whoever is back has left %s', (_, device, account, expected) => {
  expect(decided(device, account, true, known)).toEqual(expected);
});

test('what was moved to another portfolio without the account, or on another phone, is there once', () => {
  // A move is recognized by the uid, so both need one that is unique across the portfolios.
  const [bought, sold] = deals(first, other).map((deal, at) => ({...deal, uid: 500 + at}));
  // Without purchases there is no coin entry at all, as withoutMoved drops a coin when its last
  // purchase goes.
  const holding = (id: number, ...purchases: FolioTransaction[]) =>
    ({
      id,
      name: '',
      main: id === 1,
      folio_coins: purchases.length ? {7: {created: 0, purchases}} : {},
    }) as Folio;
  const before = [holding(1, bought), holding(2, sold)];
  const moved = [holding(1), holding(2, sold, bought)];
  const notes = {folio_only_here: true, known_folios: before};
  // The emptied portfolio 1 first comes back with its purchase, which is then taken out because it
  // is new in portfolio 2.
  expect(inStep(moved, before, notes)).toEqual(moved);
  const added = {...bought, uid: 'b'};
  // Here the account has the move and the device an addition: the purchase leaves portfolio 1, and
  // what was added stays.
  expect(inStep([holding(1, bought, added), before[1]], moved, notes)).toEqual([holding(1, added), moved[1]]);
});

/**
 * The quantity serves as uid unless a row gives another, so the expected quantities show which
 * transactions are left.
 */
const held = (quantity: number, uid: string | number = quantity, sale = false): FolioTransaction => ({
  ...deals([sale ? 'sell' : 'buy', quantity, 1, SECOND])[0],
  uid,
});
const sold = held(3, 3, true);
/**
 * What the device knew when it was last in step: 5 and 6 in portfolio 0, and 8 bought with 3 sold
 * in portfolio 1.
 */
const left = [
  [held(5), held(6)],
  [held(8), sold],
];
// Removed transactions come back, except a sale that nothing is left to cover: with the larger
// sale, 8 - 6 - 3 is -1, so the removed sale of 3 stays away. A sale made on another phone is
// never dropped that way: once the 5 has moved, 6 - 9 is -3, and the owner is asked.
test.each([
  ['removed one', [[held(5)], left[1]], left, 'as it is'],
  [
    'removed one and bought',
    [[held(5), held(7, 'a')], left[1]],
    left,
    [
      [5, 7, 6],
      [8, 3],
    ],
  ],
  ['moved one and removed another', [[], [...left[1], held(5)]], left, [[6], [8, 3, 5]]],
  [
    'moved one and bought the same again',
    [
      [held(5, 'a'), held(6)],
      [...left[1], held(5)],
    ],
    left,
    [
      [5, 6],
      [8, 3, 5],
    ],
  ],
  ['restored a copy with one of them', [[held(6, 'a')], left[1]], left, 'as it is'],
  [
    'restored a copy with one and another',
    [[held(6, 'a'), held(7, 'b')], left[1]],
    left,
    [
      [6, 7, 5],
      [8, 3],
    ],
  ],
  [
    'removed one and bought, and the answer to the upload was lost',
    [[held(5), held(7, 'a')], left[1]],
    [[held(5, 11), held(7, 12), held(6, 13)], left[1]],
    'as it is',
  ],
  [
    'edited one whose id the account has changed',
    [[held(7, 5), held(6)], left[1]],
    [[held(5, 11), held(6, 12)], left[1]],
    [
      [7, 6],
      [8, 3],
    ],
  ],
  [
    'edited one, and the answer to the upload was lost before another was bought',
    [[held(7, 5), held(6), held(9, 'a')], left[1]],
    [[held(7, 11), held(6, 12)], left[1]],
    [
      [7, 6, 9],
      [8, 3],
    ],
  ],
  [
    'put a larger sale in place of another',
    [left[0], [held(8), held(6, 'a', true)]],
    left,
    [
      [5, 6],
      [8, 6],
    ],
  ],
  ['removed a sale and moved its purchase', [[...left[0], held(8)], []], left, [[5, 6, 8], []]],
  [
    'moved what another phone has sold',
    [[held(6)], [...left[1], held(5)]],
    [[held(5), held(6), held(9, 21, true)], left[1]],
    'ask',
  ],
  [
    'moved what another phone has edited',
    [[held(6)], [...left[1], held(5)]],
    [[held(7, 5), held(6)], left[1]],
    'ask',
  ],
])('signed out, somebody has %s', (_, here, there, expected) => {
  const folios = (lists: FolioTransaction[][]) =>
    lists.map((purchases, id) => ({...folio(id), folio_coins: {7: {created: 0, purchases}}}));
  const account = folios(there);
  // With false instead of true, inStep would return the account at once, since the ids 0 and 1
  // look like those of an account.
  const list = inStep(folios(here), account, {folio_only_here: true, known_folios: folios(left)});
  // The coin may be gone from a portfolio whose last purchase was moved away.
  const quantities = list?.map(({folio_coins}) =>
    (folio_coins[7]?.purchases ?? []).map(({quantity}) => quantity),
  );
  expect(list === account ? 'as it is' : (quantities ?? 'ask')).toEqual(expected);
});

test('whoever is back has made another portfolio the main one', () => {
  const mains = (first: boolean) => [
    {...anns, main: first},
    {...second, main: !first},
  ];
  const notes = {folio_only_here: true, known_folios: mains(true)};
  // The transactions are equal on both sides, yet inStep must not stop there: as the account is
  // unchanged since it was noted, the device's choice of the main one counts.
  expect(inStep(mains(false), mains(true), notes)).toEqual(mains(false));
});

test('joined with the account, what both hold is there once, and no id twice', () => {
  const changed = folio('7', 0, [other]);
  const account = [folio(7), folio(8, 0, [first, other], 'Newer'), folio(9, 0, [first], 'Also')];
  // Only "changed" is lost without the account: 8 is contained in the larger 8, and A equals 9 but
  // for its id.
  const merged = mergeFolios(
    [changed, folio(8, 0, [first], 'Newer'), folio('A', 0, [first], 'Also'), own],
    account,
  );
  // "own" is like the account's 7.
  expect(merged.slice(1)).toEqual(account);
  expect(merged[0]).toMatchObject({main: false, folio_coins: changed.folio_coins});
  // Its id 7 is taken by the account, so it gets a new one; A below collides with nothing and
  // keeps its own.
  expect(String(merged[0].id)).not.toBe('7');
  expect(mergeFolios([folio('A', 0, [other])], account)[0].id).toBe('A');
});

test('what was added to a portfolio of the account without it is added there, and not a second portfolio', () => {
  const grown = folio(7, SECOND, [first, other]);
  const account = [{...folio(7), main: true}, folio(8)];
  // The contents come from the device, but whether it is the main one is the account's to say.
  expect(mergeFolios([grown], account)).toEqual([{...grown, main: true}, account[1]]);
});

test('two equal portfolios are lost as two', () => {
  // The one portfolio kept can stand for only one of the two.
  expect(lostWithout([own, folio('B')], [folio(7)])).toHaveLength(1);
  expect(lostWithout([folio(7, 0, [first, other])], [folio(7)])).toHaveLength(1);
});

test('what has come since the account was shown stays in it', () => {
  const shown = [folio(7), folio(8)];
  const now = [folio(7), folio(8, 0, [first, other]), folio(9)];
  // 7 is as it was shown and goes. 8 has grown since, and 9 was never shown.
  expect(keptOf(now, shown).map(({id}) => id)).toEqual([8, 9]);
  expect(keptOf([folio(9)], shown)).toHaveLength(1);
});

test('an uploaded portfolio is found again under its new id', () => {
  const before = [own, folio('B', 0, [other])];
  const now = [folio(11), folio(12, 0, [other])];
  // The id B is gone, so its twin among the portfolios with new ids is taken. Without a twin, or
  // if the old id is still there, the id stays.
  expect(followed('B', before, now)).toBe(12);
  expect(followed('B', before, [folio(11)])).toBe('B');
  expect(followed('3f-a', before, before)).toBe('3f-a');
});
