/*
 * Checks the merge in `withChoices` of the account's record with the one from here, both measured
 * against what was last known.
 */
import {withChoices} from './withChoices';

const known = {
  pins: [1, 2, 3],
  sort: {order: 'desc', period: 'day'},
  theme: 'light',
  order: [] as string[],
};

// Rows give only what differs from `known`: here, there and in the result. With pins `[3, 1, 2]`
// here and `[1, 2, 3, 4]` there, the order from here wins and 4 follows its neighbour 3: `[3, 4,
// 1, 2]`.
test.each<[string, Partial<typeof known>, Partial<typeof known>, Partial<typeof known>]>([
  ['nothing was chosen here', {}, {theme: 'dark', pins: [2]}, {theme: 'dark', pins: [2]}],
  ['another field was chosen there', {theme: 'dark'}, {pins: [1]}, {theme: 'dark', pins: [1]}],
  [
    'another part of the same field was chosen there',
    {sort: {order: 'asc', period: 'day'}},
    {sort: {order: 'desc', period: 'year'}},
    {sort: {order: 'asc', period: 'year'}},
  ],
  ['both have added an entry', {pins: [1, 2, 3, 4]}, {pins: [1, 2, 3, 5]}, {pins: [1, 2, 3, 4, 5]}],
  ['the first ones were added at once', {order: ['a']}, {order: ['b']}, {order: ['b', 'a']}],
  ['both have removed an entry', {pins: [2, 3]}, {pins: [1, 2]}, {pins: [2]}],
  ['a newest entry stands first', {pins: [9, 1, 2, 3]}, {pins: [8, 1, 2, 3]}, {pins: [9, 8, 1, 2, 3]}],
  ['entries were moved here', {pins: [3, 1, 2]}, {pins: [1, 2, 3, 4]}, {pins: [3, 4, 1, 2]}],
  ['entries were moved there', {pins: [1, 2, 3, 4]}, {pins: [3, 1, 2]}, {pins: [3, 4, 1, 2]}],
  ['both have ordered for the first time', {order: ['a', 'b']}, {order: ['b', 'a']}, {order: ['a', 'b']}],
])('%s', (_, here, there, expected) => {
  expect(withChoices({...known, ...there}, {...known, ...here}, known)).toEqual({...known, ...expected});
});

// The account has no `pins`, so they come from here. `theme` is unchanged here, so the account's
// 'sepia' stays.
test('fields of another version stay in the account, and those that it lacks come from here', () => {
  const account = {theme: 'sepia', later: true} as unknown as typeof known;
  expect(withChoices(account, {...known, pins: [7]}, known)).toEqual({...known, ...account, pins: [7]});
});
