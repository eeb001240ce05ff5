import {AppConstants} from '#/constants/AppConstants';
import type {FilterButton, SortModalType, SortOption} from '#/constants/records';
import type {TextKey} from '#/translations';
import type {CurrencyItem, SortDirection} from '#/types/coins';
import type {MarketSort} from '#/types/settings';
import {utils} from '#/utils';

type Translate = (key: TextKey) => string;

const {marketCapPeriodOptions, marketCapSortOptions, folioPeriodOptions, folioSortOptions} = AppConstants;
const allOptions: readonly SortOption[] = [
  ...marketCapPeriodOptions,
  ...marketCapSortOptions,
  ...folioPeriodOptions,
  ...folioSortOptions,
];

export const otherOrder = (order: SortDirection) => (order === 'asc' ? 'desc' : 'asc');

/** A choice by date reads differently in each order. */
function textOf(option: SortOption, order: SortDirection, lang: Translate) {
  const key = option.combined ? option[`localized_${order}`] : option.localized;
  return utils.capitalize(lang(key as TextKey), false);
}

/** What a chip names: the currency, the period or the sort of the list below. */
export function chipLabel({type}: Pick<FilterButton, 'type'>, sort: MarketSort, lang: Translate) {
  if (!type) return '';
  if (type === 'sort_modal_currency') return sort.sort_modal_currency;
  const option = allOptions.find(({name}) => name === sort[type]);
  return option ? textOf(option, sort.order, lang) : '';
}

export type SortRow = {
  name: string;
  label: string;
  isPicked: boolean;
  /** A press turns the order round. */
  hasOrder: boolean;
};

type Sheet = {type: SortModalType; sort: MarketSort; currencies: CurrencyItem[]; isPortfolio: boolean};

function optionsOf({type, isPortfolio}: Sheet): readonly SortOption[] {
  if (type === 'sort_modal_period') return isPortfolio ? folioPeriodOptions : marketCapPeriodOptions;
  return isPortfolio ? folioSortOptions : marketCapSortOptions;
}

/** The rows of a sheet. One by date names the order that a press would bring. */
export function sortRows(sheet: Sheet, lang: Translate): SortRow[] {
  const {type, sort, currencies} = sheet;
  const isPicked = (name: string) => name === sort[type];
  if (type === 'sort_modal_currency') {
    return currencies.map(({name}) => ({name, label: name, isPicked: isPicked(name), hasOrder: false}));
  }
  return optionsOf(sheet).map(option => ({
    name: option.name,
    label: textOf(option, otherOrder(sort.order), lang),
    isPicked: isPicked(option.name),
    hasOrder: option.sortable && option.name === sort.sort_modal_sort,
  }));
}
