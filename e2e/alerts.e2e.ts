/*
 * Makes, changes, switches off and deletes alerts, and pages, filters and reads the notification
 * center, up to push settings that outlast a reload. Three visits open different lists of alerts
 * and then share `liveThrough`. Actions sent to the store open the screens and prepare data; taps
 * do the rest, and the outcome is read from the page, the store or the servers' answers. Whatever
 * listens for an answer, holds it back or replaces it has to be set up before the step that sends
 * the request.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import type {NotificationPage} from '#/types/notifications';
import {dispatch, openScreen, passTime, signIn, stateOf, whenStarted} from './appStore';
import {goBack, scroll, scrollFor, smallPhone, standing} from './phone';
import {becomes, until} from './until';
import {visit} from './visit';

const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).last();
/**
 * Left without `last()` because the visits count the matches: a row has one such button, so their
 * number is the number of rows.
 */
const trash = (page: Page) => page.getByLabel('Delete', {exact: true});
/**
 * Starts listening when it is called, not when it is awaited. Call it before the action, keep the
 * promise and await that afterwards.
 */
const answerTo = (page: Page, part: string, method: string) =>
  page.waitForResponse(answer => answer.url().includes(part) && answer.request().method() === method);

/** The first portfolio of the account, as soon as it has come. */
const accountFolio = (page: Page) => until(() => stateOf(page, 'app.folio_all[0]?.id'));

/** Types into the upper field; a field that has the focus shows its value alone. */
async function setUpper(page: Page, value: string) {
  const upper = page.getByRole('textbox').first();
  await upper.click();
  await upper.fill(value);
}

/** An alert from its creation to its deletion: each step shows in the list without a pull. */
async function liveThrough(page: Page, first: {typed: string; shown: string}, then: typeof first) {
  await button(page, 'Add alert').click();
  const upper = page.getByRole('textbox').first();
  await upper.waitFor();
  // The editor offers the current figure, and typing waits until it has come: the pattern asks for
  // a digit right before the words.
  await until(async () => /\d \(Current value\)$/.test(await upper.inputValue()));
  await setUpper(page, first.typed);
  await button(page, 'Save').click();
  const row = page.getByText(first.shown, {exact: true});
  await row.waitFor();
  // Counted once the new row is shown, so it is included. After the change the number must be the
  // same, which shows that the alert was altered and no second one added.
  const count = await trash(page).count();

  await row.click();
  await setUpper(page, then.typed);
  await button(page, 'Save changes').click();
  await page.getByText(then.shown, {exact: true}).waitFor();
  await becomes(() => trash(page).count(), count);

  // The server lists the newest alert last.
  const onOff = page.getByRole('switch').last();
  // The switch may turn before the server has agreed, so its look and the answer to the request
  // are checked separately.
  const disabled = answerTo(page, '', 'PUT');
  await onOff.click();
  await becomes(() => onOff.getAttribute('aria-checked'), 'false');
  assert.ok((await disabled).ok());

  await trash(page).last().click();
  await button(page, 'Ok').click();
  // The row is known by its text alone, so the list must hold no other alert with the same figure.
  await page.getByText(then.shown, {exact: true}).waitFor({state: 'detached'});
}

visit('an alert on a market figure is made, changed, switched off and deleted', async ({page}) => {
  await whenStarted(page);
  await openScreen(page, 'MarketCapNotifsScreen');
  // The server's usual ones.
  await trash(page).nth(2).waitFor();
  // Market figures are typed in billions and shown unshortened: 9000 becomes '$ 9000B'. The half
  // in the second value shows that decimals survive.
  await liveThrough(page, {typed: '9000', shown: '$ 9000B'}, {typed: '9100.5', shown: '$ 9100.5B'});
  await becomes(() => trash(page).count(), 3);
});

visit('an alert on a coin is made, changed, switched off and deleted', async ({page}) => {
  await whenStarted(page);
  await openScreen(page, 'CoinInfoScreen', {item: {id: 1, name: 'Bitcoin', symbol: ''}});
  await page.getByRole('tab', {name: 'Notifications'}).click();
  // Typed and shown text differ here because the list shortens thousands: 250000 becomes '$ 250K'.
  await liveThrough(page, {typed: '250000', shown: '$ 250K'}, {typed: '260000', shown: '$ 260K'});
});

