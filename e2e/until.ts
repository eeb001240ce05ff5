import assert from 'node:assert/strict';
import {setTimeout as wait} from 'node:timers/promises';
import {isDeepStrictEqual} from 'node:util';

// Nothing here counts on the speed of the machine: a busy one takes longer, and no visit fails.

/** So long something may take to come, in milliseconds. */
const PATIENCE = 30_000;
const LOOK = 50;

type Found<T> = Exclude<T, undefined | null | false | 0 | ''>;

/** Looks again and again until there is something, and returns it. A look that fails comes too early. */
export async function until<T>(look: () => T | Promise<T>): Promise<Found<T>> {
  let reason: unknown;
  for (const end = Date.now() + PATIENCE; Date.now() < end; await wait(LOOK)) {
    try {
      const found = await look();
      if (found) return found as Found<T>;
      reason = undefined;
    } catch (error) {
      reason = error;
    }
  }
  throw new Error(`This never came: ${look}`, {cause: reason});
}

/** Waits until something reads as expected. Otherwise it fails like a comparison with what was read last. */
export async function becomes<T>(read: () => Promise<T>, expected: T) {
  let last: T | undefined;
  await until(async () => isDeepStrictEqual((last = await read()), expected)).catch(error => {
    assert.deepEqual(last, expected);
    throw error;
  });
}

/** What something reads once it has come to rest: several looks in a row find the same. */
export async function atRest<T>(read: () => Promise<T>): Promise<T> {
  let last: T | undefined;
  let same = 0;
  await until(async () => {
    const now = await read();
    same = isDeepStrictEqual(now, last) ? same + 1 : 0;
    last = now;
    return same === 5;
  });
  return last!;
}
