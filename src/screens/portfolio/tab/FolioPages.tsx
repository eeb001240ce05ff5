/*
 * Draws the dots, the filter chips and a pager with one page per portfolio, and opens the sort
 * sheet when a chip is pressed. The active portfolio comes from the store through useFolio, and
 * its index in the list drives the dots; a turned page goes to the callback of useActiveFolio,
 * which also holds the pager's handle. Chips and sheet both change the sort through changeSort,
 * and an effect reports the change once the store has it. While a page reports a drag, swiping
 * between pages is off.
 */
import isEqual from 'fast-deep-equal';
import {useEffect, useEffectEvent, useRef, useState, type RefObject} from 'react';
import {useSharedValue} from 'react-native-reanimated';
import {FilterRow} from '#/components/coins/FilterRow';
import {SortModal} from '#/components/coins/SortModal';
import {useCoinFigures} from '#/components/coins/useCoinFigures';
import {Pager, type PagerHandle} from '#/components/paging/Pager';
import {PaginationDots} from '#/components/paging/PaginationDots';
import {useFolio} from '#/components/portfolio/useFolio';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import type {SortModalType} from '#/constants/records';
import {sameId} from '#/model/ids';
import {listOf} from '#/store/core/fields';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {folioSetSortAction} from '#/store/slices/app';
import {store} from '#/store/store';
import type {FolioSort} from '#/types/folio';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import type {FolioDialog} from './FolioDialogs';
import {FolioPage} from './FolioPage';
import {reportSort} from './folioReports';
import {knownTotals} from './folioTotals';
import {useActiveFolio} from './useActiveFolio';

type Props = {
  openDialog: (dialog: FolioDialog) => void;
  onPull: (isPulling: boolean) => void;
  creatingRef: RefObject<boolean>;
  navigation: ScreenProps<'Portfolio'>['navigation'];
};

/**
 * Caps only the row of dots: with 20 portfolios it has 15, yet the pager still gets 20 keys.
 */
const MOST_DOTS = 15;

/** The portfolios side by side, and the chips of the shown one. */
export function FolioPages({openDialog, onPull, creatingRef, navigation}: Props) {
  const {open} = useApp();
  const dispatch = useAppDispatch();
  const folios = useAppSelector(({app}) => app.folio_all);
  const {folio, sort, coins} = useFolio();
  // Alerts are keyed by the portfolio's id as text. No entry and an empty list both count as no
  // alerts.
  const hasAlerts = useAppSelector(({trevano}) => Boolean(trevano.alerts_payload[String(folio?.id)]?.length));
  const {currencies} = useCoinFigures();
  const [openSheet, setOpenSheet] = useState<SortModalType | null>(null);
  const [isDragging, setDragging] = useState(false);
  const pager = useRef<PagerHandle>(null);
  const position = useSharedValue(0);
  const turnedTo = useActiveFolio(pager, creatingRef);

  // Spreads the change over the active sort, so that picking an order keeps the chosen period and
  // currency.
  const changeSort = (change: Partial<FolioSort>) => dispatch(folioSetSortAction({...sort, ...change}));
  const sorts = useAppSelector(({app}) => app.folio_active_sort);
  // Starts with the sorts of the first render, so that mounting alone reports nothing.
  const knownSorts = useRef(sorts);
  // As an effect event this sees the latest sort without making it a dependency of the effect. The
  // deep comparison skips a new object with equal contents.
  const sorted = useEffectEvent(() => {
    if (!isEqual(sorts, knownSorts.current)) reportSort(sort);
    knownSorts.current = sorts;
  });
  useEffect(() => sorted(), [sorts]);

  const openAlerts = () => {
    if (!utils.loggedIn()) return open({type: 'login_benefit', key: 'folio'});
    // Read at the press instead of subscribed to, so that a change of these ids doesn't draw the
    // pages again.
    const {unlisted_coins} = store.getState().portfolio;
    // Without a portfolio or known totals there is no balance here, and the alerts screen receives
    // 0.
    const totals = folio && knownTotals(folio, coins, sort.sort_modal_period, listOf(unlisted_coins));
    navigation.navigate('FolioNotifsScreen', {
      balanceParams: {
        visibleFolioBalance: totals?.balance.CURRENCY ?? 0,
        currency: sort.sort_modal_currency,
      },
    });
  };
  // findIndex gives -1 while no portfolio is active or its id isn't in the list; Math.max turns
  // that into 0, the first page.
  const shown = Math.max(
    0,
    folios.findIndex(({id}) => sameId(id, folio?.id)),
  );
  return (
    <>
      <PaginationDots
        length={Math.min(folios.length, MOST_DOTS)}
        activeIndex={shown}
        style={{marginBottom: 16}}
      />
      <FilterRow
        screen={shown === 0 ? 'Folio' : undefined}
        options={AppConstants.folioBaseFilters}
        activeSort={sort}
        hasAlerts={hasAlerts}
        disabled={!Object.keys(folio?.folio_coins ?? {}).length}
        onIconPress={openAlerts}
        onFilterPress={setOpenSheet}
        onChangeOrder={order => changeSort({order})}
        style={{paddingTop: 5}}
      />
      <Pager
        ref={pager}
        keys={folios.map(({id}) => String(id))}
        position={position}
        swipeEnabled={!isDragging}
        onPageChange={turnedTo}
        renderPage={index => (
          <FolioPage
            id={folios[index].id}
            index={index}
            openDialog={openDialog}
            onDrag={setDragging}
            onPull={onPull}
            navigation={navigation}
          />
        )}
      />
      {openSheet ? (
        <SortModal
          portfolio
          sortModalType={openSheet}
          activeSort={sort}
          currencies={currencies}
          onPick={({type, value}) => changeSort({[type]: value})}
          onChangeOrder={order => changeSort({order})}
          hideModal={() => setOpenSheet(null)}
        />
      ) : null}
    </>
  );
}
