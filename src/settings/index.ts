/**
 * Every setting, read from the environment when the app is bundled. The bundler replaces only literal
 * `process.env.EXPO_PUBLIC_…`, so each name is written out. Defaults serve development: they open nothing but our own
 * development server. A service without its key stays off.
 */
const mainServer = process.env.EXPO_PUBLIC_API_URL || 'http://localhost:4100/';
const website = process.env.EXPO_PUBLIC_WEBSITE_URL || 'http://localhost:4100/site/';

export const settings = {
  /** Base addresses; each ends with "/". */
  servers: {
    main: mainServer,
    staging: process.env.EXPO_PUBLIC_API_STAGING_URL || 'http://localhost:4100/staging/',
    preRelease: process.env.EXPO_PUBLIC_API_PRE_RELEASE_URL || 'http://localhost:4100/pre-release/',
    selvar: process.env.EXPO_PUBLIC_SELVAR_API_URL || 'http://localhost:4101/',
  },
  /** Access keys, sent with every request as "X-Auth-Token". */
  apiKey: process.env.EXPO_PUBLIC_API_KEY || 'developmentKeyOfTheMainServer0000000000000000000',
  selvarApiKey: process.env.EXPO_PUBLIC_SELVAR_API_KEY || 'developmentKeyOfThePostsPlatform00000000000000000',
  /** Sent as "x-version": the build that the servers know this app by, 40 hexadecimal digits. */
  versionHeader: process.env.EXPO_PUBLIC_VERSION_HEADER || '0123456789abcdef0123456789abcdef01234567',
  /** Encrypts the stored tokens: 16 characters. */
  encryptionKey: process.env.EXPO_PUBLIC_ENCRYPTION_KEY || 'development-key!',
  /** Answers with the device's public IPv4 address as text; the start response may name another. */
  addressLookupUrl: process.env.EXPO_PUBLIC_ADDRESS_LOOKUP_URL || 'http://localhost:4100/address/',

  website,
  websiteStaging: process.env.EXPO_PUBLIC_WEBSITE_STAGING_URL || 'http://localhost:4100/staging/site/',
  selvarWebsite: process.env.EXPO_PUBLIC_SELVAR_WEBSITE_URL || 'http://localhost:4101/site/',
  /** Where users apply to become ambassadors of the points game. */
  ambassadorUrl: process.env.EXPO_PUBLIC_AMBASSADOR_URL || `${website}ambassadors/`,
  storeLinks: {
    android: process.env.EXPO_PUBLIC_STORE_LINK_ANDROID || `${website}store/android/`,
    ios: process.env.EXPO_PUBLIC_STORE_LINK_IOS || `${website}store/ios/`,
  },
  /** Scheme and host of the networks that profiles link to, without a closing "/". */
  socialNetworks: {
    linkedIn: process.env.EXPO_PUBLIC_LINKEDIN_URL || `${website}linkedin`,
    twitter: process.env.EXPO_PUBLIC_TWITTER_URL || `${website}twitter`,
    discord: process.env.EXPO_PUBLIC_DISCORD_URL || `${website}discord`,
    youtube: process.env.EXPO_PUBLIC_YOUTUBE_URL || `${website}youtube`,
    telegram: process.env.EXPO_PUBLIC_TELEGRAM_URL || `${website}telegram`,
  },
  /** Links to these hosts count as videos: main domain, embedding domain, short links. */
  videoHosts: (process.env.EXPO_PUBLIC_VIDEO_HOSTS || 'youtube.com,youtube-nocookie.com,youtu.be').split(','),
  /** Swipes to the left and right and taps that open the developer screen. */
  developerGesture: process.env.EXPO_PUBLIC_DEVELOPER_GESTURE || 'LTRLRRT',

  analytics: {
    YANDEX: process.env.EXPO_PUBLIC_APPMETRICA_KEY,
    AMPLITUDE_API_KEY_DEBUG_ANDROID: process.env.EXPO_PUBLIC_AMPLITUDE_KEY_DEBUG_ANDROID,
    AMPLITUDE_API_KEY_RELEASE_ANDROID: process.env.EXPO_PUBLIC_AMPLITUDE_KEY_RELEASE_ANDROID,
    AMPLITUDE_API_KEY_DEBUG_IOS: process.env.EXPO_PUBLIC_AMPLITUDE_KEY_DEBUG_IOS,
    AMPLITUDE_API_KEY_RELEASE_IOS: process.env.EXPO_PUBLIC_AMPLITUDE_KEY_RELEASE_IOS,
    AMPLITUDE_API_KEY_PROD: process.env.EXPO_PUBLIC_AMPLITUDE_KEY_PROD,
    // Flurry's service has ended. The developers' log still tells whether its keys are set.
    FLURRY_ANDROID: process.env.EXPO_PUBLIC_FLURRY_KEY_ANDROID,
    FLURRY_IOS: process.env.EXPO_PUBLIC_FLURRY_KEY_IOS,
    APPSFLYER_ANALYTICS_API_KEY: process.env.EXPO_PUBLIC_APPSFLYER_KEY,
    APPSFLYER_SENDER_ID_IOS: process.env.EXPO_PUBLIC_APPSFLYER_APP_ID_IOS,
    APPSFLYER_SENDER_ID_ANDROID: process.env.EXPO_PUBLIC_APPSFLYER_APP_ID_ANDROID,
  },

  /** Portfolio backups in the user's Dropbox. */
  dropbox: {
    clientId: process.env.EXPO_PUBLIC_DROPBOX_CLIENT_ID || 'development',
    appSecret: process.env.EXPO_PUBLIC_DROPBOX_APP_SECRET || 'development',
    redirectUri: process.env.EXPO_PUBLIC_DROPBOX_REDIRECT_URI || 'com.quorvin://backup/',
    website: process.env.EXPO_PUBLIC_DROPBOX_URL || 'http://localhost:4100/dropbox',
    api: process.env.EXPO_PUBLIC_DROPBOX_API_URL || 'http://localhost:4100/dropbox/api',
    content: process.env.EXPO_PUBLIC_DROPBOX_CONTENT_URL || 'http://localhost:4100/dropbox/content',
  },
  /** Portfolio backups in the user's Google Drive. */
  google: {
    // Google leads back to the client id written from its end: by default that is a scheme which the app always has.
    clientId: {
      android: process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID_ANDROID || 'quorvin',
      ios: process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID_IOS || 'quorvin',
    },
    currentKey: {
      android: process.env.EXPO_PUBLIC_GOOGLE_KEY_ANDROID,
      ios: process.env.EXPO_PUBLIC_GOOGLE_KEY_IOS,
    },
    /**
     * The page on which the user allows access, the call that gives tokens, and the host of the files: a release names
     * accounts.google.com/o/oauth2/v2/auth, oauth2.googleapis.com/token and www.googleapis.com, each with https.
     */
    consentPage: process.env.EXPO_PUBLIC_GOOGLE_CONSENT_URL || 'http://localhost:4100/google/consent',
    tokens: process.env.EXPO_PUBLIC_GOOGLE_TOKEN_URL || 'http://localhost:4100/google/token',
    api: process.env.EXPO_PUBLIC_GOOGLE_API_URL || 'http://localhost:4100/google',
  },
};
