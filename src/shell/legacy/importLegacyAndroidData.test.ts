/*
 * Runs the Android import against hand-made readers and the real store, then compares the state
 * before and after. The table covers single settings on a device without a database; the later
 * tests cover a full takeover, a rule that fails and a query that fails. Store and secrets are
 * shared by the tests, so they are set back before each one.
 */
import * as systemAlert from '#/platform/exchange/alert';
import {documents} from '#/platform/storage/documents';
import {secureStore} from '#/platform/storage/secureStore';
import {appReducerMassImport} from '#/store/slices/app';
import {store} from '#/store/store';
import {euroPortfolio, everything, fails, marketSort, own, startAnew} from './forTests';
import {importLegacyAndroidData, type AndroidDatabase, type AndroidReader} from './importLegacyAndroidData';

const app = () => store.getState().app;

beforeEach(startAnew);
// Done here and not at the end of a test, so that a failed expectation can't leave a mock or the
// fake clock to the next test.
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const none = async () => [];
const noRows: AndroidDatabase = {
  purchases: none,
  pinnedCoins: none,
  bookmarkedArticles: none,
  articleSources: none,
};
/**
 * Without a database argument, opening fails and the import takes its short way. An empty object
 * stands for a database that opens and has no rows.
 */
const reader = (settings: object, database?: Partial<AndroidDatabase>): AndroidReader => ({
  // Keeps the order in which a case writes its settings, which matters for the two cases with both
  // coin_currency and coin_period.
  settings: async () => Object.entries(settings).map(([key, value]) => ({key, value})),
  openDatabase: database ? async () => ({...noRows, ...database}) : fails,
  passcodeFile: async () => null,
});

// The second object lists just what differs from the state before, so {} means that the settings
// have no effect. The device starts with a count of 2, hence 7 old starts make 9. Of currency and
// period the later entry holds, since each starts from the initial sort.
test.each<[object, object]>([
  [{}, {}],
  [{'settings.locale': 'es'}, {lang: 'ES'}],
  [{device_token: 'abc'}, {device_token: 'abc', savedToken: 'abc'}],
  [{onboarding_showed: 'true'}, {first_launch: false}],
  [{app_started_count: '7'}, {app_start_counter: 9}],
  [{app_started_count: 'many', last_rubric_id: ''}, {}],
  [
    {feedback_completed: 'true', rating_dialog_showed: 'Yes'},
    {store_rated: true, legend_seen: true},
  ],
  [{feedback_completed: 'false', rating_dialog_showed: 'No', privacy_agreed: 'false'}, {}],
  [
    {
      news_view_mode: 'news_small_mode',
      coins_view_mode: 'coins_small_mode',
      portfolio_view_mode: 'portfolio_small_view_mode',
    },
    {is_large_cards: false, is_detailed_mkap: false, is_detailed_folio: false},
  ],
  [
    {news_view_mode: 'large', coins_view_mode: 'large', portfolio_view_mode: 'large'},
    {is_large_cards: true, is_detailed_mkap: true, is_detailed_folio: true},
  ],
  [{coin_currency: 'EUR', coin_period: '7d'}, {active_sort: {...marketSort, sort_modal_period: 'days7'}}],
  [{coin_period: '1h', coin_currency: 'EUR'}, {active_sort: {...marketSort, sort_modal_currency: 'EUR'}}],
  [{last_rubric_id: '12'}, {news_tab_key: 12}],
  [
    {privacy_agreed: 'true', global_alerts_generated: 'true'},
    {agreed: true, global_alerts_generated: true},
  ],
  [{main_screen: 'main_screen_news'}, {main_screen: 'News'}],
  [{main_screen: 'main_screen_market_cap'}, {main_screen: 'Coins'}],
  [{main_screen: 'main_screen_portfolio'}, {}],
  [{pref_offline_mode: '1'}, {enabled: true, type: 'load_manual'}],
  [
    {pref_offline_mode: '2', load_images_to_offline: 'false'},
    {enabled: true, type: 'load_auto', no_images: true},
  ],
  [
    {pref_offline_mode: '0', load_images_to_offline: 'true'},
    {enabled: false, type: null},
  ],
  [{enable_notifications_key: 'true', portfolio_header_currency: 'EUR'}, {}],
])('%j, also without a database', async (settings, changes) => {
  const before = await everything();
  await importLegacyAndroidData(reader(settings));
  // The whole snapshot is compared, so a change that a case doesn't name fails it too. That
  // includes is_migrated, which stays as it was when there is no database.
  expect(await everything()).toEqual({...before, migration_done: true, ...changes});
});

