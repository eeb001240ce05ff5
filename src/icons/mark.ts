import {group, solid} from './glyph';

// The product's mark: a hexagonal ring of facets, open on its right side, around a small cube.

type Point = [x: number, y: number];

const round = (value: number) => Math.round(value * 100) / 100;
const pathOf = (points: Point[]) => `M${points.map(([x, y]) => `${round(x)} ${round(y)}`).join('L')}z`;

/** The corners of a hexagon that stands on a corner, clockwise from the top. */
const corners = (x: number, y: number, radius: number): Point[] =>
  Array.from({length: 6}, (_, index) => {
    const angle = (Math.PI / 3) * index - Math.PI / 2;
    return [x + radius * Math.cos(angle), y + radius * Math.sin(angle)];
  });

/** The outline through these points, its corners rounded off over a length of `cut`. */
function rounded(points: Point[], cut: number) {
  const towards = ([x, y]: Point, [toX, toY]: Point): Point => {
    const part = cut / Math.hypot(toX - x, toY - y);
    return [x + (toX - x) * part, y + (toY - y) * part];
  };
  const steps = points.map((corner, index) => {
    const before = towards(corner, points.at(index - 1)!);
    const after = towards(corner, points[(index + 1) % points.length]);
    const [from, at, to] = [before, corner, after].map(point => point.map(round).join(' '));
    return `${index ? 'L' : 'M'}${from}Q${at} ${to}`;
  });
  return `${steps.join('')}z`;
}

export const roundedHexagon = (x: number, y: number, radius: number, cut = radius * 0.18) =>
  rounded(corners(x, y, radius), cut);

/** The three visible faces of a cube. */
export function cubeFaces(x: number, y: number, radius: number) {
  const [top, upperRight, lowerRight, bottom, lowerLeft, upperLeft] = corners(x, y, radius);
  const middle: Point = [x, y];
  return {
    top: pathOf([top, upperRight, middle, upperLeft]),
    left: pathOf([upperLeft, middle, bottom, lowerLeft]),
    right: pathOf([middle, upperRight, lowerRight, bottom]),
  };
}

const ringCorners = (x: number, y: number, radius: number) => ({
  outer: corners(x, y, radius),
  inner: corners(x, y, radius * 0.66),
});

/** The ring's facets, each along one side of the hexagon. */
export function ringFacets(x: number, y: number, radius: number) {
  const {outer, inner} = ringCorners(x, y, radius);
  const facet = (from: number, to: number) => pathOf([outer[from], outer[to], inner[to], inner[from]]);
  return {
    upperRight: facet(0, 1),
    lowerRight: facet(2, 3),
    lowerLeft: facet(3, 4),
    left: facet(4, 5),
    upperLeft: facet(5, 0),
  };
}

/** The whole ring as one outline with rounded corners. */
export function roundedRing(x: number, y: number, radius: number) {
  const {outer, inner} = ringCorners(x, y, radius);
  const way = [1, 0, 5, 4, 3, 2];
  return rounded(
    [...way.map(index => outer[index]), ...way.map(index => inner[index]).reverse()],
    radius * 0.08,
  );
}

const blend = (id: string, [x1, y1]: Point, [x2, y2]: Point, from: string, to: string) =>
  `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="${round(x1)}" y1="${round(y1)}" x2="${round(x2)}" y2="${round(y2)}"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

/** The ring in the product's colours; it can stand in a drawing once. */
export function markRing(x: number, y: number, radius: number) {
  const ring = ringFacets(x, y, radius);
  const [top, , , bottom, lowerLeft, upperLeft] = corners(x, y, radius);
  return [
    '<defs>',
    blend('markTop', upperLeft, top, '#FEC40E', '#FED504'),
    blend('markFoot', bottom, lowerLeft, '#FFE600', '#FEC40E'),
    '</defs>',
    // One shape beneath the facets, so that the ground doesn't shine through their seams.
    solid(Object.values(ring).join(''), '#FED504'),
    solid(ring.upperRight, '#FED504'),
    solid(ring.lowerRight, '#FFE600'),
    solid(ring.lowerLeft, 'url(#markFoot)'),
    solid(ring.left, '#FEC40E'),
    solid(ring.upperLeft, 'url(#markTop)'),
  ].join('');
}

export function markCube(x: number, y: number, radius: number) {
  const {top, left, right} = cubeFaces(x, y, radius);
  return (
    solid(top + left + right, '#FED504') +
    solid(top, '#FFE600') +
    solid(left, '#FED504') +
    solid(right, '#FEC40E')
  );
}

/** The mark in the product's colours; it can stand in a drawing once. */
export const mark = (x: number, y: number, radius: number) =>
  markRing(x, y, radius) + markCube(x, y, radius * 0.4);

/** The mark on its tile. */
export const markTile = (x: number, y: number, radius: number, tile: string) =>
  solid(roundedHexagon(x, y, radius), tile) + mark(x, y, radius * 0.65);

/** A large pale tile in a square of 296, clearest at one point and gone far from it; once in a drawing. */
export const fadedTile = (color: string, [x, y]: Point, reach: number) =>
  [
    '<defs>',
    `<radialGradient id="tile" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="308"><stop stop-color="${color}" stop-opacity="0.25"/><stop offset="1" stop-color="#B4C5CE" stop-opacity="0.1"/></radialGradient>`,
    `<radialGradient id="fade" gradientUnits="userSpaceOnUse" cx="${x}" cy="${y}" r="${reach}"><stop offset="0.14" stop-color="white"/><stop offset="1" stop-color="white" stop-opacity="0"/></radialGradient>`,
    '<mask id="faded" maskUnits="userSpaceOnUse" x="0" y="0" width="296" height="296"><circle cx="148" cy="148" r="148" fill="url(#fade)"/></mask>',
    '</defs>',
    group(
      'mask="url(#faded)"',
      // The fine edge stands for an inner shadow: phones draw filters slowly.
      `<path d="${roundedHexagon(148, 148, 147, 12)}" fill="url(#tile)" stroke="#2F3C42" stroke-opacity="0.1"/>`,
    ),
  ].join('');
