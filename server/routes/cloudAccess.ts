import {createHash} from 'node:crypto';
import type {FastifyInstance} from 'fastify';
import type {Call} from '../call';
import type {World} from '../world';
import {escaped, wayBackScript} from './provider';

const hashed = (verifier = '') => createHash('sha256').update(verifier).digest('base64url');

/**
 * Plays how a cloud service lets an app in: a page on which its user allows or refuses that, and the call that gives
 * tokens for the page's code. Returns whether a call carries one of them.
 */
export function accessRoutes(
  app: FastifyInstance,
  world: World,
  {page, token}: {page: string; token: string},
) {
  const make = () => ({
    count: 0,
    /** What each code was given for, until it is used. */
    challenges: new Map<string, string>(),
    /** The first one is that of a phone which was let in before. */
    tokens: new Set(['token0']),
  });
  const held = () => world.data(make);

  if (!app.hasContentTypeParser('application/x-www-form-urlencoded'))
    app.addContentTypeParser('application/x-www-form-urlencoded', {parseAs: 'string'}, (_, text, done) =>
      done(null, text),
    );

  app.get(page, ({query}: Call, reply) => {
    const code = `code${++held().count}`;
    held().challenges.set(code, query.code_challenge ?? '');
    const link = (label: string, end: string) =>
      `<p><a href="${escaped(`${query.redirect_uri}?${end}`)}">${label}</a></p>`;
    return reply
      .type('text/html; charset=utf-8')
      .send(
        `<!doctype html><meta name="viewport" content="width=device-width"><h1>Let Quorvin keep its copies here?</h1>${link('Allow', `code=${code}`)}${link('Refuse', 'error=access_denied')}${wayBackScript}`,
      );
  });

  app.post(token, ({body}: Call<string>, reply) => {
    const sent = new URLSearchParams(body);
    const {tokens, challenges} = held();
    const code = sent.get('code') ?? '';
    const isAllowed = sent.has('refresh_token')
      ? tokens.has(sent.get('refresh_token')!)
      : challenges.get(code) === hashed(sent.get('code_verifier') ?? '');
    if (!isAllowed) return reply.status(400).send({error: 'invalid_grant'});
    challenges.delete(code);
    const access_token = `token${++held().count}`;
    const refresh_token = `refresh${held().count}`;
    tokens.add(access_token).add(refresh_token);
    return {access_token, refresh_token, expires_in: 3600, token_type: 'bearer'};
  });

  return ({headers}: Call<any>) => held().tokens.has((headers.authorization ?? '').replace('Bearer ', ''));
}
