/*
 * Checks how texts are cut into runs, by search words and by markup, and how a link's address is
 * read. The helper joins the runs again, so a lost or doubled piece of text would show as well.
 */
import {cleanRun, linkAddress, markupCleanups, markupWords, splitRuns} from './markup';

/** Highlighted runs stand in brackets. */
const show = (text: string, words: (string | RegExp)[]) =>
  splitRuns(text, words)
    .map(run =>
      run.highlighted ? `[${cleanRun(run.text, words === markupWords ? markupCleanups : [])}]` : run.text,
    )
    .join('');

// In the third case the matches span 0 to 5, 3 to 9 and 5 to 7; they overlap and become one run
// from 0 to 9.
test.each([
  ['BTC and Btc rise', ['btc'], '[BTC] and [Btc] rise'],
  ['a.b (c)', ['.', '('], 'a[.]b [(]c)'],
  ['bitcoin cash', ['coin c', 'bitco', 'in'], '[bitcoin c]ash'],
  ['nothing here', ['', 'x'], 'nothing here'],
])('finds in %j the words %j', (text, words, shown) => {
  expect(show(text, words)).toBe(shown);
});

test.each([
  ['Read <b>Question 1</b> first', 'Read [Question 1] first'],
  ['<b>One</b> and <b>two</b>', '[One] and [two]'],
  ['<b>One</b>\nplain\n<b>two</b>', '[One]\nplain\n[two]'],
  ['open <b>only', 'open <b>only'],
  ['empty <b></b> pair', 'empty <b></b> pair'],
  ['See <a link="https://quorvin.com/x?a="b"">the terms</a>.', 'See [the terms].'],
])('draws the markup of %j', (text, shown) => {
  expect(show(text, markupWords)).toBe(shown);
});

// The address reaches to the run's last quote, so quotes within it are kept.
test('a link keeps its whole address', () => {
  expect(linkAddress('<a link="https://quorvin.com/?a=1">x</a>')).toBe('https://quorvin.com/?a=1');
  expect(linkAddress('x</a>')).toBeUndefined();
});
