import type {World} from '../../world';
import {crowdIds} from '../people/crowd';
import {DAY} from '../times';

/** What the points game knows about a user. */
export type Activity = {
  balance: number;
  lastClaim: {time: number; points: number};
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

/** The first sample user has played for a while and can claim now; everybody else begins. */
export function activityOf(world: World, userId: number): Activity {
  const all = world.data(makeActivities);
  let activity = all.get(userId);
  if (!activity) {
    const played = userId === 1;
    activity = {
      balance: played ? 1284.5 : 0,
      lastClaim: {time: world.seconds() - (played ? world.gameCycle + 60 : DAY), points: played ? 14.2 : 0},
      read: played ? 3 : 0,
      shared: played ? 4 : 0,
      friends: played ? crowdIds.slice(0, 4) : [],
      rewarded: new Set(played ? ['pin4coin', 'chosenCoin'] : []),
      visited: new Set(),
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
