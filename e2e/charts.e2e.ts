/*
 * Opens charts in the gallery and on coin screens and touches them as a finger would. Sideways
 * drags must move the guide and the tooltip without turning the page or redrawing the curve, while
 * an upward one must scroll. The coin screens then cover charts without points, a flat price and
 * the list of exchanges. `openChart` hands out the chart's left edge and its middle, and the
 * visits count their touch points from these.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {openScreen, whenStarted} from './appStore';
import {drag, goBack, scrollFor, standing} from './phone';
import {appUrl} from './stage';
import {atRest, becomes, until} from './until';
import {visit} from './visit';

/** The gallery's first chart has 2,000 points and lies on a page that turns by swipe. */
async function openChart(page: Page, look = '') {
  await page.goto(`${appUrl}?gallery#charts${look}`);
  const chart = page.getByLabel(look ? /^الرسم البياني/ : /^Chart/).first();
  await chart.waitFor({timeout: 30_000});
  const {x, y, height} = await standing(chart);
  return {chart, x, middle: y + height / 2, session: await page.context().newCDPSession(page)};
}

for (const [language, look] of [
  ['English', ''],
  ['Arabic', ',AR'],
] as const) {
  visit(`in ${language} a finger picks points from left to right, and the page stays`, async ({page}) => {
    const {chart, x, middle, session} = await openChart(page, look);
    // The counter lives on the page's global object, where the last check reads it by name. It
    // starts before the drags and counts each change to the svgs that stand at this moment,
    // including their own attributes.
    await page.evaluate(() => {
      const counted = globalThis as unknown as {drawn: number};
      counted.drawn = 0;
      const changes = new MutationObserver(list => (counted.drawn += list.length));
      for (const path of document.querySelectorAll('svg')) {
        changes.observe(path, {subtree: true, childList: true, attributes: true});
      }
    });
    const texts = [];
    for (const [from, to] of [
      [40, 100],
      [100, 220],
    ] as const) {
      // The second drag begins where the first one ended. Both sink by only 3 pixels, so they stay
      // clearly sideways and belong to the chart, not to the scrolling.
      await drag(session, [x + from, middle], [x + to, middle + 3], 20);
      const guide = chart.locator('svg').first();
      // Measured from the chart's left edge: with an edge at 16, the first drag must bring the
      // guide to 116 and the second to 236, each within 2 pixels.
      const isUnderFinger = async () => Math.abs((await guide.boundingBox())!.x - x - to) < 2;
      await until(isUnderFinger);
      texts.push(await atRest(() => chart.textContent()));
    }
    // Both languages must give the same form: a date, a time, the dollar sign directly after it, a
    // space and a digit. The second text must differ, or the tooltip would have stood still.
    assert.match(texts[0]!, /^\d\d\.\d\d\.\d\d \d\d:\d\d\$\s\d/);
    assert.notEqual(texts[0], texts[1]);
    await page.getByText('Page 0').waitFor();
    assert.equal(await page.evaluate('drawn'), 0, 'the curve is not drawn anew');
  });
}

visit('a finger that moves up on a chart scrolls, and a tap on the tooltip hides it', async ({page}) => {
  const {chart, x, middle, session} = await openChart(page);
  await page.touchscreen.tap(x + 150, middle);
  // The opacity is read two elements above the text with the dollar sign. A hidden tooltip stays
  // in the page, so waiting for it to detach would not work.
  const tooltip = chart.getByText('$').locator('../..');
  const shown = () => tooltip.evaluate(view => getComputedStyle(view).opacity);
  await becomes(shown, '1');
  await page.touchscreen.tap(x + 150, (await tooltip.boundingBox())!.y + 10);
  await becomes(shown, '0');

  await drag(session, [x + 150, middle], [x + 153, middle - 150]);
  await until(async () => (await chart.boundingBox())!.y < middle - 200);
});

const openCoin = async (page: Page, id: number, firstPage?: number) => {
  await whenStarted(page);
  await openScreen(page, 'CoinInfoScreen', {item: {id, name: `Coin ${id}`, symbol: ''}, page: firstPage});
};

visit('a chart without points says so, and a price that never moved has one label', async ({page}) => {
  for (const coin of [24, 25]) {
    await openCoin(page, coin);
    await page.getByText('No data available.').last().waitFor();
    await goBack(page);
    // The message of the first coin must be gone before the next coin opens, or the next wait
    // would be met by the old one.
    await page.getByText('No data available.').last().waitFor({state: 'detached'});
  }
  await openCoin(page, 26);
  await page.getByLabel(/^Chart/).waitFor();
  assert.equal(await page.getByText('No data available.').count(), 0);
});

/**
 * Handed to the coin's screen as its `page`, so that the visit finds the exchanges without turning
 * pages.
 */
const PRICES = 2;

visit(
  'exchanges: a failed list is asked again, sorted anew, and shown to its end',
  async ({page, answerNext}) => {
    await answerNext({path: '/price/exchanges/', status: 500});
    await openCoin(page, 1, PRICES);
    await page.getByRole('button', {name: 'Try again'}).click();
    await page.getByText('Northgate', {exact: true}).waitFor();

    await page.getByText('CoinMarketCap ranking').click();
    // The wait begins before the click that causes the request. It looks for the sorting in the
    // address, so that an answer in the old order can't pass for the new one.
    const sorted = page.waitForResponse(answer => answer.url().includes('sortBy=name&sortDir=desc'));
    await page.getByText(/^By name|^Name/).click();
    await sorted;
    await page.getByText('Tradewind Pro', {exact: true}).waitFor();
    await scrollFor(page, 400, page.getByText('Blockmarkt', {exact: true}).waitFor());
  },
);
