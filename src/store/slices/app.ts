/*
 * Changes the app-wide state: start data, settings, news marks, pinned coins, portfolios and what
 * waits for an absent user. The creators come first; where an action just fills the state field of
 * the same name, `set` makes its handler. Other handlers are written out in `AppReducer` and
 * return a new record, or the same one when there is nothing to do. Portfolio changes go on to
 * `folioListUpdater`, whose result replaces the list.
 */
import {withBookmark} from '#/model/bookmarks';
import {folioListUpdater, type FolioAction} from '#/model/folioListUpdater';
import {sameId} from '#/model/ids';
import type {CoinRemoval, Folio, FolioCoins, FolioId, FolioSort, TransactionsUpdate} from '#/types/folio';
import type {InitResponse, StartQuery} from '#/types/init';
import type {PendingNavigation} from '#/types/navigation';
import type {BookmarkIds, NewsItem} from '#/types/news';
import type {ChartSettings, ExportedSettings, NewsParams, RowSort, StyleParams} from '#/types/settings';
import {setParam, type Param} from '../core/fields';
import {action, reducer, requestKind, setter, signal} from '../core/slice';
import {initialAppState, type AppState} from './appState';

export type {AppState} from './appState';

/**
 * One field's name with a value of that same field's type. Indexing the mapped type by its keys
 * gives a union of such pairs, so the value of one field can't be sent under the name of another.
 */
type FieldChange<S> = {[K in keyof S]: {field: K; value: S[K]}}[keyof S];

// Requests

export const appStartRequestAction = action('APP_START_REQUEST', 'app_start_data')<StartQuery>();
export const appStartSuccessAction = action('APP_START_SUCCESS', 'init_response_data')<InitResponse>();
export const appStartErrorAction = signal('APP_START_ERROR');

export const newsBookmarksListRequestAction = action('NEWS_BOOKMARKS_LIST_REQUEST', 'list_data')<{
  page?: number;
} | void>();
export const newsBookmarksListSuccessAction = action(
  'NEWS_BOOKMARKS_LIST_SUCCESS',
  'bookmarks_list_payload',
)<BookmarkIds>();
export const newsBookmarksListErrorAction = signal('NEWS_BOOKMARKS_LIST_ERROR');

// Setters of one field

export const appPushTokenSetAction = action('APP_PUSH_TOKEN_SET', 'push_token')<string | null>();
export const appLegendSeenSetAction = action('APP_LEGEND_SEEN_SET', 'legend_seen')<boolean>();
export const appStoreRatedSetAction = action('APP_STORE_RATED_SET', 'store_rated')<boolean>();
export const appNewsTabSetAction = action('APP_NEWS_TAB_SET', 'news_tab_key')<number>();
export const appSetDeviceToken = action('APP_SET_DEVICE_TOKEN', 'device_token')<string | null>();
export const appGoToScreen = action('APP_GOTO_SCREEN', 'screen_data')<PendingNavigation | null>();
export const newsSearchRecentSetAction = action('NEWS_SEARCH_RECENT_SET', 'search_recent')<string[]>();
export const coinsSetSortAction = action('COINS_SET_SORT', 'active_sort')<ExportedSettings['active_sort']>();
export const coinsSetPinnedAction = action('COINS_SET_PINNED', 'pinned_coins')<number[]>();
export const folioSetActiveAction = action('FOLIO_SET_ACTIVE', 'folio_active_id')<FolioId | null>();
export const folioCustomOrderAction = action('FOLIO_CUSTOM_ORDER_SET', 'folio_custom_order')<number[]>();
export const folioAllSetAction = action('FOLIO_ALL_SET', 'folio_all')<Folio[]>();
/**
 * Its handler also clears `known_folios`, so this one isn't passed to `set` like its neighbours.
 */
export const folioOnlyHereAction = action('FOLIO_ONLY_HERE_SET', 'folio_only_here')<boolean>();
export const updateRequiredAction = action('UPDATE_REQUIRED_SET', 'update_required')<
  AppState['update_required']
