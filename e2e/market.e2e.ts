import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {openScreen, stateOf} from './appStore';
import {drag} from './phone';
import {visit} from './visit';

const chip = (page: Page, index: number) => page.getByRole('toolbar').getByRole('button').nth(index);
const tab = (page: Page, name: string) => page.getByRole('tab', {name}).last();

async function pick(page: Page, index: number, option: string) {
  await chip(page, index).click();
  await page.getByRole('radio', {name: option, exact: true}).click();
  await page.getByRole('radio').first().waitFor({state: 'detached'});
}

/** The names of the first coins, from the top of the screen. */
async function firstCoins(page: Page) {
  const buttons = await page.getByLabel(/: …$/).all();
  const placed = await Promise.all(
    buttons.map(async button => ({
      name: (await button.getAttribute('aria-label'))!.replace(': …', ''),
      top: (await button.boundingBox())?.y ?? Infinity,
    })),
  );
  return placed
    .sort((a, b) => a.top - b.top)
    .slice(0, 4)
    .map(({name}) => name);
}

const isChart = (url: string, id: number, interval = '') =>
  url.includes(`/coins/${id}/charts/`) && url.includes(`interval=${interval}`);

visit('currency, period and sort outlive a restart, and the list has the order they name', async ({page}) => {
  await page.getByText('Bitcoin', {exact: true}).first().waitFor();
  await pick(page, 0, 'EUR');
  await pick(page, 1, '7 days');
  const list = page.waitForResponse(
    answer => answer.url().includes('sortBy=percentChange7d') && answer.url().includes('currency=EUR'),
  );
  await pick(page, 2, 'Change');
  const {items} = await (await list).json();
  const expected = items.slice(0, 4).map(({name}: {name: string}) => name);
  await page.getByText(expected[0], {exact: true}).first().waitFor();
  assert.deepEqual(await firstCoins(page), expected);

  await page.reload();
  await page.getByLabel(/: …$/).first().waitFor();
  assert.deepEqual(await firstCoins(page), expected);
  for (const label of ['EUR', '7 days', 'Change']) await page.getByRole('toolbar').getByText(label).waitFor();
  assert.match((await page.getByLabel(/: …$/).first().locator('..').textContent())!, /€/);

  // Upwards: the others come first.
  await chip(page, 3).click();
  await page.getByText(expected[0], {exact: true}).first().waitFor({state: 'detached'});
  await page.getByLabel(/: …$/).first().waitFor();
});

visit('a coin is found, opened, and read on its pages', async ({page}) => {
  await page.getByLabel('Search').click();
  await page.getByRole('textbox').pressSequentially('sola');
  await page.getByText('SOL', {exact: true}).last().click();
  const shown = page.getByText(/^\$.\d+\.\d+$/).last();
  await shown.waitFor();

  const session = await page.context().newCDPSession(page);
  await page.getByText('About Solana').or(page.getByText('ABOUT Solana')).waitFor();
  for (const kind of ['line', 'candle']) {
    await drag(session, [120, 330], [260, 330]);
    assert.equal(
      await tab(page, 'About coin').getAttribute('aria-selected'),
      'true',
      `${kind}: the page stays`,
    );
    if (kind === 'line') await page.getByLabel(/candle/i).click();
  }

  const prices = page.waitForRequest(request => request.url().includes('/coins/4/price/exchanges/'));
  await drag(session, [330, 650], [40, 650]);
  await prices;
  await page.getByText('Northgate').waitFor();
  assert.equal(await tab(page, 'Prices').getAttribute('aria-selected'), 'true');
});

visit('a coin that a push opens over another one leaves that one as it was', async ({page}) => {
  await page.getByText('Bitcoin', {exact: true}).first().click();
  await page.getByText('ABOUT Bitcoin').waitFor();
  await openScreen(page, 'CoinInfoScreen', {item: {id: 4, name: 'Solana', symbol: ''}});
  await page.getByText('ABOUT Solana').waitFor();

  const asked: string[] = [];
  page.on('request', request => asked.push(request.url()));
  const week = page.waitForRequest(request => isChart(request.url(), 4, 'weekly'));
  await page.getByText('7d', {exact: true}).last().click();
  await week;
  assert.ok(!asked.some(url => isChart(url, 1)), 'only the coin in front asks');

  const own = page.waitForRequest(request => isChart(request.url(), 1, 'weekly'));
  await page.getByLabel('Back').last().click();
  await own;
  await page.getByText('ABOUT Bitcoin').waitFor();
});

visit('the actions of a coin pin it, and its screen takes the pin away', async ({page}) => {
  await page.getByLabel('Solana: …').click();
  await page.getByText('Pin coin').click();
  await page.getByText('Pin coin').waitFor({state: 'detached'});
  assert.equal((await firstCoins(page))[0], 'Solana');
  await page.getByText('Solana', {exact: true}).first().click();
  await page.getByLabel('Unpin').click();
  await page.getByLabel('Pin', {exact: true}).waitFor();
  assert.deepEqual(await stateOf(page, 'app.pinned_coins'), []);
});

visit('a coin that was opened without a connection fills itself when it is back', async ({page}) => {
  await page.getByText('Bitcoin', {exact: true}).first().waitFor();
  await openScreen(page, 'CoinInfoScreen', {item: {id: 1, name: 'Bitcoin', symbol: ''}});
  await page.getByText('ABOUT Bitcoin').waitFor();
  await page.getByLabel('Back').last().click();
  await page.context().setOffline(true);
  await openScreen(page, 'CoinInfoScreen', {item: {id: 4, name: 'Solana', symbol: ''}});
  await page.getByText('Close', {exact: true}).click();
  const chart = page.waitForRequest(request => isChart(request.url(), 4));
  await page.context().setOffline(false);
  await chart;
  await page.getByText('ABOUT Solana').waitFor();
});
