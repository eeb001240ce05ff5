import {useEffect, useState} from 'react';
import {inTurn} from '#/platform/running/inTurn';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import type {NewsItem} from '#/types/news';
import {utils} from '#/utils';

const none: NewsItem[] = [];
/** The lists read their files one after another: the shown one must not wait for all of them. */
const reading = inTurn();

/** The articles of a list that are saved on the device, while there is no connection. */
export function useSavedNews(list: number) {
  const isCut = useAppSelector(({offline}) => !offline.isConnected);
  const [saved, setSaved] = useState<NewsItem[] | null>(null);
  useEffect(() => {
    if (!isCut) return;
    let isOver = false;
    void reading(() => utils.getOfflineNewsByRubric(list)).then(articles => {
      if (!isOver) setSaved(articles);
    });
    return () => {
      isOver = true;
    };
  }, [isCut, list]);
  return {saved: (isCut && saved) || none, isReading: isCut && !saved};
}
