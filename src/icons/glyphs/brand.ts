import {glyph, group, line, solid, type Glyph} from '../glyph';
import {cubeFaces, markTile, ringFacets, roundedHexagon} from '../mark';

// The product's own look: mark, lockups and patterned backgrounds.

const [DARK, LIGHT] = ['#2F3C42', '#B4C5CE'];

/** Outlined faces of cubes, strewn over a page; each has an opacity of its own. */
function strewnFaces({
  count,
  width,
  height,
  radius,
  color,
  stroke = 1,
}: {
  count: number;
  width: number;
  height: number;
  radius: number;
  color: string;
  stroke?: number;
}) {
  const stepX = radius * Math.sqrt(3);
  const columns = Math.ceil(width / stepX) + 1;
  const rows = Math.ceil(height / (1.5 * radius)) + 1;
  return Array.from({length: count}, (_, index) => {
    // Steps that share no factor with the grid visit every cell in an order that looks like chance.
    const cell = (index * 7 + 3) % (columns * rows);
    const row = Math.floor(cell / columns);
    const x = (cell % columns) * stepX + (row % 2 ? stepX / 2 : 0);
    const face = Object.values(cubeFaces(x, row * 1.5 * radius, radius))[index % 3];
    const opacity = 0.1 + ((index * 4) % 7) / 10;
    return `<path d="${face}" stroke="${color}" stroke-width="${stroke}" stroke-linejoin="round" opacity="${opacity.toFixed(1)}"/>`;
  }).join('');
}

/** The letters of the product's name in a line 12 high, 73.5 wide. */
const letters = [
  'M6 1.4a4.6 4.6 0 1 0 0 9.2 4.6 4.6 0 0 0 0-9.2zM7.4 7.8l3 3.2',
  'M14.6 1.4v5.4a3.7 3.7 0 0 0 7.4 0V1.4',
  'M30.4 1.4a4.6 4.6 0 1 0 0 9.2 4.6 4.6 0 0 0 0-9.2z',
  'M39 10.8V1.4h4a2.7 2.7 0 0 1 0 5.4h-4M43.2 7l2.8 3.8',
  'M49 1.4l4 9 4-9',
  'M61 1.4v9.4',
  'M65.4 10.8V1.6l6.6 9V1.4',
];

const wordmark = (x: number, y: number, scale: number) =>
  group(`transform="translate(${x} ${y}) scale(${scale})"`, ...letters.map(path => line(path, 2.4, 'white')));

const fixedSize = (width: number, height: number, ...shapes: string[]): Glyph => ({
  ...glyph(`0 0 ${width} ${height}`, ...shapes),
  size: {width, height},
});

/** A large tile that fades out towards the lower right. */
const fadedTile = (color: string) =>
  `<defs><radialGradient id="tile" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="308"><stop stop-color="${color}" stop-opacity="0.25"/><stop offset="1" stop-color="${LIGHT}" stop-opacity="0.1"/></radialGradient><radialGradient id="fade" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="360"><stop offset="0.14" stop-color="white"/><stop offset="1" stop-color="white" stop-opacity="0"/></radialGradient><mask id="faded" maskUnits="userSpaceOnUse" x="0" y="0" width="296" height="296"><circle cx="148" cy="148" r="148" fill="url(#fade)"/></mask></defs>` +
  group('mask="url(#faded)"', solid(roundedHexagon(148, 148, 146), 'url(#tile)'));

const ring = Object.values(ringFacets(180, 324.5, 158));

export const brand = {
  emblem: glyph(
    '0 0 42 48',
    group(
      'opacity="0.2"',
      ...Object.values(ringFacets(21, 24, 23)).map(facet => solid(facet)),
      ...Object.values(cubeFaces(21, 24, 9)).map(face => solid(face)),
    ),
  ),
  qv_logo: fixedSize(296, 296, fadedTile('{ink}'), markTile(148, 148, 33, '{ink}')),
  qv_pattern: glyph(
    '0 0 360 720',
    strewnFaces({count: 25, width: 360, height: 400, radius: 40, color: LIGHT}),
    ...ring.map(facet => solid(facet)),
    solid(roundedHexagon(180, 324.5, 64.5)),
  ),
  qv_pattern_icon: fixedSize(
    312,
    475,
    strewnFaces({count: 27, width: 312, height: 475, radius: 40, color: LIGHT}),
    group('transform="translate(16 106)"', fadedTile(DARK)),
    markTile(164, 254, 64, DARK),
  ),
  policy_bg: glyph(
    '0 0 360 720',
    strewnFaces({count: 23, width: 360, height: 400, radius: 40, color: LIGHT}),
    markTile(180, 308, 96, DARK),
  ),
  promo_auth_bg: fixedSize(
    360,
    720,
    solid('M0 0h360v720H0z', '#191C1E'),
    group(
      'opacity="0.2"',
      strewnFaces({count: 26, width: 360, height: 720, radius: 52, color: '#718187', stroke: 1.45}),
    ),
    group(
      'opacity="0.6" transform="translate(-10 20)"',
      strewnFaces({count: 26, width: 360, height: 720, radius: 52, color: '#718187', stroke: 1.45}),
    ),
  ),
  qv_logo_w_text: fixedSize(140, 79, markTile(70, 23.2, 23.2, '#191C1E'), wordmark(0, 58.2, 1.9)),
  qv_logo_small: fixedSize(102, 24, markTile(11, 12, 12, DARK), wordmark(28.5, 6, 1)),
};
