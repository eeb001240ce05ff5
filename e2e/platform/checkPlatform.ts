/*
 * Bundles the checks, serves them from a small local server and runs them in the given browser. A
 * first visit to the page only lists the checks' names; then each runs by name in a context of its
 * own, one after another. The first failure ends the run, and the server is closed either way.
 */
import {createServer} from 'node:http';
import type {AddressInfo} from 'node:net';
import type {Browser} from 'playwright-core';
import {browserBundle} from '../browserBundle';

const page = '<!doctype html><html lang="en"><meta charset="utf-8"><body><script src="/checks.js"></script>';

/** Runs every check of the platform layer's browser forms, each in a fresh browser profile. */
export default async function checkPlatform(browser: Browser) {
  const script = await browserBundle('e2e/platform/checks.ts', 'checks');
  const server = createServer(({url}, answer) => {
    const isScript = url === '/checks.js';
    answer.setHeader('Content-Type', isScript ? 'text/javascript; charset=utf-8' : 'text/html');
    answer.end(isScript ? script : page);
  });
  // Port 0 lets the system choose a free one, which is known only once the server listens.
  await new Promise<void>(ready => server.listen(0, ready));
  // Encryption works only on pages that the browser holds for safe; those of this machine are.
  const address = `http://localhost:${(server.address() as AddressInfo).port}/`;

  const run = async (check?: string) => {
    const context = await browser.newContext();
    try {
      const tab = await context.newPage();
      // Exposed before the page is opened, so the checks find it. It compares with undefined
      // because false is an order too: it brings the connection or the light theme back.
      await tab.exposeFunction('setDevice', async (device: {offline?: boolean; dark?: boolean}) => {
        if (device.offline !== undefined) await context.setOffline(device.offline);
        if (device.dark !== undefined) await tab.emulateMedia({colorScheme: device.dark ? 'dark' : 'light'});
      });
      await tab.goto(address);
      return await tab.evaluate(async name => {
        const {checks} = window as unknown as {checks: Record<string, () => Promise<void>>};
        if (name) await checks[name]();
        // Every exported function counts as a check; other exports are passed over.
        return Object.keys(checks).filter(key => typeof checks[key] === 'function');
      }, check);
    } finally {
      await context.close();
    }
  };

  try {
    const names = await run();
    if (!names.length) throw new Error('There are no checks');
    for (const name of names) {
      await run(name).catch(error => {
        // Puts the check's name before the message, since the page's error alone doesn't tell
        // which one failed.
        throw new Error(`${name}: ${error.message}`, {cause: error});
      });
    }
  } finally {
    server.close();
  }
}
