/*
 * Describes the backgrounds of the points game as data and turns each into one SVG drawing. An
 * entry gives `scene` its sky, lights, ground and cubes along with a seed, and `scene` stacks them
 * from back to front with the helpers of `parts` and `world`. All of this happens once, when the
 * module loads, and yields text only: pixels come later, from whoever renders the drawing. The
 * index merges the result into `gamePictures`.
 */
import type {Drawing, Drawings} from '../drawing';
import {cube, ember, glow, sea, steel, sun, violet, type Matter} from './parts';
import {land, orbit, stars, type Ground} from './world';

/**
 * Positions and radii count in the units of the scene's own box, 390 by 844 unless it is given
 * another, and not in pixels.
 */
type Scene = {
  /** The sky's colours, from top to bottom, evenly spread. */
  sky: string[];
  /**
   * Spread into `glow` as they stand, so their order must stay that of its parameters.
   */
  lights: [x: number, y: number, radius: number, color: string, strength: number][];
  /**
   * Its `top` is used twice: `land` gets it with the whole ground, and `stars` gets it next to the
   * width.
   */
  ground: Ground;
  /**
   * Spread into `orbit` in this order. A scene may leave them out, and then none are drawn.
   */
  rings?: [x: number, y: number, radius: number, color: string, strength: number][];
  /**
   * Each cube also gets a glow of three times its radius in the light colour of its matter: one of
   * radius 12 lies in a glow of 36.
   */
  cubes: [x: number, y: number, radius: number, matter: Matter][];
};

/**
 * The list is in painting order: stars lie over the sky but under lights, rings and land, and the
 * cubes come last, so that nothing covers them. Colours of the sky are spread by index: four of
 * them stand at 0, 1/3, 2/3 and 1. It needs at least two, since a single one would divide 0 by 0.
 * `scale` changes the pixels and not the layout: the default box becomes 780 by 1688, and one of
 * 358 by 200 at scale 3 becomes 1074 by 600.
 */
const scene = (
  {sky, lights, ground, rings = [], cubes}: Scene,
  seed: number,
  [width, height] = [390, 844],
  scale = 2,
): Drawing => ({
  width: width * scale,
  height: height * scale,
  viewBox: `0 0 ${width} ${height}`,
  drawing: [
    `<linearGradient id="sky" x2="0" y2="1">${sky.map((color, index) => `<stop offset="${index / (sky.length - 1)}" stop-color="${color}"/>`).join('')}</linearGradient>`,
    `<rect width="${width}" height="${height}" fill="url(#sky)"/>`,
    stars(width, ground.top, seed),
    ...lights.map(light => glow(...light)),
    ...rings.map(ring => orbit(...ring)),
    land(width, height, ground, seed),
    ...cubes.map(
      ([x, y, radius, matter]) => glow(x, y, radius * 3, matter[0], 0.4) + cube(x, y, radius, matter),
    ),
  ].join(''),
});

/**
 * `boost` and `boost_penalty` share their seed and all positions and differ in colours and
 * strengths, so move things in both to keep them alike. The two skies of seven colours end in
 * equal ones, which makes their lower part flat. In `onboarding` that starts at the fifth colour,
 * 4/6 of 844 or about 563, close to the ground's top at 560; in `registration` at the sixth, about
 * 703.
 */
