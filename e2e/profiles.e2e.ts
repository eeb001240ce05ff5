/*
 * Plays through user profiles: two lying over each other, the moving rings of an avatar,
 * following, blocking and a request for a service. The visits open UserInfoScreen directly with a
 * user's id and go by the texts and buttons that are drawn, without reading the store. Where an
 * answer has to be late or to fail, it is prepared before the step that asks for it.
 */
import type {Page} from 'playwright-core';
import {openScreen, passTime, signIn, whenStarted} from './appStore';
import {goBack} from './phone';
import {becomes, until} from './until';
import {visit} from './visit';

/**
 * The ids belong to users the server knows; the visits expect the names Ada and Mona on their
 * profiles.
 */
const [ADA, MONA] = [{id: 1}, {id: 7}];
/** Ada follows him. */
const MINER = {id: 103};

const named = (page: Page, name: string) => page.getByText(name, {exact: true}).last().waitFor();
const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).last();

visit('of two profiles that lie over each other each keeps its own content', async ({page, answerNext}) => {
  await whenStarted(page);
  // The second one is asked for before the first has come, which drops the answer to the first.
  await answerNext({path: '/account/1/profile/', delay: 60_000});
  // The wait is set up before the screen opens, as the request may leave at once.
  const asked = page.waitForRequest(request => request.url().includes('/account/1/profile/'));
  await openScreen(page, 'UserInfoScreen', ADA);
  await page.getByText('User profile').waitFor();
  await asked;
  await passTime(page, 1500);
  await openScreen(page, 'UserInfoScreen', MONA);
  await named(page, 'Mona');
  // The answer for Ada was put off by a minute, so her name can only come from a new request made
  // after going back.
  await goBack(page);
  await named(page, 'Ada');
  await page.getByRole('tab', {name: 'Comments (4)'}).click();
  await page.getByRole('link').first().waitFor();
});

visit('the rings around an avatar rest below another screen', async ({page}) => {
  await whenStarted(page);
  await openScreen(page, 'UserInfoScreen', ADA);
  const ring = page.locator('[aria-label="Ada"] [aria-hidden] > div').first();
  // Movement shows in the style attribute. The page's clock runs on for 200 milliseconds between
  // two readings, and a difference means that the ring is turning.
  const moves = async () => {
    const before = await ring.getAttribute('style');
    await page.clock.runFor(200);
    return (await ring.getAttribute('style')) !== before;
  };
  await until(moves);
  await openScreen(page, 'UserInfoScreen', MONA);
  await named(page, 'Mona');
  // The rings are still in the document below Mona's profile, but their style must stop changing
  // until one goes back.
  await becomes(moves, false);
  await goBack(page);
  await until(moves);
});

visit('whom one follows is known on profiles before the posts have been opened', async ({page}) => {
  await signIn(page, 'ada');
  await openScreen(page, 'UserInfoScreen', MINER);
  // The button offers to unsubscribe only if the profile already knows whom Ada follows, and no
  // list of posts has been opened that could have told it.
  await button(page, 'Unsubscribe').click();
  await button(page, 'Subscribe').waitFor();
});

visit('a user is blocked and unblocked', async ({page}) => {
  await signIn(page, 'boris');
  await openScreen(page, 'UserInfoScreen', ADA);
  await named(page, 'Ada');
  await button(page, 'Block').click();
  await page.getByText('Block this user?').waitFor();
  await button(page, 'Ok').click();
  // The label has turned from Block to Unblock, which shows that the first confirmation took
  // effect.
  await button(page, 'Unblock').click();
  await page.getByText('Unblock Ada?').waitFor();
  await button(page, 'Ok').click();
  await button(page, 'Block').waitFor();
});

visit('a request for a service keeps its text until it has been sent', async ({page, answerNext}) => {
  await signIn(page, 'boris');
  await openScreen(page, 'UserInfoScreen', ADA);
  await page.getByRole('tab', {name: 'Services'}).click();
  await button(page, 'Send request').click();
  const message = page.getByLabel('Message');
  await message.fill('Please look at my coins.');
  await answerNext({path: '/service/', status: 500});
  await button(page, 'Send').click();
  await page.getByText('Asked for by a test.').waitFor();
  // Sent again without filling in the text anew. The form closes this time, as the prepared
  // failure was used up by the first attempt.
  await button(page, 'Send').click();
  await message.waitFor({state: 'detached'});
});
