/*
 * Checks how a penalty changes the screen and the reported boost, and how an invitation is filled
 * in.
 */
import type {FarmingInfo} from '#/types/farming';
import {reportedBoost, screenOf, withReferral} from './gameFacts';

/**
 * The cast allows games that hold nothing but boosts.
 */
const boosted = (boosts: FarmingInfo['boosts']) => ({info: {boosts} as FarmingInfo});
const penalty = {value: 0.5, reason: '', timestamp: 0};

// Boosts are expected as text, "1.5", a penalty as the number 0.5.
test.each([
  ['nothing is known', {}, 'boost', '0.0'],
  [
    'all boosts count',
    boosted({earlyRegister: 0.2, activity: {value: 0.7}, stick: {value: 0.6, scale: []}}),
    'boost',
    '1.5',
  ],
  ['a penalty takes their place', boosted({earlyRegister: 0.2, penalty}), 'boost_penalty', 0.5],
  ['an empty penalty is none', boosted({earlyRegister: 1, penalty: {} as typeof penalty}), 'boost', '1.0'],
] as const)('%s', (_, game, screen, boost) => {
  expect(screenOf('boost', game)).toBe(screen);
  expect(reportedBoost(game)).toBe(boost);
});

// In a plain replacement string "$&" would insert the matched text; this code must arrive
// unchanged.
test('an invitation names the link wherever it belongs, and the code once', () =>
  expect(
    withReferral('[referralLink] or [REFERRALLINK]: [referralCode], [referralCode]', {
      link: 'q/?r=',
      code: 'A$&1',
    }),
  ).toBe('q/?r=A$&1 or q/?r=A$&1: A$&1, [referralCode]'));
