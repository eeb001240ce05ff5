import {getOffsetTimestamp} from '../texts/dates';

type Claim = {lastTimestamp?: number; nextTimestamp?: number};

/** Percent of the time between two claims that has passed; 100 and more is ready to claim. */
export function getFarmingReadinessPercentage(
  {lastTimestamp = 0, nextTimestamp = 0}: Claim,
  now = getOffsetTimestamp(),
): number {
  const percent = 100 - (nextTimestamp - now) / ((nextTimestamp - lastTimestamp) / 100);
  return Number.isFinite(percent) ? percent : 0;
}
