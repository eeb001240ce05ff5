import {readdirSync, readFileSync} from 'node:fs';
import {basename, dirname} from 'node:path';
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
  ['client'],
  ['utils'],
  ['api'],
  ['workers'],
  ['components'],
  ['screens'],
  ['shell'],
];
const inSrc = folder => `./src/${folder}`;

const zones = layers.flatMap((folders, level) =>
  folders.flatMap(folder =>
    [
      ...layers
        .slice(level + 1)
        .flat()
        .map(inSrc),
      './server',
      './e2e',
    ].map(from => ({
      target: inSrc(folder),
      from,
      message: 'Imports point down only; the order of the folders is in docs/architecture.md.',
    })),
  ),
);

// A screen's folder is one area of the app: it knows no other area, and opens other screens by their route.
const areas = readdirSync('src/screens').map(area => ({
  target: `./src/screens/${area}`,
  from: './src/screens',
  except: [`./${area}`],
  message: 'What several areas show stands in src/components; other screens are opened by their route.',
}));

// What only browsers have ends the app on phones. Types and tests don't notice: there everything is known.
const onPhones = [
  ...[
    'AbortController',
    'AbortSignal',
    'Blob',
    'FormData',
    'TextDecoder',
    'TextEncoder',
    'URL',
    'URLSearchParams',
  ],
  ...['atob', 'btoa', 'clearInterval', 'clearTimeout', 'console', 'fetch', 'performance', 'queueMicrotask'],
  ...['cancelAnimationFrame', 'requestAnimationFrame', 'setInterval', 'setTimeout'],
];
const browserTypes = readFileSync('node_modules/typescript/lib/lib.dom.d.ts', 'utf8');
const browserGlobals = [
  'Atomics',
  'FinalizationRegistry',
  'Intl',
  'Iterator',
  'SharedArrayBuffer',
  'WebAssembly',
]
  .concat([...browserTypes.matchAll(/^declare (?:var|function) (\w+)/gm)].map(([, name]) => name))
  .filter(name => !onPhones.includes(name));

// What the language has and the phones' engine lacks, for typed arrays at least; nothing brings a substitute.
const missingOnPhones = [
  'MemberExpression[property.name=/^(toSorted|toReversed|with)$/]',
  'MemberExpression[object.name=/^(Array|Map|Object|Promise)$/][property.name=/^(fromAsync|groupBy|try|withResolvers)$/]',
  // what iterators do by themselves
  'MemberExpression[property.name=/^(drop|every|filter|find|flatMap|forEach|map|reduce|some|take|toArray)$/] > CallExpression.object[callee.object.name!="Object"][callee.property.name=/^(entries|keys|matchAll|values)$/]',
  'Literal[regex.flags=/v/]',
  'Property[key.name="maxByteLength"]',
];

// React Compiler keeps what a call returned first. So what the store holds now isn't asked while something is drawn, nor
// by a function that gets the state: there it is selected.
const asksStore = new Set(
  [...readFileSync('src/utils/storeNow.ts', 'utf8').matchAll(/^export (?:const|function) (\w+)/gm)].map(
    ([, name]) => name,
  ),
);
const draws = /^(?:[A-Z]|use[A-Z])/;
const callAtOnce = /^(?:every|filter|find\w*|flatMap|forEach|map|reduce|some|sort|useAppSelector|useMemo)$/;
const calleeOf = call =>
  (call.type === 'CallExpression' && (call.callee.name ?? call.callee.property?.name)) || '';

function runsWhileDrawing(node) {
  for (let {parent: at} = node; at; at = at.parent) {
    if (at.type === 'JSXExpressionContainer') return true;
    if (!at.type.includes('Function')) continue;
    const {id, params, parent} = at;
    if (draws.test(id?.name ?? parent.id?.name ?? '')) return true;
    if (params.some(({typeAnnotation: type}) => type?.typeAnnotation.typeName?.name === 'RootState'))
      return true;
    if (parent.callee !== at && !callAtOnce.test(calleeOf(parent))) return false;
  }
  return false;
}

const selectWhileDrawing = {
  create: context => ({
    MemberExpression(node) {
      const {object, property, parent} = node;
      const asks =
        object.name === 'utils'
          ? asksStore.has(property.name)
          : object.name === 'store' && property.name === 'getState';
      const isCalled = parent.callee === node || calleeOf(parent) === 'useAppSelector';
      if (asks && isCalled && runsWhileDrawing(node))
        context.report({node, message: 'Select it from the store: React Compiler keeps the first result.'});
    },
  }),
};

