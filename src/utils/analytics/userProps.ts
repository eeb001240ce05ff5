/*
 * Gathers what is known of the user and the device and sends it to the three analytics services.
 * setUserProps drives it: facts that must be awaited are joined with those read from the store,
 * gaps are turned into empty strings, and the result goes out with or without the device token,
 * depending on the service. watchForUserPropChanges compares parts of the store after each
 * dispatch and calls setUserProps once the changes have paused.
 */
import dayjs from 'dayjs';
import dayOfYear from 'dayjs/plugin/dayOfYear';
import weekOfYear from 'dayjs/plugin/weekOfYear';
import {advertisingId} from '#/platform/device/advertising';
import {analyticsServices} from '#/platform/analytics/services';
import type {Properties} from '#/platform/analytics/service';
import {getPlatform} from '#/platform/device/device';
import {isRTL} from '#/platform/drawing/layoutDirection';
import {notificationsAllowed, prepareNotifications} from '#/platform/exchange/notifications';
import {selectors} from '#/store/selectors';
import {store, type RootState} from '#/store/store';
import {getAnalyticsDeviceToken, getLang, isDebugLoggingEnabled, loggedIn} from '../storeNow';
import {analyticsLogger} from './analytics';

// Both plugins must be added before cohort runs: dayOfYear() and week() don't exist on a dayjs
// object without them.
dayjs.extend(dayOfYear);
dayjs.extend(weekOfYear);

const mainScreens = {Coins: 'MarketCap', News: 'News', Folio: 'Trevano', Selvar: 'Selvar'};

/** The chosen theme as the analytics know it. */
export function themeName({system_theme, dark_theme}: RootState['app']['style_params']) {
  if (system_theme) return 'os';
  return dark_theme ? 'dark' : 'light';
}

/** When the device was first known to the server, in the parts by which users are grouped. */
function cohort(createdAt?: string) {
  // '2024-03-01 23:30:00' becomes '2024-03-01T23:30:00', read as local time: day 61, month 3, year
  // 2024. dayjs counts months from 0, hence the 1 added below. Without a date each part is null or
  // undefined, and an unreadable one gives NaN; known empties both.
  const date = createdAt ? dayjs(createdAt.replace(' ', 'T')) : null;
  return {
    cohort_day: date?.dayOfYear(),
    cohort_week: date?.week(),
    cohort_month: date && date.month() + 1,
    cohort_year: date?.year(),
  };
}

type Raw = Record<string, string | number | boolean | null | undefined>;

/**
 * Reads one snapshot of the state without waiting, so its values belong together. The fallbacks
 * decide what an unset setting is reported as: breaking news and comment notices count as on, top
 * news and do-not-disturb as off.
 */
function storeProperties(state: RootState): Raw {
  const {app, alerts} = state;
  const {style_params, notif_params} = app;
  const user = selectors.userRecord(state);
  // 0 is a valid specialisation, so a missing one is -1. An explicit null passes these defaults
  // and goes on to specNames.
  const {base = -1, additional = []} = user.specializations ?? {};
  return {
    QtPortfolio: selectors.folioCount(state),
    RTL_mode: String(isRTL()),
    LtTheme: themeName(style_params),
    LtExtendedNews: style_params.is_large_cards ?? false,
    LtExtendedMarketCap: style_params.is_detailed_mkap ?? false,
    LtExtendedPortfolio: style_params.is_detailed_folio ?? false,
    MainScreen: mainScreens[style_params.main_screen],
    DoNotDisturb: notif_params.dnd ?? false,
    QtFixedCoins: app.pinned_coins.length,
    QtPortfolioCoins: Object.keys(selectors.activeFolioCoins(state)).length,
    QtAlerts: Object.values(alerts.by_coin_payload).reduce((sum, list) => sum + list.length, 0),
    ...cohort(app.init_response_data?.device?.createdAt),
    User_ID: String(selectors.userId(state)),
    NewsNotifications_BreakingNews: notif_params.editors_choice ?? true,
    NewsNotifications_TopNews: notif_params.main_news ?? false,
    CommentNotifications_Reply: notif_params.replyComment ?? true,
    CommentNotifications_Mention: notif_params.mentionedComment ?? true,
    Display_GPT_Summary: selectors.newsPreviewEnabled(state),
    Main_Specialisation: selectors.specNames(state, [base]).join(),
    Secondary_Specialisation: selectors.specNames(state, additional).join(),
    FavoriteCoin: user.favoriteCoin?.symbol,
    Services: Object.keys(user.service ?? {}).length ? 1 : 0,
    Services_Requests_Count: user.serviceOrdersCount ?? 0,
    Farming_Opening_Count: app.farming_open_count,
  };
}

