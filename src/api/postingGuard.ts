import {store} from '#/store/store';
import type {TextKey} from '#/translations';
import {utils} from '#/utils';

const texts: Partial<Record<string, TextKey>> = {
  comment: 'interactions.frequentComments',
  reaction: 'interactions.frequentReactions',
  comment_reaction: 'interactions.frequentReactions',
  like: 'interactions.frequentLikes',
};

/** Whether the user did the same too short a time ago; `timeDiff` is negative until the limit has passed. */
function isFrequentPosting(kind: string) {
  const {app, interactions} = store.getState();
  const limit = app.init_response_data?.postingLimit ?? 0;
  const times: Partial<Record<string, number>> = interactions.last_interaction || {};
  const last = times[kind] ?? 0;
  const now = Math.floor(Date.now() / 1000);
  const timeDiff = now - (last + limit);
  // The noted time is rounded up. One further ahead comes from a clock that has been set back since.
  const isRecent = timeDiff < 0 && last <= now + 1;
  return {timeDiff, frequent: Boolean(limit && app.posting_limit && last) && isRecent};
}

/** Whether an interaction may be sent; if not, its error action is dispatched and the user reads how long to wait. */
export function checkFrequency(errorAction: () => {type: string}, kind: string) {
  const {timeDiff, frequent} = isFrequentPosting(kind);
  if (!frequent) return true;
  store.dispatch(errorAction());
  const message = utils
    .translate(texts[kind] ?? 'interactions.tooFrequent')
    .replace('[wait]', String(-timeDiff));
  utils.informUser({type: 'warning', message});
  return false;
}
