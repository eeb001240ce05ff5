/*
 * Changes settings the way a user does and checks the effect on the page, in the store and, in
 * several visits, after a reload. The steps are mainly clicks, drags and key presses, while the
 * store is read to tell when a change has been taken in. Where a setting decides what is sent to
 * the server, the visits watch the requests and also check that none goes out too early or twice.
 */
import assert from 'node:assert/strict';
import {readFileSync} from 'node:fs';
import type {Page} from 'playwright-core';
import {openScreen, passTime, signIn, stateOf, whenStarted} from './appStore';
import {carry, goBack, lift, standing} from './phone';
import {becomes, until} from './until';
import {visit} from './visit';

const direction = (page: Page) => page.evaluate(() => document.documentElement.dir);
const openSettings = async (page: Page, tab = 'Settings') => {
  await whenStarted(page);
  await page.getByRole('tab', {name: tab}).click();
};

/** The screens begin anew in another language, on the market. */
async function speak(page: Page, language: string) {
  await page.getByText(language).click();
  // The settings are left by the change itself, so callers have to open them again before they
  // look for anything there.
  await becomes(() => stateOf(page, 'nav.current'), 'Market');
}

visit('another language comes with its layout and outlives a restart', async ({page}) => {
  await openSettings(page);
  await page.getByText('Select language').click();
  await speak(page, 'العربية');
  const arabic = page.getByText('الإعدادات الأساسية');
  await openSettings(page, 'الإعدادات');
  await arabic.waitFor();
  await becomes(() => direction(page), 'rtl');
  const icon = await page.getByRole('heading', {name: 'الإعدادات', exact: true}).boundingBox();
  // The right edge counts: a title at x 16 that is 120 wide ends at 136 and fails, one at 250 ends
  // at 370 and passes.
  assert.ok(icon && icon.x + icon.width > 300, 'the title stands at the right');
  await page.reload();
  await openSettings(page, 'الإعدادات');
  await arabic.waitFor();
  await becomes(() => direction(page), 'rtl');

  await page.getByText('العربية').click();
  await speak(page, 'English');
  await openSettings(page);
  await page.getByText('Basic settings').waitFor();
  await becomes(() => direction(page), 'ltr');
});

visit('theme and font size change at once and stay', async ({page}) => {
  await openSettings(page);
  await page.getByText('Appearance', {exact: true}).click();
  await page.getByRole('switch', {name: 'Dark theme'}).click();
  await becomes(() => stateOf(page, 'app.style_params.dark_theme'), true);

  await page.getByText('Font size').click();
  const example = page.getByRole('heading', {name: 'About Bitcoin'});
  const size = () => example.evaluate(element => parseFloat(getComputedStyle(element).fontSize));
  await example.waitFor();
  const before = await size();
  const slider = await standing(page.getByRole('slider'));
  const middle = slider.y + slider.height / 2;
  await page.mouse.move(slider.x + 60, middle);
  await page.mouse.down();
  await page.mouse.move(slider.x + slider.width - 2, middle, {steps: 5});
  await until(async () => (await size()) > before);
  // During the drag the example grows but the store keeps 1; the value is written when the button
  // is released. This check therefore has to come before the mouse goes up.
  assert.equal(await stateOf(page, 'app.style_params.font_size'), 1);
  await page.mouse.up();
  await becomes(() => stateOf(page, 'app.style_params.font_size'), 1.4);
  // One key press is one step of 0.1, from 1.4 to 1.3, and 1.3 is the value that must outlive the
  // reload.
  await page.getByRole('slider').press('ArrowLeft');
  await becomes(() => stateOf(page, 'app.style_params.font_size'), 1.3);
  await passTime(page, 400);
  await page.reload();
  await whenStarted(page);
  assert.equal(await stateOf(page, 'app.style_params.font_size'), 1.3);
  assert.equal(await stateOf(page, 'app.style_params.dark_theme'), true);
});

