import {roundedHexagon} from '../../../src/icons/mark';
import type {Drawing, Drawings} from '../drawing';
import {
  cube,
  disc,
  ember,
  filled,
  glow,
  leaf,
  medallion,
  path,
  sea,
  slab,
  steel,
  stroke,
  sun,
  turned,
  violet,
  type Matter,
} from './parts';

/** A square picture, drawn in a box of 100. */
const sign = (side: number, ...shapes: string[]): Drawing => ({
  width: side,
  height: side,
  viewBox: '0 0 100 100',
  drawing: shapes.join(''),
});

const white = '#FFFFFF';
const bolt = 'M56 18 32 53h15l-6 29 27-37H52z';
const smallBolt = 'M54 26 37 50h11l-4 20 19-26H52z';
const people =
  stroke('M33 61c0-9 7-13 17-13s17 4 17 13', white, 6) + filled([white, white, '#D7E2E7'], disc(50, 35, 8.5));
const check = (x: number, y: number, size: number, color = white, width = 7) =>
  stroke(`M${x - size} ${y}l${size * 0.7} ${size * 0.7} ${size * 1.3} ${-size * 1.4}`, color, width);

/** Rings of light that wind into a point. */
const portal = (matter: Matter, turns = 5) =>
  [
    glow(50, 50, 50, matter[1], 0.55),
    ...Array.from({length: turns}, (_, index) => {
      const radius = 40 - index * (32 / turns);
      const arc = `M${50 - radius} 50a${radius} ${radius} 0 0 1 ${radius * 1.5} ${-radius * 0.87}`;
      const dash = matter[index % 3];
      return [0, 120, 240]
        .map(angle =>
          turned(angle + index * 34, 50, 50, stroke(arc, dash, 5 - index * 0.6, 'stroke-opacity=".9"')),
        )
        .join('');
    }),
  ].join('');

const emblem = [
  glow(50, 50, 50, '#FED504', 0.5),
  filled(['#43565F', '#2F3C42', '#141C20'], path(roundedHexagon(50, 50, 42))),
  `<path d="${roundedHexagon(50, 50, 42)}" fill="none" stroke="#FED504" stroke-width="3"/>`,
  cube(50, 50, 23, sun),
];

