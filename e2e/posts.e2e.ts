import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {dispatch, openScreen, passTime, signIn, stateOf, whenStarted} from './appStore';
import {carry, lift, phoneLooking, scrollFor} from './phone';
import {atRest, becomes, until} from './until';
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

visit('the sheet of reactions names the post, and gives way to the profile of its author', async ({page}) => {
  await signIn(page, 'ada');
  await platform(page).click();
  await tab(page, 'All posts').click();
  const [{title, author}] = await posts(page, 'post_list');
  await passTime(page, 1000);
  await page
    .getByRole('switch', {name: /^React/})
    .first()
    .click({delay: 1500});
  const sheet = page.getByRole('heading', {name: 'Your reaction to the post'});
  await sheet.waitFor();
  await page.getByRole('heading', {name: title}).last().waitFor();
  await page.getByRole('button', {name: author.nickname, exact: true}).last().click();
  await sheet.waitFor({state: 'detached'});
  await becomes(() => stateOf(page, 'nav.current'), 'UserInfoScreen');
});

visit('who follows somebody reads on at the same post, and finds the new ones next time', async ({page}) => {
  await signIn(page, 'ada');
  await platform(page).click();
  await tab(page, 'My Selvar').click();
  const countOf = async () => (await posts(page, 'my')).length;
  /** How far the list is scrolled. */
  const place = () =>
    page.evaluate(() => Math.max(...[...document.querySelectorAll('div')].map(({scrollTop}) => scrollTop)));
  const onePage = await countOf();
  const further = until(async () => (await countOf()) > onePage);
  await scrollFor(page, 800, further);
  await passTime(page, 1000);
  const read = [await countOf(), await atRest(place)];
  assert.notEqual(read[1], 0);

  const follow = {type: 'authors', author_id: 2, action: 1};
  await dispatch(page, {type: 'SELVAR_SUBS_ACTION_REQUEST', selvar_subs_action_data: follow} as {
    type: string;
  });
  await until(() => stateOf(page, 'selvar.is_my_selvar_old'));
  await passTime(page, 1000);
  assert.deepEqual([await countOf(), await place()], read);

  await tab(page, 'All posts').click();
  await posts(page, 'post_list');
  await tab(page, 'My Selvar').click();
  await becomes(countOf, onePage);
  await becomes(place, 0);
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
