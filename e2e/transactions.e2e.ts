import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {dispatch, openScreen, stateOf, whenStarted} from './appStore';
import {visit} from './visit';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name, exact: true}).last();
const text = (page: Page, shown: string | RegExp) => page.getByText(shown, {exact: true}).last();
const field = (page: Page, label: string | RegExp) => page.getByRole('textbox', {name: label}).last();

async function signIn(page: Page) {
  await whenStarted(page);
  const auth_data = {email: 'ada@example.com', password: 'Password1'};
  const restarted = page.waitForResponse(
    answer => answer.url().includes('/start/') && answer.request().method() === 'GET',
  );
  await dispatch(page, {type: 'AUTH_REQUEST', auth_data} as {type: string});
  await restarted;
  await openScreen(page, 'Portfolio');
  await page.getByRole('heading', {name: 'Long term'}).waitFor();
}

type Purchase = {quantity: number};
/** The quantities of a coin's transactions in each of the portfolios. */
async function purchases(page: Page, coinId: number) {
  const folios = (await stateOf(page, 'app.folio_all')) as {
    folio_coins: Record<number, {purchases: Purchase[]} | undefined>;
  }[];
  return folios.map(({folio_coins}) => folio_coins[coinId]?.purchases.map(({quantity}) => quantity) ?? []);
}

visit('a newcomer makes a portfolio, records a purchase and finds it again after a restart', async ({page}) => {
  await whenStarted(page);
  await openScreen(page, 'Portfolio');
  await button(page, 'Add portfolio').click();
  await page.getByRole('textbox').fill('Savings');
  await button(page, 'Ok').click();
  await button(page, 'Add coin').click();
  await field(page, 'Search by coin').fill('cardano');
  await text(page, 'Cardano (ADA)').click();

  await field(page, /^Quantity/).fill('0.5');
  await field(page, 'Price for 1 unit:').fill('3');
  await text(page, '1.5 USD').waitFor();
  await button(page, 'Save').click();
  const card = page.getByRole('button', {name: /^Cardano,/});
  await card.waitFor();
  await page.reload();
  await whenStarted(page);
  await openScreen(page, 'Portfolio');
  await card.waitFor();
  assert.deepEqual(await purchases(page, 5), [[0.5]]);
});

visit('a save whose answer was lost stays on the screen, and is stored once', async ({page}) => {
  await signIn(page);
  const [coin] = ((await stateOf(page, 'coins.coins_list_payload.items')) as {id: number}[]).slice(-1);
  const before = await purchases(page, coin.id);
  await openScreen(page, 'FolioTransactionScreen', {item: coin});
  await field(page, /^Quantity/).fill('2');

  // The account takes it, and the phone never hears of that.
  await page.route(`**/coins/${coin.id}/`, async route => {
    await route.fetch();
    await route.abort();
  });
  await button(page, 'Save').click();
  await text(page, 'Connection error').waitFor({state: 'attached'});
  assert.equal(await field(page, /^Quantity/).inputValue(), '2');
  await page.unroute(`**/coins/${coin.id}/`);

  await field(page, /^Quantity/).fill('3');
  await button(page, 'Save').click();
  await page.getByText('New transaction').waitFor({state: 'detached'});
  assert.deepEqual(await purchases(page, coin.id), [[...before[0], 3], ...before.slice(1)]);
});
