/**
 * How long the app works on the start answer and on pages of a news list: on this machine, and with its processor slowed
 * four times. One frame has 16 ms.
 */
import {chromium} from 'playwright-core';
import {browserBundle} from '../../e2e/browserBundle';
import {findChromium} from '../../e2e/chromium';
import {appUrl} from '../../e2e/stage';
import {createServers} from '../../server/createServers';
import {injectRequestProtection} from '../../src/client/signature';
import {settings} from '../../src/settings';

const SLOWDOWNS = [1, 4];
const COINS = 300;
const ARTICLES = 200;
const PAGES = 50;

/**
 * Port 0 lets the system choose free ports, so the address to ask is known only from what `start`
 * returns.
 */
const servers = createServers({port: 0, selvarPort: 0});
const {main} = await servers.start();

async function ask<T>(path: string): Promise<T> {
  const url = `/m-api/v6/en/${path}`;
  const headers = {'X-Auth-Token': settings.apiKey, 'x-version': settings.versionHeader};
  // The signature is made from the same path and headers that are then sent, and is added
  // afterwards as a header of its own. A header changed in between would no longer be the one that
  // was signed.
  const signature = injectRequestProtection({method: 'GET', url, headers});
  const answer = await fetch(new URL(url, main), {headers: {...headers, 'X-Private-Key': signature}});
  if (!answer.ok) throw new Error(`${url}: ${answer.status}`);
  return answer.json() as Promise<T>;
}

/**
 * Goes round the items and numbers the copies anew: three items with a count of 5 from 10 give
 * items 0, 1, 2, 0, 1 with the ids 10 to 14. An empty list would give objects with nothing but an
 * id.
 */
const copies = <T extends {id: number}>(items: T[], count: number, from = 0) =>
  Array.from({length: count}, (_, index) => ({...items[index % items.length], id: from + index}));

type Item = {id: number};
const start = await ask<{ticker: {items: Item[]}; articlesLast24Hours: object}>('start/');
start.ticker.items = copies(start.ticker.items, COINS);
start.articlesLast24Hours = {all: {rubricId: -1, articles: Array.from({length: ARTICLES}, (_, id) => id)}};
const all = await ask<object[]>('articles/rubrics/all/');
const {items} = await ask<{items: Item[]}>('articles/rubrics/-1/?page=1');
/**
 * No id occurs on two pages: with 20 items each, page 3 starts at 2 * 20 = 40 and ends at 59.
 */
const pages = Array.from({length: PAGES}, (_, index) => ({
  items: copies(items, items.length, index * items.length),
  page: index + 1,
  more: true,
  total: PAGES * items.length,
}));

const browser = await chromium.launch({executablePath: findChromium()});
try {
  const page = await browser.newPage();
  page.on('pageerror', error => console.error(error));
  // Whatever the page requests is answered with an empty document, so `appUrl` opens without a
  // server for the app and none of its scripts disturb the times.
  await page.route('**', route => route.fulfill({contentType: 'text/html', body: '<!doctype html><body>'}));
  await page.goto(appUrl);
  await page.addScriptTag({content: await browserBundle('scripts/benchmarks/answers.page.ts', 'answers')});
  const session = await page.context().newCDPSession(page);
  const ms = (time: number) => `${time.toFixed(1)} ms`;
  for (const rate of SLOWDOWNS) {
    // The rate holds until it is set again, so it comes before the measuring in each round.
    await session.send('Emulation.setCPUThrottlingRate', {rate});
    const times = await page.evaluate(
      async ([start, all, pages]) => {
        const {answers} = window as unknown as {answers: typeof import('./answers.page')};
        return {start: await answers.startTime(start), ...(await answers.pageTimes(all, pages))};
      },
      [JSON.stringify(start), JSON.stringify(all), pages.map(each => JSON.stringify(each))] as const,
    );
    console.log(rate === 1 ? 'On this machine:' : `With the processor slowed ${rate} times:`);
    console.log(
      `  a start answer with ${COINS} coins and ${ARTICLES} articles is applied in ${ms(times.start)},`,
    );
    console.log(
      `  page 2 of a news list is joined in ${ms(times.second)}, page ${PAGES} in ${ms(times.last)}.`,
    );
  }
} finally {
  await browser.close();
  await servers.stop();
}
