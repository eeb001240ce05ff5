/*
 * Puts together the scrolling page of one portfolio: name, statistics and coin list, inside a
 * wrapper for pulling to refresh. Figures come from the store through useFolio, and user actions
 * go back as dispatches, navigation or a dialog request to the parent. Dragging a card, scrolling
 * and pulling compete for the same touches, so the page tracks which is going on and switches the
 * others off. It also registers a scroller in folioRefs, through which code outside can move the
 * page.
 */
import {useEffect, useState} from 'react';
import {View, type ScrollView} from 'react-native';
import {useAnimatedRef} from 'react-native-reanimated';
import {FadeLine} from '#/components/layout/FadeLine';
import {WhenStill} from '#/components/paging/WhenStill';
import {useFolioCardHeight} from '#/components/portfolio/FolioCoinCard';
import {missingCoins} from '#/components/portfolio/missingCoins';
import {useFolio} from '#/components/portfolio/useFolio';
import {CardGrounds} from '#/components/rows/CardGrounds';
import {RefreshableWrapper} from '#/components/refresh/RefreshableWrapper';
import {folioRefs} from '#/components/tabLists';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import {folioLegend} from '#/model/folioLegend';
import {leadingEdge} from '#/platform/drawing/leadingEdge';
import {PullableScrollView} from '#/platform/drawing/pullArea';
import {listOf} from '#/store/core/fields';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {appReducerSetParam, folioCustomOrderAction, folioSetSortAction} from '#/store/slices/app';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {FolioId} from '#/types/folio';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {CARD_GAP, FolioCoinsList} from './FolioCoinsList';
import type {FolioDialog} from './FolioDialogs';
import {reportSummary} from './folioReports';
import {pullFolios} from './folioRequests';
import {FolioStats} from './FolioStats';
import {knownTotals, sortedCoins} from './folioTotals';
import {useCardTip} from './useCardTip';

type Props = {
  /**
   * Used for every lookup and passed along to dialogs and screens, while index serves only the
   * page's position.
   */
  id: FolioId;
  /** Its place among the portfolios. */
  index: number;
  openDialog: (dialog: FolioDialog) => void;
  /** A coin is being dragged, so the pages must not turn. */
  onDrag: (isDragging: boolean) => void;
  /**
   * Tells the parent when a refresh starts and ends.
   */
  onPull: (isPulling: boolean) => void;
  navigation: ScreenProps<'Portfolio'>['navigation'];
};

