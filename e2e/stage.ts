import {chromium, type Page} from 'playwright-core';
import {createServers} from '../server/createServers';
import {findChromium} from './chromium';
import {buildWeb, serveWeb} from './webBuild';

const PORTS = {main: 4200, selvar: 4201, app: 4202};
const BUILD = 'dist/e2e';

export const serverUrl = `http://localhost:${PORTS.main}/`;
export const appUrl = `http://localhost:${PORTS.app}/`;

/** The compiler that runs these scripts marks functions with a helper; a page must have it to run them. */
export const acceptScripts = (page: Page) => page.addInitScript('globalThis.__name = marked => marked');

/** Builds the app as it is released, but with the developers' pages, and opens it beside servers of its own. */
export async function openStage(clock?: () => number) {
  if (!process.env.E2E_KEEP_BUILD) {
    buildWeb(BUILD, {
      EXPO_PUBLIC_BUNDLE_ID: 'com.quorvin.test',
      EXPO_PUBLIC_API_URL: serverUrl,
      EXPO_PUBLIC_SELVAR_API_URL: `http://localhost:${PORTS.selvar}/`,
      EXPO_PUBLIC_ADDRESS_LOOKUP_URL: `${serverUrl}address/`,
    });
  }
  const stopServing = await serveWeb(BUILD, PORTS.app);
  const servers = createServers({port: PORTS.main, selvarPort: PORTS.selvar, clock});
  await servers.start();
  const browser = await chromium.launch({executablePath: findChromium()});
  return {
    browser,
    world: servers.world,
    async close() {
      await browser.close();
      await servers.stop();
      stopServing();
    },
  };
}
