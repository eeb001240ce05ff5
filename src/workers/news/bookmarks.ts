import {call, put, select} from 'typed-redux-saga';
import * as api from '#/api/news';
import {bookmarksAfter, idsOf, type BookmarkChange} from '#/model/bookmarks';
import type {HeldAction} from '#/store/core/queued';
import * as app from '#/store/slices/app';
import * as news from '#/store/slices/news';
import {store, type RootState} from '#/store/store';
import type {BookmarkIds} from '#/types/news';
import {utils} from '#/utils';
import {oneByOne} from '../oneByOne';
import {moment, ownChanges} from '../ownChanges';
import {afterwards, worker} from '../worker';

const all = (state: RootState) => state;

type Request = HeldAction & ReturnType<typeof news.newsBookmarkRequestAction>;
const isRequest = (held: HeldAction): held is Request => held.type === news.newsBookmarkRequestAction.type;

/** Takes in a bookmark list of the server, asked for at that moment. A guest's stay on the device, so they are joined. */
export function bookmarksReceived(state: RootState, answer: BookmarkIds, askedAt: number) {
  const isUser = utils.loggedIn();
  const recent = ownChanges.bookmarks.since(askedAt);
  const waiting = state.offline.queue.filter(isRequest);
  return app.newsBookmarksListSuccessAction(
    bookmarksAfter(answer, {
      own: isUser ? undefined : state.app.bookmarks_list_payload,
      changes: isUser ? [...recent, ...waiting.map(({bookmark_data}) => bookmark_data)] : [],
    }),
  );
}

/**
 * Brings into the account what the user had bookmarked before he signed in. Called whenever the account's own bookmarks
 * have come, with the start or by themselves: before, what the device holds would pass for theirs.
 */
export function sendGuestBookmarks() {
  const {unsent_bookmarks, bookmarks_list_payload} = store.getState().app;
  if (!unsent_bookmarks || !utils.loggedIn()) return;
  const held = idsOf(bookmarks_list_payload);
  const missing = unsent_bookmarks.map(Number).filter(id => !held.includes(id));
  missing.forEach(article_id =>
    store.dispatch(news.newsBookmarkRequestAction({article_id, action: 1, isQuiet: true})),
  );
  store.dispatch(
    app.appReducerMassImport({unsent_bookmarks: null, bookmarks_list_payload: [...held, ...missing]}),
  );
}

const list = worker(app.newsBookmarksListRequestAction, app.newsBookmarksListErrorAction, function* () {
  const askedAt = moment();
  const userId = utils.getUserId();
  const {ok, data} = yield* call(api.bookmarkListGet);
  if (!ok || !data || typeof data !== 'object' || utils.getUserId() !== userId)
    return app.newsBookmarksListErrorAction();
  afterwards(sendGuestBookmarks);
  return bookmarksReceived(yield* select(all), data, askedAt);
});

const bookmarkNews = ownChanges.bookmarks.noting(oneByOne(api.bookmarkNews, ({article_id}) => article_id));

/** The server won't have it: everybody sees that again, unless the user has changed his mind meanwhile. */
function* takeBack({article_id, action}: BookmarkChange) {
  const {bookmarks_list_payload} = yield* select(({app}: RootState) => app);
  const isAdded = action === 1;
  const changes = [{article_id, action: isAdded ? 0 : 1}];
  yield* put(app.newsBookmarksListSuccessAction(bookmarksAfter(bookmarks_list_payload, {changes})));
  if (isAdded) yield* put(app.newsCachedBookmarksPopAction(article_id));
}

function* queuedFor(article_id: number) {
  const {queue} = yield* select(({offline}: RootState) => offline);
  return queue.filter(isRequest).filter(held => held.bookmark_data.article_id === article_id);
}

const placeOf = (asked: BookmarkChange, held: Request[]) =>
  held.findIndex(({bookmark_data}) => bookmark_data === asked);

// A change that nobody has answered stays in the queue.
const change = worker(news.newsBookmarkRequestAction, news.newsBookmarkErrorAction, function* (asked) {
  const held = yield* queuedFor(asked.article_id);
  const onTheirWay = ownChanges.bookmarks.since(moment());
  // When a connection comes back, an old one must not be sent after a newer one that has left already.
  const newer = held.slice(placeOf(asked, held) + 1);
  if (newer.some(({bookmark_data}) => onTheirWay.includes(bookmark_data)))
    return news.newsBookmarkErrorAction();

  const answer = yield* call(bookmarkNews, asked);
  const ofArticle = yield* queuedFor(asked.article_id);
  const place = placeOf(asked, ofArticle);
  // One that finds the session ended wasn't refused either: it waits for its user. The next time it would sign him out again.
  const isRefused =
    answer.problem === 'CLIENT_ERROR' &&
    (answer.data?.code !== 'error.unauthorized' || ofArticle[place]?.meta.wasSetAside);
  if (!answer.ok && !isRefused) return news.newsBookmarkErrorAction();
  // With this one the earlier ones have become meaningless.
  yield* put({type: 'QUEUE_LEFT', payload: ofArticle.slice(0, place + 1)});
  if (answer.ok) return news.newsBookmarkSuccessAction();
  if (place === ofArticle.length - 1) yield* takeBack(asked);
  return news.newsBookmarkErrorAction();
});

export const latest = [list];

export const every = [change];
