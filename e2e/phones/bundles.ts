import {spawnSync} from 'node:child_process';
import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import type {Platform} from './nativeSources';

export const BUILD = 'dist/phones';

/** Bundles the app for both kinds of phones as it is released, but readable, so that an error names its place. */
export function buildPhones() {
  const {status} = spawnSync(
    'npx',
    [
      ...['expo', 'export', '--platform', 'android', '--platform', 'ios'],
      ...['--no-bytecode', '--no-minify', '--output-dir', BUILD],
    ],
    {env: {...process.env, CI: '1', EXPO_NO_TELEMETRY: '1'}, stdio: ['ignore', 'ignore', 'inherit']},
  );
  if (status !== 0) throw new Error("The phones' bundles could not be built.");
}

export function readBundle(platform: Platform) {
  const place = join(BUILD, '_expo/static/js', platform);
  const [script] = readdirSync(place).filter(name => name.endsWith('.js'));
  return readFileSync(join(place, script), 'utf8');
}
