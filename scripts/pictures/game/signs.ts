/*
 * Builds the SVG drawings for the game's buttons, checkboxes and mission badges, keyed by the path
 * of the picture each one becomes. Palettes and basic shapes come from the shared parts, while the
 * helpers here add what several signs repeat, such as a framed box or the size of a badge. All of
 * it is joined as text when the module loads, and SVG paints later elements over earlier ones, so
 * the order of the pieces matters.
 */
import type {Drawing, Drawings} from '../drawing';
import {square} from './emblems';
import {
  check,
  disc,
  ember,
  filled,
  gem,
  glow,
  leaf,
  medallion,
  night,
  path,
  sea,
  slab,
  steel,
  stroke,
  sun,
  violet,
  white,
  type Matter,
} from './parts';

/**
 * Shoulders under a head: at 50, 39 with size 8 the arc runs from x 38 to 62 on the line y 62.2,
 * and its outline stops just below the head. The minus signs in the path stand in the text, so
 * size must be positive. The fill is passed as a style because a style wins over a fill attribute
 * on the same element.
 */
const person = (x: number, y: number, size: number, color: string) =>
  stroke(
    `M${x - size * 1.5} ${y + size * 2.9}c0-${size * 2.1} ${size * 3}-${size * 2.1} ${size * 3} 0z`,
    color,
    size / 2,
    `style="fill:${color}"`,
  ) + `<circle cx="${x}" cy="${y}" r="${size}" fill="${color}"/>`;

/** The face of a button: only its height is sure, and its edges above and below are cut off. */
const face = (...tones: string[]): Drawing => ({
  width: 1032,
  height: 195,
  viewBox: '0 0 344 65',
  drawing: [
    '<linearGradient id="face" x2="0" y2="1">',
    ...[0.08, 0.16, 0.46, 0.5, 0.8, 0.85].map(
      (offset, index) => `<stop offset="${offset}" stop-color="${tones[index]}"/>`,
    ),
    '</linearGradient><rect width="344" height="65" fill="url(#face)"/>',
  ].join(''),
});

/**
 * The frame is centred 9 units in and 6 wide, so it covers 6 to 12 and ends flush with the slab's
 * edge; its radius of 21 plus half the stroke gives the slab's 24. Change these numbers together.
 */
const box = (matter: Matter, edge: string, ...sign: string[]) =>
  square(
    96,
    filled(matter, slab(6, 6, 88, 88, 24)),
    `<rect x="9" y="9" width="82" height="82" rx="21" fill="none" stroke="${edge}" stroke-width="6"/>`,
    ...sign,
  );

/** A mission's state: 38 by 39.5 on the screen. */
const state = (matter: Matter, ...sign: string[]): Drawing => ({
  width: 152,
  height: 158,
  viewBox: '0 -2 100 104',
  drawing: gem(matter, ...sign),
});

/**
 * Mirrored about x 50, and shared by the small and the big picture of a finished mission.
 */
const star = filled(
  [white, white, '#FFF6C8'],
  path(
    'M50 25l7.500 15.500 17 2.300-12.500 11.700 3.200 17L50 63.300 34.800 71.500l3.200-17L25.500 42.800l17-2.300z',
  ),
);

/**
 * Each face needs six tones, one for each stop of its gradient; a missing one would be written as
 * "undefined". The clock's ring edits the text of a disc, which works only while that text holds a
 * self-closing tag.
 */
export const signs: Drawings = {
  'farming/farming_gift.png': square(
    240,
    glow(50, 54, 48, '#FED504', 0.6),
    filled(violet, slab(20, 46, 60, 42, 6)),
    '<path d="M20 49h60v6H20z" fill="#2A1766" fill-opacity=".45"/>',
    filled(sun, slab(43, 46, 14, 42, 0)),
    filled(violet, slab(14, 31, 72, 19, 6)),
    filled(sun, slab(42, 31, 16, 19, 0)),
    stroke('M50 30C30 29 26 11 37 11c8 0 12 10 13 19 1-9 5-19 13-19 11 0 7 18-13 19z', '#FED504', 6),
  ),
  'farming/farming_back.png': square(240, medallion(steel, stroke('M56 31 39 47l17 16', white, 8))),
  'farming/farming_menu.png': square(240, medallion(violet, stroke('M34 35h32M34 47h32M34 59h32', white, 7))),
  'farming/farming_close.png': square(240, medallion(ember, stroke('M37 34l26 26M63 34 37 60', white, 8))),
  'farming/farming_boost.png': square(
    240,
    medallion(sea, filled(sun, path('M55 20 33 50h13l-5 24 25-33H52z'))),
  ),
  'farming/farming_friends.png': square(
    240,
    medallion(violet, person(36, 37, 6, violet[0]), person(64, 37, 6, violet[0]), person(50, 39, 8, white)),
  ),
  'farming/farming_missions.png': square(
    240,
    medallion(
      sun,
      check(37, 38, 7, 6, '#7BE36B'),
      check(37, 58, 7, 6, '#7BE36B'),
      stroke('M54 37h14M54 57h14', white, 7),
    ),
  ),
  'farming/farming_button_green.png': face('#D9FF8A', '#7FD957', '#4FBE4C', '#41AE46', '#35983F', '#1C6E35'),
  'farming/farming_button_red.png': face('#FFC09A', '#FF7F5B', '#F0573F', '#E54537', '#CF3531', '#8F1F22'),
  'farming/farming_check0.png': box(night, steel[1]),
  'farming/farming_check1.png': box(leaf, leaf[0], check(50, 52, 21, 12)),
  'farming/missions/farming_m_time.png': state(
    steel,
    disc(50, 49, 20).replace('/>', ' fill="none" stroke="#fff" stroke-width="7"/>'),
    stroke('M50 39v11l7 5', white, 6),
  ),
  'farming/missions/farming_m_link.png': state(sea, stroke('M36 63 63 36M43 35h21v21', white, 9)),
  'farming/missions/farming_m_done.png': state(sun, star),
  'farming/missions/farming_m_done_big.png': square(192, gem(sun, star)),
  'farming/missions/farming_m_completed.png': state(leaf, check(50, 51, 17, 10)),
  'farming/missions/farming_m_infinity.png': square(
    192,
    gem(
      violet,
      stroke(
        'M50 49c-6-8-10-11-15-11a11 11 0 0 0 0 22c5 0 9-3 15-11s10-11 15-11a11 11 0 0 1 0 22c-5 0-9-3-15-11z',
        white,
        7,
      ),
    ),
  ),
};
