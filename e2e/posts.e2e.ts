/*
 * Plays through the lists of posts in the platform's tabs: paging, bookmarks, reactions, the
 * followed feed, signing in from a guest's page, a failed first page and the order of the tabs.
 * Most visits sign in, open the platform, choose a tab and then wait until the store holds that
 * tab's posts. What is drawn is compared with those posts, so a title or id is taken from the
 * store first and looked for on the page afterwards. Waits for a request are begun before the
 * scrolling that should cause it.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {dispatch, openScreen, passTime, signIn, stateOf, whenStarted} from './appStore';
import {carry, goBack, lift, phoneLooking, scrollFor, standing} from './phone';
import {atRest, becomes, until} from './until';
import {visit} from './visit';

/**
 * Names just the fields that the visits read; the posts in the store may hold more.
 */
type Post = {id: number; title: string; author: {nickname: string}};

const tab = (page: Page, name: string) => page.getByRole('tab', {name, exact: true}).first();
const platform = (page: Page) => page.getByRole('tab', {name: 'Selvar', exact: true}).last();

/** The posts of a list, once they have come. */
const posts = (page: Page, list: 'post_list' | 'my' | 'bookmarks') =>
  until(async () => {
    // The name of the list becomes part of the path: 'my' reads selvar.selvar_my_payload.posts. A
    // missing or empty list is falsy and keeps the wait going, so callers may take the first post
    // without a check, but a list that stays empty never passes.
    const held = (await stateOf(page, `selvar.selvar_${list}_payload.posts`)) as Post[] | undefined;
    return held?.length && held;
  });

/** A post on the shown page: the pages beside it are out of reach. */
const shown = (page: Page, {title}: Post) => page.getByRole('button', {name: title}).first();

visit('posts are paged, bookmarked and found again, and the page left last opens first', async ({page}) => {
  await signIn(page, 'ada');
  await platform(page).click();
  await tab(page, 'All posts').click();
  const [first] = await posts(page, 'post_list');
  const bookmark = page.getByRole('button', {name: 'Add to bookmarks'}).first();
  await bookmark.click();
  await page.getByRole('button', {name: 'Remove from bookmarks'}).first().waitFor();

  // Starts listening before the scroll. The same promise tells scrollFor what it is scrolling for.
  const next = page.waitForRequest(request => /\/posts\/\?page=2/.test(request.url()));
  await scrollFor(page, 800, next);
  // The list now stands far below its first post. Another tap on the platform's tab has to bring
  // that post back.
  await platform(page).click();
  await passTime(page, 1000);
  await shown(page, first).waitFor();

  await tab(page, 'Bookmarks').click();
  // Compares the whole list of ids, so a bookmark too many fails just as a missing one does.
  await becomes(async () => (await posts(page, 'bookmarks')).map(({id}) => id), [first.id]);
  await page.reload();
  await whenStarted(page);
  await platform(page).click();
  await shown(page, first).waitFor();
  // The reload has dropped the state of the page, so the chosen tab must have been stored to be
  // selected again.
  await becomes(() => tab(page, 'Bookmarks').getAttribute('aria-selected'), 'true');
});

visit('the sheet of reactions names the post, and gives way to the profile of its author', async ({page}) => {
  await signIn(page, 'ada');
  await platform(page).click();
  await tab(page, 'All posts').click();
  const [{title, author}] = await posts(page, 'post_list');
  await passTime(page, 1000);
  // The delay holds the button down for 1.5 seconds before letting go. This long press opens the
  // sheet.
  await page
    .getByRole('switch', {name: /^React/})
    .first()
    .click({delay: 1500});
  const sheet = page.getByRole('heading', {name: 'Your reaction to the post'});
  await sheet.waitFor();
  await page.getByRole('heading', {name: title}).last().waitFor();
  await page.getByRole('button', {name: author.nickname, exact: true}).last().click();
  await sheet.waitFor({state: 'detached'});
  await becomes(() => stateOf(page, 'nav.current'), 'UserInfoScreen');
});

