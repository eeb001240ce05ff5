/*
 * Lets a session end in the middle of something and checks what becomes of the unfinished work.
 * The next request to a chosen path is answered with 401, an action on the screen or in the store
 * sends that request, and the store then has no nickname. After that the same user or another one
 * signs in, and the visits look at what came back, what was sent again and what stayed away.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {dispatch, openScreen, passTime, stateOf, whenStarted} from './appStore';
import {goBack, scroll} from './phone';
import {becomes} from './until';
import {visit, type Visit} from './visit';

// A session may end by itself. Its user hasn't left: what he hasn't sent yet waits for him, and for nobody else.

const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).last();
/**
 * A signed-out store may have no nickname; that is turned into an empty string, so waiting for ''
 * means waiting for the sign-out.
 */
const whenUserIs = (page: Page, nickname: string) =>
  becomes(async () => (await stateOf(page, 'user.auth_payload.nickname')) ?? '', nickname);

/** Unlike the other visits' sign-in, over whatever screen is open. */
async function enter(page: Page, nickname: string) {
  const auth_data = {email: `${nickname.toLowerCase()}@example.com`, password: 'Password1'};
  await dispatch(page, {type: 'AUTH_REQUEST', auth_data} as {type: string});
  await whenUserIs(page, nickname);
  await passTime(page, 1000);
}

/** The next request to this address learns that the session has ended. */
const endSession = ({answerNext}: Visit, path: string) =>
  answerNext({path, status: 401, body: {code: 'error.unauthorized', msg: 'Please sign in again.'}});

visit('a comment whose writer was signed out waits for him alone', async told => {
  const {page} = told;
  await whenStarted(page);
  await enter(page, 'Boris');
  const latest = (await stateOf(page, 'news.latest_payload')) as Record<string, {articles: number[]}>;
  const [id] = Object.values(latest).flatMap(({articles}) => articles);
  await openScreen(page, 'NewsCommentsScreen', {item: {id, title: 'News', link: 'http://localhost:4100/'}});
  const field = page.getByPlaceholder('Your comment').last();
  const send = async () => {
    await passTime(page, 1000);
    // The refusal has to be in place before the click, since it is this click's request that must
    // meet it.
    await endSession(told, '/comments/');
    await button(page, 'Send').click();
    await whenUserIs(page, '');
    await becomes(() => field.inputValue(), '');
  };
  await field.fill('A long thought.');
  await send();
  await enter(page, 'Boris');
  await becomes(() => field.inputValue(), 'A long thought.');
  assert.equal(await page.getByText('A long thought.').count(), 1, 'it is not sent by itself');

  // Nothing has told him that it was kept.
  await send();
  // The guest types the same words as the ones kept. After the next sign-in the field must hold
  // them once, neither doubled nor lost.
  await field.fill('A long thought.');
  await enter(page, 'Boris');
  assert.equal(await field.inputValue(), 'A long thought.');

  await send();
  // Ada's sign-in ends the wait: she sees an empty field, and Boris finds nothing either when he
  // comes back after her.
  await enter(page, 'Ada');
  assert.equal(await field.inputValue(), '');
  await dispatch(page, {type: 'LOGOUT_REQUEST'});
  await whenUserIs(page, '');
  await enter(page, 'Boris');
  assert.equal(await field.inputValue(), '');
});

visit('a profile that could not be saved is found as it was', async told => {
  const {page} = told;
  await whenStarted(page);
  await enter(page, 'Boris');
  await openScreen(page, 'AccountSettingsScreen');
  const about = page.getByPlaceholder('160 symbols max');
  await passTime(page, 1000);
  await about.fill('All about me.');
  await passTime(page, 500);
  await goBack(page);
  await endSession(told, '/account/');
  await button(page, 'Ok').click();
  // The form is gone before he signs in again, so the text checked at the end comes from what was
  // kept and not from a field left open.
  await about.waitFor({state: 'detached'});
  await whenUserIs(page, '');
  await enter(page, 'Boris');
  await openScreen(page, 'AccountSettingsScreen');
  await becomes(() => about.inputValue(), 'All about me.');
});

