import {call, delay, put, select} from 'typed-redux-saga';
import * as api from '#/api/farming';
import {appReducerSetParam} from '#/store/slices/app';
import * as farming from '#/store/slices/farming';
import type {RootState} from '#/store/store';
import {utils} from '#/utils';
import {recordOf} from './recordOf';
import {afterwards, ask, worker} from './worker';

/** The button shows a claim for at least this long, in milliseconds. */
const CLAIM_PAUSE = 500;

const game = ({farming}: RootState) => farming.farming_payload;

function tellReferral(isAccepted?: boolean) {
  if (isAccepted) utils.informUser({type: 'success', message: utils.translate('farming.restore.success')});
  else utils.informUser({type: 'warning', message: utils.translate('farming.restore.fail'), duration: 5000});
}

const state = worker(
  farming.farmingRequestAction,
  farming.farmingErrorAction,
  function* ({action, referralCode, callback}) {
    const answer = yield* call(api.farmingRequest, {action, referralCode});
    if (answer.ok && action === 'claim') yield* delay(CLAIM_PAUSE);
    if (callback) afterwards(() => callback(answer));
    if (!answer.ok) return farming.farmingErrorAction();
    const body = recordOf(answer.data);
    if (referralCode) {
      tellReferral(body.successReferralCode);
      yield* put(appReducerSetParam({key: 'farming_referral_code', value: null}));
    }
    return farming.farmingSuccessAction(body);
  },
);

const bonus = worker(farming.farmingBonusRequestAction, farming.farmingBonusErrorAction, function* () {
  const data = yield* ask(api.farmingBonus);
  const {info} = recordOf(data);
  if (info) yield* put(farming.farmingSuccessAction({...(yield* select(game)), info}));
  return farming.farmingBonusSuccessAction();
});

const missions = worker(
  farming.farmingMissionsRequestAction,
  farming.farmingMissionsErrorAction,
  function* ({code, callback}) {
    const data = yield* ask(api.farmingMissions, {code});
    if (callback) afterwards(callback);
    return farming.farmingMissionsSuccessAction(recordOf(data));
  },
);

export const latest = [state, bonus, missions];
