/*
 * Drawings for prices, portfolios, alerts and the buttons around them. The constants at the top
 * are path data that still has to be wrapped as a line or a fill, except coins, which is finished
 * markup and goes straight to glyph. Changing one of them changes each drawing that uses it. {ink}
 * in the raw markup marks the place of the icon's colour, and parts with a hex colour keep theirs.
 */
import {dot, glyph, group, line, ring, solid} from '../glyph';

// Market, portfolio and alerts.

const bell = 'M9 1.4A5.6 5.6 0 0 0 3.4 7v4l-2 3.6h15.2l-2-3.6V7A5.6 5.6 0 0 0 9 1.4z';
/**
 * Centred on x 9 like the bell: it runs from 6.8 to 11.2. bell_single has a box 18 wide and needs
 * no shift; bell_single_unfilled is 17 wide, so it moves both paths left by half a unit to put the
 * centre at 8.5.
 */
const clapper = 'M6.8 17.5a2.4 2.4 0 0 0 4.4 0';
const bin = 'M1 4h12M4.5 4V1h5v3M2.5 4v11.6c0 .8.6 1.4 1.4 1.4h6.2c.8 0 1.4-.6 1.4-1.4V4';
/**
 * The front coin has its centre at 7 12 and a radius of 6, and its arc covers 300 degrees, leaving
 * out the lower right. folio_add, folio_edit and edit_coin draw their sign beside that gap, and a
 * closed circle would crowd it.
 */
const coins = line('M13 12a6 6 0 1 0-3 5.2M8.4 3.1a6 6 0 0 1 10.2 6');
/**
 * Bare path data, because pin_big needs fill and stroke on one path while pin_unfilled only
 * strokes it. The drawing called pin has a path of its own and doesn't follow changes made here.
 */
const pin = 'M11.4 1.6l6 6-1.6 1.2-1.2-.4-3.4 3.4.4 3.4-1.6 1.6-7.8-7.8 1.6-1.6 3.4.4 3.4-3.4-.4-1.2z';
/**
 * Starts at the middle of the pin's lower left edge, which runs from 10 16.8 to 2.2 9, and goes on
 * to 1.4 17.6. It is a single open line with no area to fill, so pin_big strokes it too.
 */
const needle = 'M6 13l-4.6 4.6';

