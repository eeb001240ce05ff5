/*
 * Links the requests of the common slice with their API calls and reports the outcome to the
 * store. Simple ones go through plain; the announcement and the negative rate choose their closing
 * action themselves.
 */
import {call} from 'typed-redux-saga';
import * as api from '#/api/common';
import * as common from '#/store/slices/common';
import {tellingFailure} from '../tellUser';
import {plain, worker} from '../worker';

// These two failures are named differently from all others.

const announcement = worker(common.announcementRequestAction, common.announcementFailureAction, function* () {
  const answer = yield* call(api.getAnnouncement);
  // The whole answer arrives here, so ok must be checked before data is read, and a failure is
  // returned as an action instead of thrown.
  return answer.ok ? common.announcementSuccessAction(answer.data) : common.announcementFailureAction();
});

const negativeRate = worker(
  common.negativeRateRequestAction,
  common.negativeRateFailureAction,
  function* (message) {
    const answer = yield* call(tellingFailure(api.negativeRate), message);
    return answer.ok ? common.negativeRateSuccessAction(answer.data) : common.negativeRateFailureAction();
  },
);

export const latest = [
  announcement,
  negativeRate,
  plain(common, 'commonFeedback', tellingFailure(api.sendFeedback)),
  plain(common, 'commonNotifsSub', api.notifsSub),
  plain(common, 'commonNotifsUnsub', api.notifsUnsub),
];
