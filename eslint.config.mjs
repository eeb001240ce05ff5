import {createTypeScriptImportResolver} from 'eslint-import-resolver-typescript';
import importX from 'eslint-plugin-import-x';
import reactHooks from 'eslint-plugin-react-hooks';
import tseslint from 'typescript-eslint';

// From low to high: a folder imports only from its own layer and the ones before it.
const layers = [
  ['types', 'settings', 'theme'],
  ['platform'],
  ['constants', 'translations', 'icons', 'images', 'model'],
  ['store'],
  ['api/client'],
  ['utils'],
  ['api'],
  ['workers'],
  ['components', 'screens'],
  ['app'],
];
const inSrc = folder => `./src/${folder}`;

const zones = layers.slice(0, -1).flatMap((folders, level) => {
  const above = layers.slice(level + 1).flat();
  return folders.map(folder => ({
    target: inSrc(folder),
    from: [...above.map(inSrc), './server', './e2e'],
    // a layer's folder may hold a lower one: the bare clients live inside the request functions' folder
    except: undefined,
    message: 'Imports point down only; the order of the folders is in docs/architecture.md.',
  }));
});

export default tseslint.config(
  {ignores: ['dist', 'node_modules', '.expo', 'android', 'ios']},
  ...tseslint.configs.recommended,
  reactHooks.configs.flat['recommended-latest'],
  {
    files: ['**/*.{ts,tsx}'],
    plugins: {'import-x': importX},
    settings: {
      'import-x/resolver-next': [createTypeScriptImportResolver({project: './tsconfig.json'})],
      'import-x/extensions': ['.ts', '.tsx'],
    },
    rules: {
      'import-x/no-cycle': 'error',
      'import-x/no-restricted-paths': ['error', {zones: zones.map(({except: _, ...zone}) => zone)}],
      '@typescript-eslint/no-explicit-any': 'off',
      '@typescript-eslint/no-unused-vars': ['error', {argsIgnorePattern: '^_', varsIgnorePattern: '^_'}],
    },
  },
  {
    files: ['src/{workers,components,screens,app}/**/*.{ts,tsx}'],
    rules: {
      'no-restricted-imports': [
        'error',
        {patterns: [{group: ['#/utils/*'], message: 'Use the one namespace: import {utils} from "#/utils".'}]},
      ],
    },
  },
  {
    files: ['*.config.js', 'scripts/**/*.js', '**/*.cjs'],
    rules: {'@typescript-eslint/no-require-imports': 'off'},
  },
);
