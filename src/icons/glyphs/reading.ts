/*
 * Builds the icons around articles out of a few shared outlines, drawn as lines or filled, and
 * some single paths. bubble is also exported for the editor's quote, so a change to it shows there
 * as well. Where the thumb serves at another size, a group scales it and the line width is raised
 * to make up for that. The object at the end collects the finished drawings by name for the icon
 * table.
 */
import {dot, glyph, group, line, ring, solid} from '../glyph';

// News, reading, reactions and sharing.

/** A speech bubble with its tail at the lower left, for lines 2 wide. */
export const bubble = (width: number, height: number) =>
  `M4 1h${width - 8}a3 3 0 0 1 3 3v${height - 12}a3 3 0 0 1-3 3H9.5L5 ${height - 1}v-4H4a3 3 0 0 1-3-3V4a3 3 0 0 1 3-3z`;

const ribbon = 'M1 3a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2v13.8l-6-4.3-6 4.3z';
const solidRibbon =
  'M3 0h8a3 3 0 0 1 3 3v13.9a1 1 0 0 1-1.6.8L7 13.8l-5.4 3.9A1 1 0 0 1 0 16.9V3a3 3 0 0 1 3-3z';

// A thumb up in a box 22 by 20.
const hand =
  'M7 9l3.5-7.2a1.4 1.4 0 0 1 1.3-.8c1.5 0 2.6 1.3 2.4 2.8L13.6 8h4.9a2.5 2.5 0 0 1 2.5 2.9l-.9 5.8a2.7 2.7 0 0 1-2.7 2.3H7z';
/**
 * Open on the right: it begins at 7 9 and ends at 7 19, the two ends of the hand's left edge,
 * which closes it. Hand and cuff are drawn in the same units, so they need the same scale and line
 * width to stay joined.
 */
const cuff = 'M7 9H3a2 2 0 0 0-2 2v6a2 2 0 0 0 2 2h4';

/**
 * thumbs_up scales the hand by 0.6 and like_bold by 0.909, and scaling thins the lines as well.
 * Hence the widths 1.67 and 2.2, which come out at about 1 and 2. bubble(20, 20) reaches x 19 and
 * its tail y 19, leaving 1 unit for half the line. Its straight sides measure width - 8 and height
 * - 12, so a height below 12 would run backwards. In bookmarks_button the ribbon runs against the
 * direction of its page, which makes it a hole.
 */