visit(
  'a news tab is hidden, others are dragged or moved by keyboard, and the news follow',
  async ({page}) => {
    await signIn(page, 'ada');
    await openScreen(page, 'NewsSettingsScreen');
    await page.getByRole('switch', {name: 'Top', exact: true}).click();
    const moved = page.getByRole('switch', {name: 'Latest news'});
    await moved.scrollIntoViewIfNeeded();
    // The handles stand at the start of the rows.
    await carry(page, await lift(page, moved, 38), -70);
    await passTime(page, 800);
    await page.getByRole('button', {name: 'Order: Altcoins'}).press('Alt+ArrowUp');
    // The rest of a row lifts it once it is held, and then nothing is switched.
    const held = page.getByRole('switch', {name: 'Exchanges'});
    await held.scrollIntoViewIfNeeded();
    await carry(page, await lift(page, held), -70);
    await passTime(page, 800);

    await goBack(page);
    await page.getByRole('tab', {name: 'News', exact: true}).click();
    const tabs = page.getByRole('tablist').first().getByRole('tab');
    // Reading the labels below does not wait for anything, so the tabs must be there first.
    await page.getByRole('tab', {name: 'Latest news'}).waitFor();
    const names = await tabs.evaluateAll(all => all.map(tab => tab.getAttribute('aria-label')));
    assert.ok(names.indexOf('Latest news') < names.indexOf('My feed'), names.join());
    assert.ok(names.indexOf('Altcoins') < names.indexOf('Bitcoin'), names.join());
    // indexOf gives -1 for a tab that is absent, which would pass as standing before Bitcoin;
    // includes rules that out and shows that the hold did not switch Exchanges off.
    assert.ok(
      names.includes('Exchanges') && names.indexOf('Exchanges') < names.indexOf('Bitcoin'),
      names.join(),
    );
    assert.ok(!names.includes('Top'), names.join());
  },
);

visit('the news come in the languages that were chosen, once the settings close', async ({page}) => {
  await signIn(page, 'ada');
  await page.getByRole('tab', {name: 'News', exact: true}).click();
  await page.getByRole('heading', {name: 'Latest news', exact: true}).waitFor();
  await passTime(page, 1000);
  await openScreen(page, 'NewsSettingsScreen');
  await page.getByRole('checkbox', {name: /Deutsch/}).waitFor();
  await passTime(page, 1000);
  // Filled from here on, after the first news have come, so it holds what the change of languages
  // asks for.
  const asked: (string | null)[] = [];
  page.on('request', request => {
    const {pathname, searchParams} = new URL(request.url());
    if (pathname.endsWith('/rubrics/all/')) asked.push(searchParams.get('langCodes'));
  });
  for (const name of [/Deutsch/, /Español/]) await page.getByRole('checkbox', {name}).click();
  await passTime(page, 1000);
  // Two languages are ticked and still nothing is asked. Closing the settings then sends one
  // request for both, 'de,es', and the last check makes sure that no second one follows.
  assert.deepEqual(asked, []);
  await goBack(page);
  await becomes(async () => asked, ['de,es']);
  await passTime(page, 1000);
  assert.equal(asked.length, 1);
});

visit(
  'a refused feedback keeps its text, and one goes out although its screen closes',
  async ({page, answerNext}) => {
    await openSettings(page);
    const message = page.getByLabel('Message', {exact: true});
    const send = page.getByText('Send', {exact: true});
    const write = async () => {
      await page.getByRole('button', {name: 'Feedback', exact: true}).click();
      await page.getByLabel('Name', {exact: true}).fill('Ada');
      await page.getByLabel('Email', {exact: true}).fill('ada@example.com');
      await message.fill('The charts are fine.');
      await page.getByRole('checkbox').click();
    };
    await write();
    // One answer is refused, so the same button works on the second click, with the text still in
    // the form.
    await answerNext({path: '/feedback/', status: 500});
    await send.click();
    await passTime(page, 1500);
    assert.equal(await message.inputValue(), 'The charts are fine.');
    await send.click();
    await page.getByText('Thanks', {exact: true}).waitFor();
    await goBack(page);

    await write();
    // The wait begins before the click, and the screen is left without waiting for the request,
    // which must go out all the same.
    const sent = page.waitForRequest(/\/feedback\//);
    await send.click();
    await goBack(page);
    await sent;
  },
);

visit('the developer screen exports the store, turns the layout round and wipes the app', async ({page}) => {
  await signIn(page, 'ada');
  await openScreen(page, 'DebugScreen');
  const toExport = page.getByRole('button', {name: 'Экспорт', exact: true}).last();
  await standing(toExport);
  const download = page.waitForEvent('download');
  await toExport.click();
  const file = await download;
  assert.equal(file.suggestedFilename(), 'store.json');
  const text = readFileSync(await file.path(), 'utf8');
  assert.equal(JSON.parse(text).app.agreed, true);
  // Matches 'Bearer ' unless an asterisk follows: 'Bearer abc' would fail the visit and 'Bearer
  // ***' passes, so a token may appear in the export only masked.
  assert.doesNotMatch(text, /Bearer (?!\*)/);

  await page.getByRole('button', {name: 'Включить', exact: true}).click();
  await becomes(() => direction(page), 'rtl');
  await page.reload();
  await whenStarted(page);
  // The button turns the layout for the running page alone; unlike the direction of a language,
  // this one is gone after a reload.
  assert.equal(await direction(page), 'ltr');

  await openScreen(page, 'DebugScreen');
  const toWipe = page.getByRole('button', {name: 'Сброс', exact: true}).first();
  await standing(toWipe);
  await toWipe.click();
  await page.getByText('Forward').waitFor();
});
