import {useEffect, useRef, useState, type ReactElement, type RefObject} from 'react';
import type {ScrollView} from 'react-native';
import {useAnimatedRef} from 'react-native-reanimated';
import Sortable, {type SortableGridDragEndParams} from 'react-native-sortables';
import {AppConstants} from '#/constants/AppConstants';
import {inOrder} from './inOrder';
import {Movable} from './Movable';
import {useMover} from './useMover';
import {useScrollAlong} from './useScrollAlong';

type Props<Item> = {
  /** In the order of the screen. */
  data: Item[];
  keyOf: (item: Item) => string;
  drawCard: (item: Item, index: number) => ReactElement;
  /** Each card draws the `Sortable.Handle` by which it is held. */
  withHandles?: boolean;
  gap?: number;
  /** The page: it scrolls along when a card comes near to its edge. */
  scrollView: RefObject<ScrollView | null>;
  /** What lies over the end of the page is so high. */
  covered?: number;
  /** Receives the key of the lifted card, and null when it was let go. */
  onDrag: (key: string | null) => void;
  /** Receives the cards in their new order after every drop. */
  onRearrange: (items: Item[]) => void;
};

const LONG_PRESS = 500;
const EDGE = 100;

/** Cards below each other. A held one can be dragged to another place. */
export function DraggableCards<Item>({
  data,
  keyOf,
  drawCard,
  withHandles = false,
  gap = 0,
  scrollView,
  covered = AppConstants.tabBarHeight,
  onDrag,
  onRearrange,
}: Props<Item>) {
  const page = useAnimatedRef<ScrollView>();
  useEffect(() => {
    if (scrollView.current) page(scrollView.current);
  }, [page, scrollView]);

  // Cards that are to stay where they were are put back only by another order, so the dropped one is drawn once.
  const [dropped, setDropped] = useState<string[] | null>(null);
  useEffect(() => {
    if (!dropped) return;
    const timer = setTimeout(() => setDropped(null));
    return () => clearTimeout(timer);
  }, [dropped]);
  // The order of a running drag: the library forgets it when cards are added, until the finger moves again.
  const order = useRef<string[] | null>(null);

  const move = useMover({
    items: data,
    keyOf,
    onMove(arranged, key) {
      onDrag(key);
      onDrag(null);
      onRearrange(arranged);
    },
  });

  const drag = useScrollAlong(
    ({key}) => onDrag(key),
    ({indexToKey}: SortableGridDragEndParams<Item>) => {
      const arranged = inOrder(data, order.current ?? indexToKey, keyOf);
      order.current = null;
      onDrag(null);
      setDropped(arranged.map(keyOf));
      onRearrange(arranged);
    },
  );
  const edges: [number, number] = [EDGE, EDGE + covered];
  return (
    <Sortable.Grid
      data={dropped ? inOrder(data, dropped, keyOf) : data}
      keyExtractor={keyOf}
      renderItem={({item, index}) => (
        <Movable itemKey={keyOf(item)} index={index} isLast={index === data.length - 1} onMove={move}>
          {drawCard(item, index)}
        </Movable>
      )}
      customHandle={withHandles}
      rowGap={gap}
      dragActivationDelay={LONG_PRESS}
      activeItemScale={1.02}
      enableActiveItemSnap={false}
      itemsLayoutTransitionMode="reorder"
      // A card that grows pushes the next one away a moment later, and must not be covered by it until then.
      stackingOrder="desc"
      overDrag="vertical"
      scrollableRef={page}
      autoScrollActivationOffset={edges}
      autoScrollMaxOverscroll={edges}
      {...drag}
      onOrderChange={({indexToKey}) => {
        order.current = indexToKey;
      }}
    />
  );
}
