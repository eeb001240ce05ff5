import {spawnSync} from 'node:child_process';
import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import type {Platform} from './nativeSources';

const folderOf = (platform: Platform) => `dist/${platform}`;

/** Bundles the app for one kind of phones as it is released, but readable, so that an error names its place. */
export function buildPhone(platform: Platform) {
  const {status} = spawnSync(
    'npx',
    [
      ...['expo', 'export', '--platform', platform],
      ...['--no-bytecode', '--no-minify', '--output-dir', folderOf(platform)],
    ],
    {env: {...process.env, CI: '1', EXPO_NO_TELEMETRY: '1'}, stdio: ['ignore', 'ignore', 'inherit']},
  );
  if (status !== 0) throw new Error(`The bundle for ${platform} could not be built.`);
}

export function readBundle(platform: Platform) {
  const place = join(folderOf(platform), '_expo/static/js', platform);
  const [script] = readdirSync(place).filter(name => name.endsWith('.js'));
  return readFileSync(join(place, script), 'utf8');
}
