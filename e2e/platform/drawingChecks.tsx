/*
 * Mounts the drawing components into the live page and judges them by the DOM, the elapsed time
 * and the number of `onEnd` calls. `fading` supplies the animation, `draw` mounts it, and `until`
 * or `pause` gives React and the player time to work. A check passes by returning and fails by
 * throwing.
 */
import type {ReactNode} from 'react';
import {createRoot} from 'react-dom/client';
import {Animation, type AnimationDocument} from '#/platform/drawing/animation';
import {Picture} from '#/platform/drawing/picture';
import {expectSame, pause, until} from './expect';

/**
 * `render` only schedules the work, so the box may still be empty on return and callers wait for
 * what they need. Unmounting empties the box but leaves it in the body.
 */
function draw(content: ReactNode) {
  const box = document.createElement('div');
  document.body.append(box);
  const root = createRoot(box);
  root.render(content);
  return {box, root};
}

/** A red square that fades in for a fifth of a second. */
const fading = (): AnimationDocument => {
  const fixed = (k: unknown) => ({a: 0, k});
  const opacity = {
    a: 1,
    k: [
      {t: 0, s: [0], o: {x: [0.3], y: [0]}, i: {x: [0.7], y: [1]}},
      {t: 12, s: [100]},
    ],
  };
  const layer = {
    ty: 1,
    ind: 1,
    ip: 0,
    op: 12,
    st: 0,
    sw: 100,
    sh: 100,
    sc: '#ff0000',
    ks: {o: opacity, r: fixed(0), p: fixed([50, 50, 0]), a: fixed([50, 50, 0]), s: fixed([100, 100, 100])},
  };
  // Twelve frames at 60 a second make 200 ms, the length on which the limits and pauses below
  // rest.
  return {v: '5.5.2', fr: 60, ip: 0, op: 12, w: 100, h: 100, assets: [], layers: [layer]};
};

const size = {width: 50, height: 50};

export async function animationEnds() {
  const source = fading();
  // Both rounds play the same source object, so a player that altered its document would show it
  // in the second.
  for (const time of ['first', 'second']) {
    let ends = 0;
    const begun = performance.now();
    const {box, root} = draw(<Animation source={source} style={size} onEnd={() => ends++} />);
    await until(() => ends > 0, `the ${time} animation's end`);
    const duration = performance.now() - begun;
    if (duration < 150 || duration > 1100) throw new Error(`It ended after ${duration} ms`);
    const opacity = Number(box.querySelector('g g')?.getAttribute('opacity') ?? 0);
    if (opacity < 0.8) throw new Error(`The last frame does not stay: opacity ${opacity}`);
    // This is more than six times the animation's length, so an unwanted repeat would have raised
    // `ends` above 1.
    await pause(1300);
    expectSame(ends, 1, 'the number of ends');
    root.unmount();
  }
}

export async function unreadableAnimationEndsToo() {
  const broken = {...fading(), layers: [{ty: 4}, null]};
  for (const source of [broken, {} as AnimationDocument]) {
    let ends = 0;
    const {box, root} = draw(<Animation source={source} style={size} onEnd={() => ends++} />);
    await until(() => ends === 1, 'the end');
    root.unmount();
    await until(() => !box.hasChildNodes(), 'the removal');
  }
}

export async function loopingAnimationGoesOn() {
  let ends = 0;
  const source = fading();
  // Each call makes a new `onEnd` function, so the second render brings changed props, and the svg
  // element must survive them.
  const content = () => <Animation loop source={source} style={size} onEnd={() => ends++} />;
  const {box, root} = draw(content());
  await until(() => box.querySelector('svg') !== null, 'the drawing');
  const drawing = box.querySelector('svg');
  root.render(content());
  await pause(1500);
  expectSame([ends, box.querySelector('svg') === drawing], [0, true], 'ends, and the same drawing');
}

export async function picturesLoseTheirColour() {
  const red = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><path d="M0 0h9v9H0z" fill="red"/></svg>')}`;
  for (const gray of [false, true]) {
    const {box} = draw(<Picture source={{uri: red}} style={size} gray={gray} />);
    await until(() => (box.querySelector('img')?.naturalWidth ?? 0) > 0, 'the picture');
    // `filter` is not inherited, so every element is asked, whichever of them carries it.
    const filters = [...box.querySelectorAll('*')].map(element => getComputedStyle(element).filter);
    expectSame(filters.includes('grayscale(1)'), gray, 'the filter');
  }
}
