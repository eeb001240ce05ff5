/*
 * Checks what a tap makes of the picks under each limit, and which rows a search leaves in which
 * order.
 */
import type {Specialization} from '#/types/init';
import {limits, rowsOf, toggle} from './specPicks';

// Three picks under a limit of two are cut to the first before 4 joins: [1, 4].
test.each([
  ['main', [], 1, [1]],
  ['main', [1], 2, [2]],
  ['main', [1], 1, []],
  ['secondary', [1], 2, [1, 2]],
  ['secondary', [1, 2], 3, [1, 3]],
  ['secondary', [1, 2], 1, [2]],
  ['secondary', [1, 2, 3], 4, [1, 4]],
  ['selvar', [1, 2, 3, 4], 5, [1, 2, 3, 4, 5]],
] as const)('%s: %p and a tap on %i', (type, picked, id, picks) => {
  expect(toggle([...picked], id, limits[type])).toEqual(picks);
});

test('rows are found and ordered by their names in the interface language', () => {
  const specs: Specialization[] = [
    {id: 1, name: {en: 'Trader', de: 'Händler'}},
    {id: 2, name: {de: 'Jurist'}},
    {id: 3, name: {en: 'Artist', de: 'Künstler'}},
  ];
  // Number 2 has no English name, so its text is empty: it comes last, and 'jurist' misses it.
  const ids = (search: string) => rowsOf(specs, 'EN', search).map(({id}) => id);
  expect(ids('')).toEqual([3, 1, 2]);
  expect(ids('TRA')).toEqual([1]);
  expect(ids('jurist')).toEqual([]);
});
