import {withPodfileProperties, type ConfigPlugin} from 'expo/config-plugins';

/** Crashlytics comes as frameworks. Packages that reach into those of others must then be part of the app itself. */
const withFrameworks: ConfigPlugin = config =>
  withPodfileProperties(config, change => {
    Object.assign(change.modResults, {
      'ios.useFrameworks': 'static',
      'ios.forceStaticLinking': JSON.stringify(['RNFBApp', 'RNFBCrashlytics', 'react-native-appsflyer']),
    });
    return change;
  });

export default withFrameworks;
