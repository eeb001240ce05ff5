import {useEffectEvent, useLayoutEffect, useRef, useState} from 'react';
import type {Action} from 'redux';
import type {CoinsLoading} from '#/components/coins/CoinsList';
import {useAppDispatch, useAppSelector} from '#/store/hooks';
import {selectors} from '#/store/selectors';
import {
  fullRefresh,
  isOutdated,
  nextPageRequest,
  requestsAfter,
  shownCoins,
  type MarketMoment,
} from './marketData';

/** The coins of the market tab, always in the order that its chips name, and how they are loaded. */
export function useMarketList() {
  const dispatch = useAppDispatch();
  const sort = useAppSelector(({app}) => app.active_sort);
  const pinned = useAppSelector(({app}) => app.pinned_coins);
  const held = useAppSelector(({coins}) => coins.coins_list_payload);
  const fetching = useAppSelector(({coins}) => coins.coins_list_fetching);
  const hasFailed = useAppSelector(({coins}) => coins.coins_list_error);
  const details = useAppSelector(({coins}) => coins.info_payload);
  const isStarting = useAppSelector(({app}) => app.init_fetching);
  const isActive = useAppSelector(
    state => selectors.isInFront(state) && state.nav.current === 'Market' && state.offline.isConnected,
  );
  /** What the user has asked for by a pull or by scrolling. */
  const [asked, setAsked] = useState<'pull' | 'page' | null>(null);

  if (asked && !fetching) setAsked(null);

  const now: MarketMoment = {isActive, isStarting, sort, pinned, held};
  const last = useRef<MarketMoment>(null);
  const act = useEffectEvent(() => {
    const requests = requestsAfter(last.current, now);
    // What changes while another screen is in front counts when the tab is back.
    last.current = isActive || !last.current ? now : {...last.current, isActive};
    requests.forEach(dispatch);
  });
  // Before the change is painted: otherwise an earlier failure would flash.
  useLayoutEffect(() => act(), [isActive, isStarting, sort, pinned, held]);

  const ask = (kind: typeof asked, requests: Action[]) => {
    setAsked(kind);
    requests.forEach(dispatch);
  };
  const outdated = isOutdated(held, sort, pinned);
  const data = outdated ? [] : shownCoins(pinned, held.items, details);

  const isWaiting = fetching || (isStarting && !data.length) || (outdated && !hasFailed);
  const loading: CoinsLoading = isWaiting && !data.length ? 'all' : asked;
  return {
    data,
    loading,
    refresh: () => ask('pull', fullRefresh(sort, pinned)),
    retry: () => ask(null, fullRefresh(sort, pinned)),
    loadMore: () => {
      const request = nextPageRequest(sort, held);
      if (request) ask('page', [request]);
    },
  };
}
