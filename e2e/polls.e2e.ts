/*
 * Plays through polls as a reader would, on pages that `visit` supplies. The first visit follows
 * the answers from the tap to the body of the request that sends them. The other two replace the
 * answer for the newest poll by way of `leaveOpen`, which has to be in place before the reload
 * that makes the app ask for it.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {passTime, signIn, whenStarted} from './appStore';
import {goBack, phoneWith, scrollFor, standing} from './phone';
import {becomes} from './until';
import {visit} from './visit';

const title = 'How do you follow the market?';
const next = (page: Page) => page.getByRole('button', {name: 'Next'});
const answer = (page: Page, name: string) => page.getByRole('radio', {name});
const question = (page: Page, name: string) => page.getByRole('heading', {name}).first();

/** Opens the poll from its card among the news. */
async function openPoll(page: Page) {
  const card = page.getByRole('button', {name: title}).first();
  // An attached card may still be out of sight; the click then scrolls it into view.
  await scrollFor(page, 100, card.waitFor({state: 'attached'}));
  await card.click();
}

visit('a poll is answered question by question, left and taken up again, and sent once', async ({page}) => {
  const votes: string[] = [];
  page.on('request', request => {
    // The bodies are collected from the start, so a vote sent too early or twice would also show
    // in the final comparison.
    if (request.method() === 'POST' && request.url().endsWith('/surveys/1/')) votes.push(request.postData()!);
  });
  await whenStarted(page);
  await page.getByRole('tab', {name: 'News'}).click();
  await openPoll(page);
  await answer(page, 'Once a day').click();
  await next(page).click();
  await question(page, '2. What do you read most?').waitFor();
  await page.getByRole('button', {name: 'Previous question'}).click();
  // This answer brings a question of its own.
  await answer(page, 'Several times a day').click();
  await next(page).click();
  await question(page, '2. And what happens when they fall?').waitFor();
  await answer(page, 'I wait').click();

  await goBack(page);
  await openPoll(page);
  // The reopened poll begins at its first question with the answer kept, so Next leads straight to
  // the second one.
  await next(page).click();
  await becomes(() => answer(page, 'I wait').getAttribute('aria-checked'), 'true');
  // A tap that follows another one at once doesn't count.
  await passTime(page, 500);
  await next(page).click();
  await page.getByRole('checkbox', {name: 'Bitcoin'}).click();
  await page.getByRole('textbox').fill('Cats');
  await next(page).click();
  await question(page, '4. What are you missing in the app?').waitFor();
  await page.getByRole('textbox').fill('More cats');
  // The double click tries to send the vote twice; `votes` must still hold a single entry.
  await page.getByRole('button', {name: 'Vote'}).dblclick();

  // This question was number 2 after 'Once a day' and is number 3 now, because the other answer
  // put one before it.
  await question(page, '3. What do you read most?').waitFor();
  assert.equal(await question(page, '4. What are you missing in the app?').count(), 0);
  // Answers are keyed by question, and typed text stands in the same list as the picked options:
  // 103 holds 10301 and 'Cats'. The first choice, 'Once a day', leaves no trace, as 101 has one
  // option.
  assert.deepEqual(
    votes.map(vote => JSON.parse(vote).answers),
    [{101: [10101], 102: [10202], 103: [10301, 'Cats'], 104: ['More cats']}],
  );
});

const newest = 'Where will Bitcoin be at the end of the year?';

/** The newest poll waits for its first answer, and isn't known before `isWanted`. */
const leaveOpen = (page: Page, isWanted?: Promise<void>) =>
  page.route(/surveys\/2\/\?/, async route => {
    // Without a promise this passes at once, so the poll is answered without delay.
    await isWanted;
    await route.fulfill({
      json: {survey: {description: '', questions: []}},
      headers: {'access-control-allow-origin': '*'},
    });
  });

visit('who has not answered the newest poll is invited to it, once in a run', async ({page}) => {
  const invitation = page.getByRole('button', {name: 'Take the poll'});
  await leaveOpen(page);
  await page.reload();
  await question(page, newest).waitFor();
  await page.keyboard.press('Escape');
  await question(page, newest).waitFor({state: 'detached'});
  await page.getByRole('tab', {name: 'Trevano'}).click();

  // A reload begins a new run, in which the unanswered poll may invite again.
  await page.reload();
  await invitation.click();
  await page.getByRole('button', {name: 'Back', exact: true}).waitFor();
  await question(page, newest).waitFor();
  await becomes(() => invitation.count(), 0);
});

visit(
  'who is invited to a poll while he plays comes to it',
  async ({page}) => {
    await signIn(page, 'ada');
    let tell = () => {};
    // A promise runs its function at once, so `tell` is already the real one when the reload
    // begins. Until it is called, the app can't know of the poll, which leaves time to open the
    // game.
    await leaveOpen(page, new Promise(told => (tell = told)));
    await page.reload();
    await whenStarted(page);
    const game = page.getByRole('button', {name: 'Farming'});
    await standing(game);
    await game.click();
    await page.getByText('1,284.50').waitFor();
    tell();
    const invitation = page.getByRole('button', {name: 'Take the poll'});
    await invitation.click();
    await invitation.waitFor({state: 'detached'});
    // A trial click checks that the heading is visible, still and not covered, without clicking
    // it.
    await question(page, newest).click({trial: true});
  },
  phoneWith({farming_visited: true}),
);
