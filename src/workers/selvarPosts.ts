/*
 * Carries out what a user does with single posts and comments: reading, drafting, changing,
 * bookmarking, reacting, blocking and reporting. A story asks the server first and changes the
 * slices once it has agreed, mostly with several fields in one `together`. Requests whose order
 * matters wait in a `oneByOne` queue. Own reactions are also noted in `ownChanges`, so that an
 * answer asked for before them doesn't overwrite them. After a reaction a detached recount fetches
 * the server's own figures, and callbacks run through `afterwards`.
 */
import {call, put, select, spawn} from 'typed-redux-saga';
import * as api from '#/api/selvarPosts';
import {withId, withRecord} from '#/store/presence';
import * as selvar from '#/store/slices/selvar';
import {getBlacklistSuccessAction, userReducerSetParam} from '#/store/slices/user';
import type {RootState} from '#/store/store';
import {together} from '#/store/together';
import type {ApiResponse} from '#/types/api';
import type {SelvarRequests} from '#/types/selvar';
import {utils} from '#/utils';
import {oneByOne} from './accountTurn';
import {countsOf, ownReactions, pageWith, withUserComments} from './commentLists';
import {moment, ownChanges} from './ownChanges';
import {withOwnComment, withPostComments} from './postLists';
import {afterReaction, withReactions} from './postMarks';
import {recordOf, recordsOf} from './recordOf';
import {soundComments} from './soundComments';
import {settingAll} from './selvarFields';
import {tellFailure, told} from './told';
import {afterwards, ask, plain, refusal, worker} from './worker';

const held = (state: RootState) => state.selvar;
const ofUser = ({user}: RootState) => user;

const tell = (key: 'selvar.editor.postDeleted' | 'offerNews.sendSuccess') =>
  utils.informUser({type: 'success', message: utils.translate(key)});

// The callbacks belong to screens, which may ask for more in them: they come when the request is closed.

const read = worker(
  selvar.selvarSinglePostRequestAction,
  selvar.selvarSinglePostErrorAction,
  function* (asked) {
    const answer = yield* ask(api.selvarSinglePost, asked);
    // The success carries no post: a screen reads it from the file. So the writing must be
    // finished before the request is closed.
    yield* call(utils.getSetFullSelvarPost, {set: true, data: answer});
    return selvar.selvarSinglePostSuccessAction({});
  },
  ({post_id}) => post_id,
);

/** What the app saves by itself fails in silence: it is sent again. */
const toldIfAwaited =
  <Asked extends {isAwaited?: boolean}, Data>(request: (asked: Asked) => Promise<ApiResponse<Data>>) =>
  (asked: Asked) =>
    (asked.isAwaited ? told(request) : request)(asked);

/**
 * The draft that an earlier try has made though its answer was lost: nobody has written in it, and no draft here belongs to
 * it but its own copy.
 */
function* findMade({asked: title, isAwaited}: SelvarRequests['DRAFT_CREATE']) {
  // Without a title a lost draft couldn't be recognised, so `create` makes a new one.
  if (!title) return undefined;
  const request = isAwaited ? told(api.selvarUserPosts) : api.selvarUserPosts;
  // If this request is refused, `ask` throws and `create` stops too. It doesn't risk a second
  // draft while it can't see whether the first exists.
  const {posts} = recordOf(yield* ask(request, {page: 1}));
  const drafts = yield* call(utils.getSelvarLocalDrafts);
  // A local draft claims its server draft unless `unsent` is exactly false; a missing `unsent`
  // claims it as well.
  const isTaken = (id: number) => drafts.some(({serverId, unsent}) => serverId === id && unsent !== false);
  return recordsOf(posts).find(
    ({id, active, text}) =>
      !active &&
      text?.title === title &&
      !text.announcement &&
      !utils.object2array(text.blocks).length &&
      !isTaken(id),
  );
}

