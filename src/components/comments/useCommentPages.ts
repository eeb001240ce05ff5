import {useEffect, useEffectEvent} from 'react';
import {useAppSelector} from '#/store/hooks';
import {useOwnRequest} from '#/store/useOwnRequest';
import {commentKinds} from './commentKinds';
import {joinComments} from './commentThread';

export type CommentPagesOptions = {
  /** The article, or the post. */
  id: number;
  selvar: boolean;
  /** Pages begin with the oldest comments, and more follow at the end of the list. */
  invertedLoading: boolean;
};

/** What people wrote under an article or a post, as far as it was loaded. */
export function useCommentPages({id, selvar, invertedLoading}: CommentPagesOptions) {
  const kind = commentKinds[selvar ? 'post' : 'article'];
  const sort = invertedLoading ? 'asc' : 'desc';
  const paged = useAppSelector(state => kind.loaded(state, id, sort));
  const newest = useAppSelector(state => kind.loaded(state, id, 'desc'));
  const pages = useOwnRequest();
  const renewal = useOwnRequest();

  const reload = () => pages.send(kind.ask(id, 1, sort));
  const loadFirst = useEffectEvent(reload);
  useEffect(() => loadFirst(), []);

  const isLoading = pages.isRunning || pages.state === 'idle';
  const hasMore = Boolean(paged?.more);
  return {
    // The newest ones wait for the first page: it would push them down while they are read.
    ...joinComments(paged, paged || !isLoading ? newest : undefined),
    hasMore,
    hasPaged: (paged?.page ?? 1) > 1,
    isLoading,
    hasFailed: pages.state === 'refused' || pages.state === 'dropped',
    reload,
    loadMore: () => {
      if (hasMore && !pages.isRunning) pages.send(kind.ask(id, (paged?.page ?? 1) + 1, sort));
    },
    /** Asks for the newest comments, whichever way the pages go. */
    renew: (onEnd?: () => void) => renewal.send(kind.ask(id, 1, 'desc'), onEnd),
  };
}
