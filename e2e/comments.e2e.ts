/*
 * Writes, edits, deletes and rates comments as two signed-in users and as a guest. Many visits are
 * about a text whose sending is refused: it must come back to the input, even when its writer has
 * begun something else or left the screen. They hold the answer back, do something in between, let
 * it go and then read the input. The state of the app tells which screen is current, and pauses in
 * the page's time let slides end and taps count.
 */
import assert from 'node:assert/strict';
import type {Locator, Page} from 'playwright-core';
import {dispatch, openScreen, passTime, signIn, stateOf, whenStarted} from './appStore';
import {goBack, scroll} from './phone';
import {drawnCards, watchCommentCards} from './redraws';
import {atRest, becomes, until} from './until';
import {visit} from './visit';

/** The newest article of which people talk, or the one that has the most comments. */
async function findArticle(page: Page, which: 'newest' | 'most discussed') {
  await whenStarted(page);
  await openScreen(page, 'News');
  const counted = async () =>
    Object.entries((await stateOf(page, 'interactions.comments_by_article')) as Record<string, number>);
  // The counts are empty until they have been loaded, and picking from an empty list would fail.
  await until(async () => (await counted()).length);
  const discussed = (await counted()).filter(([, count]) => count > 20);
  // The place to sort by in each pair of id and count. With 7 having 30 comments and 9 having 25,
  // `newest` finds 9 and `most discussed` finds 7. Ids are keys and so arrive as strings, hence
  // the `Number`.
  const by = which === 'newest' ? 0 : 1;
  const [[id]] = discussed.sort((a, b) => Number(b[by]) - Number(a[by]));
  return {id: Number(id), title: 'What people talk about', link: 'http://localhost:4100/site/news/'};
}

const openComments = async (page: Page, which: 'newest' | 'most discussed' = 'most discussed') =>
  openScreen(page, 'NewsCommentsScreen', {item: await findArticle(page, which)});

/**
 * A screen that slides away can still be in the page with an input of its own. The last one
 * belongs to the screen on top.
 */
const input = (page: Page) => page.getByPlaceholder('Your comment').last();
/**
 * The placeholder shows only in an empty field, so this waits until the text that was sent has
 * been taken out.
 */
const emptied = (page: Page) => page.locator('textarea:placeholder-shown').last().waitFor();
const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).last();
const shown = (page: Page, text: string) => page.getByText(text, {exact: true}).last();
const placeOf = async (page: Page, text: string) => (await shown(page, text).boundingBox())!.y;

async function write(page: Page, text: string) {
  await input(page).fill(text);
  // A tap that follows another one at once doesn't count.
  await passTime(page, 1000);
  await button(page, 'Send').click();
}

/** One of many that can be touched without scrolling. */
const inView = async (found: Locator) =>
  found.nth(
    await found.evaluateAll(all =>
      all.findIndex(one => Math.abs(one.getBoundingClientRect().top - 400) < 150),
    ),
  );

/** The card that says this. */
const cardOf = (page: Page, text: string) =>
  page
    .locator('div')
    .filter({hasText: text})
    .filter({has: page.getByRole('button', {name: 'More actions'})})
    .last();

async function act(page: Page, text: string, action: string) {
  await cardOf(page, text).getByRole('button', {name: 'More actions'}).click();
  await shown(page, action).click();
}

visit('a comment is written, answered, changed and deleted', async ({page}) => {
  await signIn(page, 'ada');
  await dispatch(page, {type: 'APP_SET_POSTING_LIMIT', posting_limit: false} as {type: string});
  await openComments(page);
  await write(page, 'A first thought.');
  await emptied(page);

  await cardOf(page, 'A first thought.').getByText('Reply').click();
  // The text now stands twice: in the list and as the quote that the answer refers to. The second
  // one proves that the next comment will be a reply.
  await page.getByText('A first thought.', {exact: true}).nth(1).waitFor();
  await write(page, 'A second thought.');
  await cardOf(page, 'A second thought.').getByText('@Ada').waitFor();
  await emptied(page);

  await act(page, 'A second thought.', 'Edit comment');
  // The old text has to arrive first. Filled in earlier, the new one could be overwritten by it.
  await becomes(() => input(page).inputValue(), 'A second thought.');
  await write(page, 'A better thought.');
  await cardOf(page, 'A better thought.').getByText('Changed').waitFor();
  await emptied(page);

  await act(page, 'A better thought.', 'Delete comment');
  await button(page, 'Ok').click();
  await shown(page, 'Comment has been deleted.').waitFor();
});

