/*
 * Checks how `readyDegrees` turns the times of a cycle into degrees, at a fixed time and with
 * either source of the times missing.
 */
import {readyDegrees} from './readiness';

const NOW = 10_000;

const state = (claim: object, atStart?: object) =>
  ({game: {info: {claim}}, atStart}) as Parameters<typeof readyDegrees>[0];

/**
 * From 9,000 to 13,000 a cycle lasts 4,000; at `NOW` 1,000 of it has passed, a quarter, hence 90
 * degrees.
 */
const cycle = (lastTimestamp: number, nextTimestamp: number) => ({lastTimestamp, nextTimestamp});

test.each([
  ['a quarter has passed', state(cycle(9_000, 13_000)), 90],
  ['the game goes before the start data', state(cycle(9_000, 11_000), cycle(9_000, 13_000)), 180],
  ['the start data stand in', state({}, cycle(9_000, 13_000)), 90],
  ['also for zeros', state(cycle(0, 0), cycle(9_000, 13_000)), 90],
  ['the time has come', state(cycle(9_000, 10_000)), 360],
  ['it has passed', state(cycle(8_000, 9_000)), 720],
  ['nothing is known', state({}), 0],
  ['the cycle has no length', state(cycle(9_000, 9_000)), 0],
])('the portal shows how far the cycle has run when %s', (_, known, degrees) =>
  expect(readyDegrees(known, NOW)).toBe(degrees),
);
