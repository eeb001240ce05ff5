/*
 * Takes the connection away in the middle of reading and checks that the app catches up by itself
 * when it returns. Nobody presses a retry button: after the line is back, the visits just wait for
 * the pictures, the next page, the comments, the poll or the similar news. The last visit turns to
 * the notice about the lost line, which has to hold back while someone writes.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {openScreen, passTime, signIn, stateOf, withinReach} from './appStore';
import {goBack, phoneLooking, scroll} from './phone';
import {until} from './until';
import {visit} from './visit';

/** The pictures of articles that can be seen. */
const seenPictures = (page: Page) =>
  page.evaluate(
    () =>
      [...document.images].filter(picture => {
        const {left, top, bottom} = picture.getBoundingClientRect();
        // On a screen 390 wide, a picture counts if its left edge is on it and some part lies
        // between 150 and 750 in height. Pages of other tabs stand beside the screen and are left
        // out.
        const isInSight = left >= 0 && left < 390 && bottom > 150 && top < 750;
        // A picture that failed to load has no natural width.
        return isInSight && picture.src.includes('/pictures/news/') && picture.naturalWidth > 0;
      }).length,
  );

visit(
  'pictures and news that could not be had while the line was lost come when it is back',
  async ({page}) => {
    await withinReach(page);
    await page.getByRole('tab', {name: 'Top', exact: true}).click();
    await passTime(page, 500);
    await page.context().setOffline(true);
    // Far enough to pass the loaded articles and to want the second page, which can't come now.
    await scroll(page, 20_000);
    const seen = await seenPictures(page);
    // Set up before the line returns, as the request may follow at once. It is awaited below.
    const next = page.waitForRequest(request => /\/rubrics\/0\/.*page=2&/.test(request.url()));
    await page.context().setOffline(false);
    await next;
    // More than without the line: pictures that had failed must be asked for again.
    await until(async () => (await seenPictures(page)) > seen);
  },
  phoneLooking({main_screen: 'News'}),
);

type Lists = Record<string, {items: {id: number; relatedCount?: number}[]}>;

visit(
  'what was opened without a connection comes when that is back',
  async ({page}) => {
    await signIn(page, 'ada');
    const lists = await until(() => stateOf(page, 'news.list_payload') as Promise<Lists>);
    // An article with similar news is needed, because the heading at the end must show a number
    // that begins with 1 to 9. An article with none would not do.
    const reported = Object.values(lists)
      .flatMap(({items}) => items)
      .find(({relatedCount}) => relatedCount);
    await page.context().setOffline(true);
    await openScreen(page, 'SelvarReadPostScreen', {item: {id: 1}});
    // Gives the screen time to try and fail while the line is still away.
    await passTime(page, 1000);
    await page.context().setOffline(false);
    await page.getByPlaceholder('Your comment').last().waitFor();

    await page.context().setOffline(true);
    await openScreen(page, 'PollScreen', {item: {id: 1, title: 'Poll', image: ''}});
    await passTime(page, 1000);
    await page.context().setOffline(false);
    await page.getByText('How often do you look at prices?').waitFor();

    await page.context().setOffline(true);
    await openScreen(page, 'SimilarNewsScreen', {article_id: reported!.id});
    await passTime(page, 1000);
    await page.context().setOffline(false);
    await page.getByRole('heading', {name: /^Similar news \([1-9]/}).waitFor();
  },
  phoneLooking({main_screen: 'News'}),
);

visit(
  'a lost line disturbs nobody who writes over the market, and is told there afterwards',
  async ({page}) => {
    await signIn(page, 'ada');
    const told = page.getByText('No internet connection.', {exact: true});
    await openScreen(page, 'SelvarReadPostScreen', {item: {id: 1}});
    await page.getByPlaceholder('Your comment').last().fill('A thought');
    await page.context().setOffline(true);
    // The app has to have noticed the loss first; otherwise the missing notice would prove
    // nothing.
    await until(async () => !(await stateOf(page, 'offline.isConnected')));
    await passTime(page, 1000);
    assert.equal(await told.count(), 0);
    await goBack(page);
    // The line is still away, and back on the market the notice comes after all.
    await told.waitFor();
  },
);