const create = worker(
  selvar.selvarDraftCreateRequestAction,
  selvar.selvarDraftCreateErrorAction,
  function* (asked) {
    // Declared outside the `try`, so that the callback in `finally` learns the id on success and
    // gets undefined after any failure.
    let id: number | undefined;
    try {
      // A draft found here is used as if just made, and no request to create one goes out.
      const lost = yield* findMade(asked);
      const made = lost ?? recordOf(yield* ask(toldIfAwaited(api.selvarDraftCreate), asked));
      id = made.id;
      if (id) return selvar.selvarDraftCreateSuccessAction({id});
      // The server agreed but sent no id. No refusal was thrown, so the failure is told here, if
      // somebody waits for the draft.
      if (asked.isAwaited) tellFailure();
      return selvar.selvarDraftCreateErrorAction();
    } finally {
      afterwards(() => asked.callback?.(id));
    }
  },
);

// An older text must not arrive after a newer one.
const changePost = oneByOne(toldIfAwaited(api.selvarPostAction), ({post_id}) => post_id);

const change = worker(
  selvar.selvarPostActionRequestAction,
  selvar.selvarPostActionErrorAction,
  function* (asked) {
    let isDone = false;
    let status: number | null | undefined;
    try {
      // `call` in place of `ask`, since the callback needs the status of a refused change as well.
      // The status is therefore kept before the refusal is thrown.
      const answer = yield* call(changePost, asked);
      status = answer.status;
      if (!answer.ok) throw refusal;
      // Set before the file is dropped: the server has accepted the change, and the callback says
      // so even if the dropping fails.
      isDone = true;
      // The kept copy doesn't have the change. It goes before the success, after which a screen
      // may read the post again.
      yield* call(utils.dropFullSelvarPost, asked.post_id);
      if (asked.action === -1) tell('selvar.editor.postDeleted');
      return selvar.selvarPostActionSuccessAction(answer.data);
    } finally {
      afterwards(() => asked.callback?.(isDone, status));
    }
  },
);

/**
 * The queue is kept per post: setting and removing a bookmark on one post arrive in that order,
 * while other posts needn't wait.
 */
const bookmarkPost = ownChanges.postBookmarks.noting(
  oneByOne(told(api.selvarBookmarksAction), ({post_id}) => post_id),
);

const bookmark = worker(
  selvar.selvarBookmarksActionRequestAction,
  selvar.selvarBookmarksActionErrorAction,
  function* (asked) {
    yield* ask(bookmarkPost, asked);
    // Reached only when the server has agreed. After a refusal `ask` has thrown already, and this
    // callback doesn't come.
    afterwards(() => asked.callback?.());
    return selvar.selvarBookmarksActionSuccessAction(undefined);
  },
);

const comments = worker(
  selvar.selvarCommentsRequestAction,
  selvar.selvarCommentsErrorAction,
  function* (asked) {
    // Taken before the request leaves. Reactions made from now on may be missing in its answer.
    const askedAt = moment();
    const data = yield* ask(api.selvarComments, asked);
    const state = yield* select(held);
    // Say comments 7 and 8 are listed and the user reacts to 8 while the answer is on its way: 8
    // is left out, so only the counts of 7 are taken from the answer. The list itself still gets
    // both.
    const reacted = ownChanges.postCommentReactions.since(askedAt).map(({comment_id}) => comment_id);
    const listed = recordsOf(data.comments).filter(({id}) => !reacted.includes(id));
    const own = ownReactions(state.selvar_user_comment_reactions, listed, data.clientReactions);
    const all = withPostComments(state.selvar_comments_payload, asked, data);
    // The total is read from the merged list, and is 0 if that has no entry for the post.
    const {total = 0} = all[asked.post_id] ?? {};
    yield* put(
      together(
        settingAll({
          ...withReactions(state, 'comment', countsOf(listed), own),
          selvar_comments_count_by_post: {...state.selvar_comments_count_by_post, [asked.post_id]: total},
        }),
      ),
    );
    return selvar.selvarCommentsSuccessAction(all);
  },
  ({post_id}) => post_id,
);

