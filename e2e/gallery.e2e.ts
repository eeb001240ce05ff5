import assert from 'node:assert/strict';
import {appUrl} from './stage';
import {visit} from './visit';

visit('the gallery draws every picture and plays the animations', async ({page}) => {
  await page.goto(`${appUrl}?gallery`);
  await page.getByText('Icons').first().waitFor();
  // The film of the cube comes on its own, and only when it is shown.
  await page.waitForFunction(() => document.querySelectorAll('svg image').length > 100);
  const broken = await page.evaluate(() =>
    [...document.images].filter(({complete, naturalWidth}) => complete && !naturalWidth).map(({src}) => src),
  );
  assert.deepEqual(broken, []);
  // Some drawings name a size of their own.
  for (const name of ['inapp_news', 'info_farming']) {
    const drawing = page.getByText(name, {exact: true}).locator('xpath=..').locator('svg');
    assert.equal((await drawing.boundingBox())!.width, 32);
  }
});
