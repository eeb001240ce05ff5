import {createServer} from 'node:http';
import type {AddressInfo} from 'node:net';
import {build} from 'esbuild';
import type {Browser} from 'playwright-core';

const page = '<!doctype html><html lang="en"><meta charset="utf-8"><body><script src="/checks.js"></script>';

/** The checks as one script, with the browser's forms of all modules. */
async function bundle() {
  const {outputFiles} = await build({
    entryPoints: ['e2e/platform/checks.ts'],
    bundle: true,
    write: false,
    globalName: 'checks',
    jsx: 'automatic',
    loader: {'.js': 'jsx', '.ttf': 'dataurl', '.png': 'dataurl'},
    alias: {'react-native': 'react-native-web'},
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
    define: {
      __DEV__: 'false',
      global: 'globalThis',
      'process.env.NODE_ENV': '"production"',
      'process.env.EXPO_OS': '"web"',
    },
    logLevel: 'error',
  });
  return outputFiles[0].text;
}

/** Runs every check of the platform layer's browser forms, each in a fresh browser profile. */
export default async function checkPlatform(browser: Browser) {
  const script = await bundle();
  const server = createServer(({url}, answer) => {
    const isScript = url === '/checks.js';
    answer.setHeader('Content-Type', isScript ? 'text/javascript; charset=utf-8' : 'text/html');
    answer.end(isScript ? script : page);
  });
  await new Promise<void>(ready => server.listen(0, ready));
  // Encryption works only on pages that the browser holds for safe; those of this machine are.
  const address = `http://localhost:${(server.address() as AddressInfo).port}/`;

  const run = async (check?: string) => {
    const context = await browser.newContext();
    try {
      const tab = await context.newPage();
      await tab.exposeFunction('setDevice', async (device: {offline?: boolean; dark?: boolean}) => {
        if (device.offline !== undefined) await context.setOffline(device.offline);
        if (device.dark !== undefined) await tab.emulateMedia({colorScheme: device.dark ? 'dark' : 'light'});
      });
      await tab.goto(address);
      return await tab.evaluate(async name => {
        const {checks} = window as unknown as {checks: Record<string, () => Promise<void>>};
        if (name) await checks[name]();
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
        throw new Error(`${name}: ${error.message}`, {cause: error});
      });
    }
  } finally {
    server.close();
  }
}
