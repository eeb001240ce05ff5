import {useEffect, useEffectEvent, useRef} from 'react';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {usePagedList} from '#/store/hooks/usePagedList';
import {commentKinds} from './commentKinds';
import {joinComments} from './commentThread';

type CommentPagesOptions = {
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
  const newest = useAppSelector(state => kind.loaded(state, id, 'desc'));
  const isBusy = useAppSelector(kind.isBusy);
  const renewal = useOwnRequest();
  const renew = (onEnd?: () => void) => renewal.send(kind.ask(id, 1, 'desc'), onEnd);

  // What a guest has loaded doesn't tell which reactions are the user's own.
  const userId = useAppSelector(({user}) => user.auth_payload.id);
  const askedAs = useRef(userId);
  const learnOwnReactions = useEffectEvent(() => {
    if (begins && userId && userId !== askedAs.current) {
      pages.reload();
      if (sort === 'asc') renew();
    }
    askedAs.current = userId;
  });
  useEffect(() => learnOwnReactions(), [userId]);

  return {
    ...joinComments(pages.list, newest),
    hasMore: pages.hasMore,
    hasPaged: (pages.list?.page ?? 1) > 1,
    canLoadMore: pages.hasMore && !isBusy,
    isLoading: pages.loading !== null || !begins,
    /** After a failure. */
    isReloading: pages.loading === 'pull',
    hasFailed: pages.hasFailed,
    reload: pages.refresh,
    loadMore: pages.loadMore,
    /** Asks for the newest comments, whichever way the pages go. */
    renew,
  };
}
