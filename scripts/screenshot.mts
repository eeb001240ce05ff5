/** Takes the picture of the README: the coin list in light and dark. */
import {openPhone, phoneLooking} from '../e2e/phone';
import {appUrl, openStage} from '../e2e/stage';

const stage = await openStage();
const {browser, close} = await stage.openBrowser();
const frame = await browser.newPage({viewport: {width: 840, height: 884}});
const shots: string[] = [];
for (const dark_theme of [false, true]) {
  const context = await openPhone(browser, phoneLooking({dark_theme}));
  const page = await context.newPage();
  await page.goto(appUrl);
  await page.getByText('Solana').first().waitFor();
  // Until the splash has gone and the icons are there.
  await page.waitForTimeout(4000);
  shots.push((await page.screenshot()).toString('base64'));
  await context.close();
}
const pictures = shots.map(shot => `<img width="390" height="844" src="data:image/png;base64,${shot}">`);
await frame.setContent(
  `<style>body{margin:20px;display:flex;gap:20px;background:#8fa1aa}img{border-radius:32px}</style>${pictures.join('')}`,
);
await frame.screenshot({path: 'docs/screenshot.png'});
await close();
stage.close();
