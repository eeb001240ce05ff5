import {AppConstants} from '#/constants/AppConstants';
import type {TextKey} from '#/translations';
import type {NotificationItem, NotificationPage} from '#/types/notifications';

const typeKeys = AppConstants.notificationType2Lang;

/** A type of notification, or "all". */
export type Filter = keyof typeof typeKeys;
export const filters = Object.keys(typeKeys) as Filter[];

type Translate = (key: TextKey) => string;

/** The name of a type; one that this version doesn't know, or that has no text yet, goes by its own. */
export const typeLabel = (type: string, lang: Translate) =>
  (Object.hasOwn(typeKeys, type) && lang(typeKeys[type as Filter])) || type;

export const ofType = (items: NotificationItem[], filter: Filter) =>
  filter === 'all' ? items : items.filter(({type}) => type === filter);

type List = Partial<NotificationPage>;

/** The list with one entry read, or without an id all of them. */
export const withRead = ({items = [], ...list}: List, id?: number): List => ({
  ...list,
  items: items.map(item =>
    item.read || (id !== undefined && item.id !== id) ? item : {...item, read: true},
  ),
});

/** The list without one entry, or without an id the empty one. */
export const without = ({items = [], total = 0, ...list}: List, id?: number): List =>
  id === undefined
    ? {items: [], page: 1, pages: 0, total: 0}
    : {...list, items: items.filter(item => item.id !== id), total: Math.max(0, total - 1)};
