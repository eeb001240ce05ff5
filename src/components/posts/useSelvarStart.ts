import {useEffect} from 'react';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {selvarInitRequestAction} from '#/store/slices/selvar';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {forgetFailedStarts} from '#/workers/responseMonitor';

/** Whose start data were asked for last. */
let askedFor: number | undefined;

export function askForSelvarStart() {
  forgetFailedStarts();
  repeatSelvarStart();
}

/** The same, when its last failure is known. */
export function repeatSelvarStart() {
  askedFor = utils.getUserId();
  store.dispatch(selvarInitRequestAction());
}

/**
 * Posts and authors outside the platform's own tab need its start data, too: the reactions to choose from, the bookmarks,
 * and who is followed. Who signs in meanwhile gets their own.
 */
export function useSelvarStart({guestsToo = false} = {}) {
  const isOn = useAppSelector(selectors.selvarEnabled);
  const isSignedIn = useAppSelector(selectors.isSignedIn);
  const isWanted = isOn && (guestsToo || isSignedIn);
  useEffect(() => {
    const {selvar_init_payload, selvar_init_fetching} = store.getState().selvar;
    const isMissing = askedFor !== utils.getUserId() || !Object.keys(selvar_init_payload).length;
    // Those of a guest, still under way, are of no use to who has signed in meanwhile.
    const isComing = selvar_init_fetching && askedFor === utils.getUserId();
    if (isWanted && isMissing && !isComing) askForSelvarStart();
  }, [isWanted, isSignedIn]);
}
