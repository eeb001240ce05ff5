import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {drag} from './phone';
import {appUrl} from './stage';
import {visit} from './visit';

/** The gallery's first chart has 2,000 points and lies on a page that turns by swipe. */
async function openChart(page: Page, look = '') {
  await page.goto(`${appUrl}?gallery#charts${look}`);
  const chart = page.getByLabel(look ? 'الرسم البياني' : 'Chart', {exact: true}).first();
  await chart.waitFor({timeout: 30_000});
  const {x, y, height} = (await chart.boundingBox())!;
  return {chart, x, middle: y + height / 2, session: await page.context().newCDPSession(page)};
}

for (const [language, look] of [
  ['English', ''],
  ['Arabic', ',AR'],
] as const) {
  visit(`in ${language} a finger picks points from left to right, and the page stays`, async ({page}) => {
    const {chart, x, middle, session} = await openChart(page, look);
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
      await drag(session, [x + from, middle], [x + to, middle + 3], 20);
      texts.push(await chart.textContent());
      const guide = (await chart.locator('svg').first().boundingBox())!;
      assert.ok(Math.abs(guide.x - x - to) < 2, `the guide stands under the finger at ${to}`);
    }
    assert.match(texts[0]!, /^\d\d\.\d\d\.\d\d \d\d:\d\d\$ \d/);
    assert.notEqual(texts[0], texts[1]);
    await page.getByText('Page 0').waitFor();
    assert.equal(await page.evaluate('drawn'), 0, 'the curve is not drawn anew');
  });
}

visit('a finger that moves up on a chart scrolls, and a tap on the tooltip hides it', async ({page}) => {
  const {chart, x, middle, session} = await openChart(page);
  await page.touchscreen.tap(x + 150, middle);
  const tooltip = chart.getByText('$').locator('../..');
  const shown = () => tooltip.evaluate(view => getComputedStyle(view).opacity);
  await page.waitForTimeout(100);
  assert.equal(await shown(), '1');
  await page.touchscreen.tap(x + 150, (await tooltip.boundingBox())!.y + 10);
  await page.waitForTimeout(100);
  assert.equal(await shown(), '0');

  await drag(session, [x + 150, middle], [x + 153, middle - 150]);
  await page.waitForTimeout(300);
  assert.ok((await chart.boundingBox())!.y < middle - 200, 'the page has scrolled');
});
