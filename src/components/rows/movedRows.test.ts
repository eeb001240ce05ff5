/*
 * Each letter is the key of a row; the expected numbers are places in the new list.
 */
import {movedRows} from './movedRows';

test.each([
  ['a row has gone', 'abcd', 'acd', [1, 2]],
  ['one went to the top', 'abcd', 'cabd', [0, 1, 2]],
  ['a further page came', 'ab', 'abcd', []],
  ['the first rows came', '', 'abc', []],
])('%s', (_, before, now, places) => expect([...movedRows([...before], [...now])]).toEqual(places));