visit(
  'two small prices stand side by side on one line each',
  async ({page}) => {
    await whenStarted(page);
    const sides = {above: 0.02648035, below: 0.01648035, aboveDx: 0, belowDx: 0};
    const coins_create_data = {...sides, coin_id: 1, currency: 'USD', quantity: 0};
    const created = answerTo(page, '/alerts/coins/', 'POST');
    // The alert is made through the store, without the editor. The cast lets the action carry its
    // data past the narrow type of `dispatch`, which sends the whole object on as JSON.
    await dispatch(page, {type: 'ALERTS_COINS_CREATE_REQUEST', coins_create_data} as {type: string});
    // The alert has to exist on the server before the screen asks for the list.
    await created;
    await openScreen(page, 'CoinInfoScreen', {item: {id: 1, name: 'Bitcoin', symbol: ''}});
    await page.getByRole('tab', {name: 'Notifications'}).click();
    // A price broken over two lines would be taller than 30 pixels. Eight decimals on the small
    // phone are the tight case.
    for (const price of ['$ 0.02648035', '$ 0.01648035'])
      await until(async () => (await page.getByText(price, {exact: true}).boundingBox())!.height < 30);
  },
  smallPhone,
);

visit('the first key replaces what the editor offers, and nothing that was typed', async ({page}) => {
  await whenStarted(page);
  await openScreen(page, 'NotifScreen', {isNew: true, type: 'coins', coin_id: 1});
  const upper = page.getByRole('textbox').first();
  await until(async () => /\d \(Current value\)$/.test(await upper.inputValue()));
  // Presses key after key at the caret, where `fill` would replace the content by itself and hide
  // what the first key does. The pause lets the app react to the focus before that key.
  const type = async (keys: string) => {
    await upper.click();
    await passTime(page, 100);
    await upper.pressSequentially(keys);
  };
  await page.getByText('USD', {exact: true}).last().click();
  await page.getByText('EUR', {exact: true}).last().click();
  // Leaves time for the current value in the new currency to arrive before anything is typed.
  await passTime(page, 1000);
  await type('95500.5');
  await becomes(() => upper.inputValue(), '95,500.5');
  // Another choice makes the content replaceable again: the next key gives '7' and not
  // '95,500.57'.
  await page.getByRole('radio').nth(1).click();
  await type('7');
  await becomes(() => upper.inputValue(), '7');
  // Leaves the upper field and comes back to it. The '7' in it was typed, so a 5 at the end must
  // give '75', not '5'.
  await page.getByRole('textbox').nth(1).click();
  await upper.focus();
  await page.keyboard.press('End');
  await page.keyboard.press('5');
  await becomes(() => upper.inputValue(), '75');
});

visit('an alert on a portfolio is made, changed, switched off and deleted', async ({page}) => {
  await signIn(page, 'ada');
  // The portfolio tab, which leads here, has chosen one.
  const folio_active_id = await accountFolio(page);
  await dispatch(page, {type: 'FOLIO_SET_ACTIVE', folio_active_id} as {type: string});
  await openScreen(page, 'Portfolio');
  // A new alert begins at what the tab shows, so that must stand there.
  const held = 'app.folio_all.flatMap(({folio_coins}) => Object.keys(folio_coins))';
  // Looks until the store has a record for the id of each coin held in the portfolios. With no
  // coins at all, `every` is true at once.
  await until(async () => {
    const records = (await stateOf(page, 'portfolio.info_payload')) as object;
    return ((await stateOf(page, held)) as string[]).every(id => id in records);
  });
  await page.getByRole('button', {name: 'Notifications', exact: true}).last().click();
  await liveThrough(page, {typed: '250000', shown: '$ 250K'}, {typed: '260000', shown: '$ 260K'});
});

visit('the notification center pages, filters, marks as read and deletes', async ({page}) => {
  await whenStarted(page);
  await openScreen(page, 'NotificationCenterScreen');
  await page.getByText('Notification center (58)').waitFor();
  // The flag has to be true first, or its being false at the end would show nothing.
  await becomes(() => stateOf(page, 'notifications.notifs_unread_payload'), true);

  const held = () => stateOf(page, 'notifications.notifs_list_payload.items.length');
  // The scrolling and the look at the store run side by side until 40 of the 58 notifications are
  // held. A list not yet there gives NaN, which is never 40 or more, so the wait goes on.
  await scrollFor(
    page,
    250,
    until(async () => Number(await held()) >= 40),
  );

  await page.getByText('All notifications').click();
  await page.getByText('Personal notification', {exact: true}).click();
  // It stands on the last page.
  await page.getByText('Welcome to Quorvin').waitFor();
  await becomes(() => trash(page).count(), 1);

  await trash(page).click();
  await button(page, 'Ok').click();
  await page.getByText('No notifications yet.').waitFor();
  // The title counts beyond the filter: one of 58 is gone, while the filtered list is empty.
  await page.getByText('Notification center (57)').waitFor();

  await page.getByText('Personal notification', {exact: true}).click();
  await page.getByText('All notifications').click();
  // Answers that still report unread notifications are passed over; this waits for the one whose
  // body is false.
  const unread = page.waitForResponse(
    async answer => answer.url().includes('/have-unread/') && !(await answer.json()),
  );
  await button(page, 'Mark all as read').click();
  await unread;
  await becomes(() => stateOf(page, 'notifications.notifs_unread_payload'), false);
});

