import {chromium, type Page} from 'playwright-core';
import {createServers} from '../server/createServers';
import {findChromium} from './chromium';
import {buildWeb, serveWeb} from './webBuild';

export const BUILD = 'dist/e2e';

/** Where the preview runs in development; in the tests' browsers the address leads to the build under test. */
export const appUrl = 'http://localhost:8081/';

/** The compiler that runs these scripts marks functions with a helper; a page must have it to run them. */
export const acceptScripts = (page: Page) => page.addInitScript('globalThis.__name = marked => marked');

/** Bundles the app as it is released, but with the developers' pages. */
export const buildStage = () => buildWeb(BUILD, {EXPO_PUBLIC_BUNDLE_ID: 'com.quorvin.test'});

/**
 * Bundles the app and serves it. E2E_KEEP_BUILD=1 serves the last bundle again; E2E_PREVIEW takes the preview that runs
 * at this port, such as 8081 of `npm start`, and shows each change at once.
 */
export async function openStage() {
  const preview = process.env.E2E_PREVIEW;
  if (!preview && !process.env.E2E_KEEP_BUILD) buildStage();
  const app = preview ? {url: `http://localhost:${preview}/`, stop() {}} : await serveWeb(BUILD);

  return {
    /** A browser with servers of its own, behind the addresses that the app knows: many can run side by side. */
    async openBrowser(clock?: () => number) {
      const servers = createServers({port: 0, selvarPort: 0, clock, isBannerPollAnswered: true});
      const urls = await servers.start();
      const places = {4100: urls.main, 4101: urls.selvar, 8081: app.url};
      const rules = Object.entries(places).map(
        ([port, url]) => `MAP localhost:${port} 127.0.0.1:${new URL(url).port}`,
      );
      const browser = await chromium.launch({
        executablePath: findChromium(),
        args: [`--host-resolver-rules=${rules.join()}`],
      });
      return {
        browser,
        world: servers.world,
        /** The main server, for calls from outside the browser. */
        serverUrl: urls.main,
        /** The same of the posts platform. */
        postsUrl: urls.selvar,
        async close() {
          await browser.close();
          await servers.stop();
        },
      };
    },
    close: () => app.stop(),
  };
}
