import {useState} from 'react';

type Entry = {uid: string};

/** Adds, changes and removes the entries of an open block. One of them is active: it has the focus. */
export function useEntries<State extends {entries: Entry[]}>(
  {entries}: State,
  write: (change: (now: State) => State) => void,
) {
  type One = State['entries'][number];
  const [active, setActive] = useState(entries.at(-1)?.uid);
  const edit = (change: (entries: One[]) => One[]) => write(now => ({...now, entries: change(now.entries)}));
  return {
    active,
    setActive,
    add(entry: One) {
      edit(now => [...now, entry]);
      setActive(entry.uid);
    },
    change: (changed: One) => edit(now => now.map(entry => (entry.uid === changed.uid ? changed : entry))),
    /** One always stays. */
    remove({uid}: One) {
      edit(now => (now.length > 1 ? now.filter(entry => entry.uid !== uid) : now));
      if (uid !== active || entries.length < 2) return;
      // Its neighbour takes the focus, so that the keyboard stays.
      const at = entries.findIndex(entry => entry.uid === uid);
      setActive((entries[at - 1] ?? entries[at + 1])?.uid);
    },
  };
}
