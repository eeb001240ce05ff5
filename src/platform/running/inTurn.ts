/** Makes a queue: each step begins when the one before it has ended, also when that failed. */
export function inTurn() {
  let last: Promise<unknown> = Promise.resolve();
  return <T>(step: () => Promise<T>): Promise<T> => {
    const done = last.then(step);
    last = done.catch(() => {});
    return done;
  };
}
