/*
 * Drawings for writing posts and for following or judging their authors, kept by name as finished
 * glyphs. They are put together once, when the module loads, from strings that the helpers return,
 * so pieces can be joined with a plus or passed side by side. The icon table spreads this object
 * in with those of the other folders of drawings, and a name that two of them share is a type
 * error there.
 */
import {dot, glyph, group, line, ring, solid} from '../glyph';
import {bubble} from './reading';

// The posts platform and its editor.

const lines = (x: number) => line(`M${x} 6H21M${x} 12H21M${x} 18H21`);
/**
 * The arc covers just the left shoulder and ends at 9.5 12, which leaves the lower right of the 20
 * by 20 box free. follow puts its plus there and following its tick, both from x 11.5, so a wider
 * figure would run into them.
 */
const person = ring(9, 5, 4) + line('M1.5 18a7.5 7.5 0 0 1 8-6');

/**
 * lines(9) starts its rows beside the dots at y 6, 12 and 18, while numeric_list starts them at 10
 * to clear its figures. The quote's bubble is made for a box of 20, so moving it by 2 centres it
 * in 24. info_farming sets its size after the spread, so that this size wins over one from glyph.
 */
export const editor = {
  editor_title: glyph('0 0 24 24', line('M7 5v14M17 5v14M7 12h10M5 5h4M15 5h4M5 19h4M15 19h4')),
  editor_text: glyph('0 0 24 24', line('M5 5h14M5 5v3M19 5v3M12 5v14M9.5 19h5')),
  editor_quote: glyph(
    '0 0 24 24',
    group('transform="translate(2 2)"', line(bubble(20, 20)), line('M8 6v1.5L6.5 9.5M13.5 6v1.5L12 9.5')),
  ),
  editor_list: glyph('0 0 24 24', dot(4, 6), dot(4, 12), dot(4, 18), lines(9)),
  editor_picture: glyph(
    '0 0 24 24',
    line('M14 21H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2h14a2 2 0 0 1 2 2v9M3 18l5.5-6.5L13 17l3-3.5 5 6'),
    dot(8, 7.5),
  ),
  editor_video: glyph(
    '0 0 24 24',
    line('M21 9v10a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2h10M10 8.5v7l5.5-3.5z'),
  ),
  editor_hashtag: glyph(
    '0 0 24 24',
    line(
      'M9 3h10a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V9M8 10h8.5M7.5 14H16M11 7.5l-1 9M14.5 7.5l-1 9',
    ),
  ),
  landscape: glyph(
    '0 0 48 48',
    line('M28 42H8a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2h32a2 2 0 0 1 2 2v20M6 36l11-13 9 11 6-7 10 12'),
    dot(16, 15, 2),
  ),
  numeric_list: glyph(
    '0 0 24 24',
    line(
      'M3.4 4.8 4.8 4.2v3.6M3.2 10.9a1.3 1.3 0 0 1 2.5.2c0 .9-2.5 1.5-2.5 2.7h2.7M3.2 16.2h2.4l-1.3 1.4c2 .1 1.8 2.5-1.1 2.1',
      1.3,
    ),
    lines(10),
  ),
  add_post: glyph(
    '0 0 25 24',
    line('M12 21H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2h8l6 6v3M13 3v6h6M19 15v7M15.5 18.5h7M7 13h4M7 17h5'),
  ),
  authors: glyph(
    '0 0 24 24',
    dot(12, 8, 3.7),
    dot(4.6, 10.2, 2.5),
    dot(19.4, 10.2, 2.5),
    solid(
      'M5.2 20.5a6.8 6.8 0 0 1 13.6 0zM0 18.5a4.7 4.7 0 0 1 5.6-4.6 8.6 8.6 0 0 0-2.2 4.6zM24 18.5a4.7 4.7 0 0 0-5.6-4.6 8.6 8.6 0 0 1 2.2 4.6z',
    ),
  ),
  follow: glyph('0 0 20 20', person, line('M15 12v7M11.5 15.5h7')),
  following: glyph('0 0 20 20', person, line('M11.5 15.5l2.5 2.5 5-5')),
  hashtag: glyph('0 0 20 18', line('M3 5.8h15.6M1.4 12.2H17M8.4 1.4 5.6 16.6M14.4 1.4l-2.8 15.2', 2.6)),
  trusted_author: glyph(
    '0 0 24 24',
    dot(10, 7, 4.5),
    solid('M2 21a8 8 0 0 1 12.7-6.5L11 18.2V21z'),
    line('M13.5 18.5l3 3 5.5-6'),
  ),
  distrusted_author: glyph(
    '0 0 25 24',
    dot(10, 7, 4.5),
    solid('M2 21a8 8 0 0 1 11-7.4A7 7 0 0 0 11.4 21z'),
    ring(18.5, 18, 4.5),
    line('M15.4 14.9l6.2 6.2'),
  ),
  info_farming: {
    ...glyph(
      '0 0 24 24',
      ring(12, 12, 9, 2, 'white'),
      dot(12, 8, 1.2, 'white'),
      line('M12 11.5V16', 2, 'white'),
    ),
    size: {width: 24, height: 24},
  },
};
