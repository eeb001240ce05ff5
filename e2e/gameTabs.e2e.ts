/*
 * Checks what stands behind the menu of the game: missions, friends and boosts. Each visit signs
 * another user in through the store, lets the invitation open the game, and goes on through the
 * menu to the place it is about. The users differ because the expected texts depend on what the
 * server knows of them.
 */
import type {Page} from 'playwright-core';
import {dispatch, passTime, whenStarted} from './appStore';
import {phoneWith} from './phone';
import {visit} from './visit';

/**
 * A string has to match the whole name, while a pattern such as the one for "+25" may match its
 * end. Of several matches the last in the document counts.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', {name, exact: typeof name === 'string'}).last();

/** A friend's invitation opens the game after the sign-in; nobody has this code. */
const invited = phoneWith({farming_visited: true, farming_referral_code: 'AAAAA'});

type Place = 'Farming' | 'Missions' | 'Friends' | 'Boost';

async function goTo(page: Page, place: Place) {
  await button(page, 'Menu').click();
  await button(page, place).click();
}

async function play(page: Page, user: string, place: Place) {
  await whenStarted(page);
  const auth_data = {email: `${user}@example.com`, password: 'Password1'};
  await dispatch(page, {type: 'AUTH_REQUEST', auth_data} as {type: string});
  await goTo(page, place);
}

/** A second tap on the same button counts after this time. */
const QUIET = 1000;

visit(
  'a mission is done by a visit, its reward is taken, and the button rests',
  async ({page}) => {
    await play(page, 'ada', 'Missions');
    await page.getByRole('tab', {name: 'one-time'}).click();
    // The popup is awaited before the press, since it could open before a later listener is there.
    const [opened] = await Promise.all([page.waitForEvent('popup'), button(page, /: \+25$/).click()]);
    await opened.close();
    // The next press is on the same button and would not count without this pause.
    await passTime(page, QUIET);
    await button(page, /: \+25$/).click();
    await button(page, /: \+25$/).waitFor({state: 'detached'});
    await page.getByText('+25', {exact: true}).waitFor();

    await goTo(page, 'Farming');
    // Ada's 1,284.50 and the 25 of the mission.
    await page.getByText('1,309.50').waitFor();
  },
  invited,
);

visit(
  'a friend’s code is applied as soon as it is complete',
  async ({page}) => {
    await play(page, 'boris', 'Friends');
    await button(page, 'add friend 0/10').click();
    await button(page, 'Enter a referral code').click();
    const field = page.getByPlaceholder('Referral code');
    // Typed key by key, and nothing is pressed afterwards: the fifth character alone has to send
    // the code.
    await field.pressSequentially('5YI6A');
    await page.getByText('Referral accepted').waitFor();
    await field.waitFor({state: 'detached'});
  },
  invited,
);

visit(
  'who is punished sees why, and what their boosts would be',
  async ({page}) => {
    await play(page, 'carl', 'Boost');
    await page.getByText('Reason: Advertising in comments').waitFor();
    await page.getByText('Until: June 18, 2026').waitFor();
  },
  invited,
);
