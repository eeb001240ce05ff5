import {spawnSync} from 'node:child_process';
import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import type {Platform} from './nativeSources';

const folderOf = (platform: Platform) => `dist/${platform}`;

/** Services that are played on the phones. */
const keys = {
  EXPO_PUBLIC_APPMETRICA_KEY: 'key-of-metrica',
  EXPO_PUBLIC_APPSFLYER_KEY: 'key-of-flyer',
  EXPO_PUBLIC_APPSFLYER_APP_ID_ANDROID: 'the-app',
  EXPO_PUBLIC_APPSFLYER_APP_ID_IOS: 'the-app',
};

/** Bundles the app for one kind of phones as it is released, but readable, so that an error names its place. */
export function buildPhone(platform: Platform) {
  const {status} = spawnSync(
    'npx',
    [
      ...['expo', 'export', '--platform', platform],
      ...['--no-bytecode', '--no-minify', '--output-dir', folderOf(platform)],
    ],
    {env: {...process.env, ...keys, CI: '1', EXPO_NO_TELEMETRY: '1'}, stdio: ['ignore', 'ignore', 'inherit']},
  );
  if (status !== 0) throw new Error(`The bundle for ${platform} could not be built.`);
}

export function readBundle(platform: Platform) {
  const place = join(folderOf(platform), '_expo/static/js', platform);
  const [script] = readdirSync(place).filter(name => name.endsWith('.js'));
  return readFileSync(join(place, script), 'utf8');
}
