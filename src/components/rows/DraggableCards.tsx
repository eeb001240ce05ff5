import {useEffect, type ReactElement, type RefObject} from 'react';
import type {ScrollView} from 'react-native';
import {useAnimatedRef} from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import {AppConstants} from '#/constants/AppConstants';

type Props<Item> = {
  /** In the order of the screen. */
  data: Item[];
  drawCard: (item: Item, isFirst: boolean) => ReactElement;
  gap?: number;
  /** The page: it scrolls along when a card comes near to its edge. */
  scrollView: RefObject<ScrollView | null>;
  /** Receives the key of the lifted card, and null when it was let go. */
  onDrag: (key: string | null) => void;
  /** Receives the cards in their new order after every drop. */
  onRearrange: (items: Item[]) => void;
};

const LONG_PRESS = 500;
const EDGE = 75;
const edges: [number, number] = [EDGE, EDGE + AppConstants.tabBarHeight];

/** Cards below each other. A held one can be dragged to another place. */
export function DraggableCards<Item extends {id: number}>({
  data,
  drawCard,
  gap = 0,
  scrollView,
  onDrag,
  onRearrange,
}: Props<Item>) {
  const page = useAnimatedRef<ScrollView>();
  useEffect(() => {
    if (scrollView.current) page(scrollView.current);
  }, [page, scrollView]);
  return (
    <Sortable.Grid
      data={data}
      keyExtractor={({id}) => String(id)}
      renderItem={({item, index}) => drawCard(item, index === 0)}
      rowGap={gap}
      dragActivationDelay={LONG_PRESS}
      activeItemScale={1.02}
      overDrag="vertical"
      scrollableRef={page}
      autoScrollActivationOffset={edges}
      autoScrollMaxOverscroll={edges}
      onDragStart={({key}) => onDrag(key)}
      onDragEnd={({data: arranged}) => {
        onDrag(null);
        onRearrange(arranged);
      }}
    />
  );
}
