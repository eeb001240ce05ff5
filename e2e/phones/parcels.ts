import type {ScriptContext} from './scriptContext';

/** What the native side keeps of a value that travels between the app's script and the one that animates. */
export type Parcel = {__serializableRef: true; open: (script: ScriptContext) => unknown};
type Parcels = Record<string, Parcel>;

export const open = (parcel: Parcel, script: ScriptContext): any => parcel.open(script);

/** Each side opens it once and then keeps what it got. */
export function parcel(content: Parcel['open']): Parcel {
  const opened = new Map<ScriptContext, unknown>();
  return {
    __serializableRef: true,
    open(script) {
      if (!opened.has(script)) opened.set(script, content(script));
      return opened.get(script);
    },
  };
}

const record = (parcels: Parcels, script: ScriptContext) =>
  Object.assign(
    script.own({}),
    Object.fromEntries(Object.entries(parcels).map(([key, content]) => [key, open(content, script)])),
  );
const list = (parcels: Parcel[], script: ScriptContext) =>
  script.global.Array.from(parcels.map(content => open(content, script)));

const value = (content: unknown) => parcel(() => content);
const object = (parcels: Parcels) => parcel(script => record(parcels, script));
/** The script's own function makes of the record what it stands for; a function among them must bring its code. */
const unpacked = (parcels: Parcels) =>
  parcel(script => script.global.__valueUnpacker(record(parcels, script)));

/** The functions that stand for those of the other script: they can only be called later. */
const remoteFunctions = new WeakMap<object, {home: ScriptContext; call: (...values: unknown[]) => unknown}>();

export const callRemote = (stand: any, ...parcels: Parcel[]) => {
  const {home, call} = remoteFunctions.get(stand)!;
  home.later(() => call(...parcels.map(content => open(content, home))));
};

/** Makes the parcels of one script's values. */
export function createPacker(home: ScriptContext) {
  const remote = (call: (...values: unknown[]) => unknown, name?: string) => {
    remoteFunctions.set(call, {home, call});
    return parcel(script => {
      if (script === home) return call;
      const stand = script.global.__remoteFunctionUnpacker(name);
      remoteFunctions.set(stand, {home, call});
      return stand;
    });
  };
  const typed = (create: (script: ScriptContext) => unknown) => parcel(create);
  return {
    createSerializableString: value,
    createSerializableNumber: value,
    createSerializableBoolean: value,
    createSerializableBigInt: value,
    createSerializableUndefined: () => value(undefined),
    createSerializableNull: () => value(null),
    createSerializableHostObject: value,
    createSerializableArray: (parcels: Parcel[]) => typed(script => list(parcels, script)),
    createSerializableObject: object,
    createSerializableInitializer: unpacked,
    createSerializableWorklet: unpacked,
    createSerializableNonWorkletFunction: remote,
    createSerializableMap: (keys: Parcel[], values: Parcel[]) =>
      typed(
        script => new script.global.Map(keys.map((key, at) => [open(key, script), open(values[at], script)])),
      ),
    createSerializableSet: (values: Parcel[]) => typed(script => new script.global.Set(list(values, script))),
    createSerializableRegExp: (source: string, flags: string) =>
      typed(script => new script.global.RegExp(source, flags)),
    createSerializableError: (name: string, message: string, stack?: string) =>
      typed(script => Object.assign(new script.global.Error(message), {name, stack})),
    createCustomSerializable: (content: Parcel, type: number) =>
      typed(script => script.global.__customSerializableUnpacker(open(content, script), type)),
    /** Of the animating script: the parts are packed already. */
    createSerializableLEGACY: (parts: Parcels, source: unknown) =>
      typeof source === 'function' && !parts.__workletHash
        ? remote(source as () => unknown)
        : '__workletHash' in parts || '__init' in parts
          ? unpacked(parts)
          : object(parts),
  };
}
