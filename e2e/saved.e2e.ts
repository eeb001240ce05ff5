/*
 * Checks that the app's state outlives a reload: pins made right before it, and a session whose
 * saved state can be read only some time after the start. Changes go in by clicks or straight into
 * the store, then the page is reloaded and the result is read from the screen or the store. The
 * second visit depends on its order: sign-in and changes, lock, reload, release.
 */
import type {Page} from 'playwright-core';
import {dispatch, openScreen, passTime, signIn, stateOf, whenStarted} from './appStore';
import {becomes, until} from './until';
import {visit} from './visit';

const coin = (page: Page, name: string) => page.getByText(name, {exact: true}).first();
const top = async (page: Page, name: string) => (await coin(page, name).boundingBox())!.y;
async function pin(page: Page, name: string) {
  await page.getByLabel(`${name}: More actions`).first().click();
  await page.getByText('Pin coin').click();
}

visit('what was changed right before the page closes is there when it opens again', async ({page}) => {
  for (const name of ['Solana', 'Cardano']) {
    await coin(page, name).waitFor();
    await pin(page, name);
    // No time is passed between the pin and the reload, so a save put off to a later moment would
    // lose the pin.
    await page.reload();
    await coin(page, 'Bitcoin').waitFor();
    await until(async () => (await top(page, name)) < (await top(page, 'Bitcoin')));
  }
});

/** While the mark is set, the page's storage is that of a phone that nobody has unlocked since its start. */
const lockable = `{
  const isLocked = () => sessionStorage.getItem('locked');
  const {open} = IDBFactory.prototype;
  IDBFactory.prototype.open = function (...asked) {
    if (isLocked()) throw new Error('The storage is locked');
    return open.apply(this, asked);
  };
  if (isLocked()) localStorage.removeItem('quorvin/persist:root');
}`;

visit(
  'a saved state that comes only after the start opens no lock and signs nobody in anew',
  async ({page}) => {
    await signIn(page, 'ada');
    const bookmarks_list_payload = [5];
    // Taken before the account's bookmarks become [5]; the last check compares with it, so those
    // bookmarks may not end up with the guest.
    const guest = await stateOf(page, 'app.guest_bookmarks');
    await dispatch(page, {type: 'NEWS_BOOKMARKS_LIST_SUCCESS', bookmarks_list_payload} as {type: string});
    await dispatch(page, {type: 'PRO_SET_SECURITY', security_params: {pin_enabled: true}} as {type: string});
    await dispatch(page, {type: 'PRO_SET_PIN_ENTERED', correct_pin_entered: true} as {type: string});
    await passTime(page, 1000);

    await page.addInitScript(lockable);
    // The mark survives the reload, since session storage belongs to the tab, and the init script
    // finds it before the app's own code runs.
    await page.evaluate(() => sessionStorage.setItem('locked', 'yes'));
    await page.reload();
    await page.getByText('Forward').waitFor();
    await page.evaluate(() => sessionStorage.removeItem('locked'));
    // It comes with whatever happens next.
    await dispatch(page, {type: 'ONLINE'});
    await becomes(() => stateOf(page, 'user.auth_payload.nickname'), 'Ada');
    await whenStarted(page);
    await openScreen(page, 'Portfolio');
    await page.getByText('Enter password').waitFor();
    await becomes(() => stateOf(page, 'app.guest_bookmarks'), guest);
  },
);
