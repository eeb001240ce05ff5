import {withRecord} from '#/store/presence';
import {selvarBookmarksActionRequestAction, selvarBookmarksSuccessAction} from '#/store/slices/selvar';
import {store, type RootState} from '#/store/store';
import type {ApiPost} from '#/types/selvar';
import {utils} from '#/utils';

const idsOf = utils.oncePer((posts: ApiPost[]) => new Set(posts.map(({id}) => id)));

const none: ApiPost[] = [];

export const isPostBookmarked = ({selvar}: RootState, id: number) =>
  idsOf(selvar.selvar_bookmarks_payload.posts ?? none).has(id);

/** Bookmarks a post, or takes it off the bookmarks. They change once the server has agreed. */
export function togglePostBookmark(post: ApiPost) {
  const action = isPostBookmarked(store.getState(), post.id) ? -1 : 1;
  const callback = () => {
    const {selvar_bookmarks_payload: held} = store.getState().selvar;
    store.dispatch(selvarBookmarksSuccessAction({...held, posts: withRecord(held.posts, post, action)}));
  };
  store.dispatch(selvarBookmarksActionRequestAction({post_id: post.id, action, callback}));
}
