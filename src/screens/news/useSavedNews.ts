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
  /** The server's list has come, and none is on its way. */
  hasCome: boolean;
  /** Nothing of it can be had: there are lines that only seem to be there. */
  hasFailed: boolean;
};

/** The articles of a list that are saved on the device, while the server can't be reached. */
export function useSavedNews(list: number, {tab, hasCome, hasFailed}: Shown) {
  const isCut = useAppSelector(({offline}) => !offline.isConnected) || hasFailed;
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
  // Who has scrolled down reads on when the line is back: they stay until the list is loaded anew at its top.
  const drop = useEffectEvent(() => newsRefs[tab]?.isScrolled?.() || setSaved(null));
  useEffect(() => {
    if (isCut || !hasCome) return;
    const timer = setTimeout(() => drop(), 0);
    return () => clearTimeout(timer);
  }, [isCut, hasCome]);
  return {saved: saved ?? none, isReading: isCut && !saved};
}