>();
export const setShowAnalyticsAction = action('ANALYTICS_SHOW_SET', 'show_analytics')<boolean>();
export const analyticsButtonAction = action('ANALYTICS_BUTTON_SET', 'analytics_button')<boolean>();
export const migrationDoneAction = action('MIGRATION_DONE_SET', 'migration_done')<boolean>();
export const alertsSetGeneratedAction = action('ALERTS_SET_GENERATED', 'global_alerts_generated')<boolean>();
export const appSetBackgroundAction = action('APP_SET_BACKGROUND', 'app_state')<AppState['app_state']>();
export const showErrorsAction = action('SHOW_ERRORS_SET', 'show_api_errors')<boolean>();
export const appSetBarStyleAction = action('APP_SET_STATUSBAR_STYLE', 'status_bar_style')<
  AppState['status_bar_style']
>();
export const fontScalingAction = action('FONT_SCALING_SET', 'scale_fonts')<boolean>();
export const appSetIsMigratedAction = action('APP_SET_IS_MIGRATED', 'is_migrated')<boolean>();
export const appSetBytesReceived = action('APP_SET_BYTES_RECEIVED', 'bytes_received')<number | boolean>();
export const setPostingLimit = action('APP_SET_POSTING_LIMIT', 'posting_limit')<boolean>();
/**
 * Writes the field named by `key` and nothing else. What a field's own handler does besides is
 * skipped, such as `has_unsent_pushes`, which SETTINGS_NOTIF_PARAMS raises along with
 * `notif_params`.
 */
export const appReducerSetParam = action('APP_REDUCER_SET_PARAM', 'reducer_params')<Param<AppState>>();
export const appReducerMassImport = action('APP_REDUCER_MASS_IMPORT', 'app_reducer_data')<
  Partial<AppState>
>();

// What has an effect of its own

export const appPurge = signal('PURGE');
export const appAgreementSetAction = signal('APP_AGREEMENT_SET');
export const appFirstLaunchSetAction = signal('APP_FIRST_LAUNCH_SET');
export const appStartedSetAction = (app_started_incrementor = 1) =>
  ({type: 'APP_STARTED_SET', app_started_incrementor}) as const;
export const appRateSeenSetAction = signal('APP_RATE_SEEN_SET');
export const appAnnoSeenSetAction = (seen_anno_id: number | null = null) =>
  ({type: 'APP_ANNOUNCEMENT_SEEN_SET', seen_anno_id}) as const;
export const newsSourceAction = (source_id: number, source_remove = false) =>
  ({type: 'NEWS_SOURCE', source_id, source_remove}) as const;
export const newsSourcePickAllAction = action('NEWS_SOURCE_PICK_ALL', 'picked_sources')<number[]>();
export const newsSeenSetAction = action('NEWS_SEEN_SET', 'article_id')<number>();
/**
 * The field has the name of the list in the state but carries a single article, so `set` would not
 * fit.
 */
export const newsCachedBookmarksSetAction = action(
  'NEWS_CACHED_BOOKMARKS_SET',
  'cached_bookmarks',
)<NewsItem>();
export const newsCachedBookmarksPopAction = action('NEWS_CACHED_BOOKMARKS_POP', 'cache_pop_id')<number>();
export const coinsChartSettingsAction = action('COINS_CHART_SETTINGS', 'chart_settings')<
  Partial<ChartSettings>
>();
export const coinsExchangesSettingsAction = action('COINS_EXCHANGES_SETTINGS', 'exchanges_settings')<
  Partial<RowSort>
>();
export const coinsPinCoinAction = action('COINS_PIN_COIN', 'pin_data')<{id: number}>();
export const folioUpdateAction = action(
  'FOLIO_TRANSACTIONS_UPDATE',
  'transaction_data',
)<TransactionsUpdate>();
export const folioCoinRemoveAction = action('FOLIO_COIN_REMOVE', 'coin_remove_data')<CoinRemoval>();
export const folioApplyBackupAction = action('FOLIO_APPLY_BACKUP', 'backup_data')<Folio[] | FolioCoins>();
/**
 * Here `folio_active_sort` is one sort; in the state, the field of that name is a record of sorts
 * by portfolio id.
 */
export const folioSetSortAction = action('FOLIO_SET_SORT', 'folio_active_sort')<FolioSort>();
export const folioPurchasesSortAction = action('FOLIO_PURCHASES_SORT', 'purchases_sort')<Partial<RowSort>>();
export const folioTransactionSortAction = action('FOLIO_TRANSACTIONS_SORT', 'transactions_sort')<
  Partial<AppState['transactions_sort']>
