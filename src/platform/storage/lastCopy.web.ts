import type * as phone from './lastCopy';

// The browser's database ends a writing when the page closes; this small storage has written when the call returns.
const nameOf = (key: string) => `quorvin/${key}`;

const attempt = <T>(step: () => T) => {
  try {
    return step();
  } catch {
    // The user has switched it off, or the text is too long for it.
    return null;
  }
};

const remove = (key: string) => void attempt(() => localStorage.removeItem(nameOf(key)));

export const lastCopy: typeof phone.lastCopy = {
  read: key => attempt(() => localStorage.getItem(nameOf(key))),
  write(key, text) {
    // Without room for the new copy an older one would be taken for the latest.
    remove(key);
    attempt(() => localStorage.setItem(nameOf(key), text));
  },
  remove,
};
