import type {Trust} from '#/types/comments';
import type {World} from '../../world';
import {crowdIds} from './crowd';

/** Whom each user has blocked, the newest first; the first sample user has blocked somebody already. */
const blacklists = () => new Map([[1, [crowdIds[30]]]]);
/** How each user has marked others, by "user other". */
const marks = () => new Map<string, Trust>();

export const blacklistOf = (world: World, userId: number | null) =>
  world.data(blacklists).get(userId ?? 0) ?? [];

export function setBlocked(world: World, userId: number, otherId: number, blocked: boolean) {
  const others = blacklistOf(world, userId).filter(id => id !== otherId);
  world.data(blacklists).set(userId, blocked ? [otherId, ...others] : others);
}

export const trustIn = (world: World, userId: number | null, otherId: number): Trust =>
  world.data(marks).get(`${userId} ${otherId}`) ?? -1;

export const setTrust = (world: World, userId: number, otherId: number, trust: Trust) =>
  world.data(marks).set(`${userId} ${otherId}`, trust);
