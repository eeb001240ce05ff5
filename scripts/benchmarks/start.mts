/**
 * How long a later launch takes until the first coin stands on the screen, beside an empty app and the floor: an app of
 * nothing but the libraries that ours needs. Medians of alternating runs of the release builds, on this machine and with
 * its processor slowed four times. START_KEEP_BUILD=1 measures the last builds again.
 */
import {spawnSync} from 'node:child_process';
import {mkdirSync, readFileSync, writeFileSync} from 'node:fs';
import {chromium} from 'playwright-core';
import {findChromium} from '../../e2e/chromium';
import {openPhone, phone, type Phone} from '../../e2e/phone';
import {appUrl} from '../../e2e/stage';
import {buildWeb, serveWeb} from '../../e2e/webBuild';
import {createServers} from '../../server/createServers';

const FOLDER = 'dist/start';
const RUNS = Number(process.env.START_RUNS ?? 11);
const SLOWDOWNS = [1, 4];
/** Slower than this, the app has grown heavier than its libraries explain. */
const LIMIT = 1.5;

/** An app that is a single file of ours, in the page of the real one. */
function buildSmall(name: string) {
  const folder = `${FOLDER}/${name}`;
  mkdirSync(folder, {recursive: true});
  const entry = `scripts/benchmarks/starts/${name}.tsx`;
  const output = ['--bundle-output', `${folder}/index.js`, '--assets-dest', folder];
  const {status} = spawnSync(
    'npx',
    ['expo', 'export:embed', '--platform', 'web', '--dev', 'false', '--entry-file', entry, ...output],
    {env: {...process.env, CI: '1', EXPO_NO_TELEMETRY: '1'}, stdio: ['ignore', 'ignore', 'inherit']},
  );
  if (status !== 0) throw new Error(`The build of ${entry} failed.`);
  const page = readFileSync('public/index.html', 'utf8');
  writeFileSync(
    `${folder}/index.html`,
    page.replace('</body>', '<script src="/index.js" defer></script></body>'),
  );
}

if (!process.env.START_KEEP_BUILD) {
  buildWeb(`${FOLDER}/app`, {});
  buildSmall('floor');
  buildSmall('empty');
}

const servers = createServers({port: 0, selvarPort: 0});
const {main, selvar} = await servers.start();
const [app, floor, empty] = await Promise.all(
  ['app', 'floor', 'empty'].map(name => serveWeb(`${FOLDER}/${name}`)),
);
const places = {4100: main, 4101: selvar, 8081: app.url};
const rules = Object.entries(places).map(
  ([port, url]) => `MAP localhost:${port} 127.0.0.1:${new URL(url).port}`,
);
const browser = await chromium.launch({
  executablePath: findChromium(),
  args: [`--host-resolver-rules=${rules.join()}`],
});

/** What a phone keeps of the app's first run. */
async function keptPhone(): Promise<Phone> {
  const context = await openPhone(browser, phone);
  const page = await context.newPage();
  await page.goto(appUrl);
  await page.getByText('Bitcoin', {exact: true}).first().waitFor();
  await page.waitForTimeout(2000);
  const storageState = await context.storageState({indexedDB: true});
  await context.close();
  return {...phone, record: undefined, storageState};
}

/** The milliseconds from the launch to the frame that shows the first coin, with nothing over it. */
async function launch(url: string, device: Phone, slowdown: number) {
  const context = await openPhone(browser, device);
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', {rate: slowdown});
  await page.addInitScript(`requestAnimationFrame(function look() {
    const texts = document.evaluate('//*[text()="Bitcoin"]', document, null, 7, null);
    for (let index = 0; index < texts.snapshotLength; index++) {
      const text = texts.snapshotItem(index);
      const {x, y, width, height} = text.getBoundingClientRect();
      if (width && document.elementFromPoint(x + width / 2, y + height / 2) === text) {
        window.firstCoin = performance.now();
        return;
      }
    }
    requestAnimationFrame(look);
  })`);
  await page.goto(url);
  const shown = await page.waitForFunction('window.firstCoin', undefined, {timeout: 60_000});
  const time = Number(await shown.jsonValue());
  await context.close();
  return time;
}

const median = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1];

try {
  const launches = {
    'An empty app': [empty.url, phone],
    'The floor': [floor.url, phone],
    'The app': [appUrl, await keptPhone()],
  } as const;
  for (const slowdown of SLOWDOWNS) {
    const times = Object.entries(launches).map(([name, [url, device]]) => ({
      name,
      url,
      device,
      taken: [] as number[],
    }));
    for (let run = 0; run < RUNS; run++) {
      for (const {url, device, taken} of times) taken.push(await launch(url, device, slowdown));
    }
    const [, floorTime, appTime] = times.map(({taken}) => median(taken));
    console.log(slowdown === 1 ? 'Until the first coin:' : `With the processor slowed ${slowdown} times:`);
    for (const {name, taken} of times) console.log(`  ${name}: ${median(taken).toFixed(0)} ms`);
    console.log(`  ${(appTime / floorTime).toFixed(2)} times the floor (at most ${LIMIT})`);
  }
} finally {
  await browser.close();
  await servers.stop();
  [app, floor, empty].forEach(({stop}) => stop());
}
