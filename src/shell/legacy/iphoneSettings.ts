import {
  appAgreementSetAction,
  appFirstLaunchSetAction,
  appLegendSeenSetAction,
  appNewsTabSetAction,
  appStartedSetAction,
} from '#/store/slices/app';
import {proSetOfflineAction, proSetSecurityAction} from '#/store/slices/pro';
import {store} from '#/store/store';
import {
  follow,
  language,
  marketCurrency,
  nothing,
  portfolioCurrency,
  secret,
  style,
  type Change,
  type Changes,
} from './changes';

export type UserDefaults = Readonly<Record<string, unknown>>;

type Rule = (value: unknown, all: UserDefaults) => Changes;

const text =
  (change: (value: string) => Changes): Rule =>
  value =>
    typeof value === 'string' ? change(value) : nothing;
const number =
  (change: (value: number) => Changes): Rule =>
  value =>
    typeof value === 'number' ? change(value) : nothing;
const ifOn =
  (...changes: Change[]): Rule =>
  value =>
    value ? changes : nothing;

/** The lock's pad types four digits: nobody could enter another passcode. One that is in use already stays. */
const passcode: Rule = (value, {isEnablePassword}) =>
  isEnablePassword && /^\d{4}$/.test(String(value)) && !store.getState().pro.security_params.pin_enabled
    ? [secret('security_pin', String(value)), proSetSecurityAction({pin_enabled: true})]
    : nothing;

/** Pictures are left out only for the number 0, not for false. */
const offlineReading: Rule = (value, {isAutoDownload, isLoadImage}) =>
  value
    ? proSetOfflineAction({
        enabled: true,
        type: isAutoDownload ? 'load_auto' : 'load_manual',
        no_images: isLoadImage === 0,
      })
    : nothing;

/** What the entries of the old iPhone app become, in this order. */
export const iphoneSettings: Record<string, Rule> = {
  LANG: text(language),
  isShowedRating: ifOn(appLegendSeenSetAction(true), appAgreementSetAction()),
  isShowOnboarding: ifOn(appFirstLaunchSetAction(), appAgreementSetAction()),
  appStartedCount: number(appStartedSetAction),
  selectCategoryId: number(appNewsTabSetAction),
  marketCapCurrency: text(marketCurrency),
  mainTabItem: value => style('main_screen', value === 'news' ? 'News' : 'Coins'),
  isDarkTheme: ifOn(style('dark_theme', true)),
  isSystemTheme: ifOn(style('system_theme', true)),
  isSmallMarketCapView: ifOn(style('is_detailed_mkap', false)),
  isSmallNewsView: value => (value == null ? nothing : style('is_large_cards', !value)),
  isSmallPortfolioView: ifOn(style('is_detailed_folio', false)),
  phoneTag: passcode,
  isOfflineMode: offlineReading,
};

/** The same for what can only be set once the old portfolio is there. */
export const iphonePortfolioSettings: typeof iphoneSettings = {
  portfolioCurrency: text(portfolioCurrency),
};

export async function applyUserDefaults(rules: typeof iphoneSettings, all: UserDefaults) {
  for (const [name, rule] of Object.entries(rules)) await follow(() => rule(all[name], all));
}
