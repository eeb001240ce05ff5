/*
 * Large line pictures, some with a closed-eyed face and others in yellow and ink on a pale tile.
 * Small functions return path data or markup as strings, and the object at the end puts these
 * together once, when the module loads. In benefit the order of the parts is the order of
 * painting: tile, shifted yellow shape, then the drawing. The tile is clearest at the middle of
 * its lower edge, 148 296.
 */
import {dot, glyph, line, ring, solid, type Glyph} from '../glyph';
import {fadedTile} from '../mark';

// Pictures for empty states, and the reasons to sign in.

/** Two closed eyes over a frown, around a point. */
const sadFace = (x: number, y: number) =>
  line(
    `M${x - 20} ${y - 8}a6 6 0 0 0 12 0M${x + 8} ${y - 8}a6 6 0 0 0 12 0M${x - 12} ${y + 16}a13 13 0 0 1 24 0`,
    4,
  );

/** An arc around a point, between two angles in degrees that count clockwise from the top. */
function arc(x: number, y: number, radius: number, from: number, to: number) {
  // Both ends come out of the same formula. For arc(60, 90, 26, -42, 42) they are 42.6 70.7 and
  // 77.4 70.7, level with each other because the angles mirror the top.
  const [start, end] = [from, to].map(degrees => {
    const angle = (degrees * Math.PI) / 180;
    // Zero degrees points up and y grows downwards in SVG, so x takes the sine and y the negative
    // cosine: 0 gives the point straight above the centre and 90 the one to its right.
    return `${(x + radius * Math.sin(angle)).toFixed(1)} ${(y - radius * Math.cos(angle)).toFixed(1)}`;
  });
  // The flags 0 1 ask for the shorter way round, clockwise. The centre stays at x y only while the
  // second angle lies above the first by less than 180; the widest arc here spans 84.
  return `M${start}A${radius} ${radius} 0 0 1 ${end}`;
}

/** A line drawing on the faded tile, over its main shape in yellow, which is shifted like an offset print. */
const benefit = (shape: string, [x, y]: [number, number], ...drawing: string[]): Glyph => ({
  ...glyph(
    '0 0 296 296',
    fadedTile('#2F3C42', [148, 296], 273.5),
    `<g transform="translate(${x} ${y})">${shape}</g>`,
    ...drawing,
  ),
  size: {width: 296, height: 296},
});

/**
 * The width includes the round ends, as their radius is half the height of 3. {ink} has no dollar
 * sign and stays in the text to mark the place of the icon's colour. Joining with an empty string
 * keeps commas out of the markup.
 */
const bars = (...places: [x: number, y: number, width: number][]) =>
  places
    .map(([x, y, width]) => `<rect x="${x}" y="${y}" width="${width}" height="3" rx="1.5" fill="{ink}"/>`)
    .join('');

/**
 * Closed with z, so that it can be filled and a further M can follow it. The same path serves for
 * the yellow print and for the outline, which keeps the two alike but for the shift.
 */
const frontPage = 'M76 72h84l18 126H76z';
const hand =
  'M118 214v-76l27-58c2-5 7-7 12-5 12 4 17 14 15 26l-5 27h43a16 16 0 0 1 16 18l-8 52a19 19 0 0 1-19 16z';
/**
 * Mirrored about x 148, the middle of the tile; the three arcs that benefit_folio adds below it
 * share that axis.
 */
const bell = 'M148 64c-30 0-49 22-49 52v34c0 16-9 24-21 42h140c-12-18-21-26-21-42v-34c0-30-19-52-49-52z';

/**
 * In benefit_news the bars of the rear sheet end at x 210: 184 + 26, 186 + 24 and so on down to
 * 192 + 18. Their starts move right to follow the slanted edge of the front page. In no_inet the
 * two outer arcs stop at 16 and 13 degrees to leave room for the ring around the cross.
 */
