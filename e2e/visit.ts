import {after, before, test} from 'node:test';
import type {Browser, BrowserContextOptions, Page} from 'playwright-core';
import {phone} from './phone';
import {appUrl, openStage, serverUrl} from './stage';

/** Every visit begins at this time, for the app and the servers alike. */
const START = Date.parse('2026-06-15T10:00:00Z');

let begun = Date.now();
const now = () => START + Date.now() - begun;
let stage: Awaited<ReturnType<typeof openStage>>;

before(async () => {
  stage = await openStage(now);
});
after(() => stage?.close());

export type Visit = {
  page: Page;
  browser: Browser;
  /** What the next request whose address contains `path` gets: a status, a body or a delay. */
  answerNext: (answer: {path: string; status?: number; body?: unknown; delay?: number}) => Promise<unknown>;
};

const answerNext: Visit['answerNext'] = answer =>
  fetch(`${serverUrl}test/next/`, {
    method: 'POST',
    headers: {'Content-Type': 'application/json'},
    body: JSON.stringify(answer),
  });

/** One person's visit with a fresh phone and fresh server data. An error that the page reports fails it. */
export function visit(
  name: string,
  steps: (visit: Visit) => Promise<void>,
  device: BrowserContextOptions = {},
) {
  test(name, {timeout: 60_000}, async () => {
    const {browser, world} = stage;
    world.reset();
    begun = Date.now();
    const context = await browser.newContext({...phone, ...device});
    const page = await context.newPage();
    page.setDefaultTimeout(10_000);
    const errors: Error[] = [];
    page.on('pageerror', error => errors.push(error));
    await page.clock.install({time: now()});
    await page.goto(appUrl);
    try {
      await steps({page, browser, answerNext});
      if (errors.length) throw errors[0];
    } catch (error) {
      await page.screenshot({path: `e2e/output/${name.replace(/\W+/g, '-')}.png`});
      throw error;
    } finally {
      await context.close();
    }
  });
}
