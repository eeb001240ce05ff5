/**
 * How long a later launch takes until the first coin stands on the screen, beside an empty app and the floor: an app of
 * nothing but the libraries that ours needs. Medians of alternating runs of the release builds, on this machine and with
 * its processor slowed four times. START_KEEP_BUILD=1 measures the last builds again.
 */
import {spawnSync} from 'node:child_process';
import {mkdirSync, readFileSync, writeFileSync} from 'node:fs';
import {setTimeout} from 'node:timers/promises';
import {savedRecord} from '../../e2e/phone';
import {appUrl} from '../../e2e/stage';
import {buildWeb, serveWeb} from '../../e2e/webBuild';
import {createServers} from '../../server/createServers';
import {openPlainBrowser} from './plainBrowser';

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

const servers = createServers({port: 0, selvarPort: 0, isBannerPollAnswered: true});
const {main, selvar} = await servers.start();
const [app, floor, empty] = await Promise.all(
  ['app', 'floor', 'empty'].map(name => serveWeb(`${FOLDER}/${name}`)),
);
const hosts = (url: string) =>
  Object.entries({4100: main, 4101: selvar, 8081: url}).map(
    ([port, place]) => `MAP localhost:${port} 127.0.0.1:${new URL(place).port}`,
  );

/** On the phone the app has run before. */
const prepare = `if (!localStorage.getItem('hasRecord')) {
  localStorage.setItem('hasRecord', 'yes');
  localStorage.setItem('quorvin/persist:root', ${JSON.stringify(savedRecord())});
}`;

/** Notes the time of the frame that shows the first coin, with nothing over it. */
const watch = `requestAnimationFrame(function look() {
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
})`;

/** Asking the page takes some of its time, so it is asked rarely; in milliseconds. */
const PAUSE = 1000;
const LONGEST = 60_000;

/** The milliseconds from the launch to the first coin. */
async function launch(browser: ReturnType<typeof openPlainBrowser>, slowdown: number) {
  const {call, close} = await browser.openPage();
  const screen = {width: 390, height: 844, deviceScaleFactor: 2, mobile: true};
  await call('Emulation.setDeviceMetricsOverride', screen);
  await call('Emulation.setCPUThrottlingRate', {rate: slowdown});
  await call('Page.enable');
  await call('Page.addScriptToEvaluateOnNewDocument', {source: `${prepare}${watch}`});
  await call('Page.navigate', {url: appUrl});
  let time: number | undefined;
  for (let waited = 0; !time; waited += PAUSE) {
    if (waited > LONGEST) throw new Error('No coin is shown.');
    await setTimeout(PAUSE);
    ({value: time} = (await call('Runtime.evaluate', {expression: 'window.firstCoin'})).result);
  }
  await close();
  return time;
}

const median = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1];

const apps = [
  {name: 'An empty app', ...empty},
  {name: 'The floor', ...floor},
  {name: 'The app', ...app},
].map(({name, url, stop}) => ({name, stop, browser: openPlainBrowser(hosts(url)), taken: [] as number[]}));
try {
  // Whatever a phone keeps of earlier runs.
  for (const {browser} of apps) for (let run = 0; run < 2; run++) await launch(browser, 1);
  for (const slowdown of SLOWDOWNS) {
    for (const each of apps) each.taken = [];
    for (let run = 0; run < RUNS; run++) {
      for (const {browser, taken} of apps) taken.push(await launch(browser, slowdown));
    }
    const [, floorTime, appTime] = apps.map(({taken}) => median(taken));
    console.log(slowdown === 1 ? 'Until the first coin:' : `With the processor slowed ${slowdown} times:`);
    for (const {name, taken} of apps) console.log(`  ${name}: ${median(taken).toFixed(0)} ms`);
    console.log(`  ${(appTime / floorTime).toFixed(2)} times the floor (at most ${LIMIT})`);
  }
} finally {
  await Promise.all(apps.map(({browser}) => browser.close()));
  await servers.stop();
  apps.forEach(({stop}) => stop());
}
