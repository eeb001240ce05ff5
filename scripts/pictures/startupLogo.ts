/**
 * Writes the animation of the first start: the tile that the device showed until now opens, the mark assembles itself
 * anew, then moves up to leave room for the terms.
 */
import {mkdirSync, writeFileSync} from 'node:fs';
import {letters} from '../../src/icons/glyphs/brand';
import {markCube, markRing, roundedHexagon} from '../../src/icons/mark';
import type {Drawing} from './drawing';
import {startGround, startMark, startTile} from './launcher';
import {fixed, moving, outline, picture} from './lottie';
import {withRenderer} from './render';

/** The tile's radius in its picture; ring and cube keep their usual share of it. */
const TILE = 250;
const pictures: Drawing[] = [
  {width: 156, height: 180, drawing: markCube(78, 90, TILE * 0.26)},
  {width: 388, height: 439, drawing: markRing(194, 219.5, TILE * 0.65)},
  {width: 453, height: 501, drawing: `<path d="${roundedHexagon(226.5, 250.5, TILE)}" fill="${startTile}"/>`},
];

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

/** The name around its centre. */
const name = letters.flatMap(letter => outline(letter, -41.4, -6));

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
    // White on the dark ground, then a grey that is clear on both of the app's own.
    {
      ty: 'fl',
      c: moving([210, [1, 1, 1, 1]], [255, [0.443, 0.506, 0.529, 1]], 4),
      o: fixed(100, 5),
      r: 1,
      bm: 0,
      hd: false,
    },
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

const [WIDTH, HEIGHT] = [360, 720];
const middle = [WIDTH / 2, HEIGHT / 2, 0];
const rise = 108;
const risingFrom = (y: number) => moving([210, [180, y, 0]], [255, [180, y - rise, 0]], 2);
const still = {r: fixed(0, 10), s: fixed([100, 100, 100], 6)};

/** In this frame the cube of the assembly has made half a turn. */
const handOver = 68;
const size = (100 * startMark.radius * HEIGHT) / (startMark.screenHeight * TILE);
const growingTo = (end: number) => moving([45, [size, size, 100]], [handOver, [end, end, 100]], 6);
const [cubeOpens, restLeaves] = [
  {
    o: fixed(100, 11),
    r: moving([45, [0]], [handOver, [180]], 10, [
      [0.4, 0],
      [0.75, 0.75],
    ]),
    s: growingTo(50),
  },
  {o: moving([45, [100]], [64, [0]], 11), r: fixed(0, 10), s: growingTo(size * 1.5)},
];
/** The mark as the device showed it stands until the app has taken over; then its cube grows into the assembly's. */
const opening = pictures.map(({width, height}, index) =>
  picture(index + 2, 'START', `image_${index}`, [0, handOver], {
    ...(index ? restLeaves : cubeOpens),
    p: fixed(middle, 2),
    a: fixed([width / 2, height / 2, 0], 1),
  }),
);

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
      r: fixed(0, 10),
      o: moving([180, [0]], [210, [100]], 11),
      p: risingFrom(526),
      a: fixed([121.721, 5.74, 0], 1),
      s: fixed([235, 235, 100], 6),
    },
  },
  ...opening,
  {
    ddd: 0,
    ind: 5,
    ty: 0,
    nm: 'LOGO',
    refId: 'comp_0',
    sr: 1,
    ao: 0,
    w: 633,
    h: 700,
    ip: handOver,
    op: 300,
    st: 0,
    bm: 0,
    ks: {...still, o: fixed(100, 11), p: risingFrom(360), a: fixed([316.5, 350, 0], 1)},
  },
  // The dark ground gives way to the app's own, which the terms stand on.
  {
    ddd: 0,
    ind: 6,
    ty: 1,
    nm: 'GROUND',
    sr: 1,
    ao: 0,
    sw: WIDTH,
    sh: HEIGHT,
    sc: startGround,
    ip: 0,
    op: 300,
    st: 0,
    bm: 0,
    ks: {
      ...still,
      o: moving([210, [100]], [255, [0]], 11),
      p: fixed(middle, 2),
      a: fixed(middle, 1),
    },
  },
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
    w: WIDTH,
    h: HEIGHT,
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
