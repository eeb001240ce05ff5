/*
 * Gathers the small requests that belong to no larger slice: announcements, ratings, feedback,
 * push subscriptions, the data refresh and the user's specializations. Each has its request,
 * success and failure actions, and the reducer keeps their progress under a common prefix. Several
 * successes carry nothing, so only the progress fields change with them. Announcements and ratings
 * follow a slightly different convention from the others, which `announced` describes.
 */
import type {Feedback} from '#/types/feedback';
import type {Announcement, RefreshQuery, Specialization} from '#/types/init';
import type {Nothing} from '../core/fields';
import {action, idle, reducer, requestKind, signal} from '../core/slice';

export const announcementRequestAction = signal('COMMON_ANNOUNCEMENT_REQUEST');
/**
 * Null and undefined are both accepted here, while the state's type knows only null; the `missing`
 * option of the reducer covers the undefined one.
 */
export const announcementSuccessAction = action('COMMON_ANNOUNCEMENT_SUCCESS', 'announcement_payload')<
  Announcement | null | undefined
>();
export const announcementFailureAction = signal('COMMON_ANNOUNCEMENT_FAILURE');
/** The seen ones are kept with the user's settings. */
export const announcementSeenSetAction = signal('COMMON_ANNOUNCEMENT_SEEN_SET');

export const negativeRateRequestAction = action('COMMON_NEGATIVE_RATE_REQUEST', 'message')<string>();
export const negativeRateSuccessAction = action('COMMON_NEGATIVE_RATE_SUCCESS', 'negative_rate_payload')<
  object | undefined
>();
export const negativeRateFailureAction = signal('COMMON_NEGATIVE_RATE_FAILURE');

export const commonFeedbackRequestAction = action('COMMON_FEEDBACK_REQUEST', 'feedback_data')<Feedback>();
export const commonFeedbackSuccessAction = signal('COMMON_FEEDBACK_SUCCESS');
export const commonFeedbackErrorAction = signal('COMMON_FEEDBACK_ERROR');

/**
 * The payload is `void`: the field `notifs_sub_data` exists in the action, but callers have
 * nothing to put into it.
 */
export const commonNotifsSubRequestAction = action('COMMON_NOTIFS_SUB_REQUEST', 'notifs_sub_data')<void>();
export const commonNotifsSubSuccessAction = signal('COMMON_NOTIFS_SUB_SUCCESS');
export const commonNotifsSubErrorAction = signal('COMMON_NOTIFS_SUB_ERROR');

export const commonNotifsUnsubRequestAction = signal('COMMON_NOTIFS_UNSUB_REQUEST');
export const commonNotifsUnsubSuccessAction = signal('COMMON_NOTIFS_UNSUB_SUCCESS');
export const commonNotifsUnsubErrorAction = signal('COMMON_NOTIFS_UNSUB_ERROR');

export const dataRefreshRequestAction = action('DATA_REFRESH_REQUEST', 'refresh_data')<RefreshQuery>();
export const dataRefreshSuccessAction = signal('DATA_REFRESH_SUCCESS');
export const dataRefreshErrorAction = signal('DATA_REFRESH_ERROR');

export const userSpecsRequestAction = signal('USER_SPECS_REQUEST');
/**
 * An answer without a list is allowed; the reducer then stores `[]`, so readers can iterate
 * without a check.
 */
export const userSpecsSuccessAction = action('USER_SPECS_SUCCESS', 'user_specs_payload')<
  Specialization[] | undefined
>();
export const userSpecsErrorAction = signal('USER_SPECS_ERROR');

/**
 * The null handed to `idle` has to agree with `calm: null` in `announced`. Otherwise these two
 * requests would start with one value for "no error" and return to another after a success.
 */
const initialState = {
  ...idle('announcement', null),
  announcement_payload: {} as Announcement | null,
  ...idle('negative_rate', null),
  negative_rate_payload: {} as object | Nothing,
  ...idle('feedback'),
  ...idle('notifs_sub'),
  ...idle('notifs_unsub'),
  ...idle('data_refresh'),
  ...idle('user_specs'),
  user_specs_payload: [] as Specialization[],
};
export type CommonState = typeof initialState;

const kind = requestKind<CommonState>();
/**
 * `failure` is the ending of the failing type, since these two end in `_FAILURE` where the others
 * end in `_ERROR`. `missing` is stored when a success brings no payload. `as const` keeps
 * `'FAILURE'` a literal type instead of widening it to string.
 */
const announced = {failure: 'FAILURE', calm: null, missing: {}} as const;

export const CommonReducer = reducer(initialState, {
  ...kind(announcementSuccessAction, 'announcement', announced),
  ...kind(negativeRateSuccessAction, 'negative_rate', announced),
  ...kind(commonFeedbackSuccessAction, 'feedback'),
  ...kind(commonNotifsSubSuccessAction, 'notifs_sub'),
  ...kind(commonNotifsUnsubSuccessAction, 'notifs_unsub'),
  ...kind(dataRefreshSuccessAction, 'data_refresh'),
  ...kind(userSpecsSuccessAction, 'user_specs', {missing: []}),
  // No field changes, but the slice becomes a new object: a subscriber that compares it by
  // reference sees a change, one that compares single fields doesn't.
  COMMON_ANNOUNCEMENT_SEEN_SET: state => ({...state}),
});
