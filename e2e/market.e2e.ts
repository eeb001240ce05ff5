/*
 * Drives the market list and the screens of single coins through Playwright, and checks what is
 * drawn, what the store holds and which requests leave the page. Each scenario goes to `visit` as
 * a title and a function, some with a prepared phone as a third argument. Where a step has to
 * cause a request, the wait for it is created first and awaited after the step, since Playwright
 * reports only traffic that comes once the wait has begun. The helpers at the top work the
 * toolbar, and read the order of the coins from their places on the screen.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {leaveFor, openScreen, passTime, stateOf, withinReach} from './appStore';
import {drag, goBack, phoneWith, standing} from './phone';
import {becomes, until} from './until';
import {visit} from './visit';

/**
 * Chips are found by position, as their text follows the choice: 0 is the currency, 1 the period,
 * 2 the sort and 3 its direction.
 */
const chip = (page: Page, index: number) => page.getByRole('toolbar').getByRole('button').nth(index);
const tab = (page: Page, name: string) => page.getByRole('tab', {name}).last();

/**
 * Returns once no radio button is left in the document, so that a second `pick` can't meet the
 * options of a sheet that is still closing.
 */
async function pick(page: Page, index: number, option: string) {
  await chip(page, index).click();
  await page.getByRole('radio', {name: option, exact: true}).click();
  await page.getByRole('radio').first().waitFor({state: 'detached'});
}

/** The names of the first coins, from the top of the screen. */
async function firstCoins(page: Page) {
  const buttons = await page.getByLabel(/: More actions$/).all();
  // The order in the document need not be the order on the screen, so each button is measured. One
  // without a box gets Infinity and sorts behind those that have one.
  const placed = await Promise.all(
    buttons.map(async button => ({
      name: (await button.getAttribute('aria-label'))!.replace(': More actions', ''),
      top: (await button.boundingBox())?.y ?? Infinity,
    })),
  );
  return placed
    .sort((a, b) => a.top - b.top)
    .slice(0, 4)
    .map(({name}) => name);
}

/**
 * The slashes around the id keep coin 1 apart from coin 11.
 */
const isChart = (url: string, id: number, interval = '') =>
  url.includes(`/coins/${id}/charts/`) && url.includes(`interval=${interval}`);

/** The names that the server puts first for gainers of the week in euro, once the step has made the app ask. */
async function gainers(page: Page, step: () => Promise<unknown>) {
  const list = page.waitForResponse(answer =>
    ['currency=EUR', 'sortBy=percentChange7d', 'sortDir=desc'].every(part => answer.url().includes(part)),
  );
  await step();
  const {items} = await (await list).json();
  // Four names, as many as `firstCoins` returns, so that the two lists can be compared whole.
  const names: string[] = items.slice(0, 4).map(({name}: {name: string}) => name);
  await page.getByText(names[0]!, {exact: true}).first().waitFor();
  return names;
}

visit('currency, period and sort outlive a restart, and the list has the order they name', async ({page}) => {
  await page.getByText('Bitcoin', {exact: true}).first().waitFor();
  await pick(page, 0, 'EUR');
  await pick(page, 1, '7 days');
  // The sort is picked last: the answer that `gainers` waits for has to carry the currency, the
  // period and the sort together.
  const gaining = await gainers(page, () => pick(page, 2, 'Change'));
  await becomes(() => firstCoins(page), gaining);

  // The server is asked again after the restart, so its new answer is the measure, not the earlier
  // one.
  const again = await gainers(page, () => page.reload());
  await becomes(() => firstCoins(page), again);
  for (const label of ['EUR', '7 days', 'Change']) await page.getByRole('toolbar').getByText(label).waitFor();
  await page.getByText(/^€/).first().waitFor();

  // Upwards: the others come first.
  await chip(page, 3).click();
  // The coin that led has to leave the document. An empty list would pass that too, so the next
  // step waits for a row.
  await page.getByText(again[0]!, {exact: true}).waitFor({state: 'detached'});
  await page
    .getByLabel(/: More actions$/)
    .first()
    .waitFor();
});

visit('a coin is found, opened, and read on its pages', async ({page, holdNext}) => {
  await page.getByLabel('Search').click();
  await page.getByRole('textbox').pressSequentially('sola');
  const found = page.getByRole('button', {name: /^Solana, /});
  await found.waitFor();
  // Holds back the answer to the longer search, which makes a span of time in which "solan" is
  // asked but not yet answered.
  const letGo = holdNext({path: '/coins/search/'});
  // The closing & makes the query end there, so the request for "sola" doesn't count.
  const further = page.waitForRequest(/searchQuery=solan&/);
  await page.getByRole('textbox').pressSequentially('n');
  await further;
  assert.ok(await found.isVisible(), 'what was found stays while its reader types on');
  letGo();
  await found.click();
  // A dollar sign, one character of any kind, then digits with a decimal point: "$ 142.35" fits.
  const shown = page.getByText(/^\$.\d+\.\d+$/).last();
  await shown.waitFor();

  const session = await page.context().newCDPSession(page);
  // The button is named after the kind it switches to, so the second round takes the chart back to
  // lines.
  for (const otherKind of ['Candle chart', 'Line chart']) {
    await standing(page.getByLabel(/^Chart/));
    // Under the veil of a chart that loads, a finger turns the page.
    await passTime(page, 100);
    await drag(session, [260, 330], [100, 330]);
    // The page hasn't been turned, or the button couldn't be pressed.
    await page.getByLabel(otherKind).click();
  }

  const prices = page.waitForRequest(request => request.url().includes('/coins/4/price/exchanges/'));
  // Further down than the drags over the chart, at 650 instead of 330, the same movement has to
  // turn the page.
  await drag(session, [330, 650], [40, 650]);
  await prices;
  await page.getByText('Northgate').waitFor();
  await becomes(() => tab(page, 'Prices').getAttribute('aria-selected'), 'true');
});

