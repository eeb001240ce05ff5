import type {Page} from 'playwright-core';
import {until} from './until';
import {visit} from './visit';

const coin = (page: Page, name: string) => page.getByText(name, {exact: true}).first();
const top = async (page: Page, name: string) => (await coin(page, name).boundingBox())!.y;
async function pin(page: Page, name: string) {
  await page.getByLabel(`${name}: More actions`).first().click();
  await page.getByText('Pin coin').click();
}

visit('what was changed right before the page closes is there when it opens again', async ({page}) => {
  for (const name of ['Solana', 'Cardano']) {
    await coin(page, name).waitFor();
    await pin(page, name);
    await page.reload();
    await coin(page, 'Bitcoin').waitFor();
    await until(async () => (await top(page, name)) < (await top(page, 'Bitcoin')));
  }
});
