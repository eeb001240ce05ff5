/** Writes the animation of the first start: the mark assembles itself, then moves up to leave room for the terms. */
import {mkdirSync, writeFileSync} from 'node:fs';
import svgpath from 'svgpath';
import {letters} from '../../src/icons/glyphs/brand';
import {markCube, markRing, roundedHexagon} from '../../src/icons/mark';
import type {Drawing} from './drawing';
import {withRenderer} from './render';

type Handle = [x: number, y: number];
const smooth: [Handle, Handle] = [
  [0.333, 0],
  [0.667, 1],
];
const fixed = (value: number | number[], ix: number) => ({a: 0, k: value, ix});

/** From one value to another between two frames; the handles bend the curve of the way. */
function moving(
  [start, from]: [number, number[]],
  [end, to]: [number, number[]],
  ix: number,
  [out, into] = smooth,
) {
  const perAxis = (value: number) => (ix === 6 ? [value, value, value] : [value]);
  const handle = ([x, y]: Handle) => ({x: perAxis(x), y: perAxis(y)});
  return {
    a: 1,
    k: [
      {i: handle(into), o: handle(out), t: start, s: from},
      {t: end, s: to},
    ],
    ix,
  };
}

const picture = (ind: number, nm: string, refId: string, [ip, op]: [number, number], ks: object) => ({
  ddd: 0,
  ind,
  ty: 2,
  nm,
  cl: 'png',
  refId,
  sr: 1,
  ks,
  ao: 0,
  ip,
  op,
  st: op - 300,
  bm: 0,
});

const centre = fixed([316.5, 350, 0], 2);
const assembly = [
  picture(1, 'ICON-LOGO-CUBEMINI.png', 'image_0', [0, 300], {
    o: moving([10, [0]], [45, [100]], 11, [
      [0.868, 0.002],
      [0.983, 0.918],
    ]),
    r: moving([0, [0]], [90, [360]], 10, [
      [0.836, 0],
      [0.835, 1],
    ]),
    p: centre,
    a: fixed([78, 90, 0], 1),
    s: fixed([50, 50, 100], 6),
  }),
  picture(2, 'ICON-LOGOMINI.png', 'image_1', [80, 380], {
    o: moving([85, [0]], [105, [100]], 11, [
      [1, 0],
      [0.97, 0.943],
    ]),
    r: moving([80, [-30]], [125, [0]], 10),
    p: centre,
    a: fixed([194, 219.5, 0], 1),
    s: fixed([50, 50, 100], 6),
  }),
  picture(3, 'BG-LOGOMINI.png', 'image_2', [0, 300], {
    o: moving([135, [0]], [150, [100]], 11),
    r: fixed(0, 10),
    p: centre,
    a: fixed([226.5, 250.5, 0], 1),
    s: moving([135, [20, 20, 100]], [150, [50, 50, 100]], 6),
  }),
];

/** A closed outline as the format wants it: corners, and the handles of its curves from each of them. */
function outline(path: string, x: number, y: number) {
  const shapes: {v: number[][]; i: number[][]; o: number[][]; c: boolean}[] = [];
  svgpath(path)
    .abs()
    .unshort()
    .unarc()
    .translate(x, y)
    .iterate((segment, _, currentX, currentY) => {
      const [command, ...numbers] = segment as [string, ...number[]];
      const shape = shapes.at(-1);
      const add = (corner: number[]) => {
        shape!.v.push(corner);
        shape!.i.push([0, 0]);
        shape!.o.push([0, 0]);
      };
      if (command === 'M') shapes.push({v: [numbers], i: [[0, 0]], o: [[0, 0]], c: true});
      if (command === 'L') add(numbers);
      if (command === 'H') add([numbers[0], currentY]);
      if (command === 'V') add([currentX, numbers[0]]);
      if (command === 'C') {
        const [x1, y1, x2, y2, toX, toY] = numbers;
        shape!.o[shape!.o.length - 1] = [x1 - currentX, y1 - currentY];
        add([toX, toY]);
        shape!.i[shape!.i.length - 1] = [x2 - toX, y2 - toY];
      }
    });
  return shapes;
}

/** The letters' left edges and widths. */
const places = [
  [0, 12.4],
  [14.2, 10.6],
  [26.6, 12],
  [41, 10],
  [51.4, 12.8],
  [66.4, 2.7],
  [72.2, 10.6],
];
/** The name in widely spaced letters around its centre. */
const spacing = (243.4 - places.reduce((sum, [, width]) => sum + width, 0)) / (places.length - 1);
let edge = -121.7;
const name = letters.flatMap((letter, index) => {
  const [left, width] = places[index];
  const x = edge - left;
  edge += width + spacing;
  return outline(letter, x, -6);
});

