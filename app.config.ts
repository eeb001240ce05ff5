import type {ExpoConfig} from 'expo/config';

const config: ExpoConfig = {
  name: 'Quorvin',
  slug: 'quorvin',
  scheme: 'quorvin',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  android: {package: process.env.APP_IDENTIFIER ?? 'com.quorvin.dev'},
  ios: {bundleIdentifier: process.env.APP_IDENTIFIER ?? 'com.quorvin.dev', supportsTablet: false},
  web: {bundler: 'metro', output: 'single', name: 'Quorvin', lang: 'en'},
  experiments: {reactCompiler: true},
  plugins: [
    'expo-font',
    'expo-secure-store',
    'expo-localization',
    'expo-screen-orientation',
    'expo-notifications',
  ],
};

export default config;
