/*
 * Runs maskSecrets over headers, bodies, links and loose text and compares whole results, so a
 * missed secret fails as surely as a neighbour masked by mistake. Further tests cover what must
 * stay readable and records that contain themselves.
 */
import {maskSecrets} from './mask';

test.each([
  [
    'request headers',
    {'X-Auth-Token': 'key', 'x-version': 'build', Authorization: 'Bearer a.b.c'},
    {'X-Auth-Token': '***', 'x-version': '***', Authorization: 'Bearer ***'},
  ],
  [
    'a body kept as text',
    {data: '{"email":"a@b.c","password":"p","code":"1234"}'},
    {data: '{"email":"a@b.c","password":"***","code":"***"}'},
  ],
  [
    'a body of a request',
    {url: '/', method: 'POST', data: {code: '1234'}},
    {url: '/', method: 'POST', data: {code: '***'}},
  ],
  [
    'the log in a letter to the support team',
    {data: '{"message":"m","file":"bG9n"}'},
    {data: '{"message":"m","file":"***"}'},
  ],
  [
    'tokens of an answer',
    {data: {token: 'a', refreshToken: 'b', recoveryToken: 'c'}},
    {data: {token: '***', refreshToken: '***', recoveryToken: '***'}},
  ],
  [
    'a return link',
    'quorvin://oauth/?token=a.b&refreshToken=c&daysCount=1',
    'quorvin://oauth/?token=***&refreshToken=***&daysCount=1',
  ],
  ['an address', 'GET /me?access_token=a.b&page=1#id', 'GET /me?access_token=***&page=1#id'],
  [
    'pieces of JSON in a message',
    String.raw`Sent {"email":"a@b.c","password":"p\"q","data":"{\"refreshToken\":\"r\",\"page\":1}"}, got {"token": "t`,
    String.raw`Sent {"email":"a@b.c","password":"***","data":"{\"refreshToken\":\"***\",\"page\":1}"}, got {"token": "***`,
  ],
])('masks %s', (_, value, masked) => {
  expect(maskSecrets(value)).toEqual(masked);
});

test('leaves an error code, other tokens and the masked record itself as they are', () => {
  // An answer isn't something sent, so its code stays. The text under config.data is JSON and
  // counts as sent, so its token is masked, while deviceToken doesn't match the anchored pattern
  // of secret names.
  const answer = {
    status: 401,
    data: {code: 'error.unauthorized'},
    config: {deviceToken: 'd', data: '{"token":"t"}'},
  };
  expect(maskSecrets(answer)).toEqual({...answer, config: {deviceToken: 'd', data: '{"token":"***"}'}});
  // Masking builds new objects, so the caller can go on using the tokens in its own record.
  expect(answer.config.data).toBe('{"token":"t"}');
});

test('survives records that hold themselves', () => {
  // The record is already on the path when its member self is reached, which ends the recursion.
  const record: Record<string, unknown> = {password: 'p'};
  record.self = record;
  expect(maskSecrets(record)).toEqual({password: '***', self: '[circular]'});
});
