/*
 * Drives the backup screen with a Google Drive whose answers the visit can fail, hold back or
 * lose. One copy goes through its whole life: the sign-in is refused and then allowed, the copy is
 * saved, restored over a portfolio that has lost its last folio, and deleted. Each step needs the
 * one before it: the names read before the removal are what the restore must bring back, and the
 * copy made near the start is the one deleted at the end.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {dispatch, openScreen, passTime, signIn, stateOf} from './appStore';
import {becomes} from './until';
import {visit} from './visit';

type Folio = {id: number; name: string};

const folios = (page: Page) => stateOf(page, 'app.folio_all') as Promise<Folio[]>;
const namesOf = async (page: Page) => (await folios(page)).map(({name}) => name);
const google = (page: Page) => page.getByRole('switch', {name: 'Reserve copy in Google Drive'});
/** The question before may still be sliding out. */
const answer = (page: Page, name: 'Ok' | 'Cancel') =>
  page.getByRole('button', {name, exact: true}).last().click();

async function openBackups(page: Page) {
  await signIn(page, 'ada');
  await openScreen(page, 'Portfolio');
  await page.getByRole('heading', {name: 'Long term'}).waitFor();
  await openScreen(page, 'FolioBackupScreen');
}

async function connect(page: Page, choice: 'Allow' | 'Refuse') {
  // Listening starts before the click, since a popup that opened earlier than its listener would
  // be missed.
  const opened = page.waitForEvent('popup');
  await google(page).click();
  const popup = await opened;
  // The pages share their clock, which fails when one closes while time passes.
  const closed = popup.waitForEvent('close');
  await popup.getByText(choice).click();
  await closed;
}

visit('a copy is saved, restored and deleted', async ({page, answerNext, holdNext, loseAnswers}) => {
  await openBackups(page);
  await connect(page, 'Refuse');
  await passTime(page, 1000);
  assert.equal(await google(page).getAttribute('aria-checked'), 'false');
  await connect(page, 'Allow');
  await page.getByRole('switch', {name: 'Reserve copy in Google Drive', checked: true}).waitFor();

  // One that was saved is no failure when only its answer is lost.
  const getWell = await loseAnswers('**/upload/drive/**', 'POST');
  await page.getByRole('button', {name: 'Create copy'}).click();
  const copy = page.getByText(/^2026-06-15T10:/);
  await copy.waitFor();
  await passTime(page, 500);
  assert.equal(await page.getByText('Error', {exact: true}).count(), 0);
  await getWell();

  const held = await namesOf(page);
  // The last folio is the one erased, so with A, B and C held, `held.slice(0, -1)` expects A and
  // B.
  const [{id}] = (await folios(page)).slice(-1);
  const removal = {type: 'FOLIO_EDIT_REQUEST', edit_data: {folioId: id, action_type: 'erase'}};
  await dispatch(page, removal as {type: string});
  await becomes(() => namesOf(page), held.slice(0, -1));

  // A copy that can't be fetched stays where it is.
  await answerNext({path: '/drive/v3/files/', status: 500});
  await copy.click();
  await answer(page, 'Ok');
  await page.getByText('Error', {exact: true}).waitFor();
  // A copy that comes while another question is open waits for the answer.
  const letGo = holdNext({path: '/drive/v3/files/'});
  await copy.click();
  await answer(page, 'Ok');
  await page.getByText('Delete all').click();
  letGo();
  await passTime(page, 1000);
  // The count is taken after a whole second, as the restore had time by then to push its question
  // over the open one. Only the Cancel below makes room for it.
  assert.equal(await page.getByText(/replace/).count(), 0);
  await answer(page, 'Cancel');
  await page.getByText(/replace/).waitFor();
  await answer(page, 'Ok');
  await becomes(() => namesOf(page), held);

  // Cancel comes first to show that the question alone deletes nothing.
  await page.getByText('Delete all').click();
  await answer(page, 'Cancel');
  await copy.waitFor();
  await page.getByText('Delete all').click();
  await answer(page, 'Ok');
  await copy.waitFor({state: 'detached'});
});
