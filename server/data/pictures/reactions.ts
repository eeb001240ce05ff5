/*
 * Holds the reaction icons as SVG text, put together from a few shared shapes, and renders one
 * when its code is first asked for. Faces and discs are both circles of radius 44 in a field of
 * 96, which leaves a margin of 4.
 */
import {draw, svg} from './draw';

/**
 * The features come after the circle, since later shapes cover earlier ones. The fixed gradient id
 * is no problem: every icon becomes a picture of its own.
 */
const face = (light: string, dark: string, features: string) =>
  `<defs><radialGradient id="f" cx=".4" cy=".3" r=".8"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></radialGradient></defs><circle cx="48" cy="48" r="44" fill="url(#f)"/>${features}`;
/**
 * Brows pass 5 to be thinner than mouths, which keep the 6.
 */
const line = (path: string, width = 6) =>
  `<path d="${path}" fill="none" stroke="#5A3410" stroke-width="${width}" stroke-linecap="round"/>`;
/**
 * Shared by wow and sad; angry draws its own, lower and darker, to make room for the slanted
 * brows.
 */
const eyes =
  '<ellipse cx="33" cy="42" rx="5.5" ry="7" fill="#5A3410"/><ellipse cx="63" cy="42" rx="5.5" ry="7" fill="#5A3410"/>';
const disc = (from: string, to: string, content: string) =>
  `<defs><linearGradient id="d" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><circle cx="48" cy="48" r="44" fill="url(#d)"/>${content}`;

const drawings: Record<string, string> = {
  like: disc(
    '#5AB0FF',
    '#1F6FEB',
    '<path d="M27 45h9v27h-9a3 3 0 0 1-3-3V48a3 3 0 0 1 3-3zM40 45l11-21c5 0 8 3.5 7 9l-1.5 8H68c4 0 7 3.5 6 7.5l-4 17c-.8 3.8-4 6.5-8 6.5H40z" fill="#fff"/>',
  ),
  love: disc(
    '#FF7A93',
    '#E0244E',
    '<path d="M48 73C33 62 23 53 23 41.5 23 33 29 27 36.5 27c4.8 0 9 2.5 11.5 6.5C50.5 29.5 54.7 27 59.5 27 67 27 73 33 73 41.5 73 53 63 62 48 73z" fill="#fff"/>',
  ),
  laugh: face(
    '#FFE27A',
    '#F7B32B',
    `${line('M25 43q8-9 16 0M55 43q8-9 16 0')}<path d="M24 54h48c0 14-10 23-24 23S24 68 24 54z" fill="#5A3410"/><path d="M34 71c3-5 8-7 14-7s11 2 14 7c-4 4-9 6-14 6s-10-2-14-6z" fill="#F0616D"/>`,
  ),
  wow: face(
    '#FFE27A',
    '#F7B32B',
    `${eyes}${line('M26 27q6-5 12-2M58 25q6-3 12 2', 5)}<ellipse cx="48" cy="67" rx="10" ry="13" fill="#5A3410"/>`,
  ),
  sad: face(
    '#FFE27A',
    '#F7B32B',
    `${eyes}${line('M25 30q7 0 12-5M59 25q5 5 12 5', 5)}${line('M34 70q14-13 28 0')}<path d="M68 52c6 8 8 11 8 15a8 8 0 0 1-16 0c0-4 2-7 8-15z" fill="#4FA8F5"/>`,
  ),
  angry: face(
    '#FF9A62',
    '#E2452B',
    `<ellipse cx="33" cy="48" rx="5" ry="6" fill="#5A2010"/><ellipse cx="63" cy="48" rx="5" ry="6" fill="#5A2010"/>${line('M22 34l18 8M74 34l-18 8')}${line('M34 71q14-11 28 0')}`,
  ),
};

/**
 * A code missing from the table, say "clap", gets the like, kept under the code that was asked
 * for.
 */
export const reactionPicture = (code: string) =>
  draw(`reaction ${code}`, () => svg(96, 96, drawings[code] ?? drawings.like));
