/*
 * Fetches the bookmark list and sends single changes to it, for users and guests alike. Both ways
 * meet in ownChanges.bookmarks: bookmarksReceived asks it what was changed after the list was
 * requested and lays that over the answer. The flag bookmarks_of_user in the app slice tells whose
 * ids the device holds, and so whether they may be joined with the next list.
 */
import type {Action} from 'redux';
import {call, put, select} from 'typed-redux-saga';
import * as api from '#/api/news';
import * as app from '#/store/slices/app';
import * as news from '#/store/slices/news';
import type {HeldAction} from '#/store/slices/offline';
import type {RootState} from '#/store/store';
import type {BookmarkIds} from '#/types/news';
import {utils} from '#/utils';
import {oneByOne} from './accountTurn';
import {bookmarksAfter} from './bookmarkList';
import {moment, ownChanges} from './ownChanges';
import {ask, worker} from './worker';

const all = (state: RootState) => state;

type Request = ReturnType<typeof news.newsBookmarkRequestAction>;
const isRequest = (held: HeldAction): held is Request => held.type === news.newsBookmarkRequestAction.type;

/**
 * What a bookmark list of the server, asked for at that moment, changes. A guest's bookmarks stay on the device, so they
 * are joined with the list; those that a user left behind when signing out are not.
 */
export function bookmarksReceived(state: RootState, answer: BookmarkIds | undefined, askedAt: number) {
  const {bookmarks_list_payload, bookmarks_of_user} = state.app;
  const isUser = utils.loggedIn();
  const recent = ownChanges.bookmarks.since(askedAt);
  const waiting = state.offline.queue.filter(isRequest);
  // A guest who holds [3] and is sent [5] gets [3, 5]; if the held ids are those of a user, the
  // result is [5]. For a user, changes still in the offline queue are laid over the answer last,
  // so they decide when an article occurs twice.
  const ids = bookmarksAfter(answer, {
    own: isUser || bookmarks_of_user ? undefined : bookmarks_list_payload,
    changes: isUser ? [...recent, ...waiting.map(({bookmark_data}) => bookmark_data)] : [],
  });
  return [
    app.appReducerSetParam({key: 'bookmarks_of_user', value: isUser}),
    app.newsBookmarksListSuccessAction(ids),
  ] as const satisfies Action[];
}

export const list = worker(
  app.newsBookmarksListRequestAction,
  app.newsBookmarksListErrorAction,
  function* () {
    // Taken before the call, so that a bookmark changed while the request runs counts as newer
    // than the answer.
    const askedAt = moment();
    const userId = utils.getUserId();
    const answer = yield* call(api.bookmarkListGet);
    // Signing in or out during the request makes the answer somebody else's, and it is refused. A
    // null body passes, as its type is 'object', and counts as an empty list.
    const isUsable = answer.ok && typeof answer.data === 'object' && utils.getUserId() === userId;
    if (!isUsable) return app.newsBookmarksListErrorAction();
    // The state is read after the answer has come, so changes made in the meantime are in it.
    const [owner, success] = bookmarksReceived(yield* select(all), answer.data, askedAt);
    yield* put(owner);
    return success;
  },
);

const bookmarkNews = ownChanges.bookmarks.noting(oneByOne(api.bookmarkNews, ({article_id}) => article_id));

/**
 * The owner is set before the request, so the held ids count as the user's even if sending fails.
 */
export const change = worker(news.newsBookmarkRequestAction, news.newsBookmarkErrorAction, function* (asked) {
  if (utils.loggedIn()) yield* put(app.appReducerSetParam({key: 'bookmarks_of_user', value: true}));
  yield* ask(bookmarkNews, asked);
  return news.newsBookmarkSuccessAction();
});
