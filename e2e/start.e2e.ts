import {visit} from './visit';

visit('the app opens', async ({page}) => {
  await page.getByText('Quorvin').first().waitFor();
});
