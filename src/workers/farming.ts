import {call, delay, put, select} from 'typed-redux-saga';
import * as api from '#/api/farming';
import {appReducerSetParam} from '#/store/slices/app';
import * as farming from '#/store/slices/farming';
import type {RootState} from '#/store/store';
import type {FarmingData} from '#/types/farming';
import {utils} from '#/utils';
import {gameOf, missionsOf} from './gameAnswers';
import {recordOf} from './recordOf';
import {tellFailure, tellSuccess, told} from './told';
import {afterwards, ask, worker} from './worker';

/** The button shows a claim for at least this long, in milliseconds. */
const CLAIM_PAUSE = 500;

const game = ({farming}: RootState) => farming.farming_payload;

function tellReferral(isAccepted?: boolean) {
  if (isAccepted) tellSuccess('farming.restore.success');
  else utils.informUser({type: 'warning', message: utils.translate('farming.restore.fail'), duration: 5000});
}

/** Nothing for what is no answer of the server, such as the log-in page of a hotel. */
function bodyOf(data?: FarmingData) {
  try {
    return recordOf(data);
  } catch {
    return undefined;
  }
}

/**
 * The newest state that is known once an answer is there. When the game has changed while the server was asked, as by a
 * claim while the bonus was on its way, the answer may be older than that.
 */
function* newest(body: Partial<FarmingData>, before: Partial<FarmingData>) {
  let asked = before;
  let known = gameOf(body);
  for (let held = yield* select(game); held !== asked; held = yield* select(game)) {
    asked = held;
    const answer = yield* call(api.farmingRequest, {});
    known = answer.ok ? gameOf(bodyOf(answer.data) ?? {}) : undefined;
  }
  return known ?? asked;
}

const state = worker(
  farming.farmingRequestAction,
  farming.farmingErrorAction,
  function* ({action, referralCode, callback}) {
    const before = yield* select(game);
    // Who calls back does so for a user who has tapped, and would wait in vain; a refresh may fail in silence.
    const request = callback ? told(api.farmingRequest) : api.farmingRequest;
    const answer = yield* call(request, {action, referralCode});
    if (answer.ok && action === 'claim') yield* delay(CLAIM_PAUSE);
    const body = answer.ok ? bodyOf(answer.data) : undefined;
    if (callback && answer.ok && !body?.info) tellFailure();
    if (!body) {
      afterwards(() => callback?.({ok: false}));
      return farming.farmingErrorAction();
    }
    if (referralCode) {
      tellReferral(body.successReferralCode);
      yield* put(appReducerSetParam({key: 'farming_referral_code', value: null}));
    }
    const state = yield* newest(body, before);
    afterwards(() => callback?.(answer));
    return farming.farmingSuccessAction(state);
  },
);

const bonus = worker(farming.farmingBonusRequestAction, farming.farmingBonusErrorAction, function* () {
  const before = yield* select(game);
  const data = yield* ask(told(api.farmingBonus));
  const changed = yield* newest(recordOf(data), before);
  yield* put(farming.farmingChangedAction({...(yield* select(game)), ...changed}));
  return farming.farmingBonusSuccessAction();
});

const missions = worker(
  farming.farmingMissionsRequestAction,
  farming.farmingMissionsErrorAction,
  function* ({code, callback}) {
    // With a code, it is what the user has tapped.
    const data = yield* ask(code ? told(api.farmingMissions) : api.farmingMissions, {code});
    if (callback) afterwards(callback);
    return farming.farmingMissionsSuccessAction(missionsOf(recordOf(data)));
  },
);

export const latest = [state, bonus, missions];
