export type SortOrder = 'asc' | 'desc';

export type DropDownOption<V = unknown> = {
  label: string;
  value: V;
  /** Of a sort option: the order that choosing it switches to. */
  order?: SortOrder;
};

/** What a list is sorted by now. */
export type CurrentSettings<V = unknown> = {sort_by: V; order: SortOrder};

export type DropDownReport<V = unknown> = {data: DropDownOption<V>; field: string; index?: number};

/** An option without a value, such as "all", is never marked. */
export const isSelected = <V>({value}: DropDownOption<V>, settings?: CurrentSettings<V>) =>
  Boolean(value) && value === settings?.sort_by;
