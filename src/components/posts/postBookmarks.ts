/*
 * Tells whether a post is bookmarked and toggles that. The ids answer the question, while the list
 * of bookmarks holds the posts themselves, so both must change together.
 */
import {withId, withRecord} from '#/model/idLists';
import {together} from '#/store/core/together';
import {
  selvarBookmarkedSuccessAction,
  selvarBookmarksActionRequestAction,
  selvarBookmarksSuccessAction,
} from '#/store/slices/selvar';
import {store, type RootState} from '#/store/store';
import type {ApiPost} from '#/types/selvar';
import {utils} from '#/utils';

const asSet = utils.oncePer((ids: number[]) => new Set(ids));

export const isPostBookmarked = ({selvar}: RootState, id: number) =>
  asSet(selvar.selvar_bookmarked_payload).has(id);

/** Bookmarks a post, or takes it off the bookmarks. They change once the server has agreed. */
export function togglePostBookmark(post: ApiPost) {
  // Settled before the request, so the callback applies what was asked of the server: 1 adds, -1
  // removes.
  const action = isPostBookmarked(store.getState(), post.id) ? -1 : 1;
  const callback = () => {
    // Read anew, since the lists may have changed while the request was under way.
    const {selvar_bookmarks_payload: held, selvar_bookmarked_payload: ids} = store.getState().selvar;
    store.dispatch(
      together([
        selvarBookmarksSuccessAction({...held, posts: withRecord(held.posts, post, action)}),
        selvarBookmarkedSuccessAction(withId(ids, post.id, action)),
      ]),
    );
  };
  store.dispatch(selvarBookmarksActionRequestAction({post_id: post.id, action, callback}));
}
