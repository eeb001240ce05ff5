/** Writes the film of the points game's cube, and its first picture as the still `cube`. */
import {mkdirSync, writeFileSync} from 'node:fs';
import sharp from 'sharp';
import {cubeAt, SIDE} from './cube';
import type {Drawing} from './drawing';
import {fixed, picture} from './lottie';
import {withRenderer, type Render} from './render';

/** The film's length in frames, and how many of them a quarter turn takes: only those need pictures. */
const [LENGTH, QUARTER] = [250, 50];
/** Twice the size that it is shown at. Players may keep all pictures decoded, which takes 30 MB. */
const PICTURE = 384;

const webp = async (render: Render, drawing: Drawing) =>
  sharp(await render(drawing))
    .webp({quality: 75, alphaQuality: 60, effort: 6})
    .toBuffer();

const scale = (SIDE / PICTURE) * 100;
const place = {
  o: fixed(100, 11),
  r: fixed(0, 10),
  p: fixed([SIDE / 2, SIDE / 2, 0], 2),
  a: fixed([PICTURE / 2, PICTURE / 2, 0], 1),
  s: fixed([scale, scale, 100], 6),
};

void withRenderer(async render => {
  writeFileSync('src/images/farming/cube.webp', await webp(render, cubeAt(0)));
  const assets = [];
  for (let frame = 0; frame < QUARTER; frame++) {
    const drawing = {...cubeAt(frame / QUARTER), width: PICTURE, height: PICTURE};
    const p = `data:image/webp;base64,${(await webp(render, drawing)).toString('base64')}`;
    assets.push({id: String(frame + 1), w: PICTURE, h: PICTURE, u: '', p, e: 1});
  }
  const layers = Array.from({length: LENGTH}, (_, frame) => {
    const id = String((frame % QUARTER) + 1);
    return picture(frame + 1, id, id, [frame, frame + 1], place);
  });
  const film = {
    v: '5.5.2',
    fr: 20,
    ip: 0,
    op: LENGTH,
    w: SIDE,
    h: SIDE,
    nm: 'lfvideo2lottie',
    ddd: 0,
    assets,
    layers,
    markers: [],
  };
  mkdirSync('src/images/animations', {recursive: true});
  writeFileSync('src/images/animations/farmingCubeAnimation.json', JSON.stringify(film));
});
