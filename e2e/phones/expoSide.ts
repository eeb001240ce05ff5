/*
 * Builds the `expo` global on which the bundle finds its native modules. Which members a module
 * declares comes from the lists read out of the packages' native sources; the answers written here
 * fill in those that need a result, and `memberOf` turns each into a class, a value or a call. A
 * module is made when it is first asked for and then kept. Files and secrets are held by the
 * device and not here, so the next start finds them again.
 */
import {randomUUID, webcrypto} from 'node:crypto';
import type {Device} from './device';
import {EventEmitter, NativeModule, SharedObject, SharedRef, type Listener} from './expoObjects';
import {fileClasses} from './files';
import type {ExpoMember, NativeSources} from './nativeSources';
import type {Network} from './network';
import {fetchClasses} from './requests';
import type {ScriptContext} from './scriptContext';

type Sides = {device: Device; sources: NativeSources; network: Network; script: ScriptContext};
type Answers = Record<string, Record<string, unknown>>;

/** The calls and values that the app relies on; the others do nothing here, or are empty. */
const answers = ({device, network, script}: Sides): Answers => ({
  ExpoApplication: {
    applicationId: 'com.quorvin.dev',
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
    // Answers are written as plain functions even for asynchronous members: `memberOf` adds the
    // promise according to the declared kind.
    getInstallationTimeAsync: () => Date.now(),
  },
  ExpoAsset: {downloadAsync: () => 'file:///cache/asset'},
  ExpoCrypto: {getRandomValues: (array: Uint8Array) => void webcrypto.getRandomValues(array), randomUUID},
  ExpoDevice: {modelName: 'Test phone'},
  ExpoFetchModule: fetchClasses(network, script),
  ExpoFontLoader: {getLoadedFonts: () => []},
  ExpoLocalization: {
    getLocales: () => [{languageTag: 'en-US', languageCode: 'en', regionCode: 'US', textDirection: 'ltr'}],
    getCalendars: () => [{calendar: 'gregory', timeZone: 'UTC'}],
  },
  ExpoNotificationPermissionsModule: {getPermissionsAsync: () => ({granted: true})},
  ExpoSecureStore: {
    // A key that was never stored gives null, not undefined.
    getValueWithKeyAsync: (key: string) => device.secrets.get(key) ?? null,
    setValueWithKeyAsync: (value: string, key: string) => void device.secrets.set(key, value),
    deleteValueWithKeyAsync: (key: string) => void device.secrets.delete(key),
  },
  ExpoTrackingTransparency: {
    requestPermissionsAsync: () => void device.asked.push('permission to track'),
    getAdvertisingId: () => '',
  },
  ExponentConstants: {manifest: '{"name":"Quorvin","slug":"quorvin"}', executionEnvironment: 'bare'},
  FileSystem: {
    documentDirectory: 'file:///documents/',
    cacheDirectory: 'file:///cache/',
    ...fileClasses(device),
  },
});

/** Puts Expo's native side where the bundle looks for it. */
export function installExpo(sides: Sides) {
  const {sources, script} = sides;
  const special = answers(sides);

  // Without an answer a class becomes an empty shared object, a value null, and a call one that
  // returns undefined. Results of calls pass through `script.own` before the app gets them, and
  // those of asynchronous ones through `script.resolved` as well.
  const memberOf = (kind: ExpoMember, answer: unknown) => {
    if (kind === 'class') return answer ?? class extends SharedObject {};
    if (kind === 'value') return answer ?? null;
    const call = (answer ?? (() => undefined)) as Listener;
    return kind === 'function'
      ? (...values: unknown[]) => script.own(call(...values))
      : (...values: unknown[]) => script.resolved(script.own(call(...values)));
  };

  function createModule(name: string) {
    const members = sources.expoModules.get(name);
    if (!members) return undefined;
    // Laid over the raw answers last, so that a declared member is the wrapped one. View
    // properties are left out, as `getViewConfig` reports them.
    const own = [...members]
      .filter(([, kind]) => kind !== 'view property')
      .map(([key, kind]) => [key, memberOf(kind, special[name]?.[key])]);
    // What a module doesn't have on this platform is missing here too; the packages look for it themselves.
    return Object.assign(new NativeModule(), special[name], Object.fromEntries(own));
  }
  const modules = new Map<string, ReturnType<typeof createModule>>();

  script.global.expo = {
    modules: new Proxy(
      {},
      {
        get(_, key) {
          const name = String(key);
          // Asks `has` and not the value, so that a missing module is also looked up only once.
          // Keeping the object matters too: listeners added to a module must still be there at the
          // next access.
          if (!modules.has(name)) modules.set(name, createModule(name));
          return modules.get(name);
        },
      },
    ),
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    uuidv4: randomUUID,
    uuidv5: randomUUID,
    reloadAppAsync: () => script.resolved(),
    getViewConfig: (name: string) => {
      const members = [...(sources.expoModules.get(name) ?? [])];
      // A view that the sources don't know gets a config without attributes.
      const properties = members.filter(([, kind]) => kind === 'view property').map(([key]) => [key, true]);
      return script.own({validAttributes: Object.fromEntries(properties), directEventTypes: {}});
    },
    cacheDir: 'file:///cache/',
    documentsDir: 'file:///documents/',
  };
}
