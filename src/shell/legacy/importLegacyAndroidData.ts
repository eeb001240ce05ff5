import {showSystemAlert} from '#/platform/exchange/alert';
import {runAfter} from '#/platform/running/timers';
import {migrationDoneAction} from '#/store/slices/app';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {
  androidCounts,
  androidPortfolioSettings,
  androidSettings,
  applyEntries,
  type SettingsEntry,
} from './androidSettings';
import {logged} from './changes';
import {takeOver} from './takeOver';

/** A row of PORTFOLIO_PURCHASES with what its row of PORTFOLIO_COINS tells. */
type PurchaseRow = {
  /** The coin's market id; null when the purchase has lost its coin. */
  COIN_ID: number | null;
  PURCHASE_ID: number;
  PURCHASE_NAME: string | null;
  QUANTITY: number;
  PRICE: number;
  CURRENCY: string;
  PURCHASE_POSITION: number;
};

/** The queries of the old database. */
export type AndroidDatabase = {
  /** Ordered by the ID of the row in PORTFOLIO_COINS. */
  purchases: () => Promise<PurchaseRow[]>;
  /** PINNED_COINS: ids of coins. */
  pinnedCoins: () => Promise<{id: number}[]>;
  /** BOOKMARKED_ARTICLES. */
  bookmarkedArticles: () => Promise<object[]>;
  /** ARTICLE_SOURCES: ids of news sources. */
  articleSources: () => Promise<{id: number}[]>;
};

/** Reads what the old Android app has left. */
export type AndroidReader = {
  /** All entries of the settings store, in its order. */
  settings: () => Promise<SettingsEntry[]>;
  /** Fails when there is no database that can be opened. */
  openDatabase: () => Promise<AndroidDatabase>;
  /** The text of the passcode's file; null when there is none. */
  passcodeFile: () => Promise<string | null>;
};

/** A database that can't answer everything is damaged, so nothing of it is taken over. Bookmarks never are. */
async function readAll(database: AndroidDatabase) {
  const purchases = await database.purchases();
  const pinned = await database.pinnedCoins();
  await database.bookmarkedArticles();
  const sources = await database.articleSources();
  return {purchases, pinned, sources};
}

/** The rows don't say when they were made: their order stands in for it. */
const holdingsOf = (rows: PurchaseRow[], now: number) =>
  rows.flatMap((row, index) => {
    if (row.COIN_ID === null) return [];
    const purchase = {
      uid: row.PURCHASE_ID,
      name: row.PURCHASE_NAME ?? '',
      sale: false,
      price: row.PRICE,
      quantity: row.QUANTITY,
      currency: row.CURRENCY,
      createDate: now + row.PURCHASE_POSITION,
    };
    return [{coinId: row.COIN_ID, created: now + index, transactions: [purchase]}];
  });

const idsOf = (rows: {id: number}[]) => rows.map(({id}) => id);

/** The old passcode stays behind. Its owner hears of it when the app has settled. */
async function remindOfPasscode(reader: AndroidReader) {
  if (!(await reader.passcodeFile())) return;
  runAfter(10_000, () =>
    showSystemAlert('', utils.translate('portfolio.password.migration'), [
      {text: utils.translate('common.ok'), style: 'cancel'},
    ]),
  );
}

/**
 * Takes over the data of the old Android app, once. Its settings come first, and hold even if the database can't be
 * opened or read.
 */
export async function importLegacyAndroidData(reader: AndroidReader) {
  if (utils.isMigrated()) return;
  const entries = await reader.settings();
  if (!entries.length) store.dispatch(migrationDoneAction(true));
  await applyEntries(androidSettings, entries);

  const database = await utils.safeExec(() => logged('error open db', () => reader.openDatabase()));
  if (!database) {
    await applyEntries(androidCounts, entries);
    store.dispatch(migrationDoneAction(true));
    return;
  }
  const {purchases, pinned, sources} = await logged('Query error', () => readAll(database));
  takeOver({
    holdings: holdingsOf(purchases, Date.now()),
    pinned: idsOf(pinned),
    sources: idsOf(sources),
  });
  await applyEntries(androidPortfolioSettings, entries);
  await applyEntries(androidCounts, entries);
  await utils.safeExec(() => logged('error retrieving password', () => remindOfPasscode(reader)));
}
