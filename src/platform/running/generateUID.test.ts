/*
 * Makes a thousand identifiers and checks that none repeats and each has the form of version 4.
 */
import {generateUID} from './generateUID';

test('every identifier is a random UUID of its own', () => {
  const ids = Array.from({length: 1000}, generateUID);
  expect(new Set(ids).size).toBe(1000);
  for (const id of ids)
    expect(id).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
});
