export const asyncDelay = (milliseconds = 1500) =>
  new Promise<true>(resolve => setTimeout(() => resolve(true), milliseconds));

/**
 * Whether so much time has passed since then, both in the same unit as `now`. A time that lies ahead is long ago: somebody
 * has set the clock back.
 */
export const hasPassed = (time: number, since: number, now = Date.now()) =>
  now < since || now - since >= time;

type Limited<T, K extends keyof T> = {
  valueKey: K;
  timeout?: number;
  callback: () => Promise<T | null | undefined>;
};

/** One field of what the callback gives; null when it fails or takes longer than the time-out. */
export async function limitedTimeExec<T, K extends keyof T>({
  valueKey,
  timeout = 5000,
  callback,
}: Limited<T, K>): Promise<T[K] | null> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<null>(resolve => {
    timer = setTimeout(() => resolve(null), timeout);
  });
  try {
    const result = await Promise.race([callback(), limit]);
    return result ? result[valueKey] : null;
  } catch {
    return null;
  } finally {
    clearTimeout(timer);
  }
}