/** One portfolio: its name, its summary and its coins. */
export function FolioPage({id, index, openDialog, onDrag, onPull, navigation}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const dispatch = useAppDispatch();
  const {folio, sort, coins, currencySymbol, isETH} = useFolio(id);
  const customOrder = useAppSelector(({app}) => app.folio_custom_order);
  const unlisted = useAppSelector(({portfolio}) => listOf(portfolio.unlisted_coins));
  const isCollapsed = useAppSelector(({app}) => app.folio_stats_collapsed);
  const [isDragging, setDragging] = useState(false);
  const [isPulling, setPulling] = useState(false);
  // Starts as true because a new page hasn't been scrolled yet.
  const [isAtTop, setAtTop] = useState(true);
  const scrollView = useAnimatedRef<ScrollView>();
  // The first page alone uses this: the content below passes card and showCard on only where index
  // is 0.
  const {card, showCard, scrolled} = useCardTip(scrollView);
  const cardHeight = useFolioCardHeight();
  useEffect(() => {
    // Offers scrollToOffset, as a list does, on top of the scroll view's scrollTo. The ref is read
    // at the time of the call, so a view that isn't mounted is simply skipped.
    const scroller = {
      scrollToOffset: ({offset, animated}: {offset: number; animated?: boolean}) =>
        scrollView.current?.scrollTo({y: offset, animated}),
    };
    folioRefs[index] = scroller;
    // Clears the place only if it still holds this page's own scroller. If another page has
    // registered under the same index meanwhile, its entry stays.
    return () => {
      if (folioRefs[index] === scroller) folioRefs[index] = null;
    };
  }, [index, scrollView]);
  // Stands below all hooks, since their number must not change between draws. A portfolio that has
  // been removed leaves an empty page until the parent drops it.
  if (!folio) return null;

  const period = sort.sort_modal_period;
  // The local flag stops scrolling and pulling on this page; the callback lets the parent hold the
  // pages still.
  const drag = (isActive: boolean) => {
    setDragging(isActive);
    onDrag(isActive);
  };
  // Both sides need the news: the local flag shows the loading state, the callback informs the
  // parent.
  const pull = (isActive: boolean) => {
    setPulling(isActive);
    onPull(isActive);
  };
  const refresh = () => {
    pull(true);
    void pullFolios().then(() => pull(false));
  };
  // The flag lives in the store and not in the page, so all portfolios fold and unfold their
  // statistics together.
  const collapse = (value: boolean) => {
    dispatch(appReducerSetParam({key: 'folio_stats_collapsed', value}));
    reportSummary(value);
  };
  // The new order is stored before the sort switches to it, so the custom sort doesn't take effect
  // with an earlier order. Spreading sort keeps the chosen period.
  const rearrange = (ids: number[]) => {
    dispatch(folioCustomOrderAction(ids));
    dispatch(folioSetSortAction({...sort, sort_modal_sort: 'filter_custom'}));
  };
  // Asks for no more than an id, because it is called with a legend entry from the chart as well
  // as with a coin from the list.
  const openCoin = (item: {id: number}) =>
    navigation.navigate('FolioCoinInfoScreen', {item, from: 'Trevano', folioEditId: id});
  // Made out here, where what hasn't changed is kept: inside the wrapper's callback each price would draw every card.
  const content = (
    <>
      <View style={getStyle(styles.nameRow)}>
        {folio.main ? <Icon name="crown_folio" size={24} color={getColor('qvYellow')} /> : null}
        <QVText plain role="heading" numberOfLines={2} style={[getStyle(styles.name), leadingEdge()]}>
          {folio.name}
        </QVText>
      </View>
      <FolioStats
        totals={knownTotals(folio, coins, period, unlisted)}
        legend={folioLegend(coins, AppConstants.colorArray)}
        isCollapsed={isCollapsed}
        timePeriod={utils.getSortPeriodString(period, lang)}
        currencySymbol={currencySymbol}
        isETH={isETH}
        onCollapse={collapse}
        onEdit={() => openDialog({type: 'folio', folioId: id})}
        onChartCenterPress={openCoin}
        onElementLayout={index === 0 ? showCard : undefined}
      />
      <WhenStill before={<CardGrounds count={coins.length} height={cardHeight} gap={CARD_GAP} />}>
        <FolioCoinsList
          data={sortedCoins(coins, sort, customOrder)}
          missingIds={missingCoins(folio, coins)}
          currencySymbol={currencySymbol}
          isETH={isETH}
          period={period}
          onPress={openCoin}
          onEdit={coin => openDialog({type: 'coin', folioId: id, coinId: coin.id})}
          onAddCoin={() => navigation.navigate('AddCoinScreen')}
          onDrag={drag}
          onRearrange={rearrange}
          scrollView={scrollView}
          firstCard={index === 0 ? card : undefined}
        />
      </WhenStill>
    </>
  );
  // The pull gesture works only at the top and while no card is held; otherwise a downward drag
  // would refresh instead of scrolling or moving the card. The wrapper's renderScrollComponent is
  // taken out so that it isn't passed on to the scroll view with the other props.
  return (
    <View style={{flex: 1}}>
      <FadeLine height={8} fadeHeight={8} />
      <RefreshableWrapper
        isLoading={isPulling}
        onRefresh={refresh}
        gestureEnabled={isAtTop && !isDragging}
        panGestureDistance={5}
        onScroll={({contentOffset}) => {
          // Offsets below zero, as in an overscroll, count as the top too: -12 and 0 allow a pull,
          // 40 doesn't.
          setAtTop(contentOffset.y <= 0);
          scrolled();
        }}
      >
        {({renderScrollComponent: _, ...list}) => (
          <PullableScrollView
            {...list}
            ref={scrollView}
            scrollEnabled={!isDragging}
            showsVerticalScrollIndicator={false}
          >
            {content}
          </PullableScrollView>
        )}
      </RefreshableWrapper>
    </View>
  );
}

/**
 * The name may shrink and wrap to two lines, so a long one makes the row taller than its 24 and
 * doesn't push the crown out.
 */
const styles = styleTable({
  nameRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 24,
    marginTop: 8,
    marginHorizontal: 16,
  },
  name: {flexShrink: 1, fontSize: 16, lineHeight: 24, fontFamily: font(600), color: 'dark_white'},
});
