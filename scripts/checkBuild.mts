/**
 * Checks the bundles for all three platforms in `dist`, or in the named folders: each must call the servers that the
 * settings name, and the phones' engine must take its script.
 */
import {execFile} from 'node:child_process';
import {existsSync, mkdtempSync, readdirSync, readFileSync, rmSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {promisify} from 'node:util';

// Where the bundler also looks for settings; what is set first stays.
for (const file of ['.env.production.local', '.env.local', '.env.production', '.env']) {
  if (existsSync(file)) process.loadEnvFile(file);
}
const {settings} = await import('../src/settings');
const {main, selvar} = settings.servers;

const folders = process.argv.length > 2 ? process.argv.slice(2) : ['dist'];

/** A released script is compiled already; the tests' scripts are readable. */
async function compileFault(script: string) {
  const systems: Partial<Record<NodeJS.Platform, string>> = {darwin: 'osx-bin', win32: 'win64-bin'};
  const compiler = join('node_modules/hermes-compiler/hermesc', systems[process.platform] ?? 'linux64-bin');
  const out = mkdtempSync(join(tmpdir(), 'quorvin-'));
  const options = ['-emit-binary', '-O', '-w', '-max-diagnostic-width=80', '-out', join(out, 'script.hbc')];
  try {
    await promisify(execFile)(join(compiler, 'hermesc'), [...options, script]);
    return [];
  } catch (error) {
    return [`the phones' engine refuses the script: ${String(error).slice(0, 2000)}`];
  } finally {
    rmSync(out, {recursive: true});
  }
}

async function faultsOf(platform: string) {
  const place = folders.map(folder => join(folder, '_expo/static/js', platform)).find(existsSync);
  if (!place) return [`${platform}: there is no bundle`];
  const files = readdirSync(place).map(file => join(place, file));
  const bundle = files.map(file => readFileSync(file, 'latin1')).join('\n');
  const refused =
    platform === 'web' ? [] : await Promise.all(files.filter(file => file.endsWith('.js')).map(compileFault));
  return [
    ...[main, selvar]
      .filter(address => !bundle.includes(address))
      .map(address => `it never calls ${address}`),
    ...refused.flat(),
  ].map(fault => `${platform}: ${fault}`);
}

const faults = (await Promise.all(['android', 'ios', 'web'].map(faultsOf))).flat();
if (faults.length) {
  console.error(`The build isn't what the settings ask for:\n${faults.join('\n')}`);
  process.exit(1);
}
console.log(`All three bundles call ${main} and ${selvar}`);