const changeComment = worker(
  selvar.selvarCommentActionRequestAction,
  selvar.selvarCommentActionErrorAction,
  function* (asked) {
    const data = yield* ask(told(api.selvarCommentAction), asked);
    // The changes are built from the comment in the answer. A removal, or an answer without data,
    // changes nothing here.
    if (data && asked.action !== -1) {
      const {post_id} = asked;
      const state = yield* select(held);
      // A post without a count starts at 0. With 4 comments, a new one (action 1) makes 5, and an
      // edited one leaves 4.
      const {[post_id]: count = 0} = state.selvar_comments_count_by_post;
      yield* put(
        together(
          settingAll({
            ...withReactions(state, 'comment', countsOf([data])),
            selvar_comments_count_by_post: {
              ...state.selvar_comments_count_by_post,
              [post_id]: asked.action === 1 ? count + 1 : count,
            },
            selvar_comments_payload: withOwnComment(state.selvar_comments_payload, post_id, data),
          }),
        ),
      );
    }
    return selvar.selvarCommentActionSuccessAction();
  },
);

const changeBlacklist = ownChanges.blacklist.noting(told(api.selvarDoBlacklist));
const block = worker(
  selvar.selvarDoBlacklistRequestAction,
  selvar.selvarDoBlacklistErrorAction,
  function* (asked) {
    // `call` in place of `ask`, so that the callback comes after a refusal too. The check of `ok`
    // must then stand before the changes to the slices.
    const answer = yield* call(changeBlacklist, asked);
    afterwards(() => asked.callback?.());
    if (!answer.ok) return selvar.selvarDoBlacklistErrorAction();
    // If the request brings no record of the author, one with just the id stands in for it.
    const {author_id, author = {id: author_id}, action} = asked;
    const {user_blacklist, get_blacklist_payload} = yield* select(ofUser);
    yield* put(
      together([
        // The start brings the ids of all, but no records.
        userReducerSetParam({key: 'user_blacklist', value: withId(user_blacklist, author_id, action)}),
        getBlacklistSuccessAction(withRecord(get_blacklist_payload, author, action)),
      ]),
    );
    return selvar.selvarDoBlacklistSuccessAction();
  },
);

const ownPosts = worker(
  selvar.selvarUserPostsRequestAction,
  selvar.selvarUserPostsErrorAction,
  function* (asked) {
    // The answer can't be relied on to know of anything written after this time, so the time goes
    // along to the caching of the drafts.
    const askedAt = performance.now();
    const data = yield* ask(api.selvarUserPosts, asked);
    yield* call(utils.massCacheServerDrafts, recordsOf(data?.posts), askedAt);
    // Hands over the number of the next page while there are more; a missing page counts as 1, so
    // the first callback gets 2. It comes after the closing, so that the next request doesn't meet
    // this one still open.
    if (data?.more) afterwards(() => asked.callback?.((asked.page ?? 1) + 1));
    return selvar.selvarUserPostsSuccessAction();
  },
);

/**
 * Giving and taking back a reaction on one post reach the server in that order. Reactions to
 * different posts don't wait for each other.
 */
const sendPostReaction = ownChanges.postReactions.noting(
  oneByOne(told(api.selvarPostReaction), ({post_id}) => post_id),
);
const sendCommentReaction = ownChanges.postCommentReactions.noting(
  oneByOne(told(api.selvarCommentReaction), ({comment_id}) => comment_id),
);

/** A reaction that the user had given on another phone, too, counts once: the server knows better. */
function* recount(post_id: number) {
  const askedAt = moment();
  // `call` in place of `ask`: if this request fails, the count made on the phone simply stays.
  const {ok, data} = yield* call(api.selvarSinglePost, {post_id});
  // A later change asks for itself.
  const hasChanged = ownChanges.postReactions.since(askedAt).some(change => change.post_id === post_id);
  if (ok && data?.reactions && !hasChanged)
    yield* put(together(settingAll(withReactions(yield* select(held), 'post', {[post_id]: data.reactions}))));
}

