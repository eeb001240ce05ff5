/*
 * Carries out the requests about single posts and their authors, from reading and drafting to
 * bookmarks, reactions, reports and blocking. A worker takes the request action, calls the server,
 * brings the store or the local copies in line where needed, and returns the closing action, which
 * rootWorker puts. The store is read after the answer, since other requests may have changed it in
 * the meantime. A throw ends the worker early, and rootWorker closes the request as failed. The
 * two lists at the end decide whether a newer request may take the place of a running one.
 */
import {call, put, select} from 'typed-redux-saga';
import * as api from '#/api/selvarPosts';
import {withId, withRecord} from '#/model/idLists';
import {together} from '#/store/core/together';
import * as selvar from '#/store/slices/selvar';
import {getBlacklistSuccessAction, userReducerSetParam} from '#/store/slices/user';
import type {RootState} from '#/store/store';
import type {ApiResponse} from '#/types/api';
import type {OwnPost, SelvarRequests} from '#/types/selvar';
import {utils} from '#/utils';
import {recordOf, recordsOf} from '../checks/recordOf';
import {soundPost} from '../checks/soundPosts';
import {countsOf} from '../comments/commentLists';
import {oneByOne} from '../oneByOne';
import {ownChanges} from '../ownChanges';
import {tellFailure, tellSuccess, tellingFailure} from '../tellUser';
import {afterwards, ask, plain, refusal, worker} from '../worker';
import {findOwnPost, findOwnPostById, notePage} from './findOwnPost';
import {afterReaction, withReactions} from './postMarks';
import {withoutPost} from './postPages';

const held = (state: RootState) => state.selvar;
const ofUser = ({user}: RootState) => user;

// The callbacks belong to screens, which may ask for more in them: they come when the request is closed.

const read = worker(
  selvar.selvarSinglePostRequestAction,
  selvar.selvarSinglePostErrorAction,
  function* (asked) {
    const post = soundPost(yield* ask(api.selvarSinglePost, asked));
    yield* call(utils.getSetFullSelvarPost, {set: true, data: post});
    const state = yield* select(held);
    // A post that a link opens stands in no list that would have brought its counts.
    if (!state.selvar_reactions_by_post[post.id])
      yield* put(together(selvar.selvarFieldActions(withReactions(state, 'post', countsOf([post])))));
    return selvar.selvarSinglePostSuccessAction({});
  },
  ({post_id}) => post_id,
);

/** What the app saves by itself fails in silence: it is sent again. */
const toldIfAwaited =
  <Asked extends {isAwaited?: boolean}, Data>(request: (asked: Asked) => Promise<ApiResponse<Data>>) =>
  (asked: Asked) =>
    (asked.isAwaited ? tellingFailure(request) : request)(asked);

const ownPost = worker(selvar.selvarOwnPostRequestAction, selvar.selvarOwnPostErrorAction, function* (asked) {
  // Null tells the screen that the search itself broke off; an object without a post means that it
  // ran through and found none.
  let answer: {post?: OwnPost} | null = null;
  try {
    answer = {post: yield* findOwnPostById(asked.post_id, asked.isAwaited)};
    return selvar.selvarOwnPostSuccessAction();
  } finally {
    afterwards(() => asked.callback(answer));
  }
});

/**
 * The draft that an earlier try has made though its answer was lost: it has no text yet, and this device holds at most the
 * copy that a synchronisation has brought.
 */
function* findMade({asked: title, isAwaited}: SelvarRequests['DRAFT_CREATE']) {
  // Without a title there is nothing to know the lost draft by, so a new one is made.
  if (!title) return undefined;
  const drafts = yield* call(utils.getSelvarLocalDrafts);
  // A server draft belongs to a local one unless that copy has `unsent` set to exactly false. For
  // server id 12, a local {serverId: 12, unsent: false} leaves it free, while true or a missing
  // `unsent` takes it.
  const isTaken = (id: number) => drafts.some(({serverId, unsent}) => serverId === id && unsent !== false);
  return yield* findOwnPost(
    ({id, active, text}) =>
      !active &&
      text?.title === title &&
      !text.announcement &&
      !utils.object2array(text.blocks).length &&
      !isTaken(id),
    isAwaited,
  );
}

