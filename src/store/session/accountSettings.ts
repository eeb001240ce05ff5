import isEqual from 'fast-deep-equal';
import {AppConstants} from '#/constants/AppConstants';
import {isOfAccount} from '#/model/folioSync';
import type {ExportedSettings, StyleParams} from '#/types/settings';
import {initialSettings, type AppState} from '../slices/appState';
import {withChoices} from './withChoices';

// The user's settings are his account's, and each of his phones changes them. A phone keeps what it last knew of the
// account; where the settings differ from that, the user has chosen so here, and the account has yet to hear of it.

type Settings = Partial<ExportedSettings>;

const keys: readonly (keyof ExportedSettings)[] = AppConstants.exportedAppSettings;

/** Those of a record's settings that travel with the account. */
export const exportedSettings = (record: Settings): Settings =>
  Object.fromEntries(keys.filter(key => record[key] != null).map(key => [key, record[key]]));

const mainScreens: unknown[] = ['News', 'Coins', 'Folio', 'Selvar'] satisfies StyleParams['main_screen'][];
const isOneOf =
  (...choices: string[]) =>
  (value: unknown) =>
    choices.includes(value as string);

/** Fields that can't hold just any value of their type. */
const rules: Record<string, (value: unknown) => boolean> = {
  main_screen: value => mainScreens.includes(value),
  font_size: value => Number(value) >= 0.9 && Number(value) <= 1.4,
  order: isOneOf('asc', 'desc'),
  type: isOneOf('line', 'candle'),
};

const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value);

function soundFields<T extends object>(record: T, defaults: T): T {
  const fields = Object.entries(defaults).map(([field, value]) => {
    const own = record[field as keyof T];
    const isSound = own != null && kindOf(own) === kindOf(value) && (rules[field]?.(own) ?? true);
    return [field, isSound ? own : value];
  });
  return {...record, ...Object.fromEntries(fields)};
}

/**
 * An account's settings as this version can use them. They are kept for good, so a value that it doesn't know would break
 * every later start: its default takes the place. A whole setting of another form is left out.
 */
export function soundSettings(record: Settings): Settings {
  const defaults = initialSettings();
  const sound = Object.entries(exportedSettings(record)).flatMap(([name, value]) => {
    const form = defaults[name as keyof ExportedSettings];
    if (kindOf(value) !== kindOf(form)) return [];
    return [[name, kindOf(form) === 'object' ? soundFields(value as object, form as object) : value]];
  });
  return Object.fromEntries(sound);
}

/** The settings here. Where the theme follows the system, nobody has chosen what the system shows now. */
function chosenSettings(app: AppState, known: Settings): Settings {
  const here = exportedSettings(app);
  const {style_params} = here;
  if (!style_params?.system_theme || !known.style_params) return here;
  return {...here, style_params: {...style_params, dark_theme: known.style_params.dark_theme}};
}

/** How the portfolios are shown that were made here without an account: no account can know that. */
const ownSorts = ({folio_all, folio_active_sort}: AppState) =>
  folio_all.flatMap(({id}) => {
    const sort = folio_active_sort[id];
    return sort && !isOfAccount(id) ? [[id, sort] as const] : [];
  });

/** The account as it was last known. */
const knownSettings = (app: AppState): Settings => app.known_settings ?? exportedSettings(app);

/** The account's newest settings with what the user has chosen here. */
export function withOwnSettings(app: AppState, newest: Settings): Settings {
  const known = knownSettings(app);
  const laid = withChoices(newest, chosenSettings(app, known), known);
  const sorts = ownSorts(app);
  if (!sorts.length) return laid;
  return {...laid, folio_active_sort: {...Object.fromEntries(sorts), ...laid.folio_active_sort}};
}

/** Whether the account has yet to hear of a choice. */
export function hasUnsentSettings(app: AppState) {
  const known = knownSettings(app);
  return app.known_settings !== null && !isEqual(withOwnSettings(app, known), known);
}

/** What is here when a user signs in was chosen by nobody for his account; what he changes from now on is his choice. */
export const knownAtSignIn = (app: AppState) => ({
  known_settings: exportedSettings(app),
  known_pushes: app.notif_params,
  has_unsent_pushes: false,
});
