import {useEffect, useEffectEvent, useRef} from 'react';
import {useAppSelector} from '#/store/hooks';
import {useOwnRequest} from '#/store/useOwnRequest';
import {usePagedList} from '#/store/usePagedList';
import {commentKinds} from './commentKinds';
import {firstPage, joinComments} from './commentThread';

export type CommentPagesOptions = {
  /** The article, or the post. */
  id: number;
  selvar: boolean;
  /** Pages begin with the oldest comments, and more follow at the end of the list. */
  invertedLoading: boolean;
  /** False until they are wanted. */
  begins?: boolean;
};

/** What people wrote under an article or a post, as far as it was loaded. */
export function useCommentPages({id, selvar, invertedLoading, begins = true}: CommentPagesOptions) {
  const kind = commentKinds[selvar ? 'post' : 'article'];
  // The pages of a post begin with the newest in any case.
  const sort = invertedLoading && !selvar ? 'asc' : 'desc';
  const pages = usePagedList({
    held: state => kind.loaded(state, id, sort),
    ask: page => kind.ask(id, page, sort),
    begins,
  });
  const heldNewest = useAppSelector(state => kind.loaded(state, id, 'desc'));
  const renewal = useOwnRequest();

  // The first page takes away all that an earlier visit has loaded, so nobody may be reading there when it comes.
  const paged = pages.hasBegun ? pages.list : firstPage(pages.list, sort);
  const newest = pages.hasBegun ? heldNewest : firstPage(heldNewest, 'desc');

  const isLoading = pages.loading !== null || !begins;
  const hasPaged = (paged?.page ?? 1) > 1;
  const renew = (onEnd?: () => void) => renewal.send(kind.ask(id, 1, 'desc'), onEnd);

  const reload = () => {
    pages.reload();
    if (sort === 'asc') renew();
  };

  // What a guest has loaded doesn't tell which reactions are the user's own.
  const userId = useAppSelector(({user}) => user.auth_payload.id);
  const askedAs = useRef(userId);
  const learnOwnReactions = useEffectEvent(() => {
    if (userId && userId !== askedAs.current) reload();
    askedAs.current = userId;
  });
  useEffect(() => learnOwnReactions(), [userId]);

  return {
    // The newest ones wait for the first page: it would push them down while they are read.
    ...joinComments(paged, paged || !isLoading ? newest : undefined),
    hasMore: pages.hasMore,
    hasPaged,
    isLoading,
    hasFailed: pages.hasFailed,
    reload,
    loadMore: pages.loadMore,
    /** Asks for the newest comments, whichever way the pages go. */
    renew,
  };
}
