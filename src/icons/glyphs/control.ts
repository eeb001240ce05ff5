/*
 * Builds the drawings for navigation and controls once, when the module loads, from the helpers of
 * `../glyph`. Coordinates and stroke widths count in the units of each view box, so they scale
 * with the icon: a stroke of 2 in a box of 24 is one unit wide when the icon is shown at 12. The
 * colour stays a placeholder until `toSvg` fills it in, which lets one glyph serve every colour.
 * Shapes given a colour of their own, such as the green of `done`, ignore the one that is asked
 * for. Later shapes lie above earlier ones.
 */
import {dot, glyph, line, ring, solid} from '../glyph';

// Navigation and control.

const warning = 'M9.6 2.3a1.6 1.6 0 0 1 2.8 0l8.4 14.9a1.6 1.6 0 0 1-1.4 2.4H2.6a1.6 1.6 0 0 1-1.4-2.4z';
/**
 * The shift is added to the three absolute starting points; the lower-case commands after them are
 * relative and follow along. With 0 the line runs from x 2 to 18, centred in a box of 20. With 2
 * it runs from 4 to 20, centred in a box of 24. A new `M` in this path needs the shift as well.
 */
const pulse = (shift: number) =>
  line(
    `M${2 + shift} ${10 + shift}h3.2l2.6-5 4 10 2.6-5h3.6M${4.2 + shift} ${4.2 + shift}a8.4 8.4 0 0 1 11.6 0M${4.2 + shift} ${15.8 + shift}a8.4 8.4 0 0 0 11.6 0`,
  );

/**
 * `test` must stay, because `Icon` falls back to it for a missing or unknown name. Outlines inside
 * one `solid` alternate between filled and empty: in `danger` the inner triangle is a hole, and
 * the mark within it is filled again. `info_caution` moves its 22 by 21 shapes by 1 and 1.5, which
 * centres them in a box of 24; its triangle keeps its red while the mark takes the icon's colour.
 * `draggable` writes `{ink}` by hand, since it uses no shape helper for its bars, and the text
 * must match the placeholder exactly.
 */
