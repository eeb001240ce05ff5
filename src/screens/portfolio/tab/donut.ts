// The geometry of a ring of slices. Angles are degrees clockwise from 12 o'clock.

export type Slice = {startAngle: number; endAngle: number};
type Ring = {centre: number; outer: number; inner: number; corner: number};

const twoDecimals = (angle: number) => Math.round(angle * 100) / 100;

/** Where each share of 100 begins and ends; the last one closes the ring. */
export function sliceAngles(shares: number[]): Slice[] {
  let end = 0;
  return shares.map((share, index) => {
    const startAngle = end;
    end = index === shares.length - 1 ? 360 : Math.min(360, twoDecimals(startAngle + share * 3.6));
    return {startAngle, endAngle: end};
  });
}

/** The slice in the direction of a point from the centre, -1 when there is none. Where two meet, the later one counts. */
export function sliceAt(slices: Slice[], x: number, y: number) {
  const direction = (Math.round((Math.atan2(x, -y) * 180) / Math.PI) + 360) % 360;
  return slices.findLastIndex(({startAngle, endAngle}) => startAngle <= direction && direction <= endAngle);
}

/** The outline of a slice, its four corners rounded. */
export function sliceOutline({startAngle, endAngle}: Slice, {centre, outer, inner, corner}: Ring) {
  const sweep = endAngle - startAngle;
  const innerLength = (sweep / 360) * 2 * Math.PI * inner;
  // A narrow slice has no room for whole corners at its inner edge.
  const round = Math.min((outer - inner) / 2, corner, innerLength / 2);
  const innerTurn = (360 * round) / (2 * Math.PI * inner);
  const outerTurn = (360 * round) / (2 * Math.PI * outer);

  const point = (radius: number, angle: number) => {
    const turn = (angle * Math.PI) / 180;
    return [centre + radius * Math.sin(turn), centre - radius * Math.cos(turn)]
      .map(place => place.toFixed(3))
      .join(' ');
  };
  const arc = (radius: number, to: string, isLarge = false, clockwise = true) =>
    `A ${radius} ${radius} 0 ${Number(isLarge)} ${Number(clockwise)} ${to}`;
  return [
    `M ${point(outer - round, startAngle)}`,
    arc(round, point(outer, startAngle + outerTurn)),
    arc(outer, point(outer, endAngle - outerTurn), sweep > 180 + 2 * outerTurn),
    arc(round, point(outer - round, endAngle)),
    `L ${point(inner + round, endAngle)}`,
    arc(round, point(inner, endAngle - innerTurn)),
    arc(inner, point(inner, startAngle + innerTurn), sweep > 180 + 2 * innerTurn, false),
    arc(round, point(inner + round, startAngle)),
    'Z',
  ].join(' ');
}
