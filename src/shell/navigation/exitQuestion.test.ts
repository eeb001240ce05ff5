/*
 * Feeds rows of press times to one question; 3500 ms after asking, it asks again.
 */
import {exitQuestion} from './exitQuestion';

test.each([
  [[0], ['ask']],
  [
    [0, 300, 1000],
    ['ask', 'ignore', 'leave'],
  ],
  [
    [0, 3500, 3600],
    ['ask', 'ask', 'ignore'],
  ],
])('presses at %j ms mean %j', (times, expected) => {
  const press = exitQuestion();
  expect(times.map(press)).toEqual(expected);
});
