/*
 * Checks which steps follow from a change of the game, by comparing a moment before with one
 * after. Each row names only what differs from the common moment `shown`, so the fields it leaves
 * out are the same on both sides.
 */
import {whatFollows, type Moment, type Step} from './whatFollows';

/**
 * The game open on its main screen, app in front, user signed in, nothing pending: alone it gives
 * no steps.
 */
const shown: Moment = {
  isShown: true,
  screen: 'main',
  sharing: 'no',
  isInFront: true,
  isSignedIn: true,
  isFetching: false,
  bonus: 0,
};
type Change = Partial<Moment>;

// A row holds its name, the change before, the change now and the expected steps. The order of the
// steps is compared too, so `reportView` must come ahead of `offerBonus`.
test.each<[string, Change, Change, Step[]]>([
  ['nothing has changed', {}, {}, []],
  ['the game opens', {isShown: false}, {}, ['beginView']],
  ['it is closed', {}, {isShown: false}, ['reportView']],
  ['another screen is opened', {}, {screen: 'friends'}, ['reportView']],
  ['a hidden game changes its screen', {isShown: false}, {isShown: false, screen: 'friends'}, []],
  ['a request has ended', {isFetching: true}, {}, ['sendCode']],

  ['the bonus was taken', {bonus: 50}, {}, ['celebrate']],
  ['it went with its user', {bonus: 50}, {isSignedIn: false}, ['forget']],

  ['the onboarding ends', {screen: 'onboarding'}, {}, ['reportView']],
  [
    'it ends while a bonus waits',
    {screen: 'onboarding', bonus: 50},
    {bonus: 50},
    ['reportView', 'offerBonus'],
  ],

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
