/*
 * Likes the first meme, reloads the app and checks that the count and the state of the switch have
 * both been kept.
 */
import type {Page} from 'playwright-core';
import {whenStarted} from './appStore';
import {becomes} from './until';
import {visit} from './visit';

const like = (page: Page) => page.getByRole('switch', {name: /^Like/}).first();
/**
 * The label ends in the count: "Like: 7" is split at the colon and gives 7.
 */
const countOf = async (page: Page) => Number((await like(page).getAttribute('aria-label'))!.split(': ')[1]);

async function openMemes(page: Page) {
  await whenStarted(page);
  await page.getByRole('tab', {name: 'News'}).click();
  await page.getByRole('button', {name: 'Memes'}).click();
  await like(page).waitFor();
}

visit('a liked meme is still liked after the app has been started anew', async ({page}) => {
  await openMemes(page);
  const before = await countOf(page);
  await like(page).click();
  await page.getByRole('switch', {name: `Like: ${before + 1}`}).waitFor();
  await page.reload();
  await openMemes(page);
  // One more than before, not two: the reload must not count again.
  await becomes(() => countOf(page), before + 1);
  await becomes(() => like(page).getAttribute('aria-checked'), 'true');
});
