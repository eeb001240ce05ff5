// Node's own fetch stays: the one for phones reaches no server here.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo',
  resolver: 'react-native-worklets/jest/resolver',
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  testMatch: ['<rootDir>/{src,server}/**/*.test.{ts,tsx}'],
  moduleNameMapper: {
    '^#/platform/(storage|exchange)/(documents|notifications|secureStore)$':
      '<rootDir>/src/platform/$1/inMemory/$2',
    // the native view can't be animated under Node
    '^#/platform/drawing/blur$': '<rootDir>/src/platform/drawing/blur.web',
    '^#/(.*)$': '<rootDir>/src/$1',
    '^@react-native-community/netinfo$': '@react-native-community/netinfo/jest/netinfo-mock',
    // the charts' packages as scripts: Jest doesn't transform their modules
    '^(d3-[a-z-]+)$': '<rootDir>/node_modules/$1/dist/$1.js',
  },
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo(nent)?/.*|@expo-google-fonts/.*|react-navigation|@react-navigation/.*|@shopify/flash-list|react-redux|redux|redux-saga|@redux-saga/.*|typed-redux-saga|@noble/.*|@amplitude/.*|d3-.*|internmap)/?)',
  ],
};
