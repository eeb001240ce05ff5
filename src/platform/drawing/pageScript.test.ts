/*
 * Checks both ends of the exchange with a shown page: which messages `readReport` lets through and
 * in what form, and where `withScript` puts the app's tags into the HTML.
 */
import {readReport, withScript} from './pageScript';

// A height must become a finite number above zero, so "640" turns into 640, while 0 and "high"
// give null. Addresses are judged by their scheme. The text 'null' parses, but holds no event.
it.each([
  ['{"event":"height","data":812.5}', {event: 'height', data: 812.5}],
  ['{"event":"height","data":"640"}', {event: 'height', data: 640}],
  ['{"event":"height","data":640,"from":0}', {event: 'height', data: 640, from: 0}],
  ['{"event":"height","data":0}', null],
  ['{"event":"height","data":-5}', null],
  ['{"event":"height","data":"high"}', null],
  ['{"event":"height"}', null],
  [
    '{"event":"image_click","data":"https://a.test/b.jpg"}',
    {event: 'image_click', data: 'https://a.test/b.jpg'},
  ],
  ['{"event":"image_click","data":"file:///etc/passwd"}', null],
  ['{"event":"link","data":"mailto:ada@a.test"}', {event: 'link', data: 'mailto:ada@a.test'}],
  ['{"event":"link","data":"javascript:alert(1)"}', null],
  ['{"event":"other","data":1}', null],
  ['no json', null],
  ['null', null],
  [undefined, null],
])('a page that reports %s', (text, report) => {
  expect(readReport(text)).toEqual(report);
});

const viewport = '<meta name="viewport" content="width=device-width, initial-scale=1">';

// Each row is split where the tags belong. A comment that never closes isn't skipped, so the
// document type inside it doesn't count and the tags go to the very start. The last row has a
// viewport of its own and gets no second one.
it.each([
  ['<!doctype html>', '<p>Text', true, viewport],
  [' <!-- saved --> <!DOCTYPE html>', '<p>Text<!-- cut', false, viewport],
  ['', '<p>Text<textarea>', false, viewport],
  ['', '<!-- never closed <!doctype html>', false, viewport],
  ['', '<html><META content="width=600" NAME=viewport><p>', false, ''],
])('script and width stand before all of a page, but after its type: %s%s', (type, rest, inert, width) => {
  const page = withScript(type + rest, inert);
  const rules = inert ? '<meta http-equiv="Content-Security-Policy"[^>]*>' : '';
  expect(page.slice(type.length)).toMatch(new RegExp(`^${rules}${width}<script`));
  expect(page.endsWith(`</script>${rest}`)).toBe(true);
});
