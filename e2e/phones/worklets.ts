/*
 * Gives worklets a second script engine beside the app's and puts into both the global functions
 * that the animation library calls. Functions and values cross between the two only as parcels,
 * which `open` unpacks for the engine that will use them. Work for the UI side runs either at
 * once, with its result handed back, or later by a timer of that engine. Nothing is drawn from it:
 * updates of props are dropped. The app's side has its module only after `install`, and `close`
 * stops the UI engine.
 */
import {callRemote, createPacker, open, parcel, type Parcel} from './parcels';
import {createScriptContext, type ScriptContext} from './scriptContext';

const UI_RUNTIME = 2;

/** Modules whose further calls do nothing here. */
const silent = (own: Record<string, unknown>) =>
  new Proxy(own, {get: (module, key) => module[key as string] ?? (() => undefined)});

/**
 * Animations and gestures run their functions ("worklets") in a script of their own, which gets their text. Here they
 * run as on phones: one that calls what it can't reach, or whose text the build left out, fails.
 */
export function installWorklets(app: ScriptContext, onError: (error: unknown) => void) {
  const ui = createScriptContext(onError);

  // Runs a job in a later turn. Its microtasks are flushed right after it; if the job throws, the
  // flush is skipped and the error goes to `onError`.
  const runLater = (job: () => void) =>
    ui.later(() => {
      job();
      ui.global.__callMicrotasks?.();
    });
  // Runs at once and hands the result back into the app's engine; a worklet that returns nothing
  // gives undefined.
  const runNow = (worklet: Parcel) => {
    const result: Parcel | undefined = open(worklet, ui)();
    return result && open(result, app);
  };

  const createShareable = (
    _: number,
    initial: Parcel,
    _isNow: boolean,
    forHost: Parcel,
    forGuest: Parcel,
  ) => {
    // One value with two faces: the UI engine, its host, unpacks the initial value itself, while
    // any other engine gets a guest that refers back to `shared`. Naming `shared` inside its own
    // definition works because the function runs only when the parcel is opened.
    const shared: Parcel = parcel(script =>
      script === ui
        ? ui.global.__shareableHostUnpacker(open(initial, ui), open(forHost, ui))
        : script.global.__shareableGuestUnpacker(UI_RUNTIME, shared, open(forGuest, script)),
    );
    return shared;
  };

  const proxyOf = (home: ScriptContext) =>
    silent({
      ...createPacker(home),
      createShareable,
      loadUnpackers(...texts: string[]) {
        // Code, place and source map of each.
        for (let at = 0; at < texts.length; at += 3) ui.run(`(${texts[at]})()`);
      },
      registerCustomSerializable: (determine: Parcel, pack: Parcel, unpack: Parcel, type: number) => {
        // The three functions are opened for the UI engine and entered under the type's number;
        // the same number again replaces them.
        ui.global.__customSerializationRegistry[type] = {
          determine: open(determine, ui),
          pack: open(pack, ui),
          unpack: open(unpack, ui),
        };
      },
      getStaticFeatureFlag: () => false,
      runOnUISync: runNow,
      // The id is ignored, as there is just one engine besides the app's.
      runOnRuntimeSyncWithId: (_: number, worklet: Parcel) => runNow(worklet),
      // This parcel holds a list and is opened only when the job runs, whereas the single worklet
      // below is opened at once and merely run later.
      scheduleOnUI: (worklets: Parcel) =>
        runLater(() => open(worklets, ui).forEach((worklet: () => void) => worklet())),
      scheduleOnRuntimeWithId: (_: number, worklet: Parcel) => runLater(open(worklet, ui)),
      // The arguments come as one parcel with a list, while `callRemote` takes a parcel for each,
      // so the list is opened and every item wrapped again.
      scheduleOnRN: (stand: object, values?: Parcel) =>
        callRemote(stand, ...(values ? open(values, app).map((item: unknown) => parcel(() => item)) : [])),
      handlePromise: callRemote,
      reportFatalErrorOnJS: (message: string, stack: string) => onError(new Error(`${message}\n${stack}`)),
    });

  const packer = createPacker(ui);
  // The packer's functions are entered with an underscore before their names. They are spread
  // after the fixed entries and would win over one of the same name;
  // `_createSerializableSynchronizable` comes later still and stays as written.
  Object.assign(ui.global, {
    global: ui.global,
    __DEV__: false,
    __RUNTIME_KIND: UI_RUNTIME,
    __RUNTIME_NAME: 'UI',
    _WORKLET: true,
    __workletsModuleProxy: proxyOf(ui),
    __nativeRequestAnimationFrame: ui.timers.requestAnimationFrame,
    performance: {now: () => performance.now()},
    _toString: String,
    _log: () => {},
    _getAnimationTimestamp: () => performance.now(),
    _updateProps: () => {},
    _maybeFlushUIUpdatesQueue: () => {},
    _measure: () => null,
    _dispatchCommand: () => {},
    _setGestureState: () => {},
    ...Object.fromEntries(Object.entries(packer).map(([name, pack]) => [`_${name}`, pack])),
    _createSerializableSynchronizable: (content: Parcel) => content,
  });

  // Kind 1 marks the app's side, as 2 marks the UI's. The worklets module stays undefined until
  // `install` has been called.
  Object.assign(app.global, {
    _WORKLET: false,
    __RUNTIME_KIND: 1,
    __workletsModuleProxy: undefined,
    __reanimatedModuleProxy: silent({
      getStaticFeatureFlag: () => false,
      registerEventHandler: () => 1,
      registerSensor: () => -1,
    }),
    _getAnimationTimestamp: () => performance.now(),
  });
  return {
    /** The app's script asks for this before anything else of the library. */
    install: () => {
      app.global.__workletsModuleProxy = proxyOf(app);
      return true;
    },
    close: ui.close,
  };
}
