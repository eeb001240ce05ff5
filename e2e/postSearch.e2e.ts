/*
 * Walks through following authors and searching for posts, signed in as one of the test users.
 * Names and rows are checked on the screen, while ids and counts are read from the app's state.
 * Where a request matters, it is listened for before the step that sends it. Texts are mostly
 * typed key by key, as the search fields would receive them from a person.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {openScreen, passTime, signIn, stateOf} from './appStore';
import {goBack, standing} from './phone';
import {becomes, until} from './until';
import {visit} from './visit';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name, exact: true}).last();
const field = (page: Page) => page.getByRole('textbox').last();
const row = (page: Page, name: string) => page.getByRole('checkbox').filter({hasText: name}).last();

visit('a followed author fills the own feed and has a new follower', async ({page}) => {
  await signIn(page, 'boris');
  await openScreen(page, 'Selvar');
  await page.getByRole('tab', {name: 'My Selvar'}).click();
  await button(page, 'Customize feed').click();
  // The click goes near the row's upper edge and not to its centre, where Playwright would click
  // by default.
  await row(page, 'Lena').click({position: {x: 200, y: 10}});
  await row(page, 'Lena')
    .and(page.getByRole('checkbox', {checked: true}))
    .waitFor();
  // Those whom one follows are searched, too.
  await field(page).pressSequentially('ada');
  await row(page, 'Ada').waitFor();
  await row(page, 'Lena').waitFor({state: 'detached'});
  await goBack(page);
  await button(page, 'Lena').click();
  await page.getByText('Unsubscribe').waitFor();
  await page.getByText('Subscribers').last().click();
  await row(page, 'Boris').waitFor();
});

visit('a second quick tap follows nobody who has just moved under the finger', async ({page}) => {
  await signIn(page, 'ada');
  await openScreen(page, 'SelvarSearchScreen', {type: 'personal'});
  const count = async () => ((await stateOf(page, 'selvar.user_subscriptions.authors')) as number[]).length;
  // The place is remembered and not the row, since another author may lie there by the second tap.
  // A click through the locator would follow the row.
  const {x, y} = await standing(page.getByRole('checkbox', {checked: false}).nth(1));
  const before = await count();
  const tap = async () => {
    await page.mouse.click(x + 40, y + 10);
    await page.clock.runFor(100);
  };
  // The clock can't be paused in its past, so a moment one second ahead is chosen. From then on
  // time passes only through `runFor`, 100 ms after each tap.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000);
  await tap();
  // The first tap has to count before the second one comes; otherwise the final count could not
  // tell which of them was ignored.
  await until(async () => (await count()) > before);
  await tap();
  await page.clock.resume();
  await passTime(page, 1000);
  // Exactly one more author: the second tap fell on the same place too soon and did nothing.
  assert.equal(await count(), before + 1);
});

visit('all authors stand behind the trending ones', async ({page}) => {
  await signIn(page, 'ada');
  await openScreen(page, 'Selvar');
  await page.getByRole('tab', {name: 'My Selvar'}).click();
  await page.getByRole('link', {name: 'See all'}).first().click();
  await page.getByRole('checkbox').nth(3).waitFor();
});

visit('a search is narrowed to the authors that are picked for it', async ({page}) => {
  await signIn(page, 'boris');
  await openScreen(page, 'SelvarSearchScreen');
  await field(page).pressSequentially('the');
  await page.getByRole('heading', {name: /^Posts \([1-9]/}).waitFor();
  const authors = async () =>
    ((await stateOf(page, 'selvar.selvar_post_search_payload.posts')) as {author: {id: number}}[]).map(
      ({author}) => author.id,
    );
  // The results must come from several authors at first, or the narrowing below would prove
  // nothing.
  assert.notEqual(new Set(await authors()).size, 1);

  // Whoever has read a post reads on where he was.
  const searches: string[] = [];
  // Listening starts after the first search is done, so an entry can only come from a repeated
  // search or a new one.
  page.on('request', request => request.url().includes('q=the') && searches.push(request.url()));
  const title = String(await stateOf(page, 'selvar.selvar_post_search_payload.posts[0].title'));
  await page.getByRole('button', {name: title}).first().click();
  await page.getByPlaceholder('Your comment').last().waitFor();
  await goBack(page);
  await page.getByPlaceholder('Your comment').last().waitFor({state: 'detached'});
  await passTime(page, 1000);
  // Coming back from the post must not ask again, even after a second has passed.
  assert.deepEqual(searches, []);

  await button(page, 'Search options').click();
  await button(page, 'Authors').click();
  await field(page).pressSequentially('lena');
  await row(page, 'Lena').click({position: {x: 200, y: 10}});
  await goBack(page);
  await button(page, 'Delete: Lena').waitFor();
  await button(page, 'Apply').click();
  // The request goes out before its results reach the state, so the two are awaited one after the
  // other.
  await until(() => searches.length);
  await until(async () => new Set(await authors()).size === 1);
  await page.getByText('Lena', {exact: true}).first().waitFor();
});

visit('the calendar stands in place of the options, which then hold the day', async ({page}) => {
  await signIn(page, 'ada');
  await openScreen(page, 'SelvarSearchSettingsScreen', {type: 0});
  await button(page, 'More options').click();
  const video = page.getByRole('checkbox', {name: 'With video'});
  await video.click();
  await button(page, '00:00:0000').click();
  // The option leaves the page while the calendar is open, so its tick has to be kept elsewhere to
  // be there again afterwards.
  await video.waitFor({state: 'detached'});
  await page.getByLabel('2026-06-10').click();
  await page.getByText('10.06.2026').waitFor();
  await becomes(() => video.getAttribute('aria-checked'), 'true');
});

visit('the followers of an author stand there again once the search text is gone', async ({page}) => {
  await signIn(page, 'boris');
  const params = {type: 'followers', id: 1, nickname: 'Ada'};
  await openScreen(page, 'SelvarAuthorsScreen', params);
  await page.getByRole('checkbox').first().waitFor();
  // A function, so that the waiting begins when it is called and doesn't catch the request that
  // filled the list at first.
  const asked = () =>
    page.waitForRequest(request => request.url().includes('/subscriptions/followers/1/?page=1'));
  await field(page).fill('a');
  await page.getByRole('checkbox').first().waitFor({state: 'detached'});
  // The waiting starts before the field is emptied; the request could otherwise be gone before
  // anyone looked for it.
  const again = asked();
  await field(page).fill('');
  await again;
  await page.getByRole('checkbox').first().waitFor();
  await goBack(page);
  // Leaving the screen empties the stored list, so the next visit doesn't begin with old
  // followers.
  await becomes(() => stateOf(page, 'selvar.selvar_public_subs["followers 1 "]'), {});
});