/**
 * The properties are evaluated in order, so the language is read before the awaits and the store's
 * part after them, with changes made meanwhile. The advertising ID isn't asked for until the user
 * has agreed.
 */
async function getUserProps(): Promise<Raw> {
  const isAndroid = getPlatform() === 'android';
  try {
    return {
      FaceBook: 'N/A',
      Platform: isAndroid ? 'Android' : 'iOs',
      Language: getLang(),
      Marketplace: isAndroid ? 'Play Market' : 'App Store',
      AdvID: store.getState().app.agreed ? await advertisingId() : '',
      Amplitude: await analyticsServices.first.deviceId?.(),
      Authorized: loggedIn(),
      AllowNotifications: await notificationsAllowed(),
      ...storeProperties(store.getState()),
    };
  } catch {
    // A single failure drops the facts already gathered as well; setUserProps then still sends the
    // token.
    return {};
  }
}

/**
 * Keeps each name and empties its value when that is null, undefined or NaN. 0 and false are real
 * answers and stay, so QtAlerts: 0 is sent as 0.
 */
const known = (properties: Raw): Properties =>
  Object.fromEntries(
    Object.entries(properties).map(([name, value]) => [
      name,
      value == null || Number.isNaN(value) ? '' : value,
    ]),
  );

/** Tells the analytics services who the user is to them: settings and habits, no name. */
export async function setUserProps() {
  // Sets notifications up at the start, and takes the number from the app's icon each time.
  prepareNotifications();
  const properties = known(await getUserProps());
  const token = getAnalyticsDeviceToken();
  // A copy, so that first and second don't get the token among their properties. They are given it
  // through setUser, where they have one, before the properties are sent.
  const withToken = {...properties, amp_user_id: token};
  const {metrica, first, second} = analyticsServices;
  if (token) [first, second].forEach(service => service.setUser?.(token));
  metrica.userProperties(withToken);
  first.userProperties(properties);
  second.userProperties(properties);
  if (isDebugLoggingEnabled()) {
    analyticsLogger({analyticsEvent: 'USER PROPERTIES', eventPayload: withToken});
  }
}

/** The parts of the store that the properties follow. A part that changed is another record. */
const watched = ({app, alerts, user}: RootState) => [
  app.agreed,
  app.style_params,
  app.notif_params,
  app.pinned_coins,
  app.folio_all,
  alerts.coins_list_payload,
  user.auth_payload,
];

/** Sends the properties again after each burst of changes. */
export function watchForUserPropChanges(quietTime = 1000) {
  // The state at the start is the baseline and isn't sent; the first sending needs a change.
  let seen = watched(store.getState());
  let timer: ReturnType<typeof setTimeout> | undefined;
  return store.subscribe(() => {
    const now = watched(store.getState());
    // This comparison by identity runs on each dispatch and is cheap; the records are turned into
    // text only when one of them is new.
    if (now.every((part, index) => part === seen[index])) return;
    const isSame = JSON.stringify(now) === JSON.stringify(seen);
    // Moved on even when the content is the same. Otherwise the new record would differ from the
    // old one on each later dispatch and be turned into text again.
    seen = now;
    // Leaves before the timer is touched, so an equal copy neither starts a sending nor delays one
    // that is waiting.
    if (isSame) return;
    // With 1000 ms of quiet, changes at 0 and 900 lead to one sending at 1900. Each change is
    // compared with the one before it, not with what was last sent, so a value that goes there and
    // back is still sent.
    clearTimeout(timer);
    timer = setTimeout(() => void setUserProps(), quietTime);
  });
}
