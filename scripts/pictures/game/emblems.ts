/*
 * Composes the game's emblems from the shapes in `parts`, mostly in a box of 100 that `square`
 * gives its pixel size. Whirls are built from spiral arms, and portals set such a whirl into a
 * ring, so a change to `arm` shows in every portal and in the vortex. Shapes are joined as text in
 * the order given, and later ones cover earlier ones. Since the parts are made for a box of 100,
 * `placed` shrinks or enlarges them where a picture needs another place or size.
 */
import {roundedHexagon} from '../../../src/icons/mark';
import type {Drawing, Drawings} from '../drawing';
import {
  cube,
  disc,
  ember,
  filled,
  glow,
  leaf,
  night,
  placed,
  raised,
  sea,
  steel,
  stroke,
  sun,
  turned,
  violet,
  white,
  type Matter,
} from './parts';

/** A square picture, drawn in a box of 100. */
export const square = (side: number, ...shapes: string[]): Drawing => ({
  width: side,
  height: side,
  viewBox: '0 0 100 100',
  drawing: shapes.join(''),
});

/** An arm of light that winds into the middle of a box of 100 and is thickest halfway. */
function arm(reach: number, turns: number, thickness: number) {
  // Each edge has 49 points, so the whole outline has 98.
  const steps = 48;
  const edge = (side: number) =>
    Array.from({length: steps + 1}, (_, step) => {
      const way = step / steps;
      // `side` is 1 or -1 and pushes the edge forwards or back by an angle. The sine is 0 at both
      // ends, so the two edges meet in a point there.
      const angle = way * turns * 2 * Math.PI + side * thickness * Math.sin(Math.PI * way ** 0.95);
      // Shrinks from `reach` to 0, faster at first: with a reach of 46, about 20 is left halfway.
      const radius = reach * (1 - way) ** 1.2;
      return `${(50 + radius * Math.cos(angle)).toFixed(2)} ${(50 + radius * Math.sin(angle)).toFixed(2)}`;
    });
  // The second edge runs backwards, from the middle out again; otherwise the outline would cross
  // itself.
  return `M${[...edge(1), ...edge(-1).reverse()].join('L')}z`;
}

/** A whirl of light; its arms show that it turns. */
const whirl = ([light, body, shade]: Matter, arms = 3) =>
  [
    glow(50, 50, 50, body, 0.7),
    ...Array.from({length: arms}, (_, index) => {
      // Three arms stand at 0, 120 and 240 degrees. Each is three spirals, from a wide dark one to
      // a narrow light one, turned slightly against each other.
      const angle = (index * 360) / arms;
      return [
        turned(angle - 16, 50, 50, `<path d="${arm(48, 0.9, 0.5)}" fill="${shade}" fill-opacity=".6"/>`),
        turned(angle, 50, 50, `<path d="${arm(46, 0.9, 0.34)}" fill="${body}"/>`),
        turned(angle + 8, 50, 50, `<path d="${arm(42, 0.9, 0.12)}" fill="${light}"/>`),
      ].join('');
    }),
    glow(50, 50, 22, white, 0.95),
  ].join('');

/** A gate with a whirl in it. */
const portal = (matter: Matter) =>
  [
    filled([matter[2], '#1B2529', '#10181C'], disc(50, 50, 47)),
    placed(8, 8, 0.84, whirl(matter)),
    `<circle cx="50" cy="50" r="45" fill="none" stroke="${matter[1]}" stroke-width="7"/>`,
    `<circle cx="50" cy="50" r="47" fill="none" stroke="${matter[0]}" stroke-width="2"/>`,
  ].join('');

/**
 * One closed outline in a box of 100, from 12 down to 88. `raised` draws it many times, up to 4
 * lower here, so it needs some room below.
 */
const bolt = 'M58 12 28 54h17l-7 34 34-46H53z';