const purchase = {COIN_ID: 1, PURCHASE_NAME: 'First', QUANTITY: 2, PRICE: 100, CURRENCY: 'USD'};

test('holdings, pins and sources join those of the device, once', async () => {
  // The import reads Date.now(), so the clock stands at 5000 to give known dates. The three named
  // functions stay real, or awaited work that relies on them would hang.
  jest.useFakeTimers({now: 5000, doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate']});
  const old = reader(
    {portfolio_currency: 'EUR', app_started_count: '7'},
    {
      // The first row has lost its coin and is dropped, but still takes index 0. The coin is
      // therefore created at 5000 + 1, while its purchases are dated by position: 5000 + 0 and
      // 5000 + 1.
      purchases: async () => [
        {...purchase, COIN_ID: null, PURCHASE_ID: 6, PURCHASE_POSITION: 0},
        {...purchase, PURCHASE_ID: 7, PURCHASE_POSITION: 0},
        {...purchase, PURCHASE_ID: 8, PURCHASE_POSITION: 1, PURCHASE_NAME: null},
      ],
      pinnedCoins: async () => [{id: 1}, {id: 52}],
      articleSources: async () => [{id: 8}],
    },
  );
  // Coin 1 is pinned on both sides and must come out once.
  store.dispatch(appReducerMassImport({folio_all: [own], pinned_coins: [1]}));
  const alert = jest.spyOn(systemAlert, 'showSystemAlert').mockReturnValue();
  // The passcode's text doesn't matter: any that isn't empty leads to the reminder.
  await importLegacyAndroidData({...old, passcodeFile: async () => 'x'});

  const transaction = {sale: false, price: 100, quantity: 2, currency: 'USD'};
  const {folio_active_id} = app();
  expect(app()).toMatchObject({
    folio_all: [
      own,
      {
        id: folio_active_id,
        name: 'Trevano 1',
        folio_coins: {
          1: {
            created: 5001,
            purchases: [
              {...transaction, uid: 7, name: 'First', createDate: 5000},
              {...transaction, uid: 8, name: '', createDate: 5001},
            ],
          },
        },
      },
    ],
    folio_active_sort: {[folio_active_id!]: euroPortfolio},
    pinned_coins: [1, 52],
    sources_picked: [8],
    app_start_counter: 9,
    migration_done: true,
    is_migrated: true,
  });
  // toMatchObject lets extra keys pass, so a holding made from the row without a coin would go
  // unnoticed above.
  expect(Object.keys(app().folio_all[1].folio_coins)).toEqual(['1']);

  expect(alert).not.toHaveBeenCalled();
  // The reminder waits ten seconds on the fake clock, so it can't have shown before this step.
  jest.advanceTimersByTime(10_000);
  expect(alert).toHaveBeenCalledWith('', 'Enter the password to move your portfolio', expect.anything());

  const after = store.getState();
  await importLegacyAndroidData(old);
  // The same reference, not just equal content: the second run has to return before it changes the
  // store.
  expect(store.getState()).toBe(after);
});

test('a rule that fails is logged, and the next one runs', async () => {
  // Fails one write only. The resetting writes are over by now, so it hits the saving of the
  // device token.
  jest.spyOn(secureStore, 'setItem').mockImplementationOnce(fails);
  await importLegacyAndroidData(reader({device_token: 'abc', last_rubric_id: '12'}, {}));
  // The token reaches the store before its secret is written, so it is there although the rule
  // failed afterwards.
  expect(app()).toMatchObject({device_token: 'abc', news_tab_key: 12, is_migrated: true});
  expect(await documents.read('api_logs/logs.txt')).toMatch(/Error migrate preference .*Out of reach/);
});

test('a query that fails leaves all but the settings as it was, and counts no starts', async () => {
  // Sources are queried last, so the purchases have already been read when the failure comes and
  // must still be dropped.
  const old = reader(
    {last_rubric_id: '12', app_started_count: '7'},
    {purchases: async () => [], articleSources: fails},
  );
  const before = await everything();
  // Unlike a database that can't be opened, a failed query rejects the import.
  await expect(importLegacyAndroidData(old)).rejects.toThrow('Out of reach');
  // The tab stays because settings are applied before the database is opened. The 7 starts aren't
  // added and migration_done stays false, so a later try can count them once.
  expect(await everything()).toEqual({...before, news_tab_key: 12});
  expect(await documents.read('api_logs/logs.txt')).toContain('Query error');
});
