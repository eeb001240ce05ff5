import {
  useDeferredValue,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type ReactNode,
  type Ref,
} from 'react';
import {StyleSheet, View, useWindowDimensions, type StyleProp, type ViewStyle} from 'react-native';
import {GestureDetector} from 'react-native-gesture-handler';
import {useSharedValue} from 'react-native-reanimated';
import {stopClicksOfDrags} from '#/platform/drawing/clicksOfDrags';
import {CarouselPage} from './CarouselPage';
import {CarouselSteps} from './CarouselSteps';
import {nearestTurn, placeOf, wrapped, type CarouselMode} from './carouselPlaces';
import {useSideSwipe} from './useSideSwipe';

export type CarouselHandle = {
  scrollTo: (to: {index: number; animated?: boolean}) => void;
  next: (by?: {animated?: boolean; count?: number}) => void;
  prev: (by?: {animated?: boolean; count?: number}) => void;
  getCurrentIndex: () => number;
};

type Props<T> = CarouselMode & {
  data: readonly T[];
  renderItem: (page: {item: T; index: number}) => ReactNode;
  defaultIndex?: number;
  /** Receives the page that the carousel has come to rest on. */
  onSnapToItem?: (index: number) => void;
  /** The first page follows the last one. */
  loop?: boolean;
  /** How many pages are drawn, the current one in their middle; without it all of them. */
  windowSize?: number;
  enabled?: boolean;
  onRef?: Ref<CarouselHandle>;
  /** Gives the height, which the pages fill. */
  style?: StyleProp<ViewStyle>;
};

/** Earlier than the pager around it, which so leaves the swipe to the carousel. */
const SLOP = 5;
const GLIDE = 100;

/** Pages as wide as the carousel that turn one by one. Index 0 is the first page in reading order. */
export function BaseCarousel<T>({
  data,
  renderItem,
  defaultIndex = 0,
  onSnapToItem,
  loop = true,
  windowSize = Infinity,
  mode,
  modeConfig,
  enabled = true,
  onRef,
  style,
}: Props<T>) {
  const count = data.length;
  const isEndless = loop && count > 1;
  const area = useRef<View>(null);
  const [shown, setShown] = useState(defaultIndex);
  const middle = useDeferredValue(shown);
  const width = useSharedValue(useWindowDimensions().width);
  // Both count on over the ends of a carousel that has none.
  const position = useSharedValue(defaultIndex);
  const goal = useSharedValue(defaultIndex);
  const told = useSharedValue(defaultIndex);

  if (count && shown >= count) setShown(count - 1);

  const tell = (index: number) => {
    if (told.get() === index) return;
    told.set(index);
    onSnapToItem?.(index);
  };
  const show = (place: number) => setShown(wrapped(place, count));
  const settle = (place: number) => {
    show(place);
    tell(wrapped(place, count));
  };
  const {pan, glideTo, aimAt} = useSideSwipe({
    position,
    goal,
    width,
    last: isEndless ? undefined : count - 1,
    slop: SLOP,
    duration: GLIDE,
    enabled: enabled && count > 1,
    onHold: show,
    onSettle: settle,
  });

  const jumpTo = (place: number) => {
    aimAt(place);
    position.set(place);
  };
  const go = (place: number, animated: boolean) => {
    const index = isEndless ? place : Math.min(count - 1, Math.max(0, place));
    if (animated) {
      show(index);
      glideTo(index);
    } else {
      jumpTo(index);
      settle(index);
    }
  };
  const turnTo = (index: number, animated: boolean) =>
    go(isEndless ? nearestTurn(index, goal.get(), count) : index, animated);
  useImperativeHandle(onRef, () => ({
    scrollTo: ({index, animated = false}) => turnTo(index, animated),
    next: ({animated = true, count: pages = 1} = {}) => go(goal.get() + pages, animated),
    prev: ({animated = true, count: pages = 1} = {}) => go(goal.get() - pages, animated),
    getCurrentIndex: () => wrapped(goal.get(), count),
  }));

  // With other pages, the place starts from the shown one again.
  const startAgain = useEffectEvent(() => {
    jumpTo(shown);
    tell(shown);
  });
  useLayoutEffect(() => startAgain(), [count]);
  useLayoutEffect(() => stopClicksOfDrags(area.current!), []);

  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View
        ref={area}
        style={[styles.window, style]}
        onLayout={({nativeEvent}) => width.set(nativeEvent.layout.width)}
      >
        {data.map((item, index) =>
          index === shown || Math.abs(placeOf(index, middle, count, isEndless)) <= windowSize / 2 ? (
            <CarouselPage
              key={index}
              index={index}
              count={count}
              isEndless={isEndless}
              position={position}
              width={width}
              mode={mode}
              modeConfig={modeConfig}
              isShown={index === shown}
            >
              {renderItem({item, index})}
            </CarouselPage>
          ) : null,
        )}
        {enabled && count > 1 ? (
          <CarouselSteps index={shown} count={count} onTurn={pages => go(goal.get() + pages, true)} />
        ) : null}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  window: {width: '100%', overflow: 'hidden'},
});
