/**
 * Runs every check, also after one has failed, and ends with a summary. Those that need time rather than a quiet machine
 * run side by side; each shows its output when it has ended.
 */
import {spawn} from 'node:child_process';

type Check = {
  name: string;
  command: string;
  /** The check whose result this one uses: when that has failed, there is nothing to look at. */
  after?: string;
};
type Result = {name: string; ok: boolean; seconds: string};

/** Each line is worked off from left to right, beside the others. */
const beside: Check[][] = [
  [
    {name: 'Web bundle', command: 'tsx scripts/bundle.mts web'},
    {name: 'Phone bundles', command: 'tsx scripts/bundle.mts phones'},
  ],
  [
    {name: 'Types', command: 'tsc --noEmit'},
    {name: 'Linter', command: 'eslint . --max-warnings 0'},
    {name: 'Format', command: 'prettier --check **/*.{ts,tsx,mts,js,mjs} --log-level warn'},
    // The bundler has the other cores.
    {name: 'Unit tests', command: 'jest --maxWorkers 50%'},
  ],
];
/** The visits want the cores for themselves, so they begin when the bundlers are done; what runs beside them needs one. */
const onQuietMachine: Check[][] = [
  [{name: 'Browser tests', command: 'tsx e2e/run.ts', after: 'Web bundle'}],
  [
    {name: 'Phone tests', command: 'tsx e2e/phones/run.ts', after: 'Phone bundles'},
    {name: 'Build', command: 'tsx scripts/checkBuild.mts dist/e2e dist/phones'},
  ],
];

const results: Result[] = [];

function run({command}: Check) {
  const output: Buffer[] = [];
  const child = spawn('npx', command.split(' '), {
    env: {...process.env, E2E_KEEP_BUILD: '1', E2E_SECOND_TRY: '1'},
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  for (const stream of [child.stdout, child.stderr]) stream.on('data', part => output.push(part));
  return new Promise<{ok: boolean; output: string}>(ended => {
    child.on('error', error => ended({ok: false, output: String(error)}));
    child.on('close', status => ended({ok: status === 0, output: Buffer.concat(output).toString()}));
  });
}

async function workOff(checks: Check[]) {
  for (const check of checks) {
    const {name, after} = check;
    const start = Date.now();
    const isPossible = !after || results.some(result => result.name === after && result.ok);
    const {ok, output} = isPossible
      ? await run(check)
      : {ok: false, output: `Not run, since "${after}" failed.`};
    results.push({name, ok, seconds: ((Date.now() - start) / 1000).toFixed(0)});
    console.log(`\n── ${name}\n${output.trimEnd()}`);
  }
}

async function test() {
  for (const group of [beside, onQuietMachine]) await Promise.all(group.map(workOff));

  console.log('');
  for (const {name, ok, seconds} of results) console.log(`${ok ? '✓' : '✗'} ${name} (${seconds} s)`);
  const failed = results.filter(({ok}) => !ok).length;
  console.log(`${results.length - failed} passed, ${failed} failed`);
  process.exit(failed ? 1 : 0);
}

void test();
