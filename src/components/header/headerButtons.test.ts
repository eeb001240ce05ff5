/*
 * Checks which buttons headerButtons makes from a set of inputs, in what order and with which
 * callback. The first table compares whole bars through `drawn`; the second looks only at how a
 * comment count is shown.
 */
import {headerButtons, type HeaderInputs} from './headerButtons';

/**
 * Two separate functions, because toEqual compares functions by identity: a case fails if a button
 * gets the wrong callback.
 */
const [first, second] = [() => {}, () => {}];

/**
 * Reduces a button to its own element, or else to its icon and callback, so that labels and sizes
 * can change without touching the table.
 */
const drawn = (inputs: HeaderInputs) =>
  headerButtons(inputs).map(button => ('own' in button ? button.own : [button.look.icon, button.onPress]));

test.each<[string, HeaderInputs, unknown[]]>([
  ['no inputs, no buttons', {hasNotifs: true, commentCount: 4}, []],
  [
    'the order is that of the bar',
    {onClose: first, onBells: second},
    [
      ['bell_single', second],
      ['close_thick', first],
    ],
  ],
  ['one button for both searches', {advSearch: second, onSearch: first}, [['search', first]]],
  ['only the advanced search', {advSearch: second}, [['adv_search', second]]],
  ['a button to close and to block', {onBlock: second, onClose: first}, [['distrusted_author', first]]],
  ['a blocked user', {onBlock: second, isBlockedUser: true}, [['trusted_author', second]]],
  ['a button that only shows', {onPlus: true}, [['plus', undefined]]],
  ['an own reaction button', {onReaction: first, reactionComponent: 'own'}, ['own']],
  ['an own one without its callback', {reactionComponent: 'own'}, []],
  [
    'share and bookmark in their places',
    {onDots: first, bookmarkButton: 'b', shareButton: 's'},
    ['s', 'b', ['tripple_dots', first]],
  ],
])('%s', (_, inputs, expected) => {
  expect(drawn(inputs)).toEqual(expected);
});

test.each([
  [0, undefined],
  [undefined, undefined],
  [7, '7'],
  [2000, '2K'],
])('%p comments are counted as %p', (commentCount, count) => {
  // The other fields of the look are ignored, but there must be exactly one button. A count of 0
  // is falsy and gives no number, just like undefined.
  expect(headerButtons({onComments: first, commentCount})).toMatchObject([{look: {count}}]);
});