>();
export const folioResetAction = signal('FOLIO_RESET');
export const settingsNotifParamsAction = action('SETTINGS_NOTIF_PARAMS', 'notif_params_data')<
  AppState['notif_params']
>();
export const settingsStyleParamsAction = action('SETTINGS_STYLE_PARAMS', 'style_data')<
  FieldChange<StyleParams>
>();
export const settingsNewsParamsAction = action('SETTINGS_NEWS_PARAMS', 'news_params_data')<
  FieldChange<NewsParams>
>();
export const setTooltipSeenAction = action('APP_SET_TOOLTIP_SEEN', 'tooltips')<string[]>();

const MOST_SEEN_NEWS = 1000;

/**
 * A Set keeps the first place of a value, so where an entry is put decides whether it moves: `[3,
 * 1, 2, 3]` becomes `[3, 1, 2]`, but `[5, 6, 5]` becomes `[5, 6]`.
 */
const unique = <T>(list: T[]) => [...new Set(list)];
const without = <T>(list: T[], value: T) => list.filter(item => item !== value);
/**
 * Takes the value out if it is there, else adds it at the end.
 */
const toggled = <T>(list: T[], value: T) =>
  unique(list.includes(value) ? without(list, value) : [...list, value]);
const withField = <S extends object>(record: S, {field, value}: {field: keyof S; value: S[keyof S]}): S => ({
  ...record,
  [field]: value,
});

/**
 * Undefined while no portfolio is marked as main, for instance when the list is empty.
 */
const mainFolioId = ({folio_all}: AppState) => folio_all.find(({main}) => main)?.id;

type UpdaterPayload = Parameters<typeof folioListUpdater>[0]['payload'];
/**
 * Hands the updater the state's list with the data of the change and stores the list that comes
 * back. `payload` is spread last, so a `folio_all` inside it would win over the state's.
 */
const updatePortfolios = (state: AppState, change: FolioAction, payload: UpdaterPayload): AppState => ({
  ...state,
  folio_all: folioListUpdater({action: change, payload: {folio_all: state.folio_all, ...payload}}),
});

type Of<Creator extends (...args: any[]) => unknown> = ReturnType<Creator>;
const set = setter<AppState>();

