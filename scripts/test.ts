/** Runs every check, also after one has failed, and ends with a summary. Each shows its output when it has ended. */
import {spawn} from 'node:child_process';
import {constants, setPriority} from 'node:os';

type Check = {
  name: string;
  command: string;
  /** The checks whose results this one needs: it waits for them, and doesn't run when one has failed. */
  uses?: string[];
};
type Result = {name: string; ok: boolean; seconds: number};

/** Each line is worked off from left to right, beside the others. */
const lines: Check[][] = [
  // The longest line takes the cores that it wants, and the others what it leaves: that is quickest, and steadies visits.
  [
    {name: 'Web bundle', command: 'tsx scripts/bundle.mts web'},
    {name: 'Browser tests', command: 'tsx e2e/run.ts', uses: ['Web bundle']},
  ],
  [
    {name: 'Android bundle', command: 'tsx scripts/bundle.mts android'},
    {name: 'Phone tests', command: 'tsx e2e/phones/run.ts', uses: ['Android bundle', 'iPhone bundle']},
  ],
  [
    {name: 'iPhone bundle', command: 'tsx scripts/bundle.mts ios'},
    {
      name: 'Build',
      command: 'tsx scripts/checkBuild.mts dist/e2e dist/android dist/ios',
      uses: ['Web bundle', 'Android bundle', 'iPhone bundle'],
    },
  ],
  [
    {name: 'Types', command: 'tsc --noEmit'},
    {name: 'Linter', command: 'eslint . --max-warnings 0'},
    {name: 'Format', command: 'prettier --check **/*.{ts,tsx,mts,js,mjs} --log-level warn'},
  ],
  // The bundlers need the other cores.
  [{name: 'Unit tests', command: 'jest --maxWorkers 50%'}],
];

const results = new Map<string, Promise<Result>>();

function run(command: string, isUrgent: boolean) {
  const output: Buffer[] = [];
  const child = spawn('npx', command.split(' '), {
    env: {...process.env, E2E_KEEP_BUILD: '1', E2E_SECOND_TRY: '1'},
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  if (child.pid && !isUrgent) setPriority(child.pid, constants.priority.PRIORITY_BELOW_NORMAL);
  for (const stream of [child.stdout, child.stderr]) stream.on('data', part => output.push(part));
  return new Promise<{ok: boolean; output: string}>(ended => {
    child.on('error', error => ended({ok: false, output: String(error)}));
    child.on('close', status => ended({ok: status === 0, output: Buffer.concat(output).toString()}));
  });
}

async function resultOf({name, command, uses = []}: Check, isUrgent: boolean, before?: Promise<Result>) {
  await before;
  const used = await Promise.all(uses.map(use => results.get(use)!));
  const missing = used.find(result => !result.ok);
  const start = Date.now();
  const {ok, output} = missing
    ? {ok: false, output: `Not run, since "${missing.name}" failed.`}
    : await run(command, isUrgent);
  console.log(`\n── ${name}\n${output.trimEnd()}`);
  return {name, ok, seconds: Math.round((Date.now() - start) / 1000)};
}

async function test() {
  for (const line of lines) {
    let before: Promise<Result> | undefined;
    for (const check of line) results.set(check.name, (before = resultOf(check, line === lines[0], before)));
  }
  const ended = await Promise.all(results.values());

  console.log('');
  for (const {name, ok, seconds} of ended) console.log(`${ok ? '✓' : '✗'} ${name} (${seconds} s)`);
  const failed = ended.filter(({ok}) => !ok).length;
  console.log(`${ended.length - failed} passed, ${failed} failed`);
  process.exit(failed ? 1 : 0);
}

void test();
