/*
 * Times the active news tab while the news screen is open, and sends a view event whenever the tab
 * changes, the screen is left or the component unmounts.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import type {NewsTab} from '#/types/news';
import {utils} from '#/utils';

/** Reports how long each news tab was looked at. */
export function useViewTimes(tabs: NewsTab[], active: number) {
  const isOpen = useAppSelector(({nav}) => nav.current === 'News');
  const [timer] = useState(() => new utils.TimeTracker());

  const report = useEffectEvent((left: number) => {
    const tab = tabs.find(({key}) => key === left);
    if (!tab) return;
    utils.eventReporter({
      analyticsEvent: 'ScreenView',
      data: {
        Name: 'News',
        Layout: 'List',
        Language: utils.getLang(),
        Category: tab.nameEn,
        ShowSummary: utils.isNewsPreviewEnabled(),
        ViewInterval: timer.time(),
      },
    });
  });
  useEffect(() => {
    if (!isOpen) return;
    timer.start();
    // The cleanup holds the key of the tab being left, while report itself looks it up in the
    // latest tabs; a key no longer there is not reported.
    return () => report(active);
  }, [isOpen, active, timer]);
}
