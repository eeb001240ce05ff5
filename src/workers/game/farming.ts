import {call, delay, put, select} from 'typed-redux-saga';
import * as api from '#/api/farming';
import {appReducerSetParam} from '#/store/slices/app';
import * as farming from '#/store/slices/farming';
import type {RootState} from '#/store/store';
import type {ApiResponse} from '#/types/api';
import type {FarmingData} from '#/types/farming';
import {utils} from '#/utils';
import {filledOf, recordOf} from '../checks/recordOf';
import {gameOf, missionsOf} from '../checks/soundGame';
import {tellSuccess, tellingFailure} from '../tellUser';
import {afterwards, ask, worker} from '../worker';

/** The button shows a claim for at least this long, in milliseconds. */
const CLAIM_PAUSE = 500;

const game = ({farming}: RootState) => farming.farming_payload;

function tellReferral(isAccepted?: boolean) {
  if (isAccepted) tellSuccess('farming.restore.success');
  else utils.informUser({type: 'warning', message: utils.translate('farming.restore.fail'), duration: 5000});
}

/** The game. An answer without one, such as the log-in page of a hotel, is a failure. */
async function load(query: Parameters<typeof api.farmingRequest>[0]): Promise<ApiResponse<FarmingData>> {
  const answer = await api.farmingRequest(query);
  if (!answer.ok) return answer;
  const data = gameOf(answer.data ?? {});
  return data ? {...answer, data} : {...answer, ok: false, problem: 'SERVER_ERROR', data: null};
}

/**
 * The newest state that is known once an answer is there. When the game has changed while the server was asked, as by a
 * claim while the bonus was on its way, the answer may be older than that.
 */
function* newest(answered: Partial<FarmingData> | undefined, before: Partial<FarmingData>) {
  let asked = before;
  let known = answered;
  for (let held = yield* select(game); held !== asked; held = yield* select(game)) {
    asked = held;
    const answer = yield* call(load, {});
    known = answer.ok ? answer.data : undefined;
  }
  return known ?? asked;
}

const state = worker(
  farming.farmingRequestAction,
  farming.farmingErrorAction,
  function* ({action, referralCode, callback}) {
    const before = yield* select(game);
    // Who opens the game or has typed a code would wait in vain. A claim's button stays, and a refresh may fail unseen.
    const request = callback && action !== 'claim' ? tellingFailure(load) : load;
    const answer = yield* call(request, {action, referralCode});
    const callBack = () => callback && afterwards(() => callback(answer));
    if (!answer.ok) {
      callBack();
      return farming.farmingErrorAction();
    }
    if (action === 'claim') yield* delay(CLAIM_PAUSE);
    if (referralCode) {
      tellReferral(answer.data.successReferralCode);
      yield* put(appReducerSetParam({key: 'farming_referral_code', value: null}));
    }
    const state = yield* newest(answer.data, before);
    callBack();
    return farming.farmingSuccessAction(state);
  },
);

const bonus = worker(farming.farmingBonusRequestAction, farming.farmingBonusErrorAction, function* () {
  const before = yield* select(game);
  const data = yield* ask(api.farmingBonus);
  const changed = yield* newest(gameOf(recordOf(data)), before);
  yield* put(farming.farmingSuccessAction({...(yield* select(game)), ...changed}));
  return farming.farmingBonusSuccessAction();
});

const missions = worker(
  farming.farmingMissionsRequestAction,
  farming.farmingMissionsErrorAction,
  function* ({code, callback}) {
    const data = yield* ask(api.farmingMissions, {code});
    if (callback) afterwards(callback);
    return farming.farmingMissionsSuccessAction(missionsOf(filledOf(data)));
  },
);

export const latest = [state, bonus, missions];
