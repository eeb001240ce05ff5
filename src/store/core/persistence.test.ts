/*
 * Runs the persistence against a storage in memory. `start` stands for one run of the app and
 * `restarted` for the next: it builds a new store over the same storage, so whatever it returns
 * has been through the saved record. Most tests wait for the restoring, change slices with `set`,
 * call `flush` and compare the state after a restart.
 */
import {legacy_createStore as createStore} from 'redux';
import {persist, restorable, type SavedStorage} from './persistence';

const record = 'persist:root';

/** A storage in memory; each write takes as long as the first of the waits says. */
function memory(
  entries: Record<string, string> = {},
  waits: number[] = [],
): SavedStorage & {entries: typeof entries} {
  return {
    entries,
    getItem: async key => entries[key] ?? null,
    setItem: async (key, value) => {
      // A wait is taken when the write is called, but the entry changes only after it, so
      // overlapping writes can land in the wrong order, as on a real device.
      await new Promise(resolve => setTimeout(resolve, waits.shift() ?? 0));
      entries[key] = value;
    },
    removeItem: async key => void delete entries[key],
  };
}

type Folios = {names: string[]; style: object; count: number};
type Set = {type: string; fields?: object};
const slice =
  <S extends object>(initial: S, type: string) =>
  (state: S = initial, action: Set): S =>
    action.type === type ? {...state, ...action.fields} : state;

function start(storage: SavedStorage) {
  const store = createStore(
    restorable({
      folios: slice<Folios>({names: [], style: {dark: false, size: 1}, count: 0}, 'FOLIOS'),
      lang: slice({locale: 'EN'}, 'LANG'),
      nav: slice({tab: 1}, 'NAV'),
    }),
  );
  // `nav` is left out on purpose: it shows what becomes of a slice that isn't saved.
  const persistor = persist(store, ({folios, lang}) => ({folios, lang}), storage, [0, 0]);
  const set = (type: string, fields: object) => store.dispatch({type, fields});
  return {store, persistor, set};
}

async function restarted(storage: SavedStorage) {
  const {store, persistor} = start(storage);
  // Nothing is restored synchronously; whoever reads the state before `whenRestored` sees initial
  // values.
  expect(store.getState()._persist.rehydrated).toBe(false);
  await persistor.whenRestored();
  expect(store.getState()._persist.rehydrated).toBe(true);
  return store.getState();
}

test('saved slices come back as they were, the others afresh', async () => {
  const storage = memory();
  const {set, persistor} = start(storage);
  await persistor.whenRestored();
  // Each slice is a JSON string inside a JSON record, so quotes, line breaks and backslashes are
  // escaped twice and must survive both.
  set('FOLIOS', {names: ['Main "1"\n\\', 'Ö🙂'], count: 0.1});
  set('LANG', {locale: 'DE'});
  set('NAV', {tab: 5});
  await persistor.flush();
  // Only the count changes, yet the names and the language have to be in the record after this
  // second write too.
  set('FOLIOS', {count: 2});
  await persistor.flush();

  expect(await restarted(storage)).toMatchObject({
    folios: {names: ['Main "1"\n\\', 'Ö🙂'], count: 2},
    lang: {locale: 'DE'},
    nav: {tab: 1},
  });
  expect(JSON.parse(JSON.parse(storage.entries[record]).lang)).toEqual({locale: 'DE'});
});

test('a saved field replaces the initial one whole, a missing or lost one stays initial, an unknown one is kept', async () => {
  // `style` lacks its `size` and must not get the initial one back: fields are replaced, not
  // merged more deeply. `names` is null and falls back to the empty list.
  const saved = {style: {dark: true}, legacy: [1]};
  const storage = memory({[record]: JSON.stringify({folios: JSON.stringify({...saved, names: null})})});
  const {store, persistor, set} = start(storage);
  await persistor.whenRestored();
  expect(store.getState().folios).toEqual({names: [], count: 0, ...saved});

  set('FOLIOS', {count: 1});
  await persistor.flush();
  expect((await restarted(storage)).folios).toEqual({names: [], count: 1, ...saved});
});

test('an older state never lands after a newer one, and flush waits for the writing', async () => {
  // The first write takes 30 ms, the second none. Run side by side, the second would land after
  // about 5 ms and the first would then put count 1 over it.
  const storage = memory({}, [30, 0]);
  const {persistor, set} = start(storage);
  await persistor.whenRestored();
  set('FOLIOS', {count: 1});
  const first = persistor.flush();
  await new Promise(resolve => setTimeout(resolve, 5));
  set('FOLIOS', {count: 2});
  await persistor.flush();
  expect((await restarted(storage)).folios.count).toBe(2);
  // Looked at once more after the first flush has ended, in case a late write still lands.
  await first;
  expect((await restarted(storage)).folios.count).toBe(2);
});

test('changes are written without being asked for', async () => {
  const storage = memory();
  const {persistor, set} = start(storage);
  await persistor.whenRestored();
  set('LANG', {locale: 'RU'});
  // Real time, and no flush: the change has to be written within these 300 ms.
  await new Promise(resolve => setTimeout(resolve, 300));
  expect((await restarted(storage)).lang.locale).toBe('RU');
});

