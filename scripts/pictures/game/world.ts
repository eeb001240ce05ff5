import {stroke, white} from './parts';

// The ground and the sky of the game's world.

/** Numbers from 0 to 1, the same row for the same seed. */
export function chances(seed: number) {
  let state = seed;
  return () => (state = (state * 16807) % 2147483647) / 2147483647;
}

const channels = (color: string) => [1, 3, 5].map(at => parseInt(color.slice(at, at + 2), 16));

/** The colour that lies between two others, by a part from 0 to 1. */
function between(from: string, to: string, part: number) {
  const [start, end] = [channels(from), channels(to)];
  const near = Math.min(1, Math.max(0, part));
  return `rgb(${start.map((channel, index) => Math.round(channel + (end[index] - channel) * near)).join()})`;
}

export type Ground = {
  /** Where its furthest row lies. */
  top: number;
  /** Its colours in the dark and in the light. */
  colors: [dark: string, lit: string];
  /** Where the light falls, and how far it reaches. */
  light: [x: number, y: number, reach: number];
};

/** Land of six-sided columns, seen from above, with a valley in its middle. */
export function land(
  width: number,
  height: number,
  {top, colors: [dark, lit], light: [lightX, lightY, reach]}: Ground,
  seed: number,
) {
  const size = 28;
  const half = size * 0.866;
  const next = chances(seed);
  const columns: string[] = [];
  for (let row = 0; top + (row * size) / 2 < height + size * 4; row++) {
    for (let x = row % 2 ? -half : 0; x < width + half; x += 2 * half) {
      const side = Math.abs(x / width - 0.5) * 2;
      const y = top + (row * size) / 2 - size * (side ** 2 * 2.2 + next() * 0.7);
      const brightness = 1 - Math.hypot(x - lightX, (y - lightY) * 1.3) / reach + next() * 0.1;
      const tone = (part: number) => between(dark, lit, Math.max(0, brightness) * part + 0.04);
      const wall = (end: number) =>
        `M${x} ${y.toFixed(1)}l${end.toFixed(1)} ${-size / 2}v${size * 5}l${(-end).toFixed(1)} ${size / 2}z`;
      const cap = `M${x.toFixed(1)} ${y.toFixed(1)}l${half.toFixed(1)} ${-size / 2} ${(-half).toFixed(1)} ${-size / 2} ${(-half).toFixed(1)} ${size / 2}z`;
      columns.push(
        `<path d="${wall(-half)}" fill="${tone(0.55)}"/><path d="${wall(half)}" fill="${tone(0.28)}"/><path d="${cap}" fill="${tone(1)}"/>`,
      );
    }
  }
  return columns.join('');
}

/** Stars, fewer towards the ground. */
export function stars(width: number, height: number, seed: number, count = 70) {
  const next = chances(seed);
  return Array.from({length: count}, () => {
    const [x, y, size, strength] = [next() * width, next() ** 1.5 * height, next(), next()];
    return `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${(0.4 + size).toFixed(1)}" fill="${white}" fill-opacity="${(0.15 + strength * 0.55).toFixed(2)}"/>`;
  }).join('');
}

/** A wide ring of light, seen from the side. */
export const orbit = (x: number, y: number, radius: number, color: string, strength: number) =>
  [1, 0.93]
    .map((part, index) =>
      stroke(
        `M${x - radius * part} ${y}a${radius * part} ${radius * part * 0.3} 0 1 0 ${2 * radius * part} 0a${radius * part} ${radius * part * 0.3} 0 1 0 ${-2 * radius * part} 0`,
        color,
        index ? 0.6 : 1.6,
        `stroke-opacity="${strength}" transform="rotate(-14 ${x} ${y})"`,
      ),
    )
    .join('');
