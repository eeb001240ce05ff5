import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {dispatch, openScreen, passTime, signIn, stateOf, whenStarted} from './appStore';
import {becomes, until} from './until';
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
  await becomes(() => link(other, 'Telegram').inputValue(), 'ada_new');
  assert.equal(await stateOf(other, 'user.auth_payload.socialLink.socDiscord'), 'ada1');
});

visit('a comment that the other phone has deleted is gone here once somebody changes it', async told => {
  const {page, openOtherPhone} = told;
  await signIn(page, 'ada');
  const other = await openOtherPhone();
  await signIn(other, 'ada');
  await openScreen(page, 'News');
  // One whose comments fill no further page.
  const [id] = await until(async () => {
    const counts = (await stateOf(page, 'interactions.comments_by_article')) as Record<string, number>;
    return Object.entries(counts).find(([, count]) => count < 10);
  });
  const item = {id: Number(id), title: 'What people talk about', link: 'http://localhost:4100/site/news/'};
  await openScreen(page, 'NewsCommentsScreen', {item});
  const input = page.getByPlaceholder('Your comment').last();
  const button = (name: string) => page.getByRole('button', {name, exact: true}).last();
  await input.fill('A thought.');
  await passTime(page, 1000);
  await button('Send').click();
  await page.locator('textarea:placeholder-shown').last().waitFor();
  // The list comes anew after a comment: it must know nothing of the deletion yet.
  await passTime(page, 1000);

  type Lists = Record<string, {items: {id: number; content: string}[]}>;
  const lists = (await stateOf(page, 'interactions.comments_list_payload')) as Lists;
  const own = lists[id].items.find(({content}) => content === 'A thought.')!;
  const comment_edit_data = {action: 'delete', comment_id: own.id, article_id: Number(id)};
  await dispatch(other, {type: 'COMMENT_EDIT_REQUEST', comment_edit_data} as {type: string});
  await passTime(other, 1000);

  const card = page
    .locator('div')
    .filter({hasText: 'A thought.'})
    .filter({has: button('More actions')});
  await card.last().getByRole('button', {name: 'More actions'}).click();
  await page.getByText('Edit comment', {exact: true}).last().click();
  await input.fill('A better thought.');
  await passTime(page, 1000);
  await button('Send').click();
  await page.getByText('A thought.', {exact: true}).waitFor({state: 'detached'});
  // The new text isn't lost.
  await becomes(() => input.inputValue(), 'A better thought.');
});
