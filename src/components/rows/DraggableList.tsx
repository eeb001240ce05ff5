import {useRef, useState, useSyncExternalStore, type ComponentProps, type ReactNode} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {unseen} from '#/platform/drawing/unseen';
import {CardGrounds} from './CardGrounds';
import {DraggableCards} from './DraggableCards';
import {useSight, type Sight} from './sight';
import {SCREENFUL, useGradually} from './useGradually';

type Props<Item> = ComponentProps<typeof DraggableCards<Item>> & {
  /** All cards are that high; the first one that is drawn puts it right. */
  cardHeight: number;
  /** Of what stands for the cards that aren't drawn yet. */
  groundStyle?: StyleProp<ViewStyle>;
};

/** Any number of cards that can be dragged. They are drawn as the reader comes near to them. */
export function DraggableList<Item>({
  data,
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
  const reached = useSyncExternalStore(sight.watch, () =>
    Math.min(data.length, Math.max(SCREENFUL, Math.ceil(sight.getReached() / step))),
  );
  const count = useGradually(reached);
  const missing = data.length - count;
  const [dragged, setDragged] = useState<string | null>(null);
  return (
    // The whole height from the start: otherwise a tap on what is below might hit a card that came just now.
    <View ref={list} collapsable={false} style={{minHeight: data.length * step - gap}}>
      <DraggableCards
        {...cards}
        keyOf={keyOf}
        data={data.slice(0, count)}
        drawCard={(item, index) => (
          <NearRow
            sight={sight}
            top={index * step}
            height={height}
            // A dragged card has left its place. The first one tells how high they are in the user's font size.
            stays={!index || keyOf(item) === dragged}
            onHeight={index ? undefined : setHeight}
          >
            {drawCard(item, index)}
          </NearRow>
        )}
        gap={gap}
        onDrag={key => {
          setDragged(key);
          onDrag(key);
        }}
        onRearrange={arranged => onRearrange([...arranged, ...data.slice(count)])}
      />
      {missing ? (
        <View style={{marginTop: gap, marginBottom: -gap}}>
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

/** Far from the reader's sight a row is left as it is: what has changed shows when it comes near. */
function NearRow({sight, top, height, stays, onHeight, children}: RowProps) {
  const isNear = useSyncExternalStore(sight.watch, () => stays || sight.holds(top, top + height));
  const [drawn, setDrawn] = useState(children);
  if (isNear && drawn !== children) setDrawn(children);
  return (
    <View
      style={isNear ? null : unseen(height)}
      onLayout={onHeight && (({nativeEvent}) => onHeight(nativeEvent.layout.height))}
    >
      {drawn}
    </View>
  );
}
