import {useEffect, useEffectEvent, useState} from 'react';
import {newsRefs} from '#/components/tabLists';
import {inTurn} from '#/platform/running/inTurn';
import {useAppSelector} from '#/store/hooks';
import type {NewsItem} from '#/types/news';
import {utils} from '#/utils';

const none: NewsItem[] = [];
/** The lists read their files one after another: the shown one must not wait for all of them. */
const reading = inTurn();

type Shown = {
  /** The tab that shows the list. */
  tab: number;
  /** The server's list is on its way. */
  isLoading: boolean;
};

/** The articles of a list that are saved on the device, while there is no connection. */
export function useSavedNews(list: number, {tab, isLoading}: Shown) {
  const connected = useAppSelector(({offline}) => offline.isConnected);
  const [saved, setSaved] = useState<NewsItem[] | null>(null);
  useEffect(() => {
    if (connected) return;
    let isOver = false;
    void reading(() => utils.getOfflineNewsByRubric(list)).then(articles => {
      if (!isOver) setSaved(articles);
    });
    return () => {
      isOver = true;
    };
  }, [connected, list]);
  // Who has scrolled down reads on when the line is back: they stay until the list is loaded anew at its top.
  const drop = useEffectEvent(() => newsRefs[tab]?.isScrolled?.() || setSaved(null));
  useEffect(() => {
    if (!connected || isLoading) return;
    const timer = setTimeout(() => drop(), 0);
    return () => clearTimeout(timer);
  }, [connected, isLoading]);
  return {saved: saved ?? none, isReading: !connected && !saved};
}
