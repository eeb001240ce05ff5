/*
 * Follows one refused comment: a banned user sends it twice, and the reason goes away at a tap on
 * the field the first time and on its button the second, which opens the form.
 */
import assert from 'node:assert/strict';
import {openScreen, passTime, signIn, stateOf} from './appStore';
import {becomes} from './until';
import {visit} from './visit';

visit('a banned user keeps the text, learns why and is led to the form', async ({page}) => {
  await signIn(page, 'carl');
  await openScreen(page, 'NewsCommentsScreen', {item: {id: 1}});
  const field = page.getByPlaceholder('Your comment');
  await field.fill('Buy my course');
  const send = page.getByRole('button', {name: 'Send', exact: true});
  const reason = page.getByText(/Cause: Advertising in comments/);
  await send.click();
  await reason.waitFor();
  await field.click();
  await reason.waitFor({state: 'detached'});
  // Read only once the reason has gone: neither the refusal nor closing it may empty the field.
  assert.equal(await field.inputValue(), 'Buy my course');

  // Taps that follow a tap within a second are dropped.
  await passTime(page, 1000);
  await send.click();
  await reason.waitFor();
  await page.getByRole('button', {name: 'Go to the form'}).click();
  await reason.waitFor({state: 'detached'});
  await becomes(() => stateOf(page, 'nav.current'), 'FeedbackScreen');
});
