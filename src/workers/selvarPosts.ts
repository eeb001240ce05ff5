import {call, put, select} from 'typed-redux-saga';
import * as api from '#/api/selvarPosts';
import {sameId} from '#/model/ids';
import * as selvar from '#/store/slices/selvar';
import {getBlacklistSuccessAction, userReducerSetParam} from '#/store/slices/user';
import type {RootState} from '#/store/store';
import {together} from '#/store/together';
import {utils} from '#/utils';
import {oneByOne} from './accountTurn';
import {countsOf, withUserComments} from './commentLists';
import {ownChanges} from './ownChanges';
import {recordsOf} from './recordOf';
import {ask, plain, worker} from './worker';

const held = (state: RootState) => state.selvar;
const ofUser = ({user}: RootState) => user;

const tell = (key: 'selvar.editor.postDeleted' | 'offerNews.sendSuccess') =>
  utils.informUser({type: 'success', message: utils.translate(key)});

// The callbacks belong to screens, so they run when the worker has nothing left to do but to close its request.

const read = worker(
  selvar.selvarSinglePostRequestAction,
  selvar.selvarSinglePostErrorAction,
  function* (asked) {
    const answer = yield* ask(api.selvarSinglePost, asked);
    yield* call(utils.getSetFullSelvarPost, {set: true, data: answer});
    return selvar.selvarSinglePostSuccessAction({});
  },
);

const change = worker(
  selvar.selvarPostActionRequestAction,
  selvar.selvarPostActionErrorAction,
  function* (asked) {
    const answer = yield* call(api.selvarPostAction, asked);
    if (answer.ok && asked.action === -1) tell('selvar.editor.postDeleted');
    asked.callback?.(answer.ok);
    return answer.ok
      ? selvar.selvarPostActionSuccessAction(answer.data)
      : selvar.selvarPostActionErrorAction();
  },
);

const bookmarkPost = oneByOne(api.selvarBookmarksAction, ({post_id}) => post_id);

const bookmark = worker(
  selvar.selvarBookmarksActionRequestAction,
  selvar.selvarBookmarksActionErrorAction,
  function* (asked) {
    yield* ask(bookmarkPost, asked);
    asked.callback?.();
    return selvar.selvarBookmarksActionSuccessAction(undefined);
  },
);

const comments = worker(
  selvar.selvarCommentsRequestAction,
  selvar.selvarCommentsErrorAction,
  function* (requestParams) {
    const data = yield* ask(api.selvarComments, requestParams);
    const {selvar_comments_payload: current} = yield* select(held);
    return selvar.selvarCommentsSuccessAction(
      utils.updateCommentCache({current, incoming: data, requestParams}),
    );
  },
);

const changeComment = worker(
  selvar.selvarCommentActionRequestAction,
  selvar.selvarCommentActionErrorAction,
  function* (asked) {
    const data = yield* ask(api.selvarCommentAction, asked);
    if (asked.action !== -1) {
      const {selvar_comments_payload: current} = yield* select(held);
      const {post_id} = asked;
      const incoming = {comments: [data]};
      yield* put(
        selvar.selvarCommentsSuccessAction(
          utils.updateCommentCache({current, incoming, requestParams: {post_id}}),
        ),
      );
    }
    return selvar.selvarCommentActionSuccessAction();
  },
);

const changeBlacklist = ownChanges.blacklist.noting(api.selvarDoBlacklist);
const block = worker(
  selvar.selvarDoBlacklistRequestAction,
  selvar.selvarDoBlacklistErrorAction,
  function* (asked) {
    const answer = yield* call(changeBlacklist, asked);
    if (!answer.ok) {
      asked.callback?.();
      return selvar.selvarDoBlacklistErrorAction();
    }
    const {author_id, author = {id: author_id}, action} = asked;
    const isUnblocked = action === -1;
    const {user_blacklist, get_blacklist_payload} = yield* select(ofUser);
    const otherIds = user_blacklist.filter(id => !sameId(id, author_id));
    const others = get_blacklist_payload.filter(({id}) => !sameId(id, author_id));
    yield* put(
      together([
        // The start brings the ids of all, but no records.
        userReducerSetParam({
          key: 'user_blacklist',
          value: isUnblocked ? otherIds : [author_id, ...otherIds],
        }),
        getBlacklistSuccessAction(isUnblocked ? others : [author, ...others]),
      ]),
    );
    asked.callback?.();
    return selvar.selvarDoBlacklistSuccessAction();
  },
);

const ownPosts = worker(
  selvar.selvarUserPostsRequestAction,
  selvar.selvarUserPostsErrorAction,
  function* (asked) {
    const data = yield* ask(api.selvarUserPosts, asked);
    yield* call(utils.massCacheServerDrafts, recordsOf(data?.posts));
    if (data?.more) asked.callback?.((asked.page ?? 1) + 1);
    return selvar.selvarUserPostsSuccessAction();
  },
);

const sendPostReaction = oneByOne(api.selvarPostReaction, ({post_id}) => post_id);
const sendCommentReaction = oneByOne(api.selvarCommentReaction, ({comment_id}) => comment_id);

const reactToPost = worker(
  selvar.selvarPostReactionRequestAction,
  selvar.selvarPostReactionErrorAction,
  function* (asked) {
    yield* ask(sendPostReaction, asked);
    const {post_id: id, code, action} = asked;
    const remove = action === -1;
    utils.updatePostReactionsCache({
      postReactions: utils.updateSelvarReactions({id, code, remove}),
      clientReactions: {[id]: remove ? null : code},
    });
    return selvar.selvarPostReactionSuccessAction();
  },
);

const reactToComment = worker(
  selvar.selvarCommentReactionRequestAction,
  selvar.selvarCommentReactionErrorAction,
  function* (asked) {
    yield* ask(sendCommentReaction, asked);
    const {comment_id: id, code, action} = asked;
    const remove = action === -1;
    utils.updateCommentReactionsCache({
      commentReactions: utils.updateSelvarReactions({id, code, remove, comment: true}),
      clientReactions: {[id]: remove ? null : code},
    });
    return selvar.selvarCommentReactionSuccessAction();
  },
);

const reportPost = worker(
  selvar.selvarReportPostRequestAction,
  selvar.selvarReportPostErrorAction,
  function* (asked) {
    yield* ask(api.selvarReportPost, asked);
    tell('offerNews.sendSuccess');
    return selvar.selvarReportPostSuccessAction();
  },
);

const reportComment = worker(
  selvar.selvarReportCommentRequestAction,
  selvar.selvarReportCommentErrorAction,
  function* (asked) {
    yield* ask(api.selvarReportComment, asked);
    tell('offerNews.sendSuccess');
    return selvar.selvarReportCommentSuccessAction();
  },
);

const userComments = worker(
  selvar.selvarUserCommentsRequestAction,
  selvar.selvarUserCommentsErrorAction,
  function* (asked) {
    const data = yield* ask(api.selvarUserComments, asked);
    utils.updateCommentReactionsCache({commentReactions: countsOf(data.items)});
    const {selvar_user_comments_payload: all} = yield* select(held);
    const page = withUserComments(all[asked.clientId], data);
    return selvar.selvarUserCommentsSuccessAction({...all, [asked.clientId]: page});
  },
);

export const latest = [
  plain(selvar, 'selvarDraftCreate', api.selvarDraftCreate),
  read,
  plain(selvar, 'selvarPostViewed', api.selvarPostViewed),
  comments,
  ownPosts,
  userComments,
];

export const every = [
  change,
  bookmark,
  changeComment,
  block,
  reactToPost,
  reactToComment,
  reportPost,
  reportComment,
];
