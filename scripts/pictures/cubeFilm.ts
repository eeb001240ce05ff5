/** Writes the film of the points game's cube, and its first picture as the still `cube`. */
import {mkdirSync, writeFileSync} from 'node:fs';
import sharp from 'sharp';
import type {Drawing} from './drawing';
import {withRenderer} from './render';

const SIDE = 600;
const FRAMES = 250;
/** The camera looks down on the cubes by this angle. */
const TILT = 0.5;

type Vector = [x: number, y: number, z: number];
type Body = {at: Vector; size: number; turn: number; color: [number, number, number]};

const axes: Vector[] = [
  [1, 0, 0],
  [0, 1, 0],
  [0, 0, 1],
];

/** Turns around the vertical axis. */
const turned = ([x, y, z]: Vector, angle: number): Vector => [
  x * Math.cos(angle) + z * Math.sin(angle),
  y,
  z * Math.cos(angle) - x * Math.sin(angle),
];
/** As the camera sees it: right, up, and towards the eye. */
const seen = ([x, y, z]: Vector): Vector => [
  x,
  y * Math.cos(TILT) - z * Math.sin(TILT),
  y * Math.sin(TILT) + z * Math.cos(TILT),
];
const onCanvas = (point: Vector) => {
  const [x, y, depth] = seen(point);
  const scale = 1600 / (1600 - depth);
  return `${(SIDE / 2 + x * scale).toFixed(1)} ${(SIDE / 2 - y * scale).toFixed(1)}`;
};

const light = [-0.35, 0.85, 0.4];

/** The sides of a cube that face the eye; the more they face the light, the brighter they are. */
function drawCube({at, size, turn, color}: Body) {
  const [right, up, front] = axes.map(axis => turned(axis, turn));
  const sides: [Vector, Vector, Vector][] = [
    [right, up, front],
    [up, front, right],
    [front, right, up],
  ];
  return sides
    .flatMap(([normal, a, b]) => [1, -1].map(sign => [normal.map(part => part * sign) as Vector, a, b]))
    .filter(([normal]) => seen(normal)[2] > 0.02)
    .map(([normal, a, b]) => {
      const corners = [
        [1, 1],
        [1, -1],
        [-1, -1],
        [-1, 1],
      ].map(([i, j]) =>
        onCanvas(at.map((part, k) => part + (size / 2) * (normal[k] + a[k] * i + b[k] * j)) as Vector),
      );
      const shine =
        0.62 +
        0.42 *
          Math.max(
            0,
            normal.reduce((sum, part, k) => sum + part * light[k], 0),
          );
      const tone = color.map(part => Math.min(255, Math.round(part * shine))).join(',');
      return `<path d="M${corners.join('L')}z" fill="rgb(${tone})" stroke="rgb(${tone})" stroke-linejoin="round" stroke-width="${size / 16}"/>`;
    })
    .join('');
}

const gold: Body['color'] = [255, 214, 20];
const others: Body['color'][] = [
  [60, 214, 196],
  [160, 110, 240],
  [255, 190, 30],
];

/** The picture of a moment, from 0 to 1; everything is back in its place at the end. */
export function moment(time: number): Drawing {
  const circle = 2 * Math.PI * time;
  const around = Array.from({length: 9}, (_, index): Body => {
    const way = circle + (index * 2 * Math.PI) / 9;
    const reach = 205 + 22 * Math.sin(index * 2.3);
    const height = 46 * Math.sin(way * 2 + index) + (index % 3) * 34 - 34;
    return {
      at: [reach * Math.cos(way), height, reach * Math.sin(way)],
      size: 22 + (index % 3) * 9,
      turn: -circle * (1 + (index % 2)) + index,
      color: others[index % 3],
    };
  });
  const middle: Body = {at: [0, 14 * Math.sin(circle * 2), 0], size: 190, turn: circle + 0.6, color: gold};
  const bodies = [middle, ...around].sort((a, b) => seen(a.at)[2] - seen(b.at)[2]);
  return {width: SIDE, height: SIDE, drawing: bodies.map(drawCube).join('')};
}

void withRenderer(async render => {
  const assets = [];
  for (let frame = 0; frame < FRAMES; frame++) {
    const picture = await sharp(await render(moment(frame / FRAMES)))
      .webp({quality: 30, alphaQuality: 60, effort: 6})
      .toBuffer();
    if (!frame) writeFileSync('src/images/farming/cube.webp', picture);
    const p = `data:image/webp;base64,${picture.toString('base64')}`;
    assets.push({id: String(frame + 1), w: SIDE, h: SIDE, u: '', p, e: 1});
  }
  const still = (k: number | number[]) => ({a: 0, k});
  const ks = {
    o: still(100),
    r: still(0),
    p: still([300, 300, 0]),
    a: still([300, 300, 0]),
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
