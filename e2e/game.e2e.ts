/*
 * Plays one round of the game in the browser. A user is signed in through the store, and the
 * prepared invitation makes that sign-in lead straight to the game, so no button has to open it.
 * The claim must then raise the balance and start a countdown, and closing the game must leave the
 * market list within reach.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {dispatch, whenStarted} from './appStore';
import {phoneWith} from './phone';
import {visit} from './visit';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name}).last();
const time = (page: Page) => page.getByRole('timer').first().textContent();

/** Who signs in after a friend's invitation comes to the game at once. */
const invited = phoneWith({farming_visited: true, farming_referral_code: '5YOA9'});

/** Signs Ada in, who then can claim. */
async function openGame(page: Page) {
  await whenStarted(page);
  const auth_data = {email: 'ada@example.com', password: 'Password1'};
  await dispatch(page, {type: 'AUTH_REQUEST', auth_data} as {type: string});
  await page.getByText('1,284.50').waitFor();
}

visit(
  'the game opens, a claim is celebrated and counted, and the next cycle begins',
  async ({page}) => {
    await openGame(page);
    await button(page, 'Claim 28.80 tps').click();
    await page.waitForFunction(() => document.getAnimations().length >= 100);
    // The 1,284.50 that openGame waited for, plus the claimed 28.80.
    await page.getByText('1,313.30').waitFor();
    const left = await time(page);
    assert.match(left!, /^03:59:/);
    // Two different readings prove that the countdown runs and isn't just drawn once.
    await page.waitForFunction(
      before => document.querySelector('[role=timer]')!.textContent !== before,
      left,
    );

    await button(page, 'Close').click();
    await page.getByRole('timer').first().waitFor({state: 'detached'});
    // A trial click presses nothing, but fails while something still covers the row.
    await page.getByText('Bitcoin', {exact: true}).first().click({trial: true});
  },
  invited,
);
