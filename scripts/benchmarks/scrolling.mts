/**
 * Flings through the coin list, 500 news, 500 comments, 300 posts, ten portfolios and, to compare, plain texts, drags
 * over a chart of 2,000 points, all with the processor slowed four times, and prints how many frames each of them dropped.
 * E2E_KEEP_BUILD=1 measures the last build of the browser tests again.
 */
import type {CDPSession, Page} from 'playwright-core';
import {acceptScripts, appUrl, openStage} from '../../e2e/stage';
import {dispatch, openScreen, stateOf, whenStarted} from '../../e2e/appStore';
import {drag, openPhone, phone, phoneLooking, phoneWith, type Phone} from '../../e2e/phone';
import {makeFolios} from './folios';

const SLOWDOWN = 4;
const FRAME = 1000 / 60;
const FLINGS = 12;
const NEWS = 500;
const COMMENTS = 500;
const POSTS = 300;

type List = {
  name: string;
  address?: string;
  firstRow: string;
  device?: Phone;
  prepare?: (page: Page) => Promise<unknown>;
  /** What leads there from the first tab. */
  open?: (page: Page) => Promise<unknown>;
  /** A finger moves sideways over it, and nothing scrolls. */
  isChart?: true;
  /** A finger turns its pages, there and back. */
  isPaged?: true;
};

const stage = await openStage();
const {browser, serverUrl, close} = await stage.openBrowser();

/** Makes the list of the latest news as long as one that somebody has read for an hour. */
const lengthenNews = (page: Page) =>
  page.route('**/rubrics/all/**', async route => {
    // Only the browser knows the way from the app's address to this run's server.
    const url = route.request().url().replace('http://localhost:4100/', serverUrl);
    const response = await route.fetch({url});
    const lists: {rubricId: number; result: {items: {id: number}[]}}[] = await response.json();
    const latest = lists.find(({rubricId}) => rubricId === -1)!.result;
    const {items} = latest;
    latest.items = Array.from({length: NEWS}, (_, place) => ({
      ...items[place % items.length],
      id: items[0].id + place + 1,
    }));
    await route.fulfill({response, json: lists});
  });

/** Makes an article's comments as many as under one that has been discussed for a week. */
const lengthenComments = (page: Page) =>
  page.route('**/articles/*/comments/**', async route => {
    const url = route.request().url().replace('http://localhost:4100/', serverUrl);
    const response = await route.fetch({url});
    const answer: {items: {id: number; date: number}[]} = await response.json();
    const {items} = answer;
    const longer = Array.from({length: COMMENTS}, (_, place) => {
      const {id, date, ...comment} = items[place % items.length];
      return {...comment, id: id + place, date: date - place};
    });
    await route.fulfill({response, json: {...answer, items: longer, more: false}});
  });

/** Signs in, and makes the list of all posts as long as one that somebody has scrolled for a while. */
async function openPosts(page: Page) {
  await whenStarted(page);
  const credentials = {email: 'ada@example.com', password: 'Password1'};
  await dispatch(page, {type: 'AUTH_REQUEST', auth_data: credentials} as {type: string});
  await openScreen(page, 'Selvar');
  while (!(await stateOf(page, 'selvar.selvar_post_list_payload.posts?.length')))
    await page.waitForTimeout(200);
  await page.getByRole('tab', {name: 'All posts', exact: true}).first().click();
  // The platform's start brings the list once more.
  await page.waitForTimeout(2000);
  const held = (await stateOf(page, 'selvar.selvar_post_list_payload')) as {posts: {id: number}[]};
  const posts = Array.from({length: POSTS}, (_, place) => ({
    ...held.posts[place % held.posts.length],
    id: held.posts[0].id + place,
  }));
  const list = {...held, posts, more: false};
  await dispatch(page, {type: 'SELVAR_POST_LIST_SUCCESS', selvar_post_list_payload: list} as {type: string});
}

