import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef} from 'react';
import {sameId} from '#/model/ids';
import {isOld} from '#/store/age';
import {useAppSelector} from '#/store/hooks';
import {selectors} from '#/store/selectors';
import {store} from '#/store/store';
import type {FolioId} from '#/types/folio';
import {alertsRequest, refreshFolios} from './folioRequests';

/** What is asked for must not hold up the first drawing; in milliseconds. */
const PAUSE = 1000;

/**
 * Asks for what the tab shows when it opens and when the connection is back, and for each portfolio's alerts once. What has
 * failed or grown old is asked for anew when the tab is in sight again: another phone may have changed the portfolios.
 */
export function useFreshFolios() {
  const isConnected = useAppSelector(({offline}) => offline.isConnected);
  // The start's answer brings the coins as well.
  const isStarting = useAppSelector(({app}) => app.init_fetching);
  const isSignedIn = useAppSelector(selectors.isSignedIn);
  const active = useAppSelector(({app}) => app.folio_active_id);
  // Until the account's portfolios have come, the last user's may stand here, which this account doesn't know.
  const isInAccount = useAppSelector(
    ({trevano: {folio_payload}}) =>
      Array.isArray(folio_payload) && folio_payload.some(folio => sameId(folio?.id, active)),
  );
  const isFocused = useIsFocused();
  const alertsAsked = useRef(new Set<FolioId>());

  const canAsk = isConnected && !isStarting;
  const isInFront = useAppSelector(selectors.isInFront);
  const isInSight = isFocused && isInFront;
  const askedAt = useRef<number>(undefined);
  const renew = useEffectEvent(() => {
    const isWanted = isInSight && (store.getState().trevano.folio_error || isOld(askedAt.current));
    if (askedAt.current !== undefined && !isWanted) return;
    askedAt.current = Date.now();
    refreshFolios();
  });
  useEffect(() => {
    if (!canAsk) {
      askedAt.current = undefined;
      return;
    }
    const timer = setTimeout(() => renew(), PAUSE);
    return () => clearTimeout(timer);
  }, [canAsk, isInSight]);

  useEffect(() => {
    if (!isSignedIn || !canAsk) alertsAsked.current.clear();
    if (!canAsk || !isFocused || !isInAccount || active === null || alertsAsked.current.has(active)) return;
    const request = alertsRequest(active);
    if (!request) return;
    alertsAsked.current.add(active);
    store.dispatch(request);
  }, [isSignedIn, canAsk, isFocused, isInAccount, active]);
}
