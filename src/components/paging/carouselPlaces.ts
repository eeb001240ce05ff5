export type CarouselMode = {
  /** The pages beside the current one look out, smaller. */
  mode?: 'parallax';
  modeConfig?: {
    /** How far the neighbours move inwards. */
    parallaxScrollingOffset?: number;
    parallaxScrollingScale?: number;
    parallaxAdjacentItemScale?: number;
  };
};

/** The page at a place that counts on over the ends. */
export const wrapped = (place: number, count: number) => {
  'worklet';
  return count ? ((place % count) + count) % count : 0;
};

/** How many pages a page lies after the position, before it where negative. */
export const placeOf = (index: number, position: number, count: number, isEndless: boolean) => {
  'worklet';
  const place = index - position;
  return isEndless ? wrapped(place + count / 2, count) - count / 2 : place;
};

/** The place of a page that is the shortest way from another place. */
export const nearestTurn = (index: number, place: number, count: number) =>
  place + placeOf(index, place, count, true);

/** Where a page is drawn, by its place: how many pages further on, and how large. */
export function pageLook(place: number, width: number, {mode, modeConfig = {}}: CarouselMode) {
  'worklet';
  if (mode !== 'parallax') return {way: place * width, scale: 1};
  const {
    parallaxScrollingOffset: inwards = 100,
    parallaxScrollingScale: middle = 0.8,
    parallaxAdjacentItemScale: side = middle ** 2,
  } = modeConfig;
  const away = Math.min(1, Math.abs(place));
  return {way: place * (width - inwards), scale: middle + (side - middle) * away};
}
