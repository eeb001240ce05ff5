import {useLayoutEffect} from 'react';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {alertsCoinsListRequestAction} from '#/store/slices/alerts';

/** Asks for the price alerts anew whenever one was made, changed or deleted, well or not. */
export function useFreshAlerts() {
  const dispatch = useAppDispatch();
  const isChanging = useAppSelector(
    ({alerts}) => alerts.coins_create_fetching || alerts.coins_edit_fetching || alerts.coins_action_fetching,
  );
  // Before the end of the change is painted: the list would look complete.
  useLayoutEffect(() => {
    if (!isChanging) return;
    return () => void dispatch(alertsCoinsListRequestAction());
  }, [isChanging, dispatch]);
}
