/*
 * Generates the Android and iOS projects once in a temporary folder and tests the text of the
 * files that come out. `checkProjects` registers the tests: `generate` runs before them, and the
 * readers they share open a file only when a test calls them. What is expected depends on the
 * settings that `generate` passes, so the two must change together. The linking test alone runs a
 * further command in that folder, once for each platform and group of settings.
 */
import assert from 'node:assert/strict';
import {spawnSync} from 'node:child_process';
import {cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join, resolve} from 'node:path';
import {after, before, describe, test} from 'node:test';
import type {Platform} from './nativeSources';

const languages = ['ar', 'de', 'en', 'es', 'ru'];

/** What the app itself asks Android for; packages bring their own. */
const permissions = [
  'android.permission.INTERNET',
  'android.permission.USE_BIOMETRIC',
  'android.permission.USE_FINGERPRINT',
  'android.permission.VIBRATE',
  'com.google.android.gms.permission.AD_ID',
];

const identifier = 'com.quorvin.dev';

/**
 * The last is the client id from `generate` with its parts turned round:
 * `1-a.apps.googleusercontent.com` becomes `com.googleusercontent.apps.1-a`.
 */
const schemes = ['quorvin', 'com.quorvin', 'com.googleusercontent.apps.1-a'];

/** Generates the native projects in a folder of their own; the packages are only linked. */
function generate(folder: string) {
  const files = [
    'package.json',
    'app.config.ts',
    'react-native.config.js',
    'scripts/native',
    'src/images/launcher',
  ];
  // The names are relative, so the tests must run from the root of the repository.
  for (const name of files) cpSync(name, join(folder, name), {recursive: true});
  // The target is made absolute, because a relative one would be looked up from the temporary
  // folder.
  symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));
  const client = '1-a.apps.googleusercontent.com';
  const {status, stderr} = spawnSync('npx', ['expo', 'prebuild', '--no-install'], {
    cwd: folder,
    env: {
      ...process.env,
      CI: '1',
      EXPO_NO_TELEMETRY: '1',
      EXPO_OFFLINE: '1',
      EXPO_PUBLIC_API_URL: 'https://api.quorvin.test/',
      EXPO_PUBLIC_SELVAR_API_URL: 'http://192.168.1.2:4101/',
      EXPO_PUBLIC_GOOGLE_CLIENT_ID_ANDROID: client,
      EXPO_PUBLIC_GOOGLE_CLIENT_ID_IOS: client,
    },
    encoding: 'utf8',
  });
  // A command that couldn't start or was killed has the status null, and fails here too.
  assert.equal(status, 0, stderr);
}

/** The packages of services, by the settings with which they belong to a build. */
const services = {
  EXPO_PUBLIC_APPMETRICA_KEY: ['@appmetrica/react-native-analytics'],
  EXPO_PUBLIC_APPSFLYER_KEY: ['react-native-appsflyer'],
  'GOOGLE_SERVICES_ANDROID GOOGLE_SERVICES_IOS': [
    '@react-native-firebase/app',
    '@react-native-firebase/crashlytics',
  ],
  ICLOUD_CONTAINER: ['react-native-cloud-storage'],
};

/** Those of them that the native project of a build with these settings holds. */
function linkedWith(settings: string, platform: Platform, folder: string) {
  const given = settings.split(' ');
  const all = Object.keys(services).join(' ').split(' ');
  // Settings that aren't given are blanked rather than left out, or the machine's own values would
  // come through `process.env`. For `ICLOUD_CONTAINER` that one is `given` and the other four are
  // empty; for an empty `settings` all five are.
  const env = Object.fromEntries(all.map(name => [name, given.includes(name) ? 'given' : '']));
  const {stdout, stderr} = spawnSync(
    'npx',
    ['expo-modules-autolinking', 'react-native-config', '--json', '--platform', platform],
    {cwd: folder, env: {...process.env, ...env}, encoding: 'utf8'},
  );
  assert.ok(stdout, stderr);
  const names = Object.keys(JSON.parse(stdout).dependencies);
  // Filtering the table, not the command's answer, keeps the order of `services`, on which the
  // comparison with `packages` relies.
  return Object.values(services)
    .flat()
    .filter(name => names.includes(name));
}

/**
 * Gives the first group of each match. The pattern needs the `g` flag, without which `matchAll`
 * throws.
 */
const found = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(([, value]) => value);

