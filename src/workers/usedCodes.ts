import {userAuth} from '#/api/account';
import type {ApiResponse} from '#/types/api';
import type {Credentials} from '#/types/user';

type Ask<Asked, Data> = (asked: Asked) => Promise<ApiResponse<Partial<Data>>>;

/**
 * The same request, which uses up a code. When only its answer was lost, the server would call that code wrong at the next
 * try. So this one first sees whether the account already opens with what the user has typed; nobody is signed in by that.
 */
export function usingCode<Asked, Data>(
  ask: Ask<Asked, Data>,
  credentialsOf: (asked: Asked) => Partial<Credentials>,
): Ask<Asked, Data> {
  /** Whose code may be used up. */
  let unsure: string | undefined;
  return async asked => {
    const {email, password} = credentialsOf(asked);
    if (email && email === unsure && password) {
      const {ok, status} = await userAuth({email, password}, {isQuiet: true});
      if (ok) return {ok, status, problem: null, data: {}};
    }
    const answer = await ask(asked);
    unsure = answer.ok || answer.problem === 'CLIENT_ERROR' ? undefined : email;
    return answer;
  };
}
