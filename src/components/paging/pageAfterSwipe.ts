/** A finger that leaves faster than this turns the page however short its way was; in points a second. */
const FLICK = 250;

/** The page to which a released row glides; a positive speed leads on to the next page. */
export function pageAfterSwipe(position: number, speed: number) {
  'worklet';
  if (Math.abs(speed) < FLICK) return Math.round(position);
  return speed > 0 ? Math.floor(position) + 1 : Math.ceil(position) - 1;
}
