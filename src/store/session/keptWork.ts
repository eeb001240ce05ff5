import isEqual from 'fast-deep-equal';
import {useEffect, useEffectEvent} from 'react';
import {useAppSelector} from '../hooks/useAppSelector';
import {selectors} from '../selectors';
import {appReducerSetParam} from '../slices/app';
import type {KeptWork} from '../slices/appState';
import {store} from '../store';

// What a user has entered and couldn't send outlives its screen, and his session when that ends by itself. It waits in the
// store until he looks at the same place again, and goes when he signs out or somebody else signs in.

const set = (value: KeptWork[]) => store.dispatch(appReducerSetParam({key: 'kept_work', value}));

export function keepWork(place: string, work: unknown, owner = selectors.userId(store.getState())) {
  const state = store.getState();
  const {absent_user, kept_work} = state.app;
  // An answer may come when its user has left for good.
  if (owner !== selectors.userId(state) && owner !== absent_user?.id) return;
  const kept = {owner, place, work};
  // A screen that still slides away hands over the same once more.
  if (!kept_work.some(other => isEqual(other, kept))) set([...kept_work, kept]);
}

const forms = new Set<() => void>();

/** The session ends: what is being written is handed over while its user is still known. */
export const collectWork = () => forms.forEach(handOver => handOver());

/** Calls `handOver` when the session ends; it has to keep what the user would miss. */
export function useSessionEnd(handOver: () => void) {
  const tell = useEffectEvent(handOver);
  useEffect(() => {
    const form = () => tell();
    forms.add(form);
    return () => void forms.delete(form);
  }, []);
}

/** Gives back what was kept for the signed-in user at this place, once, as soon as the place is ready for it. */
export function useKeptWork<Work>(place: string, takeBack: (work: Work) => void, isReady = true) {
  const userId = useAppSelector(selectors.userId);
  const kept = useAppSelector(({app}) =>
    app.kept_work.find(({owner, place: of}) => owner === userId && of === place),
  );
  const take = useEffectEvent(() => {
    if (!kept) return;
    set(store.getState().app.kept_work.filter(other => other !== kept));
    takeBack(kept.work as Work);
  });
  useEffect(() => {
    if (kept && isReady) take();
  }, [kept, isReady]);
}
