/** Numbers from 0 to below 1. */
export type Random = () => number;

export const pick = <T>(random: Random, list: readonly T[]) => list[Math.floor(random() * list.length)];

export const between = (random: Random, from: number, to: number) =>
  from + Math.floor(random() * (to - from + 1));

export const shuffled = <T>(random: Random, list: readonly T[]) =>
  list
    .map(each => [random(), each] as const)
    .sort(([a], [b]) => a - b)
    .map(([, each]) => each);

/** Puts the values into the braces of a text. */
export const fill = (text: string, values: Record<string, string | number>) =>
  text.replace(/\{(\w+)\}/g, (marker, name: string) => String(values[name] ?? marker));

/** A number from 0 to below `count` that follows from two others. Cheaper than random numbers of their own. */
export function spread(one: number, other: number, count: number) {
  let mixed = Math.imul(one ^ 0x9e3779b9, 0x85ebca6b) ^ Math.imul(other + 0x7f4a7c15, 0xc2b2ae35);
  mixed = Math.imul(mixed ^ (mixed >>> 15), 0x27d4eb2f);
  return ((mixed ^ (mixed >>> 13)) >>> 0) % count;
}
