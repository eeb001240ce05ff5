import type {Page} from 'playwright-core';
import {signIn} from './appStore';
import {phoneWith} from './phone';
import {visit} from './visit';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name, exact: true}).last();
const tab = (page: Page, name: string) => page.getByRole('tab', {name}).click();

visit('a newcomer agrees, claims, and finds the way out of the game and back in', async ({page}) => {
  await signIn(page, 'ada');
  await button(page, 'Farming').click();
  await button(page, 'Start').click();
  await page.getByText('Please accept the user agreement').waitFor();
  // The policy takes the game's place until it has been read.
  await page.getByRole('link', {name: 'Privacy Policy'}).last().click();
  await button(page, 'Start').waitFor({state: 'detached'});
  await button(page, 'Back').click();
  await page.getByRole('checkbox').click();
  await button(page, 'Start').click();

  // The bonus waits, and stays when it isn't taken at once.
  await page.getByText('150 tps').waitFor();
  await button(page, 'Close').click();
  await button(page, 'Claim 28.80 tps').click();
  await page.getByText('1,313.30').waitFor();
  await button(page, 'Bonus').click();
  await button(page, 'Claim').click();
  await page.getByText('1,463.30').waitFor();

  await button(page, 'Close').click();
  await tab(page, 'Trevano');
  await button(page, 'Farming').waitFor({state: 'detached'});
  await tab(page, 'News');
  await button(page, 'Farming').click();
  await page.getByText('1,463.30').waitFor();
  await button(page, 'Menu').click();
  await button(page, 'Friends').click();
  await page.getByRole('heading', {name: 'Friends'}).waitFor();
});

visit(
  'who has never looked into the game is reminded of it after a while',
  async ({page}) => {
    await signIn(page, 'ada');
    const now = await page.evaluate(() => Date.now());
    await page.clock.fastForward('15:00');
    await page.getByText('you have not claimed your tps').waitFor();
    // The servers, whose time hasn't passed, would refuse a call from the future.
    await page.clock.setSystemTime(now);
    await button(page, 'Claim').click();
    await button(page, 'Start').waitFor();
  },
  phoneWith({app_start_counter: 9}),
);
