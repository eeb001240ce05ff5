import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {dispatch, openScreen, stateOf, whenStarted} from './appStore';
import {visit} from './visit';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name, exact: true}).last();
const field = (page: Page) => page.getByRole('textbox').last();
const row = (page: Page, name: string) => page.getByRole('checkbox').filter({hasText: name}).last();

async function signIn(page: Page) {
  await whenStarted(page);
  const auth_data = {email: 'boris@example.com', password: 'Password1'};
  await dispatch(page, {type: 'AUTH_REQUEST', auth_data} as {type: string});
  while (!(await stateOf(page, 'user.auth_payload.id'))) await page.waitForTimeout(200);
}

visit('a followed author fills the own feed and counts one follower more', async ({page}) => {
  await signIn(page);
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
  await signIn(page);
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
  await page.waitForFunction(
    text =>
      ![...document.querySelectorAll('h1,h2,[role=heading]')].some(({textContent}) => textContent === text),
    before,
  );
  assert.match(await found.innerText(), /\([1-9]/);
  assert.equal((await page.getByText('Lena', {exact: true}).count()) > 0, true);
});