visit('an edit that was refused keeps its text', async ({page, answerNext}) => {
  await signIn(page, 'ada');
  await openComments(page);
  await write(page, 'A thought.');
  await emptied(page);
  await act(page, 'A thought.', 'Edit comment');
  await answerNext({path: '/edit/', status: 500});
  // Listening starts before the text is sent, since the refusal could otherwise be over before
  // anyone waits for it.
  const refused = page.waitForResponse(answer => answer.url().includes('/edit/'));
  await write(page, 'A better thought.');
  await refused;
  await passTime(page, 1000);
  await becomes(() => input(page).inputValue(), 'A better thought.');
  // The way out of editing must still be there. With the text alone, the next Send might post a
  // new comment and leave the old one unchanged.
  await shown(page, 'Cancel editing').waitFor();
  // It waits while another comment is answered.
  await (await inView(page.getByText('Reply', {exact: true}))).click();
  // The reply starts with an empty field and does not take over the edit. Cancelling the reply
  // then brings the edit back.
  await becomes(() => input(page).inputValue(), '');
  await shown(page, 'Cancel').click();
  await becomes(() => input(page).inputValue(), 'A better thought.');
  // Only one answer was set to fail, so this second try goes through.
  await button(page, 'Send').click();
  await shown(page, 'A better thought.').waitFor();
  await emptied(page);
});

visit('an edit that is refused while a new comment is written waits, also for its writer', async told => {
  const {page, holdNext} = told;
  await signIn(page, 'ada');
  await dispatch(page, {type: 'APP_SET_POSTING_LIMIT', posting_limit: false} as {type: string});
  await openComments(page);
  await write(page, 'A thought.');
  await emptied(page);
  await act(page, 'A thought.', 'Edit comment');
  const letGo = holdNext({path: '/edit/', status: 500});
  const refused = page.waitForResponse(answer => answer.url().includes('/edit/'));
  await write(page, 'A better thought.');
  // The field is emptied while the answer is still held back, which leaves room to begin a new
  // comment.
  await emptied(page);
  // The letters are typed one by one behind what is there. `fill` would replace the content and
  // hide a text that was lost.
  await input(page).pressSequentially('Something ');
  letGo();
  await refused;
  // The refusal shows itself beside the input, yet the half-written comment stays in the field and
  // can be finished.
  await shown(page, 'Cancel editing').waitFor();
  await input(page).pressSequentially('new.');
  assert.equal(await input(page).inputValue(), 'Something new.');

  await goBack(page);
  await becomes(() => stateOf(page, 'nav.current'), 'News');
  await passTime(page, 1000);
  await openComments(page);
  await becomes(() => input(page).inputValue(), 'Something new.');
  await passTime(page, 1000);
  // Two texts wait here. The new comment is in the field, and only when it has been sent does the
  // refused edit take its place.
  await button(page, 'Send').click();
  await becomes(() => input(page).inputValue(), 'A better thought.');
});

