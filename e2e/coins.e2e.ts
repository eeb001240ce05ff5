import assert from 'node:assert/strict';
import type {Locator, Page} from 'playwright-core';
import {drag} from './phone';
import {drawnCoins, watchCoinCards} from './redraws';
import {visit} from './visit';

const coin = (page: Page, name: string) => page.getByText(name, {exact: true}).first();
const top = async (locator: Locator) => (await locator.boundingBox())!.y;
const pin = (page: Page, name: string) => page.getByLabel(`${name}: …`).first().click();

const isRefresh = (url: string) => url.includes('/coins/ticker/') && url.includes('page=1&');

visit('further pages load while the list is scrolled', async ({page}) => {
  await coin(page, 'Bitcoin').waitFor();
  const second = page.waitForResponse(answer => answer.url().includes('page=2'));
  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, 1500);
  await second;
});

visit('a pull refreshes the prices, by mouse and by finger', async ({page}) => {
  await coin(page, 'Bitcoin').waitFor();
  const at = await top(coin(page, 'Bitcoin'));

  let refreshed = page.waitForRequest(request => isRefresh(request.url()));
  await page.mouse.move(195, 300);
  await page.mouse.down();
  await page.mouse.move(195, 420, {steps: 12});
  assert.ok((await top(coin(page, 'Bitcoin'))) > at + 60, 'the list follows the mouse');
  await page.mouse.up();
  await refreshed;
  await page.waitForFunction(expected => {
    const label = [...document.querySelectorAll('*')].find(({textContent}) => textContent === 'Bitcoin');
    return Math.abs(label!.getBoundingClientRect().top - expected) < 2;
  }, at);

  refreshed = page.waitForRequest(request => isRefresh(request.url()));
  await drag(await page.context().newCDPSession(page), [195, 300], [195, 430]);
  await refreshed;
});

visit('a refresh draws only the coins anew whose figures have changed', async ({page, answerNext}) => {
  await coin(page, 'Bitcoin').waitFor();
  await watchCoinCards(page);
  const answer = page.waitForResponse(response => isRefresh(response.url()));
  await page.reload();
  const list = await (await answer).json();
  await coin(page, 'Bitcoin').waitFor();
  await page.waitForTimeout(1000);
  await drawnCoins(page);

  const changed = list.items[2];
  const items = list.items.map((row: typeof changed) => (row === changed ? {...row, priceUsd: 12345} : row));
  await answerNext({path: '/coins/ticker/', body: {...list, items}});
  await page.mouse.move(195, 300);
  await page.mouse.down();
  await page.mouse.move(195, 420, {steps: 12});
  await page.mouse.up();
  await page.getByText('12,345').waitFor();
  assert.deepEqual([...new Set(await drawnCoins(page))], [changed.id]);
});

visit('pinned coins stand on top, are reordered by dragging and stay after a restart', async ({page}) => {
  await coin(page, 'Solana').waitFor();
  await pin(page, 'Solana');
  await pin(page, 'Cardano');
  await page.waitForTimeout(600);
  assert.ok((await top(coin(page, 'Solana'))) < (await top(coin(page, 'Bitcoin'))));

  const order = async () =>
    (await top(coin(page, 'Solana'))) < (await top(coin(page, 'Cardano')))
      ? ['Solana', 'Cardano']
      : ['Cardano', 'Solana'];
  const [first, second] = await order();
  const from = (await coin(page, first).boundingBox())!;
  await page.mouse.move(from.x + 20, from.y + 6);
  await page.mouse.down();
  await page.waitForTimeout(700);
  await page.mouse.move(from.x + 20, from.y + 110, {steps: 15});
  await page.waitForTimeout(300);
  await page.mouse.up();
  await page.waitForTimeout(600);
  assert.deepEqual(await order(), [second, first]);

  await page.reload();
  await coin(page, 'Bitcoin').waitFor();
  await page.waitForTimeout(600);
  assert.deepEqual(await order(), [second, first]);
  assert.ok((await top(coin(page, 'Solana'))) < (await top(coin(page, 'Bitcoin'))));
});

visit('without a connection the list says so, and comes back with it', async ({page}) => {
  await coin(page, 'Bitcoin').waitFor();
  await page.context().setOffline(true);
  await page.getByText('Connection error').first().waitFor();
  await page.context().setOffline(false);
  await coin(page, 'Bitcoin').waitFor();
});

visit('a server that fails can be asked again', async ({page, answerNext}) => {
  await coin(page, 'Bitcoin').waitFor();
  await answerNext({path: '/coins/ticker/', status: 500});
  await page.reload();
  await page.getByText('Try again').first().click();
  await coin(page, 'Bitcoin').waitFor();
});
