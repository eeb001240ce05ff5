/*
 * Drives the news search and compares what the app asks the server with what it shows. Addresses
 * are reduced to short strings such as 'coin any 1', and the visits wait for searches or list them
 * by these strings. Waits for a request or an answer are created before the step that causes it,
 * because such a wait sees nothing that happened earlier.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {dispatch, openScreen, passTime, stateOf, whenStarted} from './appStore';
import {phoneLooking, scrollFor} from './phone';
import {becomes} from './until';
import {visit} from './visit';

const reader = phoneLooking({main_screen: 'News'});

const field = (page: Page) => page.getByRole('textbox').last();

/** Text, match type and page of a search. */
function searchOf(address: string) {
  const {pathname, searchParams} = new URL(address);
  // An address with searchQuery=coin, searchType=any and page=1 gives 'coin any 1'. A parameter
  // that is absent becomes an empty piece between the spaces, and other paths give null.
  const fields = ['searchQuery', 'searchType', 'page'].map(name => searchParams.get(name));
  return pathname.endsWith('/articles/search/') ? fields.join(' ') : null;
}

/** All searches that leave the app from now on. */
function searches(page: Page) {
  const sent: string[] = [];
  // The listener goes on filling the array after it has been returned, so callers see later
  // searches in it too.
  page.on('request', request => {
    const search = searchOf(request.url());
    if (search) sent.push(search);
  });
  return sent;
}

/** Does something that searches, and waits until the first article found stands on the screen. */
async function finds(page: Page, search: string, act: () => Promise<unknown>) {
  const answered = page.waitForResponse(answer => searchOf(answer.url()) === search);
  await act();
  const {items} = (await (await answered).json()) as {items: {title: string}[]};
  await page.getByText(items[0].title).last().waitFor();
}

visit(
  'a search waits for a pause, pages on, and is remembered over a restart',
  async ({page}) => {
    await whenStarted(page);
    await page.getByLabel('Search', {exact: true}).click();
    const sent = searches(page);
    // Two letters bring up 'Nothing found.' without a request: the list of sent searches below
    // begins with 'coin any 1'. It has no 'coi any 1' either, as the pause comes after the last
    // letter.
    await field(page).pressSequentially('co');
    await page.getByText('Nothing found.').waitFor();
    await finds(page, 'coin any 1', () => field(page).pressSequentially('in'));
    const second = page.waitForRequest(request => searchOf(request.url()) === 'coin any 2');
    await finds(page, 'coin any 2', () => scrollFor(page, 700, second));
    assert.deepEqual(sent, ['coin any 1', 'coin any 2']);

    await passTime(page, 1000);
    await page.reload();
    await whenStarted(page);
    await openScreen(page, 'NewsSearchScreen');
    await page.getByText('You recently searched for').waitFor();
    await finds(page, 'coin any 1', () => page.getByText('coin', {exact: true}).click());
    await becomes(() => field(page).inputValue(), 'coin');
  },
  reader,
);

visit(
  'a late answer to a text that was taken back shows nothing; the match type searches at once',
  async ({page, holdNext}) => {
    await whenStarted(page);
    await openScreen(page, 'NewsSearchScreen');
    const letGo = holdNext({path: '/articles/search/'});
    const asked = page.waitForRequest(request => searchOf(request.url()) === 'bitcoin any 1');
    const late = page.waitForResponse(answer => searchOf(answer.url()) === 'bitcoin any 1');
    await field(page).fill('bitcoin');
    // The search must have left before the field is emptied; otherwise the pause might not be over
    // and there would be no late answer to test.
    await asked;
    await field(page).fill('');
    letGo();
    await late;
    await passTime(page, 300);
    assert.deepEqual(await stateOf(page, 'news.search_payload'), {});

    await finds(page, 'bitcoin any 1', () => field(page).fill('bitcoin'));
    await page.getByText('Search parameters').click();
    await finds(page, 'bitcoin strict 1', () => page.getByText('By exact match').click());
  },
);

visit(
  'a search that fails is told, and takes nothing away; one that runs goes on while somebody types',
  async ({page, answerNext, holdNext}) => {
    await whenStarted(page);
    // What developers read about a failure would take the place of what users do.
    await dispatch(page, {type: 'SHOW_ERRORS_SET', show_api_errors: false} as {type: string});
    await openScreen(page, 'NewsSearchScreen');
    await finds(page, 'bitcoin any 1', () => field(page).fill('bitcoin'));
    const found = async () => {
      const {items} = (await stateOf(page, 'news.search_payload')) as {items: {id: number}[]};
      return items.map(({id}) => id);
    };
    const before = await found();
    // The failing answer is for 'ether'; the ids found for 'bitcoin' must still be in the store
    // after the error is told.
    await answerNext({path: '/articles/search/', status: 500, body: {}});
    await field(page).fill('ether');
    await page.getByText('Connection error').waitFor({state: 'attached'});
    assert.deepEqual(await found(), before);

    const letGo = holdNext({path: '/articles/search/'});
    const asked = page.waitForRequest(request => searchOf(request.url()) === 'coin any 1');
    await field(page).fill('coin');
    await asked;
    await field(page).fill('coins');
    // Read while the answer to 'coin' is still held, for after its release the flag could drop at
    // any moment.
    assert.ok(await stateOf(page, 'news.search_fetching'));
    letGo();
  },
);
