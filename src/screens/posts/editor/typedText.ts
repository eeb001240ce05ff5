import type {BlockChange} from './blocks/blockEditor';

/** After such a pause what was typed is taken over, too; in milliseconds. */
const PAUSE = 2000;
/** Nobody must lose more than this by a crash, also without a pause. */
const LONGEST = 15_000;

type Typed = {uid: string; change: () => BlockChange | null};

/** What the author has typed since the open block was asked for its value. */
export function typedText(takeOver: () => void) {
  let last: Typed | null = null;
  let pause: ReturnType<typeof setTimeout> | undefined;
  let limit: ReturnType<typeof setTimeout> | undefined;
  return {
    /** A heavy post takes long to be written: it isn't at each pause. */
    note(typed: Typed, isHeavy: boolean) {
      last = typed;
      clearTimeout(pause);
      if (!isHeavy) pause = setTimeout(takeOver, PAUSE);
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
