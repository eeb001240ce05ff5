/**
 * What long lists of cards that can be dragged cost beside ordinary ones, with the processor slowed four times: the time
 * until a portfolio of 200 coins is drawn beside one of 20, and the work of a refresh of prices with 300 pinned coins
 * beside one with 30. Medians of alternating runs. E2E_KEEP_BUILD=1 measures the last build of the browser tests again.
 */
import type {Page} from 'playwright-core';
import {openScreen, whenStarted} from '../../e2e/appStore';
import {openPhone, phoneWith} from '../../e2e/phone';
import {acceptScripts, appUrl, openStage} from '../../e2e/stage';
import {coinIds, makeFolios} from './folios';

const SLOWDOWN = 4;
const RUNS = 5;
/** Nothing is drawn any more when the page has stayed the same for so long, in milliseconds. */
const REST = 1000;

const stage = await openStage();
const {browser, close} = await stage.openBrowser();

/** Waits until the page rests, and tells when it last changed. */
const rest = (page: Page) =>
  page.evaluate(
    REST =>
      new Promise<number>(resolve => {
        let changed = performance.now();
        const watcher = new MutationObserver(() => (changed = performance.now()));
        watcher.observe(document.body, {subtree: true, childList: true, characterData: true});
        const timer = setInterval(() => {
          if (performance.now() - changed < REST) return;
          clearInterval(timer);
          watcher.disconnect();
          resolve(changed);
        }, 100);
      }),
    REST,
  );

/** Opens the app on a phone that has saved these fields, and slows it down once it rests. */
async function openSlowly(saved: object) {
  const context = await openPhone(browser, phoneWith(saved));
  const page = await context.newPage();
  await acceptScripts(page);
  await page.goto(appUrl);
  await whenStarted(page);
  await rest(page);
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', {rate: SLOWDOWN});
  await session.send('Performance.enable');
  /** The seconds in which the page has worked so far. */
  const work = async () => {
    const {metrics} = await session.send('Performance.getMetrics');
    return metrics.find(({name}) => name === 'TaskDuration')!.value;
  };
  return {page, work, close: () => context.close()};
}

/** The milliseconds until a portfolio of so many coins is drawn. */
async function drawPortfolio(count: number) {
  const {page, close} = await openSlowly({folio_all: makeFolios(1, count), folio_active_id: 0});
  const start = await page.evaluate(() => performance.now());
  await openScreen(page, 'Portfolio');
  const end = await rest(page);
  await close();
  return end - start;
}

/** The milliseconds of work that a refresh of prices takes with so many pinned coins. */
async function refreshPins(count: number) {
  const {page, work, close} = await openSlowly({pinned_coins: coinIds(count)});
  const before = await work();
  const answered = page.waitForResponse(response => response.url().includes('/coins/?'));
  await page.mouse.move(195, 300);
  await page.mouse.down();
  await page.mouse.move(195, 420, {steps: 12});
  await page.mouse.up();
  await answered;
  await rest(page);
  const after = await work();
  await close();
  return 1000 * (after - before);
}

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];

async function compare(name: string, measure: (count: number) => Promise<number>, few: number, many: number) {
  const times: Record<number, number[]> = {[few]: [], [many]: []};
  for (let run = 0; run < RUNS; run++)
    for (const count of [few, many]) times[count].push(await measure(count));
  const [one, other] = [median(times[few]), median(times[many])];
  console.log(
    `${name}: ${one.toFixed(0)} ms with ${few} coins, ${other.toFixed(0)} with ${many}, ratio ${(other / one).toFixed(2)}`,
  );
}

try {
  await compare('Portfolio drawn', drawPortfolio, 20, 200);
  await compare('Pinned prices refreshed', refreshPins, 30, 300);
} finally {
  await close();
  stage.close();
}