visit('a coin that a push opens over another one leaves that one as it was', async ({page}) => {
  await page.getByText('Bitcoin', {exact: true}).first().click();
  await page.getByText('ABOUT Bitcoin').waitFor();
  // No key reaches the market below.
  await page.keyboard.press('Tab');
  assert.equal(await page.evaluate(() => document.activeElement?.getAttribute('aria-label')), 'Back');
  await openScreen(page, 'CoinInfoScreen', {item: {id: 4, name: 'Solana', symbol: ''}});
  await page.getByText('ABOUT Solana').waitFor();

  // Listening starts when Solana is already shown, so what Bitcoin asked while it opened is not in
  // the list.
  const asked: string[] = [];
  page.on('request', request => asked.push(request.url()));
  const week = page.waitForRequest(request => isChart(request.url(), 4, 'weekly'));
  await page.getByText('7d', {exact: true}).last().click();
  await week;
  assert.ok(!asked.some(url => isChart(url, 1)), 'only the coin in front asks');

  // The period chosen on Solana holds for Bitcoin as well, but its chart is asked for only when it
  // is in front again.
  const own = page.waitForRequest(request => isChart(request.url(), 1, 'weekly'));
  await goBack(page);
  await own;
  await page.getByText('ABOUT Bitcoin').waitFor();
});

visit(
  'the market opens with its alerts and figures, and below many pins with a further page',
  async ({page}) => {
    await withinReach(page);
    // The third pattern wants page 2 although nobody scrolls: the scenario expects it to load by
    // itself below the 21 pinned coins, ids 1 to 21.
    const asked = [/\/alerts\/coins\//, /\/globals\/\?currency=USD/, /\/ticker\/\?page=2&/].map(url =>
      page.waitForRequest(url),
    );
    await page.reload();
    await Promise.all(asked);
  },
  phoneWith({pinned_coins: Array.from({length: 21}, (_, index) => index + 1)}),
);

visit('the market comes anew by itself only after more than an hour away from the app', async told => {
  const {page, moveServers} = told;
  await withinReach(page);
  const asked: string[] = [];
  page.on('request', request => request.url().includes('/coins/ticker/') && asked.push(request.url()));
  // Ten minutes, which must not bring the list anew. The later absence of 3,700,000 ms is 61
  // minutes and 40 seconds, just over the hour.
  await leaveFor(page, 600_000, moveServers);
  await passTime(page, 3000);
  assert.deepEqual(asked, []);

  await openScreen(page, 'CoinInfoScreen', {item: {id: 4, name: 'Solana', symbol: ''}});
  await page.getByText('ABOUT Solana').waitFor();
  await leaveFor(page, 3_700_000, moveServers);
  await passTime(page, 3000);
  // Even after the long absence nothing is asked while a coin covers the market; going back sets
  // it off.
  assert.deepEqual(asked, []);
  await goBack(page);
  await until(() => asked.length > 0);
});

visit('the actions of a coin pin it, and its screen takes the pin away', async ({page}) => {
  await page.getByLabel('Solana: More actions').click();
  // The second tap isn't meant for the coin below.
  await page.getByText('Pin coin').dblclick();
  await page.getByText('Pin coin').waitFor({state: 'detached'});
  await until(async () => (await firstCoins(page))[0] === 'Solana');
  await page.getByText('Solana', {exact: true}).first().click();
  await page.getByLabel('Unpin').click();
  // Without `exact` the name would also match "Unpin", as Playwright looks for a part of the label
  // and ignores case.
  await page.getByLabel('Pin', {exact: true}).waitFor();
  await becomes(() => stateOf(page, 'app.pinned_coins'), []);
});

visit(
  'a sheet leaves with its screen when a push opens another one, and comes back with it',
  async ({page}) => {
    await page.getByLabel('Solana: More actions').click();
    await page.getByText('Pin coin').waitFor();
    await openScreen(page, 'CoinInfoScreen', {item: {id: 1, name: 'Bitcoin', symbol: ''}});
    await page.getByText('Pin coin').waitFor({state: 'detached'});
    await passTime(page, 500);
    await goBack(page);
    // The sheet must still belong to Solana: a tap on it has to bring that coin to the top.
    await page.getByText('Pin coin').click();
    await until(async () => (await firstCoins(page))[0] === 'Solana');
  },
);

visit('a coin that was opened without a connection fills itself when it is back', async ({page}) => {
  await page.getByText('Bitcoin', {exact: true}).first().waitFor();
  await openScreen(page, 'CoinInfoScreen', {item: {id: 1, name: 'Bitcoin', symbol: ''}});
  await page.getByText('ABOUT Bitcoin').waitFor();
  // A button that still slides in isn't met.
  await passTime(page, 500);
  await goBack(page);
  await page.getByText('ABOUT Bitcoin').waitFor({state: 'detached'});
  await page.context().setOffline(true);
  await openScreen(page, 'CoinInfoScreen', {item: {id: 4, name: 'Solana', symbol: ''}});
  await page.getByText('Close', {exact: true}).click();
  // From here on nothing is tapped, so the chart and the text have to come by themselves.
  const chart = page.waitForRequest(request => isChart(request.url(), 4));
  await page.context().setOffline(false);
  await chart;
  await page.getByText('ABOUT Solana').waitFor();
});