const portfolios = {
  firstRow: 'Portfolio 0',
  device: phoneWith({folio_all: makeFolios(10), folio_active_id: 0}),
  async open(page: Page) {
    await whenStarted(page);
    await openScreen(page, 'Portfolio');
  },
};

const lists: List[] = [
  {name: 'Plain texts', address: `${appUrl}?plain-rows`, firstRow: 'Row 1'},
  {name: 'Coin list', firstRow: 'Bitcoin'},
  {
    name: `${NEWS} news`,
    firstRow: 'Latest news',
    device: phoneLooking({main_screen: 'News'}),
    prepare: lengthenNews,
  },
  {
    name: `${COMMENTS} comments`,
    firstRow: 'What people talk about',
    prepare: lengthenComments,
    async open(page) {
      await whenStarted(page);
      const item = {id: 261440, title: 'What people talk about'};
      await openScreen(page, 'NewsCommentsScreen', {item});
    },
  },
  {
    name: `${POSTS} posts`,
    firstRow: 'All posts',
    open: openPosts,
  },
  {name: 'Portfolio of 50 coins', ...portfolios},
  {name: 'Paging 10 portfolios', ...portfolios, isPaged: true},
  {name: 'Chart', address: `${appUrl}?gallery#charts`, firstRow: 'Line and candles', isChart: true},
];

/** Loads all pages of the list, so that the measured time goes to drawing alone. */
async function loadRows(session: CDPSession) {
  const wheel = {x: 195, y: 400, speed: 4000, gestureSourceType: 'mouse'} as const;
  for (let step = 0; step < 5; step++) {
    await session.send('Input.synthesizeScrollGesture', {...wheel, yDistance: -4000});
  }
  await session.send('Input.synthesizeScrollGesture', {...wheel, yDistance: 20_000});
}

async function droppedFrames(list: List) {
  const {address = appUrl, firstRow, device = phone, prepare, open, isChart, isPaged} = list;
  const context = await openPhone(browser, device);
  const page = await context.newPage();
  await acceptScripts(page);
  await prepare?.(page);
  await page.goto(address);
  await open?.(page);
  await page.getByText(firstRow, {exact: true}).first().waitFor();
  const session = await context.newCDPSession(page);
  if (!isChart && !isPaged) await loadRows(session);
  const chart =
    isChart &&
    (await page
      .getByLabel(/^Chart: /)
      .first()
      .boundingBox());
  const sideways = chart ? chart.y + 150 : isPaged && 700;
  const [from, to] = sideways
    ? [
        [290, sideways],
        [30, sideways],
      ]
    : [
        [195, 680],
        [195, 120],
      ];

  await session.send('Emulation.setCPUThrottlingRate', {rate: SLOWDOWN});
  await page.evaluate(() => {
    const times: number[] = [];
    Object.assign(window, {times});
    requestAnimationFrame(function note(time) {
      times.push(time);
      requestAnimationFrame(note);
    });
  });
  for (let fling = 0; fling < FLINGS; fling++) {
    const isBack = isPaged && fling >= FLINGS / 2;
    await drag(session, isBack ? to : from, isBack ? from : to, 16);
  }
  const times = await page.evaluate(() => (window as unknown as {times: number[]}).times);
  const way = await page.evaluate(() =>
    Math.max(...[...document.querySelectorAll('div')].map(({scrollTop}) => scrollTop)),
  );
  await context.close();
  if (!sideways && way < FLINGS * 100) throw new Error('The list has not moved');
  const dropped = times
    .slice(1)
    .reduce((sum, time, index) => sum + Math.max(0, Math.round((time - times[index]) / FRAME) - 1), 0);
  return {dropped, total: times.length - 1 + dropped};
}

try {
  for (const list of lists) {
    const {dropped, total} = await droppedFrames(list);
    console.log(
      `${list.name}: ${dropped} of ${total} frames dropped (${((100 * dropped) / total).toFixed(0)} %)`,
    );
  }
} finally {
  await close();
  stage.close();
}
