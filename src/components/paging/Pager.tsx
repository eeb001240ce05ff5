import {
  memo,
  useDeferredValue,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type ReactNode,
  type Ref,
} from 'react';
import {StyleSheet, View, useWindowDimensions, type ViewStyle} from 'react-native';
import {GestureDetector} from 'react-native-gesture-handler';
import Animated, {useAnimatedStyle, useSharedValue, type SharedValue} from 'react-native-reanimated';
import {stopClicksOfDrags} from '#/platform/drawing/clicksOfDrags';
import {setMoving} from '#/platform/drawing/stillness';
import {outOfReach} from './outOfReach';
import {forwardSign, useSideSwipe} from './useSideSwipe';
import {PageDistance} from './WhenStill';

export type PagerHandle = {
  /** Shows a page at once, also in the middle of a swipe; a page that doesn't exist changes nothing. */
  goToPage: (index: number) => void;
};

type Props = {
  /** One for each page, in reading order; a page keeps its state while its key stays. */
  keys: readonly string[];
  /** Keep it the same function while the pages stay the same: a new one draws the near pages anew. */
  renderPage: (index: number) => ReactNode;
  /** Receives the place between the pages, 1.5 halfway from page 1 to page 2. Make it start at `initialPage`. */
  position: SharedValue<number>;
  initialPage?: number;
  swipeEnabled?: boolean;
  /** Told once for each page that the user or the program has settled on. */
  onPageChange?: (index: number) => void;
  ref?: Ref<PagerHandle>;
};

/** Inner gestures that go sideways begin earlier and so come first. */
const SLOP = 10;
const GLIDE = 250;

/** Pages side by side that follow the finger or the mouse. Index 0 is the first page in reading order. */
export function Pager({
  keys,
  renderPage,
  position,
  initialPage = 0,
  swipeEnabled = true,
  onPageChange,
  ref,
}: Props) {
  const last = keys.length - 1;
  const [shown, setShown] = useState({index: initialPage, jumps: true});
  // In the browser, drawing a page stalls the swipe of that moment, so the neighbours come after the shown one.
  const middle = useDeferredValue(shown.index);
  const row = useRef<View>(null);
  const width = useSharedValue(useWindowDimensions().width);
  const told = useSharedValue(initialPage);
  const goal = useSharedValue(initialPage);
  if (shown.index > last && last >= 0) setShown({index: last, jumps: true});

  const tell = (index: number) => {
    if (told.get() === index) return;
    told.set(index);
    onPageChange?.(index);
  };
  // Draws while nothing moves: after a glide, or when a finger stops one.
  const show = (index: number) => setShown(now => (now.index === index ? now : {index, jumps: false}));
  const {pan, aimAt} = useSideSwipe({
    position,
    goal,
    width,
    last,
    slop: SLOP,
    duration: GLIDE,
    enabled: swipeEnabled && last > 0,
    onHold: index => {
      setMoving(true);
      show(index);
    },
    onSettle: index => {
      show(index);
      tell(index);
      setMoving(false);
    },
  });

  useImperativeHandle(ref, () => ({
    goToPage: index => {
      if (index < 0 || index > last) return;
      aimAt(index);
      setShown({index, jumps: true});
    },
  }));
  // The pages move in the moment in which the new one is drawn.
  const jump = useEffectEvent((index: number) => {
    aimAt(index);
    position.set(index);
    tell(index);
    setMoving(false);
  });
  useLayoutEffect(() => {
    if (shown.jumps) jump(shown.index);
  }, [shown]);
  useLayoutEffect(() => stopClicksOfDrags(row.current), []);

  const forward = forwardSign();
  const moving = useAnimatedStyle(() => ({
    transform: [{translateX: forward * position.get() * width.get()}],
  }));
  const part = 100 / keys.length;
  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View ref={row} style={styles.window} onLayout={({nativeEvent}) => width.set(nativeEvent.layout.width)}>
        {/* As wide as all pages together, so that each page lies inside its parent, also for touches. */}
        <Animated.View style={[styles.row, {width: `${keys.length * 100}%`}, moving]}>
          {keys.map((key, index) => (
            <View
              key={key}
              {...(index === shown.index ? null : outOfReach)}
              style={[
                styles.page,
                {start: `${index * part}%`, width: `${part}%`},
                Math.abs(index - shown.index) > 1 && styles.far,
              ]}
            >
              <PageDistance value={Math.min(2, Math.abs(index - shown.index))}>
                <Page
                  index={index}
                  isNear={index === shown.index || Math.abs(index - middle) <= 1}
                  renderPage={renderPage}
                />
              </PageDistance>
            </View>
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

/** Drawn when it first comes near; far away it keeps its last drawing and its scroll place. */
const Page = memo(
  function Page({index, isNear, renderPage}: Pick<Props, 'renderPage'> & {index: number; isNear: boolean}) {
    const [isVisited, setVisited] = useState(isNear);
    if (isNear && !isVisited) setVisited(true);
    return isVisited ? renderPage(index) : null;
  },
  (drawn, next) =>
    !next.isNear || (drawn.isNear && drawn.index === next.index && drawn.renderPage === next.renderPage),
);

const styles = StyleSheet.create({
  window: {flex: 1, overflow: 'hidden'},
  // A layer of its own: otherwise the browser paints the pages anew at each step.
  row: {flex: 1, willChange: 'transform'} as ViewStyle,
  page: {position: 'absolute', top: 0, bottom: 0, contain: 'strict'} as ViewStyle,
  // The browser would lay out and paint them with each frame.
  far: {contentVisibility: 'hidden'} as ViewStyle,
});
