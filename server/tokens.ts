import {createHmac, randomUUID} from 'node:crypto';
import type {FastifyRequest} from 'fastify';
import {accountOf} from './data/people/accounts';
import {Refusal} from './refusal';
import type {World} from './world';

type Claims = {sub: number; use: 'access' | 'refresh' | 'recovery'; exp?: number};

// The app compares a token's end with the time of its device.
const now = (world: World) => Math.floor(world.deviceNow() / 1000);

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

// The key follows from the seed, so that a restarted server still knows the people who signed in before.
const sign = (world: World, content: string) =>
  createHmac('sha256', `development server ${world.seed}`).update(content).digest('base64url');

function issue(world: World, claims: Claims) {
  const body = encode({...claims, iat: now(world), jti: randomUUID()});
  const content = `${encode({alg: 'HS256', typ: 'JWT'})}.${body}`;
  return `${content}.${sign(world, content)}`;
}

/** A new access token that lives for some seconds, and the refresh token that brings the next pair. */
export const issueTokens = (world: World, userId: number, life = world.tokenLife) => ({
  token: issue(world, {sub: userId, use: 'access', exp: now(world) + life}),
  refreshToken: issue(world, {sub: userId, use: 'refresh'}),
});

/** Lets a user choose a new password, once. */
export const issueRecoveryToken = (world: World, userId: number) =>
  issue(world, {sub: userId, use: 'recovery', exp: now(world) + 3600});

/** Tokens that ended before their time: by a sign-out, or because they work only once. */
const revoked = () => new Set<string>();

export const revoke = (world: World, token: string) => world.data(revoked).add(token);

/** The id of the user whom a token of ours names; null for any other text and after its time. */
export function readToken(world: World, token: string, use: Claims['use']) {
  const [head, body, signature] = token.split('.');
  if (!body || signature !== sign(world, `${head}.${body}`)) return null;
  const claims: Claims = JSON.parse(Buffer.from(body, 'base64url').toString());
  const alive = (!claims.exp || claims.exp > now(world)) && !world.data(revoked).has(token);
  return claims.use === use && alive ? claims.sub : null;
}

/** The signed-in user's id; null for a guest. A token that is no longer good is refused. */
export function userOf(world: World, {headers}: FastifyRequest) {
  if (!headers.authorization) return null;
  const id = readToken(world, headers.authorization.replace('Bearer ', ''), 'access');
  const account = id === null ? undefined : accountOf(world, id);
  if (!account || account.closed) throw new Refusal(401, 'error.unauthorized');
  return id;
}
