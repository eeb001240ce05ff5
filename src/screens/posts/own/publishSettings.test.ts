/*
 * Checks which texts may stand as a price: empty passes, a leading zero fails.
 */
import {isPrice} from './publishSettings';

test.each([
  ['', true],
  ['12', true],
  ['1,5', true],
  ['1.5', true],
  ['+3', true],
  ['0', false],
  ['05', false],
  ['1a', false],
])('a price of "%s": %s', (text, expected) => expect(isPrice(text)).toBe(expected));
