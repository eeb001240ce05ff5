import {useEffect, useEffectEvent, useRef} from 'react';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {usePagedList} from '#/store/hooks/usePagedList';
import {selectors} from '#/store/selectors';
import {
  coinsCurrenciesRequestAction,
  coinsGlobalRequestAction,
  coinsInfoRequestAction,
} from '#/store/slices/coins';
import {notifsUnreadRequestAction} from '#/store/slices/notifications';
import {isOutdated, marketRequest, renewalAfter, shownCoins, type MarketMoment} from './marketData';
import {useLongAbsence} from './useLongAbsence';

/** So many pins may be the whole first page: the list below them would be too short to be scrolled on. */
const MANY_PINS = 20;

/** The coins of the market tab, always in the order that its chips name, and how they are loaded. */
export function useMarketList() {
  const dispatch = useAppDispatch();
  const sort = useAppSelector(({app}) => app.active_sort);
  const pinned = useAppSelector(({app}) => app.pinned_coins);
  const held = useAppSelector(({coins}) => coins.coins_list_payload);
  const details = useAppSelector(({coins}) => coins.info_payload);
  const isStarting = useAppSelector(({app}) => app.init_fetching);
  const isActive = useAppSelector(
    state => selectors.isInFront(state) && state.nav.current === 'Market' && state.offline.isConnected,
  );
  // The first page comes with the start.
  const list = usePagedList({
    held: ({coins}) => coins.coins_list_payload,
    ask: page => marketRequest(sort, page),
    begins: false,
    isBrought: true,
  });
  const outdated = isOutdated(held, sort);
  const data = outdated ? [] : shownCoins(pinned, held.items, details);
  const isWaiting = !data.length && (isStarting || (outdated && !list.hasFailed));

  const renewAll = (loadList: () => void) => {
    if (pinned.length) dispatch(coinsInfoRequestAction({ids: pinned, currency: sort.sort_modal_currency}));
    loadList();
    dispatch(notifsUnreadRequestAction());
    dispatch(coinsCurrenciesRequestAction({update: 0}));
    dispatch(coinsGlobalRequestAction({currency: 'USD'}));
  };
  const refresh = () => renewAll(list.refresh);
  const retry = () => renewAll(list.reload);

  const last = useRef<MarketMoment>(null);
  const renew = useEffectEvent(() => {
    const now: MarketMoment = {isActive, isStarting, sort, held};
    const renewal = renewalAfter(last.current, now);
    // What changes while another screen is in front counts when the tab is back.
    last.current = isActive ? now : last.current && {...last.current, isActive};
    if (renewal === 'all') retry();
    else if (renewal === 'list') list.reload();
  });
  useEffect(() => renew(), [isActive, isStarting, sort, held]);
  useLongAbsence(isActive, refresh);

  const hasBegun = useRef(false);
  const begin = useEffectEvent(() => {
    if (!hasBegun.current && pinned.length > MANY_PINS) list.loadMore();
    hasBegun.current = true;
  });
  const isListed = data.length > 0 && !isStarting;
  useEffect(() => {
    if (isListed) begin();
  }, [isListed]);

  return {
    data,
    loading: list.loading ?? (isWaiting ? 'first' : null),
    refresh,
    retry,
    loadMore: list.loadMore,
  };
}
