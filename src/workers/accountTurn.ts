import {inTurn} from '#/platform/running/inTurn';
import {utils} from '#/utils';

type Ask<Asked extends unknown[], Answer> = (...asked: Asked) => Promise<Answer>;

const turn = inTurn();
let changes = 0;

/**
 * The same request, which changes the account's portfolios only after all earlier changes have been answered, and not at
 * all when its user has left meanwhile.
 */
export const changing =
  <Asked extends unknown[], Answer>(ask: Ask<Asked, Answer>): Ask<Asked, Answer> =>
  (...asked) => {
    changes++;
    const asker = utils.getUserId();
    return turn(async () => {
      if (utils.getUserId() !== asker) throw new Error('The user has changed.');
      return ask(...asked);
    });
  };

/** The same question, asked again until no change has come between it and its answer. */
export const settled = <Answer>(ask: Ask<[], Answer>): Ask<[], Answer> =>
  async function read(): Promise<Answer> {
    await turn(async () => {});
    const before = changes;
    const answer = await ask();
    return before === changes ? answer : read();
  };
