/*
 * Turns stored alerts into the records sent to clients, leaving out `checked` and `base`, and
 * replaces `targetId` with a description of the coin or market figure.
 */
import type {CoinAlert, GlobalAlert} from '#/types/alerts';
import type {FolioAlert} from '#/types/init';
import type {World} from '../../world';
import {coinMention} from '../coinRecords';
import type {Alert} from './alerts';
import {parameterOf} from './figures';

/** What the lists of all kinds say about an alert. */
export const folioAlert = ({
  id,
  above,
  below,
  aboveDx,
  belowDx,
  currency,
  quantity,
  active,
}: Alert): FolioAlert => ({id, above, below, aboveDx, belowDx, currency, quantity, active});

/**
 * When `coinMention` finds nothing, the record still carries the coin's id.
 */
export const coinAlert = (world: World, host: string, alert: Alert): CoinAlert => ({
  ...folioAlert(alert),
  coin: coinMention(world, host, alert.targetId) ?? {id: alert.targetId},
});

export const globalAlert = (alert: Alert, language: string): GlobalAlert => ({
  ...folioAlert(alert),
  global: parameterOf(alert.targetId, language),
});
