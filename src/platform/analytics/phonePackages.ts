import {NativeModules, TurboModuleRegistry, type TurboModule} from 'react-native';

// A build holds the native part of a service's package only with its key, and an older one may have none. The scripts
// would fail without it.

export const loadAppMetrica = async () =>
  NativeModules.AppMetrica ? import('@appmetrica/react-native-analytics') : null;

export const loadAppsFlyer = async () =>
  NativeModules.RNAppsFlyer ? (await import('react-native-appsflyer')).default : null;

type Crashlytics = TurboModule & {log: (text: string) => void};

/**
 * Adds a text to what Crashlytics sends with a crash. The package's own scripts stay out: they would take errors before
 * our handler.
 */
export const addToCrashLog = (text: string) =>
  TurboModuleRegistry.get<Crashlytics>('NativeRNFBTurboCrashlytics')?.log(text);
