import type {ExpoConfig} from 'expo/config';

const {env} = process;
const identifier = env.APP_IDENTIFIER ?? 'com.quorvin.dev';
const isRelease = identifier === 'com.quorvin';

/** The ground of the launch screen and of what follows it, in both themes. */
const DARK = '#2F3C42';
const picture = (name: string) => `./src/images/launcher/${name}.png`;

/** What an iPhone says when the app asks for something; without its text it ends the app. */
const permissions = {
  NSUserTrackingUsageDescription: {
    en: 'Your choice helps us learn which of our ads bring people to Quorvin. The app works the same either way.',
    de: 'Ihre Wahl hilft uns zu verstehen, welche unserer Anzeigen Menschen zu Quorvin führen. Die App funktioniert in jedem Fall gleich.',
    ru: 'Ваш выбор помогает нам понять, какая наша реклама приводит людей в Quorvin. Приложение в любом случае работает одинаково.',
    es: 'Tu elección nos ayuda a saber qué anuncios nuestros traen personas a Quorvin. La app funciona igual en ambos casos.',
    ar: 'يساعدنا اختيارك على معرفة أي من إعلاناتنا يجلب الناس إلى Quorvin. يعمل التطبيق بالطريقة نفسها في الحالتين.',
  },
  NSPhotoLibraryUsageDescription: {
    en: 'You choose the picture for your profile or your post here.',
    de: 'Hier wählen Sie das Bild für Ihr Profil oder Ihren Beitrag.',
    ru: 'Здесь вы выбираете изображение для профиля или публикации.',
    es: 'Aquí eliges la imagen de tu perfil o de tu publicación.',
    ar: 'تختار هنا صورة ملفك الشخصي أو منشورك.',
  },
  NSPhotoLibraryAddUsageDescription: {
    en: 'The picture that you share is saved to your photos.',
    de: 'Das Bild, das Sie teilen, wird in Ihren Fotos gesichert.',
    ru: 'Изображение, которым вы делитесь, сохраняется в ваши фото.',
    es: 'La imagen que compartes se guarda en tus fotos.',
    ar: 'تُحفظ الصورة التي تشاركها في صورك.',
  },
  NSFaceIDUsageDescription: {
    en: 'Face ID unlocks your portfolio.',
    de: 'Mit Face ID entsperren Sie Ihr Portfolio.',
    ru: 'Face ID открывает ваш портфель.',
    es: 'Face ID desbloquea tu cartera.',
    ar: 'يفتح Face ID قفل محفظتك.',
  },
};
const textsIn = (language: 'en' | 'de' | 'ru' | 'es' | 'ar') => ({
  ios: Object.fromEntries(Object.entries(permissions).map(([name, texts]) => [name, texts[language]])),
});

type Purpose = 'AppFunctionality' | 'Analytics' | 'DeveloperAdvertising';

/** What leaves an iPhone, and what for. The app's page in the store has to say the same. */
const collected: Record<string, Purpose[]> = {
  // the account, its profile, posts and comments
  EmailAddress: ['AppFunctionality'],
  UserID: ['AppFunctionality', 'Analytics'],
  PhotosorVideos: ['AppFunctionality'],
  OtherUserContent: ['AppFunctionality'],
  // the portfolios
  OtherFinancialInfo: ['AppFunctionality'],
  // the feedback form, which takes the log along
  Name: ['AppFunctionality'],
  CustomerSupport: ['AppFunctionality'],
  OtherDiagnosticData: ['AppFunctionality'],
  // pushes and analytics
  DeviceID: ['AppFunctionality', 'Analytics', 'DeveloperAdvertising'],
  ProductInteraction: ['Analytics'],
  CrashData: ['Analytics'],
};

/** Only the advertising id connects the user with what other companies know; who refuses that has none. */
const privacyManifests = {
  NSPrivacyTracking: true,
  NSPrivacyCollectedDataTypes: Object.entries(collected).map(([type, purposes]) => ({
    NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
    NSPrivacyCollectedDataTypeLinked: true,
    NSPrivacyCollectedDataTypeTracking: type === 'DeviceID',
    NSPrivacyCollectedDataTypePurposes: purposes.map(
      purpose => `NSPrivacyCollectedDataTypePurpose${purpose}`,
    ),
  })),
};

