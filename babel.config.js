module.exports = api => {
  const isWeb = api.caller(caller => caller?.platform === 'web');
  return {
    presets: [
      // Phones run worklets from their text; for browsers it would only make the script longer.
      {plugins: [['react-native-worklets/plugin', {omitNativeOnlyData: isWeb}]]},
      ['babel-preset-expo', {worklets: false, reanimated: false}],
    ],
  };
};
