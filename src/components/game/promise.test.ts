/*
 * Checks how a promise is cut around its reward.
 */
import {promiseLines} from './promise';

// A star marks a reward line. `[Points]` is split off whatever its case, but only the exact
// `[points]` is replaced by 500.
test.each([
  ['the reward stands alone', 'Get [points] now', ['Get', '*500', 'now']],
  ['there is no reward', 'Join us', ['Join us']],
  ['there is nothing else', '[points]', ['*500']],
  ['there are two', '[points] and [points]!', ['*500', 'and', '*500', '!']],
  ['a token is written otherwise', 'Get [Points]', ['Get', '*[Points]']],
  ['they stand apart', '[points] [points]', ['*500', '*500']],
])('a promise is cut into lines when %s', (_, promise, lines) =>
  expect(promiseLines(promise, '500').map(({isReward, text}) => (isReward ? '*' : '') + text)).toEqual(lines),
);
