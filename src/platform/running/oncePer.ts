/** Remembers what was made of each object: records of the store stay the same object while nothing changed. */
export function oncePer<K extends object, V>(make: (key: K) => V) {
  const made = new WeakMap<K, V>();
  return (key: K): V => {
    if (!made.has(key)) made.set(key, make(key));
    return made.get(key)!;
  };
}
