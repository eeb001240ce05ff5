import {put, select} from 'typed-redux-saga';
import * as api from '#/api/selvarLists';
import {keepingIds} from '#/model/idLists';
import * as selvar from '#/store/slices/selvar';
import type {RootState} from '#/store/store';
import type {SelvarPostPage} from '#/types/selvar';
import {recordsOf} from '../checks/recordOf';
import {moment, ownChanges} from '../ownChanges';
import {ask, worker} from '../worker';

const held = ({selvar}: RootState) => selvar.selvar_bookmarked_payload;

/** Only the pages of the bookmarks tell which posts are bookmarked, so the ones that nobody has opened are read, too. */
const bookmarked = worker(
  selvar.selvarBookmarkedRequestAction,
  selvar.selvarBookmarkedErrorAction,
  function* () {
    const askedAt = moment();
    const ids: number[] = [];
    for (let page = 1, hasMore = true; hasMore; page++) {
      const {posts, more} = yield* ask(api.selvarBookmarks, {page});
      const found = recordsOf(posts).flatMap(({id}) => (ids.includes(id) ? [] : id));
      ids.push(...found);
      // Pages that bring nothing new would go on without an end.
      hasMore = more && found.length > 0;
    }
    const changed = ownChanges.postBookmarks.since(askedAt).map(({post_id}) => post_id);
    return selvar.selvarBookmarkedSuccessAction(keepingIds(ids, yield* select(held), changed));
  },
);

/** A page of the bookmarks has come. When it isn't all of them, the others are looked for in the background. */
export function* noteBookmarked({posts = [], more = false}: Partial<SelvarPostPage>, page = 1) {
  const ids = posts.map(({id}) => id);
  const isAll = page === 1 && !more;
  const known = isAll ? ids : [...new Set([...(yield* select(held)), ...ids])];
  yield* put(selvar.selvarBookmarkedSuccessAction(known));
  if (page === 1 && more) yield* put(selvar.selvarBookmarkedRequestAction());
}

export const latest = [bookmarked];
