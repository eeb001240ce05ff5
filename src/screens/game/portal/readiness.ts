import type {RootState} from '#/store/store';
import {utils} from '#/utils';

type Known = Pick<RootState, 'app' | 'farming'>;

/** How far the cycle has run, in degrees; 360 and more is ready to claim. A game that isn't loaded yet is known by the start data. */
export function readyDegrees({app, farming}: Known, now?: number) {
  const claim = farming.farming_payload.info?.claim;
  const atStart = app.init_response_data?.farming;
  const times = {
    lastTimestamp: claim?.lastTimestamp || atStart?.lastTimestamp || 0,
    nextTimestamp: claim?.nextTimestamp || atStart?.nextTimestamp || 0,
  };
  return Math.round(utils.getFarmingReadinessPercentage(times, now) * 3.6);
}
