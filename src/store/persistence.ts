import {combineReducers, type Reducer, type Store} from 'redux';
import {inTurn} from '#/platform/running/inTurn';
import {readRecord, recordWriter, type Slices} from './savedRecord';

const recordKey = 'persist:root';
/** A record that could not be read whole is kept here, since the next change overwrites it. */
const unreadableKey = 'persist:root.unreadable';

/** Changes are gathered for this long and written together; in milliseconds. */
const gatheringTime = 200;

export type SavedStorage = {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
};

type Action = {type: string};
type Restored = {type: 'PERSIST_RESTORED'; slices: Slices};
const isRestored = (action: Action): action is Restored => action.type === 'PERSIST_RESTORED';

const loading = (state = {rehydrated: false}, action: Action) =>
  isRestored(action) ? {rehydrated: true} : state;

type StateOf<R extends Record<string, (...args: any[]) => unknown>> = {[K in keyof R]: ReturnType<R[K]>};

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
        name in saved ? {...slice, ...saved[name]} : slice,
      ]),
    ) as State;

  const reducer: Reducer<State> = (state, action) =>
    combined(state && isRestored(action) ? restored(state, action.slices) : state, action);
  return reducer;
}

/** The saved slices as they lie in the storage, for code that runs without the store; unreadable ones are missing. */
export const readSavedSlices = async <S>(storage: Pick<SavedStorage, 'getItem'>) =>
  readRecord((await storage.getItem(recordKey)) ?? '{}').slices as Partial<S>;

/** Restores the store's saved slices and from then on writes their changes. */
export function persist<State>(
  store: Store<State>,
  saved: (state: State) => {[slice: string]: object},
  storage: SavedStorage,
) {
  const recordOf = recordWriter();
  let written = '';
  let cleared = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const load = async () => {
    try {
      return readRecord((await storage.getItem(recordKey)) ?? '{}');
    } catch {
      return {slices: {}, whole: false};
    }
  };
  const keepAside = async () => {
    const record = await storage.getItem(recordKey);
    if (record !== null) await storage.setItem(unreadableKey, record);
  };
  const restored = load().then(({slices, whole}) => {
    store.dispatch({type: 'PERSIST_RESTORED', slices} satisfies Restored);
    store.subscribe(gather);
    return whole;
  });

  // Everything that touches the record waits for its turn, so that an older state never lands after a newer one.
  const turn = inTurn();
  turn(async () => {
    if (!(await restored)) await keepAside();
  }).catch(() => {});

  const write = async () => {
    const record = recordOf(saved(store.getState()) as Slices);
    if (cleared || record === written) return;
    await storage.setItem(recordKey, record);
    written = record;
  };

  function gather() {
    // A failed writing is made up for with the next change.
    timer ??= setTimeout(() => flush().catch(() => {}), gatheringTime);
  }

  /** Writes what has changed at once; done when it is in the storage. */
  function flush() {
    clearTimeout(timer);
    timer = undefined;
    return turn(write);
  }

  return {
    flush,

    /** Done when the saved slices are in the store; a record that can't be read leaves the initial ones. */
    whenRestored: async () => void (await restored),

    /** Deletes what is saved. Nothing more is written in this run, so that the next one starts afresh. */
    clear: () =>
      turn(async () => {
        await storage.removeItem(recordKey);
        await storage.removeItem(unreadableKey);
        cleared = true;
      }),
  };
}
