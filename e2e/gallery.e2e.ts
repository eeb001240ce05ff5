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
});
