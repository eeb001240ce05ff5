/*
 * Lists the rows of the settings tab and maps the keys of its pages to translation keys. It is
 * data without logic: a screen looks a key up and translates the text it finds. The `Labels`
 * tables accept any string as a key, so a misspelt key compiles here, while an unknown translation
 * key does not. Because `satisfies` keeps the exact keys, code that reads a table by a literal key
 * that it lacks fails to compile. `pinPad` and `languages` carry no such check, so their shape is
 * tested just where they are used.
 */
import type {TranslationKey} from '#/translations';
import type {ExportedSettings} from '#/types/settings';
import type {Labels, SettingsRow} from './records';

/**
 * `pinPad` holds four rows of three keys, digits as numbers and the two special keys as strings.
 * The zero is falsy, so a handler must compare types or values, not truthiness. An `iconSize` is
 * set on three rows; the others leave the size to the code that draws them. Each entry of
 * `exportedAppSettings` must be a key of `ExportedSettings`, so removing a field from that type
 * breaks the build here. Adding one there gives no error, and the field stays out of the list
 * until it is named here too.
 */
export const settingsMenus = {
  mainSettings: [
    {key: 'option_news', localized: 'setting.news.title', icon: 'news_custom'},
    {key: 'option_selvar', localized: 'settings.selvar.title', icon: 'tab_selvar'},
    {key: 'option_notifs', localized: 'settings.notifs.title', icon: 'bell_single'},
    {key: 'option_lang', localized: 'settingsC.chooseLanguage', icon: 'lang', lang: true},
    {key: 'option_style', localized: 'setting.layout.title', icon: 'palette'},
    {key: 'qv_pro_offline', localized: 'setting.offline.title', icon: 'lightning_circled'},
    {key: 'qv_pro_folio_security', localized: 'setting.portfolioSecurity.title', icon: 'shield'},
    {key: 'qv_pro_backup', localized: 'setting.backup.title', icon: 'cloud'},
  ] as const satisfies readonly SettingsRow[],
  abouApp: [
    {key: 'about_us', localized: 'settingsC.aboutUs', icon: 'info'},
    {key: 'about_adv', localized: 'settingsC.advertising', icon: 'megaphone'},
    {key: 'about_feedback', localized: 'feedback.title', icon: 'feedback', iconSize: 18},
    {key: 'about_disclaimer', localized: 'settingsC.disclaimer', icon: 'disclaimer'},
    {key: 'about_p_policy', localized: 'settingsC.privacyPolicy', icon: 'p_policy'},
    {key: 'about_pd', localized: 'policy.pd.long', icon: 'policy_pd', iconSize: 17},
    {key: 'about_eula', localized: 'policy.eula.long', icon: 'policy_eula', iconSize: 22},
    {key: 'about_rate_app', localized: 'settingsC.rateAppStore', icon: 'thumbs_up_big'},
  ] as const satisfies readonly SettingsRow[],
  styleParams: {
    settings_system_theme: 'setting.layout.theme.system',
    settings_dark_theme: 'setting.layout.theme.darkTheme',
    news: 'news.title',
    market_cap: 'marketCap.title',
    folio: 'portfolio.title',
    selvar: 'selvar.title',
  } as const satisfies Labels,
  offlineModes: {
    load_auto: {header: 'setting.offline.auto', descr: 'setting.offline.auto.descr'},
    load_manual: {header: 'setting.offline.manually', descr: 'setting.offline.manually.descr'},
  } as const satisfies Record<string, {header: TranslationKey; descr: TranslationKey}>,
  backupTypes: {
    bkp_dropbox: 'setting.backup.dropBox',
    bkp_google: 'setting.backup.googleDrive',
    bkp_icloud: 'setting.backup.iCloud',
  } as const satisfies Labels,
  folioSecurity2text: {
    pin_enabled: 'setting.portfolioSecurity.enablePass',
    fingerprint_enabled: 'setting.portfolioSecurity.useFinger',
    face_id_enabled: 'setting.portfolioSecurity.useFaceId',
  } as const satisfies Labels,
  pinPad: [
    [1, 2, 3],
    [4, 5, 6],
    [7, 8, 9],
    ['face_id', 0, 'backspace'],
  ],
  feedbackErrors: {
    feedback_theme: 'feedback.chooseTheme.title',
    sender_name: 'feedback.error.noName',
    email: 'feedback.error.noEmail',
    message: 'feedback.error.noMessage',
  } as const satisfies Labels,
  notificationType2Lang: {
    all: 'notification.typeAll',
    comment: 'comments',
    coin: 'notification.typeCoin',
    global: 'notification.typeGlobal',
    trevano: 'notification.typeTrev',
    personal: 'notification.typePersonal',
    selvar_follower: 'notification.typeFollower',
    selvar_comment: 'notification.typePostComment',
  } as const satisfies Labels,
  /** Offered until the server has sent its own list. */
  languages: [
    {key: 'English', value: 'EN'},
    {key: 'Deutsch', value: 'DE'},
    {key: 'Русский', value: 'RU'},
    {key: 'Español', value: 'ES'},
  ],
  /** The fields of the app slice that travel with the user's account. */
  exportedAppSettings: [
    'sources_picked',
    'search_recent',
    'active_sort',
    'chart_settings',
    'exchanges_settings',
    'pinned_coins',
    'folio_active_sort',
    'purchases_sort',
    'style_params',
    'news_params',
    'global_alerts_generated',
    'folio_stats_collapsed',
    'selvar_params',
  ] as const satisfies readonly (keyof ExportedSettings)[],
} as const;
