import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {drag} from './phone';
import {appUrl} from './stage';
import {visit} from './visit';

/** Opens the gallery's pages with tabs, and gives what reads them and swipes on them. */
async function openPages(page: Page, look = '') {
  await page.goto(`${appUrl}?gallery#paging${look}`);
  await page.reload();
  await page.getByText('Latest · 1', {exact: true}).waitFor();
  const session = await page.context().newCDPSession(page);
  const settled = async (index: number) => {
    await page.getByText(`Page ${index}`, {exact: true}).and(page.locator(':not([role=button] *)')).waitFor();
    // Exactly one page lies in the window, and it can be reached.
    const tab = page.getByRole('tab', {selected: true});
    assert.equal(await tab.count(), 1);
    const box = (await tab.boundingBox())!;
    assert.ok(box.x >= 0 && box.x + box.width <= 390, 'the marked tab is in view');
  };
  return {
    settled,
    /** To the left where the way is negative. */
    swipe: (way: number, y = 300, steps = 12) =>
      drag(session, [195 - way / 2, y], [195 + way / 2, y], steps),
  };
}

visit('pages turn by finger, one at a time, and the strip of tabs follows', async ({page}) => {
  const {swipe, settled} = await openPages(page);
  await swipe(-250);
  await settled(2);
  await swipe(250);
  await settled(1);
  // A short flick is enough, a short slow way is not; neither is a swipe down the list.
  await swipe(-90, 300, 3);
  await settled(2);
  await swipe(90, 480, 3);
  await settled(1);
  for (const index of [2, 3]) {
    await swipe(-250, 480, 4);
    await settled(index);
  }
  await page.getByRole('tab', {name: 'NFT'}).click();
  await settled(8);
  await page.getByText('NFT · 1', {exact: true}).waitFor();
});

visit('in Arabic the next page comes from the left', async ({page}) => {
  const {swipe, settled} = await openPages(page, ',AR');
  await swipe(250);
  await settled(2);
  await swipe(-250, 480);
  await settled(1);
  await page.getByRole('tab', {name: 'Regulation'}).click();
  await settled(7);
  await swipe(250);
  await settled(8);
});
