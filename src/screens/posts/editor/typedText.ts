import type {BlockChange} from './blocks/blockEditor';

/** After such a pause what was typed is taken over, too; in milliseconds. */
const PAUSE = 2000;
/** Whoever writes without a pause must not lose more than this by a crash. */
const LONGEST = 15_000;

type Typed = {uid: string; change: () => BlockChange | null};

/** What the author has typed since the open block was asked for its value. */
export function typedText(takeOver: () => void) {
  let last: Typed | null = null;
  let pause: ReturnType<typeof setTimeout> | undefined;
  let limit: ReturnType<typeof setTimeout> | undefined;
  return {
    /** The block that it is in; none when nothing is left to be taken. */
    uid: () => last?.uid,
    note(typed: Typed) {
      last = typed;
      clearTimeout(pause);
      pause = setTimeout(takeOver, PAUSE);
      limit ??= setTimeout(takeOver, LONGEST);
    },
    take() {
      clearTimeout(pause);
      clearTimeout(limit);
      limit = undefined;
      const taken = last;
      last = null;
      return taken;
    },
  };
}
