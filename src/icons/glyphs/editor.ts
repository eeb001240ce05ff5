import {dot, glyph, line, ring, solid} from '../glyph';

// The posts platform and its editor.

const lines = (x: number) => line(`M${x} 6h${21 - x}M${x} 12h${21 - x}M${x} 18h${21 - x}`);
const person = (x: number, y: number) => `M${x - 6.6} ${y + 12.6}a6.8 6.8 0 0 1 8-5.8`;

export const editor = {
  editor_title: glyph('0 0 24 24', line('M7 5v14M17 5v14M7 12h10M5 5h4M15 5h4M5 19h4M15 19h4')),
  editor_text: glyph('0 0 24 24', line('M5 5h14M5 5v3M19 5v3M12 5v14M9.6 19h4.8')),
  editor_quote: glyph(
    '0 0 24 24',
    line(
      'M5 3h14a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2h-8l-4.6 4V17H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2zM10 8v2.4l-1.6 1.8M15.4 8v2.4l-1.6 1.8',
    ),
  ),
  editor_list: glyph('0 0 24 24', dot(4, 6), dot(4, 12), dot(4, 18), lines(9)),
  editor_picture: glyph(
    '0 0 24 24',
    line(
      'M15 20.5H5.5a2 2 0 0 1-2-2v-13a2 2 0 0 1 2-2h13a2 2 0 0 1 2 2V15M3.6 17l5-5 3.6 3.6M11 14.4l4-4 5.4 5.4',
    ),
    dot(8, 8),
  ),
  editor_video: glyph(
    '0 0 24 24',
    line('M20.5 8v10.5a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2v-13a2 2 0 0 1 2-2H16M10 8.6v6.8l5.4-3.4z'),
  ),
  editor_hashtag: glyph(
    '0 0 24 24',
    line(
      'M8 3.5h10.5a2 2 0 0 1 2 2v13a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2V8M8.4 10h7.6M8 14h7.6M11 7.6 10 16.4M14 7.6l-1 8.8',
    ),
  ),
  landscape: glyph(
    '0 0 48 48',
    line(
      'M31 42H9a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2h30a2 2 0 0 1 2 2v23M7 34l10.6-10 7.2 7M22 28.6l8.4-8.4L41 31',
    ),
    dot(16, 16, 2),
  ),
  numeric_list: glyph(
    '0 0 24 24',
    line(
      'M3.6 4.6 5 3.8v4.4M3.4 10.4a1.3 1.3 0 0 1 2.4.8c0 1-2.4 1.6-2.4 2.8H6M3.4 16.2h2.4l-1.4 1.6c2.2 0 1.8 2.8-.9 2.2',
      1.4,
    ),
    lines(10),
  ),
  add_post: glyph(
    '0 0 25 24',
    line('M11.6 21.4H3.4V2.6h10L18.6 8v4.6M13 2.8V8.4h5.4M19 15.4v6.4M15.8 18.6h6.4M7 12.4h4M7 16.2h6'),
  ),
  authors: glyph(
    '0 0 24 24',
    ring(12, 9, 3),
    line(
      'M6.6 19.4a5.6 5.6 0 0 1 10.8 0zM6.8 5.4a2.6 2.6 0 0 0-1.2 5M17.2 5.4a2.6 2.6 0 0 1 1.2 5M4.4 13.4a4.6 4.6 0 0 0-2.8 3.8M19.6 13.4a4.6 4.6 0 0 1 2.8 3.8',
    ),
  ),
  follow: glyph('0 0 20 20', ring(9, 5.4, 4), line(person(8, 6)), line('M15 12v6.4M11.8 15.2h6.4')),
  following: glyph('0 0 20 20', ring(9, 5.4, 4), line(person(8, 6)), line('M11.4 15.4l2.4 2.4 4.6-5')),
  hashtag: glyph('0 0 20 18', line('M2.6 5.8h15.8M1.6 12.2h15.8M7.6 1.4 5.4 16.6M14.6 1.4l-2.2 15.2', 2.6)),
  trusted_author: glyph(
    '0 0 24 24',
    dot(10, 7, 4),
    solid('M2 20a8 8 0 0 1 12.4-6.7L11.6 16v4z'),
    line('M14.6 18.4l2.6 2.6 4.8-5.4'),
  ),
  distrusted_author: glyph(
    '0 0 25 24',
    dot(10, 7, 4),
    solid('M2 20a8 8 0 0 1 11.4-7.2 6 6 0 0 0-2 7.2z'),
    ring(18.4, 17.4, 4.4),
    line('M15.4 14.4l6 6'),
  ),
  info_farming: {
    ...glyph(
      '0 0 24 24',
      ring(12, 12, 9, 2, 'white'),
      dot(12, 8, 1.2, 'white'),
      line('M12 11.4v5', 2, 'white'),
    ),
    size: {width: 24, height: 24},
  },
};
