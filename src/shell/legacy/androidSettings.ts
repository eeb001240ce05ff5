/*
 * Turns the old Android app's stored strings into changes of the store. Each table maps a name to
 * a rule, small builders make the rules for numbers and fixed choices, and applyEntries runs the
 * rules over the entries one after another. The tables are separate because their callers apply
 * them at different moments of the import.
 */
import {
  alertsSetGeneratedAction,
  appAgreementSetAction,
  appFirstLaunchSetAction,
  appLegendSeenSetAction,
  appNewsTabSetAction,
  appStartedSetAction,
  appStoreRatedSetAction,
} from '#/store/slices/app';
import {proSetOfflineAction} from '#/store/slices/pro';
import {
  deviceToken,
  follow,
  language,
  marketCurrency,
  marketSort,
  nothing,
  portfolioCurrency,
  style,
  type Changes,
} from './changes';

export type SettingsEntry = {key: string; value: string};

type Rule = (value: string) => Changes;

const number =
  (change: (value: number) => Changes): Rule =>
  value => {
    // Leading digits are enough: '12abc' gives 12, while '' and 'many' give NaN and change
    // nothing.
    const parsed = Number.parseInt(value, 10);
    return Number.isNaN(parsed) ? nothing : change(parsed);
  };
const choice =
  (changes: Record<string, Changes>, otherwise: Changes = nothing): Rule =>
  value =>
    changes[value] ?? otherwise;
/**
 * Marks a name as known but without effect. An entry that matches it changes nothing.
 */
const leftBehind: Rule = () => nothing;

/** What the entries of the old Android app become. A key contains one of these names; the first that fits holds. */
export const androidSettings: Record<string, Rule> = {
  locale: language,
  device_token: deviceToken,
  onboarding_showed: appFirstLaunchSetAction,
  feedback_completed: choice({true: appStoreRatedSetAction(true)}),
  rating_dialog_showed: choice({Yes: appLegendSeenSetAction(true)}),
  // Whatever isn't exactly the small mode counts as large, so an unknown value such as 'large'
  // turns large cards on.
  news_view_mode: value => style('is_large_cards', value !== 'news_small_mode'),
  coins_view_mode: value => style('is_detailed_mkap', value !== 'coins_small_mode'),
  portfolio_view_mode: value => style('is_detailed_folio', value !== 'portfolio_small_view_mode'),
  coin_currency: marketCurrency,
  enable_notifications_key: leftBehind,
  coin_period: choice(
    {'1h': marketSort({sort_modal_period: 'hr1'}), '7d': marketSort({sort_modal_period: 'days7'})},
    marketSort({sort_modal_period: 'hr24'}),
  ),
  enable_not_disturb_key: leftBehind,
  begin_period_value: leftBehind,
  end_period_value: leftBehind,
  last_rubric_id: number(appNewsTabSetAction),
  privacy_agreed: choice({true: appAgreementSetAction()}),
  global_alerts_generated: choice({true: alertsSetGeneratedAction(true)}),
  main_screen: choice({
    main_screen_news: style('main_screen', 'News'),
    main_screen_market_cap: style('main_screen', 'Coins'),
  }),
  pref_offline_mode: choice(
    {
      1: proSetOfflineAction({type: 'load_manual', enabled: true}),
      2: proSetOfflineAction({type: 'load_auto', enabled: true}),
    },
    proSetOfflineAction({type: null, enabled: false}),
  ),
  load_images_to_offline: choice({false: proSetOfflineAction({no_images: true})}),
  portfolio_header_currency: leftBehind,
};

/** The same for what can only be set once the old portfolio is there. */
export const androidPortfolioSettings: typeof androidSettings = {
  portfolio_currency: portfolioCurrency,
};

/** What adds to the device's own count. It waits for the import's end, or a second try would add it again. */
export const androidCounts: typeof androidSettings = {
  app_started_count: number(appStartedSetAction),
};

/**
 * Entries apply in their stored order, each awaited before the next. That order decides between
 * coin_currency and coin_period, as both replace the whole sort.
 */
export async function applyEntries(rules: typeof androidSettings, entries: SettingsEntry[]) {
  for (const {key, value} of entries) {
    // Names are tried in the order of the table, so 'settings.locale' finds locale. If one name
    // contained another, the longer would have to stand first.
    const name = Object.keys(rules).find(fragment => key.includes(fragment));
    // The rule is called inside follow, so that an error thrown while making the changes is
    // handled like one thrown while applying them.
    if (name) await follow(() => rules[name](value));
  }
}
