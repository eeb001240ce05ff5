import type {FlashListRef} from '@shopify/flash-list';
import {Fragment, useRef, useState} from 'react';
import {StyleSheet, View, type NativeScrollEvent, type ScrollView} from 'react-native';
import {later} from '#/components/later';
import {Loader} from '#/components/loaders/Loader';
import {NoInternet} from '#/components/loaders/NoInternet';
import {RefreshableWrapper} from '#/components/refresh/RefreshableWrapper';
import {AppConstants} from '#/constants/AppConstants';
import {afterTransition} from '#/platform/drawing/afterTransition';
import {FlashList} from '#/platform/drawing/flashList';
import {FocusArea} from '#/platform/drawing/focusArea';
import type {CoinItem} from '#/types/coins';
import {utils} from '#/utils';
import {useApp} from '#/components/useApp';
import {ShownFirst} from '../layout/ShownFirst';
import {lift} from '../rows/lift';
import {CoinCard} from './CoinCard';

/** Which request is running: the first page, a further one, or the first one after a pull. */
type CoinsLoading = 'first' | 'more' | 'pull' | null;

type Props = {
  /** In the order of the screen. */
  data: CoinItem[];
  /** Pinned coins stand at the top and can be dragged. */
  isDraggable?: boolean;
  pinnedCoins: number[];
  /** The coins with a price alert. */
  notifCoins: number[];
  loading: CoinsLoading;
  connected: boolean;
  currencyName: string;
  currencySymbol: string;
  isETH: boolean;
  dynamicFilter: string;
  onPress?: (coin: CoinItem) => void;
  onSheet?: (coin: CoinItem) => void;
  onRefresh: () => void;
  /** Tries again after a failure. */
  onGetAll: () => void;
  onLoadMore?: () => void;
  /** Receives the visible pinned coins in their new order. */
  onRearrange?: (ids: number[]) => void;
  onRef?: (list: FlashListRef<CoinItem> | null) => void;
};

// Named here, so that the list's modules run with this one: at a start that is while the answer is on its way.
void FlashList;

/** Dragging takes many modules, so the cards stand there before it works. */
const DraggableList = later(async () => {
  await new Promise<void>(afterTransition);
  return (await import('../rows/DraggableList')).DraggableList;
});

const keyOf = ({id}: CoinItem) => String(id);
/** The usual height of a card, and what the market's head and the tab bar leave no room for. */
const [CARD, TAKEN] = [88, 235];
const cardsOnScreen = () => Math.ceil((utils.getTrueScreenHeight() - TAKEN) / CARD);
/** The next page is asked for while this part of a screen is left. */
const NEAR_END = 0.01;

