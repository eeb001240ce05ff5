/** A random whole number of milliseconds; both ends can come. */
export const randomDelay = (least: number, most: number) =>
  least + Math.floor(Math.random() * (most - least + 1));
