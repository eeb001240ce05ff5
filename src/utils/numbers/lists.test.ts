/*
 * Checks the list helpers that toggle entries and drop duplicates, the adding up of counts, and
 * the search for an active key. Small literal lists suffice, as the helpers depend on their
 * arguments alone.
 */
import {addOrUpdate, addOrUpdateObj, getActiveKey, mergeAndSum, mergeAndSumDeep, uniqueById} from './lists';

const ids = (list: {id: number}[]) => list.map(({id}) => id);

test('records toggle at the front, values at the end', () => {
  const list = [{id: 1}, {id: 2}, {id: 1}];
  // Adding also removes the second record with id 1.
  expect(ids(addOrUpdateObj({id: 3}, list))).toEqual([3, 1, 2]);
  // Both records with id 1 leave, not just the first.
  expect(ids(addOrUpdateObj({id: 1}, list))).toEqual([2]);
  expect(addOrUpdate('c', ['a', 'b', 'a'])).toEqual(['a', 'b', 'c']);
  expect(addOrUpdate('a', ['a', 'b', 'a'])).toEqual(['b']);
  expect(addOrUpdate(7)).toEqual([7]);
});

test('of equal ids the first record stays', () => {
  const page = [
    {id: 1, title: 'old'},
    {id: 2, title: 'other'},
    {id: 1, title: 'new'},
  ];
  expect(uniqueById(page).map(({title}) => title)).toEqual(['old', 'other']);
  expect(uniqueById(page, ({title}) => title)).toHaveLength(3);
});

test('reaction counts add up', () => {
  const known = {like: 1};
  expect(mergeAndSum(known, {like: 2, fire: 1})).toEqual({like: 3, fire: 1});
  expect(mergeAndSumDeep({10: known, 11: {fire: 4}}, {10: {like: 1}, 12: {like: 5}})).toEqual({
    10: {like: 2},
    11: {fire: 4},
    12: {like: 5},
  });
  // The sums are new maps; the one passed in must keep its counts.
  expect(known).toEqual({like: 1});
});

test('the active key is the first one that is on', () => {
  // Any truthy value counts as on, so 1 wins before true.
  expect(getActiveKey({a: false, b: 1, c: true})).toBe('b');
  expect(getActiveKey()).toBe('');
});
