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
  ['{"event":"link","data":"mailto:ada@a.test"}', {event: 'link', data: 'mailto:ada@a.test'}],
  ['{"event":"link","data":"javascript:alert(1)"}', null],
  ['{"event":"other","data":1}', null],
  ['no json', null],
  ['null', null],
  [undefined, null],
])('a page that reports %s', (text, report) => {
  expect(readReport(text)).toEqual(report);
});

const width = 'content="width=device-width, initial-scale=1"';

it.each([
  [
    '<!doctype html><p>',
    true,
    /^<!doctype html><meta http-equiv="Content-Security-Policy" [^>]+><meta [^>]+><p>/,
  ],
  ['<!DOCTYPE html><p>', false, new RegExp(`^<!DOCTYPE html><meta name="viewport" ${width}><p><script>`)],
  ['<p>viewport', false, new RegExp(`^<meta name="viewport" ${width}><p>viewport`)],
  [
    '<html><META content="width=600" NAME=viewport><p>',
    false,
    /^<html><META content="width=600" NAME=viewport><p><s/,
  ],
])('the page %s keeps its document type and its own width', (html, inert, page) => {
  expect(withScript(html, inert)).toMatch(page);
});
