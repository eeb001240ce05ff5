import {cubeFaces, roundedHexagon} from '../../../src/icons/mark';

// The matter of the game's world: night, light, and cubes that glow in it. Names of gradients come from what they are
// made of, so that equal ones may stand in a drawing more than once.

export const sun = ['#FFF27A', '#FED504', '#E89B00'] as const;
export const sea = ['#9BF3E6', '#27B8A8', '#0E6B6A'] as const;
export const violet = ['#D9B8FF', '#8A5BE8', '#4A2AA0'] as const;
export const ember = ['#FFB39A', '#EE4B3B', '#98221F'] as const;
export const steel = ['#E4ECF0', '#9DB0B9', '#5C6F79'] as const;
export const leaf = ['#C2F59A', '#4CBF4A', '#1C7A3A'] as const;
export const night = ['#43565F', '#2F3C42', '#1B2529'] as const;
/** From the light to the shaded side. */
export type Matter = readonly [light: string, body: string, shade: string];

export const white = '#FFFFFF';

const idOf = (...parts: (string | number)[]) => `g${parts.join('_').replace(/[^\w]/g, '')}`;

// Light fades along a bell curve: along a straight line, the eye sees a disc with an edge.
const fading = [1, 0.86, 0.56, 0.28, 0.09, 0];

/** A soft spot of light. */
export function glow(x: number, y: number, radius: number, color: string, strength = 0.5) {
  const id = idOf('glow', color, strength);
  const stops = fading.map(
    (part, index) =>
      `<stop offset="${index / 5}" stop-color="${color}" stop-opacity="${(strength * part).toFixed(3)}"/>`,
  );
  return (
    `<radialGradient id="${id}">${stops.join('')}</radialGradient>` +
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
export const placed = (x: number, y: number, scale: number, ...shapes: string[]) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${shapes.join('')}</g>`;

/** A line with round ends. */
export const stroke = (d: string, color: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

export const check = (x: number, y: number, size: number, width: number, color = white) =>
  stroke(`M${x - size} ${y}l${size * 0.7} ${size * 0.7} ${size * 1.3} ${-size * 1.4}`, color, width);

/** A cube whose near edges catch the light. */
export function cube(x: number, y: number, radius: number, [light, body, shade]: Matter) {
  const {top, left, right} = cubeFaces(x, y, radius);
  const [across, up] = [radius * 0.866, radius / 2];
  return [
    `<path d="${top}" fill="${light}"/><path d="${left}" fill="${body}"/><path d="${right}" fill="${shade}"/>`,
    stroke(
      `M${x - across} ${y - up}L${x} ${y}l${across} ${-up}M${x} ${y}v${radius}`,
      white,
      radius / 16,
      'stroke-opacity=".55"',
    ),
  ].join('');
}

/** A flat shape with a side of this depth below it. */
export function raised([light, body, shade]: Matter, d: string, depth: number) {
  // Layers so thin that slanting edges don't show them as teeth.
  const layers = Array.from({length: depth * 10}, (_, layer) => depth - layer / 10);
  const side = layers.map(y => `<path d="${d}" fill="${shade}" transform="translate(0 ${y})"/>`);
  return side.join('') + filled([light, body, body], path(d));
}

/** A round raised button with a sign of its own, in a box of 100. */
export const medallion = (matter: Matter, ...sign: string[]) =>
  [
    '<ellipse cx="50" cy="93" rx="32" ry="5" fill="#0B1216" fill-opacity=".35"/>',
    filled([matter[2], matter[2], '#10181C'], disc(50, 52, 44)),
    filled(matter, disc(50, 47, 44)),
    filled([night[2], night[1], night[0]], disc(50, 47, 36)),
    filled(night, disc(50, 48, 35)),
    '<path d="M19 38a32 32 0 0 1 62 0c-14-9-48-9-62 0z" fill="#fff" fill-opacity=".12"/>',
    ...sign,
  ].join('');

/** A six-sided stone with a sign of its own, in a box of 100. */
export const gem = (matter: Matter, ...sign: string[]) =>
  [
    glow(50, 50, 50, matter[1], 0.55),
    `<path d="${roundedHexagon(50, 53, 42)}" fill="${matter[2]}"/>`,
    filled(matter, path(roundedHexagon(50, 49, 42))),
    filled([matter[1], matter[1], matter[2]], path(roundedHexagon(50, 49, 35))),
    `<path d="${roundedHexagon(50, 49, 35)}" fill="none" stroke="#fff" stroke-opacity=".3"/>`,
    ...sign,
  ].join('');
