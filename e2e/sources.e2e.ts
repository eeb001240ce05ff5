import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {dispatch, openScreen, passTime, signIn, stateOf, whenStarted} from './appStore';
import {phoneLooking} from './phone';
import {becomes} from './until';
import {visit} from './visit';

const reader = phoneLooking({main_screen: 'News'});

const back = (page: Page) => page.getByLabel('Back').last().click();
const source = (page: Page, name: string) => page.getByRole('checkbox', {name});

visit(
  'picked sources fill the personal feed as soon as one is back there',
  async ({page}) => {
    await whenStarted(page);
    await page.getByRole('tab', {name: 'My feed', exact: true}).click();
    await page.getByRole('heading', {name: 'My feed', exact: true}).waitFor();
    await page.getByLabel('Customize feed').click();

    await page.getByRole('textbox').last().fill('HERA');
    await source(page, 'Coin Herald').click();
    await page.getByRole('textbox').last().fill('');
    await page.getByRole('checkbox').first().getByText('Coin Herald').waitFor();

    const feed = page.waitForResponse(answer => answer.url().includes('/my-feed/'));
    await back(page);
    const {items} = (await (await feed).json()) as {items: {title: string; source: string}[]};
    assert.deepEqual([...new Set(items.map(item => item.source))], ['Coin Herald']);
    // The lists beside it may hold the same article.
    await page.getByText(items[0].title).filter({visible: true}).first().waitFor();

    // A guest reads one language.
    await page.getByLabel('Customize feed').click();
    await page.getByRole('tab', {name: 'Deutsch'}).click();
    await page.getByText('Sign in').first().waitFor();
  },
  reader,
);

visit('all sources of a language are chosen after a question, and disabled without one', async ({page}) => {
  await signIn(page, 'ada');
  await passTime(page, 2500);
  await dispatch(page, {type: 'NEWS_SOURCE_PICK_ALL', picked_sources: []} as {type: string});
  await openScreen(page, 'CustomizeFeedScreen');
  const picked = async () => ((await stateOf(page, 'app.sources_picked')) as number[]).length;

  await source(page, 'Coin Herald').click();
  await page.getByRole('tab', {name: 'Deutsch'}).click();
  await page.getByRole('link', {name: 'Choose all (7)'}).click();
  await page.getByText('Really add all the 7 Media sources (DE) in your feed?').waitFor();
  await page.getByText('No', {exact: true}).click();
  await page.getByText('Really add').waitFor({state: 'detached'});
  assert.equal(await picked(), 1);

  await page.getByRole('link', {name: 'Choose all (7)'}).click();
  await page.getByText('Yep, add all').click();
  await page.getByText('Really add').waitFor({state: 'detached'});
  await becomes(picked, 8);
  await page.getByRole('link', {name: 'Disable all (7)'}).click();
  await page.getByRole('link', {name: 'Choose all (7)'}).waitFor();
  await becomes(picked, 0);
});
