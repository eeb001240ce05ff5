import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {dispatch, openScreen, passTime, stateOf, whenStarted} from './appStore';
import {visit} from './visit';

async function signIn(page: Page) {
  await whenStarted(page);
  const credentials = {email: 'ada@example.com', password: 'Password1'};
  await dispatch(page, {type: 'AUTH_REQUEST', auth_data: credentials} as {type: string});
  while (!(await stateOf(page, 'user.auth_payload.id'))) await page.waitForTimeout(200);
  // The account's own start data come after that.
  await passTime(page, 1000);
}

/** What the next refresh does. It comes after two minutes, and with a clock so far ahead the servers refuse all calls. */
async function upload(page: Page) {
  await dispatch(page, {type: 'USER_SETTINGS_REQUEST'});
  await passTime(page, 500);
}
const pins = (page: Page) => stateOf(page, 'app.pinned_coins') as Promise<number[]>;

async function pin(page: Page, name: string) {
  await page.getByLabel(`${name}: …`).first().click();
  await page.getByText('Pin coin').click();
}

visit('what a user chooses on two phones is joined, and both show it', async ({page, openOtherPhone}) => {
  await signIn(page);
  const other = await openOtherPhone();
  await signIn(other);
  await pin(page, 'Solana');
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
  await passTime(page, 1000);
  assert.deepEqual(await pins(page), both);
});

visit('the own profile opens as the other phone has left it, and a change keeps that', async told => {
  const {page, openOtherPhone} = told;
  await signIn(page);
  const other = await openOtherPhone();
  await signIn(other);
  const telegram = (phone: Page) => phone.getByLabel('Telegram', {exact: true});
  const save = async (phone: Page) => {
    await phone.getByRole('button', {name: 'Save changes', exact: true}).click();
    await phone.getByRole('button', {name: 'Ok', exact: true}).click();
    await passTime(phone, 1000);
  };
  await openScreen(page, 'AccountSettingsScreen');
  await telegram(page).fill('ada_new');
  await save(page);

  await openScreen(other, 'AccountSettingsScreen');
  await passTime(other, 1000);
  assert.equal(await telegram(other).inputValue(), 'ada_new');
  await other.getByPlaceholder('160 symbols max').fill('Hello');
  await save(other);
  assert.equal(await stateOf(other, 'user.auth_payload.about'), 'Hello');
  assert.equal(await stateOf(other, 'user.auth_payload.socialLink.socTelegram'), 'ada_new');
});
