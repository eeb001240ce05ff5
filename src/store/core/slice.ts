// The pattern of every slice. A slice states its actions, its initial record and a table of handlers, and nothing else.
// The generic setter of some slices (`Param`, `setParam`) is in ./fields, actions that wait offline (`queued`) in
// ./queued.

type AnyAction = {type: string};

/**
 * The creator of one action, `{type, [field]: value}`; the type of its value stands in a call of its own:
 * `export const langSetAction = action('LANG_SET', 'locale')<LangCode>();`
 */
export const action =
  <T extends string, F extends string>(type: T, field: F) =>
  <V>() =>
    Object.assign((value: V) => ({type, [field]: value}) as {type: T} & Record<F, V>, {type, field});

/** The creator of an action that carries nothing: `signal('COINS_LIST_ERROR')`. */
export const signal = <T extends string>(type: T) => Object.assign(() => ({type}), {type});

/** What the error flag of a request kind holds while nothing has failed: false, in a few kinds null. */
type Calm = false | null;

/** The two flags of a request kind at rest, for the initial record: `...idle('coins_list')`. */
export const idle = <Stem extends string, C extends Calm = false>(stem: Stem, calm: C = false as C) =>
  ({[`${stem}_fetching`]: false, [`${stem}_error`]: calm}) as Record<`${Stem}_fetching`, boolean> &
    Record<`${Stem}_error`, boolean | C>;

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

/**
 * A reducer from a table of handlers by action type; for every other action it returns the very same record. A handler
 * names its action by the creator: `(state, {locale}: ReturnType<typeof langSetAction>) => ({...state, locale})`.
 */
export const reducer =
  <S extends object, H extends Record<string, (state: S, action: any) => S>>(
    initial: S,
    handlers: H & {[K in keyof H]: Fault<S, K, H[K]>},
  ) =>
  (state: S = initial, action: AnyAction): S =>
    Object.hasOwn(handlers, action.type) ? handlers[action.type](state, action) : state;

/**
 * The handler of an action that replaces the field of the same name as its payload:
 * `const set = setter<KeyboardState>(); reducer(initialState, {...set(setKeyboardAction)})`
 */
export const setter =
  <S extends object>() =>
  <T extends string, F extends keyof S & string, V extends S[F]>(
    create: ((value: V) => {type: T} & Record<F, V>) & {type: T; field: F},
  ) => {
    const replace = (state: S, action: Record<F, V>): S => ({...state, [create.field]: action[create.field]});
    return {[create.type]: replace} as Record<T, typeof replace>;
  };

type StemOf<S> = {[K in keyof S]: K extends `${infer Stem}_fetching` ? Stem : never}[keyof S];

type Differences<Ending> = {
  /** The ending of the failure's type; "ERROR" in most kinds. */
  failure?: Ending;
  /** What the error flag holds on request and success; false in most kinds. */
  calm?: Calm;
  /** What a success without its payload field stores. */
  missing?: unknown;
};

/** The creator of a success that carries the payload which the slice's record has a field for, if it has one. */
type Success<S, T extends string, Payload extends string> = {type: `${T}_SUCCESS`} & (Payload extends keyof S
  ? (value: any) => {[K in Payload]: S[K] | undefined}
  : unknown);

/**
 * The handlers of one request kind: its three actions move the flags; success also stores the payload when the slice's
 * record has a field for it. `...requestKind<CoinsState>()(coinsListSuccessAction, 'coins_list')`. A kind that differs
 * otherwise writes the handler concerned after this line; when that is the success, it gives its name in place of the
 * creator: `'COINS_LIST'`.
 */
export const requestKind =
  <S extends object>() =>
  <T extends string, Stem extends StemOf<S> & string, Ending extends string = 'ERROR'>(
    success: Success<S, T, `${Stem}_payload`> | T,
    stem: Stem,
    {failure = 'ERROR' as Ending, calm = false, missing}: Differences<Ending> = {},
  ) => {
    const moved = (state: S, fetching: boolean, error: true | Calm) => ({
      ...state,
      [`${stem}_fetching`]: fetching,
      [`${stem}_error`]: error,
    });
    const kind = typeof success === 'string' ? success : success.type.replace(/_SUCCESS$/, '');
    const payload = `${stem}_payload`;
    return {
      [`${kind}_REQUEST`]: (state: S) => moved(state, true, calm),
      [`${kind}_SUCCESS`]: (state: S, {[payload]: value = missing}: any) =>
        payload in state ? {...moved(state, false, calm), [payload]: value} : moved(state, false, calm),
      [`${kind}_${failure}`]: (state: S) => moved(state, false, true),
    } as Record<`${T}_REQUEST` | `${T}_SUCCESS` | `${T}_${Ending}`, (state: S, action: any) => S>;
  };
