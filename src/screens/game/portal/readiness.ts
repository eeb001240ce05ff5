import type {RootState} from '#/store/store';
import {utils} from '#/utils';

/** What the portal is drawn from. It tells the time anew when one of these changes, and stands still between. */
export const portalFields = ({app, farming, nav}: RootState) => ({
  screen: nav.current,
  life: app.app_state,
  isBusy: farming.farming_fetching,
  game: farming.farming_payload,
  atStart: app.init_response_data?.farming,
});

type Known = Pick<ReturnType<typeof portalFields>, 'game' | 'atStart'>;

/** How far the cycle has run, in degrees; 360 and more is ready to claim. A game that isn't loaded yet is known by the start data. */
export function readyDegrees({game, atStart}: Known, now?: number) {
  const claim = game.info?.claim;
  const times = {
    lastTimestamp: claim?.lastTimestamp || atStart?.lastTimestamp || 0,
    nextTimestamp: claim?.nextTimestamp || atStart?.nextTimestamp || 0,
  };
  return Math.round(utils.getFarmingReadinessPercentage(times, now) * 3.6);
}
