/*
 * Checks how httpRequest turns what happens on a connection into an answer, using a real local
 * HTTP server. Each test puts its own listener in place and then asks once or twice. The cases
 * cover parsed and plain bodies, refusals, broken connections and cancelling; in all of them the
 * promise resolves, even when no answer came.
 */
import {createServer, type RequestListener} from 'node:http';
import type {AddressInfo} from 'node:net';
import {httpRequest} from './httpRequest';

let answer: RequestListener;
/**
 * Looks the listener up at every request, so a test can replace it while the server keeps running.
 */
const server = createServer((request, reply) => answer(request, reply));
let url: string;

beforeAll(async () => {
  // Port 0 lets the system choose a free one, which is why the URL is only known afterwards.
  await new Promise<void>(ready => server.listen(0, ready));
  url = `http://localhost:${(server.address() as AddressInfo).port}/`;
});
// Connections that are still open, like the one that never gets a reply, would otherwise keep the
// server from closing.
afterAll(() => void server.close().closeAllConnections());

const ask = (method = 'GET', signal = new AbortController().signal) => httpRequest({url, method, signal});

// A body that can't be parsed stays a text, even when it starts like JSON, as in the 502 case.
test.each([
  ['JSON', 200, '{"a": [1]}', {ok: true, problem: null, data: {a: [1]}, text: '{"a": [1]}'}],
  ['a text', 201, 'Sent.', {ok: true, problem: null, data: 'Sent.'}],
  ['nothing', 204, '', {ok: true, problem: null, data: ''}],
  ['a refusal', 404, '{"code": "x"}', {ok: false, problem: 'CLIENT_ERROR', data: {code: 'x'}}],
  ['a breakdown', 502, '{Bad gateway', {ok: false, problem: 'SERVER_ERROR', data: '{Bad gateway'}],
  ['an odd status', 304, '', {ok: false, problem: 'UNKNOWN_ERROR'}],
])('%s', async (_, status, text, expected) => {
  answer = (_request, reply) => reply.writeHead(status, {'X-Last-Modified': '7'}).end(text);
  expect(await ask()).toMatchObject({status, headers: {'x-last-modified': '7'}, ...expected});
});

// The first case announces 9 bytes and sends 5. The second ends properly, so only the unfinished
// JSON under a status of 200 gives the break away.
test.each<[string, RequestListener]>([
  ['breaks', (_, reply) => reply.writeHead(200, {'Content-Length': 9}).write('{"a":', () => reply.destroy())],
  ['breaks, and the platform takes the part for the whole', (_, reply) => reply.end('{"a":')],
  ['is refused', ({socket}) => socket.destroy()],
])('a connection that %s is no answer', async (_, listener) => {
  answer = listener;
  expect(await ask()).toMatchObject({ok: false, status: null, problem: 'NETWORK_ERROR', data: null});
});

test.each<[string, RequestListener]>([
  ['before the answer', () => {}],
  ['while the body is on its way', (_, reply) => reply.writeHead(200).write('{"a":')],
])('a request is cancelled %s', async (_, listener) => {
  const handle = new AbortController();
  answer = (request, reply) => {
    listener(request, reply);
    setTimeout(() => handle.abort(), 50);
  };
  expect(await ask('GET', handle.signal)).toMatchObject({ok: false, status: null, problem: 'CANCEL_ERROR'});
  // The same signal is already aborted here, so this covers a request that is cancelled before it
  // starts.
  expect(await ask('GET', handle.signal)).toMatchObject({ok: false, problem: 'CANCEL_ERROR'});
});

test('a request without a body has no type, whatever its method', async () => {
  // The server sends back the method and type it received, so the check is on what really
  // travelled.
  answer = ({method, headers}, reply) => reply.end(JSON.stringify([method, headers['content-type'] ?? null]));
  expect((await ask('UNLINK')).data).toEqual(['UNLINK', null]);
});
