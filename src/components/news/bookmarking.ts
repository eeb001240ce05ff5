import {idsOf, isBookmarked} from '#/model/bookmarks';
import {sameId} from '#/model/ids';
import {
  newsBookmarksListSuccessAction,
  newsCachedBookmarksPopAction,
  newsCachedBookmarksSetAction,
} from '#/store/slices/app';
import {newsBookmarkRequestAction, newsGetSingleRequestAction} from '#/store/slices/news';
import {store} from '#/store/store';
import {utils} from '#/utils';

type Toggle = {id: number; withMessage: boolean; analyticsScreen?: string; analyticsLink?: string};

/** Bookmarks an article, or takes it off the bookmarks: at once on the device, and for a user on the server too. */
export async function toggleBookmark({id, withMessage, analyticsScreen, analyticsLink}: Toggle) {
  const isRemoved = isBookmarked(store.getState().app, id);
  // The list is read when it is changed, without a wait in between: so two quick bookmarks both stay.
  const others = idsOf(store.getState().app.bookmarks_list_payload).filter(other => !sameId(other, id));
  if (utils.loggedIn()) {
    store.dispatch(newsBookmarkRequestAction({article_id: id, action: isRemoved ? 0 : 1}));
  }
  store.dispatch(newsBookmarksListSuccessAction(isRemoved ? others : [...others, id]));
  // One that another phone has taken off left its record behind, which now goes to the top like any new one.
  const record = store.getState().app.cached_bookmarks.find(other => sameId(other.id, id));
  if (isRemoved) store.dispatch(newsCachedBookmarksPopAction(id));
  else if (record) store.dispatch(newsCachedBookmarksSetAction(record));
  if (isRemoved && withMessage) {
    utils.informUser({type: 'success', message: utils.translate('bookmarks.doneRemove')});
  }
  utils.eventReporter({
    analyticsEvent: 'BookmarkAction',
    data: {
      Language: utils.getLang(),
      Link: analyticsLink,
      Screen: analyticsScreen,
      Action: isRemoved ? 'Remove' : 'Add',
      Domain: utils.getHostnameFromRegex(analyticsLink),
    },
  });
  // A bookmark is read offline too, so its whole text must be on the device.
  if (!isRemoved && !(await utils.safeExec(() => utils.keepCachedNews(id)))) {
    store.dispatch(newsGetSingleRequestAction({article_id: id}));
  }
}
