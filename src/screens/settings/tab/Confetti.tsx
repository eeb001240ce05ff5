/*
 * Draws a burst of coloured pieces that all run on one shared value, `time`, going from 0 to 1.
 * `Confetti` starts it, and each `Piece` derives its own place, turn and opacity from it, so no
 * render is needed between frames.
 */
import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

const PIECES = 200;
const DELAY = 100;
const DURATION = 3500;
const paints = ['#FFE600', '#34C800', '#0075FF', '#E05353', '#EB8F00', '#B4C5CE'];

/** The same for every burst: a number from 0 to 1 for each piece and use. */
const scattered = (piece: number, use: number) =>
  Math.abs(Math.sin(piece * 12.9898 + use * 78.233) * 43758.5) % 1;

/**
 * Worked out once, when the module loads. The ranges are 60 to 520 for the reach, 120 to 1020 for
 * the drop and 1 to 6 for the turns.
 */
const pieces = Array.from({length: PIECES}, (_, piece) => ({
  color: paints[piece % paints.length],
  reach: 60 + 460 * scattered(piece, 1),
  drop: 120 + 900 * scattered(piece, 2),
  turns: 1 + 5 * scattered(piece, 3),
}));

/** A burst of paper from the upper left corner, once; it takes no touches. */
export function Confetti({onEnd}: {onEnd: () => void}) {
  const time = useSharedValue(0);
  useEffect(() => {
    time.set(withDelay(DELAY, withTiming(1, {duration: DURATION, easing: Easing.out(Easing.quad)})));
    // Fires after 100 + 3500 = 3600 ms, when the last piece has faded; unmounting earlier cancels
    // it.
    const timer = setTimeout(onEnd, DELAY + DURATION);
    return () => clearTimeout(timer);
  }, [time, onEnd]);
  return (
    <View aria-hidden style={styles.layer}>
      {pieces.map((piece, index) => (
        <Piece key={index} {...piece} time={time} />
      ))}
    </View>
  );
}

type PieceProps = (typeof pieces)[number] & {time: SharedValue<number>};

function Piece({color, reach, drop, turns, time}: PieceProps) {
  // The root makes a piece shoot sideways first and the square makes it fall later: at 0.25 it has
  // covered half its reach but a sixteenth of its drop.
  const flying = useAnimatedStyle(() => {
    const now = time.get();
    return {
      opacity: 1 - now,
      transform: [
        {translateX: reach * Math.sqrt(now)},
        {translateY: drop * now * now},
        {rotate: `${360 * turns * now}deg`},
      ],
    };
  });
  return <Animated.View style={[styles.piece, {backgroundColor: color}, flying]} />;
}

const styles = StyleSheet.create({
  layer: {...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none'},
  piece: {position: 'absolute', top: 0, left: -10, width: 8, height: 12},
});
