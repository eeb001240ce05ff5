import {cubeFaces, roundedHexagon} from '../../../src/icons/mark';

// The matter of the game's world: night, light, and cubes that glow in it. Names of gradients come from what they are
// made of, so that equal ones may stand in a drawing more than once.

export const sun = ['#FFF27A', '#FED504', '#E89B00'] as const;
export const sea = ['#9BF3E6', '#27B8A8', '#0E6B6A'] as const;
export const violet = ['#D9B8FF', '#8A5BE8', '#4A2AA0'] as const;
export const ember = ['#FFB39A', '#EE4B3B', '#98221F'] as const;
export const steel = ['#E4ECF0', '#9DB0B9', '#5C6F79'] as const;
export const leaf = ['#C2F59A', '#4CBF4A', '#1C7A3A'] as const;
/** From the light to the shaded side. */
export type Matter = readonly [light: string, body: string, shade: string];

const idOf = (...parts: (string | number)[]) => `g${parts.join('').replace(/[^\w]/g, '')}`;

/** A soft spot of light. */
export function glow(x: number, y: number, radius: number, color: string, strength = 0.5) {
  const id = idOf('glow', color, strength);
  return (
    `<radialGradient id="${id}"><stop stop-color="${color}" stop-opacity="${strength}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>` +
    `<circle cx="${x}" cy="${y}" r="${radius}" fill="url(#${id})"/>`
  );
}

/** Fills that run from the upper left to the lower right of each shape. */
export function filled([light, body, shade]: Matter, ...shapes: string[]) {
  const id = idOf('fill', light, body, shade);
  const gradient = `<linearGradient id="${id}" x2="1" y2="1"><stop stop-color="${light}"/><stop offset=".45" stop-color="${body}"/><stop offset="1" stop-color="${shade}"/></linearGradient>`;
  return gradient + shapes.map(shape => shape.replace('/>', ` fill="url(#${id})"/>`)).join('');
}

export const path = (d: string) => `<path d="${d}"/>`;
export const disc = (x: number, y: number, radius: number) => `<circle cx="${x}" cy="${y}" r="${radius}"/>`;
export const slab = (x: number, y: number, width: number, height: number, radius: number) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}"/>`;
export const turned = (angle: number, x: number, y: number, ...shapes: string[]) =>
  `<g transform="rotate(${angle} ${x} ${y})">${shapes.join('')}</g>`;

/** A line with round ends. */
export const stroke = (d: string, color: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

export function cube(x: number, y: number, radius: number, [light, body, shade]: Matter) {
  const {top, left, right} = cubeFaces(x, y, radius);
  return `<path d="${top}" fill="${light}"/><path d="${left}" fill="${body}"/><path d="${right}" fill="${shade}"/>`;
}

/** A round raised button with a sign of its own, in a box of 100. */
export const medallion = (matter: Matter, ...sign: string[]) =>
  [
    '<ellipse cx="50" cy="92" rx="32" ry="6" fill="#0B1216" fill-opacity=".35"/>',
    filled([matter[2], matter[2], '#10181C'], disc(50, 51, 43)),
    filled(matter, disc(50, 47, 42)),
    filled(['#43565F', '#2F3C42', '#1B2529'], disc(50, 47, 34)),
    '<path d="M20 38a32 32 0 0 1 60 0c-14-9-46-9-60 0z" fill="#fff" fill-opacity=".12"/>',
    ...sign,
  ].join('');

/** Stars and far tiles of a night sky, the same for the same name. */
export function sky(width: number, height: number, seed: number, count = 60) {
  let state = seed;
  const next = () => ((state = (state * 16807) % 2147483647) % 10000) / 10000;
  return Array.from({length: count}, () => {
    const [x, y, size] = [next() * width, next() * height, 0.5 + next() * 1.3];
    return `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${size.toFixed(1)}" fill="#fff" fill-opacity="${(0.15 + next() * 0.5).toFixed(2)}"/>`;
  }).join('');
}

/** Large faint tiles, one behind the other. */
export const tiles = (color: string, ...places: [x: number, y: number, radius: number][]) =>
  places
    .map(([x, y, radius]) => `<path d="${roundedHexagon(x, y, radius)}" fill="${color}" fill-opacity=".07"/>`)
    .join('');