// A request is that of whoever is signed in when it is made. After any other wait, that may be somebody else.
const headerFirst = {
  create(context) {
    const waiting = new Set();
    const functionAround = node =>
      context.sourceCode.getAncestors(node).findLast(({type}) => type.includes('Function'));
    return {
      AwaitExpression(node) {
        if (calleeOf(node.argument) !== 'getAuthTokenHeader') waiting.add(functionAround(node));
      },
      'CallExpression[callee.name="getAuthTokenHeader"]'(node) {
        if (waiting.has(functionAround(node)))
          context.report({
            node,
            message: 'Wait for the header first: by now somebody else may have signed in.',
          });
      },
    };
  },
};

// Where capitals don't count, as on a Mac, the imports of one such file reach the other.
const moduleName = file => file.replace(/\.tsx?$/, '');
const namesByFolder = new Map();
const oneNameEach = {
  create: context => ({
    Program(node) {
      const folder = dirname(context.filename);
      if (!namesByFolder.has(folder)) namesByFolder.set(folder, readdirSync(folder).map(moduleName));
      const name = moduleName(basename(context.filename));
      const twin = namesByFolder
        .get(folder)
        .find(other => other !== name && other.toLowerCase() === name.toLowerCase());
      if (twin) context.report({node, message: `Differs from "${twin}" only in capitals: rename one.`});
    },
  }),
};

export default tseslint.config(
  {ignores: ['dist', 'node_modules', '.expo', 'android', 'ios']},
  ...tseslint.configs.recommended,
  reactHooks.configs.flat['recommended-latest'],
  {
    files: ['**/*.{ts,tsx}'],
    plugins: {'import-x': importX, files: {rules: {'one-name-each': oneNameEach}}},
    settings: {
      'import-x/resolver-next': [createTypeScriptImportResolver({project: './tsconfig.json'})],
      'import-x/extensions': ['.ts', '.tsx'],
    },
    rules: {
      'files/one-name-each': 'error',
      'import-x/no-cycle': 'error',
      'import-x/no-restricted-paths': ['error', {zones: [...zones, ...areas]}],
      '@typescript-eslint/no-explicit-any': 'off',
      '@typescript-eslint/no-require-imports': ['error', {allow: ['\\.(png|webp)$']}],
      '@typescript-eslint/no-unused-vars': ['error', {argsIgnorePattern: '^_', varsIgnorePattern: '^_'}],
    },
  },
  {
    files: ['src/{workers,components,screens,shell}/**/*.{ts,tsx}'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            {group: ['#/utils/*'], message: 'Use the one namespace: import {utils} from "#/utils".'},
            {
              group: ['@shopify/flash-list'],
              importNames: ['FlashList'],
              message:
                'In the browser its rows may report too late: import it from "#/platform/drawing/flashList".',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: [
      'src/**/*.{web,test}.{ts,tsx}',
      // Only files of the browser's load these.
      'src/platform/storage/indexedDb.ts',
      'src/shell/{phoneFrame.ts,gallery/**}',
    ],
    rules: {
      'no-restricted-globals': [
        'error',
        ...[...new Set(browserGlobals)].map(name => ({
          name,
          message: 'Phones lack it: use what src/platform offers, or put it into a *.web.* file there.',
        })),
      ],
      'no-restricted-syntax': [
        'error',
        ...missingOnPhones.map(selector => ({selector, message: "The phones' script engine lacks it."})),
      ],
    },
  },
  {
    files: ['src/{components,screens,shell}/**/*.{ts,tsx}'],
    plugins: {app: {rules: {'select-while-drawing': selectWhileDrawing}}},
    rules: {'app/select-while-drawing': 'error'},
  },
  {
    files: ['src/api/*.ts'],
    plugins: {api: {rules: {'header-first': headerFirst}}},
    rules: {'api/header-first': 'error'},
  },
  {
    // Tests run the real development server and may use whatever they need.
    files: ['src/**/{*.test,forTests}.{ts,tsx}'],
    rules: {'import-x/no-restricted-paths': 'off'},
  },
  {
    files: ['*.config.js', 'scripts/**/*.js', '**/*.cjs'],
    rules: {'@typescript-eslint/no-require-imports': 'off'},
  },
);