visit('who reads earlier notifications while newer ones load keeps his place', async ({page, holdNext}) => {
  const pages = () => stateOf(page, 'notifications.notifs_list_payload.page');
  const title = page.getByText('Notification center (58)');
  await whenStarted(page);
  await openScreen(page, 'NotificationCenterScreen');
  await title.waitFor();
  await scrollFor(
    page,
    2000,
    until(async () => (await pages()) === 3),
  );
  await goBack(page);
  await title.waitFor({state: 'detached'});

  // The first page is held back, so the list opens with what the store kept from the earlier
  // scrolling.
  const letGo = holdNext({path: '/?page=1'});
  await openScreen(page, 'NotificationCenterScreen');
  await title.waitFor();
  await standing(page.getByRole('button', {name: 'Back', exact: true}).last());
  await scroll(page, 5000);
  // Takes the text at a fixed point of the window, which is what the reader has before his eyes
  // there.
  const read = () => page.evaluate(() => document.elementFromPoint(150, 400)!.textContent);
  const isReading = await read();
  letGo();
  // The page number falls from 3 to 1 when the fresh answer has taken the place of the old list.
  // Comparing the text sooner would prove nothing.
  await becomes(pages, 1);
  await passTime(page, 500);
  assert.equal(await read(), isReading);
});

visit(
  'what has come since the start stands on top of the notification center',
  async ({page, answerNext}) => {
    await whenStarted(page);
    const held = (await stateOf(page, 'notifications.notifs_list_payload')) as NotificationPage;
    // Copies of the first notification with ids -1, -2 and -3, so that they differ from the one
    // they were made of and from one another.
    const news = [1, 2, 3].map(number => ({...held.items[0]!, id: -number, title: `News ${number}`}));
    // The page keeps its length: three come in at the top and the last three drop out.
    const body = {...held, items: [...news, ...held.items].slice(0, held.items.length)};
    await answerNext({path: '/?page=1', body});
    await openScreen(page, 'NotificationCenterScreen');
    await page.getByText('News 3').waitFor();
    const filter = await page.getByText('All notifications').boundingBox();
    // 'News 1' is the topmost. It must come to lie below the filter, not stay scrolled away above
    // it.
    await until(async () => (await page.getByText('News 1').boundingBox())!.y > filter!.y);
  },
);

visit('push settings and topics are still there after a restart', async ({page}) => {
  await signIn(page, 'ada');
  await openScreen(page, 'NotificationSettingsScreen', {from: 'Settings'});
  const mainNews = page.getByRole('switch', {name: /^Top news/});
  await page.getByText('Current selection: Altcoins, Bitcoin, Regulation').waitFor();
  await becomes(() => mainNews.getAttribute('aria-checked'), 'true');
  await mainNews.click();

  await page.getByText('Select', {exact: true}).click();
  await page.getByRole('checkbox', {name: 'Regulation'}).click();
  // Set up before the way back, so that the saving is not missed. One of three topics was
  // unticked, so the request must name two; requests without a body are passed over by `?.`.
  const saved = page.waitForResponse(
    answer => answer.ok() && answer.request().postDataJSON()?.rubricIds?.length === 2,
  );
  await goBack(page);
  await page.getByText('Current selection: Altcoins, Bitcoin', {exact: true}).waitFor();
  // A reload could break off a request that is still under way, so the server has to answer first.
  await saved;

  await page.reload();
  await whenStarted(page);
  const fetched = answerTo(page, '/article-settings/', 'GET');
  await openScreen(page, 'NotificationSettingsScreen');
  // The settings are compared after the server's answer, so they are what it has stored and not
  // just what the app remembered.
  await fetched;
  await page.getByText('Current selection: Altcoins, Bitcoin', {exact: true}).waitFor();
  await becomes(() => mainNews.getAttribute('aria-checked'), 'false');
});
