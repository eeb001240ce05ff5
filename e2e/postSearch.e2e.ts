import type {Page} from 'playwright-core';
import {openScreen, signIn} from './appStore';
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
  await button(page, 'Back').click();
  await button(page, 'Lena').click();
  await page.getByText('Unsubscribe').waitFor();
  await page.getByText('Subscribers').last().click();
  await row(page, 'Boris').waitFor();
});

visit('a search is narrowed to the authors that are picked for it', async ({page}) => {
  await signIn(page, 'boris');
  await openScreen(page, 'SelvarSearchScreen');
  await field(page).pressSequentially('the');
  const found = page.getByRole('heading', {name: /^Posts \(\d+\)$/});
  const before = await found.innerText();

  await button(page, 'Search options').click();
  await button(page, 'Authors').click();
  await field(page).pressSequentially('lena');
  await row(page, 'Lena').click({position: {x: 200, y: 10}});
  await button(page, 'Back').click();
  await button(page, 'Delete: Lena').waitFor();
  await button(page, 'Apply').click();
  await page.getByRole('heading', {name: before, exact: true}).waitFor({state: 'detached'});
  await until(async () => /\([1-9]/.test(await found.innerText()));
  await page.getByText('Lena', {exact: true}).first().waitFor();
});
