/**
 * Flings through the coin list and through 500 news with the processor slowed four times, and through a list of plain
 * texts the same way, drags over a chart of 2,000 points, and prints how many frames each of them dropped. E2E_KEEP_BUILD=1 measures the last build of the
 * browser tests again.
 */
import type {Browser, BrowserContextOptions, CDPSession, Page} from 'playwright-core';
import {acceptScripts, appUrl, openStage} from '../../e2e/stage';
import {drag, phone, phoneLooking} from '../../e2e/phone';

const SLOWDOWN = 4;
const FRAME = 1000 / 60;
const FLINGS = 12;
const NEWS = 500;

type List = {
  name: string;
  address?: string;
  firstRow: string;
  device?: BrowserContextOptions;
  prepare?: (page: Page) => Promise<unknown>;
  /** A finger moves sideways over it, and nothing scrolls. */
  isChart?: true;
};

/** Makes the list of the latest news as long as one that somebody has read for an hour. */
const lengthenNews = (page: Page) =>
  page.route('**/rubrics/all/**', async route => {
    const response = await route.fetch();
    const lists: {rubricId: number; result: {items: {id: number}[]}}[] = await response.json();
    const latest = lists.find(({rubricId}) => rubricId === -1)!.result;
    const {items} = latest;
    latest.items = Array.from({length: NEWS}, (_, place) => ({
      ...items[place % items.length],
      id: items[0].id + place + 1,
    }));
    await route.fulfill({response, json: lists});
  });

const lists: List[] = [
  {name: 'Plain texts', address: `${appUrl}?plain-rows`, firstRow: 'Row 1'},
  {name: 'Coin list', firstRow: 'Bitcoin'},
  {
    name: `${NEWS} news`,
    firstRow: 'Latest news',
    device: phoneLooking({main_screen: 'News'}),
    prepare: lengthenNews,
  },
  {name: 'Chart', address: `${appUrl}?gallery#charts`, firstRow: 'Line and candles', isChart: true},
];

/** Loads all pages of the list, so that the measured time goes to drawing alone. */
async function loadRows(session: CDPSession) {
  const wheel = {x: 195, y: 400, speed: 4000, gestureSourceType: 'mouse'} as const;
  for (let step = 0; step < 5; step++) {
    await session.send('Input.synthesizeScrollGesture', {...wheel, yDistance: -4000});
  }
  await session.send('Input.synthesizeScrollGesture', {...wheel, yDistance: 20_000});
}

async function droppedFrames(browser: Browser, list: List) {
  const {address = appUrl, firstRow, device = phone, prepare, isChart} = list;
  const context = await browser.newContext(device);
  const page = await context.newPage();
  await acceptScripts(page);
  await prepare?.(page);
  await page.goto(address);
  await page.getByText(firstRow, {exact: true}).first().waitFor();
  const session = await context.newCDPSession(page);
  if (!isChart) await loadRows(session);
  const chart = isChart && (await page.getByLabel('Chart', {exact: true}).first().boundingBox());
  const [from, to] = chart
    ? [
        [30, chart.y + 150],
        [290, chart.y + 150],
      ]
    : [
        [195, 680],
        [195, 120],
      ];

  await session.send('Emulation.setCPUThrottlingRate', {rate: SLOWDOWN});
  await page.evaluate(() => {
    const times: number[] = [];
    Object.assign(window, {times});
    requestAnimationFrame(function note(time) {
      times.push(time);
      requestAnimationFrame(note);
    });
  });
  for (let fling = 0; fling < FLINGS; fling++) await drag(session, from, to, 16);
  const times = await page.evaluate(() => (window as unknown as {times: number[]}).times);
  const way = await page.evaluate(() =>
    Math.max(...[...document.querySelectorAll('div')].map(({scrollTop}) => scrollTop)),
  );
  await context.close();
  if (!isChart && way < FLINGS * 100) throw new Error('The list has not moved');
  const dropped = times
    .slice(1)
    .reduce((sum, time, index) => sum + Math.max(0, Math.round((time - times[index]) / FRAME) - 1), 0);
  return {dropped, total: times.length - 1 + dropped};
}

const stage = await openStage();
const {browser, close} = await stage.openBrowser();
try {
  for (const list of lists) {
    const {dropped, total} = await droppedFrames(browser, list);
    console.log(
      `${list.name}: ${dropped} of ${total} frames dropped (${((100 * dropped) / total).toFixed(0)} %)`,
    );
  }
} finally {
  await close();
  stage.close();
}
