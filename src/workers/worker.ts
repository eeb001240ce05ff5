import type {Action} from 'redux';
import {call} from 'typed-redux-saga';
import type {ApiResponse} from '#/types/api';

/** The creator of a request action; its payload, the only one of the action, is what the request is about. */
type Request<Kind extends string, Asked> = ((asked: Asked) => Action<`${Kind}_REQUEST`>) & {
  type: `${Kind}_REQUEST`;
  field?: string;
};

/** A story ends with the action that closes its request: the kind's success, or its failure. */
type Story<Asked, Closing> = (asked: Asked) => Generator<any, Closing, any>;

/** One request kind as the root worker binds it. */
export type Worker = {
  type: string;
  run: (action: any) => Generator<any, Action, any>;
  /** The action that closes the request when the story breaks off. */
  fail: (action: any) => Action;
  /** What is loaded, where one kind loads several lists: a newer request only takes the place of one for the same. */
  listOf: (action: any) => unknown;
};

/** Binds the story of a request kind, which may ask, merge, write files and dispatch on its way. */
export function worker<Kind extends string, Asked, Failure extends Action>(
  request: Request<Kind, Asked>,
  failure: (asked: Asked) => Failure,
  story: Story<Asked, Action<`${Kind}_SUCCESS`> | Failure>,
  listOf?: (asked: Asked) => unknown,
): Worker {
  const askedBy = (action: any): Asked => action[request.field ?? ''];
  return {
    type: request.type,
    run: action => story(askedBy(action)),
    fail: action => failure(askedBy(action)),
    listOf: action => listOf?.(askedBy(action)),
  };
}

/** What ends a story when the server has refused; the root worker then closes the request. */
export const refusal = new Error('The server has refused.');

/** The data of an answer. A story tells only what follows when there are some. */
export function* ask<Asked extends unknown[], Data>(
  request: (...asked: Asked) => Promise<ApiResponse<Data>>,
  ...asked: Asked
) {
  const answer = yield* call(request, ...asked);
  if (!answer.ok) throw refusal;
  return answer.data;
}

/** Calls back from a story once its closing action has reached the store. */
export const afterwards = (callback: () => void) => void Promise.resolve().then(callback);

type Creator = (value?: any) => Action;
type Value<F> = F extends (value: infer V) => unknown ? V : undefined;

/** The names of the request kinds whose creators a slice exports: "coinsGlobal" of `coinsGlobalRequestAction`. */
type KindOf<Slice> = keyof {
  [Name in keyof Slice as Name extends `${infer Kind}RequestAction` ? Kind : never]: true;
} &
  string;

/** What checks the answer, for kinds whose success brings it. */
type Check<Payload> = unknown extends Payload ? [] : [sound: (answer: Payload) => Payload];

/**
 * The story that most kinds have: the server's answer is handed on.
 * `plain(coins, 'coinsGlobal', getCoinsGlobal, filledOf)` takes the three creators of that kind from the slice. The last
 * argument gives the answer the form that the screens rely on, whatever has come, or fails (`checks/recordOf.ts`).
 */
export function plain<
  Slice extends Record<`${Kind}RequestAction` | `${Kind}SuccessAction` | `${Kind}ErrorAction`, Creator>,
  Kind extends KindOf<Slice>,
>(
  slice: Slice,
  kind: Kind,
  request: (
    asked: Value<Slice[`${Kind}RequestAction`]>,
  ) => Promise<ApiResponse<Value<Slice[`${Kind}SuccessAction`]>>>,
  ...[sound]: Check<Value<Slice[`${Kind}SuccessAction`]>>
): Worker {
  // The signature has checked all three.
  const creators: Record<string, any> = slice;
  const failure = creators[`${kind}ErrorAction`];
  return worker(creators[`${kind}RequestAction`] as Request<Kind, any>, failure, function* (asked) {
    const answer = yield* ask(request, asked);
    return creators[`${kind}SuccessAction`](sound ? sound(answer) : answer);
  });
}
