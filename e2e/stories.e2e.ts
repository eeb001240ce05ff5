import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {openScreen, passTime, whenStarted} from './appStore';
import {phoneLooking} from './phone';
import {visit} from './visit';

/** The title of the slide on the screen. */
const shown = (page: Page) =>
  page.evaluate(() => {
    const titles = [...document.querySelectorAll('[role=heading]')].filter(title => {
      const {left, right, width} = title.getBoundingClientRect();
      return width && left >= 0 && right <= innerWidth;
    });
    return titles.at(-1)?.textContent;
  });

async function open(page: Page) {
  await page.getByText('Вызвать News Stories').locator('xpath=..').getByText('Открыть').click();
  await page.getByText('Read the news').waitFor();
  await passTime(page, 500);
}

/** Turns to the next slide and tells its title as soon as it has slid in; nothing turns for longer than five seconds. */
async function next(page: Page, title: string | undefined) {
  await page.mouse.click(300, 150);
  let now: typeof title;
  for (let look = 0; look < 50 && (!now || now === title); look++) {
    await page.waitForTimeout(100);
    now = await shown(page);
  }
  return now;
}

visit(
  'taps turn the stories, which open again where they were closed; controls of a card turn nothing',
  async ({page}) => {
    await whenStarted(page);
    await page.getByRole('tab', {name: 'Latest news'}).waitFor();
    await openScreen(page, 'DebugScreen');
    await open(page);
    const first = await shown(page);
    await page.mouse.click(60, 150);
    await passTime(page, 600);
    assert.equal(await shown(page), first);
    const second = await next(page, first);
    assert.notEqual(second, first);

    await page.keyboard.press('Escape');
    await page.getByText('Read the news').waitFor({state: 'detached'});
    await open(page);
    assert.equal(await shown(page), second);

    // A guest who reacts is told what signing in gives, and the stories make room for it.
    const title = (await page.getByText(second!).last().boundingBox())!;
    await page.mouse.click(360, title.y - 28);
    await page.getByText('Read the news').waitFor({state: 'detached'});
    await page.getByLabel('Close', {exact: true}).last().click();
    await open(page);
    assert.equal(await shown(page), second);

    await page.getByText('Read the news').click();
    await page.getByText('Read the news').waitFor({state: 'detached'});
    await page.getByText(second!.replace(/^\W+/, '')).last().waitFor();
  },
  phoneLooking({main_screen: 'News'}),
);
