import {combineReducers, type Reducer, type Store} from 'redux';
import {isStill, whenStill} from '#/platform/drawing/stillness';
import {inTurn} from '#/platform/running/inTurn';
import {readRecord, recordWriter, type Slice, type Slices} from './savedRecord';

const recordKey = 'persist:root';
/** A damaged record is kept here, since the next change overwrites it: the first one ever, and the latest. */
const damagedKeys = ['persist:root.unreadable', 'persist:root.unreadable.latest'];

/** Changes are gathered for this long and written together; in milliseconds. */
const gatheringTime = 200;
/** A record that can't be read is tried again after these times before the app begins without it. */
const readingPauses = [100, 300, 1000, 3000];

export type SavedStorage = {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  /** Keeps a text although the app may be gone the next moment. If it isn't, `setItem` has to follow. */
  setItemNow?(key: string, value: string): void;
};

type Action = {type: string};
type Restored = {type: 'PERSIST_RESTORED'; slices: Slices};
const isRestored = (action: Action): action is Restored => action.type === 'PERSIST_RESTORED';

const loading = (state = {rehydrated: false}, action: Action) =>
  isRestored(action) ? {rehydrated: true} : state;

type StateOf<R extends Record<string, (...args: any[]) => unknown>> = {[K in keyof R]: ReturnType<R[K]>};

/** A null holds nothing: in place of a record or a list it would end this start, and each later one. */
const withSaved = (slice: Slice, saved: Slice) => {
  const sound = Object.entries(saved).filter(
    ([field, value]) => value !== null || typeof slice[field] !== 'object',
  );
  return {...slice, ...Object.fromEntries(sound)};
};

/**
 * The reducer of all slices, able to restore them: saved fields replace those of the same name whole, and fields that
 * only the saved record has are kept.
 */
export function restorable<R extends Record<string, (state: any, action: Action) => object>>(reducers: R) {
  type State = StateOf<R> & {_persist: {rehydrated: boolean}};
  const combined = combineReducers({...reducers, _persist: loading}) as unknown as Reducer<State>;

  const restored = (state: State, saved: Slices) =>
    Object.fromEntries(
      Object.entries(state).map(([name, slice]) => [
        name,
        Object.hasOwn(saved, name) ? withSaved(slice as Slice, saved[name]) : slice,
      ]),
    ) as State;

  const reducer: Reducer<State> = (state, action) =>
    combined(state && isRestored(action) ? restored(state, action.slices) : state, action);
  return reducer;
}

/** Restores the store's saved slices and from then on writes their changes. */
export function persist<State>(
  store: Store<State>,
  saved: (state: State) => {[slice: string]: object},
  storage: SavedStorage,
  pauses = readingPauses,
) {
  const recordOf = recordWriter();
  const currentRecord = () => recordOf(saved(store.getState()) as Slices);
  let isRead = false;
  /** The record in the storage, while it is damaged and not yet kept aside. */
  let damaged: string | null = null;
  let written = '';
  /** Something was kept by `setItemNow` and has to be followed by a writing. */
  let hasCopy = false;
  let cleared = false;
  let isInFront = true;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const restore = (slices: Slices) => store.dispatch({type: 'PERSIST_RESTORED', slices} satisfies Restored);

  async function read() {
    const text = await storage.getItem(recordKey);
    const {slices, whole} = readRecord(text ?? '{}');
    if (!whole) damaged = text;
    isRead = true;
    const names = Object.keys(saved(store.getState()));
    restore(Object.fromEntries(Object.entries(slices).filter(([name]) => names.includes(name))));
  }

  async function load() {
    for (const pause of [...pauses, null]) {
      await read().catch(() => {});
      if (isRead || pause === null) break;
      await new Promise(resolve => setTimeout(resolve, pause));
    }
    if (!isRead) restore({});
    store.subscribe(gather);
  }

  async function keepAside(record: string) {
    const [first, latest] = damagedKeys;
    await storage.setItem((await storage.getItem(first)) === null ? first : latest, record);
    damaged = null;
  }

  /** Fails rather than writes over a record that was neither read nor kept aside. */
  async function write() {
    if (cleared) return;
    // What lies there is worth more than the changes of a run that began without it.
    if (!isRead) await read();
    if (damaged !== null) await keepAside(damaged);
    const record = currentRecord();
    if (record === written && !hasCopy) return;
    hasCopy = false;
    await storage.setItem(recordKey, record);
    written = record;
  }

  // Everything that touches the record waits for its turn, so that an older state never lands after a newer one.
  const turn = inTurn();
  // Not in its turn but at once: the storage answers while the rest of the app is still being evaluated.
  const loaded = load();
  void turn(() => loaded);

  function gather() {
    // Away from the front timers may stand still, and the app may be ended at any time.
    if (!isInFront) writeNow();
    // Megabytes are written, which would hold up a page that turns.
    else timer ??= setTimeout(() => (isStill() ? writeLater() : whenStill(writeLater)), gatheringTime);
  }

  /** A failed writing is made up for with the next change. */
  function writeLater() {
    flush().catch(() => {});
  }

  /** Writes what has changed at once; done when it is in the storage. */
  function flush() {
    clearTimeout(timer);
    timer = undefined;
    return turn(write);
  }

  function writeNow() {
    if (isRead && damaged === null && !cleared) {
      const record = currentRecord();
      if (record !== written) {
        storage.setItemNow?.(recordKey, record);
        hasCopy = true;
      }
    }
    flush().catch(() => {});
  }

  return {
    flush,

    /** To be told when the app leaves the front and when it is back: whoever leaves may not return. */
    setInFront(inFront: boolean) {
      isInFront = inFront;
      if (!inFront) writeNow();
    },

    /** Done when the saved slices are in the store; a record that can't be read leaves the initial ones. */
    whenRestored: () => loaded,

    /** Whether it could be read. Without it nothing may be deleted that it may still need. */
    hasRead: () => isRead,

    /** Deletes what is saved. Nothing more is written in this run, so that the next one starts afresh. */
    clear: () =>
      turn(async () => {
        cleared = true;
        for (const key of [recordKey, ...damagedKeys]) await storage.removeItem(key);
      }),
  };
}
