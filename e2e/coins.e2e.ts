/*
 * Scrolls, pulls, pins and reloads the list of coins on phones of several kinds. Most checks
 * compare heights on the screen: the place of a known coin tells whether the list has moved,
 * returned or changed its order. Where figures matter, a visit takes a real answer of the first
 * page, alters some rows and has the next refresh receive it. So the first pull, which fetches the
 * real list, must come before the prepared answer.
 */
import assert from 'node:assert/strict';
import type {Locator, Page} from 'playwright-core';
import {passTime, withinReach} from './appStore';
import {carry, drag, lift, openPhone, phone, phoneWith, scroll, scrollFor, smallPhone} from './phone';
import {drawnCards, watchCoinCards} from './redraws';
import {appUrl} from './stage';
import {becomes, until} from './until';
import {visit} from './visit';

const coin = (page: Page, name: string) => page.getByText(name, {exact: true}).first();
const top = async (locator: Locator) => (await locator.boundingBox())!.y;
async function pin(page: Page, name: string) {
  await page.getByLabel(`${name}: More actions`).first().click();
  await page.getByText('Pin coin').click();
  // The menu has to be gone before another coin is pinned, or the next click could meet the old
  // entry.
  await page.getByText('Pin coin').waitFor({state: 'detached'});
}
/** The first page that every coin's screen has. */
const coinScreens = (page: Page) => page.getByRole('tab', {name: 'About coin'}).count();

/**
 * The closing `&` keeps page 1 from matching `page=12&`. It also means that the page must not be
 * the last parameter of the address.
 */
const isPage = (url: string, page: number) => url.includes('/coins/ticker/') && url.includes(`page=${page}&`);

async function pull(page: Page) {
  await withinReach(page);
  await page.mouse.move(195, 300);
  await page.mouse.down();
  // The 120 pixels are covered in 12 moves of 10, so the list sees a pull that grows and not a
  // single jump.
  await page.mouse.move(195, 420, {steps: 12});
  await page.mouse.up();
}

/** The texts of the cards that don't fit into their places. */
const cutTexts = (page: Page) =>
  page.evaluate(() =>
    [...document.querySelectorAll<HTMLElement>('[role=button] [dir=auto]')]
      .filter(({scrollWidth, clientWidth}) => clientWidth && scrollWidth > clientWidth)
      .map(({textContent}) => textContent),
  );

visit(
  'further pages load while the list is scrolled; one that failed is asked once at each end',
  async ({page, answerNext}) => {
    await withinReach(page);
    // Collects each request for page 2, whether it succeeds or fails, so that a silent repetition
    // would show.
    const asked: string[] = [];
    page.on('request', request => isPage(request.url(), 2) && asked.push(request.url()));
    await answerNext({path: '/coins/ticker/', status: 500});
    await scroll(page, 1500);
    await passTime(page, 500);
    // A little more scrolling at the same end must not ask again after the failure: the count
    // below stays at 1.
    await scroll(page, 100);
    await passTime(page, 500);
    assert.equal(asked.length, 1);
    // Leaving the end and coming back to it is what permits another try. The wait demands `ok()`,
    // so the failed answer could not fulfil it.
    await scroll(page, -1500);
    const second = page.waitForResponse(answer => isPage(answer.url(), 2) && answer.ok());
    await scrollFor(page, 150, second);
  },
);

visit('a pull refreshes the prices, by mouse and by finger, and opens no coin', async ({page}) => {
  await withinReach(page);
  const at = await top(coin(page, 'Bitcoin'));

  let refreshed = page.waitForRequest(request => isPage(request.url(), 1));
  await page.mouse.move(195, 300);
  await page.mouse.down();
  await page.mouse.move(195, 420, {steps: 12});
  // The list follows the mouse.
  await until(async () => (await top(coin(page, 'Bitcoin'))) > at + 60);
  await page.mouse.up();
  await refreshed;
  // The list must return to where it stood before the pull, with 2 pixels allowed for rounding.
  await until(async () => Math.abs((await top(coin(page, 'Bitcoin'))) - at) < 2);

  refreshed = page.waitForRequest(request => isPage(request.url(), 1));
  await drag(await page.context().newCDPSession(page), [195, 300], [195, 430]);
  await refreshed;
  await passTime(page, 500);
  // A pull begins and ends on a card, so it could be taken for a tap. The count shows that neither
  // the mouse nor the finger opened a coin.
  assert.equal(await coinScreens(page), 0);
});

visit('a refresh draws only the coins anew whose figures have changed', async ({page, answerNext}) => {
  await watchCoinCards(page);
  // Shortly after the start all figures are refreshed once.
  const refreshed = page.waitForResponse(response => response.url().includes('/refresh-data/'));
  await page.reload();
  await coin(page, 'Bitcoin').waitFor();
  await refreshed;
  const answer = page.waitForResponse(response => isPage(response.url(), 1));
  await pull(page);
  const list = await (await answer).json();
  await passTime(page, 1000);
  // The result is dropped on purpose: it holds the cards drawn by the start and the first pull,
  // and the last check must see only those of the second pull.
  await drawnCards(page);

  // Only this row gets a new price, the others are passed on as they came. Its 12345 appears as
  // 12,345, which tells that the new figures have been drawn.
  const changed = list.items[2];
  const items = list.items.map((row: typeof changed) => (row === changed ? {...row, priceUsd: 12345} : row));
  await answerNext({path: '/coins/ticker/', body: {...list, items}});
  await pull(page);
  await page.getByText('12,345').waitFor();
  // The set allows the changed card to be drawn more than once, but no other card at all.
  assert.deepEqual([...new Set(await drawnCards(page))], [changed.id]);
});