visit(
  'who follows somebody reads on, and the feed begins anew when its authors are chosen',
  async ({page}) => {
    await signIn(page, 'ada');
    await platform(page).click();
    await tab(page, 'My Selvar').click();
    const countOf = async () => (await posts(page, 'my')).length;
    /** How far the list is scrolled. */
    const place = () =>
      page.evaluate(() => Math.max(...[...document.querySelectorAll('div')].map(({scrollTop}) => scrollTop)));
    const onePage = await countOf();
    // Begun before the scrolling: it is fulfilled as soon as the list is longer than the one page
    // counted above.
    const further = until(async () => (await countOf()) > onePage);
    await scrollFor(page, 800, further);
    await passTime(page, 1000);
    // Notes how many posts are held and how far the list is scrolled, once it is at rest. The
    // place is the largest scrollTop of all divs, which spares a search for the one that scrolls.
    const read = [await countOf(), await atRest(place)];
    // At 0 the later comparison would also pass for a list that had jumped back to its top.
    assert.notEqual(read[1], 0);

    const follow = {type: 'authors', author_id: 2, action: 1};
    await dispatch(page, {type: 'SELVAR_SUBS_ACTION_REQUEST', selvar_subs_action_data: follow} as {
      type: string;
    });
    await until(() => stateOf(page, 'selvar.user_subscriptions.authors.includes(2)'));
    await tab(page, 'All posts').click();
    await posts(page, 'post_list');
    await tab(page, 'My Selvar').click();
    await passTime(page, 1000);
    // Following an author and changing tabs must leave both the number of posts and the place as
    // they were. Only the choice of authors below may start the feed anew.
    assert.deepEqual([await countOf(), await place()], read);

    await page.getByRole('button', {name: 'Customize feed'}).last().click();
    const others = page.getByRole('checkbox', {checked: false});
    // Clicks at a point measured once the box stands still, 40 pixels right and 10 down from its
    // corner.
    const {x, y} = await standing(others.first());
    await page.mouse.click(x + 40, y + 10);
    await goBack(page);
    await becomes(countOf, onePage);
    await becomes(place, 0);
  },
);

visit('a guest signs in as soon as he touches the platform, and all pages are filled', async ({page}) => {
  const asked: string[] = [];
  page.on('request', request => request.url().includes('/my-selvar/') && asked.push(request.url()));
  await whenStarted(page);
  await platform(page).click();
  await standing(page.getByRole('button', {name: 'Sign in', exact: true}).last());
  await page.mouse.move(195, 500);
  // Pressed but not yet released: the sign-in has to open on the touch itself. The release comes
  // only after the store has named AuthScreen.
  await page.mouse.down();
  await becomes(() => stateOf(page, 'nav.current'), 'AuthScreen');
  await page.mouse.up();
  await page.getByRole('button', {name: 'E-mail', exact: true}).last().click();
  await page.getByLabel('Email', {exact: true}).last().fill('ada@example.com');
  await page.getByLabel('Password', {exact: true}).last().fill('Password1');
  await page.getByRole('button', {name: 'Sign in', exact: true}).last().click();
  for (const [name, list] of [
    ['My Selvar', 'my'],
    ['All posts', 'post_list'],
  ] as const) {
    await tab(page, name).click();
    await shown(page, (await posts(page, list))[0]).waitFor();
  }
  // The listener has been there since before the start was over, so the posts under 'My Selvar'
  // must have come without a request of their own.
  assert.deepEqual(asked, [], 'the start has brought them');
});

visit('the posts that the start has brought go on when their own first page has failed', async visited => {
  const {page, answerNext} = visited;
  await signIn(page, 'ada');
  // Prepared after the sign-in and before the tab is opened, so that the failure meets the list's
  // own first page.
  await answerNext({path: '/posts/?page=1', status: 500});
  await platform(page).click();
  await tab(page, 'All posts').click();
  // Scrolling begins only when the error is in the store. Page 2 must be asked for all the same,
  // going on from the posts already held.
  await until(() => stateOf(page, 'selvar.selvar_post_list_error'));
  await scrollFor(
    page,
    800,
    page.waitForRequest(request => /\/posts\/\?page=2/.test(request.url())),
  );
});

visit(
  'in Arabic the tabs are dragged into another order, and each shows its own page',
  async ({page}) => {
    await signIn(page, 'ada');
    await openScreen(page, 'SelvarSettingsScreen');
    await page.getByRole('switch').waitFor();
    // The strip above the rows is a picture of them.
    const [picture, my, all] = (await page.locator('[aria-hidden] [role=tab]').allTextContents()).slice(-3);
    // The same name also stands in the strip, so the last match is the row itself. Arabic runs
    // from right to left, which puts the handle near the right edge, at 390 - 38 = 352.
    const row = page.getByText(all, {exact: true}).last();
    // The handles stand at the start of the rows.
    await carry(page, await lift(page, row, 390 - 38), -110);
    // The third tab was carried up by 110 pixels, past the two others: 1, 2, 3 becomes 3, 1, 2.
    await becomes(() => stateOf(page, 'app.selvar_params.tab_order'), [3, 1, 2]);

    await page.getByRole('button', {name: 'رجوع'}).last().click();
    await platform(page).click();
    // The tab is found by its translated name and must still show the posts of 'post_list'. A page
    // that went by position would show those of another tab.
    await tab(page, all).click();
    await shown(page, (await posts(page, 'post_list'))[0]).waitFor();
    const names = await page.getByRole('tablist').first().getByRole('tab').allTextContents();
    // Tabs without text are left out before the names are compared with the new order.
    assert.deepEqual(names.filter(Boolean), [all, picture, my]);
  },
  phoneLooking({}, 'AR'),
);