export const illustrations = {
  no_bookmarks: glyph(
    '0 0 85 140',
    line('M60 4H14A10 10 0 0 0 4 14v122l38.5-30L81 136V20M68 4h2', 4),
    dot(77.5, 8.5, 2.2),
    sadFace(42.5, 54),
  ),
  no_search_results: glyph(
    '0 0 124 124',
    ring(54, 54, 50, 4),
    line('M91 91l16 16M119.5 119.5l1.5 1.5', 4),
    dot(113.5, 113.5, 2.2),
    sadFace(54, 54),
  ),
  customize_feed: glyph(
    '0 0 112 112',
    line(
      'M6 2h100a4 4 0 0 1 4 4v44a4 4 0 0 1-4 4H6a4 4 0 0 1-4-4V6a4 4 0 0 1 4-4zM13 32h70M13 43h42M2 62h50v20H2zM2 90h50v20H2zM64 66h46M64 78h30M64 94h24M98 94h4M64 106h12M86 106h14',
      4,
    ),
  ),
  no_inet: glyph(
    '0 0 132 94',
    line(
      [
        'M60 90l-7.5-9.5a12 12 0 0 1 15 0z',
        arc(60, 90, 26, -42, 42),
        arc(60, 90, 44, -42, 42),
        arc(60, 90, 62, -42, 16),
        arc(60, 90, 80, -42, 13),
        'M101 17l14 14M115 17l-14 14',
      ].join(''),
      4,
    ),
    ring(108, 24, 20, 4),
  ),
  bell_sad: glyph(
    '0 0 140 140',
    line(
      'M94 104H20c8-10 12-17 12-27V56a38 38 0 0 1 76 0v21c0 7 2 12 5 17M103 104h3M57 117a13 13 0 0 0 26 0M10 44a64 64 0 0 1 17-30M130 44a64 64 0 0 0-17-30',
      4,
    ),
    dot(117, 104, 2.2),
    sadFace(70, 62),
  ),
  inapp_news: {
    ...glyph(
      '0 0 168 168',
      line(
        'M52 60h107a6 6 0 0 1 6 6v36a6 6 0 0 1-6 6H52a6 6 0 0 1-6-6V66a6 6 0 0 1 6-6zM59 73h22v22H59zM95 73h56M95 84h56M95 95h32M24 84h20M33 51l13 12M33 117l13-12',
        4.8,
      ),
      ring(14, 84, 9.6, 4.8),
      ring(26, 44, 9.6, 4.8),
      ring(26, 124, 9.6, 4.8),
    ),
    size: {width: 168, height: 168},
  },
  benefit_news: benefit(
    solid(frontPage, '#FFE600'),
    [3, 3],
    line(`${frontPage}M170 104h54v122H124v-21`, 3),
    bars(
      [92, 92, 36],
      [92, 108, 60],
      [92, 120, 62],
      [92, 132, 44],
      [92, 152, 66],
      [92, 164, 68],
      [92, 176, 48],
      [184, 124, 26],
      [186, 136, 24],
      [188, 148, 22],
      [190, 168, 20],
      [192, 180, 18],
      [140, 210, 70],
    ),
  ),
  benefit_reactions: benefit(
    solid(hand, '#FFE600'),
    [-3, -3],
    line(`${hand}M106 168v-34H82v84h24v-24M198 152h27M196 172h26M194 192h25M151 92l-18 40M130 186v16h16`, 3),
  ),
  benefit_comments: benefit(
    '<rect x="73" y="76" width="150" height="114" rx="12" fill="#FFE500"/>',
    [-3, 3],
    line(
      'M112 226l39-36h58.5a13.5 13.5 0 0 0 13.5-13.5v-87A13.5 13.5 0 0 0 209.5 76h-123A13.5 13.5 0 0 0 73 89.5v87A13.5 13.5 0 0 0 86.5 190h21',
      3,
    ),
    bars([91, 96, 76], [91, 108, 58], [91, 120, 68], [129, 144, 76], [147, 156, 58], [137, 168, 68]),
  ),
  benefit_folio: benefit(
    solid(bell, '#FFE600'),
    [3, -3],
    line(
      `${bell}M183 108v42M113 152c-1 10-5 17-10 25M114 204a34 34 0 0 0 68 0M126 204a22 22 0 0 0 44 0M138 204a10 10 0 0 0 20 0`,
      3,
    ),
  ),
};
