/*
 * Takes an account through registration, sign-in by password or provider, profile edits, password
 * recovery, deletion and restoring, as a user would on the page. Screens are mostly opened through
 * the store with `openScreen`, forms are filled by hand, and the result is read from the page or
 * from the store with `stateOf`. The helpers build on one another: `signIn` ends in `fillIn`, and
 * `recover` runs `changePassword` and then `fillIn`. They return after their last tap without
 * waiting for the servers, so the caller has to wait for the outcome, mostly with `whenUserIs`.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {openScreen, passTime, stateOf, whenStarted} from './appStore';
import {goBack, standing} from './phone';
import {becomes} from './until';
import {visit, type Visit} from './visit';

/**
 * Fits the sample users as they begin. After `changePassword` the account has 'Password2', which
 * then has to be passed to `fillIn`.
 */
const PASSWORD = 'Password1';

/**
 * The exact match keeps 'Password' from also finding 'Password confirmation'. Where several fields
 * still match, `last()` takes the one latest in the document instead of failing on the ambiguity.
 */
const field = (page: Page, label: string) => page.getByLabel(label, {exact: true}).last();
const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).last();
/**
 * A trial click makes the usual checks but presses nothing: the coin has to be visible, at rest
 * and uncovered. A dialog or screen still lying above the market therefore holds this up.
 */
const onMarket = (page: Page) => page.getByText('Bitcoin', {exact: true}).first().click({trial: true});

/** Waits until the store names this user; an empty nickname stands for nobody. */
const whenUserIs = (page: Page, nickname: string) =>
  becomes(async () => (await stateOf(page, 'user.auth_payload.nickname')) ?? '', nickname);

/**
 * Needs the e-mail form to be open. `fill` replaces what a field holds, so a form that already has
 * an address in it will do.
 */
async function fillIn(page: Page, email: string, password = PASSWORD) {
  await field(page, 'Email').fill(email);
  await field(page, 'Password').fill(password);
  await button(page, 'Sign in').click();
}
/**
 * Goes through the form, unlike the `signIn` of appStore, which dispatches the request. It
 * promises no signed-in user: a deleted account is offered its restoring instead.
 */
async function signIn(page: Page, email: string) {
  await whenStarted(page);
  await openScreen(page, 'AuthScreen');
  await button(page, 'E-mail').click();
  await fillIn(page, email);
}

/**
 * After the click on the first cell the keys go to whatever has the focus, so the app itself must
 * move it from cell to cell. The delay leaves it time for that between two digits.
 */
async function enterCode(page: Page, code: string) {
  await page.getByLabel('Digit of the code 1').click();
  await page.keyboard.type(code, {delay: 60});
}

/** From the code screen on: a new password. */
async function changePassword({page, mailedCode}: Visit, email: string) {
  await page.getByLabel('Digit of the code 1').waitFor();
  await enterCode(page, await mailedCode('confirm-code', email));
  // No button sends the code: the last digit does. `fill` waits here until the code is accepted
  // and the new fields appear.
  await field(page, 'New password').fill('Password2');
  await field(page, 'Repeat the password').fill('Password2');
  await button(page, 'Save changes').click();
}

/** The same, then the sign-in with it. */
async function recover(told: Visit, email: string) {
  await changePassword(told, email);
  // Works where the recovery began at the sign-in form, which is shown again afterwards. From the
  // account settings `changePassword` is used alone.
  await fillIn(told.page, email, 'Password2');
}

visit('somebody new has an account after a wrong code and a lost sign-in', async told => {
  const {page, mailedCode, answerNext} = told;
  await whenStarted(page);
  await openScreen(page, 'AuthScreen', {register: true});
  await field(page, 'Email').fill('grace@example.com');
  const height = async () => (await field(page, 'Email').boundingBox())!.y;
  const before = await height();
  await field(page, 'Nickname').fill('Grace');
  await field(page, 'Password').fill('weak');
  // The hint has to be on the page before the height is measured again, or the two heights would
  // agree merely because nothing had appeared yet.
  await page
    .getByText(/^Password must contain letters and numbers/)
    .last()
    .waitFor();
  assert.equal(await height(), before, 'the hints move no field away from the next tap');
  await field(page, 'Password').fill(PASSWORD);
  await field(page, 'Password confirmation').fill(PASSWORD);
  await button(page, 'Register').click();
  await page.getByLabel('Digit of the code 1').waitFor();
  await enterCode(page, '0000');
  // Waits until no cell has a value left after the wrong code. Digits typed sooner would mix with
  // the old ones.
  await page.waitForFunction(() => !document.querySelector('input[maxlength="1"]:not([value=""])'));
  await passTime(page, 500);
  // The first cell has the focus again.
  await answerNext({path: '/signin/', status: 500});
  await page.keyboard.type(await mailedCode('confirm-email', 'grace@example.com'), {delay: 60});
  await page.getByText('Asked for by a test.').waitFor();
  // The code was right and just the sign-in after it failed, so the account exists. Nothing is
  // typed again: the form must still hold the address and the password.
  await button(page, 'Sign in').click();
  await whenUserIs(page, 'Grace');
  await onMarket(page);
});

