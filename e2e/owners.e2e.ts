/*
 * Checks who owns which portfolios, bookmarks, alerts and letters when people sign in and out on
 * one phone or share an account between two. Most steps are actions dispatched to the store, and
 * the outcome is read from there: `held` and `names` give what the phone has, `inAccount` what the
 * account has. When both sides have portfolios that don't belong together, the app asks under the
 * heading that `question` finds, and many scenarios turn on whether it does. Since sign-in and
 * sync run on in the background, the helpers let a second pass before anything is compared.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {dispatch, openScreen, passTime, signIn as enter, stateOf, whenStarted} from './appStore';
import {phoneWith} from './phone';
import {becomes} from './until';
import {visit} from './visit';

// Whose portfolios and bookmarks are whose, when several phones and several people have to do with them.

const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).last();
const text = (page: Page, shown: string) => page.getByText(shown, {exact: true}).last();
const question = (page: Page) => page.getByRole('heading', {name: 'Portfolio select'});

/**
 * The wait for the list of portfolios starts before the sign-in that causes it. The second
 * afterwards leaves time for the app to merge the list or to open its question.
 */
async function signIn(page: Page, name: string) {
  const listed = page.waitForResponse(answer => answer.url().endsWith('/trevano/') && answer.ok());
  await enter(page, name);
  await listed;
  await passTime(page, 1000);
}

type Held = {name: string; folio_coins: Record<number, {purchases: {quantity: number}[]}>};
const held = (page: Page) => stateOf(page, 'app.folio_all') as Promise<Held[]>;
const names = async (page: Page) => (await held(page)).map(({name}) => name);

async function refresh(page: Page) {
  await dispatch(page, {type: 'FOLIO_REQUEST', folio_data: {action_type: 'sync'}} as {type: string});
  await passTime(page, 1000);
}
/**
 * Not a mere look: it makes the phone sync first, so a portfolio that would wrongly be sent up
 * gets its chance to be. The payload read afterwards is the account's list, while `names` reads
 * the phone's.
 */
const inAccount = async (page: Page) => {
  await refresh(page);
  return ((await stateOf(page, 'trevano.folio_payload')) as {name: string}[]).map(({name}) => name);
};

const savings = {
  id: 'A',
  main: true,
  name: 'On this phone',
  createdAt: 1,
  updatedAt: 1,
  folio_coins: {
    1: {
      created: 1,
      purchases: [
        {uid: 'a', name: 'First', sale: false, price: 9, quantity: 2, createDate: 1, currency: 'USD'},
      ],
    },
  },
};
/**
 * A phone with one portfolio of its own, made before anyone signed in. Several scenarios recognise
 * it by its name.
 */
const saver = phoneWith({folio_all: [savings]});

visit("nobody's portfolios get into the account of the next user by themselves", async ({page}) => {
  await signIn(page, 'ada');
  const adas = await names(page);
  assert.equal(adas.length, 3);
  await dispatch(page, {type: 'LOGOUT_REQUEST'});
  await passTime(page, 1000);
  // Signing out leaves the portfolios on the phone, which is why the next user can meet them at
  // all.
  assert.deepEqual(await names(page), adas);

  await signIn(page, 'boris');
  await question(page).waitFor();
  // The question is still open, and the sync in here must not push Ada's portfolios up behind it.
  assert.deepEqual(await inAccount(page), []);
  // Saved without anything being chosen, so the app asks once more before it removes them.
  // Afterwards neither the phone nor Boris's account has them.
  await button(page, 'Save').click();
  await text(page, 'Portfolio Removal').waitFor();
  await passTime(page, 500);
  await button(page, 'Apply').click();
  await question(page).waitFor({state: 'detached'});
  await passTime(page, 1000);
  assert.deepEqual(await names(page), []);
  assert.deepEqual(await inAccount(page), []);
});

visit("a guest's bookmark goes into his account, and into nobody else's", async ({page}) => {
  await whenStarted(page);
  const latest = (await stateOf(page, 'news.latest_payload')) as Record<string, {articles: number[]}>;
  // Any article will do, so it takes the first one in the lists that the app has loaded.
  const [id] = Object.values(latest).flatMap(({articles}) => articles);
  await dispatch(page, {type: 'NEWS_BOOKMARKS_LIST_SUCCESS', bookmarks_list_payload: [id]} as {type: string});
  // Asks for the list before it reads it, so each call shows what the app makes of the server's
  // answer and not just what was there before.
  const bookmarks = async () => {
    await dispatch(page, {type: 'NEWS_BOOKMARKS_LIST_REQUEST'});
    await passTime(page, 1000);
    return stateOf(page, 'app.bookmarks_list_payload');
  };
  await signIn(page, 'ada');
  await becomes(bookmarks, [id]);
  await dispatch(page, {type: 'LOGOUT_REQUEST'});
  await passTime(page, 1000);
  // Ada's account has taken the bookmark over, and the phone still shows it to the guest. Boris,
  // who comes next, must not get it.
  await becomes(bookmarks, [id]);
  await signIn(page, 'boris');
  assert.deepEqual(await bookmarks(), []);
});

