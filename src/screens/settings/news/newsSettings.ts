import isEqual from 'fast-deep-equal';

export const toggled = <T>(list: readonly T[], item: T) =>
  list.includes(item) ? list.filter(each => each !== item) : [...list, item];

/** What has left a list, followed by what has come. */
const changed = <T>(before: readonly T[], after: readonly T[]) => [
  ...before.filter(item => !after.includes(item)),
  ...after.filter(item => !before.includes(item)),
];

type Change<T> = {value: T[]; changed: T[]; Item: 'add' | 'remove'};

/** The news languages that a choice leads to; null when nothing changes: the last language stays picked. */
export function languagesAfter(stored: string[], chosen: string[]): Change<string> | null {
  if (!chosen.length || isEqual(chosen, stored)) return null;
  return {
    value: [...chosen].sort(),
    changed: changed(stored, chosen),
    Item: chosen.length > stored.length ? 'add' : 'remove',
  };
}

/** The hidden tabs that a choice leads to; all of them may be hidden. */
export function hiddenTabsAfter(stored: number[], chosen: number[]): Change<number> | null {
  if (isEqual(chosen, stored)) return null;
  const byText = (a: number, b: number) => (String(a) < String(b) ? -1 : 1);
  return {
    value: [...chosen].sort(byText),
    changed: changed(stored, chosen),
    Item: chosen.length < stored.length ? 'add' : 'remove',
  };
}
