import isEqual from 'fast-deep-equal';
import {call} from 'typed-redux-saga';
import type {ApiResponse} from '#/types/api';
import type {CommentItem} from '#/types/comments';
import {utils} from '#/utils';
import {soundComments} from '../checks/soundComments';
import {tellFailure} from '../tellUser';
import {refusal} from '../worker';

/** Between the clocks of phone and server, in seconds. */
const CLOCK_DIFFERENCE = 300;

/**
 * Adds a comment. When only the answer was lost, it stands there already: who sends it once more doesn't say it twice.
 * `newest` asks for the comments among which it would be, and `said` tells what it says and which one it answers.
 */
export function addOnce<Asked>(
  add: (asked: Asked) => Promise<ApiResponse<CommentItem>>,
  newest: (asked: Asked) => Generator<any, CommentItem[], any>,
  said: (asked: Asked) => {text?: string; answered?: number},
) {
  /** The last comment that failed, with its time in unix seconds. */
  let failed: {asked: Asked; sent: number} | null = null;

  function* findArrived(asked: Asked) {
    if (!failed || !isEqual(failed.asked, asked)) return undefined;
    const {sent} = failed;
    const comments = soundComments(yield* newest(asked));
    failed = null;
    const {text, answered} = said(asked);
    return comments.find(
      ({author, date, toComment, ...comment}) =>
        author.id === utils.getUserId() &&
        (comment.content || comment.text) === text &&
        toComment?.id === answered &&
        date > sent - CLOCK_DIFFERENCE,
    );
  }

  return function* (asked: Asked) {
    const arrived = yield* findArrived(asked);
    if (arrived) return arrived;
    const sent = Date.now() / 1000;
    const answer = yield* call(add, asked);
    // One without the comment doesn't say that it has arrived.
    const comment = answer.ok && answer.data?.id ? answer.data : null;
    failed = comment ? null : {asked, sent};
    if (answer.ok && !comment) tellFailure();
    if (!comment) throw refusal;
    return comment;
  };
}
