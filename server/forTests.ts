import type {FastifyRequest} from 'fastify';
import {api, selvarAPI} from '#/api/client/clients';
import {createServers} from './createServers';
import {setNextAnswer, type NextAnswer} from './routes/tests';
import {issueTokens} from './tokens';
import type {WorldOptions} from './world';

/** Starts the servers in the test's own process, on free ports, and points both clients to them. */
export async function serveClients(options?: WorldOptions) {
  const calls: FastifyRequest[] = [];
  const onCall = (request: FastifyRequest) => void calls.push(request);
  const {world, start, stop} = createServers({port: 0, selvarPort: 0, onCall, ...options});
  const urls = await start();
  api.setBaseURL(urls.main);
  selvarAPI.setBaseURL(urls.selvar);
  return {
    world,
    stop,
    urls,
    /** What was asked, in the order of the answers. */
    calls,
    next: (answer: NextAnswer) => setNextAnswer(world, answer),
    tokens: (userId = 1, life?: number) => issueTokens(world, userId, life),
  };
}
