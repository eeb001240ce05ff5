/*
 * Picks news sources and checks which of them the personal feed asks for. The picks are made on
 * the screen or put into the store beforehand, and the visits compare the picked list, the
 * sourceIds of the requests and the articles that are shown. The last visit is one long chain, in
 * which each stage starts from the page and the session that the one before has left.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {dispatch, openScreen, passTime, signIn, stateOf, whenStarted, withinReach} from './appStore';
import {goBack, phoneLooking, phoneWith, standing} from './phone';
import {becomes, until} from './until';
import {visit} from './visit';

const reader = phoneLooking({main_screen: 'News'});

const source = (page: Page, name: string) => page.getByRole('checkbox', {name});

visit(
  'picked sources fill the personal feed as soon as one is back there',
  async ({page}) => {
    await whenStarted(page);
    await page.getByRole('tab', {name: 'My feed', exact: true}).click();
    await page.getByRole('heading', {name: 'My feed', exact: true}).waitFor();
    await page.getByLabel('Customize feed').click();

    // Capitals and a part of the name are enough: 'HERA' finds 'Coin Herald'. With the filter
    // emptied again, the picked source must stand first.
    await page.getByRole('textbox').last().fill('HERA');
    await source(page, 'Coin Herald').click();
    await page.getByRole('textbox').last().fill('');
    await page.getByRole('checkbox').first().getByText('Coin Herald').waitFor();

    const feed = page.waitForResponse(answer => answer.url().includes('/my-feed/'));
    await goBack(page);
    const {items} = (await (await feed).json()) as {items: {title: string; source: string}[]};
    // The set drops repeated names, so this holds when there is at least one article and no other
    // source among them.
    assert.deepEqual([...new Set(items.map(item => item.source))], ['Coin Herald']);
    // The lists beside it may hold the same article.
    await page.getByText(items[0].title).filter({visible: true}).first().waitFor();

    // A guest reads one language.
    await page.getByLabel('Customize feed').click();
    const german = page.getByRole('tab', {name: 'Deutsch'});
    await standing(german);
    await german.click();
    await page.getByText('Sign in').first().waitFor();
  },
  reader,
);

visit('all sources of a language are chosen after a question, and disabled without one', async ({page}) => {
  await signIn(page, 'ada');
  await passTime(page, 2500);
  await dispatch(page, {type: 'NEWS_SOURCE_PICK_ALL', picked_sources: []} as {type: string});
  await openScreen(page, 'CustomizeFeedScreen');
  const picked = async () => ((await stateOf(page, 'app.sources_picked')) as number[]).length;

  await source(page, 'Coin Herald').click();
  await page.getByRole('tab', {name: 'Deutsch'}).click();
  await page.getByRole('link', {name: 'Choose all (7)'}).click();
  await page.getByText('Really add all the 7 Media sources (DE) in your feed?').waitFor();
  await page.getByText('No', {exact: true}).click();
  await page.getByText('Really add').waitFor({state: 'detached'});
  // The one pick is Coin Herald; the answer 'No' has added nothing. With 'Yep, add all' the seven
  // join it, which makes 8.
  assert.equal(await picked(), 1);

  await page.getByRole('link', {name: 'Choose all (7)'}).click();
  await page.getByText('Yep, add all').click();
  await page.getByText('Really add').waitFor({state: 'detached'});
  await becomes(picked, 8);
  await page.getByRole('link', {name: 'Disable all (7)'}).click();
  await page.getByRole('link', {name: 'Choose all (7)'}).waitFor();
  // From 8 to 0: the earlier pick goes together with the seven.
  await becomes(picked, 0);
});

visit(
  "the feed is the reader's: after a slow start, a sign-in, a sign-out and a start without a connection",
  async ({page, answerNext, holdNext}) => {
    await whenStarted(page);
    await passTime(page, 1000);
    const asked: (string | null)[] = [];
    page.on('request', request => {
      const {pathname, searchParams} = new URL(request.url());
      if (pathname.endsWith('/my-feed/')) asked.push(searchParams.get('sourceIds'));
    });
    const isShown = () =>
      until(async () => {
        const [{title}] = (await stateOf(page, 'news.custom_feed_list.items')) as {title: string}[];
        // The pages beside it may hold the same article.
        const places = await Promise.all((await page.getByText(title).all()).map(card => card.boundingBox()));
        // A card counts when its left edge lies from 0 up to 390, so one at x 16 is seen and one
        // at 406, on the page beside it, is not.
        return places.some(place => place && place.x >= 0 && place.x < 390);
      });
    const feed = page.getByRole('tab', {name: 'My feed', exact: true});

    const letGo = holdNext({path: '/start/'});
    const opened = page.waitForRequest(request => request.url().includes('/rubrics/all/'));
    await page.reload();
    // The app has asked for the news while the answer to /start/ is still held, which makes the
    // start a slow one.
    await opened;
    letGo();
    await withinReach(page);
    await feed.click();
    await isShown();
    // A guest reads one language.
    assert.deepEqual(asked, ['100']);

    const nothing = {path: '/my-feed/', body: {items: [], page: 1, more: false}};
    // Set before the sign-in, because the sign-in itself asks for the feed and this empty answer
    // is meant for that request.
    await answerNext(nothing);
    await signIn(page, 'ada');
    await becomes(async () => asked, ['100', '100,200']);
    // Whoever has signed in is led to the latest news.
    await passTime(page, 1500);
    // Emptied in place, since the listener keeps pushing into this same array.
    asked.length = 0;
    await feed.click();
    await page.getByText('Your feed is empty').waitFor();
    await passTime(page, 500);
    assert.deepEqual(asked, []);
    await dispatch(page, {type: 'LOGOUT_REQUEST'});
    await becomes(async () => asked, ['100']);

    await page.getByRole('tab', {name: 'Top', exact: true}).click();
    await page.getByRole('heading', {name: 'Top', exact: true}).waitFor();
    await passTime(page, 1000);
    // Covers the servers at 4100 and 4101 but not the app's own address at 8081, so the page still
    // loads while its requests fail.
    const servers = /:410\d\//;
    await page.context().route(servers, route => route.abort());
    await page.reload();
    await until(() => stateOf(page, 'news.custom_feed_error'));
    await page.context().unroute(servers);
    // Going offline and back makes the browser report a returned connection, which an unblocked
    // route alone would not do.
    for (const isOffline of [true, false]) await page.context().setOffline(isOffline);
    await withinReach(page);
    await feed.click();
    await isShown();
  },
  phoneWith({style_params: {main_screen: 'News'}, sources_picked: [100, 200]}),
);
