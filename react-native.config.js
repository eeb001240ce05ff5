const {existsSync} = require('node:fs');
const {join} = require('node:path');

// Android Studio and CocoaPods ask for this list, too, and read no settings themselves.
for (const name of ['.env.local', '.env']) {
  const file = join(__dirname, name);
  if (existsSync(file)) process.loadEnvFile(file);
}
const {env} = process;

const none = {android: null, ios: null};
const firebase = env.GOOGLE_SERVICES_ANDROID && env.GOOGLE_SERVICES_IOS ? {} : none;

/** A build holds the native part of such a package only with the access to its service. */
module.exports = {
  dependencies: {
    '@appmetrica/react-native-analytics': {platforms: env.EXPO_PUBLIC_APPMETRICA_KEY ? {} : none},
    '@react-native-firebase/app': {platforms: firebase},
    '@react-native-firebase/crashlytics': {platforms: firebase},
    'react-native-appsflyer': {platforms: env.EXPO_PUBLIC_APPSFLYER_KEY ? {} : none},
    'react-native-cloud-storage': {platforms: env.ICLOUD_CONTAINER ? {android: null} : none},
  },
};
