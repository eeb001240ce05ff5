import type {NotificationItem, NotificationType} from '#/types/notifications';
import type {World} from '../../world';
import {alertsOf, type Alert} from '../alerts/alerts';
import {coinValue, folioValue, globalValue, parameterOf} from '../alerts/figures';
import {look} from '../alerts/watch';
import {fill, pick} from '../chance';
import {answersTo} from '../comments/thread';
import {commentTexts} from '../comments/texts';
import {deviceOf} from '../devices';
import {makeCoins} from '../market';
import {accountOf} from '../people/accounts';
import {foliosOf} from '../portfolios/portfolios';
import type {Entry} from './entry';
import {sampleEntries} from './samples';
import {notificationTexts} from './texts';

type Center = {entries: Entry[]; collected: number};

const makeCenters = () => ({lastId: 0, byDevice: new Map<string, Center>()});

function centerOf(world: World, device: string) {
  const centers = world.data(makeCenters);
  let center = centers.byDevice.get(device);
  if (!center) {
    const entries = sampleEntries(world, deviceOf(world, device).since);
    center = {collected: world.seconds(), entries: entries.map(entry => ({...entry, id: ++centers.lastId}))};
    centers.byDevice.set(device, center);
  }
  return center;
}

/** What the alerts of a device and of its user have found since the last look. */
function reports(world: World, device: string): Omit<Entry, 'id' | 'read'>[] {
  const now = world.seconds();
  const watch = (
    alerts: Alert[],
    type: NotificationType,
    name: (alert: Alert) => string | number,
    valueOf: (alert: Alert) => (time: number) => number,
    unitOf = ({currency}: Alert) => currency,
  ) =>
    alerts.flatMap(alert =>
      look(alert, now, valueOf(alert)).map(({time, value, rose}) => ({
        timestamp: time,
        type,
        event: rose ? ('rose' as const) : ('fell' as const),
        name: name(alert),
        value: {amount: value, unit: unitOf(alert)},
      })),
    );
  const {userId} = deviceOf(world, device);
  const coinName = ({targetId}: Alert) => world.data(makeCoins)[targetId - 1].name;
  return [
    ...watch(alertsOf(world, 'coins', device), 'coin', coinName, ({targetId, currency}) =>
      coinValue(world, targetId, currency),
    ),
    ...watch(
      alertsOf(world, 'globals', device),
      'global',
      ({targetId}) => targetId,
      ({targetId}) => globalValue(world, targetId),
      ({targetId}) => parameterOf(targetId, 'en').unit,
    ),
    ...foliosOf(world, userId ?? 0).flatMap(folio =>
      watch(
        alertsOf(world, 'folios', folio.id),
        'trevano',
        () => folio.name,
        ({currency}) => folioValue(world, folio, currency),
      ),
    ),
  ];
}

/**
 * The device's entries, the newest first, with what has happened since they were last asked for. Whoever has registered
 * on it begins with none.
 */
export function entriesOf(world: World, device: string): Entry[] {
  const center = centerOf(world, device);
  const now = world.seconds();
  const {userId} = deviceOf(world, device);
  const answers = answersTo(world, userId ?? 0, center.collected, now).map(
    ({kind, authorId, date, text}) => ({
      timestamp: date,
      type: kind === 'article' ? ('comment' as const) : ('selvar_comment' as const),
      event: kind === 'article' ? ('comment' as const) : ('selvar_comment' as const),
      name: accountOf(world, authorId)?.user.nickname ?? '',
      text,
    }),
  );
  const fresh = [...reports(world, device), ...answers].map(entry => ({
    ...entry,
    id: ++world.data(makeCenters).lastId,
    read: false,
  }));
  center.collected = now;
  const begin = accountOf(world, userId ?? 0)?.createdAt ?? 0;
  center.entries = [...fresh, ...center.entries]
    .filter(({timestamp}) => timestamp >= begin)
    .sort((a, b) => b.timestamp - a.timestamp);
  return center.entries;
}

export const hasUnread = (world: World, device: string) => entriesOf(world, device).some(({read}) => !read);

export function markRead(world: World, device: string, id?: number) {
  for (const entry of entriesOf(world, device)) if (id === undefined || entry.id === id) entry.read = true;
}

export function removeEntries(world: World, device: string, id?: number) {
  const rest = entriesOf(world, device).filter(entry => id !== undefined && entry.id !== id);
  centerOf(world, device).entries = rest;
}

const amountText = ({amount, unit}: {amount: number; unit: string}, language: string) =>
  unit === 'percent'
    ? `${amount.toFixed(1)}%`
    : `${new Intl.NumberFormat(language === 'ar' ? 'en' : language, {
        notation: amount > 1e9 ? 'compact' : 'standard',
        maximumSignificantDigits: 6,
      }).format(amount)} ${unit}`;

export function notificationItem(world: World, entry: Entry, language: string): NotificationItem {
  const {id, read, timestamp, type, event, name, value, text} = entry;
  const {answers} = commentTexts[language] ?? commentTexts.en;
  const values = {
    name: typeof name === 'number' ? parameterOf(name, language).name : name,
    value: value ? amountText(value, language) : '',
    text: text ?? pick(world.random(`notification ${id}`), answers),
  };
  const [title, description] = notificationTexts(event, language).map(each => fill(each, values));
  return {id, read, title, description, timestamp, type};
}
