/**
 * The phones' tests: `npx tsx e2e/phones/run.ts`. Their release bundles run here beside a development server, and the
 * native projects are generated. E2E_KEEP_BUILD=1 takes the last bundles again; E2E_PHONE_LOG=1 shows the app's log.
 */
import {readdirSync} from 'node:fs';
import {buildPhone} from './bundles';
import {runPhoneVisits} from './phoneVisit';
import {checkProjects} from './projects';

async function run() {
  if (!process.env.E2E_KEEP_BUILD) (['android', 'ios'] as const).forEach(buildPhone);
  for (const file of readdirSync(__dirname)) if (file.endsWith('.phone.ts')) await import(`./${file}`);
  checkProjects();
  runPhoneVisits();
}

void run();
