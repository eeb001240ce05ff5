import {FlashList, type FlashListRef} from '@shopify/flash-list';
import {useState, type Ref} from 'react';
import {View, type NativeScrollEvent} from 'react-native';
import Sortable from 'react-native-sortables';
import {Loader} from '#/components/loaders/Loader';
import {NoInternet} from '#/components/loaders/NoInternet';
import {RefreshableWrapper} from '#/components/refresh/RefreshableWrapper';
import {AppConstants} from '#/constants/AppConstants';
import type {CoinItem} from '#/types/coins';
import {CoinCard} from './CoinCard';

/** Which request is running: a pull, the next page, or everything anew under a skeleton. */
export type CoinsLoading = 'pull' | 'page' | 'all' | null;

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
  onRef?: Ref<FlashListRef<CoinItem>>;
};

const keyOf = ({id}: CoinItem) => String(id);
const LONG_PRESS = 500;
/** The next page is asked for while this part of a screen is left. */
const NEAR_END = 0.5;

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
  const [dragged, setDragged] = useState<string | null>(null);
  const [isAtTop, setAtTop] = useState(true);

  if (!data.length || !connected) return <NoInternet onReload={onGetAll} />;

  const pinned = new Set(pinnedCoins);
  const alerted = new Set(notifCoins);
  const top = isDraggable ? data.filter(({id}) => pinned.has(id)) : [];
  const rest = isDraggable ? data.filter(({id}) => !pinned.has(id)) : data;

  const drawCoin = (item: CoinItem, isFirst: boolean) => (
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
      onSheet={onSheet}
    />
  );

  // A list that was never scrolled asks for nothing, however short it is.
  const scroll = ({contentOffset, contentSize, layoutMeasurement}: NativeScrollEvent) => {
    setAtTop(contentOffset.y <= 0);
    const left = contentSize.height - contentOffset.y - layoutMeasurement.height;
    if (left < layoutMeasurement.height * NEAR_END && !loading) onLoadMore?.();
  };

  return (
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
          ref={onRef}
          data={rest}
          keyExtractor={keyOf}
          renderItem={({item, index}) => drawCoin(item, index === 0 && !top.length)}
          extraData={[dynamicFilter, pinnedCoins, notifCoins, currencyName]}
          scrollEnabled={dragged === null}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          maintainVisibleContentPosition={{disabled: true}}
          ListHeaderComponent={
            <View style={{paddingTop: top.length ? 8 : 0, paddingBottom: top.length ? 12 : 8}}>
              <Sortable.Grid
                data={top}
                keyExtractor={keyOf}
                renderItem={({item, index}) => drawCoin(item, index === 0)}
                dragActivationDelay={LONG_PRESS}
                activeItemScale={1.02}
                overDrag="vertical"
                onDragStart={({key}) => setDragged(key)}
                onDragEnd={({data: arranged}) => {
                  setDragged(null);
                  onRearrange?.(arranged.map(({id}) => id));
                }}
              />
            </View>
          }
          ListFooterComponent={
            loading === 'page' ? (
              <View style={{height: 2 * AppConstants.tabBarHeight, padding: 5, alignItems: 'center'}}>
                <Loader />
              </View>
            ) : null
          }
        />
      )}
    </RefreshableWrapper>
  );
}
