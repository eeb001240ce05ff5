import {useEffect, useEffectEvent, useState} from 'react';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {useConnectionBack} from '#/store/hooks/useConnectionBack';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {newsSeenSetAction} from '#/store/slices/app';
import {newsGetSingleRequestAction} from '#/store/slices/news';
import type {RouteParams} from '#/types/navigation';
import {utils} from '#/utils';
import {mustAsk, prepareArticle, type ReadArticle} from './article';

/** The article of a route: from its file, which the server's answer is written to when there is none. */
export function useArticle(opened: RouteParams['ReadNewsScreen']) {
  const {article_id} = opened;
  const dispatch = useAppDispatch();
  const {send} = useOwnRequest();
  const isAnyLoading = useAppSelector(({news}) => news.get_single_fetching);
  const [article, setArticle] = useState<ReadArticle | null>(null);
  const [isMissing, setMissing] = useState(false);

  const read = () =>
    utils.getCachedNews({article_id}).then(file => {
      if (file) {
        setArticle(prepareArticle(file, opened));
        setMissing(false);
        dispatch(newsSeenSetAction(article_id));
      }
      return Boolean(file);
    });
  const start = () =>
    read().then(hasFile => {
      if (!mustAsk(hasFile, opened)) return;
      // A fresh copy of what is being read waits for the next visit: the text must not change under the reader's eyes.
      send(newsGetSingleRequestAction({article_id}), () => {
        if (!hasFile) void read().then(isThere => setMissing(!isThere));
      });
    });
  const begin = useEffectEvent(start);
  useEffect(() => void begin(), []);
  useConnectionBack(() => {
    if (isMissing) void start();
  });

  // It may still arrive for somebody else, such as a bookmark.
  const readAgain = useEffectEvent(read);
  useEffect(() => {
    if (isMissing && !isAnyLoading) void readAgain();
  }, [isMissing, isAnyLoading]);

  return {article, isMissing};
}
