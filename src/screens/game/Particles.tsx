/*
 * Draws a layer of small dots that rise, drift sideways and fade in and out without end. Each gets
 * its place, size, path and pace by chance, once, and the animation then runs from its style
 * alone. Nothing moves until the game has settled, or at all when reduced motion is asked for.
 */
import {useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import Animated from 'react-native-reanimated';
import {useHasWaited} from '#/components/useHasWaited';
import {useReducedMotion} from '#/platform/drawing/useReducedMotion';

const COUNT = 50;
/** The game has slid in by then. */
const CALM = 1000;

const between = (least: number, most: number) => least + Math.random() * (most - least);

function newDot(width: number, height: number) {
  const top = between(0, height);
  // It rises by no more than its distance from the upper edge: from 600 by at most 600, so it does
  // not leave the layer there.
  const rise = -between(0, top);
  const drift = between(-50, 50);
  // The place after a part of the way: with a drift of 40 and a rise of -300, half of it is 20 and
  // -150.
  const at = (part: number) => [{translateX: part * drift}, {translateY: part * rise}];
  const size = Math.round(between(4, 8));
  return {
    top,
    left: between(0, width),
    width: size,
    height: size,
    animationDuration: Math.round(between(5000, 15000)),
    // It speeds up on the first half of its way, where it lights up, and slows down on the second.
    animationName: {
      from: {opacity: 0, transform: at(0), animationTimingFunction: 'ease-in'},
      '50%': {opacity: 0.75, transform: at(0.5), animationTimingFunction: 'ease-out'},
      to: {opacity: 0, transform: at(1)},
    },
  } as const;
}

/** Sparks that rise behind the game's screens. */
export function Particles() {
  const {width, height} = useWindowDimensions();
  // Made once in the state's initializer. New dots on each render would jump and start over.
  const [dots] = useState(() => Array.from({length: COUNT}, () => newDot(width, height)));
  const rests = useReducedMotion();
  const isCalm = useHasWaited(CALM);
  return (
    <View aria-hidden style={styles.layer}>
      {isCalm && !rests
        ? dots.map((dot, index) => <Animated.View key={index} style={[styles.dot, dot]} />)
        : null}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {...StyleSheet.absoluteFill, pointerEvents: 'none'},
  dot: {
    position: 'absolute',
    borderRadius: 4,
    backgroundColor: '#bf100f',
    animationIterationCount: 'infinite',
  } as object,
});
