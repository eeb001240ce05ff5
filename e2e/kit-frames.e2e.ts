/*
 * Tries the frames and input fields of the gallery with finger, keyboard and mouse. Each visit
 * opens one section of the gallery afresh and reads the result from the page itself, which prints
 * what a field reports and whether a frame is open. Positions are compared once they have come to
 * rest, as the frames move with an animation.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {drag, flick} from './phone';
import {appUrl} from './stage';
import {atRest, becomes} from './until';
import {visit} from './visit';

const openPage = async (page: Page, name: string) => {
  // The address alone would change the page's fragment, and load nothing anew.
  await page.goto('about:blank');
  await page.goto(`${appUrl}?gallery#${name}`);
};

visit('a sheet leaves when it is flicked down, and not after a slow drag', async ({page}) => {
  await openPage(page, 'frames');
  const finger = await page.context().newCDPSession(page);
  const title = page.getByText('Sort by', {exact: true});
  const restingPlace = () => atRest(async () => (await title.boundingBox())!.y);

  await page.getByText('Sheet', {exact: true}).click();
  const rest = await restingPlace();
  await drag(finger, [195, rest], [195, rest + 120], 150);
  // The slow drag goes 120 down, and the sheet must return to exactly where it stood.
  assert.equal(await restingPlace(), rest);

  await flick(page, [195, rest], [195, rest + 150]);
  await page.getByText('No frame is open').waitFor();
  await title.waitFor({state: 'detached'});
});

visit('a numeric field reports plain numbers and keeps the caret with its digits', async ({page}) => {
  await openPage(page, 'inputs');
  const price = page.getByRole('textbox', {name: 'Price'});
  const reported = (value: string) => page.getByText(`Price = "${value}"`).waitFor();
  await price.click();
  await price.press('End');
  await price.pressSequentially('60');
  await reported('1234.560');
  // The field shows the separator, but reports the number without it; the typed zero at the end
  // stays in both.
  await becomes(() => price.inputValue(), '1,234.560');

  // The caret stands between 1 and 2, where the separator comes and goes.
  await price.press('Home');
  await price.press('ArrowRight');
  await price.pressSequentially('98');
  // With 98 typed after the 1, the digits are 198234, so the separator moves two places to the
  // right. Two steps back bring 1,234 again, with the caret still behind the 1.
  await becomes(() => price.inputValue(), '198,234.560');
  await price.press('Backspace');
  await price.press('Backspace');
  await becomes(() => price.inputValue(), '1,234.560');
  // Over the separator, and on to the digit before it.
  await price.press('ArrowRight');
  await price.press('Backspace');
  await price.press('Backspace');
  await reported('234.560');

  await price.fill('');
  await price.pressSequentially('0.005');
  await reported('0.005');
  await price.fill('');
  await price.pressSequentially('12,5x');
  // A comma counts as the decimal point here, and the letter is dropped.
  await reported('12.5');
});

visit(
  'the calendar reports the picked day and time of the own place, on the day of a clock change too',
  async ({page}) => {
    await openPage(page, 'inputs');
    await page.getByText('Pick a time').click();
    await page.getByLabel('2026-03-08').click();
    // A row of the wheel is 60 high, so this turns it to 7. The clocks in New York go forward that
    // night, and 7:30 is then 11:30 in UTC; with the offset of the day before it would be 12:30.
    await page.getByLabel('Hour').evaluate(wheel => (wheel.scrollTop = 7 * 60));
    await page.getByText('Apply').click();
    await page.getByText('Picked 2026-03-08T11:30:00.000Z').waitFor();

    await page.getByText('Pick a day').click();
    await page.getByLabel('04.2026').click();
    await page.getByLabel('2026-04-05').click();
    // A day without a time is reported as its midnight in New York, four hours behind UTC in
    // April.
    await page.getByText('Picked 2026-04-05T04:00:00.000Z').waitFor();
  },
  {timezoneId: 'America/New_York'},
);

visit('a frame opens over another, keeps the focus and gives it back', async ({page}) => {
  await openPage(page, 'frames');
  // Opened by key, so that the focus is surely on the button to which it must return.
  await page.getByRole('button', {name: 'Sheet', exact: true}).press('Enter');
  await page.getByRole('button', {name: 'Ask first'}).press('Enter');
  await page.getByText('Over the sheet?').waitFor();
  const focused = () => page.evaluate(() => document.activeElement?.textContent);

  const reached = new Set<string | null | undefined>();
  // The texts of whatever gets the focus are gathered over eight steps. Both buttons of the
  // question must be among them, and nothing from beneath it.
  for (let step = 0; step < 8; step++) {
    await page.keyboard.press('Tab');
    reached.add(await focused());
  }
  assert(reached.has('Ok') && reached.has('Cancel'));
  assert(!reached.has('Done') && !reached.has('Sheet'));

  // Closes the upper frame alone: the focus goes back to the button inside the sheet, and a frame
  // is still reported open.
  await page.keyboard.press('Escape');
  await page.getByText('Over the sheet?').waitFor({state: 'detached'});
  await becomes(focused, 'Ask first');
  await page.getByText('A frame is open').waitFor();

  await page.keyboard.press('Escape');
  await page.getByText('No frame is open').waitFor();
  await becomes(focused, 'Sheet');
});
