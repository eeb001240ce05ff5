/*
 * Holds what must outlast a single editor: the portfolio ids and the record of tries whose answer
 * was lost. The editor is keyed by coin, so another coin mounts a fresh one with empty drafts,
 * while the state here stays and is passed down again.
 */
import {useEffect, useEffectEvent, useLayoutEffect, useRef, useState} from 'react';
import {followed} from '#/model/folioSync';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {store} from '#/store/store';
import type {FolioId} from '#/types/folio';
import type {ScreenProps} from '#/types/navigation';
import {useScreenView} from '#/components/useScreenView';
import {askAccount} from '../changes/folioChanges';
import type {LostTries} from '../changes/transactionRequests';
import {TransactionEditor} from './TransactionEditor';
import {editorName, reportOpening} from './transactionReports';

/** Records buys and sales of a coin, or changes one that is stored. Another coin begins anew, in the same portfolio. */
export function FolioTransactionScreen({navigation, route: {params}}: ScreenProps<'FolioTransactionScreen'>) {
  const {item, isEdit = false, from = ''} = params;
  const [openedFor, setOpenedFor] = useState(
    () => params.folioEditId ?? selectors.findFolio(store.getState())?.id,
  );
  const [pickedFolio, setPickedFolio] = useState<FolioId>();
  // A ref, so that noting a try doesn't redraw the screen.
  const lost = useRef<LostTries>({saves: [], before: []});

  const folios = useAppSelector(({app}) => app.folio_all);
  const known = useRef(folios);
  const followFolio = useEffectEvent(() => {
    // Kept in a constant because React may run the updaters below after known.current has moved on
    // to the new list.
    const before = known.current;
    known.current = folios;
    const follow = (id?: FolioId) => (id === undefined ? id : followed(id, before, folios));
    setPickedFolio(follow);
    setOpenedFor(follow);
  });
  // A layout effect, so that the ids are carried over before the changed list is painted.
  useLayoutEffect(() => followFolio(), [folios]);

  useEffect(() => {
    const tries = lost.current;
    // Whoever gives up after a lost answer may have saved all the same.
    return () => {
      if (tries.saves.length) askAccount();
    };
  }, []);

  // Holds the first params, so that picking another coin later doesn't report a second opening.
  const [opening] = useState({item, from, isEdit});
  useEffect(() => {
    if (!opening.isEdit) reportOpening(opening.item, opening.from);
  }, [opening]);
  useScreenView({Name: editorName(isEdit)});
  return (
    <TransactionEditor
      key={item.id}
      params={params}
      navigation={navigation}
      openedFor={openedFor}
      pickedFolio={pickedFolio}
      onPickFolio={setPickedFolio}
      lost={lost}
    />
  );
}
