/*
 * Plays the native half of React Native for the app's script. `installReactNative` puts module
 * lookups on the script's global object; a module is built when first asked for, from the methods
 * that the sources or `olderModules` list, the replies of `answers` and the values of `constants`.
 * What the app changes or asks for is kept on the shared `device`, where a visit can look for it.
 * Faults go to `onError`, even where the app itself would carry on.
 */
import {connectionOf, insets, screenSize, type Device} from './device';
import type {NativeMethod, NativeSources} from './nativeSources';
import type {Network} from './network';
import {createNetworking} from './requests';
import type {Screen, ViewNode} from './screen';
import type {ScriptContext} from './scriptContext';

/** What a phone says of itself before it is asked. */
const constants = (device: Device): Record<string, object> => {
  const scale = {scale: 2, fontScale: 1};
  const size = {...screenSize, ...scale};
  // Physical pixels are the size times the scale of 2: a width of 400 would become 800. Android
  // counts 160 dots per inch at scale 1, hence 320.
  const physical = {width: size.width * 2, height: size.height * 2, ...scale, densityDpi: 320};
  return {
    PlatformConstants: {
      isTesting: false,
      reactNativeVersion: {major: 0, minor: 86, patch: 3},
      ...(device.platform === 'android'
        ? {
            Version: 35,
            Release: '15',
            Serial: '',
            Fingerprint: '',
            Model: 'Phone',
            Brand: '',
            uiMode: 'normal',
          }
        : {osVersion: '18.0', systemName: 'iOS', interfaceIdiom: 'phone', forceTouchAvailable: false}),
    },
    DeviceInfo: {
      isEdgeToEdge: true,
      Dimensions: {
        window: size,
        screen: size,
        windowPhysicalPixels: physical,
        screenPhysicalPixels: physical,
      },
    },
    StatusBarManager: {HEIGHT: insets.top, DEFAULT_BACKGROUND_COLOR: 0},
    I18nManager: {isRTL: device.isRTL, doLeftAndRightSwapInRTL: true},
    SourceCode: {scriptURL: 'file:///app/main.bundle'},
    AppState: {initialAppState: 'active'},
    BlobModule: {BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs'},
    RNCSafeAreaContext: {initialWindowMetrics: {insets, frame: {x: 0, y: 0, ...screenSize}}},
    DialogManagerAndroid: {buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3},
    SettingsManager: {settings: {}},
  };
};

/** The gesture library asks every phone for a value that only iPhones have. */
const alwaysAsked = new Set(['then', 'toJSON', '$$typeof', 'forceTouchAvailable']);

/** Views that don't describe themselves in script files. */
const olderViews: Record<string, object> = {
  RNCMaskedView: {
    NativeProps: {androidRenderingMode: 'String'},
    bubblingEventTypes: {},
    directEventTypes: {},
    Commands: {},
  },
};

/** Modules that don't describe themselves there, with the calls that the app relies on. */
const olderModules: Record<string, string[]> = {
  AppMetrica: ['activate', 'reportEvent', 'reportUserProfile', 'reportError', 'requestStartupParams'],
  RNAppsFlyer: ['initSdkWithCallBack', 'stop', 'addListener', 'removeListeners'],
  PCAppsFlyer: ['addListener', 'removeListeners'],
};

/** Modules of debug builds only. */
const developersModules =
  /^(Dev(LoadingView|Menu|Settings)|JSCHeapCapture|LogBox|ReactDevTools|RedBox|SampleTurboModule)/;

/**
 * By module, then by method. An entry is used only if the module's list of methods names it too.
 */
type Answers = Record<string, Record<string, (...values: any[]) => unknown>>;

type Sides = {
  device: Device;
  screen: Screen;
  network: Network;
  sources: NativeSources;
  script: ScriptContext;
  emit: (event: string, content: unknown) => void;
  installWorklets: () => boolean;
  onError: (error: unknown) => void;
};

/** The calls whose answer the app relies on; the others do nothing here. */
function answers({device, screen, network, script, emit, installWorklets, onError}: Sides): Answers {
  const openingLink = {
    getInitialURL: () => script.resolved(device.link),
    openURL: (address: string) => {
      device.asked.push(`open ${address}`);
      return script.resolved(true);
    },
  };
  // The content is written as JSON, so `tellService('report', 'start')` leaves `report "start"`,
  // quotes included. A visit that waits for it has to give exactly this text.
  const tellService = (call: string, content: unknown) =>
    void device.asked.push(`${call} ${JSON.stringify(content)}`);
  // The map belongs to the device and not to the app, so what is stored outlives a restart.
  const {cloud} = device;
  return {
    AppMetrica: {
      activate: config => tellService('start AppMetrica', config),
      reportEvent: name => tellService('report', name),
      reportUserProfile: ({attributes}: {attributes: {type: string; key: string; value: unknown}[]}) =>
        attributes.forEach(({type, key, value}) => tellService(`set ${type} ${key}`, value)),
      requestStartupParams: (_, tell) => tell(script.own({deviceIdHash: 'hash-of-the-phone'}), null),
    },
    RNAppsFlyer: {initSdkWithCallBack: options => tellService('start AppsFlyer', options)},
    CloudStorageCloudKit: {isCloudAvailable: () => script.resolved(true)},
    CloudStorageKVStore: {
      onKVStoreChangedExternally: (tell: (change: object) => void) => {
        // The only change that is ever told: a first sync that brought no keys. Later writes to
        // the map tell the listener nothing, so `remove` has nothing to undo.
        script.later(() => tell(script.own({reason: 'initial_sync', changedKeys: []})));
        return {remove() {}};
      },
      kvGetAllKeys: () => script.resolved(script.own([...cloud.keys()])),
      kvGetAllItems: () => script.resolved(script.own([...cloud].map(([key, value]) => ({key, value})))),
      // `??` turns only a missing entry into null; a stored empty text comes back as it is.
      kvGetItem: (name: string) => script.resolved(cloud.get(name) ?? null),
      kvSetItem: (name: string, text: string) => script.resolved(void cloud.set(name, text)),
      kvRemoveItem: (name: string) => {
        // Deletions are noted for the visit to wait for, unlike writes.
        device.asked.push(`delete ${name}`);
        return script.resolved(void cloud.delete(name));
      },
    },
    Appearance: {getColorScheme: () => (device.isDark ? 'dark' : 'light')},
    AppState: {getCurrentAppState: tell => tell(script.own({app_state: 'active'}))},
    AccessibilityInfo: {
      ...Object.fromEntries(
        ['isReduceMotionEnabled', 'isTouchExplorationEnabled', 'isAccessibilityEnabled'].map(name => [
          name,
          (tell: (isOn: boolean) => void) => tell(false),
        ]),
      ),
      getRecommendedTimeoutMillis: (usual: number, tell: (time: number) => void) => tell(usual),
    },
    ExceptionsManager: {
      // Joins the names of the calls from the innermost outwards: `a` called by `b` reads `in a <
      // b`.
      reportException: ({message, stack}: {message: string; stack: {methodName: string}[]}) =>
        onError(new Error(`${message}\n  in ${stack.map(({methodName}) => methodName).join(' < ')}`)),
    },
    I18nManager: {
      forceRTL: (isForced: boolean) => {
        // The constants were read from the device at installation, so the app sees the new
        // direction only after the modules have been installed again.
        device.isRTL = isForced;
      },
    },
    IntentAndroid: openingLink,
    LinkingManager: openingLink,
    NativeDOMCxx: {
      linkRootNode: () => ({}),
      getBoundingClientRect: (node: ViewNode) => screen.measure(node),
      // This callback takes the position on the page as its last two values, which are always 0
      // here.
      measure: (node: ViewNode, tell) => tell(...screen.measure(node), 0, 0),
      measureInWindow: (node: ViewNode, tell) => tell(...screen.measure(node)),
      // The view to measure against is ignored: the answer is the same as for the window.
      measureLayout: (node: ViewNode, _root, _fail, tell) => tell(...screen.measure(node)),
    },
    NativeMicrotasksCxx: {queueMicrotask: script.global.queueMicrotask},
    NativePerformanceCxx: {now: () => performance.now()},
    Networking: createNetworking(device.platform, network, emit),
    ReanimatedModule: {installTurboModule: () => true},
    RNCWebViewModule: {
      shouldStartLoadWithLockIdentifier: (isAllowed: boolean) =>
        device.asked.push(isAllowed ? 'leave the page' : 'keep the page'),
    },
    RNShare: {
      open: ({url, urls = []}: {url?: string; urls?: string[]}) => {
        // A single `url` goes before the list; two entries of `urls` are noted with a comma
        // between them.
        device.asked.push(`share ${url ?? urls.join()}`);
        return script.resolved(script.own({success: true, message: ''}));
      },
    },
    RNCNetInfo: {getCurrentState: () => script.resolved(script.own(connectionOf(device)))},
    WorkletsModule: {installTurboModule: installWorklets},
  };
}

/** Puts React Native's own modules and those of its kind where the bundle looks for them. */
export function installReactNative(sides: Sides) {
  const {device, sources, script, onError} = sides;
  // Taken once for each installation, while most answers read the device when they are called.
  const known = constants(device);
  const special = answers(sides);

  const createModule = (name: string) => {
    const methods =
      sources.modules.get(name) ??
      olderModules[name]?.map((method): NativeMethod => ({name: method, isAsync: false}));
    // Null tells the app that the phone lacks the module. Those for developers are refused even
    // when the sources describe them.
    if (!methods || developersModules.test(name)) return null;
    const own = methods.map(({name: method, isAsync}) => {
      // Without an answer of its own, an asynchronous method still gives a promise, so that an app
      // awaiting it goes on; the others return undefined.
      const answer = special[name]?.[method] ?? (() => (isAsync ? script.resolved() : undefined));
      return [method, answer];
    });
    // `getConstants` comes after the spread, so it replaces a method of that name from the list.
    return new Proxy<Record<string, unknown>>(
      {...Object.fromEntries(own), getConstants: () => script.own(known[name] ?? {})},
      {
        get(module, key) {
          // A name that the module lacks is reported, though the app gets undefined and may go on.
          // Symbols and `alwaysAsked` are let through: `then`, for one, is read whenever a promise
          // resolves with the module.
          if (typeof key === 'string' && !(key in module) && !alwaysAsked.has(key)) {
            onError(new Error(`The phone's module ${name} has no "${key}".`));
          }
          return module[key as string];
        },
      },
    );
  };
  const modules = new Map<string, ReturnType<typeof createModule>>();
  const moduleNamed = (name: string) => {
    // Asks with `has`, since null is a result worth keeping too. A module asked for twice is the
    // same object.
    if (!modules.has(name)) modules.set(name, createModule(name));
    return modules.get(name);
  };

  // Has to happen before the bundle looks up its first module. The two lookups share one cache,
  // but for an absent module the first gives null and the second undefined.
  Object.assign(script.global, {
    __turboModuleProxy: moduleNamed,
    nativeModuleProxy: new Proxy({}, {get: (_, name) => moduleNamed(String(name)) ?? undefined}),
    RN$Bridgeless: true,
    RN$LegacyInterop_UIManager_getConstants: () => script.own(olderViews),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: (name: string) => script.own(olderViews[name]),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => script.own({}),
    nativePerformanceNow: () => performance.now(),
  });
}
