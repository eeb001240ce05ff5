import type {TextKey} from '#/translations';
import type {ApiPost} from '#/types/selvar';

/** Whose posts a list shows, where that changes what an empty one says. */
export type PostListType = 'user_posts' | 'personal' | 'bookmarks' | 'no_auth';

/** The posts without those of blocked authors. */
export function shownPosts(posts: ApiPost[], blacklist: number[] = []) {
  const blocked = new Set(blacklist.map(String));
  return blocked.size ? posts.filter(({author}) => !blocked.has(String(author.id))) : posts;
}

const emptyTexts: Record<PostListType, TextKey> = {
  user_posts: 'selvar.userPosts.empty',
  personal: 'selvar.myEmpty',
  bookmarks: 'selvar.noBookmarks',
  no_auth: 'selvar.postsAuth',
};

/** What an empty list says. What depends on others is announced while the posts platform is switched off. */
export function emptyText(type: PostListType | undefined, isPlatformOn: boolean): TextKey {
  if (!isPlatformOn && (!type || type === 'user_posts')) return 'common.comingSoon';
  return type ? emptyTexts[type] : 'selvar.posts.empty';
}

type EmptyList = {
  /** It isn't the page beside the shown one. */
  isInSight: boolean;
  isLoading: boolean;
  hasFailed: boolean;
};

/** What stands in the place of a list without cards. */
export function emptyState({isInSight, isLoading, hasFailed}: EmptyList) {
  if (isLoading) return 'skeleton';
  if (!hasFailed) return 'text';
  // This view also opens a dialog, which nobody wants for a list that isn't in sight.
  return isInSight ? 'error' : 'blank';
}
