import type {Drawings} from '../drawing';
import {cube, ember, glow, sea, sky, steel, sun, tiles, violet, type Matter} from './parts';

type Cube = [x: number, y: number, radius: number, matter: Matter];
type Scene = {
  /** The sky from top to bottom. */
  night: [string, string];
  lights: [x: number, y: number, radius: number, color: string, strength: number][];
  cubes: Cube[];
};

const [width, height] = [390, 844];

function scene({night: [top, bottom], lights, cubes}: Scene, seed: number) {
  return [
    `<linearGradient id="night" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`,
    `<rect width="${width}" height="${height}" fill="url(#night)"/>`,
    ...lights.map(light => glow(...light)),
    tiles('#B4C5CE', [40, 700, 180], [350, 620, 130], [330, 130, 110], [80, 260, 90]),
    sky(width, height, seed),
    ...cubes.map(
      ([x, y, radius, matter]) => glow(x, y, radius * 2.6, matter[1], 0.3) + cube(x, y, radius, matter),
    ),
  ].join('');
}

const page = (description: Scene, seed: number) => ({
  width: 780,
  height: 1688,
  viewBox: `0 0 ${width} ${height}`,
  drawing: scene(description, seed),
});

export const backgrounds: Drawings = {
  'farming/backgrounds/main.png': page(
    {
      night: ['#16242B', '#2B2150'],
      lights: [
        [195, 330, 300, '#8A5BE8', 0.55],
        [195, 620, 220, '#27B8A8', 0.35],
      ],
      cubes: [
        [52, 180, 14, sun],
        [342, 250, 20, sea],
        [330, 742, 26, sun],
        [48, 640, 18, violet],
      ],
    },
    11,
  ),
  'farming/backgrounds/boost.png': page(
    {
      night: ['#10282C', '#123C46'],
      lights: [
        [195, 250, 300, '#27B8A8', 0.6],
        [340, 720, 200, '#FED504', 0.25],
      ],
      cubes: [
        [330, 130, 18, sun],
        [46, 330, 14, sea],
        [56, 770, 24, sea],
      ],
    },
    23,
  ),
  'farming/backgrounds/boost_penalty.png': page(
    {
      night: ['#2A1719', '#3C1420'],
      lights: [
        [195, 250, 300, '#EE4B3B', 0.5],
        [40, 720, 200, '#8A5BE8', 0.25],
      ],
      cubes: [
        [330, 130, 18, ember],
        [46, 330, 14, steel],
        [340, 770, 24, ember],
      ],
    },
    37,
  ),
  'farming/backgrounds/friends.png': page(
    {
      night: ['#1A1D3C', '#3A2168'],
      lights: [
        [110, 220, 240, '#8A5BE8', 0.6],
        [320, 560, 240, '#E05BC8', 0.35],
      ],
      cubes: [
        [318, 160, 20, sun],
        [350, 196, 13, sea],
        [46, 720, 22, violet],
        [84, 748, 14, sun],
      ],
    },
    41,
  ),
  'farming/backgrounds/missions.png': page(
    {
      night: ['#14222E', '#173A5C'],
      lights: [
        [290, 200, 260, '#3E8BE8', 0.55],
        [70, 640, 230, '#27B8A8', 0.35],
      ],
      cubes: [
        [50, 150, 16, sun],
        [338, 690, 24, sea],
      ],
    },
    53,
  ),
  'farming/backgrounds/onboarding.png': page(
    {
      night: ['#121B2C', '#3A1F66'],
      lights: [
        [195, 250, 290, '#27B8A8', 0.5],
        [195, 270, 190, '#FED504', 0.35],
        [195, 760, 260, '#8A5BE8', 0.5],
      ],
      cubes: [
        [54, 120, 16, sun],
        [340, 160, 22, violet],
        [350, 470, 13, sun],
        [44, 520, 20, sea],
      ],
    },
    61,
  ),
  'farming/backgrounds/bonus.png': page(
    {
      night: ['#2A2250', '#6A3A12'],
      lights: [
        [195, 380, 320, '#FED504', 0.55],
        [195, 380, 160, '#FFF27A', 0.4],
      ],
      cubes: [
        [60, 170, 22, sun],
        [330, 210, 16, sun],
        [50, 640, 16, violet],
        [336, 680, 26, sun],
      ],
    },
    71,
  ),
  'farming/backgrounds/registration.png': page(
    {
      night: ['#16242B', '#1D4A46'],
      lights: [
        [195, 300, 300, '#FED504', 0.35],
        [195, 620, 260, '#27B8A8', 0.5],
      ],
      cubes: [
        [56, 210, 20, sun],
        [336, 150, 26, sun],
        [344, 560, 16, sea],
        [50, 600, 14, sun],
      ],
    },
    83,
  ),
  'farming/farming_bg.png': {
    width: 1074,
    height: 540,
    viewBox: '0 0 358 180',
    drawing: [
      '<linearGradient id="night"><stop stop-color="#16242B"/><stop offset="1" stop-color="#46288A"/></linearGradient>',
      '<rect width="358" height="180" fill="url(#night)"/>',
      glow(300, 80, 150, '#27B8A8', 0.5),
      tiles('#B4C5CE', [300, 90, 80], [230, 170, 70]),
      sky(358, 180, 97, 30),
      glow(300, 92, 90, '#FED504', 0.4),
      cube(300, 92, 40, sun),
      cube(246, 44, 12, sea),
      cube(340, 158, 14, violet),
    ].join(''),
  },
};