visit('who signs out leaves no notifications and no alerts, also while the server fails', async told => {
  const {page, holdNext} = told;
  await signIn(page, 'ada');
  const [{id: folioId}] = (await stateOf(page, 'app.folio_all')) as {id: number}[];
  const alerts_payload = {[folioId]: [{id: 1, above: 9}]};
  await dispatch(page, {type: 'FOLIO_ALERTS_LIST_SUCCESS', alerts_payload} as {type: string});
  // The alert laid into the store makes the phone count as having unread notices, which gives the
  // sign-out something to clear.
  await becomes(() => stateOf(page, 'notifications.notifs_unread_payload'), true);
  const body = {items: [{id: 1, title: 'For Ada', type: 'comment'}], page: 1, total: 1};
  // Ada's list is asked for while she is signed in, but its answer is kept back until she is gone.
  const answerLate = holdNext({path: '/notification-center/', body});
  const late = page.waitForResponse(/notification-center/);
  await dispatch(page, {type: 'NOTIFS_LIST_REQUEST', notifs_list_data: {page: 1}} as {type: string});

  // Cut off only after her list was asked for, so that the app can't load anything fresh for the
  // guest.
  await page.route(/\/(start|notification-center|refresh-data)\//, route => route.abort());
  await dispatch(page, {type: 'LOGOUT_REQUEST'});
  await becomes(() => stateOf(page, 'app.init_error'), true);
  await becomes(() => stateOf(page, 'notifications.notifs_unread_payload'), false);
  assert.deepEqual(await stateOf(page, 'trevano.alerts_payload'), {});
  answerLate();
  await late;
  await openScreen(page, 'NotificationCenterScreen');
  // The late answer has arrived by now. The screen must offer another try instead of showing what
  // was meant for Ada.
  await button(page, 'Try again').waitFor();
});

visit("a letter that one user has begun is not the next one's", async ({page}) => {
  await whenStarted(page);
  // Stands in for the imported helper of the same name within this scenario and only sends the
  // request; the callers wait for the result in the store.
  const enter = (name: string) => {
    const auth_data = {email: `${name}@example.com`, password: 'Password1'};
    return dispatch(page, {type: 'AUTH_REQUEST', auth_data} as {type: string});
  };
  const fields = page.getByRole('textbox');
  // The values of all text fields in document order: name, address, letter.
  const written = () => fields.evaluateAll(all => all.map(field => (field as HTMLInputElement).value));
  await enter('boris');
  await becomes(() => stateOf(page, 'user.auth_payload.nickname'), 'Boris');
  await openScreen(page, 'FeedbackScreen', {type: 'feedback'});
  await fields.last().fill('For the support only.');
  await dispatch(page, {type: 'LOGOUT_REQUEST'});
  await becomes(() => stateOf(page, 'user.auth_payload'), {});
  // A session may end by itself: whoever writes goes on as a guest.
  assert.deepEqual(await written(), ['Boris', 'boris@example.com', 'For the support only.']);
  // With a different user the letter has to go, and the name and address become hers.
  await enter('ada');
  await becomes(written, ['Ada', 'ada@example.com', '']);
});

visit(
  'what the second phone does while the first one asks is kept, and nothing is there twice',
  async ({page, openOtherPhone}) => {
    const other = await openOtherPhone();
    await signIn(other, 'ada');
    const [long, ...rest] = await names(other);

    // This phone has a portfolio of its own and the account has others, so the question opens and
    // stays open while the other phone goes on.
    await signIn(page, 'ada');
    await question(page).waitFor();
    const [{id}] = (await stateOf(other, 'app.folio_all')) as {id: number}[];
    // The quantity 77 serves as a mark by which the purchase is found again on the first phone.
    const transaction = {...savings.folio_coins[1].purchases[0], uid: 'new', quantity: 77};
    const coin_action_data = {
      folioId: id,
      coinId: 5,
      action_type: 'update_transactions',
      transactionsParams: [transaction],
    };
    await dispatch(other, {type: 'FOLIO_COIN_EDIT_REQUEST', coin_action_data} as {type: string});
    await passTime(other, 1000);
    await button(page, 'Skip this step').click();
    await question(page).waitFor({state: 'detached'});
    await passTime(page, 1000);
    // Skipping keeps both sides: those of the account and the one from this phone, each once. Both
    // lists are sorted, as their order is not what counts here.
    const all = [long, ...rest, 'On this phone'].sort();
    assert.deepEqual((await names(page)).sort(), all);
    const bought = (await held(page)).find(({name}) => name === long)!.folio_coins[5].purchases;
    // The purchase was made while the question stood open. An answer based on the list as it was
    // at sign-in would have lost it.
    assert.ok(bought.some(({quantity}) => quantity === 77));

    // The other phone has changed nothing without the account, so there is nothing to ask.
    await refresh(other);
    assert.deepEqual((await names(other)).sort(), all);
    assert.equal(await question(other).count(), 0);
    // An account that is empty is another matter: this may be the last copy.
    for (const folio of (await stateOf(page, 'app.folio_all')) as {id: number}[])
      await dispatch(page, {
        type: 'FOLIO_EDIT_REQUEST',
        edit_data: {folioId: folio.id, action_type: 'erase'},
      } as {type: string});
    await passTime(page, 1000);
    assert.deepEqual(await names(page), []);
    await refresh(other);
    await question(other).waitFor();
    // The question on the other phone is unanswered, so its copies must not have gone back up.
    assert.deepEqual(await inAccount(page), []);
  },
  saver,
);

visit(
  'an editor that is open follows its portfolio into the account, and says when it is gone',
  async ({page, answerNext}) => {
    await whenStarted(page);
    // The second coin of the market list. Its id is 2, as the keys checked below show.
    const [, item] = (await stateOf(page, 'coins.coins_list_payload.items')) as object[];
    await openScreen(page, 'FolioTransactionScreen', {item, folioEditId: 'A'});
    const quantity = page.getByRole('textbox', {name: /^Quantity/}).last();
    await quantity.fill('3');
    // The next unpacking fails on purpose; the phone's portfolio must reach the account all the
    // same.
    await answerNext({path: '/backup/unpack/', status: 500});
    await signIn(page, 'boris');
    await passTime(page, 5000);
    assert.deepEqual(await inAccount(page), ['On this phone']);
    // The editor was opened with the id "A", before anyone had signed in. Saving now has to reach
    // the same portfolio in the account.
    await button(page, 'Save').click();
    await quantity.waitFor({state: 'detached'});
    // Coin 1 was there from the start, coin 2 comes from the editor. JavaScript lists such number
    // keys in rising order.
    assert.deepEqual(Object.keys((await held(page))[0].folio_coins), ['1', '2']);

    await openScreen(page, 'FolioTransactionScreen', {item});
    await quantity.fill('4');
    const [{id}] = (await stateOf(page, 'app.folio_all')) as {id: number}[];
    const edit = (edit_data: object) =>
      dispatch(page, {type: 'FOLIO_EDIT_REQUEST', edit_data} as {type: string});
    // Made before the first one is erased, so that there is another portfolio to choose when the
    // editor's own is gone.
    await dispatch(page, {type: 'FOLIO_REQUEST', folio_data: {name: 'Second'}} as {type: string});
    await edit({folioId: id, action_type: 'erase'});
    await page.getByText(/^This portfolio does not exist any more/).waitFor();
    await page
      .getByRole('button', {name: /^Trevano/})
      .last()
      .click();
    await page.getByRole('radio', {name: 'Second'}).click();
    await button(page, 'Save').click();
    await quantity.waitFor({state: 'detached'});
    // The purchase went into "Second", which had no coins before.
    assert.deepEqual(Object.keys((await held(page))[0].folio_coins), ['2']);
  },
  saver,
);

/** Ada empties her first portfolio on this phone. */
async function emptyFirst(page: Page) {
  await signIn(page, 'ada');
  const [{id}] = (await stateOf(page, 'app.folio_all')) as {id: number}[];
  // To wipe takes the coins out and leaves the portfolio standing, unlike "erase", which removes
  // it.
  const edit_data = {folioId: id, action_type: 'wipe'};
  await dispatch(page, {type: 'FOLIO_EDIT_REQUEST', edit_data} as {type: string});
  await passTime(page, 1000);
}

visit('a change made on one phone is on the other at its next start, and nothing is asked', async told => {
  const {page, openOtherPhone} = told;
  await signIn(page, 'ada');
  // The first phone signed in before this change and hears nothing of it until it starts anew.
  await emptyFirst(await openOtherPhone());
  await page.reload();
  await whenStarted(page);
  await becomes(async () => Object.keys((await held(page))[0].folio_coins), []);
  assert.equal(await question(page).count(), 0);
});

visit(
  'whoever is back in his account finds all that he has changed without it, and is asked nothing',
  async told => {
    const {page} = told;
    await signIn(page, 'ada');
    // One list of quantities for each portfolio, looking at coin 1 alone; a portfolio without that
    // coin gives an empty list.
    const quantities = async () =>
      (await held(page)).map(
        ({folio_coins}) => folio_coins[1]?.purchases.map(({quantity}) => quantity) ?? [],
      );
    const before = await quantities();
    await dispatch(page, {type: 'LOGOUT_REQUEST'});
    await becomes(() => stateOf(page, 'user.auth_payload'), {});

    const [{id, folio_coins}] = (await stateOf(page, 'app.folio_all')) as (Held & {id: number})[];
    const [first] = folio_coins[1].purchases as {uid: number; quantity: number}[];
    const place = {folioId: id, coinId: 1};
    const edit = {transactionId: first.uid, action_type: 'edit_transaction'};
    // The first of two changes made while signed out: an existing purchase gets the quantity 55.
    // The second adds a new one with 77, so both an edit and an addition have to survive.
    const transaction_data = {...place, ...edit, transactionsParams: {...first, quantity: 55}};
    await dispatch(page, {type: 'FOLIO_TRANSACTION_REQUEST', transaction_data} as {type: string});
    const transactions = [{...first, uid: 'new', quantity: 77}];
    const update = {...place, transactions};
    await dispatch(page, {type: 'FOLIO_TRANSACTIONS_UPDATE', transaction_data: update} as {type: string});
    await passTime(page, 1000);
    // The restart makes sure that the changes were stored, not just held in memory, before Ada
    // returns.
    await page.reload();

    await signIn(page, 'ada');
    // With [[2, 3], [4]] before, this gives [[55, 3, 77], [4]]: the rest must be as it was.
    const now = [[55, ...before[0].slice(1), 77], ...before.slice(1)];
    // The flag has to fall before the quantities are compared: as long as it stands, the phone has
    // changes that the account lacks.
    await becomes(() => stateOf(page, 'app.folio_only_here'), false);
    assert.deepEqual(await quantities(), now);
    assert.equal(await question(page).count(), 0);
    // The account has them, too.
    await page.reload();
    await whenStarted(page);
    await refresh(page);
    assert.deepEqual(await quantities(), now);
  },
);

visit(
  'the portfolios of an account that was deleted here give way to no other one unasked',
  async ({page}) => {
    await signIn(page, 'boris');
    // Each attempt syncs again, so this passes as soon as the upload is through.
    await becomes(() => inAccount(page), ['On this phone']);
    await dispatch(page, {type: 'USER_DELETE_REQUEST'});
    await becomes(() => stateOf(page, 'user.auth_payload'), {});
    await signIn(page, 'ada');
    await question(page).waitFor();
    // Deleting the account leaves the portfolio on the phone, perhaps as the last copy. While the
    // question is open Ada's own must not replace it.
    assert.deepEqual(await names(page), ['On this phone']);
  },
  saver,
);

visit('whoever signs in on the portfolio tab is asked and told nothing about the last user', async told => {
  const {page, openOtherPhone} = told;
  await signIn(page, 'ada');
  // The tab stays open through the change of users, so whatever it still knows about Ada's
  // portfolio could leak into Boris's session.
  await openScreen(page, 'Portfolio');
  await text(page, 'Long term').waitFor();
  await passTime(page, 1000);
  // A second phone gives Boris a portfolio, so that there is one to show when he signs in on the
  // first.
  const other = await openOtherPhone();
  await signIn(other, 'boris');
  await dispatch(other, {type: 'FOLIO_REQUEST', folio_data: {name: 'Of Boris'}} as {type: string});
  await becomes(() => names(other), ['Of Boris']);

  await dispatch(page, {type: 'LOGOUT_REQUEST'});
  await passTime(page, 1000);
  // Waits for the first request for alerts after Boris comes. It has to carry the id of his
  // portfolio; one with Ada's would be asked in the wrong account.
  const asked = page.waitForRequest(/alerts\/trevano\//);
  await signIn(page, 'boris');
  await text(page, 'Of Boris').waitFor();
  const [{id}] = (await stateOf(page, 'app.folio_all')) as {id: number}[];
  assert.match((await asked).url(), new RegExp(`/${id}/`));
  assert.equal(await page.getByText('This does not exist any more.').count(), 0);
  assert.equal(await question(page).count(), 0);
});