/** Three cubes, one for each level; those reached glow. */
const activity = (level: number, matter: Matter): Drawing => ({
  width: 435,
  height: 156,
  viewBox: '0 0 145 52',
  drawing: [26.5, 72.5, 118.5]
    .map((x, index) =>
      index < level
        ? glow(x, 26, 26, matter[1], 0.7) + cube(x, 26, 21, matter)
        : cube(x, 26, 21, ['#5C6F79', '#3C4B53', '#28343A']),
    )
    .join(''),
});

/**
 * Levels count from the left: `activity(2, sun)` lights the first two cubes and leaves the third
 * grey. In the penalty picture all large parts share a middle near 105 74, and their offsets
 * follow from that: the bolt's box of 100 at scale 1.28 has its middle at 64, so it is moved by 41
 * and 9 to reach 105 73. The slash from 62 30 to 148 116 has the same middle. Whoever changes a
 * scale must change the offsets too.
 */
export const emblems: Drawings = {
  // It turns, and a round mask lies over it: the light comes from all sides, and the disc fills its box.
  'farming/farming.png': square(
    288,
    `<circle cx="50" cy="50" r="49.500" fill="${sun[2]}"/><circle cx="50" cy="50" r="47.500" fill="${sun[1]}"/>`,
    `<circle cx="50" cy="50" r="42" fill="${night[2]}"/>`,
    glow(50, 50, 42, '#FED504', 0.5),
    `<path d="${roundedHexagon(50, 50, 36, 4)}" fill="none" stroke="${sun[1]}" stroke-width="3"/>`,
    cube(50, 50, 25, sun),
  ),
  'farming/farming_portal_tripple.png': square(
    192,
    placed(25, 0, 0.5, portal(sea)),
    placed(0, 46, 0.5, portal(violet)),
    placed(50, 46, 0.5, portal(sun)),
  ),
  'farming/farming_portal.png': square(360, portal(violet)),
  'farming/farming_vortex.png': square(
    780,
    whirl(sea, 4),
    ...[
      [50, 14, 4.5],
      [80, 66, 3.5],
      [20, 66, 5.5],
    ].map(([x, y, radius]) => glow(x, y, radius * 2.2, '#FED504', 0.6) + cube(x, y, radius, sun)),
  ),
  'farming/farming_activity_empty.png': activity(0, steel),
  'farming/farming_activity_low.png': activity(1, ember),
  'farming/farming_activity_medium.png': activity(2, sun),
  'farming/farming_activity_max.png': activity(3, leaf),
  'farming/farming_boost_status.png': square(
    714,
    glow(50, 50, 50, '#27B8A8', 0.8),
    // The far half of the ring passes behind the bolt, the near half before it.
    turned(-14, 50, 50, stroke('M6 50a44 15 0 0 1 88 0', sea[2], 3)),
    raised(sun, bolt, 4),
    turned(-14, 50, 50, stroke('M94 50a44 15 0 0 1-88 0', sea[0], 3)),
    cube(8, 61, 7, sea),
    cube(92, 39.5, 6, violet),
    cube(78, 78, 4, sun),
  ),
  'farming/farming_penalty_status.png': {
    width: 630,
    height: 444,
    viewBox: '0 0 210 148',
    drawing: [
      placed(31, 0, 1.48, glow(50, 50, 50, '#EE4B3B', 0.8)),
      cube(30, 96, 13, steel),
      cube(180, 52, 11, steel),
      cube(172, 112, 7, ember),
      cube(44, 38, 7, ember),
      placed(41, 9, 1.28, raised(steel, bolt, 4)),
      `<circle cx="105" cy="74" r="62" fill="none" stroke="${ember[2]}" stroke-width="13"/>`,
      `<circle cx="105" cy="73" r="62" fill="none" stroke="${ember[1]}" stroke-width="11"/>`,
      stroke('M62 30l86 86', ember[1], 11),
    ].join(''),
  },
};