const reactToPost = worker(
  selvar.selvarPostReactionRequestAction,
  selvar.selvarPostReactionErrorAction,
  function* (asked) {
    yield* ask(sendPostReaction, asked);
    // The state is selected after the answer, so two reactions that end close together both count.
    const changes = afterReaction(yield* select(held), 'post', {...asked, id: asked.post_id});
    yield* put(together(settingAll(changes)));
    // Spawned, not called: the success doesn't wait for the second request, and an error in it
    // can't turn the reaction into a failure.
    yield* spawn(recount, asked.post_id);
    return selvar.selvarPostReactionSuccessAction();
  },
);

/** The list of a user's comments doesn't say which reactions are one's own, so the server counts them there. */
function* recountInProfile(commentId: number) {
  // Finds the loaded page that holds the comment. If there is none, no count in a profile needs
  // correcting.
  const query = pageWith((yield* select(held)).selvar_user_comments_payload, commentId);
  if (!query) return;
  // The counter covers all comments, not just this one. If it stood at 3 and another reaction
  // makes it 4 before the answer comes, the answer is dropped.
  const before = commentReactions;
  const {ok, data} = yield* call(api.selvarUserComments, query);
  // Undefined after a failure, and also when the comment is no longer on that page.
  const counts = ok ? countsOf(recordsOf(data?.items))[commentId] : undefined;
  // A later change asks for itself.
  if (counts && before === commentReactions)
    yield* put(together(settingAll(withReactions(yield* select(held), 'comment', {[commentId]: counts}))));
}

let commentReactions = 0;
const reactToComment = worker(
  selvar.selvarCommentReactionRequestAction,
  selvar.selvarCommentReactionErrorAction,
  function* (asked) {
    yield* ask(sendCommentReaction, asked);
    // Raised before the recount is spawned; otherwise the recount would take its own reaction for
    // a later one and drop its answer.
    commentReactions += 1;
    const changes = afterReaction(yield* select(held), 'comment', {...asked, id: asked.comment_id});
    yield* put(together(settingAll(changes)));
    yield* spawn(recountInProfile, asked.comment_id);
    return selvar.selvarCommentReactionSuccessAction();
  },
);

const reportPost = worker(
  selvar.selvarReportPostRequestAction,
  selvar.selvarReportPostErrorAction,
  function* (asked) {
    yield* ask(told(api.selvarReportPost), asked);
    // A report changes no field of the slice, so this message is what shows the user that it was
    // sent.
    tell('offerNews.sendSuccess');
    return selvar.selvarReportPostSuccessAction();
  },
);

const reportComment = worker(
  selvar.selvarReportCommentRequestAction,
  selvar.selvarReportCommentErrorAction,
  function* (asked) {
    yield* ask(told(api.selvarReportComment), asked);
    tell('offerNews.sendSuccess');
    return selvar.selvarReportCommentSuccessAction();
  },
);

const userComments = worker(
  selvar.selvarUserCommentsRequestAction,
  selvar.selvarUserCommentsErrorAction,
  function* (asked) {
    const data = yield* ask(api.selvarUserComments, asked);
    const state = yield* select(held);
    yield* put(together(settingAll(withReactions(state, 'comment', countsOf(recordsOf(data.items))))));
    const all = state.selvar_user_comments_payload;
    // The page joins the list of this one user, and the lists under other `clientId`s are copied
    // as they are.
    const page = withUserComments(all[asked.clientId], {...data, items: soundComments(data.items)});
    return selvar.selvarUserCommentsSuccessAction({...all, [asked.clientId]: page});
  },
);

/**
 * `read` and `comments` also name their post, so a request for one post doesn't take the place of
 * one for another.
 */
export const latest = [
  read,
  plain(selvar, 'selvarPostViewed', api.selvarPostViewed),
  comments,
  ownPosts,
  userComments,
];

/**
 * Each request here is a change of its own. Keeping just the newest of a kind would lose, say, the
 * first of two quick reactions on different posts.
 */
export const every = [
  create,
  change,
  bookmark,
  changeComment,
  block,
  reactToPost,
  reactToComment,
  reportPost,
  reportComment,
];
