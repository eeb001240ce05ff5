/*
 * Lets a finger pull a list beyond its end in the browser, by pointer events on the area's node. A
 * touch starts undecided; `follow` turns it into a pull, a reported drag or nothing, and `end`
 * settles whether it refreshes. The state lives in refs and `move` writes the transform straight
 * to the content's node, so a pull sets no React state here. After a refreshing pull the content
 * stays at half the way, and further pulls are ignored, until the owner calls `moveBack`.
 */
import {
  createContext,
  useContext,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {ScrollView, StyleSheet, View, type ViewStyle} from 'react-native';
import {stopClicksOfDrags} from './clicksOfDrags';
import type * as phone from './pullArea';
import {REPORTED_WAY} from './pullLimits';

/** Back to its place, or to where the loader is seen. */
const GLIDE = 'transform 300ms ease-in-out';

const IsPullable = createContext(false);

/** The touch of this moment. */
type Touch = {x: number; y: number; phase: 'undecided' | 'pulling' | 'reported'};

/** By the browser's own events: nothing that animates or knows gestures must be loaded before a list is shown. */
export const PullArea: typeof phone.PullArea = ({
  loader,
  children,
  limits,
  isInverted,
  refreshHeight,
  refreshOffsetY,
  onBegin,
  onPull,
  onEnd,
  onReport,
  onlyReports,
  pulled,
  style,
  ref,
}) => {
  const area = useRef<View>(null);
  const content = useRef<View>(null);
  const offset = useRef(0);
  const way = useRef(0);
  const touch = useRef<Touch | null>(null);
  const isPulling = useRef(false);
  const isRefreshing = useRef(false);

  // `way` stays positive even when an inverted list moves up. Without a transition the content
  // sticks to the finger.
  const move = (distance: number, transition = '') => {
    way.current = distance;
    pulled?.set(distance);
    const transform = `translateY(${isInverted ? -distance : distance}px)`;
    Object.assign((content.current as unknown as HTMLElement).style, {transition, transform});
  };

  useImperativeHandle(ref, () => ({
    moveBack: () => {
      isPulling.current = false;
      isRefreshing.current = false;
      if (way.current) move(0, isInverted ? '' : GLIDE);
    },
    noteOffset: y => {
      offset.current = y;
    },
  }));

  const begin = useEffectEvent(({clientX: x, clientY: y, isPrimary, button}: PointerEvent) => {
    touch.current = limits.isEnabled && isPrimary && button === 0 ? {x, y, phase: 'undecided'} : null;
  });
  const follow = useEffectEvent((event: PointerEvent) => {
    const {current} = touch;
    if (!current || !event.isPrimary) return;
    const down = event.clientY - current.y;
    // With `begin` 25 and `sideways` 10, a finger 25 pixels down begins the pull, but 11 pixels
    // sideways before that drop the touch until the next press. `y` is then set anew, so the pull
    // counts from 0 and doesn't jump.
    if (current.phase === 'undecided') {
      const [up, against] = limits.end;
      const gaveUp = Math.abs(event.clientX - current.x) > limits.sideways || down < up || down > against;
      if (gaveUp || !limits.isEnabled) touch.current = null;
      else if (isInverted ? down <= limits.begin : down >= limits.begin)
        touch.current = {x: 0, y: event.clientY, phase: onlyReports?.get() ? 'reported' : 'pulling'};
      return;
    }
    // What lies around the list must not follow the same finger.
    event.stopPropagation();
    // Not turned round for inverted lists: 40 pixels down report 110, 40 up report 190.
    if (current.phase === 'reported' && onReport) {
      onReport(REPORTED_WAY - down);
      return;
    }
    const distance = isInverted ? -down : down;
    if (isRefreshing.current || distance < 0) return;
    if (!isPulling.current) {
      // Asked at each move until the pull takes hold, so one touch can still begin it once the
      // list is back at its top.
      if (offset.current > refreshOffsetY) return;
      isPulling.current = true;
      onBegin();
    }
    move(Math.min(distance, refreshHeight));
    onPull(way.current);
  });
  const end = useEffectEvent(({isPrimary}: PointerEvent) => {
    const {current} = touch;
    if (!isPrimary) return;
    touch.current = null;
    if (!current || current.phase === 'undecided') return;
    const hasPulled = isPulling.current && !isRefreshing.current;
    // With a height of 100, letting go at 60 refreshes and glides back to 50; at 40 it doesn't
    // refresh.
    const refreshes = hasPulled && way.current >= refreshHeight / 2;
    if (refreshes) {
      isRefreshing.current = true;
      move(refreshHeight / 2, GLIDE);
    }
    // Without a refresh nothing is reset here: until `moveBack` the content stays where it was
    // left, and a next pull would not call `onBegin`.
    onEnd(refreshes, hasPulled);
  });

  // Listens once for the area's whole life; the effect events still see the newest props. A
  // `pointercancel`, sent when the browser takes the finger for scrolling, ends a pull as lifting
  // does.
  useLayoutEffect(() => {
    const node = area.current as unknown as HTMLElement;
    const events = {pointerdown: begin, pointermove: follow, pointerup: end, pointercancel: end};
    const listeners = Object.entries(events).map(([name, handle]) => {
      const listener = (event: Event) => handle(event as PointerEvent);
      node.addEventListener(name, listener);
      return () => node.removeEventListener(name, listener);
    });
    const stops = [...listeners, stopClicksOfDrags(area.current)];
    return () => stops.forEach(stop => stop());
  }, []);

  return (
    <View ref={area} style={[styles.fill, limits.isEnabled && styles.pullable, style]}>
      {loader}
      <View ref={content} style={styles.fill}>
        <IsPullable value={true}>{children}</IsPullable>
      </View>
    </View>
  );
};

/**
 * Outside an area it is a plain scroll view. Inside, `touchAction` follows the offset; the props
 * are spread first, so that the caller's `style` and `onScroll` are joined in, not lost.
 */
export const PullableScrollView: typeof phone.PullableScrollView = props => {
  const isPullable = useContext(IsPullable);
  const [isAtTop, setAtTop] = useState(true);
  if (!isPullable) return <ScrollView {...props} />;
  const {style, onScroll} = props;
  return (
    <ScrollView
      {...props}
      style={[style, isAtTop ? styles.atTop : styles.below]}
      onScroll={event => {
        setAtTop(event.nativeEvent.contentOffset.y <= 0);
        onScroll?.(event);
      }}
    />
  );
};

// A layer of its own: otherwise each step of a scroll paints the rows anew.
const layer = {willChange: 'transform'};
const styles = StyleSheet.create({
  fill: {flex: 1},
  pullable: {userSelect: 'none', touchAction: 'pan-y'} as ViewStyle,
  // The browser decides by itself which way a finger scrolls. At the top it may take only the way down the list.
  atTop: {...layer, touchAction: 'pan-down'} as ViewStyle,
  below: {...layer, touchAction: 'pan-y'} as ViewStyle,
});
