import {useState} from 'react';
import {Pressable, View, type StyleProp, type ViewStyle} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import Animated, {
  clamp,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {QvBaseImage} from './QvBaseImage';

type Props = {
  source: string;
  width: number;
  height: number;
  onTap?: () => void;
  /** It stands on a page that a swipe turns, unless the picture is enlarged. */
  isPaged?: boolean;
  style?: StyleProp<ViewStyle>;
};

const MOST = 5;
/** What two taps enlarge to. */
const CLOSER = 2.5;

/** A picture that two fingers or two taps enlarge, and that can then be moved about. */
export function ZoomPicture({source, width, height, onTap, isPaged = false, style}: Props) {
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const start = useSharedValue({scale: 1, x: 0, y: 0});

  const [isLarge, setLarge] = useState(false);
  useAnimatedReaction(
    () => scale.value > 1,
    (now, before) => {
      if (isPaged && now !== before) scheduleOnRN(setLarge, now);
    },
  );

  const begin = () => {
    'worklet';
    start.value = {scale: scale.value, x: x.value, y: y.value};
  };
  /** Keeps the picture's edges outside of the frame. */
  const moveTo = (toX: number, toY: number) => {
    'worklet';
    const [roomX, roomY] = [(width * (scale.value - 1)) / 2, (height * (scale.value - 1)) / 2];
    x.value = clamp(toX, -roomX, roomX);
    y.value = clamp(toY, -roomY, roomY);
  };
  const pinch = Gesture.Pinch()
    .onStart(begin)
    .onUpdate(({scale: by, focalX, focalY}) => {
      scale.value = clamp(start.value.scale * by, 1, MOST);
      // What lies between the fingers stays there.
      const grown = scale.value / start.value.scale;
      const [fromX, fromY] = [focalX - width / 2, focalY - height / 2];
      moveTo(fromX - (fromX - start.value.x) * grown, fromY - (fromY - start.value.y) * grown);
    });
  const drag = Gesture.Pan()
    .enabled(!isPaged || isLarge)
    .minDistance(isPaged ? 2 : 5)
    .maxPointers(1)
    .onStart(begin)
    .onUpdate(({translationX, translationY}) => {
      moveTo(start.value.x + translationX, start.value.y + translationY);
    });
  const twoTaps = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(() => {
      const isEnlarged = scale.value > 1;
      scale.value = withTiming(isEnlarged ? 1 : CLOSER);
      x.value = withTiming(0);
      y.value = withTiming(0);
    });
  const tap = Gesture.Tap().onEnd(() => {
    if (onTap) scheduleOnRN(onTap);
  });
  const gesture = Gesture.Race(Gesture.Simultaneous(pinch, drag), Gesture.Exclusive(twoTaps, tap));

  const placed = useAnimatedStyle(() => ({
    transform: [{translateX: x.value}, {translateY: y.value}, {scale: scale.value}],
  }));
  return (
    // Takes the taps that would otherwise reach what lies behind the picture.
    <Pressable accessible={false} tabIndex={-1} style={style}>
      <GestureDetector gesture={gesture}>
        <View role="img" style={{width, height}}>
          <Animated.View style={placed}>
            <QvBaseImage source={source} width={width} height={height} resizeMode="contain" />
          </Animated.View>
        </View>
      </GestureDetector>
    </Pressable>
  );
}
