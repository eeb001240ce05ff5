import {useEffect, useEffectEvent, useRef, type RefObject} from 'react';
import type {PagerHandle} from '#/components/paging/Pager';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {appNewsTabSetAction} from '#/store/slices/app';
import {store} from '#/store/store';
import type {NewsTab} from '#/types/news';
import {fillTab} from './newsRequests';
import {placeAfterSorting, placeOf} from './newsLists';

/** Sorting the tabs and signing in come in bursts; in milliseconds. */
const BURST = 1000;

const activeTab = () => store.getState().app.news_tab_key;

/**
 * Keeps the shown page and the stored tab the same, whichever of them changes. The store is read at the moment of use:
 * a tab that is on its way through the drawing would turn a fast reader back.
 */
export function useTabsInStep(tabs: NewsTab[], pager: RefObject<PagerHandle | null>, firstPage: number) {
  const shown = useRef(firstPage);
  const active = useAppSelector(({app}) => app.news_tab_key);
  const sorting = useAppSelector(({app, user}) =>
    [Object.keys(user.auth_payload ?? {}).length > 0, ...app.news_params.tab_order].join(),
  );

  const turnedTo = (place: number) => {
    const key = tabs[place]?.key;
    if (key === undefined) return;
    shown.current = place;
    if (key !== activeTab()) store.dispatch(appNewsTabSetAction(key));
    fillTab(key);
  };

  const follow = useEffectEvent(() => {
    const place = placeOf(tabs, activeTab());
    if (place !== shown.current) pager.current?.goToPage(place);
    // The tab that stood there is gone, and another one has its place.
    else if (tabs[place]?.key !== activeTab()) turnedTo(place);
  });
  const now = `${active} ${tabs.length}`;
  const followed = useRef(now);
  useEffect(() => {
    // A stored tab that is missing at the start stays stored: it may come with the server's rubrics.
    if (followed.current === now) return;
    followed.current = now;
    follow();
  }, [now]);

  const sorted = useEffectEvent(() => {
    pager.current?.goToPage(placeAfterSorting({tabs, active: activeTab(), shown: shown.current}));
  });
  const known = useRef(sorting);
  useEffect(() => {
    if (known.current === sorting) return;
    const timer = setTimeout(() => {
      known.current = sorting;
      sorted();
    }, BURST);
    return () => clearTimeout(timer);
  }, [sorting]);

  return turnedTo;
}
