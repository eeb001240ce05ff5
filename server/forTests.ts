import type {FastifyRequest} from 'fastify';
import {api, selvarAPI} from '#/client/clients';
import {createServers} from './createServers';
import {setNextAnswer, type NextAnswer} from './routes/tests';
import {issueTokens} from './tokens';
import type {World, WorldOptions} from './world';

/** When the servers of tests begin: their data follow the time, so with the real one a test could fail on some days. */
export const testStart = Date.UTC(2026, 11, 21, 12);

/** Starts the servers in the test's own process, on free ports, and points both clients to them. */
export async function serveClients(options?: WorldOptions) {
  const calls: FastifyRequest[] = [];
  const onCall = (request: FastifyRequest) => void calls.push(request);
  const began = Date.now();
  const {world, start, stop} = createServers({
    port: 0,
    selvarPort: 0,
    onCall,
    clock: () => testStart + Date.now() - began,
    // The clients run here; a test may move the server's time alone.
    deviceClock: () => Date.now(),
    ...options,
  });
  const urls = await start();
  api.setBaseURL(urls.main);
  selvarAPI.setBaseURL(urls.selvar);
  return {
    world,
    /** Also lets the app finish with the last answers: what it still says would fail after the test's end. */
    async stop() {
      await stop();
      await new Promise(resolve => setTimeout(resolve, 50));
    },
    urls,
    /** What was asked, in the order of the answers. */
    calls,
    next: (answer: NextAnswer) => setNextAnswer(world, answer),
    tokens: (userId = 1, life?: number) => issueTokens(world, userId, life),
  };
}

const roads = {main: {client: api, root: '/m-api/v6/en/'}, posts: {client: selvarAPI, root: '/api/v1/en/'}};

/** Asks like the app of this user, or of a guest: ask('POST articles/5/comments/', body) resolves to the answer. */
export const asking =
  (world: World, userId?: number, road: keyof typeof roads = 'main') =>
  async <T = any>(call: string, body: object = {}): Promise<T> => {
    const [method, path] = call.split(' ');
    const {client, root} = roads[road];
    const config = userId
      ? {headers: {Authorization: `Bearer ${issueTokens(world, userId).token}`}}
      : undefined;
    const url = root + path;
    const answers: Record<string, () => Promise<{data?: unknown}>> = {
      GET: () => client.get(url, config),
      DELETE: () => client.delete(url, config),
      POST: () => client.post(url, body, config),
      PUT: () => client.put(url, body, config),
    };
    return (await answers[method]()).data as T;
  };
