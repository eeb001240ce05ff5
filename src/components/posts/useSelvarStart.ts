import {useEffect} from 'react';
import {useAppSelector} from '#/store/hooks';
import {selectors} from '#/store/selectors';
import {selvarInitRequestAction} from '#/store/slices/selvar';
import {store} from '#/store/store';

export const askForSelvarStart = () => void store.dispatch(selvarInitRequestAction());

/** Posts outside the platform's own tab need its start data, too: the reactions to choose from, and the bookmarks. */
export function useSelvarStart() {
  const isWanted = useAppSelector(state => selectors.isSignedIn(state) && selectors.selvarEnabled(state));
  useEffect(() => {
    const {selvar_init_payload, selvar_init_fetching} = store.getState().selvar;
    if (isWanted && !selvar_init_fetching && !Object.keys(selvar_init_payload).length) askForSelvarStart();
  }, [isWanted]);
}
