/*
 * Stores alerts in one list for each kind and owner, and adds, edits, switches and removes them
 * there. Levels sent by a client are cleaned before they reach an alert. The caller supplies the
 * current figure, which becomes `base`, while `checked` takes the world's time; `look` in watch.ts
 * counts from these two.
 */
import type {AlertLevels} from '#/types/alerts';
import {Refusal} from '../../refusal';
import type {World} from '../../world';
import {parameterIds} from './figures';
import type {Watched} from './watch';

/** Alerts on coins and on the market belong to a device, those on portfolios to an account. */
export type AlertKind = 'coins' | 'globals' | 'folios';

/** `targetId` is the coin, the figure or the portfolio that is watched. */
export type Alert = Watched & {targetId: number};

/**
 * One counter serves all kinds and owners, so an id isn't given out again after its alert is
 * removed.
 */
const makeAlerts = () => ({lastId: 0, lists: new Map<string, Alert[]>()});

/**
 * An owner without alerts gets a new empty array that isn't stored, so additions must go through
 * `setAlerts`.
 */
export const alertsOf = (world: World, kind: AlertKind, owner: string | number) =>
  world.data(makeAlerts).lists.get(`${kind} ${owner}`) ?? [];

const setAlerts = (world: World, kind: AlertKind, owner: string | number, alerts: Alert[]) =>
  world.data(makeAlerts).lists.set(`${kind} ${owner}`, alerts);

function readLevels(sent: Partial<AlertLevels>): AlertLevels {
  // Missing, negative or unreadable numbers become 0, which `look` treats as no condition: above
  // '105' with below -3 gives 105 and 0.
  const number = (value: unknown) => Math.max(0, Number(value) || 0);
  const [above, below, aboveDx, belowDx] = [sent.above, sent.below, sent.aboveDx, sent.belowDx].map(number);
  if (!above && !below && !aboveDx && !belowDx) throw new Refusal(400, 'error.empty');
  return {above, below, aboveDx, belowDx, currency: sent.currency || 'USD', quantity: sent.quantity ? 1 : 0};
}

/** `valueNow` is what changes are counted from. */
export function addAlert(
  world: World,
  kind: AlertKind,
  owner: string | number,
  targetId: number,
  levels: Partial<AlertLevels>,
  valueNow: number,
) {
  const alert: Alert = {
    id: ++world.data(makeAlerts).lastId,
    targetId,
    ...readLevels(levels),
    active: true,
    checked: world.seconds(),
    base: valueNow,
  };
  setAlerts(world, kind, owner, [...alertsOf(world, kind, owner), alert]);
  return alert;
}

export function findAlert(world: World, kind: AlertKind, owner: string | number, id: number) {
  const alert = alertsOf(world, kind, owner).find(each => each.id === id);
  if (!alert) throw new Refusal(404, 'error.not_found');
  return alert;
}

/** A changed alert starts anew, and is on. */
export function editAlert(world: World, alert: Alert, levels: Partial<AlertLevels>, valueNow: number) {
  // `readLevels` runs before anything is assigned, so refused levels leave the alert as it was. A
  // level left out becomes 0 and doesn't keep its old value.
  Object.assign(alert, readLevels(levels), {active: true, checked: world.seconds(), base: valueNow});
}

export function switchAlert(world: World, alert: Alert, active: boolean, valueNow: number) {
  // Moving `checked` and `base` forward keeps the time spent switched off from being reported
  // later.
  Object.assign(alert, {active, checked: world.seconds(), base: valueNow});
}

export function removeAlert(world: World, kind: AlertKind, owner: string | number, id: number) {
  const {id: gone} = findAlert(world, kind, owner, id);
  setAlerts(
    world,
    kind,
    owner,
    alertsOf(world, kind, owner).filter(alert => alert.id !== gone),
  );
}

const hadDefaults = () => new Set<string>();

/** The usual alerts on the market, once for each device: changes that happen every few days. */
export function addDefaults(world: World, device: string, valueOf: (parameterId: number) => number) {
  const had = world.data(hadDefaults);
  // The set remembers the device, so defaults that were removed don't come back.
  if (had.has(device) || alertsOf(world, 'globals', device).length) return;
  had.add(device);
  parameterIds.slice(0, 3).forEach(id => {
    const value = valueOf(id);
    // A figure of 2.4e12 gives a twentieth, 120e9, in whole billions; a share of 54 gives 2
    // points. Large figures must be at least 10e9, or the change rounds to 0 and `readLevels`
    // refuses it.
    const change = value < 100 ? 2 : Math.round(value / 20 / 1e9) * 1e9;
    addAlert(world, 'globals', device, id, {aboveDx: change, belowDx: change}, value);
  });
}
