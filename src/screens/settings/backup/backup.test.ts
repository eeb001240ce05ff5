/*
 * Checks the way of a copy from its name and text to the question the user gets. parseBackup tells
 * the two file forms apart or gives null, and restoreOf turns its result into a text plus at most
 * one action, depending on the sign-in.
 */
import {createBackup, linesOf, parseBackup} from './backupFile';
import {restoreOf} from './restore';

// Jest lifts this above the imports, so backupFile already sees the fixed device when it loads.
jest.mock('#/platform/device/deviceFacts', () => ({
  deviceFacts: {brand: () => 'Brand', model: () => 'Model X'},
}));

const folio = {id: 'a', main: true, name: 'Mine', createdAt: 1, updatedAt: 2, folio_coins: {}};
/**
 * The given fields come last and can override the defaults: a coinId of undefined is dropped by
 * JSON.stringify, which makes a coin without id.
 */
const old = (coin: object) => JSON.stringify({clientCoins: [{coinId: 1, createDate: 5, ...coin}], theme: 1});
/**
 * What the coin of old should turn into: its coinId 1 becomes the key and its createDate 5 becomes
 * created.
 */
const oldCoin = (...purchases: object[]) => ({type: 0, parsed: {1: {created: 5, purchases}}});

test('a copy is named by the local time and the device', async () => {
  // Months count from 0, so this is 2 January; the single digits show the padding.
  jest.useFakeTimers({now: new Date(2024, 0, 2, 9, 5, 3)});
  const record = await createBackup([folio]);
  jest.useRealTimers();
  expect(record).toEqual({backup: [folio], name: '2024-01-02T09:05:03&Brand Model X'});
  expect(linesOf(record.name)).toEqual(['2024-01-02T09:05:03', 'Brand Model X']);
  // Only a name with exactly one & is split; otherwise each & is shown as a comma.
  expect(linesOf('a&b&c')).toEqual(['a,b,c', '']);
  expect(linesOf('a')).toEqual(['a', '']);
});

// An object or a bare value without clientCoins still counts as the newer form, with its values as
// the list. In the older form purchases win over d unless they are empty or no array, and one bad
// coin makes the whole copy unreadable.
test.each([
  ['', null],
  [null, null],
  ['<html>', null],
  ['null', null],
  ['{"clientCoins":5}', null],
  ['{"clientCoins":[null]}', null],
  ['{"clientCoins":[5]}', null],
  [old({purchases: {}, d: 'abc'}), null],
  ['[]', {type: 1, parsed: []}],
  ['{}', {type: 1, parsed: []}],
  ['true', {type: 1, parsed: []}],
  ['{"a":{"clientCoins":[]}}', {type: 1, parsed: [{clientCoins: []}]}],
  [JSON.stringify([folio]), {type: 1, parsed: [folio]}],
  ['{"clientCoins":[]}', {type: 0, parsed: {}}],
  [old({}), oldCoin()],
  [old({purchases: [{id: 7, price: 3}], d: [{id: 8}]}), oldCoin({uid: 7, price: 3, sale: false})],
  [old({purchases: [], d: [{id: 8}]}), oldCoin({uid: 8, sale: false})],
])('%s is read', (text, expected) => {
  // unparsed is left out of the comparison, as it merely repeats the input.
  const read = parseBackup(text);
  expect(read && {type: read.type, parsed: read.parsed}).toEqual(expected);
});

const unreadable = {text: 'error.title'};
const current = JSON.stringify([folio]);
const legacy = old({d: [{id: 8}]});

test.each([
  ['a damaged copy', '{', unreadable, unreadable],
  ['an empty one', '[]', unreadable, unreadable],
  // A restore replaces all portfolios.
  ['a list of something else', '[{"id":1},{"id":2}]', unreadable, unreadable],
  [
    'one of two portfolios damaged',
    JSON.stringify([folio, {...folio, folio_coins: 5}]),
    unreadable,
    unreadable,
  ],
  ['an older one without coins', '{"clientCoins":[]}', unreadable, unreadable],
  ['an older one with a coin without id', old({coinId: undefined}), unreadable, unreadable],
  [
    'a copy',
    current,
    {text: 'folio.restoreWarning.login', signIn: true},
    {
      text: 'folio.restoreWarning.actual',
      request: {type: 'FOLIO_RESTORE_REQUEST', restore_data: {jsonData: [folio], type: 'new'}},
    },
  ],
  [
    'an older copy',
    legacy,
    {
      text: 'folio.restoreWarning.legacy',
      change: {type: 'FOLIO_APPLY_BACKUP', backup_data: oldCoin({uid: 8, sale: false}).parsed},
    },
    {
      text: 'folio.restoreWarning.legacy',
      request: {type: 'FOLIO_RESTORE_REQUEST', restore_data: {jsonData: JSON.parse(legacy), type: 'old'}},
    },
  ],
])('%s, signed out and signed in', (_, text, signedOut, signedIn) => {
  // One parsed copy leads to different actions: signed out, the newer form asks for a sign-in and
  // the older one is applied as a local change; signed in, both become a request.
  expect(restoreOf(parseBackup(text), false)).toEqual(signedOut);
  expect(restoreOf(parseBackup(text), true)).toEqual(signedIn);
});
