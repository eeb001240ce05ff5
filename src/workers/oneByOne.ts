import {inTurn} from '#/platform/running/inTurn';
import {utils} from '#/utils';

type Ask<Asked extends unknown[], Answer> = (...asked: Asked) => Promise<Answer>;

/** A step that waits for its turn; when its user has left meanwhile, it must not happen in the next one's account. */
export function ofUser<T>(step: () => Promise<T>) {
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