// In the first case only the inner string of `folios` is broken, so `lang` is still read as DE. In
// the others the record as a whole is of no use and both slices start afresh.
test.each([
  ['one damaged slice', JSON.stringify({folios: '{"names":["A"', lang: '{"locale":"DE"}'}), 'DE'],
  ['a record that was cut off', '{"folios":"{', 'EN'],
  ['a record of another form', '[1]', 'EN'],
])('%s loses only itself and is kept aside', async (_, damaged, locale) => {
  const storage = memory({[record]: damaged});
  const {store, persistor, set} = start(storage);
  await persistor.whenRestored();
  expect(store.getState()).toMatchObject({folios: {names: [], count: 0}, lang: {locale}});

  set('FOLIOS', {count: 3});
  await persistor.flush();
  // The new record has taken the old place by now; under which key the damaged one is kept is left
  // open.
  expect(Object.values(storage.entries)).toContain(damaged);
  expect(await restarted(storage)).toMatchObject({folios: {count: 3}, lang: {locale}});
});

test('of two damaged records both are kept aside', async () => {
  const storage = memory();
  for (const damaged of ['{"folios":"{', '{"lang":"']) {
    storage.entries[record] = damaged;
    const {persistor, set} = start(storage);
    await persistor.whenRestored();
    set('FOLIOS', {count: 3});
    await persistor.flush();
  }
  // The second copy must not replace the first, so one fixed key for damaged records wouldn't do.
  expect(Object.values(storage.entries)).toEqual(expect.arrayContaining(['{"folios":"{', '{"lang":"']));
});

test('a saved record of a slice that is no longer saved changes nothing', async () => {
  const storage = memory({[record]: JSON.stringify({nav: '{"tab":9}', lang: '{"locale":"DE"}'})});
  expect(await restarted(storage)).toMatchObject({nav: {tab: 1}, lang: {locale: 'DE'}});
});

test.each([
  ['once', 1, 'before the app begins'],
  ['all through the start', 3, 'with the next change'],
])('a record that cannot be read %s is not lost', async (_, failures, moment) => {
  const storage = memory({[record]: JSON.stringify({folios: '{"names":["Main"]}'})});
  const getItem = jest.spyOn(storage, 'getItem');
  // Once these rejections are used up, the spy reads the storage as usual.
  for (let failure = 0; failure < failures; failure++) getItem.mockRejectedValueOnce(new Error('locked'));
  const {store, persistor, set} = start(storage);
  await persistor.whenRestored();
  expect(store.getState()).toMatchObject({
    _persist: {rehydrated: true},
    folios: {names: moment === 'before the app begins' ? ['Main'] : []},
  });
  // After three failures the store holds initial folios. Writing them as they are would wipe
  // "Main", so the saved folios have to outlast this write while the language changes.
  set('LANG', {locale: 'RU'});
  await persistor.flush();
  expect(await restarted(storage)).toMatchObject({folios: {names: ['Main']}, lang: {locale: 'RU'}});
});

test('when the app leaves the front the last change is kept before anything else runs, and so are later ones', async () => {
  // This mock only notes its calls and stores nothing; what the restart finds below comes from
  // `setItem`.
  const storage = Object.assign(memory(), {setItemNow: jest.fn()});
  const {persistor, set} = start(storage);
  await persistor.whenRestored();
  set('LANG', {locale: 'RU'});
  persistor.setInFront(false);
  // There is no await before this check: the write must be called within `setInFront` itself, as
  // the system may stop the app right after.
  expect(storage.setItemNow).toHaveBeenLastCalledWith(record, expect.stringContaining('RU'));
  set('LANG', {locale: 'DE'});
  expect(storage.setItemNow).toHaveBeenLastCalledWith(record, expect.stringContaining('DE'));
  await persistor.flush();
  expect((await restarted(storage)).lang.locale).toBe('DE');
});

test('a storage that fails leaves the gate open, and a failed writing is reported and made up for', async () => {
  const storage = memory();
  const {getItem, setItem} = storage;
  const fail = async () => {
    throw new Error('no space');
  };
  Object.assign(storage, {getItem: fail, setItem: fail});
  const {persistor, set} = start(storage);
  // This has to resolve although reading fails, or an app waiting for it would never begin.
  await persistor.whenRestored();
  set('LANG', {locale: 'ES'});
  await expect(persistor.flush()).rejects.toThrow('no space');

  Object.assign(storage, {getItem, setItem});
  // Nothing has changed since the failed flush, so the state that wasn't written must still count
  // as unsaved.
  await persistor.flush();
  expect((await restarted(storage)).lang.locale).toBe('ES');
});

test('after clearing, the next run starts afresh', async () => {
  const storage = memory();
  const {persistor, set} = start(storage);
  await persistor.whenRestored();
  set('LANG', {locale: 'ES'});
  await persistor.flush();
  await persistor.clear();
  // Clearing also ends the saving for this run: a change made afterwards must not bring the record
  // back.
  set('LANG', {locale: 'RU'});
  await persistor.flush();
  expect(storage.entries).toEqual({});
});
