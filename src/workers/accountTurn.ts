import {inTurn} from '#/platform/running/inTurn';
import type {ApiResponse} from '#/types/api';
import {utils} from '#/utils';
import {ownChanges} from './ownChanges';

type Ask<Asked extends unknown[], Answer> = (...asked: Asked) => Promise<Answer>;

/** A step that waits for its turn; when its user has left meanwhile, it must not happen in the next one's account. */
function ofUser<T>(step: () => Promise<T>) {
  const asker = utils.getUserId();
  return async () => {
    if (utils.getUserId() !== asker) throw new Error('The user has changed.');
    return step();
  };
}

/**
 * The same request, whose changes of one thing reach the server one after another: on a bad line the later of two quick
 * taps could arrive first.
 */
export function oneByOne<Asked, Answer>(
  ask: Ask<[Asked], Answer>,
  thingOf: (asked: Asked) => number | string,
) {
  const turns = new Map<number | string, ReturnType<typeof inTurn>>();
  return (asked: Asked): Promise<Answer> => {
    const thing = thingOf(asked);
    const turn = turns.get(thing) ?? inTurn();
    turns.set(thing, turn);
    return turn(ofUser(() => ask(asked)));
  };
}

const turn = inTurn();

/** The same request, which changes the account's portfolios only after all earlier changes have been answered. */
export const changing = <Asked extends [unknown, ...unknown[]], Data>(ask: Ask<Asked, ApiResponse<Data>>) =>
  ownChanges.folios.noting((...asked: Asked) => turn(ofUser(() => ask(...asked))));
