import type * as phone from './deviceFacts';

/** The browser names itself and its system in one text; there is no shop and no installed build. */
export const deviceFacts: typeof phone.deviceFacts = {
  device: () => navigator.userAgent,
  brand: () => null,
  model: () => navigator.platform,
  system: () => null,
  systemVersion: () => null,
  buildNumber: () => null,
  installReferrer: () => Promise.resolve(''),
  firstInstallTime: () => Promise.resolve(null),
};