export const backgrounds: Drawings = {
  'farming/backgrounds/main.png': scene(
    {
      sky: ['#121C22', '#1E2B3A', '#33306B', '#5A4AA8'],
      lights: [
        [195, 600, 330, '#8A5BE8', 0.6],
        [195, 640, 170, '#5FE0D0', 0.45],
      ],
      rings: [[195, 560, 190, '#9BF3E6', 0.25]],
      ground: {top: 650, colors: ['#16222A', '#5E8FA8'], light: [195, 640, 260]},
      cubes: [
        // Between the texts and cards that lie over it.
        [318, 128, 12, sun],
        [346, 440, 17, sea],
        [34, 450, 14, violet],
      ],
    },
    11,
  ),
  'farming/backgrounds/boost.png': scene(
    {
      sky: ['#0F1C21', '#12343A', '#176064', '#2AA093'],
      lights: [
        [290, 190, 230, '#27B8A8', 0.5],
        [195, 660, 300, '#9BF3E6', 0.3],
      ],
      rings: [[290, 190, 170, '#9BF3E6', 0.3]],
      ground: {top: 680, colors: ['#10242A', '#3FA79C'], light: [195, 670, 270]},
      cubes: [
        [42, 130, 12, sun],
        [44, 706, 15, sea],
      ],
    },
    23,
  ),
  'farming/backgrounds/boost_penalty.png': scene(
    {
      sky: ['#181517', '#2C1A1F', '#561F26', '#8E2E2B'],
      lights: [
        [290, 190, 230, '#C23A34', 0.4],
        [195, 660, 300, '#FF8A5B', 0.25],
      ],
      rings: [[290, 190, 170, '#FFB39A', 0.2]],
      ground: {top: 680, colors: ['#1E1518', '#A14A3E'], light: [195, 670, 270]},
      cubes: [
        [42, 130, 12, steel],
        [44, 706, 15, ember],
      ],
    },
    23,
  ),
  'farming/backgrounds/friends.png': scene(
    {
      sky: ['#161A2C', '#2A2450', '#4F3590', '#8A5BC8'],
      lights: [
        [100, 230, 230, '#8A5BE8', 0.5],
        [300, 640, 260, '#F08BD8', 0.4],
      ],
      ground: {top: 670, colors: ['#1B1A34', '#9A6BC8'], light: [300, 660, 300]},
      cubes: [
        // Below the cards, beside the menu.
        [58, 722, 17, sun],
        [94, 750, 9, violet],
        [284, 716, 11, sea],
      ],
    },
    41,
  ),
  'farming/backgrounds/missions.png': scene(
    {
      sky: ['#111B26', '#17304A', '#1F5578', '#3B93A8'],
      lights: [
        [300, 170, 240, '#3E8BE8', 0.45],
        [90, 650, 260, '#9BF3E6', 0.35],
      ],
      rings: [[300, 170, 120, '#B8DCFF', 0.25]],
      ground: {top: 670, colors: ['#12222E', '#4E9DB0'], light: [90, 660, 300]},
      cubes: [
        // Beside the title, and below the list.
        [232, 38, 12, sun],
        [52, 712, 15, sea],
      ],
    },
    53,
  ),
  // Dark lettering lies on the lower half of this page and the next: there, the day breaks.
  'farming/backgrounds/onboarding.png': scene(
    {
      sky: ['#141C2C', '#25285A', '#4A429C', '#7A62BE', '#F9DCC8', '#F9DCC8', '#F9DCC8'],
      lights: [
        [195, 250, 240, '#27B8A8', 0.5],
        [195, 560, 180, '#FFF4D0', 0.7],
      ],
      ground: {top: 560, colors: ['#C6BADF', '#FFF4E2'], light: [195, 600, 560]},
      cubes: [
        [50, 120, 14, sun],
        [344, 150, 18, violet],
        // Beside the vortex, above the cards.
        [26, 330, 13, sea],
        [364, 340, 10, sun],
      ],
    },
    61,
  ),
  'farming/backgrounds/registration.png': scene(
    {
      sky: ['#141A30', '#23285A', '#1F4568', '#1E6478', '#2E8790', '#F2F0DC', '#F2F0DC'],
      lights: [
        [195, 130, 220, '#8A5BE8', 0.45],
        [195, 650, 170, '#FFF4D0', 0.6],
      ],
      rings: [[195, 128, 130, '#9BF3E6', 0.35]],
      ground: {top: 650, colors: ['#8FBFC0', '#FFFBEA'], light: [195, 690, 560]},
      cubes: [
        [195, 128, 44, sun],
        [72, 176, 12, violet],
        [322, 82, 14, sea],
      ],
    },
    83,
  ),
  // It fills a dialog, with white and lime lettering on the left.
  'farming/backgrounds/bonus.png': scene(
    {
      sky: ['#1B1838', '#33246E', '#5B35A8', '#8A4FB8'],
      lights: [
        [270, 380, 230, '#FF9A5B', 0.45],
        [290, 370, 110, '#FFE28A', 0.6],
      ],
      ground: {top: 420, colors: ['#1F1A3E', '#D98A6B'], light: [280, 410, 230]},
      cubes: [
        [286, 356, 34, sun],
        [334, 388, 17, sun],
        [240, 396, 13, sun],
        [324, 120, 10, sea],
      ],
    },
    71,
    [358, 506],
  ),
  'farming/farming_bg.png': scene(
    {
      sky: ['#16242B', '#2A2A5E', '#5A47A8'],
      lights: [
        [286, 110, 150, '#27B8A8', 0.5],
        [286, 100, 90, '#FFE28A', 0.5],
      ],
      rings: [[286, 96, 74, '#9BF3E6', 0.4]],
      ground: {top: 176, colors: ['#16222A', '#5E8FA8'], light: [286, 170, 170]},
      cubes: [
        [286, 96, 38, sun],
        [232, 52, 10, sea],
        [336, 138, 12, violet],
      ],
    },
    97,
    [358, 200],
    3,
  ),
};
