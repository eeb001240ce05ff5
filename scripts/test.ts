/** Runs every check, also after one has failed, and ends with a summary. */
import {spawnSync} from 'node:child_process';

const checks = [
  ['Types', 'tsc --noEmit'],
  ['Linter', 'eslint . --max-warnings 0'],
  ['Format', 'prettier --check **/*.{ts,tsx,mts,js,mjs} --log-level warn'],
  ['Unit tests', 'jest'],
  ['Browser tests', 'tsx e2e/run.ts'],
  ['Phone bundles', 'tsx e2e/phones/run.ts'],
] as const;

const results = checks.map(([name, command]) => {
  console.log(`\n── ${name}`);
  const start = Date.now();
  const {status} = spawnSync('npx', command.split(' '), {stdio: 'inherit'});
  return {name, ok: status === 0, seconds: ((Date.now() - start) / 1000).toFixed(0)};
});

console.log('');
for (const {name, ok, seconds} of results) console.log(`${ok ? '✓' : '✗'} ${name} (${seconds} s)`);

const failed = results.filter(({ok}) => !ok).length;
console.log(`${results.length - failed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
