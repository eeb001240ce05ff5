/**
 * What the native sides of the installed packages offer, read from their own sources: a phone in these tests knows
 * no more and no less than a real one.
 */
import {existsSync, readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {FlowParser} from '@react-native/codegen/lib/parsers/flow/parser';
import {TypeScriptParser} from '@react-native/codegen/lib/parsers/typescript/parser';

export type Platform = 'android' | 'ios';

/**
 * Relative, so the tests have to be started from the project's root.
 */
const PACKAGES = 'node_modules';

/**
 * Lists folders along with files; callers pick by the ending of the name. A package without the
 * folder adds nothing.
 */
const filesBelow = (folder: string): string[] =>
  existsSync(folder)
    ? readdirSync(folder, {recursive: true, encoding: 'utf8'}).map(name => join(folder, name))
    : [];

const readJson = (file: string) => JSON.parse(readFileSync(file, 'utf8'));

/** React Native describes its modules and views in script files; each package names the folder with its own. */
function reactNativeSources(packages: string[]) {
  // The keys are the last three characters of a file's name: `.js` and `.ts` with their dot, but
  // `tsx` without it.
  const parsers = {'.js': new FlowParser(), '.ts': new TypeScriptParser(), tsx: new TypeScriptParser()};
  return packages
    .flatMap(name => {
      const {codegenConfig} = readJson(join(PACKAGES, name, 'package.json'));
      // A package may describe several libraries, or be a single one itself; one without
      // `codegenConfig` adds none.
      const libraries: {jsSrcsDir: string}[] =
        codegenConfig?.libraries ?? (codegenConfig ? [codegenConfig] : []);
      return libraries.flatMap(({jsSrcsDir}) => filesBelow(join(PACKAGES, name, jsSrcsDir)));
    })
    .filter(file => /(Native\w*|NativeComponent)\.(js|tsx?)$/.test(file))
    .flatMap(file => {
      const text = readFileSync(file, 'utf8');
      // The name alone doesn't make a file a description, so only those that mention a registry or
      // a native component are parsed.
      if (!/TurboModuleRegistry|codegenNativeComponent/.test(text)) return [];
      const parser = parsers[file.slice(-3) as keyof typeof parsers];
      return Object.values(parser.parseString(text, file).modules);
    });
}

export type NativeMethod = {name: string; isAsync: boolean};

function readReactNative(packages: string[], platform: Platform) {
  const modules = new Map<string, NativeMethod[]>();
  for (const source of reactNativeSources(packages)) {
    // The parsers also return the descriptions of views, which have no methods to list.
    if (source.type !== 'NativeModule') continue;
    const excluded = (source.excludedPlatforms ?? []).map(name => name.toLowerCase());
    // What names both platforms is written once for all, in C++.
    if (excluded.length === 1 && excluded[0] === platform) continue;
    const methods = source.spec.methods.map(({name, typeAnnotation}) => {
      // An optional method wraps its function type once more; the return type lies inside.
      const type =
        typeAnnotation.type === 'NullableTypeAnnotation' ? typeAnnotation.typeAnnotation : typeAnnotation;
      return {name, isAsync: type.returnTypeAnnotation.type === 'PromiseTypeAnnotation'};
    });
    // Event emitters are listed as synchronous methods beside the real ones, so whoever reads the
    // list can't tell them apart.
    const events = source.spec.eventEmitters.map(({name}) => ({name, isAsync: false}));
    modules.set(source.moduleName, [...methods, ...events]);
  }
  return modules;
}

const kinds = {
  Function: 'function',
  AsyncFunction: 'async function',
  Property: 'value',
  Constant: 'value',
  Class: 'class',
  Prop: 'view property',
} as const;
export type ExpoMember = (typeof kinds)[keyof typeof kinds];

/**
 * Matches `AsyncFunction("load")` by the quoted name, and `Class(Thing::class)` in Kotlin or
 * `Class(Thing.self)` in Swift by the type. The bracket, or type parameters before it, must follow
 * the kind, so `Prop` doesn't match the start of `Property`.
 */
const definition =
  /\b(Function|AsyncFunction|Property|Constant|Class|Prop)(?:<[^()]*>)?\(\s*(?:"(\w+)"|(\w+)(?:::class|\.self))/g;

/** Expo's modules define themselves in Kotlin and Swift. */
function readExpo(packages: string[], platform: Platform) {
  const modules = new Map<string, Map<string, ExpoMember>>();
  const files = packages
    .filter(name => existsSync(join(PACKAGES, name, 'expo-module.config.json')))
    .flatMap(name => filesBelow(join(PACKAGES, name, platform)));
  for (const file of files.filter(name => /\.(kt|swift)$/.test(name))) {
    const text = readFileSync(file, 'utf8');
    if (!text.includes('ModuleDefinition')) continue;
    // The name is either quoted or a constant, which is then looked up in the same file. A
    // definition whose name is found neither way is skipped.
    const [, quoted, constant] = /^\s*Name\((?:"(\w+)"|(\w+))\)/m.exec(text) ?? [];
    const name = quoted ?? new RegExp(`\\b${constant}\\s*=\\s*"(\\w+)"`).exec(text)?.[1];
    if (!name) continue;
    // The search knows no nesting: what a class inside the module defines is listed among the
    // module's own members. Where a name occurs twice, the later kind stays.
    const members = [...text.matchAll(definition)].map(
      ([, kind, word, type]) => [word ?? type, kinds[kind as keyof typeof kinds]] as const,
    );
    modules.set(name, new Map(members));
  }
  return modules;
}

/** Every installed package, also those that others brought along. */
const installedPackages = () =>
  readdirSync(PACKAGES)
    .flatMap(name =>
      name.startsWith('@') ? readdirSync(join(PACKAGES, name)).map(own => `${name}/${own}`) : [name],
    )
    .filter(name => existsSync(join(PACKAGES, name, 'package.json')));

/**
 * Reads and parses the sources of all packages on every call, so the result is worth keeping for
 * each platform.
 */
export function readNativeSources(platform: Platform) {
  const packages = installedPackages();
  return {modules: readReactNative(packages, platform), expoModules: readExpo(packages, platform)};
}
export type NativeSources = ReturnType<typeof readNativeSources>;
