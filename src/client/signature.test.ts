/*
 * Checks that a signature is the SHA-1 of minute, method, address, body and key joined by colons,
 * with text in UTF-8.
 */
import {injectRequestProtection} from './signature';

const headers = {'X-Auth-Token': 'key'};

// SHA-1 of the texts in the third column, made with another tool.
test.each([
  ['a query', {method: 'get', url: '/coins/?page=1', headers}, '29000000:GET:/coins/?page=1::key'],
  ['an empty body', {method: 'POST', url: '/a/', data: '{}', headers}, '29000000:POST:/a/:{}:key'],
  [
    'text beyond ASCII',
    {method: 'PUT', url: '/a/', data: '{"a":"Привет 🚀"}', headers},
    '29000000:PUT:/a/:{"a":"Привет 🚀"}:key',
  ],
])('signs %s', (_, request, signed) => {
  const {createHash} = jest.requireActual<typeof import('node:crypto')>('node:crypto');
  // The minute is passed in, free of the clock; a missing body still leaves its colon, hence two
  // in a row.
  expect(injectRequestProtection(request, 29000000)).toBe(createHash('sha1').update(signed).digest('hex'));
});
