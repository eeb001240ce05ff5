/*
 * Holds three drawings as SVG text, keyed by the file each becomes; `draw.ts` renders them and
 * writes them below `src/images`. The splash screen takes its ground, tile and mark size from the
 * launcher's values, so it follows when those change.
 */
import {markTile, roundedHexagon} from '../../src/icons/mark';
import type {Drawings} from './drawing';
import {startGround, startMark, startTile} from './launcher';

const ink = '#2F3C42';

/**
 * Units of the splash drawing; its file has three pixels for each, 1170 by 2532.
 */
const [WIDTH, HEIGHT] = [390, 844];

/** The mark's tile where the device showed it, among others that fade with their distance. */
function splash() {
  // Keeps the mark's share of the screen's height when that height becomes 844.
  const radius = (startMark.radius * HEIGHT) / startMark.screenHeight;
  const [middleX, middleY, step] = [WIDTH / 2, HEIGHT / 2, radius * 1.86];
  const tiles: string[] = [];
  for (let row = -3; row <= 3; row++) {
    for (let column = -2; column <= 2; column++) {
      // Odd rows shift by half a step. For rows -3 and -1 the remainder is -1, which counts as
      // true as well.
      const x = middleX + (column + (row % 2 ? 0.5 : 0)) * step;
      // 0.866 is the sine of 60 degrees: with the half step sideways, neighbours in the next row
      // are also one step away.
      const y = middleY + row * step * 0.866;
      // 0.08 in the middle, 0.04 at 200 units, nothing from 400 on, where the tile is dropped.
      const strength = 0.08 - Math.hypot(x - middleX, y - middleY) / 5000;
      // The middle place stays free for the mark itself.
      if ((row || column) && strength > 0) {
        tiles.push(
          `<path d="${roundedHexagon(x, y, radius)}" fill="#B4C5CE" fill-opacity="${strength.toFixed(3)}"/>`,
        );
      }
    }
  }
  return tiles.join('') + markTile(middleX, middleY, radius, startTile);
}

/**
 * Later shapes cover earlier ones, so the order matters: the pupils must follow the whites of the
 * eyes.
 */
const dog = [
  // Ears, head and the pale mask.
  '<path d="M52 112C40 62 48 30 62 24c16-6 42 18 54 40z" fill="#D9953F"/><path d="M61 92c-6-26-4-44 3-48 9-4 24 12 32 26z" fill="#8A5A2B"/>',
  '<path d="M188 112c12-50 4-82-10-88-16-6-42 18-54 40z" fill="#D9953F"/><path d="M179 92c6-26 4-44-3-48-9-4-24 12-32 26z" fill="#8A5A2B"/>',
  '<path d="M120 52c48 0 80 34 80 82 0 50-34 86-80 86s-80-36-80-86c0-48 32-82 80-82z" fill="#E5A850"/>',
  '<path d="M120 128c14-22 44-26 58-6 12 46-14 98-58 98s-70-52-58-98c14-20 44-16 58 6z" fill="#FBEFD9"/>',
  '<path d="M72 92c8-9 22-9 28-1M168 92c-8-9-22-9-28-1" stroke="#FBEFD9" stroke-width="9" stroke-linecap="round" fill="none"/>',
  // A sidelong look.
  '<ellipse cx="87" cy="117" rx="13" ry="12" fill="#fff"/><ellipse cx="153" cy="117" rx="13" ry="12" fill="#fff"/>',
  `<circle cx="93" cy="118" r="9" fill="${ink}"/><circle cx="159" cy="118" r="9" fill="${ink}"/><circle cx="96" cy="114" r="3" fill="#fff"/><circle cx="162" cy="114" r="3" fill="#fff"/>`,
  `<path d="M104 148c0-8 32-8 32 0s-10 15-16 15-16-7-16-15z" fill="${ink}"/>`,
  `<path d="M120 163v10m0 0c-6 13-24 13-30 3m30-3c6 13 24 13 30 3" stroke="${ink}" stroke-width="5" stroke-linecap="round" fill="none"/>`,
].join('');

export const appPictures: Drawings = {
  'qvEmblem.png': {width: 300, height: 300, viewBox: '0 0 100 100', drawing: markTile(50, 50, 49, ink)},
  'splash.png': {
    width: WIDTH * 3,
    height: HEIGHT * 3,
    viewBox: `0 0 ${WIDTH} ${HEIGHT}`,
    drawing: `<rect width="${WIDTH}" height="${HEIGHT}" fill="${startGround}"/>${splash()}`,
  },
  'doge.png': {width: 480, height: 480, viewBox: '0 0 240 240', drawing: dog},
};
