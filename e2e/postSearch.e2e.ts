import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {openScreen, passTime, signIn, stateOf} from './appStore';
import {goBack, standing} from './phone';
import {until} from './until';
import {visit} from './visit';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name, exact: true}).last();
const field = (page: Page) => page.getByRole('textbox').last();
const row = (page: Page, name: string) => page.getByRole('checkbox').filter({hasText: name}).last();

visit('a followed author fills the own feed and counts one follower more', async ({page}) => {
  await signIn(page, 'boris');
  await openScreen(page, 'Selvar');
  await page.getByRole('tab', {name: 'My Selvar'}).click();
  await button(page, 'Customize feed').click();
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
  const {x, y} = await standing(page.getByRole('checkbox', {checked: false}).nth(1));
  const before = await count();
  const tap = async () => {
    await page.mouse.click(x + 40, y + 10);
    await page.clock.runFor(100);
  };
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000);
  await tap();
  await until(async () => (await count()) > before);
  await tap();
  await page.clock.resume();
  await passTime(page, 1000);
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
  const found = page.getByRole('heading', {name: /^Posts \(\d+\)$/});
  const before = await found.innerText();

  // Whoever only looks at the options reads on where he was.
  const searches: string[] = [];
  page.on('request', request => request.url().includes('q=the') && searches.push(request.url()));
  await button(page, 'Search options').click();
  await button(page, 'Authors').click();
  await page.getByLabel('Search authors').last().waitFor();
  await goBack(page);
  await button(page, 'Close').click();
  await button(page, 'Apply').waitFor({state: 'detached'});
  await passTime(page, 1000);
  assert.deepEqual(searches, []);
  assert.equal(await found.innerText(), before);

  await button(page, 'Search options').click();
  await button(page, 'Authors').click();
  await field(page).pressSequentially('lena');
  await row(page, 'Lena').click({position: {x: 200, y: 10}});
  await goBack(page);
  await button(page, 'Delete: Lena').waitFor();
  await button(page, 'Apply').click();
  await page.getByRole('heading', {name: before, exact: true}).waitFor({state: 'detached'});
  await until(async () => /\([1-9]/.test(await found.innerText()));
  await page.getByText('Lena', {exact: true}).first().waitFor();
});