visit('unsaved changes are asked about and saved; then the user signs out', async ({page}) => {
  await signIn(page, 'boris@example.com');
  await whenUserIs(page, 'Boris');
  await openScreen(page, 'AccountSettingsScreen');
  const about = page.getByPlaceholder('160 symbols max');
  await about.fill('Hello');
  // A browser scrolls a focused field into view. While the screen is still coming in from the
  // side, that could push the whole page sideways.
  assert.equal(await page.evaluate(() => scrollX), 0, 'the app stays, though its screen still slides in');
  await passTime(page, 500);
  await goBack(page);
  await page.getByText('Save changes?').waitFor();
  await button(page, 'Cancel').waitFor();
  await button(page, 'Ok').click();
  await about.waitFor({state: 'detached'});
  await becomes(() => stateOf(page, 'user.auth_payload.about'), 'Hello');

  await openScreen(page, 'AccountSettingsScreen');
  await button(page, 'Sign out').click();
  await button(page, 'Ok').click();
  await whenUserIs(page, '');
  await onMarket(page);
});

visit('whoever is led away over a form is asked about it first, and then gets there', async told => {
  const {page} = told;
  await signIn(page, 'boris@example.com');
  await whenUserIs(page, 'Boris');
  await openScreen(page, 'AccountSettingsScreen');
  const about = page.getByPlaceholder('160 symbols max');
  await about.fill('Hello');
  await page.getByText('Change password', {exact: true}).click();
  await changePassword(told, 'boris@example.com');
  // The question comes after the password is changed, since that is what leads away from the form
  // with 'Hello' still unsaved in it.
  await page.getByText('Save changes?').waitFor();
  await button(page, 'Ok').click();
  await about.waitFor({state: 'detached'});
  // Read once, without `becomes`: by the time the form is gone, the saved profile must already be
  // in the store.
  assert.equal(await stateOf(page, 'user.auth_payload.about'), 'Hello');
  await becomes(() => stateOf(page, 'nav.current'), 'Settings');

  // What was picked belongs to the form, though a push closes the picker.
  await openScreen(page, 'AccountSettingsScreen');
  await page.getByText('Main specialization').click();
  await page.getByText('Trader', {exact: true}).click();
  await openScreen(page, 'Market');
  await page.getByText('Save changes?').waitFor();
  await button(page, 'Ok').click();
  await about.waitFor({state: 'detached'});
  assert.notEqual(await stateOf(page, 'user.auth_payload.specializations.base'), 0);
  await onMarket(page);
});

visit('a code is sent once, and its screen opens again without a new one', async told => {
  const {page, mailedCode, holdNext} = told;
  const email = 'boris@example.com';
  const digit = (place: number) => page.getByLabel(`Digit of the code ${place}`);
  const asked: string[] = [];
  // Listens before the first screen opens, so that no request is missed. An address ending in
  // '/account/recovery/' is noted as 'recovery'; where nothing matches, the empty list leaves
  // `call` undefined.
  page.on('request', request => {
    const [, call] = /\/account\/(recovery|confirm-code)\/$/.exec(request.url()) ?? [];
    if (call && request.method() === 'POST') asked.push(call);
  });
  await whenStarted(page);
  await openScreen(page, 'AuthScreen');
  await button(page, 'E-mail').click();
  await field(page, 'Email').fill(email);
  await page.getByText('Forgot your password?').click();
  await digit(1).waitFor();
  await passTime(page, 500);
  await goBack(page);
  await digit(1).waitFor({state: 'detached'});
  await page.getByText('Forgot your password?').click();
  await digit(1).waitFor();
  // The code screen has been opened twice by now, but one request for a code has gone out.
  assert.deepEqual(asked, ['recovery']);

  // Has to be set up before the code is typed, because the fourth digit sends the request at once.
  const answer = holdNext({path: '/confirm-code/'});
  await enterCode(page, await mailedCode('confirm-code', email));
  // `passTime` would also wait for open requests to end, and this one stays open until `answer` is
  // called. Moving the clock alone avoids that.
  await page.clock.runFor(500);
  // The cells keep the focus, but a change of them sends nothing while the code is on its way.
  await page.keyboard.type('7');
  await becomes(() => digit(4).inputValue(), '7');
  answer();
  await field(page, 'New password').waitFor();
  // The '7' made another complete code of four digits, yet a single 'confirm-code' was sent.
  assert.deepEqual(asked, ['recovery', 'confirm-code']);
});

