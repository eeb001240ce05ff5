import {useEffect, useState} from 'react';
import {inTurn} from '#/platform/running/inTurn';
import {useAppSelector} from '#/store/hooks';
import type {NewsItem} from '#/types/news';
import {utils} from '#/utils';

const none: NewsItem[] = [];
/** The lists read their files one after another: the shown one must not wait for all of them. */
const reading = inTurn();

/** The articles of a list that are saved on the device, while there is no connection. */
export function useSavedNews(rubric: number) {
  const connected = useAppSelector(({offline}) => offline.isConnected);
  const [saved, setSaved] = useState<NewsItem[] | null>(null);
  useEffect(() => {
    if (connected) return;
    let isOver = false;
    void reading(() => utils.getOfflineNewsByRubric(rubric)).then(articles => {
      if (!isOver) setSaved(articles);
    });
    return () => {
      isOver = true;
      setSaved(null);
    };
  }, [connected, rubric]);
  return {saved: (!connected && saved) || none, isReading: !connected && !saved};
}
