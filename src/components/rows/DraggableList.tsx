import {useRef, useState, useSyncExternalStore, type ComponentProps, type ReactNode} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {unseen} from '#/platform/drawing/unseen';
import {CardGrounds} from './CardGrounds';
import {DraggableCards} from './DraggableCards';
import {inOrder} from './inOrder';
import {useSight, type Sight} from './sight';
import {SCREENFUL, useGradually} from './useGradually';

type Props<Item> = ComponentProps<typeof DraggableCards<Item>> & {
  /** All cards are that high; the first one that is drawn puts it right. */
  cardHeight: number;
  /** Of what stands for the cards that aren't drawn yet. */
  groundStyle?: StyleProp<ViewStyle>;
};

/** The browser would keep them in sight when cards come above them, and so scroll on to the list's end. */
const notFollowed = {overflowAnchor: 'none'} as ViewStyle;

/** Any number of cards that can be dragged. They are drawn as the reader comes near to them. */
export function DraggableList<Item>({
  data: newest,
  keyOf,
  drawCard,
  cardHeight,
  groundStyle,
  gap = 0,
  onDrag,
  onRearrange,
  ...cards
}: Props<Item>) {
  const list = useRef<View>(null);
  const sight = useSight(list);
  const [height, setHeight] = useState(cardHeight);
  const step = height + gap;
  /** From a lift to the drop the cards keep their order: newer prices may bring another one, which would end the drag. */
  const [order, setOrder] = useState<string[] | null>(null);
  const data = order ? inOrder(newest, order, keyOf) : newest;
  /** The card that was dragged or moved last. It may be moved out of sight by its actions: then the list goes on below it. */
  const [held, setHeld] = useState<string | null>(null);
  const leastCount = data.findIndex(item => keyOf(item) === held) + 1 + SCREENFUL;
  const reached = useSyncExternalStore(sight.watch, () =>
    Math.min(data.length, Math.max(leastCount, Math.ceil(sight.getReached() / step))),
  );
  const count = useGradually(reached);
  const missing = data.length - count;
  return (
    // The whole height from the start: otherwise a tap on what is below might hit a card that came just now.
    // A dragged card passes over what is below.
    <View ref={list} collapsable={false} style={{minHeight: data.length * step - gap, zIndex: 1}}>
      <DraggableCards
        {...cards}
        keyOf={keyOf}
        data={data.slice(0, count)}
        drawCard={(item, index) => (
          <NearRow
            sight={sight}
            top={index * step}
            height={height}
            // A dragged card has left its place, and a moved one keeps the focus. The first one tells how high they are in
            // the user's font size.
            stays={!index || keyOf(item) === held}
            onHeight={index ? undefined : setHeight}
          >
            {drawCard(item, index)}
          </NearRow>
        )}
        gap={gap}
        onDrag={key => {
          if (key) setHeld(key);
          setOrder(key ? data.map(keyOf) : null);
          onDrag(key);
        }}
        onRearrange={arranged => onRearrange([...arranged, ...data.slice(count)])}
      />
      {missing ? (
        <View style={[{marginTop: gap, marginBottom: -gap}, notFollowed]}>
          <CardGrounds count={missing} height={height} gap={gap} style={groundStyle} />
        </View>
      ) : null}
    </View>
  );
}

type RowProps = {
  sight: Sight;
  top: number;
  height: number;
  /** Also far from the reader's sight. */
  stays: boolean;
  onHeight?: (height: number) => void;
  children: ReactNode;
};

/**
 * A row is drawn when it first comes near. Far from the reader's sight it is left as it is, whatever changes, unless it has
 * the focus: the browser would lose that, and with it the list that the keyboard scrolls.
 */
function NearRow({sight, top, height, stays, onHeight, children}: RowProps) {
  const [hasFocus, setFocus] = useState(false);
  const isNear = useSyncExternalStore(sight.watch, () => stays || hasFocus || sight.holds(top, top + height));
  const [drawn, setDrawn] = useState(isNear ? children : null);
  if (isNear && drawn !== children) setDrawn(children);
  return (
    <View
      style={isNear ? null : unseen(height)}
      onFocus={() => setFocus(true)}
      onBlur={() => setFocus(false)}
      onLayout={onHeight && (({nativeEvent}) => onHeight(nativeEvent.layout.height))}
    >
      {drawn}
    </View>
  );
}
