/*
 * Guards the passcode of the portfolios: how it is set and removed, and what waits for it. The
 * visits set it on the security screen by typing it twice, then try a way to the portfolios: a
 * restart, the screen for copies, another account, an export. A refusal is read from the page and
 * from the store, since a screen that asks for the passcode doesn't yet prove that nothing went on
 * behind it.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {openScreen, passTime, signIn, stateOf, whenStarted} from './appStore';
import {goBack, phoneWith, standing} from './phone';
import {becomes} from './until';
import {visit} from './visit';

/**
 * Expects at least one digit. Waiting for the first key is enough, as the pad moves as a whole.
 */
const type = async (page: Page, digits: string) => {
  const key = (digit: string) => page.getByRole('button', {name: digit, exact: true});
  // A press on a pad that still slides in may miss.
  await standing(key(digits[0]));
  for (const digit of digits) await key(digit).click();
};
const passcode = (page: Page) => page.getByRole('switch', {name: 'Activate password'});
const isLocked = (page: Page) => stateOf(page, 'pro.security_params.pin_enabled');

visit('a passcode is set, mistyped and removed', async ({page}) => {
  await whenStarted(page);
  await openScreen(page, 'FolioSecurityScreen');
  await passcode(page).click();
  await type(page, '1234');
  await page.getByText('Confirm password').waitFor();
  // The repetition differs in the last digit, so nothing is set and the pad begins again with the
  // first entry.
  await type(page, '1235');
  await page.getByText('Failure').waitFor();
  await page.getByText('Enter password').waitFor();
  assert.equal(await isLocked(page), false);
  // The passcode and its repetition in one go: after four digits the pad asks for the same four
  // again.
  await type(page, '12341234');
  await page.getByText('Trevano security').waitFor();
  await becomes(() => passcode(page).getAttribute('aria-checked'), 'true');

  await passcode(page).click();
  // Removing it takes the passcode as well. A wrong one leaves the lock on and lets the user try
  // again.
  await type(page, '4321');
  await page.getByText('Failure').waitFor();
  assert.equal(await isLocked(page), true);
  await page.getByText('Enter password').waitFor();
  await type(page, '1234');
  await page.getByText('Deactivate password').waitFor({state: 'detached'});
  await becomes(() => passcode(page).getAttribute('aria-checked'), 'false');
});

visit('the portfolio waits for the passcode after a restart, and opens once it is typed', async ({page}) => {
  await whenStarted(page);
  await openScreen(page, 'FolioSecurityScreen');
  await passcode(page).click();
  await type(page, '12341234');
  await page.getByText('Trevano security').waitFor();
  await passTime(page, 500);
  // The reload drops what was in memory, so the pad can come afterwards only if the passcode was
  // stored by then.
  await page.reload();
  await whenStarted(page);
  await page.getByRole('tab', {name: 'Trevano', exact: true}).click();
  await page.getByText('Enter password').waitFor();
  await type(page, '1111');
  await page.getByText('Failure').waitFor();
  // Asked between the wrong and the right passcode, to show that the failure opened nothing.
  assert.equal(await stateOf(page, 'pro.correct_pin_entered'), false);
  await page.getByText('Enter password').waitFor();
  await type(page, '1234');
  await page.getByText('Enter password').waitFor({state: 'detached'});
  await becomes(() => stateOf(page, 'pro.correct_pin_entered'), true);
});

visit('copies of locked portfolios wait for the passcode, too', async ({page}) => {
  await whenStarted(page);
  await openScreen(page, 'FolioSecurityScreen');
  await page.getByRole('switch', {name: 'Activate password'}).click();
  await type(page, '12341234');
  await page.getByText('Trevano security').waitFor();
  await passTime(page, 500);
  await openScreen(page, 'FolioBackupScreen');
  await page.getByText('Enter password').waitFor();
  assert.equal(await page.getByText('Create copy').count(), 0);
  // Leaving the pad without an answer must not count as one: the same screen asks again when it is
  // opened next.
  await goBack(page);
  await becomes(() => stateOf(page, 'nav.current'), 'FolioSecurityScreen');
  await openScreen(page, 'FolioBackupScreen');
  await page.getByText('Enter password').waitFor();
  await type(page, '1234');
  await page.getByText('Create copy').waitFor();
  assert.equal(await stateOf(page, 'nav.current'), 'FolioBackupScreen');
});

/**
 * The id is the mark by which the visit below tells whether this portfolio has gone up, because
 * the account replaces it with one of its own.
 */
const own = {id: 'A', main: true, name: 'Own', createdAt: 1, updatedAt: 1, folio_coins: {}};

visit(
  "locked portfolios reach neither a stranger's account nor a file before the passcode",
  async ({page}) => {
    await whenStarted(page);
    await openScreen(page, 'FolioSecurityScreen');
    await passcode(page).click();
    await type(page, '12341234');
    await page.getByText('Trevano security').waitFor();
    await passTime(page, 500);
    await signIn(page, 'boris');
    // Boris's account has answered, and holds no portfolios.
    await becomes(() => stateOf(page, 'trevano.folio_payload'), []);
    // Time in which an upload would have happened. The id still being A shows that there was none.
    await passTime(page, 3000);
    assert.equal(await stateOf(page, 'app.folio_all[0].id'), 'A');

    await openScreen(page, 'DebugScreen');
    const files: string[] = [];
    // Listens before the button is pressed, so that a file which came too early would be caught.
    page.on('download', file => files.push(file.suggestedFilename()));
    await page.getByRole('button', {name: 'Экспорт', exact: true}).first().click();
    await page.getByText('Enter password').waitFor();
    assert.deepEqual(files, []);
    await type(page, '1234');
    // The list is filled by the listener, so it is read again until the one file is there.
    await becomes(async () => files, ['folio_export.json']);
    assert.equal(await stateOf(page, 'nav.current'), 'DebugScreen');
    // Their owner is here: now they go up, and get the account's ids.
    await becomes(() => stateOf(page, "app.folio_all[0].id === 'A'"), false);
  },
  phoneWith({folio_all: [own]}),
);
