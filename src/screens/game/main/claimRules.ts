import type {FarmingInfo} from '#/types/farming';
import {utils} from '#/utils';

export type Claim = Partial<FarmingInfo['claim']>;

export const isClaimable = (claim: Claim, now: number) =>
  Boolean(claim.active) || utils.getFarmingReadinessPercentage(claim, now) >= 100;

const twoDigits = (n: number) => String(n).padStart(2, '0');

/** The time until the next claim, as "HH:mm:ss"; a day and more counts on in hours. */
export function countdown({nextTimestamp = 0}: Claim, now: number) {
  const left = Math.max(0, nextTimestamp - now);
  return [left / 3600, (left / 60) % 60, left % 60].map(part => twoDigits(Math.floor(part))).join(':');
}

/** How far the bar reaches, in percent. Tenths are enough to see it grow. */
export const barPercent = (claim: Claim, now: number) =>
  Math.round(10 * utils.getFarmingReadinessPercentage(claim, now)) / 10;

const ROUND_END = 10;

/** A short bar keeps its round end whole: it begins further left instead of being narrower. */
export const barPlace = (percent: number) => ({
  width: Math.max(percent, ROUND_END),
  shift: Math.min(percent - ROUND_END, 0),
});
