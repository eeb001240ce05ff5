/*
 * Answers the request actions for comments, reactions, reports and user profiles by asking the
 * server and then bringing the store up to date. Workers that build on held state read it after
 * the answer, because other workers may have changed it during the wait. Changes to comments and
 * reactions are noted in `ownChanges`, and the list request is wrapped so that a page overtaken by
 * such a change is renewed. Tables that belong together are put as one before the success action
 * is returned.
 */
import {put, select} from 'typed-redux-saga';
import * as api from '#/api/comments';
import {together} from '#/store/core/together';
import * as interactions from '#/store/slices/interactions';
import type {RootState} from '#/store/store';
import type {NewComment, PublicUserProfile} from '#/types/comments';
import {recordOf, recordsOf, withoutGaps} from '../checks/recordOf';
import {soundComments} from '../checks/soundComments';
import {oneByOne} from '../oneByOne';
import {ownChanges} from '../ownChanges';
import {tellSuccess, tellingFailure} from '../tellUser';
import {ask, worker} from '../worker';
import {addOnce} from './addOnce';
import {
  afterReaction,
  countsOf,
  moderatedCounts,
  ownReactions,
  withComments,
  withEdit,
  withNewComment,
  withUserComments,
} from './commentLists';

const held = (state: RootState) => state.interactions;

/**
 * Unix seconds, rounded up: 10500 milliseconds become 11.
 */
const noteInteraction = (interactionType: interactions.InteractionKind) =>
  interactions.lastInteractionSetAction({interactionType, lastInteraction: Math.ceil(Date.now() / 1000)});

/** A page that was on its way during a change may not know of it, and would undo it on the screen. */
const freshComments = ownChanges.comments.renewed(ownChanges.commentReactions.renewed(api.getCommentsList));

// Counts and own reactions are in place before the list's success, which the screens wait for.

const list = worker(
  interactions.commentsListRequestAction,
  interactions.commentsListErrorAction,
  function* (query) {
    const page = recordOf(yield* ask(freshComments, query));
    // The order of the spread matters: the answer's own `page` and `more` win over the defaults,
    // and the checked items win over the answer's. Without a page number the one asked for counts,
    // or else 1.
    const data = {page: query.page ?? 1, more: false, ...page, items: soundComments(page.items)};
    const now = yield* select(held);
    // Each order has a cache of its own, so a page of the oldest first is not joined to the newest
    // first.
    const key = query.sort === 'asc' ? 'inverted_comments_list_payload' : 'comments_list_payload';
    // Comments that this page doesn't mention keep their marks; for the others the page's marks
    // replace the held ones.
    const marks = {...now.mod_reactions_by_comment, ...moderatedCounts(data)};
    // Holds null where a held reaction of a listed comment is no longer named, and the spread
    // below lets that null win. With {5: 'like'} held and {} answered for comment 5, it gives {5:
    // null}. An answer without `clientReactions` gives {} and changes nothing.
    const own = ownReactions(now.user_comment_reactions, data.items, data.clientReactions);
    yield* put(
      together([
        interactions.reactionsByCommentModSetAction(marks),
        interactions.setUserCommentReactionsAction({...now.user_comment_reactions, ...own}),
        interactions.reactionsByCommentSetAction({values: countsOf(data.items)}),
        interactions.commentsByArticleSetAction({values: {[query.article_id]: data.total ?? 0}}),
      ]),
    );
    // A page that would leave a gap gives back the held cache, though its counts have been set
    // above.
    return interactions.commentsListSuccessAction(withComments(now[key], query.article_id, data), key);
  },
);

/**
 * One instance for the whole module, since addOnce remembers the last failed comment between
 * calls; a new one for each request would forget it and post twice. For a comment that answers
 * none, `commentId` is undefined, which matches a listed comment without `toComment`.
 */
const send = addOnce(
  ownChanges.comments.noting(tellingFailure(api.addComment)),
  function* ({article_id}: NewComment) {
    return (yield* ask(tellingFailure(api.getCommentsList), {article_id, page: 1})).items;
  },
  ({content, commentId}) => ({text: content, answered: commentId}),
);

const add = worker(
  interactions.addCommentRequestAction,
  interactions.addCommentErrorAction,
  function* (asked) {
    // The check takes a list, so the comment goes in and out as a list of one. It was either just
    // accepted or found from an earlier try.
    const [data] = soundComments([yield* send(asked)]);
    const {comments_list_payload: newest} = yield* select(held);
    // The comment goes to the front, where the newest first has its place for it, and a known
    // total grows by one.
    const cache = withNewComment(newest, asked.article_id, data);
    yield* put(
      together([
        interactions.commentsListSuccessAction(cache, 'comments_list_payload'),
        noteInteraction('comment'),
      ]),
    );
    return interactions.addCommentSuccessAction(data);
  },
);

/**
 * Edits and deletions share this request, and `comment_id` is the key that oneByOne gets for them.
 */
const changeComment = ownChanges.comments.noting(
  oneByOne(tellingFailure(api.editComment), ({comment_id}) => comment_id),
);

