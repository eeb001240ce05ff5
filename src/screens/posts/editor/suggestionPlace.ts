/** The block's edges within what is seen of the post, and how high that is. */
export type Place = {top: number; bottom: number; room: number};

/** Between the block and the card. */
const GAP = 4;

/**
 * Under the block. Where the keyboard leaves no room there it is above it, or over its beginning: whoever writes a long
 * text is mostly at its end.
 */
export const topOfCard = ({top, bottom, room}: Place, height: number) =>
  bottom + GAP + height <= room ? bottom + GAP : Math.max(top - GAP - height, 0);
