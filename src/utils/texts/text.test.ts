/*
 * Fixes the rules for e-mail addresses, letter case, text direction and HTML escaping by example.
 */
import {langSetAction} from '#/store/slices/lang';
import {store} from '#/store/store';
import {capitalize, deCapitalize, directionOf, emailValid, escapeHtml} from './text';

test.each([
  ['ann.lee-2_x@mail.example.info', true],
  ['ann+news@example.com', true],
  ['ann@example.technology', true],
  ['ann@example', false],
  ['ann.example.com', false],
  ['ann @example.com', false],
  ['ann@example.com ', false],
  ['ann@example.c', false],
  ['ann@@example.com', false],
  ['', false],
])('"%s" as an e-mail address: %p', (text, valid) => expect(emailValid(text)).toBe(valid));

test('letter case', () => {
  expect(capitalize('bitCOIN rises')).toBe('Bitcoin rises');
  expect(capitalize('bitCOIN', false)).toBe('BitCOIN');
  expect(capitalize(undefined)).toBeUndefined();
  expect(deCapitalize('SIGN IN')).toBe('Sign in');
  expect(deCapitalize('Take the Poll')).toBe('Take the poll');
  expect(deCapitalize('')).toBe('');
  // German keeps its capitals inside the sentence, where English lowers "Poll". The language stays
  // set for the tests below.
  store.dispatch(langSetAction('DE'));
  expect(deCapitalize('an der Umfrage teilnehmen')).toBe('An der Umfrage teilnehmen');
});

// The first letter doesn't decide: the first row starts in Latin script and runs rtl, the second
// starts in Arabic and runs ltr.
test.each([
  ['Bitcoin ETF: سعر BTC', 'rtl'],
  ['ليلى now follows you.', 'ltr'],
  ['Цена BTC', undefined],
])('%j runs like its language, whatever names it holds: %s', (text, direction) =>
  expect(directionOf(text)).toBe(direction),
);

// Each special character is escaped exactly once: < becomes &lt; and not &amp;lt;.
test('outside text cannot leave its place in HTML', () => {
  expect(escapeHtml(`<a href="x" id='y'>&</a>`)).toBe(
    '&lt;a href=&quot;x&quot; id=&#39;y&#39;&gt;&amp;&lt;/a&gt;',
  );
});
