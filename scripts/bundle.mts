/** Bundles the app for the tests, which then run with E2E_KEEP_BUILD=1: `npx tsx scripts/bundle.mts web`, `android` or `ios`. */
import {buildPhone} from '../e2e/phones/bundles';
import {buildStage} from '../e2e/stage';

const builds = {
  web: buildStage,
  android: () => buildPhone('android'),
  ios: () => buildPhone('ios'),
};
builds[process.argv[2] as keyof typeof builds]();
