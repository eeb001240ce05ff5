/*
 * Follows two things a user should not lose: the knowledge that a hint was seen, and the place
 * from which a sign-in began. The first visit starts with no hints seen, closes two of them, and
 * reloads to find them remembered. The second lets time pass on a coin's page until the promotion
 * shows, signs in by e-mail, and expects the same page again.
 */
import assert from 'node:assert/strict';
import {openScreen, stateOf, whenStarted} from './appStore';
import {phoneWith} from './phone';
import {visit} from './visit';

visit(
  'a new user sees the hints of a tab once',
  async ({page}) => {
    const ok = page.getByRole('button', {name: 'Ok', exact: true});
    const onMarket = page.getByText('Select currency, time, and coin display options');
    const onNews = page.getByText('Latest news highlights');
    const market = page.getByRole('tab', {name: 'MarketCap'});
    await onMarket.waitFor();
    await ok.click();
    await onMarket.waitFor({state: 'detached'});
    await page.getByRole('tab', {name: 'News'}).click();
    await onNews.waitFor();
    // A touch anywhere will do.
    await page.mouse.click(200, 500);
    await onNews.waitFor({state: 'detached'});
    // The touch closed the hint and opened nothing that lay under it.
    assert.equal(await stateOf(page, 'nav.current'), 'News');

    await page.reload();
    await market.click();
    await page.getByText('Bitcoin', {exact: true}).first().click({trial: true});
    await page.getByRole('tab', {name: 'Settings'}).click();
    await page.getByText('Customize the app theme and font size').waitFor();
    // A count doesn't wait, so it is asked after the hint of the settings has come: by then the
    // one of the market would have had its time.
    assert.equal(await onMarket.count(), 0);
  },
  phoneWith({seen_tooltips: []}),
);

visit('who signs in from the promotion is back where it came', async ({page}) => {
  await whenStarted(page);
  await openScreen(page, 'CoinInfoScreen', {item: {id: 1}});
  const coin = page.getByText('ABOUT Bitcoin');
  await coin.click({trial: true});
  const now = await page.evaluate(() => Date.now());
  await page.clock.fastForward(10 * 60_000);
  await page.getByRole('button', {name: /^Register/}).click();
  // The server takes no requests of a phone whose clock is ahead.
  await page.clock.setSystemTime(now);
  // The locator is looked up anew at each click: first it finds the way to the form, then the
  // button that sends it.
  const signIn = page.getByText('Sign in', {exact: true}).last();
  await signIn.click();
  await page.getByRole('button', {name: 'E-mail', exact: true}).click();
  await page.getByLabel('Email', {exact: true}).fill('ada@example.com');
  await page.getByLabel('Password', {exact: true}).fill('Password1');
  await signIn.click();
  await coin.click({trial: true});
  assert.equal(await stateOf(page, 'user.auth_payload.nickname'), 'Ada');
});