visit('an answer that was refused waits in the field when its writer has left', async visited => {
  const {page, answerNext, holdNext} = visited;
  await signIn(page, 'ada');
  await openComments(page);
  await passTime(page, 1000);
  await shown(page, 'Reply').click();
  await shown(page, 'Cancel').waitFor();
  const letGo = holdNext({path: '/comments/', status: 500});
  const refused = page.waitForResponse(answer => answer.status() === 500);
  await write(page, 'A thought.');
  await goBack(page);
  // The screen still slides away.
  await becomes(() => stateOf(page, 'nav.current'), 'News');
  // Let go only once the app counts the screen as left, so that the refusal meets a writer who is
  // gone.
  letGo();
  await refused;
  await passTime(page, 500);
  await openComments(page);
  await becomes(() => input(page).inputValue(), 'A thought.');
  // The text alone would not be enough: `Cancel` shows that it is still an answer to the same
  // comment.
  await shown(page, 'Cancel').waitFor();

  // It waits as often as its writer leaves, also after he has seen the refusal.
  await passTime(page, 1000);
  await answerNext({path: '/comments/', status: 500});
  const refusedAgain = page.waitForResponse(answer => answer.status() === 500);
  await button(page, 'Send').click();
  await refusedAgain;
  // In the first round the writer leaves after seeing the refusal, in the second after getting the
  // text back without touching it. Neither may use the text up.
  for (const _ of ['refused', 'given back']) {
    await passTime(page, 500);
    await goBack(page);
    await becomes(() => stateOf(page, 'nav.current'), 'News');
    await passTime(page, 1000);
    await openComments(page);
    await becomes(() => input(page).inputValue(), 'A thought.');
  }
});

visit('a comment refused while its writer goes back to the article stands there once', async told => {
  const {page, holdNext} = told;
  await signIn(page, 'ada');
  const item = await findArticle(page, 'most discussed');
  // The article is opened beneath its comments, so going back leads to a screen that has an input
  // for the same article.
  await openScreen(page, 'ReadNewsScreen', {article_id: item.id});
  await openScreen(page, 'NewsCommentsScreen', {item});
  await passTime(page, 1000);
  const letGo = holdNext({path: '/comments/', status: 500});
  const refused = page.waitForResponse(answer => answer.status() === 500);
  await write(page, 'A thought.');
  await goBack(page);
  await becomes(() => stateOf(page, 'nav.current'), 'ReadNewsScreen');
  letGo();
  await refused;
  // The first field is the article's. The screen that slides away may still hold a second one,
  // which has to be gone a second later.
  await becomes(() => page.getByPlaceholder('Your comment').first().inputValue(), 'A thought.');
  await passTime(page, 1000);
  await becomes(() => page.getByPlaceholder('Your comment').count(), 1);
  assert.equal(await input(page).inputValue(), 'A thought.');
});

visit('a long comment stands beside the input', async ({page}) => {
  await signIn(page, 'ada');
  await openComments(page);
  // Ninety times 16 characters make 1,440, long enough to be cut short behind `Show more`.
  await write(page, 'A long thought. '.repeat(90));
  await emptied(page);
  await passTime(page, 1500);
  // Read only when it no longer moves, since the list may still be scrolling towards the new
  // comment.
  const place = await atRest(() => placeOf(page, 'Show more'));
  assert.ok(place > 300 && place < 800, `it stands at ${place}`);
});

visit('older comments come without moving the ones that are read', async ({page}) => {
  await openComments(page);
  await button(page, 'More actions').waitFor();
  await passTime(page, 1000);
  // The wheel scrolls what lies under the mouse, so the mouse has to be over the list first.
  await page.mouse.move(195, 400);
  await page.mouse.wheel(0, -9000);
  // Scrolled to already, so that the click itself moves nothing.
  await shown(page, 'Load more').click({trial: true});
  await passTime(page, 1000);
  // Picks the time of a comment between 400 and 600 pixels from the top as a mark. The visit fails
  // here if none stands there.
  const time = await page
    .getByText(/^June/)
    .evaluateAll(
      times => times.find(found => Math.abs(found.getBoundingClientRect().top - 500) < 100)!.textContent!,
    );
  const place = await placeOf(page, time);
  const older = page.waitForResponse(answer => answer.url().includes('page=2&'));
  await shown(page, 'Load more').click();
  await older;
  await passTime(page, 1000);
  // The older comments are put in above the mark. Without a correction of the scrolling it would
  // be pushed down by their height.
  assert.ok(Math.abs((await atRest(() => placeOf(page, time))) - place) < 2);
});

