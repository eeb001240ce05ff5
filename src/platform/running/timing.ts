export const asyncDelay = (milliseconds = 1500) =>
  new Promise<true>(resolve => setTimeout(() => resolve(true), milliseconds));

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
