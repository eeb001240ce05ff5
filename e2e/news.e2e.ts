/*
 * Reads the news as a person with a finger would: turning rubrics, scrolling, pulling, holding,
 * bookmarking and reacting, with the line or the servers failing at chosen moments. Most scenarios
 * start on a phone that opens on the news. Touches go through a CDP session, while expected
 * articles come from the server's own answer, by way of `listed`. Waits for requests and answers
 * are set up before the step that causes them. Checks that something did not happen come after a
 * further step or a stretch of `passTime`, so that it has had its chance to happen.
 */
import assert from 'node:assert/strict';
import type {Locator, Page} from 'playwright-core';
import {
  dispatch,
  leaveFor,
  openScreen,
  passTime,
  signIn,
  stateOf,
  whenStarted,
  withinReach,
} from './appStore';
import {drag, phoneLooking, phoneWith, scroll, scrollFor, standing, tapTwice} from './phone';
import {drawnCards, watchNewsCards} from './redraws';
import {becomes, until} from './until';
import {visit} from './visit';

const reader = phoneLooking({main_screen: 'News'});

/** An article that the server doesn't have any more. */
const GONE = 99_999_999;

type Article = {id: number; title: string; type?: string; inMain?: boolean};

const rubric = (page: Page, name: string) => page.getByRole('tab', {name, exact: true});

/** Turns to a rubric and waits until its name stands above. */
async function openRubric(page: Page, name: string) {
  await rubric(page, name).click();
  await page.getByRole('heading', {name, exact: true}).waitFor();
}

/**
 * An answer with an error status doesn't end the wait, so a failed first try followed by a good
 * one is fine.
 */
const answerTo = (page: Page, part: string) =>
  page.waitForResponse(answer => answer.url().includes(part) && answer.ok());

/** Opens the app anew; returns the first page of a list, as the server has given it. */
async function listed(page: Page, key: number): Promise<Article[]> {
  // Both waits begin before the reload, or a quick answer could slip by.
  const answer = answerTo(page, '/rubrics/all/');
  const started = answerTo(page, '/start/');
  await page.reload();
  await started;
  await whenStarted(page);
  const lists: {rubricId: number; result: {items: Article[]}}[] = await (await answer).json();
  // Entries that carry a `type` are left out, so what returns are plain articles. A key that the
  // answer doesn't hold makes this throw.
  return lists.find(({rubricId}) => rubricId === key)!.result.items.filter(({type}) => !type);
}

/** Turns the page with a finger, and waits until the next rubric is open. */
async function swipe(page: Page, from: number, to: number, next: Locator) {
  await standing(next);
  // The five pixels of drift are those of a real finger; the movement is still clearly sideways.
  // From 330 to 60 the finger goes left, from 60 to 330 right.
  await drag(await page.context().newCDPSession(page), [from, 600], [to, 605]);
  await becomes(() => next.getAttribute('aria-selected'), 'true');
  // The pages come to rest.
  await passTime(page, 300);
}

/** A finger stays on something for longer than a tap. */
async function hold(page: Page, button: Locator) {
  const session = await page.context().newCDPSession(page);
  const {x, y, width, height} = await standing(button);
  // Playwright's click is too short for this, so start and end of the touch are sent apart, with
  // 900 ms of the app's time between them.
  const touch = (type: 'touchStart' | 'touchEnd', touchPoints: {x: number; y: number}[]) =>
    session.send('Input.dispatchTouchEvent', {type, touchPoints});
  // The finger lands in the middle: a button at x 20 that is 40 wide is touched at 40.
  await touch('touchStart', [{x: x + width / 2, y: y + height / 2}]);
  await passTime(page, 900);
  // The list is empty because it names the fingers still on the screen, and none is left.
  await touch('touchEnd', []);
  await passTime(page, 500);
}

/**
 * The & after the number keeps page 1 apart from page 10.
 */
const isPage = (url: string, key: number, number: number) =>
  url.includes(`/rubrics/${key}/`) && url.includes(`page=${number}&`);

