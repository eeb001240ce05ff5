import {dot, glyph, group, line, ring, solid} from '../glyph';

// News, reading, reactions and sharing.

const ribbonSmall = 'M1.5 1h5v9.6L4 8.6l-2.5 2z';
const ribbon = 'M2 2h10v14.4l-5-4-5 4z';
const bubble = (width: number, height: number) =>
  `M3.5 1h${width - 7}A2.5 2.5 0 0 1 ${width - 1} 3.5v${height - 9}a2.5 2.5 0 0 1-2.5 2.5H7.5L3 ${height - 0.8}V${height - 3.2}a2.5 2.5 0 0 1-2-2.4V3.5A2.5 2.5 0 0 1 3.5 1z`;
const hand =
  'M7 9.4 10.6 2c1.5 0 2.6 1.1 2.6 2.6v3.3h5c1.4 0 2.4 1.2 2.2 2.5l-1 6.4a2.3 2.3 0 0 1-2.2 1.9H7z';
const cuff = 'M7 9.4H3.2A1.2 1.2 0 0 0 2 10.6v6.9c0 .7.5 1.2 1.2 1.2H7';

export const reading = {
  bookmarks_button: glyph(
    '0 0 24 24',
    solid('M7 2h14v15H7zM14 4v7l2.2-1.7L18.4 11V4z'),
    solid('M3 6h2v13h13v2H3z'),
  ),
  bookmark_small: glyph(
    '0 0 14 18',
    solid('M2.5 0h9A2.5 2.5 0 0 1 14 2.5V18l-7-4.6L0 18V2.5A2.5 2.5 0 0 1 2.5 0z'),
  ),
  lightning: glyph('0 0 14 22', solid('M8.4 0 0 12.6h5.6L4.8 22 14 8.6H8z')),
  share: glyph(
    '0 0 461 512',
    group(
      'stroke="none"',
      ring(96, 256, 62, 42),
      ring(365, 100, 62, 42),
      ring(365, 412, 62, 42),
      line('M152 224l156-90M152 288l156 90', 42),
    ),
  ),
  speech_bubble: glyph(
    '0 0 116 112',
    line(
      'M78 8H18A10 10 0 0 0 8 18v54a10 10 0 0 0 10 10h8v20l22-20h50a10 10 0 0 0 10-10V18M90 8h4M40 46l13 13 24-26',
      4,
    ),
    dot(104, 9, 2.4),
  ),
  lightning_circled: glyph('0 0 20 20', ring(10, 10, 9), line('M10.8 5 7 10.8h2.6L9.2 15l3.8-5.8h-2.6z')),
  megaphone: glyph(
    '0 0 20 17',
    line('M1.2 5.6v4h3.4L13 14V1.2L4.6 5.6zM4.8 10l1.4 5.6h2.6L7.6 11.4M16.4 4.8a4.2 4.2 0 0 1 0 5.6'),
  ),
  feedback: glyph(
    '0 0 20 20',
    line(bubble(20, 20)),
    line('M7 5.4v1.4M13 5.4v1.4M6.6 9.6a4.6 4.6 0 0 0 6.8 0'),
  ),
  thumbs_up: glyph(
    '0 0 14 13',
    line(
      'M4.4 5.8 6.7 1c1 0 1.7.7 1.7 1.7v2.2h3.1c.9 0 1.5.8 1.4 1.6l-.6 4c-.1.9-.7 1.4-1.5 1.4H4.4zM4.4 5.8H2a.8.8 0 0 0-.8.8v4.5c0 .5.3.8.8.8h2.4',
      1,
    ),
  ),
  thumbs_up_big: glyph('0 0 22 20', line(hand), line(cuff)),
  star: glyph('0 0 20 19', solid('M10 0l3 6.2 6.9.9-5 4.7 1.2 6.8L10 15.3l-6.1 3.3 1.2-6.8-5-4.7L7 6.2z')),
  share_ios: glyph(
    '0 0 512 512',
    group('stroke="none"', line('M170 210H96v250h320V210h-74M256 330V52M160 148l96-96 96 96', 40)),
  ),
  news_custom: glyph(
    '0 0 22 22',
    line('M6 1.5h14.5v15H6zM6 5.5H1.5v15H16v-4M9.5 5.5h7.5M9.5 9h7.5M9.5 12.5h4'),
  ),
  comment: glyph(
    '0 0 14 12',
    line(
      'M2.6.9h8.8c.9 0 1.6.7 1.6 1.6V7c0 .9-.7 1.6-1.6 1.6H6L3.2 11V8.6h-.6A1.6 1.6 0 0 1 1 7V2.5C1 1.6 1.7.9 2.6.9z',
      1,
    ),
  ),
  bookmark_small_unfilled: glyph('0 0 8 12', line(ribbonSmall, 1)),
  bookmark_small_filled: glyph('0 0 8 12', solid('M1 .5h6v11L4 9.2l-3 2.3z')),
  bookmark_big_unfilled: glyph('0 0 14 18', line(ribbon)),
  bookmark_big_filled: glyph(
    '0 0 14 18',
    solid('M2.2 1h9.6c.7 0 1.2.5 1.2 1.2v15.2l-6-4.8-6 4.8V2.2C1 1.5 1.5 1 2.2 1z'),
  ),
  similar_news: glyph('0 0 17 22', line('M12 21H1V1h15v16M5 5h7v5H5zM5 13.5h7M5 17h3')),
  comment_big: glyph('0 0 20 20', line(bubble(20, 20))),
  ripple: glyph(
    '0 0 48 48',
    ring(24, 24, 15, 2, '#FFE600'),
    group('opacity="0.8"', ring(24, 24, 19.5, 1, '#FFE600')),
    group('opacity="0.6"', ring(24, 24, 23.5, 1, '#FFE600')),
  ),
  send: glyph('0 0 20 20', ring(10, 10, 9), line('M10 14V6M6.6 9.2 10 5.8l3.4 3.4')),
  tiny_bookmark: glyph('0 0 14 18', line(ribbon)),
  unbookmark: glyph('0 0 14 18', solid('M2.4 1h9.4c.7 0 1.2.5 1.2 1.2v9.6zM1 3.4l12 11v3l-6-4.8-6 4.8z')),
  comments_bold: glyph('0 0 18 18', line(bubble(18, 18))),
  like_bold: glyph('0 0 20 20', group('transform="translate(-.8 -.2) scale(.94)"', line(hand), line(cuff))),
  feather: glyph(
    '0 0 25 24',
    line('M3 21 15 9M6.5 17.5v-6.8L14 3.4a5.6 5.6 0 0 1 8 8l-7.4 7.1H6M11 14.4h8.4M15.4 9.6V5'),
  ),
  heart: glyph(
    '0 0 16 16',
    `<path d="M8 14.2 2 8.3a3.7 3.7 0 0 1 0-5.3 3.8 3.8 0 0 1 5.4 0l.6.6.6-.6a3.8 3.8 0 0 1 5.4 0 3.7 3.7 0 0 1 0 5.3z" fill="#E05353" stroke="white"/>`,
  ),
  like_filled: glyph(
    '0 0 24 24',
    solid(
      'M9 10 12.6 3c1.7 0 2.9 1.2 2.9 2.9V9h4.6c1.3 0 2.3 1.2 2 2.5l-1.4 7A2.4 2.4 0 0 1 18.4 20.4H9zM2 10h5v10.4H2z',
    ),
  ),
  smiley: glyph(
    '0 0 24 24',
    ring(12, 12, 10),
    line('M6.6 7.6l3 1.8-3 1.8M17.4 7.6l-3 1.8 3 1.8', 1.6),
    solid('M6.4 13.4h11.2a5.6 5.6 0 0 1-11.2 0z'),
  ),
};
