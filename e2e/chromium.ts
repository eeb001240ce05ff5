import {accessSync, constants} from 'node:fs';
import {delimiter, join} from 'node:path';

/** The first ones have no window at all, which spares the visits a third of their time. */
const names = [
  ...['chromium-headless-shell', 'chrome-headless-shell'],
  ...['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'],
];

const isExecutable = (path: string) => {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

/** The user's own Chromium: the setting CHROMIUM_PATH, or the first one on PATH. */
export function findChromium() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const candidates = names.flatMap(name => folders.map((folder: string) => join(folder, name)));
  const found = [process.env.CHROMIUM_PATH ?? '', ...candidates].find(path => path && isExecutable(path));
  if (!found) {
    throw new Error(
      'The browser tests need Chromium. Install it (on Debian: apt-get install chromium-headless-shell), ' +
        'or set CHROMIUM_PATH to the one you have.',
    );
  }
  return found;
}