export const AppReducer = reducer(initialAppState(), {
  // Asking again clears an earlier error but leaves `init_response_data`, so the last answer stays
  // usable until the next one comes.
  APP_START_REQUEST: state => ({...state, init_fetching: true, init_error: null}),
  APP_START_SUCCESS: (state, {init_response_data}: Of<typeof appStartSuccessAction>) => ({
    ...state,
    init_response_data,
    init_fetching: false,
    init_error: null,
  }),
  // This flag is null at rest and `true` after a failure, so a comparison with false won't find
  // the state at rest.
  APP_START_ERROR: state => ({...state, init_fetching: false, init_error: true as const}),
  ...requestKind<AppState>()(newsBookmarksListSuccessAction, 'bookmarks_list'),

  ...set(appPushTokenSetAction),
  ...set(appLegendSeenSetAction),
  ...set(appStoreRatedSetAction),
  ...set(appNewsTabSetAction),
  ...set(appSetDeviceToken),
  ...set(appGoToScreen),
  ...set(newsSearchRecentSetAction),
  ...set(coinsSetSortAction),
  ...set(coinsSetPinnedAction),
  ...set(folioAllSetAction),
  ...set(folioSetActiveAction),
  ...set(folioCustomOrderAction),
  ...set(updateRequiredAction),
  ...set(setShowAnalyticsAction),
  ...set(analyticsButtonAction),
  ...set(migrationDoneAction),
  ...set(alertsSetGeneratedAction),
  ...set(appSetBackgroundAction),
  ...set(showErrorsAction),
  ...set(appSetBarStyleAction),
  ...set(fontScalingAction),
  ...set(appSetIsMigratedAction),
  ...set(appSetBytesReceived),
  ...set(setPostingLimit),
  APP_REDUCER_SET_PARAM: setParam<AppState>(),
  // Fields are replaced whole: an imported `style_params` takes the place of the entire record,
  // and fields that aren't given stay.
  APP_REDUCER_MASS_IMPORT: (state, {app_reducer_data}: Of<typeof appReducerMassImport>) => ({
    ...state,
    ...app_reducer_data,
  }),

  // Unlike a logout, this puts every field back to its default, settings and portfolios included.
  PURGE: () => initialAppState(),
  // Whoever leaves by himself leaves nothing behind.
  LOGOUT_SUCCESS: state => ({...state, absent_user: null, kept_work: []}),
  // No creator here makes this type or LOGOUT_SUCCESS; the slice listens to actions from outside.
  // Both drop what `setUserAside` and `keepWork` stored and leave the other fields alone.
  USER_DELETE_SUCCESS: state => ({...state, absent_user: null, kept_work: []}),
  APP_AGREEMENT_SET: state => ({...state, agreed: true}),
  APP_FIRST_LAUNCH_SET: state => ({...state, first_launch: false}),
  APP_STARTED_SET: (state, {app_started_incrementor}: Of<typeof appStartedSetAction>) => ({
    ...state,
    app_start_counter: state.app_start_counter + app_started_incrementor,
  }),
  APP_RATE_SEEN_SET: state => ({...state, rate_seen: Math.floor(Date.now() / 1000)}),
  // Without an id the very same state goes back, so nothing that watches it sees a change. A new
  // id goes to the end, and one already in the list keeps its place.
  APP_ANNOUNCEMENT_SEEN_SET: (state, {seen_anno_id}: Of<typeof appAnnoSeenSetAction>) =>
    seen_anno_id === null
      ? state
      : {...state, announcement_seen_list: unique([...(state.announcement_seen_list ?? []), seen_anno_id])},
  APP_SET_TOOLTIP_SEEN: (state, {tooltips}: Of<typeof setTooltipSeenAction>) => ({
    ...state,
    seen_tooltips: unique([...(state.seen_tooltips ?? []), ...tooltips]),
  }),

  // The caller says which way to go, unlike with a toggle: adding a picked source again leaves it
  // in once, and removing one that isn't picked leaves the picks as they were.
  NEWS_SOURCE: (state, {source_id, source_remove}: Of<typeof newsSourceAction>) => {
    const picked = state.sources_picked ?? [];
    return {
      ...state,
      sources_picked: source_remove ? without(picked, source_id) : unique([...picked, source_id]),
    };
  },
  // Each given source is toggled: `[1, 3]` with `[3, 4]` first loses 3, then gains 4, which leaves
  // `[1, 4]`. An empty list clears all picks.
  NEWS_SOURCE_PICK_ALL: (state, {picked_sources}: Of<typeof newsSourcePickAllAction>) => ({
    ...state,
    sources_picked: picked_sources.length ? picked_sources.reduce(toggled, state.sources_picked ?? []) : [],
  }),
  // The id goes in front before doubles are removed, so an article seen again moves to the first
  // place. The cut comes last: a full list loses its last id to a new one, but none to one that it
  // already holds.
  NEWS_SEEN_SET: (state, {article_id}: Of<typeof newsSeenSetAction>) => ({
    ...state,
    news_seen: unique([article_id, ...state.news_seen]).slice(0, MOST_SEEN_NEWS),
  }),
  NEWS_CACHED_BOOKMARKS_SET: (state, {cached_bookmarks}: Of<typeof newsCachedBookmarksSetAction>) => ({
    ...state,
    cached_bookmarks: withBookmark(state.cached_bookmarks, cached_bookmarks, state.bookmarks_list_payload),
  }),
  // An article can stand in several lists and has to leave them all at once, or the others would
  // still carry it. A list that is null stays null instead of becoming empty, so the two remain
  // distinct.
  NEWS_CACHED_BOOKMARKS_POP: (state, {cache_pop_id}: Of<typeof newsCachedBookmarksPopAction>) => {
    // `Number` on both sides makes 7 and '7' the same id.
    const isOther = (id: number) => Number(id) !== Number(cache_pop_id);
    return {
      ...state,
      cached_bookmarks: state.cached_bookmarks.filter(({id}) => !sameId(id, cache_pop_id)),
      guest_bookmarks: state.guest_bookmarks?.filter(isOther) ?? null,
      unsent_bookmarks: state.unsent_bookmarks?.filter(isOther) ?? null,
      given_bookmarks: state.given_bookmarks.filter(isOther),
    };
  },

  // Laid over the old settings, so a caller passes just what changes. A field passed as undefined
  // still overwrites the old value.
  COINS_CHART_SETTINGS: (state, {chart_settings}: Of<typeof coinsChartSettingsAction>) => ({
    ...state,
    chart_settings: {...state.chart_settings, ...chart_settings},
  }),
  COINS_EXCHANGES_SETTINGS: (state, {exchanges_settings}: Of<typeof coinsExchangesSettingsAction>) => ({
    ...state,
    exchanges_settings: {...state.exchanges_settings, ...exchanges_settings},
  }),
  COINS_PIN_COIN: (state, {pin_data}: Of<typeof coinsPinCoinAction>) => ({
    ...state,
    pinned_coins: toggled(state.pinned_coins, pin_data.id),
  }),

  // Turning it on and turning it off both reset `known_folios`, so nothing noted under one choice
  // carries over to the other.
  FOLIO_ONLY_HERE_SET: (state, {folio_only_here}: Of<typeof folioOnlyHereAction>) => ({
    ...state,
    folio_only_here,
    known_folios: null,
  }),
  FOLIO_TRANSACTIONS_UPDATE: (state, {transaction_data}: Of<typeof folioUpdateAction>) =>
    updatePortfolios(state, 'update_transactions', {
      folioId: transaction_data.folioId,
      transactionsUpdateData: transaction_data,
    }),
  FOLIO_COIN_REMOVE: (state, {coin_remove_data}: Of<typeof folioCoinRemoveAction>) =>
    updatePortfolios(state, 'remove_coin', {
      folioId: coin_remove_data.folioId,
      coinRemoveData: coin_remove_data,
    }),
  // The backup is either a list of portfolios or one record of coins; the main portfolio's id is
  // handed over in both cases.
  FOLIO_APPLY_BACKUP: (state, {backup_data}: Of<typeof folioApplyBackupAction>) =>
    updatePortfolios(state, 'apply_backup', {folioId: mainFolioId(state), backupData: backup_data}),
  // A shown portfolio comes before the main one: with `folio_active_id` 8 the sort goes under 8,
  // and the sorts of other portfolios stay.
  FOLIO_SET_SORT: (state, {folio_active_sort}: Of<typeof folioSetSortAction>) => {
    const id = state.folio_active_id ?? mainFolioId(state);
    // Without this stop the key would become the text 'undefined', and the sort would belong to no
    // portfolio.
    if (id === undefined) return state;
    return {...state, folio_active_sort: {...state.folio_active_sort, [id]: folio_active_sort}};
  },
  FOLIO_PURCHASES_SORT: (state, {purchases_sort}: Of<typeof folioPurchasesSortAction>) => ({
    ...state,
    purchases_sort: {...state.purchases_sort, ...purchases_sort},
  }),
  FOLIO_TRANSACTIONS_SORT: (state, {transactions_sort}: Of<typeof folioTransactionSortAction>) => ({
    ...state,
    transactions_sort: {...state.transactions_sort, ...transactions_sort},
  }),
  // The active id, the sorts and the custom order are not part of this reset.
  FOLIO_RESET: state => ({...state, folio_all: [], folio_coins: {}}),

  // The parameters are replaced whole and marked as unsent in the same step, so `unsentChoices`
  // takes them along if the session ends before the account has them.
  SETTINGS_NOTIF_PARAMS: (state, {notif_params_data}: Of<typeof settingsNotifParamsAction>) => ({
    ...state,
    notif_params: notif_params_data,
    has_unsent_pushes: true,
  }),
  // No unsent mark is needed here, unlike for pushes: `hasUnsentSettings` finds the change by
  // comparing the settings with `known_settings`.
  SETTINGS_STYLE_PARAMS: (state, {style_data}: Of<typeof settingsStyleParamsAction>) => ({
    ...state,
    style_params: withField(state.style_params, style_data),
  }),
  SETTINGS_NEWS_PARAMS: (state, {news_params_data}: Of<typeof settingsNewsParamsAction>) => ({
    ...state,
    news_params: withField(state.news_params, news_params_data),
  }),
});
