import {after, describe, test} from 'node:test';
import {createServers} from '../../server/createServers';
import type {World} from '../../server/world';
import {readBundle} from './bundles';
import {readNativeSources, type Platform} from './nativeSources';
import {createPhone, type Phone} from './phone';

type Steps = (phone: Phone, world: World) => Promise<void>;

type Start = {
  /** The app has just been installed, and begins with the consent. */
  isNew?: boolean;
};

const visits: {name: string; steps: Steps; start: Start}[] = [];

/**
 * One person's visit on a phone of each kind, on which the app has run before: it opens on the market. An error that
 * the app doesn't catch fails the visit.
 */
export const phoneVisit = (name: string, steps: Steps, start: Start = {}) =>
  void visits.push({name, steps, start});

/** Runs all visits that have been told on the last bundles, both kinds of phones side by side. */
export const runPhoneVisits = () =>
  describe('phones', {concurrency: true}, () => {
    // The visits of one kind share its servers.
    for (const platform of ['android', 'ios'] as const)
      describe(platform, {concurrency: false}, () => runOn(platform));
  });

async function runOn(platform: Platform) {
  const calls: string[] = [];
  const servers = createServers({
    port: 0,
    selvarPort: 0,
    isBannerPollAnswered: true,
    onCall: ({method, url}, {statusCode}) => calls.push(`${statusCode} ${method} ${url}`),
  });
  const urls = await servers.start();
  const build = {
    bundle: readBundle(platform),
    sources: readNativeSources(platform),
    servers: {'http://localhost:4100/': urls.main, 'http://localhost:4101/': urls.selvar},
  };
  after(() => servers.stop());

  for (const {name, steps, start} of visits) {
    test(name, {timeout: 300_000}, async () => {
      servers.world.reset();
      calls.length = 0;
      const phone = createPhone(platform, build, calls, start.isNew);
      try {
        await steps(phone, servers.world);
        phone.check();
      } finally {
        phone.close();
      }
    });
  }
}
