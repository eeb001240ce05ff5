/*
 * Checks how the app starts: on a new phone, with the data of an earlier run, without servers or
 * connection, and from a tapped notification. Each `visit` call only files its steps for later.
 * The page given to them has already opened the app, so many of them test a reload. Cut servers
 * are a route on the browser context, which outlasts that reload until it is taken off.
 */
import assert from 'node:assert/strict';
import type {BrowserContext, Page} from 'playwright-core';
import {leaveFor, passTime, stateOf} from './appStore';
import {newPhone, openPhone, phone, phoneWith} from './phone';
import {appUrl} from './stage';
import {until} from './until';
import {visit} from './visit';

/**
 * `exact` leaves out longer texts such as 'ABOUT Bitcoin', and `first` is needed because
 * Playwright refuses to act on several matches.
 */
const coin = (page: Page) => page.getByText('Bitcoin', {exact: true}).first();
/** One of the bottom tabs. */
const market = (page: Page) => page.getByRole('tab', {name: 'MarketCap'});

/** The servers are gone, or back. The page itself still comes. */
const cutServers = (context: BrowserContext) => context.route(/:410\d\//, route => route.abort());
/**
 * The pattern has to read like the one in `cutServers`, for the route is found by it.
 */
const mendServers = (context: BrowserContext) => context.unroute(/:410\d\//);

visit(
  'a first launch asks for the consent and opens the tabs; the next one asks nothing',
  async ({page}) => {
    const next = page.getByText('Forward');
    await next.click();
    await page.getByText('Please accept the user agreement').waitFor();
    await page.getByRole('checkbox').click();
    await next.click();
    await market(page).waitFor();
    await page.reload();
    await market(page).waitFor();
    // `count` doesn't wait. Without the tab seen first, a consent that is still to come would pass
    // as none.
    assert.equal(await next.count(), 0);
  },
  newPhone,
);

visit(
  'the language of the phone that only the server offers comes with the first start answer',
  async ({page}) => {
    await page.getByText('التالي').waitFor();
    assert.equal(await page.evaluate(() => document.documentElement.dir), 'rtl');
  },
  {...newPhone, locale: 'ar-EG'},
);

visit('a later launch asks the server once and waits behind the splash', async ({page, holdNext}) => {
  await coin(page).waitFor();
  const starts: string[] = [];
  page.on('request', request => request.url().includes('/start/?') && starts.push(request.url()));
  const letGo = holdNext({path: '/start/'});
  await page.reload();
  await page.getByText('Blockchain news aggregator').waitFor();
  await market(page).waitFor({state: 'attached'});
  await page.keyboard.press('Tab');
  // Focus left on the body means that the Tab key reached nothing behind the splash.
  assert.equal(await page.evaluate(() => document.activeElement?.tagName), 'BODY');
  letGo();
  // A trial click does everything but the click: it waits until the coin is visible, still and
  // covered by nothing.
  await coin(page).click({trial: true});
  await page.getByText('Blockchain news aggregator').waitFor({state: 'detached'});
  assert.equal(starts.length, 1);
  assert.match(starts[0], /deviceToken=\w/);
});

visit('without the server the app opens with the data of the last run', async ({page}) => {
  await coin(page).waitFor();
  await cutServers(page.context());
  await page.reload();
  await market(page).click({trial: true});
});

visit('what a start without a connection could not fill comes with the connection', async ({page}) => {
  await coin(page).waitFor();
  await cutServers(page.context());
  // Runs before the page's own scripts at the reload. Being writable, the value can be set back
  // later.
  await page.addInitScript("Object.defineProperty(navigator, 'onLine', {writable: true, value: false})");
  await page.reload();
  await page.getByText('Connection error').first().waitFor();
  await mendServers(page.context());
  // Setting the property tells nobody, so the event is sent by hand, and only after the servers
  // are back: what it sets off has to get through.
  await page.evaluate("navigator.onLine = true; window.dispatchEvent(new Event('online'))");
  await coin(page).click({trial: true});
});

/** So long until the next refresh, in milliseconds. */
const REFRESH = 121_000;

visit(
  'prices are renewed from the first session on',
  async ({page, moveServers}) => {
    await page.getByRole('checkbox').click();
    await page.getByText('Forward').click();
    await coin(page).waitFor();
    const refresh = page.waitForRequest(/refresh-data\/[\w-]+\/\?.*tickerCoinIds=1,/);
    moveServers(REFRESH);
    await passTime(page, REFRESH);
    await refresh;
  },
  phoneWith({agreed: false}),
);

visit('a start that the server refuses is repeated until it comes, and told once', async told => {
  const {page, answerNext, moveServers} = told;
  await coin(page).waitFor();
  for (let refusals = 0; refusals < 3; refusals++) await answerNext({path: '/start/', status: 500});
  await page.reload();
  await until(() => stateOf(page, 'app.init_error'));
  const message = page.getByText('Asked for by a test.');
  // A message that is still there is the first one.
  await passTime(page, 10_000);
  await message.waitFor({state: 'detached'});
  // Only added up in the loop and compared after it: `until` takes a thrown error for a look that
  // came too early, so an assertion inside would just be tried again.
  let repetitions = 0;
  await until(async () => {
    await leaveFor(page, REFRESH, moveServers);
    await passTime(page, 2500);
    repetitions += await message.count();
    return (await stateOf(page, 'app.init_error')) === null;
  });
  assert.equal(repetitions, 0);
});

visit('a first start that fails can be tried again', async ({browser}) => {
  // Needs a context of its own, cut off before its first page opens; the page that a visit is
  // given has been loaded by then.
  const context = await openPhone(browser, phone);
  await cutServers(context);
  const page = await context.newPage();
  await page.goto(appUrl);
  await page.getByText('Try again').waitFor();
  await mendServers(context);
  await page.getByText('Try again').click();
  await coin(page).waitFor();
  // `visit` closes just the phones it has opened itself.
  await context.close();
});

const tapped = phoneWith({
  screen_data: {screen: 'CoinInfoScreen', params: {item: {id: 1}}},
});
visit(
  'the screen of a tapped notification opens first, and leaving it leads to the tabs',
  async ({page}) => {
    await page.getByText('ABOUT Bitcoin').click({trial: true});
    assert.equal(await market(page).count(), 0);
    await page.reload();
    await coin(page).waitFor();
  },
  tapped,
);