export const control = {
  test: glyph('0 0 20 20', solid('M10 1.2 19 9l-1.3 1.5-.7-.6V18H3V9.9l-.7.6L1 9zM5 8.2V16h10V8.2l-5-4.4z')),
  check: glyph('0 0 11 8', line('M1.5 4.2 4.2 6.8 9.5 1.2', 1.8)),
  arrow_left: glyph('0 0 16 16', line('M14 8H2.4M7.4 3 2.4 8l5 5')),
  tab_news: glyph('0 0 24 24', line('M4 4h16v4H4zM4 13h6v7H4zM14 13h6M14 16.5h6M14 20h6')),
  tab_news_ios: glyph(
    '0 0 60 54',
    solid(
      'M4 4l7.4 5L19 4l7.4 5L34 4l7.4 5L49 4l7 5v41H4zM10 15v6h40v-6zM10 27v16h16V27zM32 27v5h18v-5zM32 38v5h18v-5z',
    ),
  ),
  tab_mkap: glyph('0 0 24 24', line('M3 11l5-4 4 3 9-7M4 20v-2M8 20v-3.5M12 20v-5M16 20v-7.5M20 20V10')),
  tab_folio: glyph('0 0 24 24', line('M4 4h16v16H4zM8 4v16M20 9.5h-4.5a2.5 2.5 0 0 0 0 5H20'), dot(16, 12)),
  tab_exchanges: glyph('0 0 24 24', pulse(2)),
  tab_settings: glyph(
    '0 0 24 24',
    line(
      'M10.3 3.5h3.4l.6 2.6 1.9 1.1 2.6-.8 1.7 3-2 1.8v2.1l2 1.8-1.7 3-2.6-.8-1.9 1.1-.6 2.6h-3.4l-.6-2.6-1.9-1.1-2.6.8-1.7-3 2-1.8v-2.1l-2-1.8 1.7-3 2.6.8 1.9-1.1z',
    ),
    ring(12, 12.2, 3),
  ),
  search: glyph('0 0 17 17', ring(7, 7, 5.6), line('M11.2 11.2 15.6 15.6')),
  plus: glyph('0 0 18 18', solid('M8 1h2v7h7v2h-7v7H8v-7H1V8h7z')),
  close: glyph('0 0 14 14', line('M1.5 1.5l11 11M12.5 1.5l-11 11', 1.6)),
  chevron_down: glyph('0 0 13 8', line('M1.5 1.5l5 5 5-5')),
  chevron_up: glyph('0 0 13 8', line('M1.5 6.5l5-5 5 5')),
  plus_thick: glyph('0 0 14 14', line('M7 1v12M1 7h12')),
  minus_thick: glyph('0 0 14 2', line('M1 1h12')),
  triangle_right: glyph(
    '0 0 9 12',
    solid('M0 1.1C0 .3.9-.2 1.6.2l7 5c.6.4.6 1.2 0 1.6l-7 5C.9 12.2 0 11.7 0 10.9z'),
  ),
  scroll: glyph(
    '0 0 112 112',
    line(
      'M24 88V20h10M44 20h8M62 20h26v56M24 88a12 12 0 0 0 12 12h52a12 12 0 0 0 0-24H36v12M44 40l24 24M68 40 44 64',
      4,
    ),
  ),
  retry: glyph('0 0 16 16', line('M13.5 8A5.5 5.5 0 1 1 11.6 3.8', 1.8), solid('M9.2 5.6h5.4V.2z')),
  recent: glyph('0 0 20 20', line('M2.2 6.6A8.5 8.5 0 1 1 1.6 11M2 2.4v4.4h4.4M10 5.5V10l3.2 2')),
  circled_plus: glyph('0 0 20 20', ring(10, 10, 9), line('M10 6v8M6 10h8')),
  triangle_down: glyph(
    '0 0 8 5',
    solid('M.9 0h6.2c.8 0 1.2.9.6 1.5L4.7 4.7a1 1 0 0 1-1.4 0L.3 1.5C-.3.9.1 0 .9 0z'),
  ),
  triangle_up: glyph(
    '0 0 6 4',
    solid('M.7 4h4.6c.6 0 .9-.7.5-1.2L3.6.3a.8.8 0 0 0-1.2 0L.2 2.8C-.2 3.3.1 4 .7 4z'),
  ),
  chevron_right: glyph('0 0 8 12', solid('M1.4 0 7.4 6l-6 6L0 10.6 4.6 6 0 1.4z')),
  check_circled: glyph('0 0 20 20', ring(10, 10, 9), line('M6 10.3l2.8 2.8L14 7.4')),
  info: glyph('0 0 20 20', ring(10, 10, 9), dot(10, 6, 1.2), line('M10 9.5v5')),
  exclamation_circled: glyph(
    '0 0 20 20',
    solid('M10 0a10 10 0 1 0 0 20 10 10 0 0 0 0-20zM9 4.5h2V12H9zM9 13.8h2v2H9z'),
  ),
  close_circled: glyph('0 0 20 20', ring(10, 10, 9), line('M7 7l6 6M13 7l-6 6')),
  danger: glyph(
    '0 0 42 37',
    solid('M21 0 42 37H0zM21 8 6.9 33h28.2zM19.2 15h3.6v10h-3.6zM19.2 27.4h3.6V31h-3.6z'),
  ),
  done: glyph('0 0 20 20', ring(10, 10, 9, 2, '#34C800'), line('M6 10.3l2.8 2.8L14 7.4', 2, '#34C800')),
  chevron_left: glyph('0 0 8 12', solid('M6.6 0 .6 6l6 6L8 10.6 3.4 6 8 1.4z')),
  check_sharp: glyph('0 0 12 10', solid('M1.4 3.9 0 5.3 4.3 9.6 12 1.9 10.6.5 4.3 6.8z')),
  settings: glyph('0 0 20 20', line('M1 4h18M1 10h18M1 16h18M13.5 2v4M6 8v4M11 14v4')),
  tripple_dots: glyph('0 0 4 16', dot(2, 2, 2), dot(2, 8, 2), dot(2, 14, 2)),
  caution: glyph('0 0 22 21', line(warning), line('M11 7.6v4.6'), dot(11, 15.8, 1.2)),
  right_angle_triangle: glyph('0 0 1000 1000', `<g stroke="none">${solid('M0 0h1000L0 1000z')}</g>`),
  order: glyph('0 0 6 24', line('M1 6h4M1 12h4M1 18h4')),
  info_caution: glyph(
    '0 0 24 24',
    `<g transform="translate(1 1.5)">${line(warning, 2, '#E05353')}${line('M11 7.6v4.6')}${dot(11, 15.8, 1.2)}</g>`,
  ),
  refresh: glyph('0 0 16 16', line('M13.7 9.2A5.8 5.8 0 1 1 13 5M13 1.2V5H9.2', 1.8)),
  tooltip_triangle: glyph('0 0 16 8', solid('M0 8 6.6 1.1a2 2 0 0 1 2.8 0L16 8z')),
  tooltip_arrow1: glyph('0 0 16 16', line('M1.5 8h12.4M9 3l5 5-5 5', 1.8)),
  tooltip_arrow2: glyph('0 0 18 16', line('M1 13.5h7.5a4.5 4.5 0 0 0 4.5-4.5V2M8.6 6.2 13 1.8l4.2 4.4', 1.8)),
  close_thick: glyph('0 0 12 12', line('M1.8 1.8l8.4 8.4M10.2 1.8l-8.4 8.4', 2.6)),
  circled_arrow: glyph('0 0 20 20', ring(10, 10, 9), line('M6 10h8M10.6 6.5 14 10l-3.4 3.5')),
  tab_selvar: glyph('0 0 20 20', pulse(0)),
  question_circled: glyph(
    '0 0 15 14',
    ring(7.5, 7, 6.3, 1),
    line('M5.8 5.6a1.8 1.8 0 1 1 2.6 1.6c-.6.3-.9.6-.9 1.3', 1.1),
    dot(7.5, 10.3, 0.7),
  ),
  adv_search: glyph('0 0 20 19', ring(12.5, 6.5, 5.2), line('M16.4 10.4 19 13M1 8h3M1 12.8h6M1 17.5h10')),
  calendar: glyph('0 0 20 20', line('M2 3.5h16V18H2zM2 8h16M6 1.5v3M14 1.5v3M12.5 12.5h2v2h-2z')),
  close_octagon: glyph(
    '0 0 18 18',
    line('M5.7 1h6.6L17 5.7v6.6L12.3 17H5.7L1 12.3V5.7zM6.4 6.4l5.2 5.2M11.6 6.4l-5.2 5.2', 1.8),
  ),
  copy: glyph('0 0 24 24', line('M8 8h12v12H8zM4 16V4h12')),
  draggable: glyph(
    '0 0 20 20',
    ...[4, 9, 14].map(y => `<rect x="2" y="${y}" width="16" height="2" rx="1" fill="{ink}"/>`),
  ),
};
