import {mkdirSync, writeFileSync} from 'node:fs';
import {join} from 'node:path';
import {
  AndroidConfig,
  withAndroidManifest,
  withDangerousMod,
  withMainActivity,
  type ConfigPlugin,
} from 'expo/config-plugins';

type Props = {
  /** They are only ever reached by https. */
  ownHosts: string[];
};

/**
 * A new phone gets the saved state, with a guest's portfolios. What the secure store holds can't be read there, so it
 * stays behind, and the app starts signed out.
 */
const moved = '<include domain="file" path="storage"/>';

const rules = ({ownHosts}: Props) => ({
  backup_rules: `<full-backup-content>${moved}</full-backup-content>`,
  data_extraction_rules:
    `<data-extraction-rules><cloud-backup>${moved}</cloud-backup>` +
    `<device-transfer>${moved}</device-transfer></data-extraction-rules>`,
  // Articles show pictures and pages of sites that know no https.
  network_rules:
    '<network-security-config><base-config cleartextTrafficPermitted="true"/>' +
    (ownHosts.length
      ? `<domain-config cleartextTrafficPermitted="false">${ownHosts.map(host => `<domain>${host}</domain>`).join('')}</domain-config>`
      : '') +
    '</network-security-config>',
});

const withRules: ConfigPlugin<Props> = (config, props) => {
  const withFiles = withDangerousMod(config, [
    'android',
    change => {
      const folder = join(change.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, {recursive: true});
      for (const [name, content] of Object.entries(rules(props))) {
        writeFileSync(join(folder, `${name}.xml`), `<?xml version="1.0" encoding="utf-8"?>\n${content}\n`);
      }
      return change;
    },
  ]);
  return withAndroidManifest(withFiles, change => {
    Object.assign(AndroidConfig.Manifest.getMainApplicationOrThrow(change.modResults).$, {
      'android:fullBackupContent': '@xml/backup_rules',
      'android:dataExtractionRules': '@xml/data_extraction_rules',
      'android:networkSecurityConfig': '@xml/network_rules',
      // AppsFlyer brings rules of its own for what is moved.
      ...(process.env.EXPO_PUBLIC_APPSFLYER_KEY && {
        'tools:replace': 'android:fullBackupContent,android:dataExtractionRules',
      }),
    });
    return change;
  });
};

const start = '    super.onCreate(null)\n  }\n';

/**
 * When the system has ended the app, Android brings it back with the link or push that had opened it then. Only one
 * that is tapped now counts, also if it reaches the app before the scripts run. The scripts may outlive their window, and
 * ask for the link of the next one while they still hold the last.
 */
const withFreshIntent: ConfigPlugin = config =>
  withMainActivity(config, change => {
    const {contents} = change.modResults;
    if (!contents.includes(start)) throw new Error('The main activity of the template has changed.');
    change.modResults.contents = contents
      .replace('import android.os.Build\n', 'import android.content.Intent\nimport android.os.Build\n')
      .replace(
        start,
        `    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) setIntent(Intent(Intent.ACTION_MAIN))
${start}
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

  override fun onDestroy() {
    setIntent(Intent(Intent.ACTION_MAIN))
    super.onDestroy()
  }
`,
      );
    return change;
  });

/** What the app needs of its Android project beyond the template. */
const withAndroidProject: ConfigPlugin<Props> = (config, props) => withFreshIntent(withRules(config, props));

export default withAndroidProject;
