/** Fails with both values when they differ. */
export function expectSame(actual: unknown, expected: unknown, what: string) {
  // The comparison is by JSON text, so the order of keys counts: `{a: 1, b: 2}` differs from `{b:
  // 2, a: 1}`.
  const [is, shouldBe] = [actual, expected].map(value => JSON.stringify(value));
  if (is !== shouldBe) throw new Error(`${what}: ${is} instead of ${shouldBe}`);
}

/**
 * Only a rejected promise counts; a call that throws before it returns one must be wrapped in an
 * async function by the caller.
 */
export async function expectFailure(promise: Promise<unknown>, what: string) {
  const isRefused = await promise.then(
    () => false,
    () => true,
  );
  if (!isRefused) throw new Error(`${what} did not fail`);
}

export const pause = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));

/** Waits until the condition holds; fails after two seconds. */
export async function until(condition: () => boolean, what: string) {
  for (const end = Date.now() + 2000; !condition(); await pause(10)) {
    if (Date.now() > end) throw new Error(`${what} did not happen`);
  }
}
