import {solid} from './glyph';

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

const between = ([ax, ay]: Point, [bx, by]: Point, part: number): Point => [
  ax + (bx - ax) * part,
  ay + (by - ay) * part,
];

/** A hexagon with rounded corners. */
export function roundedHexagon(x: number, y: number, radius: number) {
  const points = corners(x, y, radius);
  const steps = points.map((corner, index) => {
    const before = between(corner, points[(index + 5) % 6], 0.14);
    const after = between(corner, points[(index + 1) % 6], 0.14);
    const [from, at, to] = [before, corner, after].map(point => point.map(round).join(' '));
    return `${index ? 'L' : 'M'}${from}Q${at} ${to}`;
  });
  return `${steps.join('')}z`;
}

/** The three visible faces of a cube: top, left, right. */
export function cubeFaces(x: number, y: number, radius: number) {
  const [top, upperRight, lowerRight, bottom, lowerLeft, upperLeft] = corners(x, y, radius);
  const middle: Point = [x, y];
  return {
    top: pathOf([top, upperRight, middle, upperLeft]),
    left: pathOf([upperLeft, middle, bottom, lowerLeft]),
    right: pathOf([middle, upperRight, lowerRight, bottom]),
  };
}

/** The facets of the ring between two radii, clockwise from the upper right one, without the open side. */
export function ringFacets(x: number, y: number, radius: number) {
  const outer = corners(x, y, radius);
  const inner = corners(x, y, radius * 0.66);
  const facet = (index: number) => {
    const next = (index + 1) % 6;
    return pathOf([outer[index], outer[next], inner[next], inner[index]]);
  };
  return {
    upperRight: facet(0),
    lowerRight: facet(2),
    lowerLeft: facet(3),
    left: facet(4),
    upperLeft: facet(5),
  };
}

/** The mark in the product's colours. */
export function mark(x: number, y: number, radius: number) {
  const ring = ringFacets(x, y, radius);
  const cube = cubeFaces(x, y, radius * 0.4);
  return [
    solid(ring.upperLeft, '#FEC40E'),
    solid(ring.upperRight, '#FED504'),
    solid(ring.lowerRight, '#FFE600'),
    solid(ring.lowerLeft, '#FFDE02'),
    solid(ring.left, '#FECD09'),
    solid(cube.top, '#FFE600'),
    solid(cube.left, '#FED504'),
    solid(cube.right, '#FEC40E'),
  ].join('');
}

/** The mark on its tile. */
export const markTile = (x: number, y: number, radius: number, tile: string) =>
  solid(roundedHexagon(x, y, radius), tile) + mark(x, y, radius * 0.62);
