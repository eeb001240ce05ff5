import {useIsFocused} from '@react-navigation/native';
import {useContext, useState} from 'react';
import {PageDistance} from '#/components/paging/WhenStill';
import {selvarRefs} from '#/components/tabLists';
import {isOld} from '#/store/age';
import {useAppSelector} from '#/store/hooks';
import {selectors} from '#/store/selectors';
import {useTurn} from '#/store/useTurn';

/**
 * Renews a page that has grown old when its reader is back at it, or in the app. `tabs` are those whose posts begin anew with
 * that: while somebody reads on in one of them, all stay.
 */
export function useRenewal(renew: () => void, tabs: number[]) {
  const isShown = useContext(PageDistance) === 0;
  const isFocused = useIsFocused();
  const isAppInFront = useAppSelector(selectors.isInFront);
  const isSignedIn = useAppSelector(selectors.isSignedIn);
  const isConnected = useAppSelector(({offline}) => offline.isConnected);
  // A page that is drawn first has asked itself.
  const [renewedAt, setRenewedAt] = useState(() => Date.now());
  useTurn(isShown && isFocused && isAppInFront && isSignedIn && isConnected, () => {
    if (!isOld(renewedAt) || tabs.some(tab => selvarRefs[tab]?.isScrolled?.())) return;
    setRenewedAt(Date.now());
    renew();
  });
}
