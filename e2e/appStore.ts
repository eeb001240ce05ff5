import type {Page} from 'playwright-core';

/** The app's store, found in the drawn page: tests reach what no finger can, such as a screen that a push opens. */
const inPage = `(() => {
  const root = document.getElementById('root');
  const key = root && Object.keys(root).find(name => name.startsWith('__reactContainer'));
  const find = fiber => {
    for (let at = fiber; at; at = at.sibling) {
      const store = at.memoizedProps?.store;
      const found = store?.dispatch ? store : find(at.child);
      if (found) return found;
    }
  };
  return key && find(root[key]);
})()`;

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
