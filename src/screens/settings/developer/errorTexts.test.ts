/*
 * Follows a recorded answer from its JSON string to what the screen shows: masking, division into
 * marked parts and the short form with notes.
 */
import {chunksOf, recordText, simplified} from './errorTexts';

/**
 * `change` is spread last and only one level deep, so a test that passes `config` replaces all of
 * it, headers included.
 */
const record = (change: object = {}) =>
  JSON.stringify({
    ok: false,
    status: 408,
    problem: 'TIMEOUT_ERROR',
    data: {url: 'https://example.com/1'},
    config: {
      url: '/coins/',
      method: 'get',
      headers: {Authorization: 'Bearer secret', 'X-Auth-Token': 'secret', 'x-version': 'secret'},
    },
    duration: 30000,
    ...change,
  });

// All three header values contain the same word, so one search covers them. The short form lists
// its parts in the order of the text, not of the patterns, and leaves the Authorization part out.
test('a record shows no secret header, and its parts are the whole text', () => {
  const text = recordText(record())!;
  expect(text).not.toContain('secret');
  const chunks = chunksOf(text);
  expect(chunks.map(chunk => chunk.text).join('')).toBe(text);
  expect(simplified(chunks)).toEqual([
    '"status": 408 (превышено время ожидания ответа сервера)',
    '"problem": "TIMEOUT_ERROR",',
    '"url": "https://example.com/1" (серверный метод)',
    '"url": "/coins/" (серверный метод)',
    '"method": "get",',
    '"duration": 30000 (длительность запроса в миллисекундах)',
  ]);
});

// The pattern for the status is greedy and runs to the last digit of the line, so it already
// covers the duration, whose own match then begins inside it and adds nothing.
test('marks that overlap are one part', () => {
  expect(chunksOf('a "status": 500, "duration": 12 b')).toEqual([
    {text: 'a ', isMarked: false},
    {text: '"status": 500, "duration": 12', isMarked: true},
    {text: ' b', isMarked: false},
  ]);
});

test('a cancelled request is not shown', () =>
  expect(recordText(record({problem: 'CANCEL_ERROR'}))).toBeNull());