/** Coins that load page by page, with the user's pinned ones on top. */
export function CoinsList({
  data,
  isDraggable = false,
  pinnedCoins,
  notifCoins,
  loading,
  connected,
  currencyName,
  currencySymbol,
  isETH,
  dynamicFilter,
  onPress,
  onSheet,
  onRefresh,
  onGetAll,
  onLoadMore,
  onRearrange,
  onRef,
}: Props) {
  const {getColor} = useApp();
  /** So many are part of the list's head. That is drawn at once; before its rows the list measures itself. */
  const [screenful] = useState(cardsOnScreen);
  const [dragged, setDragged] = useState<string | null>(null);
  const [isAtTop, setAtTop] = useState(true);
  const scrollView = useRef<ScrollView>(null);
  /** How many coins stood above the end that the user has reached; null away from it. */
  const endReached = useRef<number | null>(null);
  const offset = useRef(0);

  if (!data.length) return connected && loading ? null : <NoInternet onReload={onGetAll} />;

  const pinned = new Set(pinnedCoins);
  const alerted = new Set(notifCoins);
  const top = isDraggable ? data.filter(({id}) => pinned.has(id)) : [];
  const others = isDraggable ? data.filter(({id}) => !pinned.has(id)) : data;
  const firstCount = Math.max(0, screenful - top.length);
  const first = others.slice(0, firstCount);
  const rest = others.slice(firstCount);

  const drawCoin = (item: CoinItem, isFirst = false) => (
    <CoinCard
      item={item}
      currencyName={currencyName}
      currencySymbol={currencySymbol}
      isETH={isETH}
      dynamicFilter={dynamicFilter}
      detailed={isDraggable}
      isPinned={pinned.has(item.id)}
      inNotifs={alerted.has(item.id)}
      isActive={dragged === String(item.id)}
      shouldReportDimensions={isDraggable && isFirst}
      onPress={onPress}
      onLongPress={isDraggable && pinned.has(item.id) ? lift : undefined}
      onSheet={onSheet}
    />
  );

  // A list that was never scrolled asks for nothing, however short it is, and a page that failed isn't asked for again
  // until the user comes back to the end.
  const scroll = ({contentOffset, contentSize, layoutMeasurement}: NativeScrollEvent) => {
    setAtTop(contentOffset.y <= 0);
    const left = contentSize.height - contentOffset.y - layoutMeasurement.height;
    // The end also moves away by itself, when the list corrects the height that it has guessed.
    const isGoingBack = contentOffset.y < offset.current;
    offset.current = contentOffset.y;
    if (left > layoutMeasurement.height * NEAR_END) {
      if (isGoingBack) endReached.current = null;
    } else if (!loading && endReached.current !== data.length) {
      endReached.current = data.length;
      onLoadMore?.();
    }
  };
  const hold = (list: FlashListRef<CoinItem> | null) => {
    scrollView.current = list?.getNativeScrollRef() ?? null;
    onRef?.(list);
  };

  const pins = (
    <DraggableList
      fallback={
        <>
          {top.slice(0, screenful).map((coin, index) => (
            <Fragment key={coin.id}>{drawCoin(coin, index === 0)}</Fragment>
          ))}
          {/* Nothing below moves when the others come. */}
          <View style={{height: Math.max(0, top.length - screenful) * CARD}} />
        </>
      }
      data={top}
      keyOf={keyOf}
      drawCard={(coin: CoinItem, index: number) => drawCoin(coin, index === 0)}
      cardHeight={CARD}
      groundStyle={{marginBottom: 4, backgroundColor: getColor('pinnedCard')}}
      scrollView={scrollView}
      onDrag={setDragged}
      onRearrange={(coins: CoinItem[]) => onRearrange?.(coins.map(({id}) => id))}
    />
  );
  const head = (
    <ShownFirst>
      <View style={[styles.above, {paddingTop: top.length ? 8 : 0, paddingBottom: top.length ? 12 : 8}]}>
        {top.length ? pins : null}
      </View>
      {/* In another order the cards stay and show other coins, as rows of lists do. */}
      {first.map((coin, index) => (
        <Fragment key={index}>{drawCoin(coin, index === 0 && !top.length)}</Fragment>
      ))}
    </ShownFirst>
  );
  return (
    <>
      {/* Without a connection the list stays below, where the user has scrolled it to. */}
      <FocusArea isActive={connected} style={styles.whole}>
        <RefreshableWrapper
          isLoading={loading === 'pull'}
          onRefresh={onRefresh}
          gestureEnabled={isAtTop && dragged === null}
          panGestureDistance={5}
          isRecyclingList
          onScroll={scroll}
        >
          {list => (
            <FlashList
              {...list}
              ref={hold}
              data={rest}
              keyExtractor={keyOf}
              renderItem={({item}) => drawCoin(item)}
              extraData={[dynamicFilter, pinnedCoins, notifCoins, currencyName]}
              scrollEnabled={dragged === null}
              showsVerticalScrollIndicator={false}
              keyboardShouldPersistTaps="handled"
              maintainVisibleContentPosition={{disabled: true}}
              // A dragged card passes over the rows below.
              ListHeaderComponentStyle={styles.above}
              ListHeaderComponent={head}
              // The tab bar floats over the list's end.
              ListFooterComponent={
                <View style={{height: 2 * AppConstants.tabBarHeight, padding: 5, alignItems: 'center'}}>
                  {loading === 'more' ? <Loader /> : null}
                </View>
              }
            />
          )}
        </RefreshableWrapper>
      </FocusArea>
      {connected ? null : <NoInternet onReload={onGetAll} style={styles.over} />}
    </>
  );
}

const styles = StyleSheet.create({
  whole: {flex: 1},
  above: {zIndex: 1},
  over: {...StyleSheet.absoluteFill, marginBottom: 0, paddingBottom: AppConstants.tabBarHeight},
});
