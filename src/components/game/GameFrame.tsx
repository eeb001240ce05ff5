/*
 * Builds a capsule out of nested gradients: a bronze rim, a pale ring, a darker body behind the
 * slot, and the slot with its white ground for the children. `thinBorder` trades ring for slot,
 * while the outer height stays the same.
 */
import {LinearGradient} from 'expo-linear-gradient';
import type {ReactNode} from 'react';
import {StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle} from 'react-native';

type Props = {
  children?: ReactNode;
  /** Leaves more room for what it holds. */
  thinBorder?: boolean;
  baseWidth?: number;
  style?: StyleProp<ViewStyle>;
};

const slanted = {start: {x: 0, y: 0}, end: {x: 0.8, y: 0.7}};
const bronze = ['#633936', '#C9746E'] as const;

/** A capsule with a metal rim around a white slot. */
export function GameFrame({children, thinBorder = false, baseWidth, style}: Props) {
  const window = useWindowDimensions();
  // A window of 390 points gives a rim of 342 and a body of 356; the rim's hidden overflow cuts
  // off the excess. `width` stands after `style` below, so a caller can change it only through
  // `baseWidth`.
  const width = baseWidth ?? window.width - 48;
  return (
    <LinearGradient colors={bronze} {...slanted} style={[styles.rim, style, {width}]}>
      <LinearGradient
        colors={['#90e7df', '#ece7be']}
        {...slanted}
        style={[styles.ring, {padding: thinBorder ? 4 : 8}]}
      >
        <LinearGradient
          colors={['#379E87', '#CCA167']}
          {...slanted}
          style={[styles.body, {width: width + 14, borderRadius: thinBorder ? 32 : 28}]}
        />
        <LinearGradient colors={bronze} {...slanted} style={[styles.slot, {height: thinBorder ? 48 : 40}]}>
          <View style={styles.ground}>{children}</View>
        </LinearGradient>
      </LinearGradient>
    </LinearGradient>
  );
}

const capsule = {borderRadius: 28, overflow: 'hidden'} as const;

/**
 * The rim's 56 points less its padding leave 54 for the ring. Centred in it, a slot of 48 has 3
 * points above and below, and one of 40 has 7.
 */
const styles = StyleSheet.create({
  rim: {...capsule, minWidth: '100%', height: 56, padding: 1, justifyContent: 'center'},
  ring: {flex: 1, borderRadius: 28, justifyContent: 'center'},
  body: {position: 'absolute', top: 1, start: 0, height: 53, overflow: 'hidden'},
  slot: {...capsule, width: '100%', padding: 1},
  ground: {...capsule, flex: 1, backgroundColor: '#FFF'},
});
