/*
 * Tries marked, unmarked, unclosed and empty slogans; a star before a text stands for a marked run
 * in the expected lists.
 */
import {sloganRuns} from './sloganRuns';

test.each([
  ['WITH <g>QUORVIN</g> YOU KNOW', ['WITH', '*QUORVIN', 'YOU KNOW']],
  ['<g>ALL\nNEWS</g> AND <g>PRICES</g>', ['*ALL\nNEWS', 'AND', '*PRICES']],
  ['NO MARKS', ['NO MARKS']],
  ['LEFT <g>OPEN', ['LEFT <g>OPEN']],
  ['', []],
])('the runs of "%s"', (slogan, runs) =>
  expect(sloganRuns(slogan).map(({text, isMarked}) => (isMarked ? `*${text}` : text))).toEqual(runs),
);