visit('a service stays in its form until it is saved', async ({page, answerNext}) => {
  await signIn(page, 'ada@example.com');
  await whenUserIs(page, 'Ada');
  await openScreen(page, 'UserServiceScreen');
  const name = field(page, 'Service name');
  await answerNext({path: '/account/', status: 500});
  await standing(button(page, 'Clear'));
  await button(page, 'Clear').click();
  await button(page, 'Ok').click();
  await page.getByText('Asked for by a test.').waitFor();
  // The refused clearing must leave the form as it was, with the old name still in its field.
  assert.equal(await name.inputValue(), 'Portfolio check');
  await name.fill('Advice');
  await goBack(page);
  await page.getByText('Save changes?').waitFor();
  await button(page, 'Ok').click();
  await name.waitFor({state: 'detached'});
  assert.equal(await stateOf(page, 'user.auth_payload.service.name'), 'Advice');
});

visit('a forgotten password is replaced by a new one', async told => {
  const {page} = told;
  await signIn(page, 'boris@example.com');
  await whenUserIs(page, 'Boris');
  await openScreen(page, 'AccountSettingsScreen');
  await button(page, 'Sign out').click();
  await button(page, 'Ok').click();
  await whenUserIs(page, '');
  await openScreen(page, 'AuthScreen');
  await button(page, 'E-mail').click();
  await field(page, 'Email').fill('boris@example.com');
  await page.getByText('Forgot your password?').click();
  await recover(told, 'boris@example.com');
  await whenUserIs(page, 'Boris');
  await onMarket(page);
});

visit('a provider signs somebody in who then chooses a nickname', async ({page}) => {
  await whenStarted(page);
  await openScreen(page, 'AuthScreen');
  // Listens before the tap, since the window may open before the click has returned.
  const opened = page.waitForEvent('popup');
  await button(page, 'Sign in with Google').click();
  const provider = await opened;
  // Any other window can send links, too.
  await page.evaluate(() => window.postMessage('quorvin://oauth/?error=other', '*'));
  // The sign-in must go on as if nothing had happened: the message above came from the page itself
  // and not from the provider's window, so its error does not count.
  await provider.getByText('Somebody new').first().click();
  await field(page, 'Nickname').fill('Grace');
  await button(page, 'Forward').click();
  await whenUserIs(page, 'Grace');
  await onMarket(page);
});

visit('an account is deleted after ten seconds, and restored', async told => {
  const {page} = told;
  await signIn(page, 'boris@example.com');
  await whenUserIs(page, 'Boris');
  await openScreen(page, 'AccountDeleteScreen');
  await button(page, 'Delete account').click();
  // The countdown starts at 10, so cancelling at 8 shows that it was running. The next attempt has
  // to start at 10 again instead of going on from 8.
  await page.getByText('CANCEL (8)').click();
  // A button takes no second press at once.
  await passTime(page, 600);
  await button(page, 'Delete account').click();
  await page.getByText('CANCEL (10)').waitFor();
  // Ten seconds for the countdown and half a second to spare.
  await page.clock.runFor(10_500);
  await whenUserIs(page, '');
  await signIn(page, 'boris@example.com');
  // Signing in to the deleted account brings up an offer to restore it. It is declined first, to
  // show that the form beneath can still ask for a code.
  await button(page, 'Cancel').click();
  // The server has no other code for such an account.
  await page.getByText('Forgot your password?').click();
  await page.getByLabel('Digit of the code 1').waitFor();
  await passTime(page, 500);
  await goBack(page);
  await button(page, 'Sign in').click();
  await button(page, 'Restore profile').click();
  // Restoring leads through a mailed code and a new password, and then needs a sign-in with that
  // password.
  await recover(told, 'boris@example.com');
  await whenUserIs(page, 'Boris');
});
