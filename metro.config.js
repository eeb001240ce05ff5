const {createHash} = require('node:crypto');
const {readFileSync} = require('node:fs');
const {join} = require('node:path');
const {getConfig} = require('expo/config');
const {getDefaultConfig} = require('expo/metro-config');

// Released scripts hold only what is used, and run a module when it is first needed: the app opens sooner.
process.env.EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH ??= '1';
process.env.EXPO_UNSTABLE_TREE_SHAKING ??= '1';
const released = {transform: {experimentalImportSupport: true, inlineRequires: true}};

const config = getDefaultConfig(__dirname);
const {getTransformOptions} = config.transformer;
config.transformer.getTransformOptions = async (entries, options, dependenciesOf) =>
  options.dev ? getTransformOptions(entries, options, dependenciesOf) : released;

// What is written into the transformed files, beside their own text, or decides how they are transformed: the settings,
// the app's configuration and the installed packages. Each set of them has a cache of its own, so none is ever stale.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
const {exp} = getConfig(__dirname, {skipSDKVersionRequirement: true});
// without what names this folder
const app = {...exp, _internal: undefined};
const packages = readFileSync(join(__dirname, 'package-lock.json'), 'utf8');
const sources = JSON.stringify([settings.sort(), app, packages]);
config.cacheVersion = createHash('sha256').update(sources).digest('hex');

module.exports = config;
