/*
 * Checks the watcher with whole sequences at an even pace, and `stepOf` with single distances.
 */
import {gestureWatcher, stepOf, type GestureStep} from './developerGesture';

/**
 * Gives the answer to the last step. Seven steps have six pauses: at 800 they take 4800 ms, within
 * the limit of 5000, at 900 they take 5400.
 */
const made = (steps: string, pause: number) => {
  const watch = gestureWatcher('LTRLRRT');
  return [...steps].map((step, at) => watch(step as GestureStep, at * pause)).at(-1);
};

test.each([
  ['the code', 'LTRLRRT', 800, true],
  ['the code after other steps', 'TTLLTRLRRT', 800, true],
  ['one wrong step', 'LTRLRLT', 100, false],
  ['a part of it', 'LTRLRR', 100, false],
  ['the code, too slowly', 'LTRLRRT', 900, false],
])('%s', (_, steps, pause, expected) => expect(made(steps, pause)).toBe(expected));

test.each([
  [-40, 'L'],
  [40, 'R'],
  [3, 'T'],
])('a finger that moves by %p makes the step %s', (way, step) => expect(stepOf(way)).toBe(step));
