import {alertsSetGeneratedAction, migrationDoneAction} from '#/store/slices/app';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {deviceToken, follow} from './changes';
import {
  applyUserDefaults,
  iphonePortfolioSettings,
  iphoneSettings,
  type UserDefaults,
} from './iphoneSettings';
import {takeOver} from './takeOver';

type Purchase = {
  id: string;
  name: string;
  quantity: number;
  purchasePrice: number;
  currency: string;
  createDate: Date;
};

/** The objects that are taken over, by type. */
export type RealmObjects = {
  /** Pinned coins. */
  AttachedCoinObject: {id: number};
  /** Held coins; `marketDataId` is the coin's id. */
  ClientCoinObject: {marketDataId: number; createDate: Date; purchases: Purchase[]};
  GlobalAlertMCObject: {id: number};
  SelectedNewsSourceObject: {id: number};
};

/** Reads what the old iPhone app has left. */
export type IphoneReader = {
  /** Whether the database holds no object of any type; fails when it can't be opened. */
  isEmpty: () => Promise<boolean>;
  objects: <T extends keyof RealmObjects>(type: T) => Promise<RealmObjects[T][]>;
  userDefaults: () => Promise<UserDefaults>;
  /** By which the old app's analytics knew the device. */
  deviceId: () => Promise<string | null>;
};

const hasId = ({id}: {id: number}) => id > 0;
const idsOf = (objects: {id: number}[]) => objects.filter(hasId).map(({id}) => id);

const holdingOf = ({marketDataId, createDate, purchases}: RealmObjects['ClientCoinObject']) => ({
  coinId: marketDataId,
  created: createDate.getTime(),
  transactions: purchases.map(({id, name, quantity, purchasePrice, currency, createDate: bought}) => ({
    uid: id,
    name,
    sale: false,
    price: purchasePrice,
    quantity,
    currency,
    createDate: bought.getTime(),
  })),
});

/** Takes over the data of the old iPhone app, once. When they can't be read, it fails and has changed nothing. */
export async function importLegacyRealmData(reader: IphoneReader) {
  if (utils.isMigrated()) return;
  if (await reader.isEmpty()) {
    store.dispatch(migrationDoneAction(true));
    return;
  }
  const pinned = await reader.objects('AttachedCoinObject');
  const coins = await reader.objects('ClientCoinObject');
  const alerts = await reader.objects('GlobalAlertMCObject');
  const sources = await reader.objects('SelectedNewsSourceObject');
  const defaults = await reader.userDefaults();
  const deviceId = await reader.deviceId();

  if (deviceId) await follow(() => deviceToken(deviceId));
  await applyUserDefaults(iphoneSettings, defaults);
  if (alerts.some(hasId)) store.dispatch(alertsSetGeneratedAction(true));

  const held = coins.filter(({marketDataId}) => marketDataId > 0);
  takeOver({
    holdings: held.length ? held.map(holdingOf) : null,
    pinned: idsOf(pinned),
    sources: idsOf(sources),
  });
  await applyUserDefaults(iphonePortfolioSettings, defaults);
}
