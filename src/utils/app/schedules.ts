import {runAfter} from '#/platform/running/timers';
import type {RootState} from '#/store/store';
import {currentSeconds} from '../texts/dates';

const DAY = 86400;

type AppState = RootState['app'];
type RatingState = Pick<AppState, 'store_rated' | 'rate_seen' | 'app_start_counter'>;
type ScheduleState = Pick<AppState, 'init_response_data' | 'app_start_counter'>;

/** Whether to ask for a rating: after 15 starts, and again 14 days after the last time. */
export function shouldAskToRate(
  {store_rated, rate_seen, app_start_counter}: RatingState,
  now = currentSeconds(),
): boolean {
  if (store_rated) return false;
  return rate_seen ? rate_seen + 14 * DAY <= now : app_start_counter >= 15;
}

/** Whether the server's schedule sends the user to a promotion on this start, and whether at once. */
export function checkRedirect(
  {init_response_data, app_start_counter}: ScheduleState,
  {key, since, force}: {key: string; since: number; force: boolean},
  now = currentSeconds(),
) {
  const rule = init_response_data?.schedule_app_display?.[key];
  const count = rule?.count || 1;
  const isActive = rule?.active || force;
  const isThisStart = isActive && rule?.type === 'sessions' && app_start_counter % count === 0;
  const isDue = isActive && rule?.type === 'days' && since + DAY * count <= now;
  return {conditionsMet: isThisStart || isDue, redirectNow: isDue};
}

/** Runs a step some minutes later; it can't be called off, so the step asks whether it still makes sense. */
export const redirectWithTimeout = (step: () => void = () => {}, minutes = 0) => {
  runAfter(minutes * 60_000, step);
};
