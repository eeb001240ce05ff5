import {settings} from '#/settings';

/** Access to services: all of it comes from the settings. */
export const services = {
  quorvApiKey: settings.apiKey,
  selvarApiKey: settings.selvarApiKey,
  encryptionKey: settings.encryptionKey,
  keychainPrefs: {sharedPreferencesName: 'quorvin_prefs', keychainService: 'quorvin_keychain'},
  analytics: settings.analytics,
  dropbox_backup: {
    app_secret: settings.dropbox.appSecret,
    client_id: settings.dropbox.clientId,
    redirect_uri: settings.dropbox.redirectUri,
  },
  googleBackup: {client_id: settings.google.clientId, current_key: settings.google.currentKey},
  storeLinks: settings.storeLinks,
} as const;
