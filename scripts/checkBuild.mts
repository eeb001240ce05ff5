/** Fails when a bundle in `dist`, or in the named folder, lacks the servers' addresses that the settings ask for. */
import {existsSync, readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';

// Where the bundler also looks for settings; what is set first stays.
for (const file of ['.env.production.local', '.env.local', '.env.production', '.env']) {
  if (existsSync(file)) process.loadEnvFile(file);
}
const {settings} = await import('../src/settings');
const {main, selvar} = settings.servers;

const scripts = join(process.argv[2] ?? 'dist', '_expo/static/js');
const missing = ['android', 'ios', 'web'].flatMap(platform => {
  const folder = join(scripts, platform);
  const bundle = readdirSync(folder)
    .map(file => readFileSync(join(folder, file), 'latin1'))
    .join('\n');
  return [main, selvar]
    .filter(address => !bundle.includes(address))
    .map(address => `${platform}: ${address}`);
});
if (missing.length) {
  console.error(`The build calls other servers than the settings name. Missing:\n${missing.join('\n')}`);
  process.exit(1);
}
console.log(`All three bundles call ${main} and ${selvar}`);
