import type {BrowserContextOptions, CDPSession} from 'playwright-core';

/** The saved state of somebody who has agreed already and opens the app on the market. */
const saved = {
  agreed: true,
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
export const phoneWith = (fields: object, locale?: string): BrowserContextOptions => {
  const localStorage = [{name: 'quorvin/persist:root', value: savedRecord(fields, locale)}];
  return {
    viewport: {width: 390, height: 844},
    deviceScaleFactor: 2,
    hasTouch: true,
    locale: 'en-US',
    timezoneId: 'UTC',
    storageState: {cookies: [], origins: [{origin: 'http://localhost:8081', localStorage}]},
  };
};
export const phone = phoneWith({});

/** A phone whose user has chosen how the app looks. */
export const phoneLooking = (look: Partial<typeof saved.style_params>, locale?: string) =>
  phoneWith({style_params: {...saved.style_params, ...look}}, locale);

/** The narrowest phone with the largest font, for visits that depend on the width. */
export const smallPhone: BrowserContextOptions = {
  ...phoneLooking({font_size: 1.4}),
  viewport: {width: 360, height: 740},
};

/** Laid over a phone: the app has just been installed. */
export const newPhone: BrowserContextOptions = {storageState: undefined};

/** A finger's way over the screen. */
export async function drag(session: CDPSession, [x, y]: number[], [toX, toY]: number[], steps = 12) {
  const touch = (type: string, points: object[]) =>
    session.send('Input.dispatchTouchEvent', {type, touchPoints: points} as never);
  await touch('touchStart', [{x, y}]);
  for (let step = 1; step <= steps; step++) {
    await touch('touchMove', [{x: x + ((toX - x) * step) / steps, y: y + ((toY - y) * step) / steps}]);
  }
  await touch('touchEnd', []);
}
