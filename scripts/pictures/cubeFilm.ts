/** Writes the film of the points game's cube, and its first picture as the still `cube`. */
import {mkdirSync, writeFileSync} from 'node:fs';
import sharp from 'sharp';
import {cubeAt, SIDE} from './cube';
import {withRenderer} from './render';

const FRAMES = 250;

void withRenderer(async render => {
  const assets = [];
  for (let frame = 0; frame < FRAMES; frame++) {
    const picture = await sharp(await render(cubeAt(frame / FRAMES)))
      .webp({quality: 50, alphaQuality: 40, effort: 6})
      .toBuffer();
    if (!frame) writeFileSync('src/images/farming/cube.webp', picture);
    const p = `data:image/webp;base64,${picture.toString('base64')}`;
    assets.push({id: String(frame + 1), w: SIDE, h: SIDE, u: '', p, e: 1});
  }
  const still = (k: number | number[]) => ({a: 0, k});
  const ks = {
    o: still(100),
    r: still(0),
    p: still([SIDE / 2, SIDE / 2, 0]),
    a: still([SIDE / 2, SIDE / 2, 0]),
    s: still([100, 100, 100]),
  };
  const layers = assets.map(({id}, frame) => ({
    ddd: 0,
    ind: frame + 1,
    ty: 2,
    nm: id,
    refId: id,
    sr: 1,
    ks,
    ao: 0,
    ip: frame,
    op: frame + 1,
    st: 0,
    bm: 0,
  }));
  const film = {
    v: '5.5.2',
    fr: 20,
    ip: 0,
    op: FRAMES,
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
