/*
 * Composes the product's artwork from the shapes of `../mark`. Faces of cubes form a field,
 * `placed` moves and scales it, and `page` or `fixedSize` clips the result. Each entry is a
 * function, so its work waits until `toSvg` calls it.
 */
import {glyph, group, solid, type Glyph} from '../glyph';
import {cubeFaces, fadedTile, markTile, ringFacets, roundedHexagon, roundedRing} from '../mark';

// The product's own look: mark, lockups and patterned backgrounds.

const [DARK, LIGHT] = ['#2F3C42', '#B4C5CE'];

/**
 * A face left out is not drawn. The order of the keys matters too, because `field` cuts its list
 * by count.
 */
type Faces = {top?: number; left?: number; right?: number};

/** Cubes of which some faces show, in half columns and rows of a field 12 by 8; the numbers are opacities. */
const cubes: [column: number, row: number, faces: Faces][] = [
  [9, 3, {top: 0.5, left: 0.7, right: 0.3}],
  [5, 3, {top: 0.3, left: 0.5, right: 0.2}],
  [7, 3, {right: 0.6}],
  [11, 3, {left: 0.2}],
  [4, 4, {left: 0.4}],
  [2, 4, {right: 0.3, top: 0.1}],
  [8, 4, {top: 0.4}],
  [10, 4, {right: 0.5, top: 0.2}],
  [12, 4, {left: 0.3}],
  [3, 5, {left: 0.6, right: 0.3}],
  [11, 5, {top: 0.4}],
  [4, 6, {top: 0.5, right: 0.2}],
  [6, 6, {left: 0.2}],
  [10, 6, {left: 0.4, top: 0.1}],
  [5, 7, {right: 0.5, top: 0.3, left: 0.6}],
  [12, 6, {left: 0.2}],
];

/** So many outlined faces of a field 454 by 524. */
const field = (count: number, color: string) =>
  cubes
    .flatMap(([column, row, faces]) => {
      // The three numbers belong together: 37.83 is 43.68 times half the root of three, and 65.5
      // is about one and a half times 43.68, the pitch of hexagons with that side.
      const paths = cubeFaces(column * 37.83, row * 65.5, 43.68);
      // The table holds 27 faces, so `field(27)` draws all and `field(25)` drops the left faces of
      // the last two cubes.
      return Object.entries(faces).map(
        ([face, opacity]) =>
          `<path d="${paths[face as keyof Faces]}" stroke="${color}" opacity="${opacity}"/>`,
      );
    })
    .slice(0, count)
    .join('');

/**
 * The shapes are scaled first and then moved, so `x` and `y` count in the units of the surrounding
 * drawing.
 */
const placed = (x: number, y: number, scale: number, ...shapes: string[]) =>
  group(`transform="translate(${x} ${y}) scale(${scale})"`, ...shapes);

/** The letters of the product's name, 12 high and 82.8 wide together. */
export const letters = [
  'M6 0a6 6 0 1 1 0 12A6 6 0 0 1 6 0zM6 2.7a3.3 3.3 0 1 0 0 6.6 3.3 3.3 0 0 0 0-6.6zM6.4 8.2 8.2 6.4 12.4 10.6 10.6 12.4z',
  'M14.2 0h2.7v6.7a2.6 2.6 0 0 0 5.2 0V0h2.7v6.7a5.3 5.3 0 0 1-10.6 0z',
  'M32.6 0a6 6 0 1 1 0 12 6 6 0 0 1 0-12zM32.6 2.7a3.3 3.3 0 1 0 0 6.6 3.3 3.3 0 0 0 0-6.6z',
  'M41 0h5.6a4 4 0 0 1 1.5 7.7L51 12h-3.2l-2.6-4h-1.5v4H41zM43.7 2.5v3.1h2.7a1.5 1.5 0 0 0 0-3.1z',
  'M51.4 0h3l3.4 8.4L61.2 0h3l-5 12h-2.8z',
  'M66.4 0h2.7v12h-2.7z',
  'M72.2 0h2.5l5.4 7.3V0h2.7v12h-2.5l-5.4-7.3V12h-2.7z',
];

const wordmark = (x: number, y: number, scale: number) =>
  placed(x, y, scale, ...letters.map(letter => `<path d="${letter}" fill="white"/>`));

/** A page that shows nothing outside its view box. */
const page = (width: number, height: number, ...shapes: string[]) =>
  glyph(
    `0 0 ${width} ${height}`,
    `<defs><clipPath id="page"><rect width="${width}" height="${height}"/></clipPath></defs>`,
    group('clip-path="url(#page)"', ...shapes),
  );

/**
 * `toSvg` writes this size into the drawing in place of the requested one.
 */
const fixedSize = (width: number, height: number, ...shapes: string[]): Glyph => ({
  ...page(width, height, ...shapes),
  size: {width, height},
});

export const brand = {
  // The matrix turns x into 42 - x, a mirroring about the middle of the box. Opacity on the group
  // keeps overlaps from growing denser.
  emblem: () =>
    glyph(
      '0 0 42 48',
      group(
        'opacity="0.2" transform="matrix(-1 0 0 1 42 0)"',
        ...Object.values(ringFacets(21, 24, 24)).map(facet => solid(facet)),
        // Moved apart, since one colour would melt them together.
        solid(cubeFaces(21, 23.2, 9).top),
        solid(cubeFaces(20.3, 24.4, 9).left),
        solid(cubeFaces(21.7, 24.4, 9).right),
      ),
    ),
  qv_logo: () => fixedSize(296, 296, fadedTile('{ink}', [0, 0], 360), markTile(148, 148, 33.5, '{ink}')),
  qv_pattern: () =>
    page(
      360,
      720,
      placed(-110, -124, 1, field(25, LIGHT)),
      solid(roundedRing(180, 324.5, 162)),
      solid(roundedHexagon(180, 324.5, 66)),
    ),
  // The mark lies 148 right of and below the tile's corner, as in `qv_logo`, at twice the scale.
  qv_pattern_icon: () =>
    fixedSize(
      312,
      475,
      placed(-142, -49, 1, field(27, LIGHT)),
      placed(16, 106, 1, fadedTile(DARK, [0, 0], 360)),
      markTile(164, 254, 67, DARK),
    ),
  policy_bg: () => page(360, 720, placed(16, -124, 1, field(23, LIGHT)), markTile(180, 308, 100.5, DARK)),
  // The background comes first so that it lies beneath. Group and face opacities multiply: 0.6
  // times 0.5 gives 0.3.
  promo_auth_bg: () =>
    fixedSize(
      360,
      720,
      solid('M0 0h360v720H0z', '#191C1E'),
      group('opacity="0.2"', placed(-139, -40, 1.449, field(26, '#718187'))),
      group('opacity="0.6"', placed(-149, -20, 1.449, field(26, '#718187'))),
    ),
  // 82.8 times 1.69 is about 140, so the letters span the full width.
  qv_logo_w_text: () => fixedSize(140, 79, markTile(70, 23.2, 24.25, '#191C1E'), wordmark(0, 58.2, 1.69)),
  qv_logo_small: () => fixedSize(102, 24, markTile(10.95, 12, 12.64, DARK), wordmark(28.5, 6.7, 0.888)),
};
