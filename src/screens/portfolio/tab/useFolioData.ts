import {useIsFocused} from '@react-navigation/native';
import {useEffect, useRef} from 'react';
import {sameId} from '#/model/ids';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {store} from '#/store/store';
import type {FolioId} from '#/types/folio';
import {alertsRequest, refreshFolios} from './folioRequests';

/** What is asked for must not hold up the first drawing; in milliseconds. */
const PAUSE = 1000;

/** Asks for what the tab shows when it first opens, and for the alerts of each portfolio once. All else comes with a pull. */
export function useFolioData() {
  useEffect(() => {
    const timer = setTimeout(refreshFolios, PAUSE);
    return () => clearTimeout(timer);
  }, []);

  const isSignedIn = useAppSelector(selectors.isSignedIn);
  const active = useAppSelector(({app}) => app.folio_active_id);
  // Until the account's portfolios have come, the last user's may stand here, which this account doesn't know.
  const isInAccount = useAppSelector(
    ({trevano: {folio_payload}}) =>
      Array.isArray(folio_payload) && folio_payload.some(folio => sameId(folio?.id, active)),
  );
  const isFocused = useIsFocused();
  const alertsAsked = useRef(new Set<FolioId>());
  useEffect(() => {
    if (!isSignedIn) alertsAsked.current.clear();
    if (!isFocused || !isInAccount || active === null || alertsAsked.current.has(active)) return;
    const request = alertsRequest(active);
    if (!request) return;
    alertsAsked.current.add(active);
    store.dispatch(request);
  }, [isSignedIn, isFocused, isInAccount, active]);
}
