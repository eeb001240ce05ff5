/*
 * Runs the iPhone import against hand-made readers and the real store, and compares snapshots of
 * what an import may set. The table takes the user defaults case by case; the later tests cover a
 * full takeover, a passcode already in use, and a database that is empty or can't be opened. Each
 * test starts from a reset store and reset secrets.
 */
import {appReducerMassImport} from '#/store/slices/app';
import {proSetSecurityAction} from '#/store/slices/pro';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {euroPortfolio, everything, fails, marketSort, own, startAnew} from './forTests';
import {importLegacyRealmData, type IphoneReader, type RealmObjects} from './importLegacyRealmData';

beforeEach(startAnew);

const reader = (
  defaults: object,
  objects: Partial<{[T in keyof RealmObjects]: RealmObjects[T][]}> = {},
): IphoneReader => ({
  // Says there is data even when no objects are given; otherwise the import would stop before it
  // reads the defaults.
  isEmpty: async () => false,
  objects: async type => objects[type] ?? [],
  userDefaults: async () => ({...defaults}),
  deviceId: async () => null,
});

// Types matter here, as the defaults aren't plain strings. isLoadImage leaves pictures out for 0
// but not for false, and isSmallNewsView sets large cards for both, though not when it is absent.
// A passcode needs four digits and its switch, so 'a123' changes nothing. Automatic download
// counts only together with offline mode.
test.each<[object, object]>([
  [{}, {}],
  [{LANG: 'de'}, {lang: 'DE'}],
  [{LANG: 'xx'}, {}],
  [{isShowedRating: 1}, {legend_seen: true, agreed: true}],
  [{isShowOnboarding: true}, {first_launch: false, agreed: true}],
  [{appStartedCount: 7}, {app_start_counter: 9}],
  [{selectCategoryId: 12}, {news_tab_key: 12}],
  [{marketCapCurrency: 'EUR'}, {active_sort: {...marketSort, sort_modal_currency: 'EUR'}}],
  [{mainTabItem: 'news'}, {main_screen: 'News'}],
  [
    {isDarkTheme: true, isSystemTheme: 1},
    {dark_theme: true, system_theme: true},
  ],
  [{isDarkTheme: false, isSystemTheme: 0}, {}],
  [
    {isSmallMarketCapView: true, isSmallPortfolioView: true},
    {is_detailed_mkap: false, is_detailed_folio: false},
  ],
  [{isSmallNewsView: true}, {is_large_cards: false}],
  [{isSmallNewsView: false}, {is_large_cards: true}],
  [{isSmallNewsView: 0}, {is_large_cards: true}],
  [
    {phoneTag: '0123', isEnablePassword: true},
    {passcode: '0123', pin_enabled: true},
  ],
  [{phoneTag: 'a123', isEnablePassword: true}, {}],
  [{phoneTag: '0123', isEnablePassword: false}, {}],
  [
    {isOfflineMode: true, isLoadImage: 0},
    {enabled: true, type: 'load_manual', no_images: true},
  ],
  [
    {isOfflineMode: true, isLoadImage: false, isAutoDownload: true},
    {enabled: true, type: 'load_auto', no_images: false},
  ],
  [{isOfflineMode: false, isAutoDownload: true}, {}],
])('%j', async (defaults, changes) => {
  const before = await everything();
  await importLegacyRealmData(reader(defaults));
  const marks = {migration_done: true, is_migrated: true};
  // The rule for mainTabItem also runs when the entry is absent and then gives 'Coins'. It stands
  // before the case's own changes so that 'news' can override it.
  expect(await everything()).toEqual({...before, ...marks, main_screen: 'Coins', ...changes});
});

test('holdings, pins and sources join those of the device, once', async () => {
  // Months count from 0, so these are the first three days of January 2020.
  const [day1, day2, day3] = [1, 2, 3].map(day => new Date(Date.UTC(2020, 0, day)));
  const purchase = {id: 'a', name: 'First', quantity: 2, purchasePrice: 100, currency: 'USD'};
  // Ids of 0 stand among the pins, coins and sources to show that they are left out. Coin 1 was
  // created on day 1 and bought on day 2, which tells the coin's date from the purchase's.
  const old = reader(
    {portfolioCurrency: 'EUR'},
    {
      AttachedCoinObject: [{id: 0}, {id: 1}, {id: 52}],
      ClientCoinObject: [
        {marketDataId: 0, createDate: day1, purchases: []},
        {marketDataId: 1, createDate: day1, purchases: [{...purchase, createDate: day2}]},
        {marketDataId: 74, createDate: day3, purchases: [{...purchase, createDate: day3}]},
      ],
      GlobalAlertMCObject: [{id: 3}],
      SelectedNewsSourceObject: [{id: 0}, {id: 8}],
    },
  );
  // The device has data of its own: pin 1 is also in the old data and must not double, while
  // source 5 has to stay beside the new 8.
  store.dispatch(appReducerMassImport({folio_all: [own], pinned_coins: [1], sources_picked: [5]}));
  await importLegacyRealmData({...old, deviceId: async () => 'device-1'});

  // The old id becomes uid and purchasePrice becomes price; sale is false for what is taken over.
  const transaction = {uid: 'a', name: 'First', sale: false, price: 100, quantity: 2, currency: 'USD'};
  const {folio_active_id, folio_all} = store.getState().app;
  expect(folio_all).toEqual([
    own,
    expect.objectContaining({
      id: folio_active_id,
      name: 'Trevano 1',
      main: false,
      folio_coins: {
        1: {created: day1.getTime(), purchases: [{...transaction, createDate: day2.getTime()}]},
        74: {created: day3.getTime(), purchases: [{...transaction, createDate: day3.getTime()}]},
      },
    }),
  ]);
  expect(await everything()).toMatchObject({
    pinned_coins: [1, 52],
    sources_picked: [5, 8],
    global_alerts_generated: true,
    folio_active_sort: {[folio_active_id!]: euroPortfolio},
    device_token: 'device-1',
    savedToken: 'device-1',
  });

  const after = store.getState();
  await importLegacyRealmData(old);
  // An unchanged reference shows that the second run dispatched nothing that altered the state.
  expect(store.getState()).toBe(after);
});

test('a passcode in use stays', async () => {
  // The rule looks at this flag and not at the stored secret, so the flag is what keeps '9999'
  // from being replaced by '0123'.
  store.dispatch(proSetSecurityAction({pin_enabled: true}));
  await utils.writeSecret('security_pin', '9999');
  await importLegacyRealmData(reader({phoneTag: '0123', isEnablePassword: true}));
  expect(await utils.readSecret('security_pin')).toBe('9999');
});

test('an empty database changes nothing else, and one that can’t be opened nothing at all', async () => {
  const before = await everything();
  // isEmpty is awaited before the first change, so its failure leaves the state as it was, and the
  // same snapshot serves the second half.
  await expect(importLegacyRealmData({...reader({}), isEmpty: fails})).rejects.toThrow();
  expect(await everything()).toEqual(before);
  // German is set in the defaults but must not arrive: with an empty database the import marks
  // itself done and returns before reading them.
  await importLegacyRealmData({...reader({LANG: 'DE'}), isEmpty: async () => true});
  expect(await everything()).toEqual({...before, migration_done: true});
});
