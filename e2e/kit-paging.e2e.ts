/*
 * Swipes through the gallery's pages with tabs and checks which page is shown at the end.
 * openPages loads them and hands out the tools: a finger's session, a height at which to swipe,
 * and settled, which waits until report, strip and selected tab agree. The visits differ in what
 * moves the page, such as a finger, the mouse, a tab or the app itself, and in what may keep a
 * swipe for itself. The last one leaves the pages and looks at the header and the switch.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {passTime} from './appStore';
import {drag, flick} from './phone';
import {appUrl} from './stage';
import {becomes, until} from './until';
import {visit} from './visit';

/** Opens the gallery's pages with tabs, and gives what swipes on them and what tells where they stand. */
async function openPages(page: Page, look = '') {
  // The look is appended to the fragment: ",AR" gives the pages in Arabic.
  await page.goto(`${appUrl}?gallery#paging${look}`);
  await page.getByText('Latest · 1', {exact: true}).waitFor({timeout: 30_000});
  // Touches are sent through the browser's own protocol, so they reach the page as a real finger's
  // would.
  const session = await page.context().newCDPSession(page);
  // Just above what stands below the pages: there every page has only rows.
  const rows = (await page.getByRole('button', {name: 'Page 9'}).boundingBox())!.y - 40;
  const tabs = page.getByRole('tablist').first().getByRole('tab');
  return {
    session,
    rows,
    openTab: (name: string) => tabs.filter({hasText: name}).click(),
    /** To the left where the way is negative. */
    swipe: (way: number, {y = rows} = {}) => drag(session, [195 - way / 2, y], [195 + way / 2, y]),
    /** The page is reported, marked in the strip, and the only one within reach. */
    async settled(name: string, index: number) {
      await page.getByText(`Page ${index}`, {exact: true}).first().waitFor();
      const tab = tabs.and(page.getByRole('tab', {selected: true}));
      await becomes(() => tab.textContent(), name);
      // The strip scrolls on for a moment.
      await until(async () => {
        const {x, width} = (await tab.boundingBox())!;
        // The whole tab has to be in sight on a screen 390 wide.
        return x >= 0 && x + width <= 390;
      });
    },
  };
}

visit('pages turn by finger, one at a time, and the strip of tabs follows', async ({page}) => {
  const {rows, swipe, settled, openTab} = await openPages(page);
  // The way is laid evenly about the middle, 195: for -250 the finger goes from 320 to 70.
  await swipe(-250);
  await settled('For you', 2);
  await swipe(-250);
  await settled('Bitcoin', 3);
  // A short flick is enough.
  await flick(page, [240, rows], [150, rows]);
  await settled('Altcoins', 4);
  await swipe(250);
  await settled('Bitcoin', 3);
  // From page 3 to page 7 at once: a tab isn't bound to the neighbours as a swipe is.
  await openTab('Regulation and taxes');
  await settled('Regulation and taxes', 7);
  await page.getByText('Regulation and taxes · 1', {exact: true}).waitFor();
});

visit('a finger that rests before it leaves turns no page by a short way', async ({page}) => {
  const {session, rows, settled, swipe} = await openPages(page);
  const touch = (type: string, touchPoints: object[]) =>
    session.send('Input.dispatchTouchEvent', {type, touchPoints} as never);
  await swipe(-250);
  await settled('For you', 2);
  await touch('touchStart', [{x: 320, y: rows}]);
  // The finger goes 120 to the left, from 320 to 200, less than half of the screen.
  for (let x = 310; x >= 200; x -= 10) await touch('touchMove', [{x, y: rows}]);
  // The rest takes the speed out of the movement. Without it the same way could pass for a flick
  // and turn the page.
  await passTime(page, 300);
  await touch('touchEnd', []);
  // Page 2 is the one already shown, so settled could succeed before a wrong turn becomes visible.
  // This gives such a turn time to happen.
  await passTime(page, 500);
  await settled('For you', 2);
});

visit('in Arabic the next page comes from the left', async ({page}) => {
  const {swipe, settled, openTab} = await openPages(page, ',AR');
  await swipe(250);
  await settled('For you', 2);
  await swipe(-250);
  await settled('Latest', 1);
  await openTab('Regulation and taxes');
  // Swiped to the right, page 7 gives way to page 8, as the order is mirrored.
  await swipe(250);
  await settled('NFT', 8);
});

visit('the mouse turns pages without pressing what it began on', async ({page}) => {
  const {rows, settled} = await openPages(page);
  await page.mouse.move(320, rows);
  await page.mouse.down();
  // Steps make it a movement with points in between, not a single jump.
  await page.mouse.move(80, rows, {steps: 8});
  await page.mouse.up();
  await settled('For you', 2);
  // A row that took the press would show this mark.
  assert.equal(await page.getByText('✓').count(), 0);
});

visit('a page that the app asks for in the middle of a swipe is shown', async ({page}) => {
  const {session, rows, settled} = await openPages(page);
  // Without an x the list of points is empty, which is how the end of a touch is sent.
  const touch = (type: string, x?: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: x === undefined ? [] : [{x, y: rows}],
    } as never);
  await touch('touchStart', 320);
  for (const x of [280, 240, 200]) await touch('touchMove', x);
  // The event goes to the button directly. A real press would need another pointer while the
  // finger is still down.
  await page.getByRole('button', {name: 'Page 9'}).dispatchEvent('click');
  // The finger moves on after the request, and neither this nor its release may bring the old page
  // back.
  await touch('touchMove', 120);
  await touch('touchEnd');
  await settled('Rubric 9', 9);
  await page.getByText('Rubric 9 · 1', {exact: true}).waitFor();
});

visit('a carousel and a chart inside a page keep their swipes', async ({page}) => {
  const {swipe, settled, openTab} = await openPages(page);
  await openTab('For you');
  await settled('For you', 2);
  // The middle of the element, found by its label or its text, so that a swipe at this height
  // surely begins on it.
  const heightOf = async (name: string) => {
    const {y, height} = (await page.getByLabel(name).or(page.getByText(name)).first().boundingBox())!;
    return y + height / 2;
  };
  const card = {y: await heightOf('Card One')};
  await swipe(-300, card);
  await page.getByText('Shown Two').waitFor();
  await swipe(300, card);
  await page.getByText('Shown One').first().waitFor();
  // Back beyond the first card: the carousel goes round to the fourth, and the page must not take
  // the swipe instead.
  await swipe(300, card);
  await page.getByText('Shown Four').waitFor();
  await swipe(-200, {y: await heightOf('Chart')});
  await passTime(page, 500);
  // None of the swipes on the cards or the chart may have turned the page.
  await settled('For you', 2);
});

visit('the header shows the avatar of whoever signs in, and boxes answer the keyboard', async ({page}) => {
  await page.goto(`${appUrl}?gallery#controls`);
  const signIn = page.getByRole('button', {name: 'Sign in'});
  await signIn.waitFor({timeout: 30_000});
  const avatar = page.getByRole('button', {name: 'My profile'});
  assert.equal(await avatar.count(), 0);
  await signIn.click();
  await avatar.waitFor();
  const control = page.getByRole('switch', {name: 'Switch'});
  for (const key of ['Space', 'Enter']) {
    // The state before is kept because the switch may start either way; what counts is that each
    // key changes it.
    const before = await control.getAttribute('aria-checked');
    await control.press(key);
    await page.waitForFunction(
      state => document.querySelector('[role=switch]')?.getAttribute('aria-checked') !== state,
      before,
    );
  }
});
