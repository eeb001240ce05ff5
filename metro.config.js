const {getDefaultConfig} = require('expo/metro-config');

// Released scripts hold only what is used, and run a module when it is first needed: the app opens sooner.
process.env.EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH ??= '1';
process.env.EXPO_UNSTABLE_TREE_SHAKING ??= '1';
const released = {transform: {experimentalImportSupport: true, inlineRequires: true}};

const config = getDefaultConfig(__dirname);
const {getTransformOptions} = config.transformer;
config.transformer.getTransformOptions = async (entries, options, dependenciesOf) =>
  options.dev ? getTransformOptions(entries, options, dependenciesOf) : released;

// The settings are written into the transformed files, so each set of them has its own cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

module.exports = config;
