/**
 * Saves every screen in six looks side by side, one sheet for each screen, into e2e/output/screens:
 * `npm run screens`, or some of them: `npm run screens market news`. E2E_PREVIEW=8081 takes the running preview.
 */
import {mkdirSync} from 'node:fs';
import {dispatch, openScreen, whenDrawn, whenStarted} from '../../e2e/appStore';
import {openPhone, phoneLooking} from '../../e2e/phone';
import {acceptScripts, appUrl, openStage} from '../../e2e/stage';
import {screens, type ScreenShot} from './screens';

const OUTPUT = 'e2e/output/screens';
/** Until answers have come and animations have ended, in milliseconds. */
const SETTLING_TIME = 2500;

const looks = {
  light: phoneLooking({}),
  dark: phoneLooking({dark_theme: true}),
  German: phoneLooking({}, 'DE'),
  Arabic: phoneLooking({}, 'AR'),
  'small font': phoneLooking({font_size: 0.9}),
  'large font, narrow': {...phoneLooking({font_size: 1.4}), viewport: {width: 360, height: 740}},
};

/**
 * Taken from what openStage gives, so it follows any change there.
 */
type Lane = Awaited<ReturnType<Awaited<ReturnType<typeof openStage>>['openBrowser']>>;

/**
 * Takes one picture in a fresh browser context and returns it as a figure for the sheet. Each look
 * has a lane of its own, so looks can run at the same time.
 */
async function picture(
  lane: Lane,
  look: keyof typeof looks,
  {route, screen, state}: {route: string; screen: ScreenShot; state: string},
) {
  // The app opens on the market.
  const isFirst = route === 'Market';
  lane.world.reset();
  const test = (call: string, body: object) =>
    fetch(`${lane.serverUrl}test/${call}/`, {
      method: 'POST',
      headers: {'Content-Type': 'application/json'},
      body: JSON.stringify(body),
    });
  // Several times, since screens try again.
  const prepareAnswers = async () => {
    // The plain picture has the state '', which finds no answers and so queues nothing.
    for (const [path, answer] of Object.entries(screen.states?.[state] ?? {}))
      for (let times = 0; times < 5; times++) await test('next', {path, ...answer});
  };
  // The market loads while the app starts, so its answers must be waiting before that. For other
  // routes they are queued after the start and the sign-in, which could otherwise use them up.
  if (isFirst) await prepareAnswers();

  const context = await openPhone(lane.browser, looks[look]);
  // A handler that never connects to the server leaves every socket open but silent.
  await context.routeWebSocket(/./, () => {});
  const page = await context.newPage();
  await acceptScripts(page);
  await page.goto(appUrl);
  await whenDrawn(page);
  await whenStarted(page);
  if (screen.user) {
    const credentials = {email: `${screen.user}@example.com`, password: 'Password1'};
    await dispatch(page, {type: 'AUTH_REQUEST', auth_data: credentials} as {type: string});
    await page.waitForTimeout(SETTLING_TIME);
  }
  if (!isFirst) {
    await prepareAnswers();
    await openScreen(page, route, screen.params);
  }
  await page.waitForTimeout(SETTLING_TIME);
  await screen.press?.(page);
  if (screen.press) await page.waitForTimeout(SETTLING_TIME);
  const shot = await page.screenshot();
  await context.close();
  // An empty state adds nothing: "dark" against "dark, loading".
  return `<figure><img src="data:image/png;base64,${shot.toString('base64')}"><figcaption>${look}${
    state && `, ${state}`
  }</figcaption></figure>`;
}

/**
 * These are names of pictures, not routes: "market" does not bring "marketSort" along.
 */
const names = process.argv.slice(2);
const stage = await openStage();
const lanes = await Promise.all(Object.keys(looks).map(() => stage.openBrowser()));
/**
 * Six looks, each 390 wide with a margin of 5 on both sides.
 */
const sheet = await lanes[0].browser.newPage({viewport: {width: 6 * 400, height: 900}});
mkdirSync(OUTPUT, {recursive: true});
const shots = Object.entries(screens).flatMap(([route, pictures]) =>
  Object.entries<ScreenShot>(pictures).map(([name, screen]) => ({route, name, screen})),
);
for (const {route, name, screen} of shots) {
  if (names.length && !names.includes(name)) continue;
  const rows: string[] = [];
  for (const state of ['', ...Object.keys(screen.states ?? {})]) {
    // Looks run together, but states follow one another because they share the lanes. Promise.all
    // keeps the order, so each look stays in its column.
    const pictures = await Promise.all(
      (Object.keys(looks) as (keyof typeof looks)[]).map((look, at) =>
        picture(lanes[at], look, {route, screen, state}),
      ),
    );
    rows.push(`<div>${pictures.join('')}</div>`);
  }
  await sheet.setContent(
    `<style>body{margin:0;background:#8fa1aa;font:16px sans-serif}div{display:flex}figure{margin:5px}img{width:390px}</style>${rows.join('')}`,
  );
  await sheet.screenshot({path: `${OUTPUT}/${name}.png`, fullPage: true});
  console.log(`${OUTPUT}/${name}.png`);
}
// The sheet lives in the first lane's browser, so the lanes close only after the last sheet is
// saved.
await Promise.all(lanes.map(({close}) => close()));
stage.close();