visit('pinned coins stand on top, are reordered by dragging and stay after a restart', async ({page}) => {
  await coin(page, 'Solana').waitFor();
  await pin(page, 'Solana');
  await pin(page, 'Cardano');
  // Dragging is loaded with the first pin.
  await passTime(page, 1500);
  await until(async () => (await top(coin(page, 'Solana'))) < (await top(coin(page, 'Bitcoin'))));

  // Either coin may stand first after pinning. The order is therefore read from the heights, and
  // the drag swaps whatever it finds.
  const order = async () =>
    (await top(coin(page, 'Solana'))) < (await top(coin(page, 'Cardano')))
      ? ['Solana', 'Cardano']
      : ['Cardano', 'Solana'];
  const [first, second] = await order();
  // A lift that ends where it began must change nothing, and the real drag after it must still
  // work.
  await lift(page, coin(page, first));
  await page.mouse.up();
  await passTime(page, 600);
  await carry(page, await lift(page, coin(page, first)), 104);
  await becomes(order, [second, first]);
  await passTime(page, 600);
  assert.equal(await coinScreens(page), 0);

  // After the reload nothing is left in the page's memory, so the swapped order can only come from
  // what was stored.
  await page.reload();
  await coin(page, 'Bitcoin').waitFor();
  await becomes(order, [second, first]);
  assert.ok((await top(coin(page, 'Solana'))) < (await top(coin(page, 'Bitcoin'))));
});

visit(
  'a pinned coin that is let go in the moment of its lift leaves the list free',
  async ({page}) => {
    const card = coin(page, 'Ethereum');
    await lift(page, card);
    await page.mouse.up();
    await passTime(page, 1000);
    const start = await top(card);
    // From here on the page's time moves only by `runFor`. The stop is set a second ahead because
    // the clock can't be paused at a time that has already passed.
    await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000);
    // The lift takes some frames. In each of them the finger may leave.
    for (let held = 510; held <= 560; held += 10) {
      // Six presses of 510, 520 and so on up to 560 milliseconds try the end of the lift in steps
      // of 10.
      await page.mouse.down();
      await page.clock.runFor(held);
      await page.mouse.up();
      await page.clock.runFor(600);
      // If the list were still held by the lift, the wheel would not move it. Sixty pixels down
      // and back also restore the start for the next round.
      await page.mouse.wheel(0, 60);
      await becomes(() => top(card), start - 60);
      await page.mouse.wheel(0, -60);
      await becomes(() => top(card), start);
    }
  },
  phoneWith({pinned_coins: [1, 2, 3]}),
);

visit(
  'every text of a card has its room on a narrow phone with the largest font',
  async ({page, answerNext}) => {
    await coin(page, 'Bitcoin').waitFor();
    const answer = page.waitForResponse(response => isPage(response.url(), 1));
    await pull(page);
    const list = await (await answer).json();
    await passTime(page, 1000);
    // The rows are laid over the first two coins by place. From the third on `hard[place]` is
    // undefined, and spreading that adds nothing.
    const hard = [
      {symbol: '1000SATS', priceUsd: 0.00001234, percentChange24h: -132.46},
      {symbol: 'USDT', priceUsd: 12_084_485.22},
    ];
    const items = list.items.map((row: object, place: number) => ({...row, ...hard[place]}));
    await answerNext({path: '/coins/ticker/', body: {...list, items}});
    await pull(page);
    // Measuring earlier would judge the old, shorter figures.
    await page.getByText('0.00001234').waitFor();
    assert.deepEqual(await cutTexts(page), []);
  },
  smallPhone,
);

visit('without a connection the list says so, and comes back where it was scrolled to', async ({page}) => {
  await withinReach(page);
  await scroll(page, 700);
  const at = await top(coin(page, 'Bitcoin'));
  // Bitcoin must lie above the upper edge. Had the list not scrolled, returning to the top would
  // pass as returning to the same place.
  assert.ok(at < 0);
  await page.context().setOffline(true);
  const error = page.getByText('Connection error').first();
  await error.waitFor();
  await page.context().setOffline(false);
  await error.waitFor({state: 'detached'});
  await becomes(() => top(coin(page, 'Bitcoin')), at);
});

visit('a server that fails can be asked again', async ({page: other, browser, holdNext}) => {
  // With the start data of an earlier run the app would open.
  await other.close();
  const context = await openPhone(browser, phone);
  // The header allows the page to read the answer from another origin. Without it the browser
  // would report a failed connection and not a status of 500.
  await context.route('**/start/**', route =>
    route.fulfill({status: 500, json: {}, headers: {'access-control-allow-origin': '*'}}),
  );
  const page = await context.newPage();
  await page.goto(appUrl);
  const retry = page.getByText('Try again').first();
  await retry.waitFor();
  // Set before the route is removed and the button is clicked, so that the retry can't be answered
  // before the check below.
  const letGo = holdNext({path: '/start/'});
  await context.unroute('**/start/**');
  await retry.click();
  await retry.waitFor({state: 'detached'});
  assert.equal(await coin(page, 'Bitcoin').count(), 0, 'while it loads, nobody hears of an error');
  letGo();
  await coin(page, 'Bitcoin').waitFor();
  // The visit opened this context itself, so it closes it too.
  await context.close();
});