const edit = worker(
  interactions.commentEditRequestAction,
  interactions.commentEditErrorAction,
  function* (change) {
    yield* ask(changeComment, change);
    // A comment may be held in both orders, so both lists take the change in one step. Otherwise
    // switching the order could bring back the old text.
    const {comments_list_payload: newest, inverted_comments_list_payload: oldest} = yield* select(held);
    yield* put(
      together([
        interactions.commentsListSuccessAction(withEdit(newest, change), 'comments_list_payload'),
        interactions.commentsListSuccessAction(withEdit(oldest, change), 'inverted_comments_list_payload'),
      ]),
    );
    return interactions.commentEditSuccessAction();
  },
);

const report = worker(
  interactions.reportCommentRequestAction,
  interactions.reportCommentErrorAction,
  function* (asked) {
    yield* ask(tellingFailure(api.reportComment), asked);
    // Comes after the request, so a refused report doesn't tell of success.
    tellSuccess('offerNews.sendSuccess');
    return interactions.reportCommentSuccessAction();
  },
);

/**
 * Noted apart from the reactions to comments, so a reaction to an article doesn't make a page of
 * comments be asked for again.
 */
const sendArticleReaction = ownChanges.reactions.noting(
  oneByOne(api.articleReaction, ({articleId}) => articleId),
);
const sendCommentReaction = ownChanges.commentReactions.noting(
  oneByOne(api.commentReaction, ({commentId}) => commentId),
);
/**
 * Noted with the users' own reactions to comments, because a page on its way could undo either on
 * the screen.
 */
const moderateReactions = ownChanges.commentReactions.noting(tellingFailure(api.commentReactionsModerator));

const reactToArticle = worker(
  interactions.reactionRequestAction,
  interactions.reactionErrorAction,
  function* (change) {
    yield* ask(sendArticleReaction, change);
    const {user_reactions, reactions_by_article} = yield* select(held);
    const {articleId} = change;
    // `own` is the whole table of the user's reactions, while `counts` belongs to this one
    // article; they are set in different ways for that reason. A change from like to fire turns
    // {like: 3, fire: 1} into {like: 2, fire: 2}.
    const {own, counts} = afterReaction(user_reactions, reactions_by_article[articleId], articleId, change);
    yield* put(
      together([
        interactions.reactionsByArticleSetAction({values: {[articleId]: counts}}),
        interactions.setUserReactionsAction(own),
        noteInteraction('reaction'),
      ]),
    );
    return interactions.reactionSuccessAction();
  },
);

const reactToComment = worker(
  interactions.commentReactionRequestAction,
  interactions.commentReactionErrorAction,
  function* (change) {
    yield* ask(sendCommentReaction, change);
    // Both tables are read at the same moment, after the answer: the count to lower depends on the
    // reaction held now, not on the one held when the user tapped.
    const {user_comment_reactions, reactions_by_comments} = yield* select(held);
    const {commentId: id} = change;
    const {own, counts} = afterReaction(user_comment_reactions, reactions_by_comments[id], id, change);
    yield* put(
      together([
        interactions.reactionsByCommentSetAction({values: {[id]: counts}}),
        interactions.setUserCommentReactionsAction(own),
        noteInteraction('comment_reaction'),
      ]),
    );
    return interactions.commentReactionSuccessAction();
  },
);

const moderate = worker(
  interactions.commentReactionsModRequestAction,
  interactions.commentReactionsModErrorAction,
  function* (marks) {
    yield* ask(moderateReactions, marks);
    // The new counts come with the request, not from the answer.
    const {commentId: id, modReactions, reactionsCount = {}} = marks;
    const {mod_reactions_by_comment: all} = yield* select(held);
    yield* put(
      together([
        interactions.reactionsByCommentModSetAction({...all, [id]: {...all[id], ...modReactions}}),
        interactions.reactionsByCommentSetAction({values: {[id]: reactionsCount}}),
      ]),
    );
    return interactions.commentReactionsModSuccessAction();
  },
);

const profile = worker(
  interactions.userProfileRequestAction,
  interactions.userProfileErrorAction,
  function* ({clientId}) {
    const data = withoutGaps(recordOf(yield* ask(api.userProfile, {clientId})) as PublicUserProfile);
    // Thrown before the cache is touched, so a profile held from earlier stays.
    if (!data.id) throw new Error('The answer holds no user.');
    const selvarTopPostTickers = recordsOf(data.selvarTopPostTickers);
    const {user_profile_payload} = yield* select(held);
    return interactions.userProfileSuccessAction({
      ...user_profile_payload,
      [clientId]: {...data, selvarTopPostTickers},
    });
  },
);

const userComments = worker(
  interactions.userCommentsRequestAction,
  interactions.userCommentsErrorAction,
  function* (query) {
    const answer = yield* ask(api.userComments, query);
    const data = {...answer, items: soundComments(answer?.items)};
    // Counts have their own table, so they are renewed even for comments whose held version
    // withUserComments keeps.
    yield* put(interactions.reactionsByCommentSetAction({values: countsOf(data.items)}));
    const {user_comments_payload: all} = yield* select(held);
    const page = withUserComments(all[query.clientId], data);
    return interactions.userCommentsSuccessAction({...all, [query.clientId]: page});
  },
);

/**
 * These two arrays are all that the module exports; a new worker has to be named in one of them.
 */
export const latest = [profile, userComments, report];

export const every = [list, add, edit, reactToArticle, reactToComment, moderate];
