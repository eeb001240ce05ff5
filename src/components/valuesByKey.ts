import {useSyncExternalStore} from 'react';

/** What screens remember of single records, such as one that was unfolded. A component is drawn for its own key only. */
export function valuesByKey<T>() {
  const values = new Map<string, T>();
  const watchers = new Set<() => void>();
  const watch = (tell: () => void) => {
    watchers.add(tell);
    return () => void watchers.delete(tell);
  };
  return {
    get: (key: string) => values.get(key),
    /** Without a value the key is forgotten. */
    set(key: string, value?: T) {
      if (value === undefined) values.delete(key);
      else values.set(key, value);
      watchers.forEach(tell => tell());
    },
    useValue: (key: string) => useSyncExternalStore(watch, () => values.get(key)),
  };
}
