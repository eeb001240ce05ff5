import {setTimeout as delay} from 'node:timers/promises';
import type {FastifyInstance} from 'fastify';
import type {Announcement} from '#/types/init';
import type {SignInAnswer} from '#/types/user';
import {hostOf, type Call} from '../call';
import {announcement} from '../data/announcement';
import {accountOf, userData} from '../data/people/accounts';
import {lastCode} from '../data/people/codes';
import {Refusal} from '../refusal';
import {issueTokens} from '../tokens';
import type {World} from '../world';

/** What the next request whose URL contains `path` gets; without status and body the real answer, only later. */
export type NextAnswer = {
  path: string;
  status?: number;
  body?: unknown;
  delay?: number;
  /** Only for tests that run beside the servers: the answer waits for it. */
  held?: Promise<unknown>;
};

const nextAnswers = (): NextAnswer[] => [];

export const setNextAnswer = (world: World, next: NextAnswer) => world.data(nextAnswers).push(next);

/** Calls for tests and for trying things out; no part of the servers that are played. */
export function testRoutes(app: FastifyInstance, world: World) {
  app.addHook('preHandler', async (request, reply) => {
    const waiting = world.data(nextAnswers);
    const at = request.url.startsWith('/test/')
      ? -1
      : waiting.findIndex(({path}) => request.url.includes(path));
    if (at < 0) return;
    const [next] = waiting.splice(at, 1);
    // An open delay must not keep the process alive.
    if (next.delay) await delay(next.delay, undefined, {ref: false});
    await next.held;
    if (next.status || next.body !== undefined) {
      return reply
        .status(next.status ?? 200)
        .send(next.body ?? {code: 'error.test', msg: 'Asked for by a test.'});
    }
  });

  app.post('/test/reset/', () => {
    world.reset();
    return {ok: true};
  });

  app.post<{Body: NextAnswer}>('/test/next/', ({body}) => {
    setNextAnswer(world, body);
    return {ok: true};
  });

  app.post<{Body: Announcement}>('/test/announcement/', ({body}) => {
    world.data(announcement).current = body;
    return {ok: true};
  });

  // Plays the mail box: the code that was last sent to an address.
  app.get<{Querystring: {purpose: 'confirm-email' | 'confirm-code'; email: string}}>(
    '/test/code/',
    ({query}) => ({code: lastCode(world, query.purpose, query.email)}),
  );

  // Signs a user in without a password.
  app.post('/test/tokens/', (call: Call<{userId?: number; life?: number}>): SignInAnswer => {
    const {userId = 1, life} = call.body ?? {};
    const account = accountOf(world, userId);
    if (!account) throw new Refusal(404, 'error.not_found');
    return {...issueTokens(world, userId, life), userData: userData(world, hostOf(call), account)};
  });
}
