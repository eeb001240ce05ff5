import type {Drawing} from './drawing';

// The points game's cube in space: a pure drawing of each moment.

export const SIDE = 600;
/** The camera looks down by this angle. */
const TILT = 0.46;
const DISTANCE = 1500;

type Vector = readonly [x: number, y: number, z: number];
type Color = readonly [red: number, green: number, blue: number];
type Body = {
  at: Vector;
  /** Half its width, height and depth, and how far its edges are cut. */
  half: Vector;
  cut: number;
  /** Around the vertical axis, then leaning over. */
  turn: number;
  lean?: number;
  color: Color;
};

const dot = (a: Vector, b: Vector) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
const unit = (a: Vector) => a.map(part => part / Math.hypot(...a)) as unknown as Vector;
const turnY = ([x, y, z]: Vector, angle: number): Vector => [
  x * Math.cos(angle) + z * Math.sin(angle),
  y,
  z * Math.cos(angle) - x * Math.sin(angle),
];
const turnX = ([x, y, z]: Vector, angle: number): Vector => [
  x,
  y * Math.cos(angle) - z * Math.sin(angle),
  y * Math.sin(angle) + z * Math.cos(angle),
];
/** As the camera sees it: right, up, and towards the eye. */
const seen = (point: Vector) => turnX(point, TILT);

const light = unit([-0.5, 0.75, 0.6]);
/** Halfway between the light and the eye: a side that faces there shines. */
const shine = unit([light[0], light[1] + Math.sin(TILT), light[2] + Math.cos(TILT)]);

/** Every direction in which a side of a box with cut edges and corners lies: 6 faces, 12 edges, 8 corners. */
const sides = [-1, 0, 1].flatMap(x =>
  [-1, 0, 1].flatMap(y => [-1, 0, 1].map((z): Vector => [x, y, z])).filter(side => side.some(part => part)),
);

/** The corners of a side, in order around it. */
function outline(side: Vector, half: Vector, cut: number): Vector[] {
  const full = side.map((part, axis) => part * half[axis]);
  const inner = half.map(part => part - cut);
  const free = [0, 1, 2].filter(axis => !side[axis]);
  const fixed = [0, 1, 2].filter(axis => side[axis]);
  const point = (parts: Record<number, number>) => [0, 1, 2].map(axis => parts[axis]) as unknown as Vector;
  if (fixed.length === 3) {
    return fixed.map(outer =>
      point(full.map((part, axis) => (axis === outer ? part : side[axis] * inner[axis]))),
    );
  }
  if (fixed.length === 2) {
    const [a, b] = fixed;
    const [along] = free;
    const onA = {[a]: full[a], [b]: side[b] * inner[b]};
    const onB = {[a]: side[a] * inner[a], [b]: full[b]};
    return [
      point({...onA, [along]: -inner[along]}),
      point({...onA, [along]: inner[along]}),
      point({...onB, [along]: inner[along]}),
      point({...onB, [along]: -inner[along]}),
    ];
  }
  const [a, b] = free;
  return [
    [1, 1],
    [1, -1],
    [-1, -1],
    [-1, 1],
  ].map(([i, j]) => point({[fixed[0]]: full[fixed[0]], [a]: i * inner[a], [b]: j * inner[b]}));
}

function onCanvas(point: Vector) {
  const [x, y, depth] = seen(point);
  const scale = DISTANCE / (DISTANCE - depth);
  return `${(SIDE / 2 + x * scale).toFixed(1)} ${(SIDE / 2 - y * scale).toFixed(1)}`;
}

/** The colour of a side that faces this way: darker and warmer in the shade, white where it shines. */
function tone(color: Color, normal: Vector, extra: number) {
  const lit = 0.5 + 0.5 * dot(normal, light) + extra;
  const gloss = Math.max(0, dot(normal, shine)) ** 24 * 0.6;
  const shade: Color = [0.5 + 0.55 * lit, 0.28 + 0.78 * lit, 0.22 + 0.8 * lit];
  const channels = color.map((channel, index) => {
    const base = Math.min(255, channel * shade[index]);
    return Math.round(base + (255 - base) * gloss);
  });
  return `rgb(${channels.join()})`;
}

function drawBody({at, half, cut, turn, lean = 0, color}: Body) {
  const placed = (point: Vector) => turnY(turnX(point, lean), turn);
  return sides
    .map(side => ({side, normal: placed(unit(side))}))
    .filter(({side, normal}) => {
      const [corner] = outline(side, half, cut).map(placed);
      const point = seen(corner.map((part, axis) => part + at[axis]) as unknown as Vector);
      return dot(seen(normal), [-point[0], -point[1], DISTANCE - point[2]]) > 0;
    })
    .map(({side, normal}) => {
      const corners = outline(side, half, cut).map(corner =>
        onCanvas(placed(corner).map((part, axis) => part + at[axis]) as unknown as Vector),
      );
      const [upper, lower] = [tone(color, normal, 0.14), tone(color, normal, -0.14)];
      const id = `${upper}${lower}`.replace(/\D+/g, '-');
      // The thin edge closes the seams between the sides.
      return (
        `<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${upper}"/><stop offset="1" stop-color="${lower}"/></linearGradient>` +
        `<path d="M${corners.join('L')}z" fill="url(#${id})" stroke="url(#${id})" stroke-width=".8" stroke-linejoin="round"/>`
      );
    })
    .join('');
}

const gold: Color = [255, 208, 4];

/** The pieces in a quarter of the ring around the cube: where in it, how far out, how high, how large. */
const pieces: {way: number; reach: number; height: number; size: number; color: Color}[] = [
  {way: 0.2, reach: 222, height: -34, size: 25, color: [60, 214, 196]},
  {way: 0.95, reach: 236, height: 30, size: 18, color: [160, 110, 240]},
  {way: 1.4, reach: 200, height: -4, size: 13, color: [255, 134, 104]},
];

/**
 * The film's picture at a time from 0 to 1. By then all has turned by a quarter, and each piece stands where the next
 * one stood: the film goes on with its first picture.
 */
export function cubeAt(time: number): Drawing {
  const quarter = Math.PI / 2;
  const wave = (shift: number) => Math.sin(2 * Math.PI * time + shift);
  const around = [0, 1, 2, 3].flatMap(place =>
    pieces.map(({way, reach, height, size, color}, index): Body => {
      const angle = way + (place + time) * quarter;
      return {
        at: [reach * Math.cos(angle), height + 10 * wave(index * 2), reach * Math.sin(angle)],
        half: [size, size * 0.3, size],
        cut: size * 0.16,
        turn: index,
        // Half a turn, since its two large sides look the same.
        lean: index + time * Math.PI,
        color,
      };
    }),
  );
  const middle: Body = {
    at: [0, 8 * wave(0), 0],
    half: [104, 104, 104],
    cut: 13,
    turn: time * quarter + 0.6,
    color: gold,
  };
  const bodies = [middle, ...around].sort((a, b) => seen(a.at)[2] - seen(b.at)[2]);
  return {width: SIDE, height: SIDE, viewBox: `0 0 ${SIDE} ${SIDE}`, drawing: bodies.map(drawBody).join('')};
}
