import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {openScreen, passTime, whenStarted} from './appStore';
import {phoneLooking} from './phone';
import {until} from './until';
import {visit} from './visit';

/** The title of the slide on the screen, none while it still comes: then the screen behind shows its own. */
const shown = (page: Page) =>
  page.evaluate(() => {
    const titles = [...document.querySelectorAll('[role=heading]')].filter(title => {
      const {left, right, width} = title.getBoundingClientRect();
      return width && left >= 0 && right <= innerWidth;
    });
    const title = titles.at(-1)?.textContent;
    return title === 'DEBUG' ? undefined : title;
  });

async function open(page: Page) {
  await page.getByText('Вызвать News Stories').locator('xpath=..').getByText('Открыть').click();
  await page.getByText('Read the news').waitFor();
  await passTime(page, 500);
  return until(() => shown(page));
}

/** Turns to the next slide and tells its title as soon as it has slid in. */
async function next(page: Page, title: string) {
  await page.mouse.click(300, 150);
  return until(async () => {
    const now = await shown(page);
    return now !== title && now;
  });
}

visit(
  'taps turn the stories, which open again where they were closed; controls of a card turn nothing',
  async ({page}) => {
    await whenStarted(page);
    await page.getByRole('tab', {name: 'Latest news'}).waitFor();
    await openScreen(page, 'DebugScreen');
    const first = await open(page);
    await page.mouse.click(60, 150);
    await passTime(page, 600);
    assert.equal(await shown(page), first);
    const second = await next(page, first);

    await page.keyboard.press('Escape');
    await page.getByText('Read the news').waitFor({state: 'detached'});
    assert.equal(await open(page), second);

    // A guest who reacts is told what signing in gives, and the stories make room for it.
    const title = (await page.getByText(second).last().boundingBox())!;
    await page.mouse.click(360, title.y - 28);
    await page.getByText('Read the news').waitFor({state: 'detached'});
    await page.getByLabel('Close', {exact: true}).last().click();
    assert.equal(await open(page), second);

    await page.getByText('Read the news').click();
    await page.getByText('Read the news').waitFor({state: 'detached'});
    await page.getByText(second.replace(/^\W+/, '')).last().waitFor();
  },
  phoneLooking({main_screen: 'News'}),
);
