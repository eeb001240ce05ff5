/*
 * Sends events, user properties and errors to AppMetrica. Every report goes through send(), which
 * waits for one promise that start() resolves once the package is activated, so early reports are
 * held back and not lost.
 */
import {loadAppMetrica} from './phonePackages';
import type {AnalyticsService, Properties} from './service';

type Package = NonNullable<Awaited<ReturnType<typeof loadAppMetrica>>>;

export function appMetrica(apiKey: string | undefined): AnalyticsService {
  let opened = (_: Package | null) => {};
  const started = new Promise<Package | null>(resolve => (opened = resolve));

  /** What is reported before the service has started waits for it. */
  async function send(step: (loaded: Package) => void) {
    // Without a key this ends at once instead of waiting for a start that never resolves the
    // promise.
    const loaded = apiKey && (await started);
    if (loaded) step(loaded);
  }

  return {
    isOn: Boolean(apiKey),
    async start() {
      if (!apiKey) return;
      const loaded = await loadAppMetrica();
      // The loader gives null where the build lacks the native part; nothing is activated then,
      // and the waiting reports are dropped.
      loaded?.default.activate({
        apiKey,
        crashReporting: true,
        nativeCrashReporting: true,
        sessionsAutoTracking: true,
        // It would report every link that opens the app, also those that bring a sign-in's code.
        appOpenTrackingEnabled: false,
      });
      // This comes after activate(), as it releases the waiting reports, which need an active
      // service.
      opened(loaded);
    },
    deviceId: () =>
      new Promise(resolve => {
        // A reply without the hash gives an empty name.
        void send(({default: service, DEVICE_ID_HASH_KEY}) =>
          service.requestStartupParams(found => resolve(found?.deviceIdHash ?? ''), [DEVICE_ID_HASH_KEY]),
        );
      }),
    event: (name, properties) => void send(({default: service}) => service.reportEvent(name, properties)),
    userProperties: properties =>
      void send(loaded => loaded.default.reportUserProfile(profileOf(properties, loaded))),
    error: (kind, message) => void send(({default: service}) => service.reportError(kind, message)),
  };
}

/** Each property as an attribute of its kind. */
function profileOf(properties: Properties, {UserProfile, Attributes}: Package) {
  const profile = new UserProfile();
  for (const [name, value] of Object.entries(properties)) {
    if (typeof value === 'number') profile.apply(Attributes.customNumber(name).withValue(value));
    else if (typeof value === 'boolean') profile.apply(Attributes.customBoolean(name).withValue(value));
    else profile.apply(Attributes.customString(name).withValue(value));
  }
  return profile;
}
