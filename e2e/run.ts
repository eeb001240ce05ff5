/** The browser tests, all of them or those of the named files: `npx tsx e2e/run.ts coins gallery`. */
import {readdirSync} from 'node:fs';
import {runVisits} from './visit';

async function run(names: string[]) {
  const files = readdirSync(__dirname).filter(file => file.endsWith('.e2e.ts'));
  for (const file of files) {
    if (!names.length || names.includes(file.replace('.e2e.ts', ''))) await import(`./${file}`);
  }
  await runVisits();
}

void run(process.argv.slice(2));