/** Where the app's requests go. In development that may be a computer nearby, which knows no https. */
const ownHosts = [
  env.EXPO_PUBLIC_API_URL,
  env.EXPO_PUBLIC_API_STAGING_URL,
  env.EXPO_PUBLIC_API_PRE_RELEASE_URL,
  env.EXPO_PUBLIC_SELVAR_API_URL,
].flatMap(address => (address?.startsWith('https:') ? [new URL(address).hostname] : []));

/** Google sends people back to the client's own address, written from its end. */
const googleScheme = (clientId?: string) => (clientId ? [clientId.split('.').reverse().join('.')] : []);

type Plugins = NonNullable<ExpoConfig['plugins']>;

// A plugin belongs only to a build that holds its package: react-native.config.js asks for the same settings.
const crashlytics: Plugins = [
  ['@react-native-firebase/app', {ios: {disableSPM: true}}],
  '@react-native-firebase/crashlytics',
  './scripts/native/ios.ts',
];
const iCloud: Plugins = [
  [
    'react-native-cloud-storage',
    {iCloudContainerIdentifier: env.ICLOUD_CONTAINER, enableKeyValueStorage: true},
  ],
];

const config: ExpoConfig = {
  name: 'Quorvin',
  slug: 'quorvin',
  // A sign-in comes back by the first, the cloud store of the backups by the second.
  scheme: ['quorvin', 'com.quorvin'],
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  backgroundColor: DARK,
  primaryColor: DARK,
  icon: picture('icon'),
  locales: {en: textsIn('en'), de: textsIn('de'), ru: textsIn('ru'), es: textsIn('es'), ar: textsIn('ar')},
  android: {
    package: identifier,
    scheme: googleScheme(env.EXPO_PUBLIC_GOOGLE_CLIENT_ID_ANDROID),
    googleServicesFile: env.GOOGLE_SERVICES_ANDROID,
    adaptiveIcon: {
      foregroundImage: picture('adaptive_foreground'),
      backgroundImage: picture('adaptive_background'),
      monochromeImage: picture('adaptive_monochrome'),
      backgroundColor: DARK,
    },
    // The project's template asks for them; the app needs none.
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.WRITE_EXTERNAL_STORAGE',
    ],
  },
  ios: {
    bundleIdentifier: identifier,
    scheme: googleScheme(env.EXPO_PUBLIC_GOOGLE_CLIENT_ID_IOS),
    googleServicesFile: env.GOOGLE_SERVICES_IOS,
    supportsTablet: false,
    privacyManifests,
    infoPlist: {
      CFBundleAllowMixedLocalizations: true,
      NSPhotoLibraryAddUsageDescription: permissions.NSPhotoLibraryAddUsageDescription.en,
      NSAppTransportSecurity: {
        NSAllowsArbitraryLoads: false,
        // Articles show pictures and pages of sites that know no https.
        NSAllowsArbitraryLoadsInWebContent: true,
        // Only a build for development talks to the computer beside the phone.
        NSAllowsLocalNetworking: !isRelease,
      },
    },
  },
  web: {bundler: 'metro', output: 'single', name: 'Quorvin', lang: 'en', favicon: picture('icon')},
  experiments: {reactCompiler: true},
  plugins: [
    'expo-font',
    'expo-localization',
    'expo-screen-orientation',
    ['expo-notifications', {icon: picture('notification'), color: DARK, defaultChannel: 'quorvin_channel'}],
    'expo-background-task',
    [
      'expo-image-picker',
      {
        photosPermission: permissions.NSPhotoLibraryUsageDescription.en,
        cameraPermission: false,
        microphonePermission: false,
      },
    ],
    ['expo-local-authentication', {faceIDPermission: permissions.NSFaceIDUsageDescription.en}],
    [
      'expo-secure-store',
      {faceIDPermission: permissions.NSFaceIDUsageDescription.en, configureAndroidBackup: false},
    ],
    [
      'expo-splash-screen',
      {image: picture('splash'), imageWidth: 160, resizeMode: 'contain', backgroundColor: DARK},
    ],
    ['expo-tracking-transparency', {userTrackingPermission: permissions.NSUserTrackingUsageDescription.en}],
    ['./scripts/native/android.ts', {ownHosts: [...new Set(ownHosts)]}],
    ...(env.GOOGLE_SERVICES_ANDROID && env.GOOGLE_SERVICES_IOS ? crashlytics : []),
    ...(env.ICLOUD_CONTAINER ? iCloud : []),
  ],
};

export default config;
