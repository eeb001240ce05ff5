import type {ReactElement} from 'react';
import type {ScrollView} from 'react-native';
import type {AnimatedRef} from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import {AppConstants} from '#/constants/AppConstants';
import type {CoinItem} from '#/types/coins';

type Props = {
  data: CoinItem[];
  drawCoin: (coin: CoinItem, isFirst: boolean) => ReactElement;
  /** The list: it scrolls along when a card comes near to its edge. */
  scrollView: AnimatedRef<ScrollView>;
  /** Receives the key of the lifted card, and null when it was let go. */
  onDrag: (key: string | null) => void;
  /** Receives the coins in their new order. */
  onRearrange?: (ids: number[]) => void;
};

const LONG_PRESS = 500;
/** A card that is dragged so near to the edge of what the user sees scrolls the list. */
const EDGE = 75;
const edges: [number, number] = [EDGE, EDGE + AppConstants.tabBarHeight];

/** The user's pinned coins, to be dragged into another order. */
export const PinnedCoins = ({data, drawCoin, scrollView, onDrag, onRearrange}: Props) => (
  <Sortable.Grid
    data={data}
    keyExtractor={({id}) => String(id)}
    renderItem={({item, index}) => drawCoin(item, index === 0)}
    dragActivationDelay={LONG_PRESS}
    activeItemScale={1.02}
    overDrag="vertical"
    scrollableRef={scrollView}
    autoScrollActivationOffset={edges}
    autoScrollMaxOverscroll={edges}
    onDragStart={({key}) => onDrag(key)}
    onDragEnd={({data: arranged}) => {
      onDrag(null);
      onRearrange?.(arranged.map(({id}) => id));
    }}
  />
);
