import svgpath from 'svgpath';

// The parts that an animation in the Lottie format is made of.

type Handle = [x: number, y: number];
const smooth: [Handle, Handle] = [
  [0.333, 0],
  [0.667, 1],
];
export const fixed = (value: number | number[], ix: number) => ({a: 0, k: value, ix});

/** From one value to another between two frames; the handles bend the curve of the way. */
export function moving(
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

export const picture = (ind: number, nm: string, refId: string, [ip, op]: [number, number], ks: object) => ({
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
  st: Math.max(0, op - 300),
  bm: 0,
});

/** A closed outline as the format wants it: corners, and the handles of its curves from each of them. */
export function outline(path: string, x: number, y: number) {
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
