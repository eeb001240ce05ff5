import type {DropDownOption} from '#/components/input/dropDownTypes';
import type {SortRowOption} from '#/constants/records';
import type {TextKey} from '#/translations';
import type {RowSort} from '#/types/settings';
import {utils} from '#/utils';

type Lang = (key: TextKey) => string;

const turned = (order: RowSort['order']) => (order === 'asc' ? 'desc' : 'asc');

/** The sort with an order, as in "Price (ascending)". A sort by date is named by its order alone. */
function sortText({key, localized, asc, desc}: SortRowOption, order: 'asc' | 'desc', lang: Lang) {
  const orderText = asc && desc ? lang(order === 'asc' ? asc : desc) : '';
  const name = localized && key !== 'filter_date' ? lang(localized) : '';
  const text = name && orderText ? `${name} (${orderText})` : name || orderText;
  return String(utils.capitalize(text, false));
}

/** Each choice also turns the order; its label says to which one. */
export const sortOptions = (
  filters: readonly SortRowOption[],
  {order}: RowSort,
  lang: Lang,
): DropDownOption<string>[] =>
  filters.map(filter => ({
    value: filter.value,
    order: turned(order),
    label: sortText(filter, turned(order), lang),
  }));

/** What the field shows: the sort in force. */
export function currentSortText(filters: readonly SortRowOption[], {sort_by, order}: RowSort, lang: Lang) {
  const current = filters.find(({value}) => value === sort_by);
  return current ? sortText(current, order === 'asc' ? 'asc' : 'desc', lang) : '';
}

/** The sort in force, turned round. */
export const turnedSort = ({sort_by, order}: RowSort) => ({value: sort_by, order: turned(order)}) as const;
