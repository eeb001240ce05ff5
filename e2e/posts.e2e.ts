import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {openScreen, passTime, signIn, stateOf, whenStarted} from './appStore';
import {carry, lift, phoneLooking, scrollFor} from './phone';
import {becomes, until} from './until';
import {visit} from './visit';

type Post = {id: number; title: string; author: {nickname: string}};

const tab = (page: Page, name: string) => page.getByRole('tab', {name, exact: true}).first();
const platform = (page: Page) => page.getByRole('tab', {name: 'Selvar', exact: true}).last();

/** The posts of a list, once they have come. */
const posts = (page: Page, list: 'post_list' | 'my' | 'bookmarks') =>
  until(async () => {
    const held = (await stateOf(page, `selvar.selvar_${list}_payload.posts`)) as Post[] | undefined;
    return held?.length && held;
  });

/** A post on the shown page: the pages beside it are out of reach. */
const shown = (page: Page, {title}: Post) => page.getByRole('button', {name: title}).first();

visit('posts are paged, bookmarked and found again, and the page left last opens first', async ({page}) => {
  await signIn(page, 'ada');
  await platform(page).click();
  await tab(page, 'All posts').click();
  const [first] = await posts(page, 'post_list');
  const bookmark = page.getByRole('button', {name: 'Add to bookmarks'}).first();
  await bookmark.click();
  await page.getByRole('button', {name: 'Remove from bookmarks'}).first().waitFor();

  const next = page.waitForRequest(request => /\/posts\/\?page=2/.test(request.url()));
  await scrollFor(page, 800, next);
  await platform(page).click();
  await passTime(page, 1000);
  await shown(page, first).waitFor();

  await tab(page, 'Bookmarks').click();
  await becomes(async () => (await posts(page, 'bookmarks')).map(({id}) => id), [first.id]);
  await page.reload();
  await whenStarted(page);
  await platform(page).click();
  await shown(page, first).waitFor();
  await becomes(() => tab(page, 'Bookmarks').getAttribute('aria-selected'), 'true');
});

visit('a guest signs in with one press, and all pages are filled', async ({page}) => {
  await whenStarted(page);
  await platform(page).click();
  await page.getByRole('button', {name: 'Sign in', exact: true}).last().click();
  await page.getByRole('button', {name: 'E-mail', exact: true}).last().click();
  await page.getByLabel('Email', {exact: true}).last().fill('ada@example.com');
  await page.getByLabel('Password', {exact: true}).last().fill('Password1');
  await page.getByRole('button', {name: 'Sign in', exact: true}).last().click();
  for (const [name, list] of [
    ['My Selvar', 'my'],
    ['All posts', 'post_list'],
  ] as const) {
    await tab(page, name).click();
    await shown(page, (await posts(page, list))[0]).waitFor();
  }
});

visit(
  'in Arabic the tabs are dragged into another order, and each shows its own page',
  async ({page}) => {
    await signIn(page, 'ada');
    await openScreen(page, 'SelvarSettingsScreen');
    await page.getByRole('switch').waitFor();
    // The strip above the rows is a picture of them.
    const [picture, my, all] = (await page.locator('[aria-hidden] [role=tab]').allTextContents()).slice(-3);
    const row = page.getByText(all, {exact: true}).last();
    // The handles stand at the start of the rows.
    await carry(page, await lift(page, row, 390 - 38), -110);
    await becomes(() => stateOf(page, 'app.selvar_params.tab_order'), [3, 1, 2]);

    await page.getByRole('button', {name: 'رجوع'}).last().click();
    await platform(page).click();
    await tab(page, all).click();
    await shown(page, (await posts(page, 'post_list'))[0]).waitFor();
    const names = await page.getByRole('tablist').first().getByRole('tab').allTextContents();
    assert.deepEqual(names.filter(Boolean), [all, picture, my]);
  },
  phoneLooking({}, 'AR'),
);