export const market = {
  bells: glyph(
    '0 0 24 24',
    line(
      'M10 5a5.4 5.4 0 0 0-5.4 5.4v3.8L2.6 18h14.8l-2-3.8v-3.8A5.4 5.4 0 0 0 10 5zM8 21.2a2.4 2.4 0 0 0 4 0M13.4 3a5.4 5.4 0 0 1 6 5.4v3.4l2 3.6',
    ),
  ),
  bell_single: glyph('0 0 18 20', line(bell), line(clapper)),
  folio_add: glyph('0 0 20 20', coins, line('M16 13v6M13 16h6')),
  pin: glyph('0 0 12 20', solid('M2 0h8v2L8.8 3v5l3.2 3v2H7v5.4L6 20l-1-1.6V13H0v-2l3.2-3V3L2 2z')),
  bell_single_filled: glyph(
    '0 0 10 13',
    `<path d="M5 1.2a3.1 3.1 0 0 0-3.1 3.1v2.4L.9 9h8.2l-1-2.3V4.3A3.1 3.1 0 0 0 5 1.2z" fill="{ink}" stroke="{ink}" stroke-linejoin="round"/>`,
    line('M3.8 11.2a1.4 1.4 0 0 0 2.4 0', 1),
  ),
  pin_unfilled: glyph('0 0 19 19', line(pin), line(needle)),
  folio_edit: glyph('0 0 20 20', coins, line('M12.6 16H19M16.4 13.4 19 16l-2.6 2.6')),
  bell_single_unfilled: glyph('0 0 17 20', group('transform="translate(-.5 0)"', line(bell), line(clapper))),
  trash_circled: glyph('0 0 14 18', line(bin)),
  bar_chart: glyph(
    '0 0 24 24',
    line('M2 9h4v7H2zM4 5v4M4 16v3M10 6h4v8h-4zM12 2v4M12 14v4M18 10h4v7h-4zM20 6v4M20 17v4'),
  ),
  line_chart: glyph('0 0 20 20', line('M1.5 1.5v17h17M5 13.5l4-5 3.4 3L18 5')),
  globe: glyph(
    '0 0 24 24',
    ring(12, 12, 10),
    `<ellipse cx="12" cy="12" rx="4.4" ry="10" stroke="{ink}" stroke-width="2"/>`,
    line('M2.4 12h19.2'),
  ),
  exchanges: glyph(
    '0 0 120 104',
    line(
      'M14 4h92a10 10 0 0 1 10 10v76a10 10 0 0 1-10 10H14A10 10 0 0 1 4 90V14A10 10 0 0 1 14 4zM16 84h88M16 64l24-22 18 14 22-28 24 16',
      4,
    ),
    `<path d="M40 18v56M80 18v56" stroke="{ink}" stroke-width="3" stroke-dasharray="1 9" stroke-linecap="round"/>`,
  ),
  edit_circled: glyph('0 0 20 20', line('M18.9 8.8A9 9 0 1 1 11.2 1.1M8 12l.6-2.8L16 1.8 18.2 4l-7.4 7.4z')),
  cart: glyph(
    '0 0 21 21',
    line('M1 7h3l2.4 8.6h10L19 9H5M13 1v5M10.5 3.5h5'),
    dot(8, 19, 1.6),
    dot(15, 19, 1.6),
  ),
  wallet: glyph(
    '0 0 124 100',
    line(
      'M14 18h88a10 10 0 0 1 10 10v58a10 10 0 0 1-10 10H14A10 10 0 0 1 4 86V14A10 10 0 0 1 14 4h76M120 46H98a11 11 0 0 0 0 22h22M30 44l8 8M38 44l-8 8M58 44l8 8M66 44l-8 8M34 74a18 18 0 0 1 28 0',
      4,
    ),
  ),
  pencil_circled: glyph(
    '0 0 20 20',
    solid('M10 0a10 10 0 1 0 0 20 10 10 0 0 0 0-20zM5.6 14.4l.6-2.8 6.6-6.6 2.2 2.2-6.6 6.6z'),
  ),
  bell_regular_filled: glyph(
    '0 0 18 21',
    solid('M9 1a6.4 6.4 0 0 0-6.4 6.4v4L0 16h18l-2.6-4.6v-4A6.4 6.4 0 0 0 9 1zM6 17.6h6a3 3 0 0 1-6 0z'),
  ),
  trash_regular: glyph('0 0 14 18', solid('M4 0h6v2h4v2H0V2h4zM1 5.4h12V16a2 2 0 0 1-2 2H3a2 2 0 0 1-2-2z')),
  deleter: glyph('0 0 22 16', line('M17 15H7.6L1 8l6.6-7H21v10.6M10.6 5.4l5.2 5.2M15.8 5.4l-5.2 5.2')),
  // The opacities are squares of 0.6, 0.45 and 0.8; the colour builds up where the rhombus lies.
  eth: glyph(
    '0 0 654 1063',
    group('opacity="0.2025"', solid('M327 0v736L0 546z'), solid('M327 800v263L0 608z')),
    group('opacity="0.64"', solid('M327 0l327 546-327 190z'), solid('M327 800l327-192-327 455z')),
    group('opacity="0.36"', solid('M327 398 654 546 327 736 0 546z')),
  ),
  tiny_bell: glyph(
    '0 0 6 8',
    solid(
      'M3 0a2.2 2.2 0 0 0-2.2 2.2v1.6L0 5.8h6l-.8-2V2.2A2.2 2.2 0 0 0 3 0zM1.9 6.5h2.2a1.1 1.1 0 0 1-2.2 0z',
      '#FFE600',
    ),
  ),
  pin_big: glyph(
    '0 0 19 19',
    `<path d="${pin}" fill="{ink}" stroke="{ink}" stroke-width="2" stroke-linejoin="round"/>`,
    line(needle),
  ),
  folio_sell: glyph(
    '0 0 22 18',
    line(
      'M6 1h14a1 1 0 0 1 1 1v5.5a1 1 0 0 1-1 1H6a1 1 0 0 1-1-1V2a1 1 0 0 1 1-1zM1 12h3.2c1.6 0 2.4 1.4 4 1.4h3.6M1 17h9.6c1.2 0 2.2-.4 3.2-1.1l6-3.9',
    ),
    dot(13, 4.75, 1.5),
  ),
  edit_square: glyph('0 0 18 18', line('M9 2H1.5v14.5H16V9M6.6 11.4l.7-3.2 6.8-6.8 2.5 2.5-6.8 6.8z')),
  new_folio: glyph('0 0 20 20', line('M10.4 17.4H1.4V5.4h17.2v5.2M6.6 5.2V2h6.8v3.2M16 13v6M13 16h6')),
  new_coin: glyph('0 0 20 20', line('M10.4 18.2A8.4 8.4 0 1 1 18.2 10.4M16 13v6M13 16h6')),
  transfer: glyph(
    '0 0 14 16',
    line('M2 9.6l5 5 5-5'),
    dot(7, 8, 1.2),
    dot(7, 4.6, 1.2, '#718187'),
    dot(7, 1.2, 1.2, '#B4C5CE'),
  ),
  sweep: glyph('0 0 20 18', line('M10 1v6M4 7h12v3H4zM4 10l-2 7h16l-2-7M8 13.4V17M12 13.4V17')),
  crown_small: glyph('0 0 20 16', line('M13 15H3L1.4 3.4 6 7.4 10 1.4l4 6 4.6-4L17 15')),
  edit_coin: glyph('0 0 20 21', coins, line('M12.6 20l.6-2.5 4-4 1.8 1.8-4 4z')),
  crown_folio: glyph(
    '0 0 24 24',
    line('M5 15.4 3.6 6.4 8.4 10 12 4.4l3.6 5.6 4.8-3.6-1.4 9zM6 19.4h12', 2.4, '#FFE600'),
  ),
  dollar: glyph(
    '0 0 10 18',
    line(
      'M8.6 5.4C8 3.8 6.8 3 5 3 3 3 1.6 4 1.6 5.8 1.6 9.8 8.6 8 8.6 12c0 1.9-1.6 3-3.6 3s-3.4-.9-4-2.6M5 .9v16.2',
      1.8,
    ),
  ),
};
