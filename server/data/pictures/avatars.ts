/*
 * Draws portraits from simple shapes, with colours, hair and extras chosen by a generator named
 * after the person, and a fixed silhouette for people without a picture. Both go through draw,
 * which renders a key once and then hands out the same promise. The portrait's key holds the seed
 * because the draws depend on it; the silhouette has no draws and needs none.
 */
import type {World} from '../../world';
import {pick} from '../chance';
import {draw, svg} from './draw';
import {palettes} from './palettes';

const skins = ['#FBD9BE', '#F1C09A', '#D99E73', '#B57A4F', '#8A5636', '#5F3A26'];
const hairColors = ['#2B1D16', '#5B3A21', '#A5692F', '#E0B25A', '#D9D4CE', '#B5432B', '#37314F'];

// Hair behind the head, then over it; drawn round a head of 30 by 36 at 80, 74.
const styles: [behind: string, over: string][] = [
  ['', 'M48 70c-2-30 14-42 34-42s34 14 30 42c-4-12-10-18-18-21-14 5-30 4-38 2-4 5-7 11-8 19z'],
  [
    'M44 72c0-32 16-46 36-46s36 14 36 46v46H44z',
    'M49 72c0-26 14-38 32-38 17 0 30 12 30 36-10-4-20-10-26-20-8 12-20 19-36 22z',
  ],
  ['M52 40a16 16 0 1 1 56 0z', 'M48 68c0-26 14-36 32-36s32 10 32 36c-6-12-16-18-32-18s-26 6-32 18z'],
  ['', 'M50 60c2-18 14-28 30-28s28 10 30 28c-6-6-12-9-30-9s-24 3-30 9z'],
  [
    'M42 76c-4-36 14-50 38-50s42 14 38 50c2 14-2 22-8 26H50c-6-4-10-12-8-26z',
    'M48 74c2-8 0-20 10-28 14-8 36-8 46 2 8 8 6 18 8 26-6-8-8-14-12-18-12 4-32 4-40-2-6 4-10 12-12 20z',
  ],
  ['', ''],
];

/** Stands for everybody without a picture. */
export const silhouette = () =>
  draw('silhouette', () =>
    svg(
      160,
      160,
      '<rect width="160" height="160" fill="#C9D1E0"/><circle cx="80" cy="66" r="30" fill="#F4F6FA"/><path d="M22 160c2-36 26-54 58-54s56 18 58 54z" fill="#F4F6FA"/>',
    ),
  );

/** A portrait; the same name always gives the same face. */
export const avatar = (world: World, name: string) =>
  draw(`avatar ${world.seed} ${name}`, () => {
    // The order of the picks below is part of the face: moving one, or adding one before the
    // others, gives people new faces.
    const random = world.random(`avatar ${name}`);
    const {sky, near} = pick(random, palettes);
    // The shirt takes its own palette, independent of the background's, so the two may clash or
    // match.
    const [skin, hair, shirt] = [
      pick(random, skins),
      pick(random, hairColors),
      pick(random, palettes).sky[1],
    ];
    // One part is painted before the neck and face, the other after them, which lets long hair
    // fall behind the head. The last style has neither and leaves the head bald.
    const [behind, over] = pick(random, styles);
    const glasses = random() < 0.3;
    // A beard takes the hair colour, and the mouth on it turns to the skin colour, or it would
    // hardly show; its curve also gets flatter, 5 instead of 9.
    const beard = random() < 0.2;
    return svg(
      160,
      160,
      `<defs><linearGradient id="b" x2="0" y2="1"><stop stop-color="${sky[1]}"/><stop offset="1" stop-color="${sky[2]}"/></linearGradient></defs><rect width="160" height="160" fill="url(#b)"/><path d="${behind}" fill="${hair}"/><path d="M66 96h28v26H66z" fill="${skin}"/><path d="M66 104q14 12 28 0v6q-14 12-28 0z" opacity=".15"/><path d="M24 168c0-34 22-50 44-52 6 8 18 8 24 0 22 2 44 18 44 52z" fill="${shirt}"/><ellipse cx="80" cy="74" rx="30" ry="36" fill="${skin}"/>${beard ? `<path d="M50 78c2 24 14 35 30 35s28-11 30-35c-6 10-14 12-30 12s-24-2-30-12z" fill="${hair}"/>` : ''}<path d="${over}" fill="${hair}"/><circle cx="68" cy="74" r="3.6" fill="${near}"/><circle cx="92" cy="74" r="3.6" fill="${near}"/>${glasses ? `<g fill="none" stroke="${near}" stroke-width="2.6"><circle cx="67" cy="74" r="10"/><circle cx="93" cy="74" r="10"/><path d="M77 73h6"/></g>` : ''}<path d="M70 92q10 ${beard ? 5 : 9} 20 0" fill="none" stroke="${beard ? skin : '#8A3B32'}" stroke-width="3.2" stroke-linecap="round"/>`,
    );
  });
