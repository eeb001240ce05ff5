/*
 * Checks the steps of the activity picture and the text of summed boosts.
 */
import {boostOf} from '../gameFacts';
import {activityPicture, multiplierText} from './boostRules';

// Each step is tried at both ends: 32 is still low, 33 is medium.
test.each([
  [undefined, 'Empty'],
  [-5, 'Empty'],
  [0, 'Empty'],
  [1, 'Low'],
  [32, 'Low'],
  [33, 'Medium'],
  [64, 'Medium'],
  [65, 'Max'],
])('an activity of %s has the picture "%s"', (rating, picture) =>
  expect(activityPicture(rating)).toBe(`farmingActivity${picture}`),
);

// In floating point 0.1 + 0.2 is slightly more than 0.3, and the text must not show that.
test.each([
  [{}, '0'],
  [{earlyRegister: 0.1, activity: {value: 0.2}}, '0.3'],
  [{earlyRegister: 0.5, activity: {value: 0.3}, stick: {value: 0.2, scale: []}}, '1'],
  [{earlyRegister: 12.5}, '12.5000'],
])('the boosts %j are %s together', (boosts, text) => expect(multiplierText(boostOf(boosts))).toBe(text));
