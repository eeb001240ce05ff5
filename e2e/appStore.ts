import {setTimeout as wait} from 'node:timers/promises';
import type {Page, Request, Response} from 'playwright-core';

/** What a drawn component of the page is given under this name: the outermost one that has it. */
export const given = (name: string) => `(() => {
  const root = document.getElementById('root');
  const key = root && Object.keys(root).find(name => name.startsWith('__reactContainer'));
  const find = fiber => {
    for (let at = fiber; at; at = at.sibling) {
      const found = at.memoizedProps?.${name} || find(at.child);
      if (found) return found;
    }
  };
  return key && find(root[key]);
})()`;

/** The app's store: tests reach what no finger can, such as a screen that a push opens. */
const inPage = given('store');

/** Waits until the app is drawn. */
export const whenDrawn = (page: Page) => page.waitForFunction(`Boolean(${inPage})`);

/** Waits until the start request has ended, though not for ever: some look at what is shown meanwhile. */
export const whenStarted = (page: Page) =>
  page
    .waitForFunction(
      `(({app, nav} = {}) => app?.init_response_data && !app.init_fetching && nav.current)(${inPage}?.getState())`,
      null,
      {timeout: 40_000},
    )
    .catch(() => {});

export const dispatch = (page: Page, action: {type: string}) =>
  page.evaluate(`void ${inPage}.dispatch(${JSON.stringify(action)})`);

/** What the store holds under a path such as "app.style_params". */
export const stateOf = (page: Page, path: string) => page.evaluate(`${inPage}.getState().${path}`);

/** Opens a route as a tapped notification does. */
export const openScreen = (page: Page, screen: string, params?: object) =>
  dispatch(page, {type: 'APP_GOTO_SCREEN', screen_data: {screen, params}} as {type: string});

/** Signs in one of the sample users, such as "ada", and waits for the start data of the account. */
export async function signIn(page: Page, name: string) {
  await whenStarted(page);
  const isRestart = (answer: Response) =>
    answer.url().includes('/start/') && answer.request().method() === 'GET';
  const restarted = page.waitForResponse(isRestart);
  const auth_data = {email: `${name}@example.com`, password: 'Password1'};
  await dispatch(page, {type: 'AUTH_REQUEST', auth_data} as {type: string});
  await restarted;
  await whenStarted(page);
}

/** What each watched page asks the servers for at the moment. */
const asked = new WeakMap<Page, Set<Request>>();

/** Keeps count of the page's requests, for `passTime`. */
export function watchRequests(page: Page) {
  const open = new Set<Request>();
  asked.set(page, open);
  page.on('request', request => /:410\d\//.test(request.url()) && open.add(request));
  page.on('requestfinished', request => open.delete(request));
  page.on('requestfailed', request => open.delete(request));
}

/** So long the app may take to come to rest, in milliseconds. */
const PATIENCE = 10_000;
const LOOK = 50;

/** Whether the store is the one of the last look. */
const standsStill = `(state => {
  const isSame = globalThis.seenState === state;
  globalThis.seenState = state;
  return isSame;
})(${inPage}?.getState())`;

/**
 * Lets this time pass for the app, in milliseconds: at once it does all that it would do meanwhile, and here the visit
 * goes on when the servers have answered and the store stands still. So a busy machine takes longer, and no visit fails.
 */
export async function passTime(page: Page, time: number) {
  await page.clock.runFor(time);
  const end = Date.now() + PATIENCE;
  for (let looks = 0; looks < 3 && Date.now() < end; await wait(LOOK)) {
    const isStill = !asked.get(page)?.size && (await page.evaluate(standsStill));
    looks = isStill ? looks + 1 : 0;
  }
}

/** The app lies behind others for this time, in milliseconds, and comes back to the front. */
export async function leaveFor(page: Page, time: number, moveServers: (time: number) => void) {
  const setLifeState = (app_state: string) =>
    dispatch(page, {type: 'APP_SET_BACKGROUND', app_state} as {type: string});
  await setLifeState('background');
  moveServers(time);
  await passTime(page, time);
  await setLifeState('active');
}

/** Until the splash has lifted, no finger reaches the app. */
export async function withinReach(page: Page) {
  await whenStarted(page);
  await passTime(page, 500);
}
