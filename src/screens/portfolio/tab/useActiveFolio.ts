import {useEffect, useEffectEvent, useRef, type RefObject} from 'react';
import type {PagerHandle} from '#/components/paging/Pager';
import {sameId} from '#/model/ids';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {folioSetActiveAction} from '#/store/slices/app';
import {store} from '#/store/store';
import type {FolioId} from '#/types/folio';
import {utils} from '#/utils';
import {activeAfter} from './activeFolio';

const app = () => store.getState().app;
const activate = (id: FolioId | null) => {
  if (id !== app().folio_active_id) store.dispatch(folioSetActiveAction(id));
};

/** Keeps the shown page and the active portfolio the same, whichever of them changes. */
export function useActiveFolio(pager: RefObject<PagerHandle | null>, creatingRef: RefObject<boolean>) {
  const folios = useAppSelector(({app}) => app.folio_all);
  const active = useAppSelector(({app}) => app.folio_active_id);
  const known = useRef(folios);
  const shown = useRef(0);

  const turnedTo = (page: number) => {
    shown.current = page;
    // After a change of the list the pager may turn by itself; what is shown then is decided below.
    if (known.current === app().folio_all) activate(app().folio_all[page]?.id ?? null);
  };

  const listChanged = useEffectEvent(() => {
    const now = app().folio_all;
    const next = activeAfter({
      before: known.current,
      now,
      active: app().folio_active_id,
      isCreating: creatingRef.current,
    });
    if (now.length > known.current.length) creatingRef.current = false;
    known.current = now;
    activate(next);
  });
  useEffect(() => listChanged(), [folios]);

  const follow = useEffectEvent(() => {
    const page = app().folio_all.findIndex(({id}) => sameId(id, app().folio_active_id));
    if (page >= 0 && page !== shown.current) pager.current?.goToPage(page);
  });
  useEffect(() => follow(), [active, folios]);

  // The tab opens with the main portfolio.
  useEffect(() => utils.setActiveMainFolio(), []);
  return turnedTo;
}
