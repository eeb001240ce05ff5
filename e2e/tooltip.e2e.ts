import assert from 'node:assert/strict';
import {dispatch, openScreen, passTime, stateOf, whenStarted} from './appStore';
import {visit} from './visit';

visit('a banned user keeps the text, learns why and is led to the form', async ({page}) => {
  await whenStarted(page);
  const auth_data = {email: 'carl@example.com', password: 'Password1'};
  await dispatch(page, {type: 'AUTH_REQUEST', auth_data} as {type: string});
  while (!(await stateOf(page, 'user.auth_payload.id'))) await page.waitForTimeout(200);
  await openScreen(page, 'NewsCommentsScreen', {item: {id: 1}});
  const field = page.getByPlaceholder('Your comment');
  await field.fill('Buy my course');
  const send = page.getByRole('button', {name: 'Send', exact: true});
  const reason = page.getByText(/Cause: Advertising in comments/);
  await send.click();
  await reason.waitFor();
  await field.click();
  await reason.waitFor({state: 'detached'});
  assert.equal(await field.inputValue(), 'Buy my course');

  // Taps that follow a tap within a second are dropped.
  await passTime(page, 1000);
  await send.click();
  await reason.waitFor();
  await page.getByRole('button', {name: 'Go to the form'}).click();
  await reason.waitFor({state: 'detached'});
  assert.equal(await stateOf(page, 'nav.current'), 'FeedbackScreen');
});
