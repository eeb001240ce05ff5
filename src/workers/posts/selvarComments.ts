/*
 * Loads the comments of posts and users, sends new, edited and deleted ones, reactions and
 * complaints, and writes the results into the selvar slice. The workers that change the slice wait
 * for the server first and read the state afterwards, so that changes finished meanwhile are kept.
 * Fields that belong together are put as one batch ahead of the success action. The senders note
 * their changes in ownChanges, which lets a page requested earlier be corrected or asked for
 * again. The two lists at the end hand the workers on.
 */
import {call, put, select} from 'typed-redux-saga';
import * as api from '#/api/selvarPosts';
import {together} from '#/store/core/together';
import * as selvar from '#/store/slices/selvar';
import type {RootState} from '#/store/store';
import type {CommentItem} from '#/types/comments';
import type {SelvarRequests} from '#/types/selvar';
import {recordsOf} from '../checks/recordOf';
import {soundComments} from '../checks/soundComments';
import {addOnce} from '../comments/addOnce';
import {countsOf, ownReactions, withSaid, withUserComments} from '../comments/commentLists';
import {oneByOne} from '../oneByOne';
import {moment, ownChanges} from '../ownChanges';
import {tellSuccess, tellingFailure} from '../tellUser';
import {ask, worker} from '../worker';
import {afterReaction, withReactions} from './postMarks';
import {withOwnComment, withPostComments} from './postPages';

const held = (state: RootState) => state.selvar;

/** A page that was on its way during a change may not know of it, and would undo it on the screen. */
const freshComments = ownChanges.postComments.renewed(api.selvarComments);

/**
 * The last argument names the post, so requests for the comments of two posts count as different
 * ones.
 */
const comments = worker(
  selvar.selvarCommentsRequestAction,
  selvar.selvarCommentsErrorAction,
  function* (asked) {
    // Taken before the request leaves: a reaction sent while the answer is on its way has to count
    // as later than it.
    const askedAt = moment();
    const data = yield* ask(freshComments, asked);
    const state = yield* select(held);
    const reacted = ownChanges.postCommentReactions.since(askedAt).map(({comment_id}) => comment_id);
    // Comments the user has reacted to since keep the counts and marks of the device. If the
    // answer lists 7 and 8 and 8 got a reaction meanwhile, only the counts of 7 are taken over;
    // both still appear in the list.
    const listed = recordsOf(data.comments).filter(({id}) => !reacted.includes(id));
    const own = ownReactions(state.selvar_user_comment_reactions, listed, data.clientReactions);
    const all = withPostComments(state.selvar_comments_payload, asked, data);
    const {total = 0} = all[asked.post_id] ?? {};
    yield* put(
      together(
        selvar.selvarFieldActions({
          ...withReactions(state, 'comment', countsOf(listed), own),
          selvar_comments_count_by_post: {...state.selvar_comments_count_by_post, [asked.post_id]: total},
        }),
      ),
    );
    return selvar.selvarCommentsSuccessAction(all);
  },
  ({post_id}) => post_id,
);

/**
 * Changes with the same key go out one after another, so an edit and the deletion of one comment
 * can't overtake each other. New comments directly under post 5 share the key "5 undefined".
 */
const sendChange = ownChanges.postComments.noting(
  oneByOne(tellingFailure(api.selvarCommentAction), ({post_id, comment_id}) => `${post_id} ${comment_id}`),
);
/**
 * Besides the sending it gets a way to read the post's comments, and what a new one is recognised
 * by: its text together with the comment it answers.
 */
const addComment = addOnce(
  sendChange,
  function* ({post_id}: SelvarRequests['COMMENT_ACTION']) {
    return (yield* ask(tellingFailure(api.selvarComments), {post_id})).comments;
  },
  ({text, comment_id}) => ({text, answered: comment_id}),
);