visit('what was chosen without a connection comes into the account after the next sign-in', async told => {
  const {page} = told;
  await whenStarted(page);
  await enter(page, 'Boris');
  await page.context().setOffline(true);
  await becomes(() => stateOf(page, 'offline.isConnected'), false);
  const bookmark_data = {article_id: 5, action: 1};
  const meta = {queueIfOffline: true, untilAccepted: true};
  await dispatch(page, {type: 'NEWS_BOOKMARK_REQUEST', bookmark_data, meta} as {type: string});
  await dispatch(page, {type: 'COINS_PIN_COIN', pin_data: {id: 3}} as {type: string});
  await dispatch(page, {type: 'NEWS_SEARCH_RECENT_SET', search_recent: ['his']} as {type: string});

  // Set up while the browser is still offline: once the connection is back, the waiting bookmark
  // request is what meets the 401 and ends the session.
  await endSession(told, '/bookmark/');
  await page.context().setOffline(false);
  await whenUserIs(page, '');
  // The guest sees none of the recent searches; 'his' must come back with Boris below, and stay
  // away from Ada.
  assert.deepEqual(await stateOf(page, 'app.search_recent'), []);

  await enter(page, 'Boris');
  await passTime(page, 30_000);
  await becomes(() => stateOf(page, 'app.bookmarks_list_payload'), [5]);
  await becomes(() => stateOf(page, 'offline.queue'), []);
  await becomes(() => stateOf(page, 'app.known_settings.pinned_coins'), [3]);
  await becomes(() => stateOf(page, 'app.search_recent'), ['his']);

  await dispatch(page, {type: 'LOGOUT_REQUEST'});
  await whenUserIs(page, '');
  await enter(page, 'Ada');
  assert.deepEqual(await stateOf(page, 'app.search_recent'), []);
});

visit('a bookmark that ends every session is sent once more, and then no longer', async told => {
  const {page} = told;
  await whenStarted(page);
  await enter(page, 'Boris');
  const bookmark_data = {article_id: 5, action: 1};
  const meta = {queueIfOffline: true, untilAccepted: true};
  await endSession(told, '/bookmark/');
  await dispatch(page, {type: 'NEWS_BOOKMARK_REQUEST', bookmark_data, meta} as {type: string});
  await whenUserIs(page, '');
  // Boris's second session is to end on the same bookmark, so the refusal is set before he signs
  // in and the request is sent again.
  await endSession(told, '/bookmark/');
  const auth_data = {email: 'boris@example.com', password: 'Password1'};
  const ended = page.waitForResponse(
    answer => answer.url().includes('/bookmark/') && answer.status() === 401,
  );
  // Not done through enter, which waits for the nickname: the session may be over before that wait
  // has seen it.
  await dispatch(page, {type: 'AUTH_REQUEST', auth_data} as {type: string});
  await ended;
  await whenUserIs(page, '');
  assert.deepEqual(await stateOf(page, 'app.absent_user.queue'), []);

  // A third sending would meet this refusal and sign him out; that he is still Boris after the
  // time passed in enter shows that none came.
  await endSession(told, '/bookmark/');
  await enter(page, 'Boris');
  await whenUserIs(page, 'Boris');
});

visit(
  'a purchase that was saved once more as a guest comes into the account, and nothing is there twice',
  async told => {
    const {page} = told;
    await whenStarted(page);
    await enter(page, 'Ada');
    type Held = {name: string; folio_coins: Record<number, {purchases: {quantity: number}[]}>};
    const held = () => stateOf(page, 'app.folio_all') as Promise<Held[]>;
    const names = async () => (await held()).map(({name}) => name);
    await becomes(async () => (await names()).length, 3);
    const all = await names();
    const [, item] = (await stateOf(page, 'coins.coins_list_payload.items')) as {id: number}[];
    await openScreen(page, 'FolioTransactionScreen', {item});
    const quantity = page.getByRole('textbox', {name: /^Quantity/}).last();
    await quantity.fill('777');
    await endSession(told, '/trevano/');
    await button(page, 'Save').click();
    await whenUserIs(page, '');
    await passTime(page, 1000);
    // The first save was refused and the second is made as a guest, so two copies of the purchase
    // could reach the account; the count of purchases of 777 at the end must be one.
    await button(page, 'Save').click();
    await quantity.waitFor({state: 'detached'});

    await enter(page, 'Ada');
    await becomes(() => stateOf(page, 'app.folio_only_here'), false);
    assert.deepEqual(await names(), all);
    const [{folio_coins}] = await held();
    assert.equal(folio_coins[item.id].purchases.filter(({quantity: bought}) => bought === 777).length, 1);
  },
);

visit('who reads further down in the news stays there when the session ends', async told => {
  const {page} = told;
  await whenStarted(page);
  await enter(page, 'Boris');
  await page.getByRole('tab', {name: 'News', exact: true}).click();
  await page.getByRole('heading', {name: 'Latest news', exact: true}).waitFor();
  await passTime(page, 1000);
  await scroll(page, 2500);
  await passTime(page, 1000);
  let hasBegunAnew = false;
  // Listens from here on, after the news have loaded; a single request for the list during the
  // sign-out or the sign-in is enough to set the flag for good.
  page.on('request', request => {
    hasBegunAnew ||= request.url().includes('/rubrics/all/');
  });
  await endSession(told, '/surveys/');
  await dispatch(page, {type: 'POLLS_REQUEST'});
  await whenUserIs(page, '');
  await passTime(page, 1000);
  await enter(page, 'Boris');
  assert.ok(!hasBegunAnew);
});
