import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated from 'react-native-reanimated';

const DURATION = 3500;
/** So many pieces are drawn in one frame: all at once would hold up the moment that they celebrate. */
const HANDFUL = 20;
const paints = ['#FFE600', '#34C800', '#0075FF', '#E05353', '#EB8F00', '#B4C5CE'];

/** The same for every burst: a number from 0 to 1 for each piece and use. */
const scattered = (piece: number, use: number) =>
  Math.abs(Math.sin(piece * 12.9898 + use * 78.233) * 43758.5) % 1;

/** The way of a piece in ten steps: far to the side at first, then down faster and faster, and slower in the end. */
function flight(piece: number, side: number) {
  const reach = side * (60 + 460 * scattered(piece, 1));
  const drop = 120 + 900 * scattered(piece, 2);
  const turns = 1 + 5 * scattered(piece, 3);
  const steps = Array.from({length: 11}, (_, step) => {
    const now = 1 - (1 - step / 10) ** 2;
    const transform = [
      {translateX: reach * Math.sqrt(now)},
      {translateY: drop * now * now},
      {rotate: `${360 * turns * now}deg`},
    ];
    return [`${10 * step}%`, {opacity: 1 - now, transform}];
  });
  return Object.fromEntries(steps);
}

type Props = {
  onEnd: () => void;
  pieces?: number;
  /** Where it bursts: in the upper left corner, or at a point from which it flies to both sides. */
  from?: {x: number; y: number};
  /** Milliseconds. */
  delay?: number;
};

/** A burst of paper, once; it takes no touches. */
export function Confetti({onEnd, pieces = 200, from, delay = 100}: Props) {
  useEffect(() => {
    const timer = setTimeout(onEnd, delay + DURATION);
    return () => clearTimeout(timer);
  }, [onEnd, delay]);
  const [drawn, setDrawn] = useState(HANDFUL);
  useEffect(() => {
    if (drawn >= pieces) return;
    const frame = requestAnimationFrame(() => setDrawn(drawn + HANDFUL));
    return () => cancelAnimationFrame(frame);
  }, [drawn, pieces]);
  return (
    <View aria-hidden style={styles.layer}>
      <View style={from && {position: 'absolute', left: from.x, top: from.y}}>
        {Array.from({length: Math.min(drawn, pieces)}, (_, index) => (
          <Piece key={index} index={index} side={from && index % 2 ? -1 : 1} delay={delay} />
        ))}
      </View>
    </View>
  );
}

function Piece({index, side, delay}: {index: number; side: number; delay: number}) {
  return (
    <Animated.View
      style={[
        styles.piece,
        {
          backgroundColor: paints[index % paints.length],
          // Declared as a whole, so that no script has to move so many pieces at each frame.
          animationName: flight(index, side),
          animationDuration: DURATION,
          animationDelay: delay,
          animationFillMode: 'both',
          animationTimingFunction: 'linear',
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  layer: {...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none'},
  piece: {position: 'absolute', top: 0, left: -10, width: 8, height: 12},
});
