import {mark, markTile, roundedHexagon, roundedRing} from '../../src/icons/mark';
import type {Drawing, Drawings} from './drawing';

// What the device itself shows of the app: on its home screen, while the app starts, and beside its notifications.

/** The ground and the tile that the app starts on, in both themes. */
export const [startGround, startTile] = ['#2F3C42', '#3B4A51'];

/** The radius of the tile while the app starts, in points on a screen of this height. */
export const startMark = {radius: 80, screenHeight: 864};

/** An icon on the grid of Android: launchers show its middle 72 of 108, in a shape of their own. */
const adaptive = (side: number, drawing: string): Drawing => ({
  width: side,
  height: side,
  viewBox: '0 0 108 108',
  drawing,
});

const ground = [
  '<linearGradient id="ground" x2="0" y2="1"><stop offset=".15" stop-color="#37464D"/><stop offset=".85" stop-color="#222C31"/></linearGradient>',
  '<rect width="108" height="108" fill="url(#ground)"/>',
].join('');

const emblem = [
  `<linearGradient id="tile" x2="0" y2="1"><stop stop-color="#4A5C64"/><stop offset="1" stop-color="${startGround}"/></linearGradient>`,
  `<path d="${roundedHexagon(54, 54, 34)}" fill="url(#tile)"/>`,
  mark(54, 54, 24.5),
].join('');

/** The mark in one colour, which the device replaces by its own. */
const outline = (radius: number) =>
  `<path d="${roundedRing(54, 54, radius)}${roundedHexagon(54, 54, radius * 0.4)}" fill="#fff"/>`;

export const launcherPictures: Drawings = {
  'launcher/icon.png': {...adaptive(1024, ground + emblem), viewBox: '18 18 72 72'},
  'launcher/adaptive_background.png': adaptive(1024, ground),
  'launcher/adaptive_foreground.png': adaptive(1024, emblem),
  'launcher/adaptive_monochrome.png': adaptive(1024, outline(26)),
  'launcher/notification.png': adaptive(96, outline(52)),
  'launcher/splash.png': {
    width: 640,
    height: 640,
    viewBox: '0 0 160 160',
    drawing: markTile(80, 80, startMark.radius, startTile),
  },
};
