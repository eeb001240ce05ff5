/** Numbers from 0 to below 1. */
export type Random = () => number;

export const pick = <T>(random: Random, list: readonly T[]) => list[Math.floor(random() * list.length)];

export const between = (random: Random, from: number, to: number) =>
  from + Math.floor(random() * (to - from + 1));

/** Puts the values into the braces of a text. */
export const fill = (text: string, values: Record<string, string | number>) =>
  text.replace(/\{(\w+)\}/g, (marker, name: string) => String(values[name] ?? marker));
