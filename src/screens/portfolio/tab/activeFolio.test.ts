/*
 * Checks which portfolio activeAfter shows when the list changes from one state to another. Each
 * row gives both lists, the active id and the id expected afterwards; isCreating is false unless a
 * row sets it.
 */
import type {Folio} from '#/types/folio';
import {activeAfter} from './activeFolio';

/** "a*" is the main portfolio "a". */
const list = (...ids: string[]) =>
  ids.map(id => ({id: id.replace('*', ''), main: id.endsWith('*')}) as Folio);

// A new "b" is shown only when the user is creating one; coming from the account, it leaves "a"
// active. When the main one changes from "a" to "b", "b" is shown although "a" still exists.
test.each<
  [string, {before: Folio[]; now: Folio[]; active: string | null; isCreating?: boolean}, string | null]
>([
  ['nothing was changed', {before: list('a*', 'b'), now: list('a*', 'b'), active: 'b'}, 'b'],
  ['the first portfolio was made', {before: [], now: list('a*'), active: null, isCreating: true}, 'a'],
  ['one was made', {before: list('a*'), now: list('a*', 'b'), active: 'a', isCreating: true}, 'b'],
  ['one came from the account', {before: list('a*'), now: list('a*', 'b'), active: 'a'}, 'a'],
  ['the active one was deleted', {before: list('a*', 'b', 'c'), now: list('a*', 'c'), active: 'b'}, 'a'],
  ['another one was deleted', {before: list('a*', 'b', 'c'), now: list('a*', 'c'), active: 'c'}, 'c'],
  ['another one became the main one', {before: list('a*', 'b'), now: list('b*', 'a'), active: 'a'}, 'b'],
  ['the last one was deleted', {before: list('a*'), now: [], active: 'a'}, null],
])('%s', (_, {isCreating = false, ...lists}, expected) => {
  expect(activeAfter({...lists, isCreating})).toBe(expected);
});
