/*
 * Tests alerts on portfolios from setting one up to the notification on a phone. The clock is
 * testStart plus passed, so moving passed ahead by an hour lets the alert be reached. Requests set
 * up devices and alerts, while the notifications are mostly read by calling notificationPage
 * directly, without a request. The order matters: a phone has to be started for a user before that
 * user's alerts can show on it.
 */
import type {FolioAlert} from '#/types/init';
import {asking, serveClients, testStart} from '../forTests';
import {notificationPage} from './notifications';

let served: Awaited<ReturnType<typeof serveClients>>;
let passed = 0;

beforeAll(async () => {
  served = await serveClients({clock: () => testStart + passed});
});
afterAll(() => served.stop());
beforeEach(() => {
  passed = 0;
  served.world.reset();
});

const HOUR = 3_600_000;

/** A start of the app on a phone: as this user, or as a guest. */
const startOn = (device: string, userId?: number) =>
  asking(served.world, userId)(`GET start/?deviceToken=${device}`);
/**
 * The language is fixed to English because the tests pick out titles by their English beginning.
 */
const titles = (device: string) => notificationPage(served.world, device, 'en').items.map(({title}) => title);

/** Ada's first portfolio has an alert that reports each change, or only the first one. */
async function watchFolio(quantity: 0 | 1) {
  const ask = asking(served.world, 1);
  const [{id}] = await ask<{id: number}[]>('GET trevano/');
  // The limits are 1 on either side, close enough to be reached within the hour that the tests let
  // pass. A quantity of 1 asks for a single report.
  await ask(`POST alerts/trevano/${id}/`, {aboveDx: 1, belowDx: 1, currency: 'USD', quantity});
  const alerts = () => ask<FolioAlert[]>(`GET alerts/trevano/${id}/`);
  return {alerts};
}

test("a portfolio's alert is told once on each phone of the account, and to nobody else", async () => {
  // Other notifications may be on the phone too, so only titles that begin with the portfolio's
  // name are counted.
  const told = (device: string) => titles(device).filter(title => title.startsWith('Long term'));
  for (const device of ['phone', 'tablet']) await startOn(device, 1);
  await watchFolio(1);
  passed = HOUR;
  // The phone is read twice on purpose: a second reading must not add the same report again.
  for (const device of ['phone', 'tablet', 'phone']) expect(told(device)).toHaveLength(1);
  // The same phone passes to user 2, then to a guest, and back to user 1. The report has to
  // disappear for the first two and return exactly once.
  for (const [userId, count] of [
    [2, 0],
    [undefined, 0],
    [1, 1],
  ]) {
    await startOn('phone', userId);
    expect(told('phone')).toHaveLength(count!);
  }
});

test('an alert that reports once is off as soon as it was reached', async () => {
  // No device is started here, so the alert must switch itself off even when there is no phone to
  // tell.
  const {alerts} = await watchFolio(1);
  expect(await alerts()).toMatchObject([{active: true}]);
  passed = HOUR;
  expect(await alerts()).toMatchObject([{active: false}]);
});

test.each([
  ['en', /\d\d,\d{3}/],
  ['es', /\d\d,\d{3}/],
  ['de', /\d\d\.\d{3}/],
  ['ru', /\d\d\u00A0\d{3}/],
  ['ar', /\d\d\u00A0\d{3}/],
])('amounts are written as the app does it: %s', async (language, amount) => {
  await startOn('phone', 1);
  await watchFolio(1);
  passed = HOUR;
  expect(notificationPage(served.world, 'phone', language).items[0]!.description).toMatch(amount);
});
