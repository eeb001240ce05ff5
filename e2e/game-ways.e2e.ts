import assert from 'node:assert/strict';
import type {Locator, Page} from 'playwright-core';
import {openScreen, passTime, signIn, stateOf} from './appStore';
import {goBack, phoneWith, standing} from './phone';
import {becomes} from './until';
import {visit} from './visit';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name, exact: true}).last();
/** While the game loads, a press on its button does nothing. */
const isFree = (claim: Locator) => claim.and(claim.page().locator(':not([aria-busy=true])'));
const tab = (page: Page, name: string) => page.getByRole('tab', {name}).click();

visit('a newcomer agrees, claims, and finds the way out of the game and back in', async ({page}) => {
  await signIn(page, 'ada');
  await button(page, 'Farming').click();
  await button(page, 'Start').click();
  await page.getByText('Please accept the user agreement').waitFor();
  // The policy takes the game's place until it has been read.
  await page.getByRole('link', {name: 'Privacy Policy'}).last().click();
  await button(page, 'Start').waitFor({state: 'detached'});
  await goBack(page);
  await page.getByRole('checkbox').click();
  await button(page, 'Start').click();

  // The bonus waits, and stays when it isn't taken at once.
  await page.getByText('150 tps').waitFor();
  await button(page, 'Close').click();
  await isFree(button(page, 'Claim 28.80 tps')).click();
  await page.getByText('1,313.30').waitFor();
  await button(page, 'Bonus').click();
  await button(page, 'Claim').click();
  await page.getByText('1,463.30').waitFor();

  await button(page, 'Close').click();
  await tab(page, 'Trevano');
  await button(page, 'Farming').waitFor({state: 'detached'});
  await tab(page, 'News');
  await button(page, 'Farming').click();
  await page.getByText('1,463.30').waitFor();
  await button(page, 'Menu').click();
  await button(page, 'Friends').click();
  await page.getByRole('heading', {name: 'Friends'}).waitFor();

  // The help page stays open until it is closed, also while the game is left.
  const help = page.getByRole('heading', {name: 'FAQ'});
  await button(page, 'FAQ').click();
  await help.waitFor();
  await page.keyboard.press('Escape');
  await help.waitFor({state: 'detached'});
  await button(page, 'Farming').click();
  await help.waitFor();
});

visit(
  'who has never looked into the game is reminded of it after a while',
  async ({page}) => {
    await signIn(page, 'ada');
    const now = await page.evaluate(() => Date.now());
    await page.clock.fastForward('15:00');
    await page.getByText('you have not claimed your tps').waitFor();
    // The servers, whose time hasn't passed, would refuse a call from the future.
    await page.clock.setSystemTime(now);
    // While the game refreshes itself, it can't be opened for the first time.
    await becomes(() => stateOf(page, 'farming.farming_fetching'), false);
    await button(page, 'Claim').click();
    await button(page, 'Start').waitFor();
  },
  phoneWith({app_start_counter: 9}),
);

const hasPlayed = {...phoneWith({farming_visited: true}, 'DE'), viewport: {width: 360, height: 740}};

visit(
  'on a slow line the game opens once it has come, and its button takes the points when the game is free',
  async ({page, holdNext}) => {
    await signIn(page, 'ada');
    const letLoad = holdNext({path: '/farming/'});
    await button(page, 'Farming').click();
    await button(page, 'Farming').and(page.locator('[aria-disabled=true]')).waitFor();
    await page.getByText('Bitcoin', {exact: true}).first().click();
    await button(page, 'Zurück').waitFor();
    letLoad();
    const claim = button(page, 'Abholen: 28,80 tps');
    const {y} = await standing(claim);

    // What a push leads to takes the game's place.
    await openScreen(page, 'MainTabs', {screen: 'Market'});
    await page.getByText('Bitcoin', {exact: true}).first().click({trial: true});
    await passTime(page, 500);
    // The missions and the refresh.
    const letGo = [holdNext({path: '/farming/'}), holdNext({path: '/farming/'})];
    await button(page, 'Farming').click();
    await standing(button(page, 'Menü'));
    // It shakes.
    await claim.click({force: true});
    await passTime(page, 1000);
    letGo.forEach(go => go());
    await isFree(claim).click();
    await page.getByText('1.313,30').waitFor();
    // The countdown takes the button's place, and nothing moves.
    const time = await page.getByRole('timer').first().boundingBox();
    assert.ok(time!.y > y && time!.y + time!.height < y + 56);

    await button(page, 'Menü').click();
    await page.keyboard.press('Escape');
    await button(page, 'Menü').and(page.locator('[aria-expanded=false]')).waitFor();
    await page.getByText('1.313,30').waitFor();
  },
  hasPlayed,
);
