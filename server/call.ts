import type {FastifyRequest} from 'fastify';
import {Refusal} from './refusal';
import {userOf} from './tokens';
import type {World} from './world';

type Query = Record<string, string | undefined>;

/** A request as the routes read it. */
export type Call<Body = unknown> = FastifyRequest<{
  Querystring: Query;
  Params: Record<string, string>;
  Body: Body;
}>;

/** The address under which the client reaches this server; pictures and pages are named by it. */
export const hostOf = ({protocol, host}: FastifyRequest) => `${protocol}://${host}`;

/** The signed-in user's id; guests are refused. */
export function signedIn(world: World, request: FastifyRequest) {
  const id = userOf(world, request);
  if (id === null) throw new Refusal(401, 'error.unauthorized', 'Please sign in.');
  return id;
}

export const numbersIn = (list = '') => list.split(',').filter(Boolean).map(Number);

/** One page of a list, counted from 1. */
export function pageOf<T>(all: T[], page: string | number = 1, size = 20) {
  const number = Math.max(1, Number(page) || 1);
  return {
    items: all.slice((number - 1) * size, number * size),
    page: number,
    pages: Math.ceil(all.length / size),
    more: number * size < all.length,
    total: all.length,
  };
}
