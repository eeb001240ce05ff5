/** The wave moves on after so many milliseconds. */
export const WAVE_STEP = 100;

const TOP = 10;

/** How far the wave has risen at a step, from 0 to 0.1: up and down again, with a step of rest at either end. */
export function waveRise(step: number) {
  const at = step % (2 * (TOP + 1));
  return Math.min(at, 2 * TOP + 1 - at) / 100;
}

/** Where the surface begins and how steep it is, as parts of the drawing's height. */
export function waveTargets(rise: number) {
  const level = 0.5 - rise / 1.5;
  return {level, control: level / 1.25 + 0.25};
}

/** What lies under the surface, in a drawing of 1 by 1. */
export function wavePath(level: number, control: number) {
  'worklet';
  return `M0 ${level}C${level} ${control} ${level} ${1 - control} 1 ${1 - level}L1 1L0 1Z`;
}
