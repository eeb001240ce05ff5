import {build} from 'esbuild';

/** A script and all it imports for the browser, with the browser's forms of our modules; its exports in `globalName`. */
export async function browserBundle(entry: string, globalName: string) {
  const {outputFiles} = await build({
    entryPoints: [entry],
    bundle: true,
    write: false,
    globalName,
    jsx: 'automatic',
    loader: {'.js': 'jsx', '.ttf': 'dataurl', '.png': 'dataurl', '.webp': 'dataurl'},
    alias: {'react-native': 'react-native-web'},
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
    define: {
      __DEV__: 'false',
      global: 'globalThis',
      'process.env': '{}',
      'process.env.NODE_ENV': '"production"',
      'process.env.EXPO_OS': '"web"',
    },
    logLevel: 'error',
  });
  return outputFiles[0].text;
}