const small = (x: number, y: number, scale: number, ...shapes: string[]) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${shapes.join('')}</g>`;

/** Bars of a meter; those reached glow. */
const activity = (level: number, matter: Matter) =>
  sign(
    360,
    level ? glow(50, 50, 50, matter[1], 0.2 + level * 0.12) : '',
    ...[0, 1, 2].map(bar => {
      const height = 26 + bar * 18;
      const reached = bar < level;
      return filled(
        reached ? matter : ['#5C6F79', '#3C4B53', '#28343A'],
        slab(20 + bar * 22, 82 - height, 16, height, 5),
      );
    }),
    level === 3 ? small(58, 0, 0.3, filled(sun, path(bolt))) : '',
  );

const face = (matter: Matter): Drawing => ({
  width: 1032,
  height: 168,
  viewBox: '0 0 344 56',
  drawing: [
    filled(matter, slab(0, 0, 344, 56, 28)),
    `<rect x="10" y="4" width="324" height="20" rx="10" fill="#fff" fill-opacity=".22"/>`,
    `<rect x="1" y="1" width="342" height="54" rx="27" fill="none" stroke="${matter[0]}" stroke-opacity=".7" stroke-width="2"/>`,
  ].join(''),
});

const box = (isTicked: boolean) =>
  sign(
    120,
    filled(isTicked ? leaf : ['#43565F', '#2F3C42', '#1B2529'], slab(10, 10, 80, 80, 22)),
    `<rect x="12" y="12" width="76" height="76" rx="20" fill="none" stroke="${isTicked ? leaf[0] : steel[1]}" stroke-width="5"/>`,
    isTicked ? check(50, 50, 20, white, 11) : '',
  );

/** A mission's state: 38 by 39.5 on the screen. */
const state = (matter: Matter, ...shapes: string[]): Drawing => ({
  width: 152,
  height: 158,
  viewBox: '0 -2 100 104',
  drawing: [
    glow(50, 50, 50, matter[1], 0.4),
    filled(matter, path(roundedHexagon(50, 50, 42))),
    ...shapes,
  ].join(''),
});

export const signs: Drawings = {
  'farming/farming.png': sign(360, ...emblem),
  'farming/farming_portal_tripple.png': sign(
    360,
    small(24, 0, 0.52, portal(sea)),
    small(0, 44, 0.52, portal(violet)),
    small(48, 44, 0.52, portal(sun)),
  ),
  'farming/farming_portal.png': sign(360, portal(violet)),
  'farming/farming_vortex.png': sign(
    780,
    portal(sea, 8),
    glow(50, 50, 16, '#FFF27A', 0.9),
    cube(50, 50, 9, sun),
  ),
  'farming/farming_gift.png': sign(
    240,
    glow(50, 54, 46, '#FED504', 0.5),
    filled(violet, slab(20, 46, 60, 40, 5), slab(15, 32, 70, 17, 5)),
    filled(sun, slab(43, 32, 14, 54, 1)),
    stroke('M50 31C30 30 26 12 37 12c8 0 12 10 13 19 1-9 5-19 13-19 11 0 7 18-13 19z', '#FED504', 6),
  ),
  'farming/farming_back.png': sign(240, medallion(steel, stroke('M56 31 39 47l17 16', white, 8))),
  'farming/farming_menu.png': sign(240, medallion(violet, stroke('M34 35h32M34 47h32M34 59h32', white, 7))),
  'farming/farming_close.png': sign(240, medallion(ember, stroke('M37 34l26 26M63 34 37 60', white, 8))),
  'farming/farming_boost.png': sign(240, medallion(sea, filled(sun, path(smallBolt)))),
  'farming/farming_friends.png': sign(240, medallion(violet, people)),
  'farming/farming_missions.png': sign(
    240,
    medallion(
      sun,
      check(38, 37, 6, '#4CBF4A', 5),
      check(38, 56, 6, '#4CBF4A', 5),
      stroke('M53 37h14M53 56h14', white, 6),
    ),
  ),
  'farming/farming_button_green.png': face(leaf),
  'farming/farming_button_red.png': face(ember),
  'farming/farming_check0.png': box(false),
  'farming/farming_check1.png': box(true),
  'farming/farming_activity_empty.png': activity(0, steel),
  'farming/farming_activity_low.png': activity(1, ember),
  'farming/farming_activity_medium.png': activity(2, sun),
  'farming/farming_activity_max.png': activity(3, leaf),
  'farming/farming_boost_status.png': sign(
    714,
    glow(50, 50, 50, '#27B8A8', 0.6),
    ...[40, 32].map((radius, index) =>
      turned(
        index * 70,
        50,
        50,
        stroke(`M${50 - radius} 50a${radius} ${radius} 0 1 1 ${radius} ${radius}`, sea[index], 2.5),
      ),
    ),
    filled(sun, path(bolt)),
    cube(18, 22, 6, sea),
    cube(84, 74, 8, violet),
  ),
  'farming/farming_penalty_status.png': sign(
    714,
    glow(50, 50, 50, '#EE4B3B', 0.6),
    turned(9, 50, 50, filled(steel, path(bolt))),
    stroke('M22 22l56 56', '#EE4B3B', 8),
    `<circle cx="50" cy="50" r="39" fill="none" stroke="#EE4B3B" stroke-width="8"/>`,
  ),
  'farming/missions/farming_m_time.png': state(
    steel,
    `<circle cx="50" cy="50" r="22" fill="none" stroke="#fff" stroke-width="7"/>`,
    stroke('M50 38v13l8 6', white, 6),
  ),
  'farming/missions/farming_m_link.png': state(
    sea,
    stroke('M50 50 65 35M52 34h14v14', white, 8),
    stroke('M44 44h-9v21h21v-9', white, 6),
  ),
  'farming/missions/farming_m_done.png': state(
    sun,
    filled([white, white, '#FFF6C8'], path('M50 26l7 15 16 2-12 11 3 17-14-8-14 8 3-17-12-11 16-2z')),
  ),
  'farming/missions/farming_m_done_big.png': sign(
    192,
    glow(50, 50, 50, '#FED504', 0.7),
    filled(sun, path(roundedHexagon(50, 50, 42))),
    filled(
      [white, white, '#FFF6C8'],
      path('M50 22l8.500 18 19.500 2-14.500 13.500 4 20.500L50 66l-17.500 10 4-20.500L22 42l19.500-2z'),
    ),
  ),
  'farming/missions/farming_m_completed.png': state(leaf, check(50, 51, 17, white, 9)),
  'farming/missions/farming_m_infinity.png': sign(
    192,
    glow(50, 50, 50, '#8A5BE8', 0.6),
    filled(violet, path(roundedHexagon(50, 50, 42))),
    stroke(
      'M50 50c-6-9-11-13-17-13a13 13 0 0 0 0 26c6 0 11-4 17-13s11-13 17-13a13 13 0 0 1 0 26c-6 0-11-4-17-13z',
      white,
      7,
    ),
  ),
};
