// Node's own fetch stays: the one for phones reaches no server here.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';
// Nothing answers here: a server that happens to run would tell the device's address.
process.env.EXPO_PUBLIC_ADDRESS_LOOKUP_URL = 'http://localhost:1/';

/** What needs no phone around it; the routes' tests ask with the app's own client. */
const plainTests = ['src/model/**', 'server', 'server/!(routes)/**'].map(
  folder => `<rootDir>/${folder}/*.test.ts`,
);
const ourModules = {'^#/(.*)$': '<rootDir>/src/$1'};

/** @type {import('jest').Config} */
const phone = {
  displayName: 'app',
  preset: 'jest-expo',
  resolver: 'react-native-worklets/jest/resolver',
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  testMatch: ['<rootDir>/{src/!(model),server/routes}/**/*.test.{ts,tsx}'],
  moduleNameMapper: {
    '^#/platform/(storage|exchange)/(documents|notifications|secureStore)$':
      '<rootDir>/src/platform/$1/inMemory/$2',
    // the native view can't be animated under Node
    '^#/platform/drawing/blur$': '<rootDir>/src/platform/drawing/blur.web',
    ...ourModules,
    '^@react-native-community/netinfo$': '@react-native-community/netinfo/jest/netinfo-mock',
    // the charts' packages as scripts: Jest doesn't transform their modules
    '^(d3-[a-z-]+)$': '<rootDir>/node_modules/$1/dist/$1.js',
  },
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo(nent)?/.*|@expo-google-fonts/.*|react-navigation|@react-navigation/.*|@shopify/flash-list|react-redux|redux|redux-saga|@redux-saga/.*|typed-redux-saga|@noble/.*|@amplitude/.*|d3-.*|internmap)/?)',
  ],
};

/** @type {import('jest').Config} */
const plain = {
  displayName: 'server and model',
  testEnvironment: 'node',
  testMatch: plainTests,
  // Node has `crypto` itself, so the phones' package is only named, never called.
  moduleNameMapper: {...ourModules, '^expo-crypto$': '<rootDir>/node_modules/expo-crypto/package.json'},
  transform: {'\\.[jt]s$': ['babel-jest', {caller: {name: 'metro', platform: 'web'}}]},
  transformIgnorePatterns: ['node_modules/(?!@noble/)'],
};

// They run beside the bundler, which may hold them up.
/** @type {import('jest').Config} */
module.exports = {projects: [phone, plain], testTimeout: 30_000};
