/*
 * Turns a touch into the index of the nearest point and shows guide, circle and tooltip there. The
 * index lives in the shared value picked, which the gesture sets on the UI thread; guide and
 * circle follow it there directly. A reaction hands each new index to write on the React Native
 * thread, which fills the live texts, then works out the tooltip's width and place and passes them
 * on through tip. A new series sets picked back to NONE.
 */
import {useEffect, useRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import Animated, {useAnimatedReaction, useAnimatedStyle, useSharedValue} from 'react-native-reanimated';
import Svg, {Line} from 'react-native-svg';
import {scheduleOnRN} from 'react-native-worklets';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {LiveText, type LiveTextHandle} from '#/platform/drawing/liveText';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {CHART_HEIGHT, DASHES, nearestPoint, textWidth, tooltipLeft, type Spacing} from './chartGeometry';

/** What the tooltip says about a point. */
type PointText = {date: string; values: string[]};

type Props = {
  /** A new one forgets the picked point. */
  series: unknown;
  spacing: Spacing;
  /** Of the whole chart, over which the tooltip moves. */
  width: number;
  describe: (index: number) => PointText;
  /** The last value, for who can't see the curve. */
  latest: string;
  /** Stands before each value. */
  letters?: readonly string[];
  /** Where the points of a line lie; candles have no circle. */
  heights?: number[];
  hasGuide?: boolean;
};

/**
 * Stands for no point, as 0 is the first one.
 */
const NONE = -1;
const TIP_TOP = 10;
/** Begins before the pager around a chart, which then keeps still. */
const SLOP = 5;
/**
 * One shared array, since write tells by identity whether the caller gave letters of its own; a
 * fresh [''] would count as letters.
 */
const noLetters = [''];

/** Picks the point under a finger. While it moves, only guide, circle and tooltip do, and nothing is drawn anew. */
export function ChartPicker({
  series,
  spacing,
  width,
  describe,
  latest,
  letters = noLetters,
  heights,
  hasGuide = true,
}: Props) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  const picked = useSharedValue(NONE);
  // Place and size of the tooltip. write sets left and width, onLayout sets height, and each keeps
  // what the other wrote. The gesture needs all three to tell a touch on the tooltip.
  const tip = useSharedValue({left: 0, width: 0, height: 0});
  const dateLine = useRef<LiveTextHandle>(null);
  // Filled by the refs below, one per letter; a value beyond them is dropped by the ?. in write.
  const valueLines = useRef<(LiveTextHandle | null)[]>([]);
  const {first, step} = spacing;
  const dateStyle = getStyle(styles.date);
  const valueStyle = getStyle(styles.value);

  useEffect(() => picked.set(NONE), [series, picked]);

  const write = (index: number) => {
    const {date, values} = describe(index);
    dateLine.current?.write(date);
    values.forEach((value, line) => valueLines.current[line]?.write(value));
    const longest = Math.max(...values.map(({length}) => length));
    const tipWidth = Math.max(
      textWidth(date.length, dateStyle.fontSize!),
      // The letters before the values need some room, too.
      textWidth(longest, valueStyle.fontSize!, letters === noLetters ? undefined : 0.8),
    );
    // first + index * step is the point's x: with first 5 and step 10, index 3 lies at 35.
    const left = tooltipLeft(first + index * step, tipWidth, width);
    tip.set(({height}) => ({left, width: tipWidth, height}));
  };
  useAnimatedReaction(
    () => picked.get(),
    index => {
      // write calls describe and the text handles, which live on the React Native thread, so the
      // worklet can only schedule it.
      if (index !== NONE) scheduleOnRN(write, index);
    },
  );
  const pick = (x: number) => {
    'worklet';
    picked.set(nearestPoint(x, spacing));
  };
  // A sideways move of 5 activates the pan, while 10 up or down first makes it fail and leaves the
  // move to a scroll view around it.
  const pan = Gesture.Pan()
    .activeOffsetX([-SLOP, SLOP])
    .failOffsetY([-2 * SLOP, 2 * SLOP])
    .onBegin(({x, y}) => {
      // Runs at touch down, so a tap is enough to pick. A touch on the open tooltip closes it
      // instead; moving on sideways from there picks again in onStart. The check against NONE
      // matters because tip keeps its last place while the tooltip is hidden, and a touch there
      // must pick.
      const {left, width: across, height} = tip.get();
      const isOnTip = x >= left && x <= left + across && y >= TIP_TOP && y <= TIP_TOP + height;
      if (isOnTip && picked.get() !== NONE) picked.set(NONE);
      else pick(x);
    })
    .onStart(({x}) => pick(x))
    .onUpdate(({x}) => pick(x));

  // Half of the guide's width of 1 is taken off, so that its middle lies on the point; the circle,
  // 8 wide, takes off 4 both ways.
  const guide = useAnimatedStyle(() => ({
    opacity: hasGuide && picked.get() !== NONE ? 1 : 0,
    transform: [{translateX: first + picked.get() * step - 0.5}],
  }));
  const circle = useAnimatedStyle(() => ({
    opacity: picked.get() === NONE ? 0 : 1,
    transform: [
      {translateX: first + picked.get() * step - 4},
      {translateY: (heights?.[picked.get()] ?? 0) - 4},
    ],
  }));
  const tooltip = useAnimatedStyle(() => ({
    opacity: picked.get() === NONE ? 0 : 1,
    width: tip.get().width,
    transform: [{translateX: tip.get().left}],
  }));
  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View accessible role="img" aria-label={`${say('chart')}: ${latest}`} style={StyleSheet.absoluteFill}>
        <Animated.View style={[still.guide, guide]}>
          <Svg width={1} height={CHART_HEIGHT}>
            <Line x1={0.5} x2={0.5} y2={CHART_HEIGHT} stroke={getColor('qvLight')} strokeDasharray={DASHES} />
          </Svg>
        </Animated.View>
        {heights ? <Animated.View style={[getStyle(styles.circle), circle]} /> : null}
        <Animated.View
          onLayout={({nativeEvent: {layout}}) => tip.set(now => ({...now, height: layout.height}))}
          style={[getStyle(styles.tooltip), AppConstants.shadow, tooltip]}
        >
          <LiveText ref={dateLine} style={dateStyle} />
          {letters.map((letter, line) => (
            <View key={line} style={still.row}>
              {letter ? <QVText style={getStyle(styles.letter)}>{letter}</QVText> : null}
              <LiveText
                ref={text => {
                  valueLines.current[line] = text;
                }}
                style={valueStyle}
              />
            </View>
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const still = StyleSheet.create({
  guide: {position: 'absolute', top: 0, left: 0, width: 1, height: CHART_HEIGHT, pointerEvents: 'none'},
  row: {flexDirection: 'row', justifyContent: 'center'},
});

const styles = styleTable({
  circle: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 8,
    height: 8,
    borderRadius: 4,
    borderWidth: 2,
    borderColor: 'qvBlue',
    backgroundColor: 'white',
    pointerEvents: 'none',
  },
  tooltip: {
    position: 'absolute',
    top: TIP_TOP,
    left: 0,
    paddingVertical: 4,
    borderRadius: 8,
    backgroundColor: 'default_dark_grey',
    pointerEvents: 'none',
  },
  date: {fontSize: 9, lineHeight: 12, fontFamily: font(400), color: 'qvLight', textAlign: 'center'},
  letter: {fontSize: 12, lineHeight: 16, fontFamily: font(500), color: 'qvYellow'},
  value: {fontSize: 12, lineHeight: 16, fontFamily: font(600), color: 'dark_white', textAlign: 'center'},
});