visit(
  'the rubrics lie side by side, and the last one that was read opens first',
  async ({page}) => {
    const title = page.getByRole('heading', {name: 'Top', exact: true});
    await withinReach(page);
    await swipe(page, 330, 60, rubric(page, 'Top'));
    await title.waitFor();
    await swipe(page, 330, 60, rubric(page, 'Discussed'));
    // Coming back from Discussed makes Top the last one read, though not the furthest one reached.
    await swipe(page, 60, 330, rubric(page, 'Top'));
    await page.reload();
    await title.waitFor();
    await becomes(() => rubric(page, 'Top').getAttribute('aria-selected'), 'true');
  },
  reader,
);

visit('the first opening never tells that there are no news', async ({page}) => {
  await whenStarted(page);
  // The message might stand there for a moment only, and a later look would miss it. The observer
  // marks the body for good. It watches child nodes and not attributes, so its own mark doesn't
  // wake it again.
  await page.evaluate(() =>
    new MutationObserver(() => {
      if (document.body.innerText.includes('No news.')) document.body.setAttribute('none', '');
    }).observe(document.body, {subtree: true, childList: true}),
  );
  const answered = page.waitForResponse(answer => answer.url().includes('/rubrics/all/') && answer.ok());
  await openScreen(page, 'News');
  await answered;
  assert.equal(await page.locator('body[none]').count(), 0);
});

visit(
  'in Arabic the next rubric comes from the left',
  async ({page}) => {
    await withinReach(page);
    // The finger moves to the right, which in the left-to-right scenario above leads back to the
    // rubric before.
    await swipe(page, 60, 330, page.getByRole('tab').nth(3));
  },
  phoneLooking({main_screen: 'News'}, 'AR'),
);

visit(
  'further pages load at the end; a pull at the top brings the first one anew',
  async ({page}) => {
    await openRubric(page, 'Top');
    // Top has the key 0 in the addresses, so this is its second page.
    const second = page.waitForRequest(request => isPage(request.url(), 0, 2));
    await scrollFor(page, 800, second);

    const session = await page.context().newCDPSession(page);
    const first: string[] = [];
    page.on('request', request => isPage(request.url(), 0, 1) && first.push(request.url()));
    // Away from the end, but not yet at the top: here a pull must be an ordinary scroll.
    await scroll(page, -600);
    await drag(session, [195, 300], [195, 500]);
    await passTime(page, 500);
    assert.equal(first.length, 0, 'in the middle of the list a finger only scrolls');
    const latest = page.waitForRequest(request => isPage(request.url(), -1, 1));
    for (const isOffline of [true, false]) await page.context().setOffline(isOffline);
    // This other list, key -1, does ask again when the line returns. Its request proves that the
    // app has noticed, so the zero below isn't just a look taken too early.
    await latest;
    assert.equal(first.length, 0, 'a line that was lost for a moment leaves readers where they are');
    // Far more than the list can be long, so it ends at the very top, where the same drag counts
    // as a pull.
    await scroll(page, -20_000);
    await drag(session, [195, 300], [195, 500]);
    await until(() => first.length);
    // `until` stops at the first request; the extra half second would let a second one show
    // itself.
    await passTime(page, 500);
    assert.equal(first.length, 1);
  },
  reader,
);

visit(
  'news that could not be had come when the app is back, and a lost line turns no hot news away',
  async ({page, moveServers}) => {
    const isNews = /\/articles\//;
    // Each request for articles gets a 502 until the route is lifted, so the first load has to
    // fail and offer another try.
    await page.context().route(isNews, route => route.fulfill({status: 502}));
    await page.reload();
    await withinReach(page);
    const again = page.getByText('Try again').filter({visible: true}).first();
    await again.waitFor();
    await page.context().unroute(isNews);
    await leaveFor(page, 1000, moveServers);
    await again.waitFor({state: 'hidden'});
    await passTime(page, 500);

    /** The card of the slider that is turned to. */
    const hot = () =>
      page.evaluate(
        () => document.elementsFromPoint(150, 242).find(({textContent}) => textContent)!.textContent,
      );
    const first = await hot();
    await drag(await page.context().newCDPSession(page), [330, 230], [60, 232]);
    await passTime(page, 1000);
    const second = await hot();
    assert.notEqual(second, first);
    await page.context().setOffline(true);
    await passTime(page, 1000);
    // Had the slider been built anew when the line was lost, it could stand at its first card
    // again.
    assert.equal(await hot(), second);
  },
  reader,
);

