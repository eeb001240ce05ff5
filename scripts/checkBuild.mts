/**
 * Checks the bundles for all three platforms in `dist`, or in the named folders: each must call the servers that the
 * settings name, and the phones' engine must take its script.
 */
import {spawnSync} from 'node:child_process';
import {existsSync, mkdtempSync, readdirSync, readFileSync, rmSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';

// Where the bundler also looks for settings; what is set first stays.
for (const file of ['.env.production.local', '.env.local', '.env.production', '.env']) {
  if (existsSync(file)) process.loadEnvFile(file);
}
const {settings} = await import('../src/settings');
const {main, selvar} = settings.servers;

const folders = process.argv.length > 2 ? process.argv.slice(2) : ['dist'];

/** A released script is compiled already; the tests' scripts are readable. */
function compileFault(script: string) {
  const systems: Partial<Record<NodeJS.Platform, string>> = {darwin: 'osx-bin', win32: 'win64-bin'};
  const compiler = join('node_modules/hermes-compiler/hermesc', systems[process.platform] ?? 'linux64-bin');
  const out = mkdtempSync(join(tmpdir(), 'quorvin-'));
  const options = ['-emit-binary', '-O', '-w', '-max-diagnostic-width=80', '-out', join(out, 'script.hbc')];
  const {status, stderr, error} = spawnSync(join(compiler, 'hermesc'), [...options, script], {
    encoding: 'utf8',
  });
  rmSync(out, {recursive: true});
  return status === 0 ? [] : [`the phones' engine refuses the script: ${error ?? stderr.slice(0, 2000)}`];
}

function faultsOf(platform: string) {
  const place = folders.map(folder => join(folder, '_expo/static/js', platform)).find(existsSync);
  if (!place) return ['there is no bundle'];
  const files = readdirSync(place).map(file => join(place, file));
  const bundle = files.map(file => readFileSync(file, 'latin1')).join('\n');
  return [
    ...[main, selvar]
      .filter(address => !bundle.includes(address))
      .map(address => `it never calls ${address}`),
    ...(platform === 'web' ? [] : files.filter(file => file.endsWith('.js')).flatMap(compileFault)),
  ];
}

const faults = ['android', 'ios', 'web'].flatMap(platform =>
  faultsOf(platform).map(fault => `${platform}: ${fault}`),
);
if (faults.length) {
  console.error(`The build isn't what the settings ask for:\n${faults.join('\n')}`);
  process.exit(1);
}
console.log(`All three bundles call ${main} and ${selvar}`);
