import type {Browser, BrowserContextOptions, CDPSession, Locator, Page} from 'playwright-core';
import type {TooltipName} from '#/constants/tooltips';
import {atRest} from './until';

/** Without any of these the hint would lie over the first screens of a visit. */
const hints: Record<TooltipName, true> = {
  NewsSrcTooltip: true,
  NewsSliderTooltip: true,
  NewsReactionTooltip: true,
  MCAlertsTooltip: true,
  MCFilterTooltip: true,
  CoinActionsTooltip: true,
  FolioCreateTooltip: true,
  FolioAddCoinTooltip: true,
  FolioCoinActionsTooltip: true,
  FolioCoinDragTooltip: true,
  LangChangeTooltip: true,
  LayoutSettingsTooltip: true,
};

/** What a browser pretends to be, and what the app has saved on it. */
export type Phone = BrowserContextOptions & {record?: string};

/** The saved state of somebody who has agreed already, knows the hints and opens the app on the market. */
const saved = {
  agreed: true,
  seen_tooltips: Object.keys(hints),
  folio_patch_note_seen: true,
  style_params: {
    is_large_cards: false,
    is_detailed_mkap: true,
    is_detailed_folio: true,
    dark_theme: false,
    system_theme: false,
    main_screen: 'Coins',
    font_size: 1,
  },
};

/** What the app has saved of its state; fields of the `app` slice can be laid over it. */
export const savedRecord = (fields: object = {}, locale = 'EN') =>
  JSON.stringify({app: JSON.stringify({...saved, ...fields}), lang: JSON.stringify({locale})});

/** A phone on which the app has run before. */
export const phoneWith = (fields: object, locale?: string): Phone => ({
  viewport: {width: 390, height: 844},
  deviceScaleFactor: 2,
  hasTouch: true,
  locale: 'en-US',
  timezoneId: 'UTC',
  record: savedRecord(fields, locale),
});
export const phone = phoneWith({});

/** A phone whose user has chosen how the app looks. */
export const phoneLooking = (look: Partial<typeof saved.style_params>, locale?: string) =>
  phoneWith({style_params: {...saved.style_params, ...look}}, locale);

/** The narrowest phone with the largest font, for visits that depend on the width. */
export const smallPhone: Phone = {
  ...phoneLooking({font_size: 1.4}),
  viewport: {width: 360, height: 740},
};

/** Laid over a phone: the app has just been installed. */
export const newPhone: Phone = {record: undefined};

/**
 * A phone of its own in this browser. The app's page itself stores the record, before its first start: a storage state
 * is written by a page that closes at once, and a large one is sometimes lost with it.
 */
export async function openPhone(browser: Browser, {record, ...options}: Phone) {
  const context = await browser.newContext(options);
  const store = (text: string) => {
    if (location.origin !== 'http://localhost:8081' || localStorage.getItem('hasRecord')) return;
    localStorage.setItem('hasRecord', 'yes');
    localStorage.setItem('quorvin/persist:root', text);
  };
  if (record) await context.addInitScript(store, record);
  forgive(context, ['waitForEvent']);
  context.on('page', page => forgive(page, ['waitForEvent', 'waitForRequest', 'waitForResponse']));
  return context;
}

/** A visit that fails leaves behind what it still waited for. That is no failure of its own, also not later. */
function forgive<Name extends string>(
  place: Record<Name, (...asked: any[]) => Promise<unknown>>,
  names: Name[],
) {
  for (const name of names) {
    const wait = place[name].bind(place);
    place[name] = (...asked) => {
      const awaited = wait(...asked);
      awaited.catch(() => {});
      return awaited;
    };
  }
}

/**
 * Where something stands as soon as it can be pressed there: nothing lies over it, and its screen has slid in, by the
 * page's own time. Whatever presses by place, and not by Playwright's own clicks, begins with this.
 */
export async function standing(thing: Locator) {
  await thing.hover({trial: true});
  const place = await atRest(async () => {
    await thing.page().clock.runFor(50);
    return thing.boundingBox();
  });
  return place!;
}

/** Leaves the screen in front. While it slides in, a press on its button may miss. */
export async function goBack(page: Page) {
  const button = page.getByRole('button', {name: 'Back', exact: true}).last();
  await standing(button);
  await button.click();
}

/**
 * Takes hold of a row that can be dragged to another place, and tells where. Its list places the rows itself once it has
 * measured them, and lifts none before.
 */
export async function lift(page: Page, row: Locator, handle?: number) {
  const place = (style: string) =>
    row.locator(`xpath=ancestor::*[contains(@style, "scale(1") and contains(@style, "${style}")]`);
  await place('position: absolute').waitFor();
  const {x, y, height} = await standing(row);
  const held = [handle ?? x + 20, y + height / 2];
  await page.mouse.move(held[0], held[1]);
  await page.mouse.down();
  await place('scale(1.0').waitFor();
  return held;
}

/** Carries a lifted row up or down by this way and lets it go there. */
export async function carry(page: Page, [x, y]: number[], way: number) {
  const steps = 12;
  for (let step = 0; step <= steps; step++) {
    await page.mouse.move(x, y + (way * step) / steps);
    // The rows give way as time goes by.
    await page.clock.runFor(50);
  }
  await page.clock.runFor(300);
  await page.mouse.up();
}

/**
 * Turns the wheel by this way, again and again, until something has come: what still loads or slides in lets a turn pass.
 */
export async function scrollFor<T>(page: Page, way: number, awaited: Promise<T>) {
  let hasCome = false;
  const turn = async () => {
    await page.mouse.move(195, 500);
    for (; !hasCome; await page.waitForTimeout(50)) await page.mouse.wheel(0, way);
  };
  const [found] = await Promise.all([awaited.finally(() => (hasCome = true)), turn()]);
  return found;
}

/** Scrolls like a finger, in ten steps, and waits until the lists stand. */
export async function scroll(page: Page, way: number) {
  await page.mouse.move(195, 500);
  for (let step = 0; step < 10; step++) {
    await page.mouse.wheel(0, way / 10);
    await page.waitForTimeout(50);
  }
  await atRest(() =>
    page.evaluate(() =>
      [...document.querySelectorAll('div')].reduce((sum, {scrollTop}) => sum + scrollTop, 0),
    ),
  );
}

/** A finger's way over the screen. */
export async function drag(
  session: CDPSession,
  [x, y]: number[],
  [toX, toY]: number[],
  steps = 12,
  afterStep?: () => Promise<unknown>,
) {
  const touch = (type: string, points: object[]) =>
    session.send('Input.dispatchTouchEvent', {type, touchPoints: points} as never);
  await touch('touchStart', [{x, y}]);
  for (let step = 1; step <= steps; step++) {
    await touch('touchMove', [{x: x + ((toX - x) * step) / steps, y: y + ((toY - y) * step) / steps}]);
    await afterStep?.();
  }
  await touch('touchEnd', []);
}

/** Two quick taps on the same spot. The page's clock stands between them, so they are as quick on a busy machine. */
export async function tapTwice(page: Page, target: Locator) {
  const {x, y, width, height} = await standing(target);
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000);
  for (let tap = 0; tap < 2; tap++) {
    await page.mouse.click(x + width / 2, y + height / 2);
    await page.clock.runFor(100);
  }
  await page.clock.resume();
}

/** A quick drag. The page's clock waits for each step, so it is as quick on a busy machine as on a quiet one. */
export async function flick(page: Page, from: number[], to: number[]) {
  const session = await page.context().newCDPSession(page);
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000);
  await drag(session, from, to, 4, () => page.clock.runFor(10));
  await page.clock.resume();
}
