import {spawnSync} from 'node:child_process';
import {createReadStream, existsSync, statSync} from 'node:fs';
import {createServer} from 'node:http';
import type {AddressInfo} from 'node:net';
import {extname, join, resolve} from 'node:path';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.ttf': 'font/ttf',
};

/** Bundles the app for the browser with these settings into a folder of its own. */
export function buildWeb(folder: string, settings: Record<string, string>) {
  const {status} = spawnSync('npx', ['expo', 'export', '--platform', 'web', '--output-dir', folder], {
    env: {...process.env, ...settings, CI: '1', EXPO_NO_TELEMETRY: '1'},
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  if (status !== 0) throw new Error('The web build failed.');
}

/** Serves a built app on a free port; every address that is no file opens the app. */
export async function serveWeb(folder: string) {
  const root = resolve(folder);
  const server = createServer(({url = '/'}, answer) => {
    const path = join(root, decodeURIComponent(new URL(url, 'http://localhost').pathname));
    const isFile = path.startsWith(root) && existsSync(path) && statSync(path).isFile();
    const file = isFile ? path : join(root, 'index.html');
    answer.setHeader('Content-Type', types[extname(file)] ?? 'application/octet-stream');
    createReadStream(file).pipe(answer);
  });
  await new Promise<void>(ready => server.listen(0, ready));
  return {url: `http://localhost:${(server.address() as AddressInfo).port}/`, stop: () => server.close()};
}
