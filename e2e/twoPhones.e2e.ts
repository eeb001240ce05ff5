/*
 * Lets one account be used on two phones and checks that neither overwrites what the other has
 * done. In both visits the two phones sign in before anything changes, so the second one acts on
 * older data. Pins travel when `upload` is called, profile links when they are saved.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {dispatch, openScreen, passTime, signIn, stateOf, whenStarted} from './appStore';
import {becomes} from './until';
import {visit} from './visit';

/** What the next refresh does. It comes after two minutes, and with a clock so far ahead the servers refuse all calls. */
async function upload(page: Page) {
  await dispatch(page, {type: 'USER_SETTINGS_REQUEST'});
  await passTime(page, 500);
}
const pins = (page: Page) => stateOf(page, 'app.pinned_coins') as Promise<number[]>;

async function pin(page: Page, name: string) {
  await page.getByLabel(`${name}: More actions`).first().click();
  await page.getByText('Pin coin').click();
}

visit('what a user chooses on two phones is joined, and both show it', async ({page, openOtherPhone}) => {
  await signIn(page, 'ada');
  const other = await openOtherPhone();
  await signIn(other, 'ada');
  await pin(page, 'Solana');
  // Takes the only pin there is: the count of two further down holds just as long as the account
  // begins with none.
  const [solana] = await pins(page);
  await upload(page);

  // This phone hasn't heard of the pin.
  await pin(other, 'Cardano');
  assert.ok(!(await pins(other)).includes(solana));
  await upload(other);
  const both = await pins(other);
  assert.equal(both.length, 2, both.join());
  assert.ok(both.includes(solana));

  await page.reload();
  await whenStarted(page);
  // The first phone learns of the other pin by its restart, and has to show the same order, too.
  await becomes(() => pins(page), both);
});

visit('a change of the own profile keeps what the other phone has changed', async told => {
  const {page, openOtherPhone} = told;
  await signIn(page, 'ada');
  const other = await openOtherPhone();
  await signIn(other, 'ada');
  const link = (phone: Page, network: string) => phone.getByLabel(network, {exact: true});
  const save = async (phone: Page) => {
    await phone.getByRole('button', {name: 'Save changes', exact: true}).click();
    await phone.getByRole('button', {name: 'Ok', exact: true}).click();
    await passTime(phone, 1000);
  };
  await openScreen(page, 'AccountSettingsScreen');
  await link(page, 'Telegram').fill('ada_new');
  await save(page);

  await openScreen(other, 'AccountSettingsScreen');
  await link(other, 'Discord').fill('ada1');
  await save(other);
  // This phone was signed in before the other one saved, and changed only Discord. Its save must
  // not send the old Telegram name back.
  await becomes(() => link(other, 'Telegram').inputValue(), 'ada_new');
  assert.equal(await stateOf(other, 'user.auth_payload.socialLink.socDiscord'), 'ada1');
});
