import {after, before, test} from 'node:test';
import {chromium, type Browser, type BrowserContextOptions, type Page} from 'playwright-core';
import {createServers} from '../server/createServers';
import {findChromium} from './chromium';
import {buildWeb, serveWeb} from './webBuild';

/** Every visit begins at this time, for the app and the servers alike. */
const START = Date.parse('2026-06-15T10:00:00Z');

const PORTS = {main: 4200, selvar: 4201, app: 4202};
const BUILD = 'dist/e2e';
export const appUrl = `http://localhost:${PORTS.app}/`;

let browser: Browser;
let stopServing = () => {};
let begun = Date.now();
const now = () => START + Date.now() - begun;
const servers = createServers({port: PORTS.main, selvarPort: PORTS.selvar, clock: now});

before(async () => {
  if (!process.env.E2E_KEEP_BUILD) {
    buildWeb(BUILD, {
      EXPO_PUBLIC_BUNDLE_ID: 'com.quorvin.test',
      EXPO_PUBLIC_API_URL: `http://localhost:${PORTS.main}/`,
      EXPO_PUBLIC_SELVAR_API_URL: `http://localhost:${PORTS.selvar}/`,
      EXPO_PUBLIC_ADDRESS_LOOKUP_URL: `http://localhost:${PORTS.main}/address/`,
    });
  }
  stopServing = await serveWeb(BUILD, PORTS.app);
  await servers.start();
  browser = await chromium.launch({executablePath: findChromium()});
});

after(async () => {
  await browser?.close();
  await servers.stop();
  stopServing();
});

export type Visit = {
  page: Page;
  browser: Browser;
  /** What the next request whose address contains `path` gets: a status, a body or a delay. */
  answerNext: (answer: {path: string; status?: number; body?: unknown; delay?: number}) => Promise<unknown>;
};

const phone: BrowserContextOptions = {
  viewport: {width: 390, height: 844},
  deviceScaleFactor: 2,
  hasTouch: true,
  locale: 'en-US',
  timezoneId: 'UTC',
};

/** One person's visit with a fresh phone and fresh server data. An error that the page reports fails it. */
export function visit(
  name: string,
  steps: (visit: Visit) => Promise<void>,
  device: BrowserContextOptions = {},
) {
  test(name, {timeout: 60_000}, async () => {
    servers.world.reset();
    begun = Date.now();
    const context = await browser.newContext({...phone, ...device});
    const page = await context.newPage();
    page.setDefaultTimeout(10_000);
    const errors: Error[] = [];
    page.on('pageerror', error => errors.push(error));
    await page.clock.install({time: now()});
    await page.goto(appUrl);
    try {
      await steps({
        page,
        browser,
        answerNext: answer =>
          fetch(`http://localhost:${PORTS.main}/test/next/`, {
            method: 'POST',
            headers: {'Content-Type': 'application/json'},
            body: JSON.stringify(answer),
          }),
      });
      if (errors.length) throw errors[0];
    } catch (error) {
      await page.screenshot({path: `e2e/output/${name.replace(/\W+/g, '-')}.png`});
      throw error;
    } finally {
      await context.close();
    }
  });
}
