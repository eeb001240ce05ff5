import {readReport, withScript} from './pageScript';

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
  ['{"event":"link","data":"javascript:alert(1)"}', null],
  ['{"event":"other","data":1}', null],
  ['no json', null],
  ['null', null],
  [undefined, null],
])('a page that reports %s', (text, report) => {
  expect(readReport(text)).toEqual(report);
});

it('an inert page keeps its document type', () => {
  expect(withScript('<!doctype html><p>', true)).toMatch(
    /^<!doctype html><meta http-equiv="Content-Security-Policy" [^>]+><p>/,
  );
});
