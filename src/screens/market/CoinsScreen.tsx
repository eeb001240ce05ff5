/*
 * Draws the market tab and routes what is done on it. Rows and their loading state come from
 * useMarketList, while the chosen sort and the pins live in the store, so the filter row, the sort
 * sheet and the list read one sort. Two local states decide which of the two sheets is open, and
 * setting one to null closes its sheet. Changes of sort, pins and pin order are dispatched;
 * opening a coin, its alerts or the search is navigation.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {openInFolio, reportPin} from '#/components/coins/coinActions';
import {CoinsList} from '#/components/coins/CoinsList';
import {FilterRow} from '#/components/coins/FilterRow';
import {SortModal} from '#/components/coins/SortModal';
import {useCoinFigures} from '#/components/coins/useCoinFigures';
import {Header} from '#/components/header/Header';
import {FadeLine} from '#/components/layout/FadeLine';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {BlockLoader} from '#/components/loaders/BlockLoader';
import {marketCapRef} from '#/components/tabLists';
import {outOfReach} from '#/components/paging/outOfReach';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import type {SortModalType} from '#/constants/records';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {coinsPinCoinAction, coinsSetPinnedAction, coinsSetSortAction} from '#/store/slices/app';
import {store} from '#/store/store';
import type {CoinItem} from '#/types/coins';
import type {ScreenProps} from '#/types/navigation';
import type {MarketSort} from '#/types/settings';
import {utils} from '#/utils';
import {CoinActionsModal, type SheetCoin} from './CoinActionsModal';
import {GlobalStats} from './GlobalStats';
import {rearrangedPins} from './marketData';
import {reportSort, useMarketView} from './marketReports';
import {useAlertsAndFigures} from './useAlertsAndFigures';
import {useMarketList} from './useMarketList';

/** The market: every coin with its price. */
export function CoinsScreen({navigation}: ScreenProps<'Market'>) {
  const {getColor, lang} = useApp();
  const dispatch = useAppDispatch();
  const sort = useAppSelector(({app}) => app.active_sort);
  const pinned = useAppSelector(({app}) => app.pinned_coins);
  const connected = useAppSelector(({offline}) => offline.isConnected);
  // A null in loading means that no load is under way; the skeleton and the list both go by it.
  const {data, loading, refresh, retry, loadMore} = useMarketList();
  // The rest object is spread into the list and into the actions sheet alike, so a field added to
  // useCoinFigures reaches both.
  const {currencies, alerted, ...figures} = useCoinFigures();
  const [openSheet, setOpenSheet] = useState<SortModalType | null>(null);
  // The skeleton needs a connection, a running load and an empty list together. A refresh over 100
  // coins therefore leaves them visible, and without a connection the list itself stays in view.
  const hasSkeleton = connected && loading !== null && !data.length;
  const [sheetCoin, setSheetCoin] = useState<SheetCoin | null>(null);
  useAlertsAndFigures();
  useMarketView();

  // Merges over the sort of this render: {order: 'asc'} keeps period, currency and sort field. Two
  // fields that change together belong in one call, since a second call in the same render would
  // start from the old sort again and undo the first.
  const changeSort = (change: Partial<MarketSort>) => dispatch(coinsSetSortAction({...sort, ...change}));
  const pick = ({type, value}: {type: SortModalType; value: string}) => {
    // The sheet's type is itself the name of the sort field, so picking EUR in the currency sheet
    // becomes {sort_modal_currency: 'EUR'}.
    changeSort({[type]: value});
    // A currency is left out because reportSort looks names up among periods and sort options
    // only. The sort from before the pick will do here: only its order is read, and a pick does
    // not change that.
    if (type !== 'sort_modal_currency') reportSort(value, sort);
  };
  // The whole record travels along, not just the id, because useCoinData needs something to show
  // until the coin's own request has been answered.
  const openCoin = (item: CoinItem) => navigation.navigate('CoinInfoScreen', {item});
  // Adds to the row's coin the three facts that the sheet needs. They are worked out once, at the
  // press, and sheetCoin keeps them unchanged while the sheet is open. The folio test asks for the
  // key alone, whatever is stored under it.
  const openActions = (coin: CoinItem) =>
    setSheetCoin({
      ...coin,
      isInFolio: coin.id in utils.getActiveFolioCoins(true),
      isPinned: pinned.includes(coin.id),
      isInNotifs: alerted.includes(coin.id),
    });
  const pinCoin = (coin: CoinItem) => {
    reportPin(coin, 'list');
    dispatch(coinsPinCoinAction(coin));
  };
  // Reads the pins of now: a drag also ends when another phone has unpinned all of them.
  const rearrange = (visible: number[]) =>
    dispatch(coinsSetPinnedAction(rearrangedPins(store.getState().app.pinned_coins, visible)));
  const openAlerts = (item: SheetCoin) => {
    // Page 0 is the alerts page in the page order of coinReports. A coin without alerts goes
    // straight to the form for a new one.
    if (item.isInNotifs) navigation.navigate('CoinInfoScreen', {item, page: 0});
    else navigation.navigate('NotifScreen', {isNew: true, coin_id: item.id, from: 'list', type: 'coins'});
  };
  // The skeleton lies over the whole wrapper but lets touches through, so the header and the
  // filter row keep working while outOfReach shuts off the list beneath. Both sheets are mounted
  // only while their state is set, so each opening starts them afresh.
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('contentBackground')}}>
      <Header
        isRoot
        headerCentered={false}
        style={{paddingStart: 16}}
        text={lang('marketCap.title')}
        onSearch={() => navigation.navigate('CoinsSearchScreen')}
      />
      <GlobalStats goTo={screen => navigation.navigate(screen)} />
      <FilterRow
        screen="Market"
        options={AppConstants.marketCapBaseFilters}
        activeSort={sort}
        onFilterPress={setOpenSheet}
        onChangeOrder={order => changeSort({order})}
        style={{marginTop: 16}}
      />
      <FadeLine height={10} />
      {/* What lies under the skeleton is old: nobody should hear it either. */}
      <View style={{flex: 1}} {...(hasSkeleton && outOfReach)}>
        <CoinsList
          isDraggable
          data={data}
          pinnedCoins={pinned}
          notifCoins={alerted}
          loading={loading}
          connected={connected}
          {...figures}
          onRef={list => (marketCapRef.current = list)}
          onPress={openCoin}
          onSheet={openActions}
          onRefresh={refresh}
          onGetAll={retry}
          onLoadMore={loadMore}
          onRearrange={rearrange}
        />
      </View>
      {hasSkeleton ? (
        <View style={{position: 'absolute', top: 0, bottom: 0, width: '100%', pointerEvents: 'none'}}>
          <BlockLoader type="coins_list" noZIndex />
        </View>
      ) : null}
      {openSheet ? (
        <SortModal
          sortModalType={openSheet}
          activeSort={sort}
          currencies={currencies}
          onPick={pick}
          onChangeOrder={order => changeSort({order})}
          hideModal={() => setOpenSheet(null)}
        />
      ) : null}
      {sheetCoin ? (
        <CoinActionsModal
          coinData={sheetCoin}
          {...figures}
          onFolioPress={coin => openInFolio(navigation, coin, 'MarketCap')}
          onPinCoin={pinCoin}
          onNotifPress={openAlerts}
          hideModal={() => setSheetCoin(null)}
        />
      ) : null}
    </ScreenWrapper>
  );
}
