import type {Device} from './device';
import {installExpo} from './expoSide';
import type {NativeSources} from './nativeSources';
import {createNetwork} from './network';
import {installReactNative} from './reactNativeSide';
import {createScreen} from './screen';
import {createScriptContext} from './scriptContext';
import {installWorklets} from './worklets';

/** What a phone's app is made of. */
export type Build = {
  /** The script as it is released. */
  bundle: string;
  sources: NativeSources;
  /** The servers' addresses that the bundle knows, with those that stand for them here. */
  servers: Record<string, string>;
};

type Rejections = {onUnhandled?: (id: number, error: unknown) => void};

/**
 * Starts the app on a device, as a tap on its icon does: its bundle runs in an empty script that has only what Hermes
 * and the native side bring.
 */
export function startApp(
  device: Device,
  {bundle, sources, servers}: Build,
  onError: (error: unknown) => void,
) {
  const script = createScriptContext(onError);
  const worklets = installWorklets(script, onError);
  const screen = createScreen(script, onError);
  const network = createNetwork(device, servers, onError);

  const callable: Record<string, () => any> = {};
  const emit = (event: string, content: unknown) =>
    callable.RCTDeviceEventEmitter().emit(event, script.own(content));

  let rejections: Rejections = {};
  Object.assign(script.global, script.timers, {
    TextEncoder,
    atob,
    btoa,
    HermesInternal: {
      hasPromise: () => true,
      getRuntimeProperties: () => script.own({}),
      enablePromiseRejectionTracker: (tracker: Rejections) => {
        rejections = tracker;
      },
    },
    RN$registerCallableModule: (name: string, find: () => unknown) => {
      callable[name] = find;
    },
    nativeLoggingHook: (text: string) => {
      if (process.env.E2E_PHONE_LOG) console.log(text);
    },
  });
  installReactNative({
    device,
    screen,
    network,
    sources,
    script,
    emit,
    installWorklets: worklets.install,
    onError,
  });
  installExpo({device, sources, network, script});

  const onRejection = (error: unknown, promise: unknown) => {
    if (!(promise instanceof script.global.Promise)) return;
    onError(error);
    rejections.onUnhandled?.(0, error);
  };
  process.on('unhandledRejection', onRejection);

  script.run(bundle, `${device.platform}.bundle`);
  let rootTag = 1;
  const draw = () =>
    callable.AppRegistry().runApplication('main', script.own({rootTag, initialProps: {}, fabric: true}));
  draw();
  return {
    screen,
    emit,
    /** Android ends the app's window and makes a new one within the same script. */
    drawAnew() {
      screen.end(rootTag);
      script.global.RN$stopSurface(rootTag);
      rootTag += 10;
      draw();
    },
    close() {
      process.off('unhandledRejection', onRejection);
      [script, worklets, network].forEach(part => part.close());
    },
  };
}
