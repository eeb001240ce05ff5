/*
 * Checks the upkeep at the start of a run: which kept records are pruned, when an update is asked
 * for, which coins a refresh names, and how state saved by earlier versions is converted. The
 * first three are tested as functions of their arguments. The migrations read and write the one
 * shared store, so each of their tests first overwrites the app slice through restore, then runs
 * the migration and reads the slice back.
 */
import {writeSecret} from '#/client/secrets';
import {hasUnsentSettings} from '#/store/session/accountSettings';
import {initialAppState} from '#/store/slices/appState';
import {appReducerMassImport} from '#/store/slices/app';
import {authSuccessAction} from '#/store/slices/user';
import {store, type RootState} from '#/store/store';
import type {Folio} from '#/types/folio';
import {utils} from '#/utils';
import {refreshQuery} from '../refresh';
import {prunedFolioRecords} from './cleanUp';
import {choicesMigration, currenciesMigration, folioV5migration, versionMigration} from './migrations';
import {neededUpdate} from './updates';

const app = () => store.getState().app;
/** The saved state of a run, some of whose fields this version no longer knows. */
const restore = (fields: object) =>
  store.dispatch(appReducerMassImport({...initialAppState(), currencies: undefined, ...fields} as object));

/**
 * Only the keys of folio_coins matter here, so each coin gets an empty record.
 */
const folioOf = (id: string, ...coins: number[]) =>
  ({id, folio_coins: Object.fromEntries(coins.map(coin => [coin, {}]))}) as unknown as Folio;

test('records of portfolios and coins that are gone go, too', () => {
  const sorts = {A: 1, B: 2} as never;
  const coins = {1: 'a', 52: 'b', 74: 'c'} as never;
  // Coin 74 and sort B belong to no portfolio in the list, so both are dropped.
  expect(prunedFolioRecords([folioOf('A', 1, 52)], sorts, coins)).toEqual({
    sorts: {A: 1},
    coins: {1: 'a', 52: 'b'},
  });
  // Its price is a rate.
  const bitcoin = {1: {name: 'Bitcoin', symbol: 'BTC'}} as never;
  // The portfolio holds only coin 52, yet record 1 stays because it counts as money.
  expect(prunedFolioRecords([folioOf('A', 52)], sorts, bitcoin).coins).toEqual(bitcoin);
  expect(prunedFolioRecords([], sorts, coins)).toEqual({sorts, coins});
});

// A forced update ignores the start number. An optional one passes only when the number divides by
// three: 3 % 3 is 0 and lets it through, 4 % 3 is 1 and turns it into false.
test.each([
  ['8.0.0', 1, 'force'],
  ['7.3.2', 3, 'optional'],
  ['7.3.2', 4, false],
  ['7.3.1', 3, false],
  [undefined, 3, false],
])('the server wants %s, at start number %s: %s', (currentVersion, app_start_counter, update) => {
  const state = {...initialAppState(), init_response_data: {currentVersion}, app_start_counter};
  expect(neededUpdate(state, '7.3.1')).toBe(update);
});

test('the refresh asks for the coins of the portfolios, of the market list, the pinned ones, and money', () => {
  const coins = {coins_list_payload: {items: [{id: 1}, {id: 2}, {id: 52}]}} as never;
  const records = {7: {id: 7, name: 'Ethereum', symbol: 'ETH'}, 8: {id: 8, name: 'Other', symbol: 'ETH'}};
  const portfolio = {info_payload: records} as never;
  const own = {...initialAppState(), folio_all: [folioOf('A', 1, 1027)], pinned_coins: [52, 1027]};
  const usd = {tickerCurrency: 'USD'};
  // Ids are merged without duplicates and sorted as text, which puts 1027 before 2. Coin 7 is
  // there as money; coin 8 has the same symbol but another name and stays out.
  expect(refreshQuery({app: own, coins, portfolio})).toEqual({
    ...usd,
    tickerCoinIds: '1,1027,2,52,7',
    pinCoinCurrency: 'USD',
    pinCoinIds: '1027,52',
  });
  // With no coins at all the tickerCoinIds key is left out, not sent as an empty text.
  const nothing = {coins: {coins_list_payload: {}}, portfolio: {info_payload: {}}} as never as RootState;
  expect(refreshQuery({...nothing, app: initialAppState()})).toEqual(usd);
});

describe('what earlier versions have saved', () => {
  test('the coins of the one portfolio become those of the first', () => {
    const folio_coins = {1: {}} as never;
    restore({folio_coins, folio_active_sort: {order: 'asc'}});
    folioV5migration();
    // The id is generated during the migration, so the expected sort key has to be read from the
    // result.
    const [folio] = app().folio_all;
    expect(app()).toMatchObject({
      folio_all: [{name: 'Trevano 1', main: true, folio_coins}],
      folio_active_sort: {[folio.id]: {order: 'asc'}},
      backup_legacy_coins: folio_coins,
      folio_coins: {},
    });

    // A portfolio exists already, so the migration returns early and leaves the old coins where
    // they were.
    restore({folio_coins, folio_all: [folioOf('A')]});
    folioV5migration();
    expect(app()).toMatchObject({folio_coins, folio_all: [{id: 'A'}]});
  });

  test('the currencies join the other start data, once', () => {
    const items = [{name: 'USD', symbol: '$', priceUsd: 1}];
    restore({currencies: {items}, init_response_data: {postingLimit: 5}});
    currenciesMigration();
    // The list is taken out of its items wrapper, and postingLimit must survive the merge.
    expect(app().init_response_data).toEqual({postingLimit: 5, currencies: items});
    expect(app()).toHaveProperty('currencies', undefined);
  });

  test.each([
    ['', false],
    ['1', true],
  ])('settings that waited for their upload (%j) still do, and no others', async (mark, isWaiting) => {
    // The mark, the signed-in user and a null known_settings must all be in place first, since the
    // migration returns early for a guest or for settings already known. With '1' the known
    // settings end as an empty object, so what is here differs from them; with '' they equal the
    // present ones and nothing is unsent.
    await writeSecret('needs_sync', mark);
    store.dispatch(authSuccessAction({id: 1, nickname: 'Ada'}));
    restore({known_settings: null, pinned_coins: [1]});
    await choicesMigration();
    expect([hasUnsentSettings(app()), app().has_unsent_pushes]).toEqual([isWaiting, false]);
    // Empties the account again, because the store outlives this case.
    store.dispatch(authSuccessAction({}));
  });

  // Without a version news_preview is reset to null; any version that begins with 7.0.7 gets the
  // icons switched on; 7.1.0 keeps both values as they were.
  test.each([
    [null, {news_preview: null, news_ctlg_icons: false}],
    ['7.0.7-dev', {news_preview: true, news_ctlg_icons: true}],
    ['7.1.0', {news_preview: true, news_ctlg_icons: false}],
  ])('version %s', (app_version, settings) => {
    restore({app_version, news_preview: true, news_ctlg_icons: false});
    versionMigration();
    expect(app()).toMatchObject(settings);
    expect(app().app_version).toBe(utils.getVersion());
  });
});
