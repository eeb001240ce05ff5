/*
 * Lets a test file run the store and its workers against a development server that starts before
 * its tests and stops after them.
 */
import {endOf} from '#/store/endOf';
import {serveClients} from '../../server/forTests';
import {authSuccessAction} from '#/store/slices/user';
import {startRootWorker, store} from '#/store/store';
import {utils} from '#/utils';
import {rootWorker} from './rootWorker';

export {endOf};

/** The workers and the development server, for the tests of one file. */
export function withServer(options?: Parameters<typeof serveClients>[0]) {
  let served: Awaited<ReturnType<typeof serveClients>>;
  beforeAll(async () => {
    served = await serveClients(options);
    startRootWorker(rootWorker);
  });
  afterAll(() => served.stop());
  return {
    // A getter, because served is only set in beforeAll; a plain property would stay undefined.
    get served() {
      return served;
    },
    async signIn(id = 1) {
      // Tokens come first, so that requests following the action can already use them.
      await utils.saveAuthTokens(served.tokens(id));
      store.dispatch(authSuccessAction({id, nickname: 'Ada'}));
    },
    signOut: () => utils.logoutUser(),
    asked: (part: string) => served.calls.filter(({url}) => url.includes(part)),
  };
}