/** What was changed or deleted does so where it stands: whoever has read further pages keeps them. */
function* changeHeld(
  {post_id, comment_id, action, text = ''}: SelvarRequests['COMMENT_ACTION'],
  answer?: CommentItem,
) {
  const {selvar_comments_payload: all} = yield* select(held);
  const list = all[post_id];
  // Nothing to change where the post's comments are not held.
  if (!list || !comment_id) return;
  const deleted = action === -1;
  // A deletion empties the text. For an edit the server's wording wins, and what the user sent
  // serves if the answer has none.
  const items = withSaid(list.items, comment_id, {text: deleted ? '' : (answer?.text ?? text), deleted});
  yield* put(
    together(selvar.selvarFieldActions({selvar_comments_payload: {...all, [post_id]: {...list, items}}})),
  );
}

const changeComment = worker(
  selvar.selvarCommentActionRequestAction,
  selvar.selvarCommentActionErrorAction,
  function* (asked) {
    // Action 1 adds a comment; the others change one that exists and leave the count as it is.
    if (asked.action !== 1) {
      yield* call(changeHeld, asked, (yield* ask(sendChange, asked)) ?? undefined);
      return selvar.selvarCommentActionSuccessAction();
    }
    const data = yield* addComment(asked);
    const {post_id} = asked;
    const state = yield* select(held);
    // Read after the answer, so two comments sent in quick succession both count: 4 becomes 5 and
    // then 6. A post without a count starts from 0.
    const {[post_id]: count = 0} = state.selvar_comments_count_by_post;
    yield* put(
      together(
        selvar.selvarFieldActions({
          ...withReactions(state, 'comment', countsOf([data])),
          selvar_comments_count_by_post: {...state.selvar_comments_count_by_post, [post_id]: count + 1},
          selvar_comments_payload: withOwnComment(state.selvar_comments_payload, post_id, data),
        }),
      ),
    );
    return selvar.selvarCommentActionSuccessAction();
  },
);

/**
 * The noted changes are what the loading of comments looks up to leave newer reactions alone.
 */
const sendCommentReaction = ownChanges.postCommentReactions.noting(
  oneByOne(api.selvarCommentReaction, ({comment_id}) => comment_id),
);

const reactToComment = worker(
  selvar.selvarCommentReactionRequestAction,
  selvar.selvarCommentReactionErrorAction,
  function* (asked) {
    yield* ask(sendCommentReaction, asked);
    // The counts move only after the server has answered. afterReaction goes by id, so the
    // comment's id is passed under that name.
    const changes = afterReaction(yield* select(held), 'comment', {...asked, id: asked.comment_id});
    yield* put(together(selvar.selvarFieldActions(changes)));
    return selvar.selvarCommentReactionSuccessAction();
  },
);

const reportComment = worker(
  selvar.selvarReportCommentRequestAction,
  selvar.selvarReportCommentErrorAction,
  function* (asked) {
    yield* ask(tellingFailure(api.selvarReportComment), asked);
    tellSuccess('offerNews.sendSuccess');
    return selvar.selvarReportCommentSuccessAction();
  },
);

const userComments = worker(
  selvar.selvarUserCommentsRequestAction,
  selvar.selvarUserCommentsErrorAction,
  function* (asked) {
    const data = yield* ask(api.selvarUserComments, asked);
    const state = yield* select(held);
    yield* put(
      together(selvar.selvarFieldActions(withReactions(state, 'comment', countsOf(recordsOf(data.items))))),
    );
    // Still valid after the put above, which touched only counts and marks. The lists of other
    // users are carried over.
    const all = state.selvar_user_comments_payload;
    const page = withUserComments(all[asked.clientId], {...data, items: soundComments(data.items)});
    return selvar.selvarUserCommentsSuccessAction({...all, [asked.clientId]: page});
  },
);

export const latest = [comments, userComments, reportComment];

/**
 * Changes are kept apart from the loading above, because a second one must not displace the first.
 */
export const every = [changeComment, reactToComment];
