import type {NotificationType} from '#/types/notifications';
import type {World} from '../../world';
import {alertsOf, type Alert} from '../alerts/alerts';
import {coinValue, folioValue, globalValue, parameterOf} from '../alerts/figures';
import {look} from '../alerts/watch';
import {makeCoins} from '../market';
import {foliosOf} from '../portfolios/portfolios';
import type {Entry} from './entry';

/** An entry that no device has shown yet. */
export type Report = Omit<Entry, 'id' | 'read'>;

type Watching = {
  type: NotificationType;
  name: (alert: Alert) => string | number;
  valueOf: (alert: Alert) => (time: number) => number;
  unitOf?: (alert: Alert) => string;
};

/** What these alerts have found since they were last looked at. */
const watch = (
  world: World,
  alerts: Alert[],
  {type, name, valueOf, unitOf = ({currency}) => currency}: Watching,
): Report[] =>
  alerts.flatMap(alert =>
    look(alert, world.seconds(), valueOf(alert)).map(({time, value, rose}) => ({
      timestamp: time,
      type,
      event: rose ? 'rose' : 'fell',
      name: name(alert),
      value: {amount: value, unit: unitOf(alert)},
    })),
  );

/** What the alerts of a device have found since the last look. */
export const deviceReports = (world: World, device: string): Report[] => [
  ...watch(world, alertsOf(world, 'coins', device), {
    type: 'coin',
    name: ({targetId}) => world.data(makeCoins)[targetId - 1].name,
    valueOf: ({targetId, currency}) => coinValue(world, targetId, currency),
  }),
  ...watch(world, alertsOf(world, 'globals', device), {
    type: 'global',
    name: ({targetId}) => targetId,
    valueOf: ({targetId}) => globalValue(world, targetId),
    unitOf: ({targetId}) => parameterOf(targetId, 'en').unit,
  }),
];

const madeReports = () => new Map<number, Report[]>();

/** All that the alerts on an account's portfolios have found so far: each of its devices tells it. */
export function accountReports(world: World, userId: number): Report[] {
  const fresh = foliosOf(world, userId).flatMap(folio =>
    watch(world, alertsOf(world, 'folios', folio.id), {
      type: 'trevano',
      name: () => folio.name,
      valueOf: ({currency}) => folioValue(world, folio, currency),
    }),
  );
  const all = [...(world.data(madeReports).get(userId) ?? []), ...fresh];
  world.data(madeReports).set(userId, all);
  return all;
}