visit('a reaction to a comment is chosen, changed and taken back', async ({page}) => {
  await signIn(page, 'boris');
  await openComments(page, 'newest');
  await shown(page, 'Reply').waitFor();
  await passTime(page, 1000);
  const reactions = await inView(page.getByRole('switch', {name: /^React/}));
  // A press of 1.5 seconds opens the choice of reactions. The wait at the end lets the choice
  // close, or it could catch the next press.
  const choose = async (name: string) => {
    await reactions.click({delay: 1500});
    await page.getByRole('radio', {name}).last().click();
    await page.getByRole('radio').last().waitFor({state: 'detached'});
  };
  const own = async () =>
    Object.values((await stateOf(page, 'interactions.user_comment_reactions')) as Record<string, string>);
  await choose('Love');
  await becomes(own, ['love']);
  await becomes(() => reactions.getAttribute('aria-checked'), 'true');
  // Opens the choice and leaves it by the keyboard, which must close it just as a pick does.
  await reactions.click({delay: 1500});
  await page.getByRole('radio').last().waitFor();
  await page.keyboard.press('Escape');
  await page.getByRole('radio').last().waitFor({state: 'detached'});
  await choose('Sad');
  await becomes(own, ['sad']);
  // A tap that follows another one at once doesn't count.
  await passTime(page, 1000);
  // A short tap takes the reaction back without opening the choice, and the user's reactions are
  // then empty.
  await reactions.click();
  await becomes(own, []);
});

visit('guests are asked to sign in, and their text stays', async ({page}) => {
  await openComments(page);
  await write(page, 'A thought of a guest.');
  await page.getByText('You need to sign in to leave a comment').waitFor();
  await button(page, 'Close').click();
  // Asking a guest to sign in must not count as sending, which would have emptied the field.
  assert.equal(await input(page).inputValue(), 'A thought of a guest.');
});

visit(
  'the comment button of an article leads to the comments, until the user scrolls',
  async ({page, holdNext}) => {
    const {id} = await findArticle(page, 'most discussed');
    const title = page.getByRole('heading', {name: /^Comments \(/}).last();
    const topOf = async () => (await title.boundingBox())!.y;
    const way = page.getByRole('button', {name: /^Comments, /}).last();

    // The comments are held back so that the tap on the button comes before they do, and the user
    // can scroll in between.
    const letGo = holdNext({path: `/articles/${id}/comments/`});
    const comments = page.waitForResponse(answer => answer.url().includes(`/${id}/comments/`));
    await openScreen(page, 'ReadNewsScreen', {article_id: id});
    await page.locator('iframe').waitFor();
    await page.clock.runFor(1000);
    await way.click();
    await atRest(topOf);
    await scroll(page, -300);
    // Taken after the user has scrolled away. When the comments arrive, the heading must stay at
    // exactly this height and the page must not jump back to it.
    const top = await topOf();
    letGo();
    await comments;
    await passTime(page, 1000);
    assert.equal(await atRest(topOf), top);

    // Nobody taps it while the page still moves.
    await way.scrollIntoViewIfNeeded();
    await atRest(topOf);
    await passTime(page, 500);
    await way.click();
    // With the comments loaded, a new tap leads to them again: the heading ends within the upper
    // 100 pixels.
    await until(async () => (await topOf()) <= 100);
  },
);

visit('typing draws no comment anew, and a reaction only its own', async ({page}) => {
  await watchCommentCards(page);
  await page.reload();
  await signIn(page, 'boris');
  await openComments(page, 'newest');
  await shown(page, 'Reply').waitFor();
  await passTime(page, 2000);
  // Empties the record of cards drawn so far, so that the next reading holds only what the typing
  // causes.
  await drawnCards(page);
  await input(page).pressSequentially('Many letters');
  assert.deepEqual(await drawnCards(page), []);
  await (await inView(page.getByText('Reply', {exact: true}))).click();
  await shown(page, 'Cancel').waitFor();
  // Answering marks one comment, so one card is drawn, however often. A second id would mean that
  // its neighbours are drawn as well.
  assert.equal(new Set(await drawnCards(page)).size, 1);
  await (await inView(page.getByRole('switch', {name: /^React/}))).click();
  await passTime(page, 1000);
  assert.deepEqual(await drawnCards(page), [], 'the button alone is drawn');
});
