/*
 * Tests the pure helpers of the notification list on three entries: the filter, the marking, the
 * deletion and the name of a type.
 */
import type {NotificationItem} from '#/types/notifications';
import {ofType, typeLabel, without, withRead} from './notificationList';

const entry = (id: number, type: NotificationItem['type'], read: boolean) =>
  ({id, type, read}) as NotificationItem;
const items = [entry(1, 'coin', false), entry(2, 'global', false), entry(3, 'coin', true)];
/**
 * The total of 21 counts entries that aren't loaded, so deleting one must give 20, not the length
 * of `items`.
 */
const list = {items, page: 1, pages: 2, total: 21};

test('the list shows all entries, or those of one type', () => {
  // `toBe` asks for the very same array: "all" makes no copy.
  expect(ofType(items, 'all')).toBe(items);
  expect(ofType(items, 'coin')).toEqual([items[0], items[2]]);
  expect(ofType(items, 'personal')).toEqual([]);
});

test('what was read or deleted shows in the list before the server sends it anew', () => {
  const readOnes = (id?: number) =>
    withRead(list, id)
      .items?.filter(({read}) => read)
      .map(item => item.id);
  expect(readOnes(2)).toEqual([2, 3]);
  expect(readOnes()).toEqual([1, 2, 3]);
  // Its row isn't drawn again.
  expect(withRead(list, 2).items?.[0]).toBe(items[0]);
  expect(without(list, 2)).toEqual({...list, items: [items[0], items[2]], total: 20});
  expect(without(list)).toEqual({items: [], page: 1, pages: 0, total: 0});
});

// "constructor" is a name that every plain object inherits. `Object.hasOwn` turns it down, so it
// goes by its own.
test.each([
  ['trevano', 'Trevano'],
  ['personal', 'personal'],
  ['constructor', 'constructor'],
])('the type "%s" is called "%s"', (type, expected) => {
  const lang = (key: string) => (key === 'notification.typeTrev' ? 'Trevano' : '');
  expect(typeLabel(type, lang)).toBe(expected);
});
