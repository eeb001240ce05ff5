/*
 * Works out a user's state in the points game and carries out its actions. What is stored is the
 * record from `activityOf`, which `claim`, `applyCode` and `takeBonus` change in place; points,
 * boosts and the bonus are computed anew at each call from that record, the account and the
 * world's clock. `gameInfo` gathers them for the answer, and `takeBonus` reads its amount there
 * too, so the bonus shown and the bonus paid come from the same sum.
 */
import type {FarmingData, FarmingInfo} from '#/types/farming';
import {Refusal} from '../../refusal';
import type {World} from '../../world';
import {spread} from '../chance';
import {absolute, accountOf, accounts} from '../people/accounts';
import {activityOf, cycleOf} from './activity';
import {DAY} from '../times';

const REFERRAL_LIMIT = 10;
/** Points of one cycle before the boosts. */
const YIELD = 12;
const BONUS_PER_MONTH = 50;

/** Five letters and digits, others for each user. */
const codeOf = (userId: number) => (userId * 7919 + 10_000_019).toString(36).toUpperCase().padStart(5, '0');

const canClaim = (world: World, userId: number) => world.seconds() >= cycleOf(world, userId).nextTimestamp;

function boostsOf(world: World, userId: number): FarmingInfo['boosts'] {
  const {banned, rating} = accountOf(world, userId)!;
  const {days} = activityOf(world, userId);
  return {
    earlyRegister: userId < 100 ? 0.2 : 0,
    activity: {value: Math.round(rating / 10) / 10},
    // Each day in a row counts a little more.
    stick: {value: days / 10, scale: Array.from({length: 7}, (_, day) => (day + 1) / 10)},
    penalty: banned
      ? {value: 0.5, reason: 'Advertising in comments', timestamp: world.seconds() + 3 * DAY}
      : null,
  };
}

/** What the next claim brings. */
function pointsOf(world: World, userId: number) {
  const {earlyRegister = 0, activity, stick, penalty} = boostsOf(world, userId);
  // `??` binds weaker than `+`, so a penalty replaces the whole sum instead of lowering it: a
  // banned user gets 12 * 0.5 = 6 points. Otherwise an id below 100, a rating of 30 and 7 days
  // make 1 + 0.2 + 0.3 + 0.7 = 2.2, thus 26.4 points.
  const boost = penalty?.value ?? 1 + earlyRegister + (activity?.value ?? 0) + (stick?.value ?? 0);
  return Number((YIELD * boost).toFixed(2));
}

/**
 * Months of 30 days, and only full ones: 95 days give 3, and so a bonus of 150 points.
 */
const monthsSince = (world: World, time: number) => Math.floor((world.seconds() - time) / (30 * DAY));

export function gameInfo(world: World, host: string, userId: number): FarmingInfo {
  const {balance, lastClaim, friends, bonusTaken} = activityOf(world, userId);
  const fullMonths = monthsSince(world, accountOf(world, userId)!.createdAt);
  const referrals = friends.map(id => {
    const {nickname, image} = accountOf(world, id)!.user;
    return {nickname, avatar: absolute(host, image), balance: 40 + spread(id, 1, 900)};
  });
  return {
    balance: Number(balance.toFixed(2)),
    referralCode: codeOf(userId),
    referralLimit: REFERRAL_LIMIT,
    referrals,
    statistics: {
      claim: pointsOf(world, userId),
      lastClaim: lastClaim.points,
      referralTPS24h: Number((referrals.length * 1.35).toFixed(2)),
    },
    claim: {active: canClaim(world, userId), ...cycleOf(world, userId)},
    boosts: boostsOf(world, userId),
    retrodrop: {value: bonusTaken ? 0 : fullMonths * BONUS_PER_MONTH, fullMonths},
  };
}

export const gameData = (world: World, host: string, userId: number): FarmingData => ({
  rating: accountOf(world, userId)!.rating,
  info: gameInfo(world, host, userId),
});

export function claim(world: World, userId: number) {
  const activity = activityOf(world, userId);
  // Checked before anything changes, so a refused claim leaves balance and cycle as they were.
  if (!canClaim(world, userId)) throw new Refusal(400, 'error.claim');
  const points = pointsOf(world, userId);
  activity.balance += points;
  activity.lastClaim = {time: world.seconds(), points};
}

/** Applies a friend's code, once; tells whether it counted. */
export function applyCode(world: World, userId: number, code: string) {
  const own = activityOf(world, userId);
  const friend = [...world.data(accounts).keys()].find(id => codeOf(id) === code.trim().toUpperCase());
  if (!friend || friend === userId || own.invitedWith) return false;
  const {friends} = activityOf(world, friend);
  // A full list refuses before `invitedWith` is set, so the user can still apply another code.
  if (friends.length >= REFERRAL_LIMIT) return false;
  own.invitedWith = code;
  friends.push(userId);
  return true;
}

/** The points for the months before the game existed, once. */
export function takeBonus(world: World, host: string, userId: number) {
  const activity = activityOf(world, userId);
  // Must come before `bonusTaken` is set, since `gameInfo` gives 0 from then on; that is also why
  // a second call adds nothing.
  activity.balance += gameInfo(world, host, userId).retrodrop?.value ?? 0;
  activity.bonusTaken = true;
}