export const reading = {
  bookmarks_button: glyph(
    '0 0 24 24',
    solid('M9 2h11a2 2 0 0 1 2 2v11a2 2 0 0 1-2 2H9a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2zM14 4v7l2.5-2 2.5 2V4z'),
    solid('M2 7h2v13h13v2H4a2 2 0 0 1-2-2z'),
  ),
  bookmark_small: glyph('0 0 14 18', solid(solidRibbon)),
  lightning: glyph('0 0 14 22', solid('M8.4 0 0 12.6h5.6L4.8 22 14 8.6H8z')),
  share: glyph(
    '0 0 461 512',
    group(
      'stroke="none"',
      ring(92, 256, 62, 46),
      ring(369, 92, 62, 46),
      ring(369, 420, 62, 46),
      line('M146 224l169-100M146 288l169 100', 46),
    ),
  ),
  speech_bubble: glyph(
    '0 0 116 112',
    line(
      'M82 4H16A12 12 0 0 0 4 16v58a12 12 0 0 0 12 12h10v22l24-22h50a12 12 0 0 0 12-12V20M92 4h5M40 46l13 13 24-26',
      4,
    ),
    dot(107, 9, 2.4),
  ),
  lightning_circled: glyph('0 0 20 20', ring(10, 10, 9), line('M11 5l-3.5 5h5L9 15')),
  megaphone: glyph(
    '0 0 20 17',
    line(
      'M4.5 4.8 13 1v12L4.5 9.2H2a1 1 0 0 1-1-1V5.8a1 1 0 0 1 1-1zM5 10l1 6h3l-.7-4.4M17 4.6a3.6 3.6 0 0 1 0 4.8',
    ),
  ),
  feedback: glyph('0 0 20 20', line(bubble(20, 20)), line('M7 5v1M13 5v1M6.5 9.3a4.4 4.4 0 0 0 7 0')),
  thumbs_up: glyph(
    '0 0 14 13',
    group('transform="translate(.4 .5) scale(.6)"', line(hand, 1.67), line(cuff, 1.67)),
  ),
  thumbs_up_big: glyph('0 0 22 20', line(hand), line(cuff)),
  star: glyph('0 0 20 19', solid('M10 0l3 6.4 7 .9-5.2 4.9 1.4 6.8-6.2-3.4L3.8 19l1.4-6.8L0 7.3l7-.9z')),
  share_ios: glyph(
    '0 0 512 512',
    group('stroke="none"', line('M160 200H90v266h332V200h-70M256 330V46M156 140 256 46l100 94', 46)),
  ),
  news_custom: glyph(
    '0 0 22 22',
    line(
      'M9 1h10a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H9a2 2 0 0 1-2-2V3a2 2 0 0 1 2-2zM7 7H3a2 2 0 0 0-2 2v10a2 2 0 0 0 2 2h10a2 2 0 0 0 2-2v-4M11 6h6M11 10h3',
    ),
  ),
  comment: glyph(
    '0 0 14 12',
    line(
      'M3 .5h8A2.5 2.5 0 0 1 13.5 3v3.5A2.5 2.5 0 0 1 11 9H6.5L4 11.4V9H3A2.5 2.5 0 0 1 .5 6.5V3A2.5 2.5 0 0 1 3 .5z',
      1,
    ),
  ),
  bookmark_small_unfilled: glyph(
    '0 0 8 12',
    line('M.5 1.5a1 1 0 0 1 1-1h5a1 1 0 0 1 1 1v9.7L4 8.7.5 11.2z', 1),
  ),
  bookmark_small_filled: glyph(
    '0 0 8 12',
    solid(
      'M1.5 0h5A1.5 1.5 0 0 1 8 1.5v9.7a.5.5 0 0 1-.8.4L4 9.3.8 11.6a.5.5 0 0 1-.8-.4V1.5A1.5 1.5 0 0 1 1.5 0z',
    ),
  ),
  bookmark_big_unfilled: glyph('0 0 14 18', line(ribbon)),
  bookmark_big_filled: glyph('0 0 14 18', solid(solidRibbon)),
  similar_news: glyph(
    '0 0 17 22',
    line('M11 21H3a2 2 0 0 1-2-2V3a2 2 0 0 1 2-2h11a2 2 0 0 1 2 2v17M5 5h7v4H5zM5 13h7M5 17h3'),
  ),
  comment_big: glyph('0 0 20 20', line(bubble(20, 20))),
  ripple: glyph(
    '0 0 48 48',
    ring(24, 24, 15, 2, '#FFE600'),
    group('opacity="0.8"', ring(24, 24, 19.5, 1, '#FFE600')),
    group('opacity="0.6"', ring(24, 24, 23.5, 1, '#FFE600')),
  ),
  send: glyph('0 0 20 20', ring(10, 10, 9), line('M10 14.5V6M6.5 9.3 10 5.8l3.5 3.5')),
  tiny_bookmark: glyph('0 0 14 18', line(ribbon)),
  unbookmark: glyph(
    '0 0 14 18',
    solid('M2.6 0H11a3 3 0 0 1 3 3v8.4zM0 1.8l14 14v1.1a1 1 0 0 1-1.6.8L7 13.8l-5.4 3.9A1 1 0 0 1 0 16.9z'),
  ),
  comments_bold: glyph('0 0 18 18', line(bubble(18, 18))),
  like_bold: glyph(
    '0 0 20 20',
    group('transform="translate(0 .9) scale(.909)"', line(hand, 2.2), line(cuff, 2.2)),
  ),
  feather: glyph(
    '0 0 25 24',
    line(
      'M5.5 18.5C4.5 9 11 2.5 23 2c-.3 3.6-1.4 6.5-3.2 8.8h-3.3l1.2 2.4c-3 3.4-7.2 5.4-12.2 5.3zM2 22 17 7M9.5 14.5V10M13.5 10.5V6',
    ),
  ),
  heart: glyph(
    '0 0 16 16',
    '<path d="M8 14.4 1.9 8.2a3.9 3.9 0 0 1 0-5.5 3.9 3.9 0 0 1 5.5 0l.6.6.6-.6a3.9 3.9 0 0 1 5.5 0 3.9 3.9 0 0 1 0 5.5z" fill="#E05353" stroke="white"/>',
  ),
  like_filled: glyph(
    '0 0 24 24',
    solid(
      'M8 10l4.2-8A1.9 1.9 0 0 1 13.9 1c1.9 0 3.3 1.7 3 3.6L16.2 9h3.9a2.9 2.9 0 0 1 2.9 3.3l-1 6.9A3.3 3.3 0 0 1 18.7 22H8zM2.5 10H6v12H2.5A1.5 1.5 0 0 1 1 20.5v-9A1.5 1.5 0 0 1 2.5 10z',
    ),
  ),
  smiley: glyph(
    '0 0 24 24',
    ring(12, 12, 10),
    line('M7 7.4l2.8 1.8L7 11M17 7.4l-2.8 1.8L17 11', 1.6),
    solid('M6.2 13h11.6a5.8 5.8 0 0 1-11.6 0z'),
  ),
};
