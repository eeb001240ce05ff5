import type {SubscriptionType} from '#/types/selvar';
import type {World} from '../../world';
import {spread} from '../chance';
import {accounts} from '../people/accounts';
import {crowdIds} from '../people/crowd';
import {writers} from './posts';

/** What users follow, by type and user; the first sample user already follows some. */
const makeFollowed = (): Record<SubscriptionType, Map<number, number[]>> => ({
  authors: new Map([[1, writers.slice(2, 6)]]),
  hashtags: new Map([[1, [1, 3, 6]]]),
});

export const followedBy = (world: World, type: SubscriptionType, userId: number | null) =>
  world.data(makeFollowed)[type].get(userId ?? 0) ?? [];

export function setFollowed(
  world: World,
  type: SubscriptionType,
  userId: number,
  id: number,
  follows: boolean,
) {
  const others = followedBy(world, type, userId).filter(each => each !== id);
  world.data(makeFollowed)[type].set(userId, follows ? [...others, id] : others);
}

const isCrowd = (id: number) => id >= crowdIds[0] && id <= crowdIds.at(-1)!;
/** Who registers gets the next free id. */
const isNewcomer = (id: number) => id > crowdIds.at(-1)!;

/** Whether one person follows another. The crowd keeps to its tastes, and knows no newcomers. */
const follows = (world: World, one: number, other: number) =>
  one !== other &&
  (isCrowd(one)
    ? !isNewcomer(other) && spread(one, other, 3) === 0
    : followedBy(world, 'authors', one).includes(other));

const everybody = (world: World) => [...world.data(accounts).keys()];

export const followersOf = (world: World, id: number) =>
  everybody(world).filter(each => follows(world, each, id));

/** The people whom somebody follows. */
export const followingOf = (world: World, id: number) =>
  everybody(world).filter(each => follows(world, id, each));
