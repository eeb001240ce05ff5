/** Some fields that will hold a list start as a record without entries; both read as nothing. */
export type Nothing = Record<string, never>;

const none: never[] = [];

/** The list that a field holds; while there is none always the same empty one, so that nothing is redrawn. */
export const listOf = <T>(value: T[] | Nothing): T[] => (Array.isArray(value) ? value : none);

/** One field of a slice with its new value, as the slice's generic setter carries it. */
export type Param<S> = {[K in keyof S]-?: {key: K; value: S[K]}}[keyof S];

/** The handler of a generic setter. */
export const setParam =
  <S extends object>() =>
  (state: S, {reducer_params: {key, value}}: {reducer_params: Param<S>}): S => ({...state, [key]: value});