visit(
  'bookmarked articles are there after a restart, also without the server, until they are taken off',
  async ({page, answerNext}) => {
    const [article] = await listed(page, 0);
    // The server names an article it can't deliver. No row may come of it: `remove` has to match a
    // single button, as Playwright refuses to wait on a locator that fits two.
    await answerNext({path: '/articles/bookmarks/', body: [GONE, article.id]});
    await openRubric(page, 'Bookmarks');
    const remove = page.getByLabel('Remove from bookmarks');
    await remove.waitFor();

    // With the servers cut off, the bookmarked article has to come from the phone itself.
    await page.context().route(/:410\d\//, route => route.abort());
    await page.reload();
    await page.getByRole('heading', {name: 'Bookmarks', exact: true}).waitFor();
    await page.getByText(article.title).first().waitFor();
    await remove.click();
    await remove.waitFor({state: 'detached'});
  },
  reader,
);

visit(
  'the second of two quick taps never hits the row that has moved under the finger',
  async ({page}) => {
    const ids = (await listed(page, 0)).slice(0, 3).map(({id}) => id);
    // Puts three bookmarks straight into the store, as if the server had just listed them.
    await dispatch(page, {type: 'NEWS_BOOKMARKS_LIST_SUCCESS', bookmarks_list_payload: ids} as {
      type: string;
    });
    await openRubric(page, 'Bookmarks');
    const remove = page.getByLabel('Remove from bookmarks');
    await becomes(() => remove.count(), 3);
    // The first tap takes its row away and the next row moves up to the same spot. Of three rows
    // two must remain; one would mean that the second tap had hit as well.
    await tapTwice(page, remove.first());
    await passTime(page, 1000);
    assert.equal(await remove.count(), 2);

    await openScreen(page, 'CustomizeFeedScreen');
    const source = page.getByRole('checkbox').nth(3);
    await source.waitFor();
    await passTime(page, 1000);
    await tapTwice(page, source);
    await passTime(page, 1000);
    // One source is picked: the second tap has neither undone the first nor picked a neighbour.
    assert.equal(((await stateOf(page, 'app.sources_picked')) as number[]).length, 1);
  },
  reader,
);

visit(
  'a reaction counts once the server has it, and draws no card anew',
  async ({page, holdNext}) => {
    // Set up before the reload, so that it is in place when the app draws its first cards.
    await watchNewsCards(page);
    await page.reload();
    await openRubric(page, 'Top');
    await signIn(page, 'ada');
    await passTime(page, 2500);

    const button = page.getByRole('switch', {name: /^React/}).first();
    // Takes the first run of digits in the label; a label without a number counts as 0.
    const count = async () => Number((await button.getAttribute('aria-label'))?.match(/\d+/)?.[0] ?? 0);
    const before = await count();
    // This reading is dropped. The one after the tap is compared with an empty list.
    await drawnCards(page);
    const accepted = answerTo(page, '/reactions/');
    const letGo = holdNext({path: '/reactions/'});
    await button.click();
    await passTime(page, 300);
    // The answer is still held back here, so the number must not have moved yet.
    assert.equal(await count(), before);
    letGo();
    await accepted;
    // The tap may add a reaction or take one back, so a step of one in either direction is right.
    await becomes(async () => Math.abs((await count()) - before), 1);
    assert.deepEqual(await drawnCards(page), []);

    const kinds = page.getByRole('radio');
    await hold(page, button);
    await kinds.first().click();
    await kinds.first().waitFor({state: 'detached'});
    // Held a second time after a kind was chosen, to see that the choice is still open once the
    // finger has been lifted.
    await hold(page, button);
    assert.ok(await kinds.count(), 'lifting the finger must not close what its hold has opened');
  },
  reader,
);

visit(
  'an article never shows the picture of another one, however slow the network is',
  async ({page}) => {
    await withinReach(page);
    await scroll(page, 1500);
    // A handler that does nothing leaves the request hanging, neither answered nor failed.
    // Pictures asked for from here on stay unfinished, while those of the first scroll may have
    // been drawn.
    await page.context().route('**/pictures/news/**', () => {});
    await scroll(page, 2000);
    const pictures = await page.evaluate(() =>
      [...document.images]
        .filter(({src}) => src.includes('/pictures/news/'))
        .map(({complete, naturalWidth}) => ({isWaiting: !complete, isDrawn: naturalWidth > 0})),
    );
    // Without a waiting picture the next check would hold for nothing. That one looks for an image
    // that is still loading yet already has a width, which means it shows an older picture.
    assert.ok(pictures.some(({isWaiting}) => isWaiting));
    assert.ok(!pictures.some(({isWaiting, isDrawn}) => isWaiting && isDrawn));
  },
  reader,
);

visit(
  'saved articles are read without a connection, and give way to the news when it is back',
  async ({page}) => {
    const [article] = await listed(page, 0);
    await dispatch(page, {type: 'PRO_SET_OFFLINE', offline_params: {enabled: true}} as {type: string});
    await page.getByText('Download offline news').click();
    await page.getByText('All offline news downloaded!').waitFor();

    // The page itself still comes, but nothing else.
    const servers = /:410\d\//;
    await page.context().route(servers, route => route.abort());
    // Runs before the page's own scripts at each load. `setOffline` would stop the page itself
    // from coming, so only what `navigator.onLine` tells is changed; the flag is in the session
    // storage because that outlives the reload.
    await page.addInitScript(
      "Object.defineProperty(navigator, 'onLine', {get: () => !sessionStorage.getItem('offline')})",
    );
    await page.evaluate(() => sessionStorage.setItem('offline', 'yes'));
    await page.reload();
    await openRubric(page, 'Top');
    await page.getByText(article.title).first().waitFor();
    const saved = page.getByText('Offline', {exact: true}).filter({visible: true});
    assert.ok(await saved.count());

    await page.context().unroute(servers);
    const fresh = answerTo(page, '/rubrics/0/');
    await page.evaluate(() => {
      sessionStorage.setItem('offline', '');
      // Changing the flag tells no listener anything, so the event has to be sent by hand.
      window.dispatchEvent(new Event('online'));
    });
    await fresh;
    await page.getByText(article.title).first().waitFor();
    assert.equal(await saved.count(), 0);
  },
  reader,
);

visit(
  'the fifteenth start asks for a rating, and a complaint can take its place; then it asks no more',
  async ({page}) => {
    const question = page.getByRole('heading', {name: 'Do you like Quorvin?'});
    const complaint = page.waitForRequest(request => request.url().endsWith('/feedback/negative/'));
    await whenStarted(page);
    await page.getByRole('tab', {name: 'News', exact: true}).click();
    await question.waitFor();
    await page.getByRole('button', {name: 'Not so much'}).click();
    const field = page.getByRole('textbox');
    // Twenty lines are meant to be more than the box can show; its lower edge must still lie above
    // the button.
    await field.fill('Too few cats\n'.repeat(20));
    const [{y, height}, send] = await Promise.all(
      [field, page.getByRole('button', {name: 'Send'})].map(async part => (await part.boundingBox())!),
    );
    assert.ok(y + height < send.y, 'a long text scrolls in its box');
    await field.fill('Too few cats');
    await page.getByRole('button', {name: 'Send'}).click();
    assert.equal((await complaint).postDataJSON().message, 'Too few cats');

    await page.getByRole('tab', {name: 'Trevano'}).click();
    await page.getByRole('tab', {name: 'News', exact: true}).click();
    await passTime(page, 500);
    // The counter began at 14, so this start was the fifteenth. Leaving the tab and returning must
    // not bring the question back.
    assert.equal(await question.count(), 0);
  },
  phoneWith({app_start_counter: 14}),
);