const create = worker(
  selvar.selvarDraftCreateRequestAction,
  selvar.selvarDraftCreateErrorAction,
  function* (asked) {
    let id: number | undefined;
    try {
      const lost = yield* findMade(asked);
      // The create request goes out just when no earlier draft is found; otherwise a repeated try
      // would leave two drafts with one title.
      const made = lost ?? recordOf(yield* ask(toldIfAwaited(api.selvarDraftCreate), asked));
      id = made.id;
      // An answer without an id, or with 0, is no draft: it is closed as an error, and the user
      // hears of it if he is waiting.
      if (id) return selvar.selvarDraftCreateSuccessAction({id});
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
      // `call` hands back a refused answer too, so its status can be kept before the throw. A
      // refusal with 409 reaches the callback as (false, 409), a throw inside the call as (false,
      // undefined).
      const answer = yield* call(changePost, asked);
      status = answer.status;
      if (!answer.ok) throw refusal;
      // Set before the local clean-up: the server has the change by now, and a fault further on
      // must not reach the callback as a failed change.
      isDone = true;
      yield* call(utils.dropFullSelvarPost, asked.post_id);
      if (asked.action === -1) {
        yield* put(together(selvar.selvarFieldActions(withoutPost(yield* select(held), asked.post_id))));
        tellSuccess('selvar.editor.postDeleted');
      }
      return selvar.selvarPostActionSuccessAction(answer.data);
    } finally {
      afterwards(() => asked.callback?.(isDone, status));
    }
  },
);

const bookmarkPost = ownChanges.postBookmarks.noting(
  oneByOne(api.selvarBookmarksAction, ({post_id}) => post_id),
);

const bookmark = worker(
  selvar.selvarBookmarksActionRequestAction,
  selvar.selvarBookmarksActionErrorAction,
  function* (asked) {
    yield* ask(bookmarkPost, asked);
    afterwards(() => asked.callback?.());
    return selvar.selvarBookmarksActionSuccessAction(undefined);
  },
);

const changeBlacklist = ownChanges.blacklist.noting(tellingFailure(api.selvarDoBlacklist));
const block = worker(
  selvar.selvarDoBlacklistRequestAction,
  selvar.selvarDoBlacklistErrorAction,
  function* (asked) {
    const answer = yield* call(changeBlacklist, asked);
    // Queued before the answer is checked, so the callback comes after a refusal as well; the
    // lists below change on success alone.
    afterwards(() => asked.callback?.());
    if (!answer.ok) return selvar.selvarDoBlacklistErrorAction();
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
    // Read before the request leaves, because what the server answers may be as old as this
    // moment; the draft cache gets both. `performance.now` doesn't jump when the device's clock is
    // set.
    const askedAt = performance.now();
    const data = yield* ask(api.selvarUserPosts, asked);
    const posts = recordsOf(data?.posts);
    notePage(posts, asked.page);
    yield* call(utils.massCacheServerDrafts, posts, askedAt);
    // A missing page counts as the first, so the callback gets 2; after page 3 it gets 4. Without
    // more pages it isn't called.
    if (data?.more) afterwards(() => asked.callback?.((asked.page ?? 1) + 1));
    return selvar.selvarUserPostsSuccessAction();
  },
);

const sendPostReaction = ownChanges.postReactions.noting(
  oneByOne(api.selvarPostReaction, ({post_id}) => post_id),
);

const reactToPost = worker(
  selvar.selvarPostReactionRequestAction,
  selvar.selvarPostReactionErrorAction,
  function* (asked) {
    yield* ask(sendPostReaction, asked);
    const changes = afterReaction(yield* select(held), 'post', {...asked, id: asked.post_id});
    yield* put(together(selvar.selvarFieldActions(changes)));
    return selvar.selvarPostReactionSuccessAction();
  },
);

const reportPost = worker(
  selvar.selvarReportPostRequestAction,
  selvar.selvarReportPostErrorAction,
  function* (asked) {
    yield* ask(tellingFailure(api.selvarReportPost), asked);
    tellSuccess('offerNews.sendSuccess');
    return selvar.selvarReportPostSuccessAction();
  },
);

export const latest = [read, plain(selvar, 'selvarPostViewed', api.selvarPostViewed), ownPosts, reportPost];

/**
 * Cancelling one of these could skip the store update or clean-up after the server has already
 * made the change, so a newer request doesn't stop them.
 */
export const every = [ownPost, create, change, bookmark, block, reactToPost];
