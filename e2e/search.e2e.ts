import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {openScreen, stateOf, whenStarted} from './appStore';
import {phoneLooking} from './phone';
import {visit} from './visit';

const reader = phoneLooking({main_screen: 'News'});

const field = (page: Page) => page.getByRole('textbox').last();
const isSearch = (url: string, text: string, number = 1) =>
  url.includes('/articles/search/') && url.includes(`page=${number}&searchQuery=${text}&`);

/** All searches that leave the app, by text and page. */
function searches(page: Page) {
  const sent: string[] = [];
  page.on('request', request => {
    const {pathname, searchParams} = new URL(request.url());
    if (pathname.endsWith('/articles/search/'))
      sent.push(['searchQuery', 'searchType', 'page'].map(name => searchParams.get(name)).join(' '));
  });
  return sent;
}

visit(
  'a search waits for a pause, pages on, and is remembered over a restart',
  async ({page}) => {
    await whenStarted(page);
    await page.getByLabel('Search', {exact: true}).click();
    const sent = searches(page);
    await field(page).pressSequentially('bi');
    await page.getByText('Nothing found.').waitFor();
    await field(page).pressSequentially('tcoin');
    const found = page.getByText(/bitcoin/i);
    await found.nth(3).waitFor();
    assert.deepEqual(sent, ['bitcoin any 1']);

    const second = page.waitForResponse(answer => isSearch(answer.url(), 'bitcoin', 2));
    await page.mouse.move(195, 400);
    for (let step = 0; step < 12; step++) {
      await page.mouse.wheel(0, 700);
      await page.waitForTimeout(50);
    }
    await second;

    await page.waitForTimeout(1000);
    await page.reload();
    await whenStarted(page);
    await openScreen(page, 'NewsSearchScreen');
    await page.getByText('You recently searched for').waitFor();
    await page.getByText('bitcoin', {exact: true}).click();
    await found.nth(3).waitFor();
    assert.equal(await field(page).inputValue(), 'bitcoin');
  },
  reader,
);

visit('a late answer to a text that has been taken back shows nothing', async ({page, answerNext}) => {
  await whenStarted(page);
  await openScreen(page, 'NewsSearchScreen');
  await answerNext({path: '/articles/search/', delay: 1500});
  const asked = page.waitForRequest(request => isSearch(request.url(), 'bitcoin'));
  const late = page.waitForResponse(answer => isSearch(answer.url(), 'bitcoin'));
  await field(page).fill('bitcoin');
  await asked;
  await field(page).fill('');
  await late;
  await page.waitForTimeout(300);
  assert.deepEqual(await stateOf(page, 'news.search_payload'), {});

  // Words that stand apart in a title are found by overlap only.
  const sent = searches(page);
  await field(page).fill('bitcoin');
  await page
    .getByText(/bitcoin/i)
    .nth(3)
    .waitFor();
  await page.getByText('Search parameters').click();
  await page.getByText('By exact match').click();
  await page.waitForResponse(answer => answer.url().includes('searchType=strict'));
  assert.deepEqual(sent, ['bitcoin any 1', 'bitcoin strict 1']);
});
