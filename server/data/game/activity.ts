import type {World} from '../../world';
import {spread} from '../chance';
import {crowdIds} from '../people/crowd';
import {DAY} from '../times';

/** What the points game knows about a user. */
export type Activity = {
  balance: number;
  lastClaim: {time: number; points: number};
  /** So many days in a row the user has been here, of seven. */
  days: number;
  /** Articles read and shared. */
  read: number;
  shared: number;
  /** Who came with the user's code, by id. */
  friends: number[];
  /** The code of somebody else that the user has applied. */
  invitedWith?: string;
  bonusTaken?: boolean;
  rewarded: Set<string>;
  visited: Set<string>;
};

const makeActivities = () => new Map<number, Activity>();

/** How far the sample users have come: the first can claim now, and the moderator has all that can be reached. */
const played = (world: World): Record<number, Partial<Activity>> => ({
  1: {
    balance: 1284.5,
    lastClaim: {time: world.seconds() - world.gameCycle - 60, points: 14.2},
    read: 3,
    shared: 4,
    friends: crowdIds.slice(0, 4),
    rewarded: new Set(['pin4coin', 'chosenCoin']),
  },
  7: {
    balance: 48_210.75,
    lastClaim: {time: world.seconds() - world.gameCycle / 2, points: 31.6},
    days: 7,
    friends: crowdIds.slice(4, 14),
    bonusTaken: true,
  },
});

/** Who isn't among the sample users begins. */
export function activityOf(world: World, userId: number): Activity {
  const all = world.data(makeActivities);
  let activity = all.get(userId);
  if (!activity) {
    activity = {
      balance: 0,
      lastClaim: {time: world.seconds() - DAY, points: 0},
      days: 1 + spread(userId, 3, 6),
      read: 0,
      shared: 0,
      friends: [],
      rewarded: new Set(),
      visited: new Set(),
      ...played(world)[userId],
    };
    all.set(userId, activity);
  }
  return activity;
}

/** The times of the last claim and of the next one. */
export function cycleOf(world: World, userId: number) {
  const {time} = activityOf(world, userId).lastClaim;
  return {lastTimestamp: time, nextTimestamp: time + world.gameCycle};
}
