import {createDevice, type Device} from './device';
import {installExpo} from './expoSide';
import type {NativeSources} from './nativeSources';
import {createNetwork} from './network';
import {installReactNative} from './reactNativeSide';
import {createScreen} from './screen';
import {createScriptContext} from './scriptContext';
import {installWorklets} from './worklets';

type Options = {
  device: Device;
  bundle: string;
  sources: NativeSources;
  /** The addresses that the bundle knows, and those that play them. */
  servers: Record<string, string>;
  onError: (error: unknown) => void;
};

/** Starts the app on a device, as a tap on its icon would. */
export function startApp({device, bundle, sources, servers, onError}: Options) {
  const script = createScriptContext(onError);
  const screen = createScreen(script);
  const network = createNetwork(device, servers);
  const callable: Record<string, () => any> = {};
  const emit = (event: string, ...values: unknown[]) =>
    callable.RCTDeviceEventEmitter().emit(event, ...(values.length ? [script.own(values)] : []));

  Object.assign(script.global, script.timers, {
    TextEncoder,
    atob,
    btoa,
    RN$registerCallableModule: (name: string, find: () => any) => {
      callable[name] = find;
    },
    HermesInternal: {hasPromise: () => true, getRuntimeProperties: () => ({}), enablePromiseRejectionTracker() {}},
    nativeLoggingHook: (text: string, level: number) => {
      if (process.env.PHONE_LOG) console.log(`[${level}] ${text.slice(0, 2000)}`);
    },
  });
  const worklets = installWorklets(script, onError);
  installReactNative({device, screen, network, sources, script, emit, onError, installWorklets: worklets.install});
  installExpo({device, sources, script});

  script.run(bundle, `${device.platform}.bundle`);
  callable.AppRegistry().runApplication('main', script.own({rootTag: 11, initialProps: {}, fabric: true}));
  return {screen, emit, script, close() { worklets.close(); network.close(); script.close(); }};
}
export {createDevice};
