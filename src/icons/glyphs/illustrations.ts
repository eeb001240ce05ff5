import {dot, glyph, group, line, solid, type Glyph} from '../glyph';
import {roundedHexagon} from '../mark';

// Pictures for empty states, and the reasons to sign in.

/** Two closed eyes over a frown, around a point. */
const sadFace = (x: number, y: number) =>
  line(
    `M${x - 20} ${y - 8}a6 6 0 0 0 12 0M${x + 8} ${y - 8}a6 6 0 0 0 12 0M${x - 12} ${y + 16}a13 13 0 0 1 24 0`,
    4,
  );

/** The hexagon on which the benefits stand: solid at its foot, gone at its top. */
const tile =
  '<defs><radialGradient id="tile" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="308"><stop stop-color="#2F3C42" stop-opacity="0.25"/><stop offset="1" stop-color="#B4C5CE" stop-opacity="0.1"/></radialGradient><radialGradient id="fade" gradientUnits="userSpaceOnUse" cx="148" cy="296" r="273"><stop offset="0.14" stop-color="white"/><stop offset="1" stop-color="white" stop-opacity="0"/></radialGradient><mask id="faded" maskUnits="userSpaceOnUse" x="0" y="0" width="296" height="296"><circle cx="148" cy="148" r="148" fill="url(#fade)"/></mask></defs>' +
  group('mask="url(#faded)"', solid(roundedHexagon(148, 148, 148), 'url(#tile)'));

/** A line drawing over its own main shape in yellow, shifted like an offset print. */
const benefit = (outline: string, [x, y]: [number, number], ...details: string[]): Glyph => ({
  ...glyph(
    '0 0 296 296',
    tile,
    group(`transform="translate(${x} ${y})"`, solid(outline, '#FFE600')),
    line(outline, 3),
    ...details,
  ),
  size: {width: 296, height: 296},
});

const bars = (...places: [x: number, y: number, width: number][]) =>
  places
    .map(([x, y, width]) => `<rect x="${x}" y="${y}" width="${width}" height="3" rx="1.5" fill="{ink}"/>`)
    .join('');

export const illustrations = {
  no_bookmarks: glyph(
    '0 0 85 140',
    line('M62 4H14A10 10 0 0 0 4 14v120l38.5-30L81 134V22M72 5h2', 4),
    dot(80, 9, 2.4),
    sadFace(42, 56),
  ),
  no_search_results: glyph(
    '0 0 124 124',
    line('M54 4a50 50 0 1 0 0 100 50 50 0 0 0 0-100zM90 90l18 18M116 116l1 1', 4),
    sadFace(54, 54),
  ),
  customize_feed: glyph(
    '0 0 112 112',
    line(
      'M8 2h96a6 6 0 0 1 6 6v44a6 6 0 0 1-6 6H8a6 6 0 0 1-6-6V8a6 6 0 0 1 6-6zM12 38h60M12 48h36M6 66h46v20H6zM6 92h46v18H6zM62 70h46M62 80h30M62 96h34M102 96h6M62 106h16M84 106h4',
      4,
    ),
  ),
  no_inet: glyph(
    '0 0 132 94',
    line(
      'M4 34a84 84 0 0 1 76-26M18 48a64 64 0 0 1 60-20M32 62a44 44 0 0 1 60 0M46 76a24 24 0 0 1 32 0M62 90l-6-7a9 9 0 0 1 12 0zM108 4a20 20 0 1 0 0 40 20 20 0 0 0 0-40zM101 17l14 14M115 17l-14 14',
      4,
    ),
  ),
  bell_sad: glyph(
    '0 0 140 140',
    line(
      'M108 104H20l10-18V54a40 40 0 0 1 80 0v32M116 98l2 3M58 116a13 13 0 0 0 24 0M14 36a50 50 0 0 1 14-20M126 36a50 50 0 0 0-14-20',
      4,
    ),
    dot(122, 105, 2.4),
    sadFace(70, 62),
  ),
  inapp_news: {
    ...glyph(
      '0 0 168 168',
      line(
        'M50 57.6h110a7 7 0 0 1 7 7v39a7 7 0 0 1-7 7H50a7 7 0 0 1-7-7v-39a7 7 0 0 1 7-7zM56 70h30v28H56zM98 72h56M98 84h56M98 96h30M43 84H30M48 58 37 44M48 110 37 124',
        4.8,
      ),
      ...[
        [20, 84],
        [31, 36],
        [31, 132],
      ].map(([x, y]) => `<circle cx="${x}" cy="${y}" r="9.6" stroke="{ink}" stroke-width="4.8"/>`),
    ),
    size: {width: 168, height: 168},
  },
  benefit_news: benefit(
    'M76 72h84l18 126H76z',
    [3, 3],
    line('M172 104h52v122H124v-26', 3),
    bars(
      [92, 94, 58],
      [92, 108, 62],
      [92, 122, 40],
      [92, 144, 66],
      [92, 158, 68],
      [92, 172, 46],
      [184, 124, 28],
      [186, 138, 26],
      [190, 152, 22],
      [192, 166, 20],
      [140, 210, 68],
    ),
  ),
  benefit_reactions: benefit(
    'M114 134l28-62c14 0 23 9 23 22v28h42c12 0 20 10 18 21l-10 56c-2 10-9 16-19 16h-82z',
    [-3, -3],
    line('M106 134H82v84h24v-20M106 170v-12M190 150h33M188 172h31M184 194h30M150 84l-14 32M124 190v14h14', 3),
  ),
  benefit_comments: benefit(
    'M86.5 84h123a13.5 13.5 0 0 1 13.5 13.5v87a13.5 13.5 0 0 1-13.5 13.5H151l-50 30 6.5-30h-21A13.5 13.5 0 0 1 73 184.5v-87A13.5 13.5 0 0 1 86.5 84z',
    [-3, 3],
    bars([90, 104, 74], [90, 116, 56], [90, 128, 66], [132, 152, 74], [150, 164, 56], [140, 176, 66]),
  ),
  benefit_folio: benefit(
    'M148 62c-30 0-50 22-50 50v38l-20 34h140l-20-34v-38c0-28-20-50-50-50z',
    [3, -3],
    line(
      'M180 104v44M112 152l-10 18M118 204a36 36 0 0 0 60 0M128 204a24 24 0 0 0 40 0M138 204a12 12 0 0 0 20 0',
      3,
    ),
  ),
};
