/*
 * Checks which announcements are due when id 1 has been seen, and how a page is changed for the
 * dark look.
 */
import {isDue, pageOf} from './announcement';

test.each([
  ['a new one', {id: 2, html: '<p>'}, true],
  ['one with plain content', {id: 2, content: 'News'}, true],
  ['none', null, false],
  ['one without an id', {html: '<p>'}, false],
  ['a seen one', {id: 1, html: '<p>'}, false],
  ['an empty one', {id: 2, html: ''}, false],
])('an announcement is shown once: %s', (_, announcement, expected) =>
  expect(isDue(announcement, [1])).toBe(expected),
);

test('its page is dark where the app is', () => {
  // replace with a string stops after the first match, so the body gets the dark class and the
  // paragraph keeps its placeholder.
  const html = '<body class="#theme#"><p class="#theme#">';
  expect(pageOf({html}, true)).toBe('<body class="dark"><p class="#theme#">');
  expect(pageOf({html}, false)).toBe(html);
  // Black on dark can't be read.
  expect(pageOf({content: 'News'}, true)).toMatch(/^News.*background: #fff/);
});
