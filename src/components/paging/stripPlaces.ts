/** Of the strip: before the first and after the last tab, and between two. */
export const SIDE = 16;
export const GAP = 8;

type Strip = {
  /** Of the tabs, as far as they have been measured. */
  widths: (number | undefined)[];
  /** The visible width. */
  visible: number;
};

/** How far the strip is wide, all tabs measured. */
export const contentWidth = (widths: Strip['widths']) =>
  widths.reduce<number>((sum, width = 0) => sum + width + GAP, 2 * SIDE - GAP);

/** How far to scroll so that a tab stands in the middle; unknown while a tab up to this one isn't measured. */
export function centredOffset({widths, visible}: Strip, index: number): number | undefined {
  const upTo = Array.from({length: index + 1}, (_, tab) => widths[tab]);
  const own = upTo[index];
  if (own === undefined || upTo.includes(undefined)) return undefined;
  const end = upTo.reduce<number>((sum, width = 0) => sum + width + GAP, SIDE - GAP);
  const most = contentWidth(widths) - visible;
  const offset = Math.max(0, end - own / 2 - visible / 2);
  return widths.includes(undefined) ? offset : Math.min(offset, Math.max(0, most));
}

/** The part of the way to the next tab that the strip follows step by step; outside of it, it rests on a tab. */
const [FROM, TO] = [0.4, 0.6];

/** Where the strip stands for a place between two pages: on the nearer one, except about halfway. */
export function restingPlace(position: number) {
  'worklet';
  const page = Math.floor(position);
  const part = position - page;
  if (part <= FROM) return page;
  return part >= TO ? page + 1 : position;
}

/** How far to scroll while the pager moves. */
export function followingOffset(strip: Strip, position: number): number | undefined {
  const place = restingPlace(position);
  const page = Math.floor(place);
  const from = centredOffset(strip, page);
  if (place === page || from === undefined) return from;
  const to = centredOffset(strip, page + 1);
  return to === undefined ? undefined : Math.round(from + (to - from) * (place - page));
}
