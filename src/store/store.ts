/*
 * Builds the Redux store from the slice reducers, saves part of it and hands back what is needed
 * to run the sagas. A dispatched action meets the offline queue first, then the saga middleware,
 * then the combined reducer. One factory wires all this for a given storage; the module calls it
 * once on import with the platform storage, and ties that store's persistence to the app's life
 * state. The sagas stay idle until a root worker is passed to `startRootWorker`.
 */
import {applyMiddleware, legacy_createStore as createStore} from 'redux';
import createSagaMiddleware from 'redux-saga';
import {onLifeState} from '#/platform/device/lifeState';
import {storage} from '#/platform/storage/storage';
import {offlineQueue} from './core/offlineQueue';
import {persist, restorable, type SavedStorage} from './core/persistence';
import {takingTogether} from './core/together';
import {AlertsReducer} from './slices/alerts';
import {AnalyticsReducer} from './slices/analytics';
import {AppReducer} from './slices/app';
import {CoinsReducer} from './slices/coins';
import {CommonReducer} from './slices/common';
import {ErrorReducer} from './slices/error';
import {FarmingReducer} from './slices/farming';
import {InteractionsReducer} from './slices/interactions';
import {KeyboardReducer} from './slices/keyboard';
import {LangReducer} from './slices/lang';
import {MemesReducer} from './slices/memes';
import {ModalsReducer} from './slices/modals';
import {NavReducer} from './slices/nav';
import {NewsReducer} from './slices/news';
import {NotificationsReducer} from './slices/notifications';
import {OfflineReducer} from './slices/offline';
import {PollsReducer} from './slices/polls';
import {PortfolioReducer} from './slices/portfolio';
import {ProReducer} from './slices/pro';
import {SelvarReducer} from './slices/selvar';
import {TimerReducer} from './slices/timers';
import {TooltipsReducer} from './slices/tooltips';
import {TrevanoReducer} from './slices/trevano';
import {UserReducer} from './slices/user';

const slices = {
  app: AppReducer,
  nav: NavReducer,
  lang: LangReducer,
  common: CommonReducer,
  news: NewsReducer,
  coins: CoinsReducer,
  portfolio: PortfolioReducer,
  notifications: NotificationsReducer,
  alerts: AlertsReducer,
  pro: ProReducer,
  error: ErrorReducer,
  analytics: AnalyticsReducer,
  user: UserReducer,
  interactions: InteractionsReducer,
  trevano: TrevanoReducer,
  offline: OfflineReducer,
  timers: TimerReducer,
  modals: ModalsReducer,
  tooltips: TooltipsReducer,
  keyboard: KeyboardReducer,
  selvar: SelvarReducer,
  polls: PollsReducer,
  farming: FarmingReducer,
  memes: MemesReducer,
};
type Slices = {[K in keyof typeof slices]: ReturnType<(typeof slices)[K]>};

/** What a later run starts from. Of the user only the account's record: answers may hold what must not lie on disk. */
const saved = ({pro, app, lang, user: {auth_payload}, offline, portfolio}: Slices) => ({
  pro,
  app,
  lang,
  user: {auth_payload},
  offline,
  portfolio,
});
export type SavedSlices = ReturnType<typeof saved>;

/** A store of its own, which saves to the given storage. */
export function createAppStore(savedStorage: SavedStorage) {
  // Made anew for each store, because `run` works only once this middleware is mounted by
  // `createStore`, and then serves that store.
  const workers = createSagaMiddleware();
  // The order matters: a click that the queue holds back reaches neither the workers nor the coins
  // slice, so its fetching flag stays false while it waits. With the two swapped, workers would
  // see it while offline.
  const store = createStore(takingTogether(restorable(slices)), applyMiddleware(offlineQueue, workers));
  return {store, persistor: persist(store, saved, savedStorage), startRootWorker: workers.run};
}

export const {store, persistor, startRootWorker} = createAppStore(storage);
// Only `active` counts as in front; any other life state passes false.
onLifeState(state => persistor.setInFront(state === 'active'));

export type RootState = ReturnType<typeof store.getState>;
export type AppDispatch = typeof store.dispatch;
