import type {IconName} from '#/icons/names';
import type {TranslationKey} from '#/translations';

/** The label of each of several values. */
export type Labels = Record<string, TranslationKey>;

/** A choice by date is labelled by its order. */
type OrderLabels = {combined?: true; localized_asc?: TranslationKey; localized_desc?: TranslationKey};

/** A row of the sheets of periods and sorts; `name` is what is stored. "filter.date" is a mark, not a text. */
export type SortOption = OrderLabels & {
  name: string;
  localized: TranslationKey | 'filter.date';
  /** Offers both orders while it is the active sort. */
  sortable: boolean;
};

/** Which sheet a button opens, and the field of the sort record that it sets. */
export type SortModalType = 'sort_modal_currency' | 'sort_modal_period' | 'sort_modal_sort';

/** A button of the filter row; one with an icon opens no sheet. */
export type FilterButton = OrderLabels & {
  type: SortModalType | '';
  localized: TranslationKey | '';
  /** Carries an arrow. */
  sortable: boolean;
  /** A press on the arrow turns the order round; otherwise it only points down. */
  sort_interactable: boolean;
  icon?: IconName;
};

/** A page of a screen with tabs; the first shows no title. */
export type PageTab = {key: number; title: TranslationKey | null; bookmarks?: true};

/** A row of a drop-down sort: `value` is what is stored, `asc` and `desc` label the two orders. */
export type SortRowOption = {
  key: string;
  localized: TranslationKey | null;
  value: string;
  asc: TranslationKey | null;
  /** The second is held by no built-in table: the server's dictionary may supply it. */
  desc: TranslationKey | 'portfolioSort.byNameZA' | null;
};

/** A row of the settings tab. */
export type SettingsRow = {
  key: string;
  localized: TranslationKey;
  icon: IconName;
  iconSize?: number;
  /** Shows the current language. */
  lang?: true;
};