/** Checks the native projects that the app's configuration makes. */
export const checkProjects = () =>
  describe('native projects', () => {
    // Made while the tests are being registered, so the folder is there when `before` fills it;
    // the readers below are functions because its files come later.
    const folder = mkdtempSync(join(tmpdir(), 'quorvin-'));
    const read = (...path: string[]) => readFileSync(join(folder, ...path), 'utf8');
    const manifest = () => read('android/app/src/main/AndroidManifest.xml');
    const info = () => read('ios/Quorvin/Info.plist');
    before(() => generate(folder));
    // Removes the link to `node_modules`, not the packages behind it.
    after(() => rmSync(folder, {recursive: true}));

    test('iPhones explain each request for a permission in five languages', () => {
      const asked = found(info(), /<key>(\w+UsageDescription)<\/key>/g);
      // Without the second the share sheet's "Save Image" ends the app.
      for (const needed of ['NSUserTrackingUsageDescription', 'NSPhotoLibraryAddUsageDescription']) {
        assert.ok(asked.includes(needed), needed);
      }
      for (const language of languages) {
        const texts = read('ios/Quorvin/Supporting', `${language}.lproj/InfoPlist.strings`);
        // The pattern wants at least one character between the quotes, so an empty translation
        // counts as a missing one. A key too many fails as well.
        assert.deepEqual(found(texts, /^(\w+) = ".+";/gm).sort(), asked.sort(), language);
      }
    });

    test('iPhones tell their users that the advertising id is read', () => {
      // Without white space the patterns can expect a key and its value side by side, however the
      // file is indented.
      const manifest = read('ios/Quorvin/PrivacyInfo.xcprivacy').replaceAll(/\s/g, '');
      assert.match(manifest, /<key>NSPrivacyTracking<\/key><true\/>/);
      // Stops at the first `</dict>`, so the tracking flag has to stand in the entry of the device
      // id and not in a later one. No entry at all becomes an empty text, which doesn't match.
      const id = /<string>NSPrivacyCollectedDataTypeDeviceID<\/string>(.+?)<\/dict>/.exec(manifest)?.[1];
      assert.match(id ?? '', /<key>NSPrivacyCollectedDataTypeTracking<\/key><true\/>/);
    });

    test('Android is asked only for what the app uses', () => {
      // Only tags whose single attribute is the name fit, so one marked `tools:node="remove"`
      // isn't counted.
      const asked = found(manifest(), /<uses-permission android:name="([^"]+)"\/>/g);
      // `permissions` has to stay in the order of `sort`, which puts `android.` before `com.`.
      assert.deepEqual(asked.sort(), permissions);
    });

    test("a service's package is linked with the service's key, and only then", () => {
      for (const platform of ['android', 'ios'] as const) {
        assert.deepEqual(linkedWith('', platform, folder), []);
        for (const [settings, packages] of Object.entries(services)) {
          // The package for iCloud is expected to stay out of Android even when its setting is
          // given.
          const isMissing = settings === 'ICLOUD_CONTAINER' && platform === 'android';
          assert.deepEqual(linkedWith(settings, platform, folder), isMissing ? [] : packages);
        }
      }
    });

    test('every link that leads back opens the app', () => {
      const android = found(manifest(), /<data android:scheme="([^"]+)"\/>/g);
      const ios = found(info(), /<string>([^<]+)<\/string>/g);
      for (const scheme of schemes) assert.ok(android.includes(scheme) && ios.includes(scheme), scheme);
    });

    const rules = (name: string) => {
      // Follows the manifest's own reference to the file; if the attribute is missing, reading
      // `undefined.xml` throws and the test fails.
      const file = new RegExp(`android:${name}="@xml/(\\w+)"`).exec(manifest())?.[1];
      return read(`android/app/src/main/res/xml/${file}.xml`);
    };

    test('a new phone gets the saved state, and nothing of the secure store', () => {
      assert.match(manifest(), /android:allowBackup="true"/);
      // The numbers say how often the folder must be included: once in the older format, twice in
      // the newer, which has separate sections for cloud backup and device transfer. Where
      // something is included Android saves nothing else, so a further entry would fail here.
      for (const [name, ways] of Object.entries({fullBackupContent: 1, dataExtractionRules: 2})) {
        const included = found(rules(name), /<include ([^>]+)\/>/g);
        assert.deepEqual(included, Array(ways).fill('domain="file" path="storage"'), name);
      }
    });

    test('pages and pictures of the web may come by http, what our servers send may not', () => {
      const network = rules('networkSecurityConfig');
      assert.match(network, /<base-config cleartextTrafficPermitted="true"\/>/);
      assert.deepEqual(found(network, /<domain>([^<]+)/g), ['api.quorvin.test']);
      assert.match(info(), /<key>NSAllowsArbitraryLoads<\/key>\s*<false\/>/);
      assert.match(info(), /<key>NSAllowsArbitraryLoadsInWebContent<\/key>\s*<true\/>/);
    });

    test('Android opens no old link or push again when it brings the app back', () => {
      const activity = read('android/app/src/main/java', ...identifier.split('.'), 'MainActivity.kt');
      assert.match(activity, /import android\.content\.Intent\n/);
      // `.*` keeps the check and `setIntent` on one line, while `[^]+` may cross lines to
      // `super.onCreate(null)`. The intent must thus be replaced before the activity is created.
      assert.match(activity, /savedInstanceState != null .*setIntent\([^]+super\.onCreate\(null\)/);
      assert.match(activity, /fun onNewIntent\(intent: Intent\) \{\n\s*setIntent\(intent\)/);
      assert.match(activity, /fun onDestroy\(\) \{\n\s*setIntent\(Intent\(Intent\.ACTION_MAIN\)\)/);
    });

    test('the launch screen has one ground in both themes, and the app begins on it', () => {
      const colors = read('android/app/src/main/res/values/colors.xml');
      const ground = /name="splashscreen_background">([^<]+)/.exec(colors)![1];
      assert.match(colors, new RegExp(`name="activityBackground">${ground}`));
      // Android falls back to the day value for a name that the night file lacks, so its absence
      // there keeps the ground the same.
      assert.doesNotMatch(
        read('android/app/src/main/res/values-night/colors.xml'),
        /splashscreen_background/,
      );
      const {colors: own} = JSON.parse(
        read('ios/Quorvin/Images.xcassets/SplashScreenBackground.colorset/Contents.json'),
      );
      // A dark variant would be a second entry in the colour set.
      assert.equal(own.length, 1);
    });
  });