const nameGroup = {
  ty: 'gr',
  it: [
    ...name.map((shape, index) => ({
      ind: index,
      ty: 'sh',
      ix: index + 1,
      ks: fixed(shape as never, 2),
      hd: false,
    })),
    {ty: 'fl', c: fixed([0.541, 0.604, 0.631, 1], 4), o: fixed(100, 5), r: 2, bm: 0, hd: false},
    {
      ty: 'tr',
      p: fixed([121.721, 5.74], 2),
      a: fixed([0, 0], 1),
      s: fixed([100, 100], 3),
      r: fixed(0, 6),
      o: fixed(100, 7),
      sk: fixed(0, 4),
      sa: fixed(0, 5),
      nm: 'Transform',
    },
  ],
  nm: 'Группа 1',
  np: 44,
  cix: 2,
  bm: 0,
  ix: 1,
  mn: 'ADBE Vector Group',
  hd: false,
};

const rise = 84;
const risingFrom = (x: number, y: number) => moving([210, [x, y, 0]], [255, [x, y - rise, 0]], 2);
const still = {r: fixed(0, 10), s: fixed([100, 100, 100], 6)};

const layers = [
  {
    ddd: 0,
    ind: 1,
    ty: 4,
    nm: 'NAME',
    sr: 1,
    ao: 0,
    shapes: [nameGroup],
    ip: 180,
    op: 300,
    st: -322,
    bm: 0,
    ks: {
      ...still,
      o: moving([180, [0]], [210, [100]], 11),
      p: risingFrom(180, 504),
      a: fixed([121.721, 5.74, 0], 1),
    },
  },
  {
    ddd: 0,
    ind: 2,
    ty: 0,
    nm: 'LOGO',
    refId: 'comp_0',
    sr: 1,
    ao: 0,
    w: 633,
    h: 700,
    ip: 0,
    op: 300,
    st: 0,
    bm: 0,
    ks: {...still, o: fixed(100, 11), p: risingFrom(180, 336), a: fixed([316.5, 350, 0], 1)},
  },
  // The dark ground gives way to the app's own, which the terms stand on.
  {
    ddd: 0,
    ind: 3,
    ty: 1,
    nm: 'GROUND',
    sr: 1,
    ao: 0,
    sw: 360,
    sh: 720,
    sc: '#2F3C42',
    ip: 0,
    op: 300,
    st: 0,
    bm: 0,
    ks: {
      ...still,
      o: moving([210, [100]], [255, [0]], 11),
      p: fixed([180, 360, 0], 2),
      a: fixed([180, 360, 0], 1),
    },
  },
];

const pictures: Drawing[] = [
  {width: 156, height: 180, drawing: markCube(78, 90, 90)},
  {width: 388, height: 439, drawing: markRing(194, 219.5, 219)},
  {width: 453, height: 501, drawing: `<path d="${roundedHexagon(226.5, 250.5, 250)}" fill="#3B4A51"/>`},
];

void withRenderer(async render => {
  const images = [];
  for (const [index, drawing] of pictures.entries()) {
    const data = (await render(drawing)).toString('base64');
    images.push({
      id: `image_${index}`,
      w: drawing.width,
      h: drawing.height,
      u: '',
      p: `data:image/png;base64,${data}`,
      e: 1,
    });
  }
  const animation = {
    v: '4.8.0',
    meta: {g: 'Quorvin pictures 1.0', a: '', k: '', d: '', tc: ''},
    fr: 60,
    ip: 0,
    op: 300,
    w: 360,
    h: 720,
    nm: 'MainScreen_Optimized_withoutBtn',
    ddd: 0,
    assets: [...images, {id: 'comp_0', layers: assembly}],
    layers,
    markers: [
      {tm: 150, cm: 'END_LOGO_ANIMATION\r\n', dr: 0},
      {tm: 180, cm: 'PAUSE', dr: 0},
      {tm: 210, cm: 'START_TRASPOSITION\r\n-LOGO\r\n', dr: 0},
    ],
  };
  mkdirSync('src/images/animations', {recursive: true});
  writeFileSync('src/images/animations/startupLogoAnimation.json', JSON.stringify(animation));
});
