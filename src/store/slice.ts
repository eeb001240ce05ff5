type AnyAction = {type: string};

/** The creator of one action: `{type, [field]: value}`. */
export const action =
  <T extends string, F extends string>(type: T, field: F) =>
  <V>() =>
  (value: V) =>
    ({type, [field]: value}) as {type: T} & Record<F, V>;

/** The creator of an action that carries nothing. */
export const signal =
  <T extends string>(type: T) =>
  () => ({type});

type Kind<Stem extends string> = Record<`${Stem}_fetching` | `${Stem}_error`, boolean>;

/** The flags of a request kind at rest. */
export const idle = <Stem extends string>(stem: Stem) =>
  ({[`${stem}_fetching`]: false, [`${stem}_error`]: false}) as Kind<Stem>;

// What is wrong with a handler, as a type that it cannot satisfy.
type Fault<S, K, H> = H extends (state: any, action: infer A) => infer R
  ? [Exclude<keyof R, keyof S>] extends [never]
    ? 0 extends 1 & A
      ? unknown
      : A extends {type: infer T}
        ? [K] extends [T]
          ? unknown
          : {'handles another action': T}
        : unknown
    : {'writes an unknown field': Exclude<keyof R, keyof S>}
  : unknown;

/** A reducer from a table of handlers; for every other action it returns the very same state. */
export const reducer =
  <S extends object, H extends Record<string, (state: S, action: any) => S>>(
    initial: S,
    handlers: H & {[K in keyof H]: Fault<S, K, H[K]>},
  ) =>
  (state: S = initial, action: AnyAction): S =>
    Object.hasOwn(handlers, action.type) ? handlers[action.type](state, action) : state;

type StemOf<S> = {[K in keyof S]: K extends `${infer Stem}_fetching` ? Stem : never}[keyof S];

/** The handlers of one request kind: its three actions move the flags, success also stores the payload. */
export const requestKind =
  <S extends object>() =>
  <T extends string, Stem extends StemOf<S> & string>(kind: T, stem: Stem) => {
    const moved = (state: S, fetching: boolean, error: boolean) => ({
      ...state,
      [`${stem}_fetching`]: fetching,
      [`${stem}_error`]: error,
    });
    const payload = `${stem}_payload`;
    return {
      [`${kind}_REQUEST`]: (state: S) => moved(state, true, false),
      [`${kind}_SUCCESS`]: (state: S, answer: any) =>
        payload in state || payload in answer
          ? {...moved(state, false, false), [payload]: answer[payload]}
          : moved(state, false, false),
      [`${kind}_ERROR`]: (state: S) => moved(state, false, true),
    } as Record<`${T}_REQUEST` | `${T}_SUCCESS` | `${T}_ERROR`, (state: S, action: any) => S>;
  };
