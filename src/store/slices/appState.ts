import {LATEST_TAB} from '#/constants/newsLists';
import {isDebug} from '#/platform/device/build';
import type {LifeState} from '#/platform/device/lifeState';
import type {CoinItem} from '#/types/coins';
import type {Folio, FolioCoins, FolioId} from '#/types/folio';
import type {InitResponse} from '#/types/init';
import type {PendingNavigation, StatusBarStyle} from '#/types/navigation';
import type {BookmarkIds, NewsItem} from '#/types/news';
import type {NotifParams} from '#/types/notifications';
import type {UnfinishedPoll} from '#/types/polls';
import type {ExportedSettings, RowSort} from '#/types/settings';
import type {HeldAction} from '../core/queued';
import {idle} from '../core/slice';

/** What travels with the user's account. */
export const initialSettings = (): ExportedSettings => ({
  sources_picked: [],
  search_recent: [],
  active_sort: {
    order: 'desc',
    sort_modal_period: 'hr24',
    sort_modal_currency: 'USD',
    sort_modal_sort: 'sort_mkap',
  },
  chart_settings: {
    type: 'line',
    collapsed: false,
    period: 'chart_period_24h',
    filter: 'chart_filter_price',
  },
  exchanges_settings: {order: 'asc', sort_by: 'rating'},
  pinned_coins: [],
  folio_active_sort: {},
  purchases_sort: {order: 'desc', sort_by: 'price'},
  style_params: {
    is_large_cards: false,
    is_detailed_mkap: true,
    is_detailed_folio: true,
    dark_theme: false,
    system_theme: false,
    main_screen: 'News',
    font_size: 1,
  },
  news_params: {tab_order: [], excluded_tabs: [], no_pictures: false},
  global_alerts_generated: false,
  folio_stats_collapsed: false,
  selvar_params: {tab_order: [], no_pictures: false},
});

/** The same without what the user has chosen here since the account was last heard of; null until then. */
const known_settings = null as Partial<ExportedSettings> | null;

type Choices = ExportedSettings & {
  known_settings: Partial<ExportedSettings> | null;
  notif_params: Partial<NotifParams>;
  known_pushes: Partial<NotifParams> | null;
  has_unsent_pushes: boolean;
};

/** A user whose session has ended by itself, and what his account doesn't know yet: it waits until he is back. */
export type AbsentUser = {
  id: number;
  choices: Partial<Choices>;
  queue: HeldAction[];
  unfinished_polls: Record<number, UnfinishedPoll>;
};

/** What somebody has entered and couldn't send: it waits where he entered it. */
export type KeptWork = {owner: number; place: string; work: unknown};

const users = {
  absent_user: null as AbsentUser | null,
  /** Of the signed-in or the absent user. */
  kept_work: [] as KeptWork[],
};

const start = {
  agreed: false,
  first_launch: false,
  legend_seen: false,
  app_start_counter: 0,
  init_fetching: false,
  init_error: null as true | null,
  /** The server has refused the last start, as it does when the device's clock is wrong. */
  start_refused: false,
  init_response_data: null as InitResponse | null,
  /** Issued by the server; it names this device. */
  device_token: null as string | null,
  push_token: null as string | null,
  /** The version of the last run until the root screen has compared it. */
  app_version: null as string | null,
  update_required: false as false | 'optional' | 'force',
  /** Chosen on the developer screen; null is production. */
  api_url: null as string | null,
  services_enabled: false as boolean | undefined,
  selvar_enabled: false,
  is_moderator: false,
  farming_ended: false,
  news_ctlg_icons: true,
  /** A screen that the root screen is to open. */
  screen_data: null as PendingNavigation | null,
  app_state: 'active' as LifeState,
  status_bar_style: {} as Partial<StatusBarStyle>,
};

/** `dnd`: "Do not disturb", which older versions could switch on. */
const initialPushes: Partial<NotifParams & {dnd: boolean}> = {
  topics: [],
  languages: [],
  main_news: true,
  editors_choice: true,
  selvar: {newFollower: false, commentOnPost: false},
};

const news = {
  news_tab_key: LATEST_TAB,
  /** Opened articles, newest first. */
  news_seen: [] as number[],
  /** Newest first; they can be read offline. */
  cached_bookmarks: [] as NewsItem[],
  ...idle('bookmarks_list'),
  bookmarks_list_payload: [] as BookmarkIds,
  /** What was bookmarked before the user signed in, and not taken off since: it stays when he signs out. Null for a guest. */
  guest_bookmarks: null as number[] | null,
  /** The same until his account has it. */
  unsent_bookmarks: null as number[] | null,
  /** What a guest still sees of them, though an account has them: they don't go into the next one. */
  given_bookmarks: [] as number[],
  announcement_seen_list: [] as number[],
  /** Article summaries in the lists; null until the user has chosen. */
  news_preview: null as boolean | null,
  notif_params: initialPushes,
  /** The same as it was when the user signed in, until his account's have come: nobody has chosen it for him. */
  known_pushes: null as Partial<NotifParams> | null,
  /** The user has changed them, and the server hasn't accepted that yet. */
  has_unsent_pushes: false,
  store_rated: false,
  /** Unix seconds; 0 is never. */
  rate_seen: 0,
};

const portfolio = {
  /** The main one first, then by age. */
  folio_all: [] as Folio[],
  /**
   * This device may hold the only copy of them: they were changed without an account since they last came from one, or
   * that account was deleted here. Null until that is known.
   */
  folio_only_here: null as boolean | null,
  /** What an account held of them, before they were changed here without it. */
  known_folios: null as Folio[] | null,
  folio_active_id: null as FolioId | null,
  /** The one portfolio of older versions, until it is migrated. */
  folio_coins: {} as FolioCoins,
  /** A copy of it from before the migration. */
  backup_legacy_coins: undefined as FolioCoins | undefined,
  folio_custom_order: [] as CoinItem['id'][],
  transactions_sort: {order: null, sort_by: 'all'} as RowSort,
  folio_patch_note_seen: false,
};

const developer = {
  show_analytics: false,
  analytics_button: false,
  /** Off while false or 0, else the bytes counted so far. */
  bytes_received: 0 as number | boolean,
  posting_limit: true,
};

const rest = {
  scale_fonts: false,
  seen_tooltips: [] as string[],
  active_selvar_tab: 1,
  farming_referral_code: null as string | null,
  install_referrer_extracted: false,
  google_install_referrer: null as string | null,
  farming_open_count: 0,
  farming_visited: false,
  migration_done: true,
  /** Data of the app's previous generation were imported. */
  is_migrated: false,
};

export const initialAppState = () => ({
  ...start,
  ...initialSettings(),
  known_settings,
  ...users,
  ...news,
  ...portfolio,
  ...rest,
  ...developer,
  /** Answers go to the log file, failed ones also to the developer's list. */
  show_api_errors: isDebug(),
});
export type AppState = ReturnType<typeof initialAppState>;
