import {after, describe, test} from 'node:test';
import {availableParallelism} from 'node:os';
import type {Browser, BrowserContext, Page, Route} from 'playwright-core';
import {watchRequests} from './appStore';
import {openPhone, phone, type Phone} from './phone';
import {appUrl, openStage} from './stage';

/** Every visit begins at this time, for the app and the servers alike. */
const START = Date.parse('2026-06-15T10:00:00Z');

/** So many visits run side by side, each in a browser of its own, which takes more than one core now and then. */
const LANES = Number(process.env.E2E_LANES ?? Math.max(1, Math.round(availableParallelism() * 0.75)));

/**
 * CI runs on machines that others keep busy, where a finger may miss its moment. There a failed visit is made once more,
 * and its first failure is told; a fault of the app fails twice.
 */
const triesAgain = Boolean(process.env.CI);

/** It bundles the app anew whenever somebody has saved a file, which takes its time. */
const isPreview = Boolean(process.env.E2E_PREVIEW);

export type Visit = {
  page: Page;
  browser: Browser;
  /** Another phone on which the app runs, with the same servers. */
  openOtherPhone: (device?: Phone) => Promise<Page>;
  /** What the next request whose address contains `path` gets: a status, a body or a delay. */
  answerNext: (answer: {path: string; status?: number; body?: unknown; delay?: number}) => Promise<unknown>;
  /**
   * From now on the server does what it is asked for at these addresses, and the phone never hears of that. Gives the
   * way back to a good line.
   */
  loseAnswers: (address: string, method: string) => Promise<() => Promise<void>>;
  /** The code that was last mailed to an address. */
  mailedCode: (purpose: 'confirm-email' | 'confirm-code', email: string) => Promise<string>;
};
type Steps = (visit: Visit) => Promise<void>;

const visits: {name: string; steps: Steps; device: Phone}[] = [];

/**
 * One person's visit, with fresh server data, on a phone on which the app has run before: it opens on the market.
 * `newPhone` begins with the consent. An error that the page reports fails the visit.
 */
export const visit = (name: string, steps: Steps, device: Phone = {}) =>
  void visits.push({name, steps, device});

async function openLane(stage: Awaited<ReturnType<typeof openStage>>) {
  let begun = Date.now();
  const now = () => START + Date.now() - begun;
  const {browser, world, serverUrl, close} = await stage.openBrowser(now);

  const answerNext: Visit['answerNext'] = answer =>
    fetch(`${serverUrl}test/next/`, {
      method: 'POST',
      headers: {'Content-Type': 'application/json'},
      body: JSON.stringify(answer),
    });

  const mailedCode: Visit['mailedCode'] = async (purpose, email) => {
    const answer = await fetch(`${serverUrl}test/code/?${new URLSearchParams({purpose, email})}`);
    return ((await answer.json()) as {code: string}).code;
  };

  async function run({name, steps, device}: (typeof visits)[number]) {
    world.reset();
    begun = Date.now();
    const errors: Error[] = [];
    const contexts: BrowserContext[] = [];
    const openApp = async (own: Phone = {}) => {
      const context = await openPhone(browser, {...phone, ...own});
      contexts.push(context);
      // The preview would start the page anew at each saved file.
      if (isPreview) await context.routeWebSocket(/./, () => {});
      const opened = await context.newPage();
      opened.setDefaultTimeout(30_000);
      watchRequests(opened);
      opened.on('pageerror', error => errors.push(error));
      await opened.clock.install({time: now()});
      await opened.goto(appUrl);
      return opened;
    };
    const page = await openApp(device);
    const loseAnswers: Visit['loseAnswers'] = async (address, method) => {
      const lose = async (route: Route) => {
        const request = route.request();
        if (request.method() !== method) return route.continue();
        // Only the browser knows the way from the app's address to the server of this visit.
        await route.fetch({url: request.url().replace('http://localhost:4100/', serverUrl)});
        await route.abort();
      };
      await page.route(address, lose);
      return () => page.unroute(address, lose);
    };
    try {
      await steps({page, browser, openOtherPhone: openApp, answerNext, loseAnswers, mailedCode});
      if (errors.length) throw errors[0];
    } catch (error) {
      await page.screenshot({path: `e2e/output/${name.replace(/\W+/g, '-')}.png`});
      throw error;
    } finally {
      await Promise.all(contexts.map(context => context.close()));
    }
  }
  return {run, close};
}

/** Runs all visits that have been told, several side by side. */
export async function runVisits() {
  const stage = await openStage();
  const lanes: Awaited<ReturnType<typeof openLane>>[] = [];
  const free: typeof lanes = [];

  describe('visits', {concurrency: LANES}, () => {
    for (const told of visits) {
      test(told.name, {timeout: 180_000}, async context => {
        let lane = free.pop();
        if (!lane) lanes.push((lane = await openLane(stage)));
        const {run} = lane;
        const runAgain = (error: unknown) => {
          if (!triesAgain) throw error;
          context.diagnostic(`Made once more after: ${error}`);
          return run(told);
        };
        await run(told)
          .catch(runAgain)
          .finally(() => free.push(lane));
      });
    }
  });
  after(async () => {
    await Promise.all(lanes.map(({close}) => close()));
    stage.close();
  });
}
