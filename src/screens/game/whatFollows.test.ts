import {whatFollows, type Moment, type Step} from './whatFollows';

const shown: Moment = {
  isShown: true,
  screen: 'main',
  sharing: 'no',
  isInFront: true,
  isSignedIn: true,
  hasEnded: false,
  isFetching: false,
  bonus: 0,
  isClaimingBonus: false,
};
type Change = Partial<Moment>;

test.each<[string, Change, Change, Step[]]>([
  ['nothing has changed', {}, {}, []],
  ['the game opens', {isShown: false}, {}, ['beginView']],
  ['it is closed', {}, {isShown: false}, ['reportView']],
  ['another screen is opened', {}, {screen: 'friends'}, ['reportView']],
  ['a hidden game changes its screen', {isShown: false}, {isShown: false, screen: 'friends'}, []],
  ['a request has ended', {isFetching: true}, {}, ['keepWishes']],

  ['the bonus was claimed', {bonus: 50, isClaimingBonus: true}, {isClaimingBonus: true}, ['celebrate']],
  ['the same, drawn together with the end', {bonus: 50, isClaimingBonus: true}, {}, ['celebrate']],
  ['its claim has failed', {bonus: 50, isClaimingBonus: true}, {bonus: 50}, []],
  ['it ran out', {bonus: 50}, {bonus: 0}, []],
  [
    'the user signs out meanwhile',
    {bonus: 50, isClaimingBonus: true},
    {bonus: undefined, isSignedIn: false},
    ['forget'],
  ],

  ['the onboarding ends', {screen: 'onboarding'}, {}, ['reportView']],
  [
    'it ends while a bonus waits',
    {screen: 'onboarding', bonus: 50},
    {bonus: 50},
    ['reportView', 'offerBonus'],
  ],

  ['the game is over for everybody', {screen: 'friends'}, {screen: 'friends', hasEnded: true}, ['showEnd']],

  ['the app leaves the front', {}, {isInFront: false}, ['leave']],
  ['it does so with a closed game', {isShown: false}, {isShown: false, isInFront: false}, []],
  ['a share sheet takes it from the front', {sharing: 'open'}, {sharing: 'open', isInFront: false}, []],
  ['the sheet said that it was done', {sharing: 'returning'}, {sharing: 'returning', isInFront: false}, []],
  [
    'the app is back from it',
    {sharing: 'returning', isInFront: false},
    {sharing: 'returning'},
    ['endSharing'],
  ],
])('when %s', (_, before, now, steps) =>
  expect(whatFollows({...shown, ...before}, {...shown, ...now})).toEqual(steps),
);
