/*
 * Reports one poll event twice: as a request through the store and as an analytics event.
 */
import {pollsSendStatsRequestAction} from '#/store/slices/polls';
import {store} from '#/store/store';
import type {PollCard} from '#/types/news';
import {utils} from '#/utils';

/**
 * Its keys are the allowed actions, so a new action needs its name here.
 */
const names = {view: 'View', click: 'Open'};

/** Tells that a poll's card was looked at or opened. */
export function reportPoll({id, title}: PollCard, action: keyof typeof names) {
  store.dispatch(pollsSendStatsRequestAction({poll_id: id, action}));
  const data = {SurveyID: id, Action: names[action], Language: utils.getLang(), SurveyTitle: title};
  utils.eventReporter({analyticsEvent: 'SurveyAction', data});
}
