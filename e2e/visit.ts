import {after, describe, test} from 'node:test';
import {availableParallelism} from 'node:os';
import type {Browser, BrowserContext, Page, Route} from 'playwright-core';
import {setNextAnswer, type NextAnswer} from '../server/routes/tests';
import {watchRequests} from './appStore';
import {openPhone, phone, type Phone} from './phone';
import {appUrl, openStage} from './stage';

/** Every visit begins at this time, for the app and the servers alike. */
const START = Date.parse('2026-06-15T10:00:00Z');

/** So many visits run side by side, each in a browser of its own, which takes more than one core now and then. */
const LANES = Number(process.env.E2E_LANES ?? Math.max(1, Math.round(availableParallelism() * 0.75)));

/**
 * `npm test` also runs on machines that others keep busy, where a finger may miss its moment. There a failed visit is
 * made once more when all others have ended, and its first failure is told; a fault of the app fails twice.
 */
const triesAgain = Boolean(process.env.E2E_SECOND_TRY);

/** More failures than this are no bad luck. */
const MOST_TRIED_AGAIN = 10;

/** So long a visit may take, in milliseconds. */
const LIMIT = 180_000;

/** It bundles the app anew whenever somebody has saved a file, which takes its time. */
const isPreview = Boolean(process.env.E2E_PREVIEW);

export type Visit = {
  page: Page;
  browser: Browser;
  /** Another phone on which the app runs, with the same servers. */
  openOtherPhone: (device?: Phone) => Promise<Page>;
  /** What the next request whose address contains `path` gets: a status, a body or a delay. */
  answerNext: (answer: NextAnswer) => Promise<unknown>;
  /** The same, but the answer waits until the returned function lets it go. */
  holdNext: (answer: NextAnswer) => () => void;
  /**
   * From now on the server does what it is asked for at these addresses, and the phone never hears of that. Gives the
   * way back to a good line, which begins after the first lost answer.
   */
  loseAnswers: (address: string, method: string) => Promise<() => Promise<void>>;
  /** Sets the servers' clock ahead, in milliseconds: they refuse a phone for which minutes more have passed. */
  moveServers: (time: number) => void;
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
  const {browser, world, serverUrl, postsUrl, close} = await stage.openBrowser(now);

  const answerNext: Visit['answerNext'] = async answer => setNextAnswer(world, answer);

  const holdNext: Visit['holdNext'] = answer => {
    let letGo = () => {};
    const held = new Promise<void>(go => (letGo = go));
    setNextAnswer(world, {...answer, held});
    return letGo;
  };

  const moveServers: Visit['moveServers'] = time => {
    begun -= time;
  };

  const mailedCode: Visit['mailedCode'] = async (purpose, email) => {
    const answer = await fetch(`${serverUrl}test/code/?${new URLSearchParams({purpose, email})}`);
    return ((await answer.json()) as {code: string}).code;
  };

  const answerLoser =
    (page: Page): Visit['loseAnswers'] =>
    async (address, method) => {
      let tell: () => void;
      const hasLost = new Promise<void>(told => (tell = told));
      const lose = async (route: Route) => {
        const request = route.request();
        if (request.method() !== method) return route.continue();
        // Only the browser knows the way from the app's addresses to the servers of this visit.
        const url = request.url().replace('http://localhost:4100/', serverUrl);
        await route.fetch({url: url.replace('http://localhost:4101/', postsUrl)});
        await route.abort();
        tell();
      };
      await page.route(address, lose);
      return async () => {
        await hasLost;
        await page.unroute(address, lose);
      };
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
    let limit: ReturnType<typeof setTimeout> | undefined;
    const timeUp = new Promise<never>((_, fail) => {
      limit = setTimeout(() => fail(new Error(`The visit hangs after ${LIMIT / 1000} seconds.`)), LIMIT);
    });
    const visitApp = async () => {
      const page = await openApp(device);
      const loseAnswers = answerLoser(page);
      const told = {answerNext, holdNext, loseAnswers, moveServers, mailedCode};
      await steps({page, browser, openOtherPhone: openApp, ...told});
    };
    try {
      await Promise.race([visitApp(), timeUp]);
      if (errors.length) throw errors[0];
    } catch (error) {
      const path = `e2e/output/${name.replace(/\W+/g, '-')}.png`;
      // A page that is gone, or too busy for its picture, must not hide what went wrong.
      await contexts[0]
        ?.pages()[0]
        ?.screenshot({path})
        .catch(() => {});
      throw error;
    } finally {
      clearTimeout(limit);
      await Promise.all(contexts.map(context => context.close()));
    }
  }
  return {run, close, isAlive: () => browser.isConnected()};
}

/** Runs all visits that have been told, several side by side. */
export async function runVisits() {
  const stage = await openStage();
  const lanes: Awaited<ReturnType<typeof openLane>>[] = [];
  const free: typeof lanes = [];
  const failed: {told: (typeof visits)[number]; error: unknown}[] = [];

  async function make(told: (typeof visits)[number]) {
    let lane = free.pop();
    if (!lane) lanes.push((lane = await openLane(stage)));
    await lane.run(told).finally(() => lane.isAlive() && free.push(lane));
  }

  describe('visits', {concurrency: LANES}, () => {
    for (const told of visits) {
      test(told.name, async context => {
        await make(told).catch(error => {
          if (!triesAgain) throw error;
          failed.push({told, error});
          context.skip('failed, and is made once more at the end');
        });
      });
    }
  });
  if (triesAgain) {
    test('no visit fails twice', async context => {
      for (const {told, error} of failed) {
        await context.test(told.name, async again => {
          if (failed.length > MOST_TRIED_AGAIN) throw error;
          again.diagnostic(`Made once more after: ${(error as Error).stack}`);
          await make(told);
        });
      }
    });
  }
  after(async () => {
    await Promise.all(lanes.map(({close}) => close()));
    stage.close();
  });
}
