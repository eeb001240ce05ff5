/** Bundles the app for the tests, which then run with E2E_KEEP_BUILD=1: `npx tsx scripts/bundle.mts web`, or `phones`. */
import {BUILD as phones, buildPhones} from '../e2e/phones/bundles';
import {BUILD as web, buildStage} from '../e2e/stage';

const builds = {
  web: () => buildStage(),
  phones: () => buildPhones(),
};
const name = process.argv[2] as keyof typeof builds;
builds[name]();
console.log(`Bundled into ${{web, phones}[name]}`);
