import {settings} from '#/settings';

/** Base addresses end with "/"; path templates have no outer "/" and hold "[lang]" for the language in lower case. */
export const EndpointTable = {
  api: settings.servers.main,
  api_debug: settings.servers.staging,
  api_new: settings.servers.preRelease,
  api_selvar: settings.servers.selvar,

  api_root6: 'm-api/v6/[lang]',
  api_ping6: 'm-api/v6/[lang]/ping',
  api_account6: 'm-api/v6/[lang]/account',
  api_articles6: 'm-api/v6/[lang]/articles',
  api_alerts6: 'm-api/v6/[lang]/alerts',
  api_notif_center6: 'm-api/v6/[lang]/notification-center',
  api_coins6: 'm-api/v6/[lang]/coins',
  api_subscribes6: 'm-api/v6/[lang]/subscribes',
  api_feedback6: 'm-api/v6/[lang]/feedback',
  api_advertisings6: 'm-api/v6/[lang]/advertisings',
  api_folio6: 'm-api/v6/[lang]/trevano',
  api_protection6: 'm-api/v6/[lang]/test-protect',
  api_polls6: 'm-api/v6/[lang]/surveys',
  api_farming6: 'm-api/v6/[lang]/farming',
  api_memes6: 'm-api/v6/[lang]/memes',
  api_settings6: 'm-api/v6/[lang]/settings',
  api_banner6: 'm-api/v6/[lang]/banner',

  // The servers' older paths, without a language; nothing asks for them any more.
  api_common: 'm-api/common/v4',
  api_news: 'm-api/news/v4',
  api_coins: 'm-api/coins/v4',
  api_exchanges: 'm-api/exchanges/v4',
  api_notif_center: 'm-api/notification-center/v5',
  api_alerts_global: 'm-api/alerts/v4/global',
  api_alerts_coins: 'm-api/alerts/v4/coins',
  api_banner: 'm-api/banner/v4',
  api_common5: 'm-api/common/v5',
  api_client: 'm-api/client/v5',
  api_news5: 'm-api/news/v5',
} as const;

/** The areas that requests name, and the template of each. */
export const areas = {
  root: 'api_root6',
  ping: 'api_ping6',
  account: 'api_account6',
  articles: 'api_articles6',
  alerts: 'api_alerts6',
  notifs: 'api_notif_center6',
  coins: 'api_coins6',
  sub: 'api_subscribes6',
  feedback: 'api_feedback6',
  adv: 'api_advertisings6',
  folio: 'api_folio6',
  prot: 'api_protection6',
  polls: 'api_polls6',
  farming: 'api_farming6',
  memes: 'api_memes6',
  settings: 'api_settings6',
} as const satisfies Record<string, keyof typeof EndpointTable>;
export type Area = keyof typeof areas;
