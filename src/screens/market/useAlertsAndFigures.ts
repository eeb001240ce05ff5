import {useEffect} from 'react';
import {afterTransition} from '#/platform/drawing/afterTransition';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {useBecameTrue} from '#/store/hooks/useBecameTrue';
import {alertsCoinsListRequestAction} from '#/store/slices/alerts';
import {coinsGlobalRequestAction} from '#/store/slices/coins';
import {store} from '#/store/store';

/** Asks for what the market shows beside its coins: when it opens, and for the price alerts when one was made from here. */
export function useAlertsAndFigures() {
  const dispatch = useAppDispatch();
  useEffect(
    () =>
      afterTransition(() => {
        dispatch(alertsCoinsListRequestAction());
        dispatch(coinsGlobalRequestAction({currency: 'USD'}));
      }),
    [dispatch],
  );
  const isMakingAlert = useAppSelector(({alerts}) => alerts.coins_create_fetching);
  useBecameTrue(!isMakingAlert, () => {
    if (store.getState().nav.current === 'Market') dispatch(alertsCoinsListRequestAction());
  });
}
