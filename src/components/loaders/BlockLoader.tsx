/*
 * Measures its area, turns the blocks for that size into an SVG, and uses this as a mask over a
 * grey ground. The light band lies under the same mask, so it is seen only within the blocks. It
 * is mounted after the wait, and its animation starts with it.
 */
import {useEffect, useState} from 'react';
import {StyleSheet, View, type LayoutChangeEvent, type StyleProp, type ViewStyle} from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import {LinearGradient} from 'expo-linear-gradient';
import {SvgMask} from '#/platform/drawing/svgMask';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';
import {mirrored} from '../pictures/mirrored';
import {useApp} from '../useApp';
import {useHasWaited} from '../useHasWaited';
import {useTellsLoading} from './useTellsLoading';
import {blocksToSvg, skeletonBlocks, skeletonTop, type SkeletonType} from './skeleton';

type Props = {type: SkeletonType; style?: StyleProp<ViewStyle>; noZIndex?: boolean};

const SIDE = 16;
const SWEEP = 1200;
/** Most content comes before the light begins to move. */
const PATIENCE = 300;

/** Covers its parent with grey blocks in the shape of the content to come; later a light band sweeps over them. */
export function BlockLoader({type, style, noZIndex}: Props) {
  const {getStyle} = useApp();
  // Empty until the first layout is known, and nothing is masked before that. A later layout
  // event, as after a rotation, draws the blocks anew.
  const [svg, setSvg] = useState('');
  const isLong = useHasWaited(PATIENCE);
  const told = useTellsLoading();

  const fit = ({nativeEvent}: LayoutChangeEvent) => {
    const {width, height} = nativeEvent.layout;
    setSvg(blocksToSvg(skeletonBlocks(type, width, height), width, height));
  };
  // This margin stands last in the styles, so an owner's `marginTop` has no effect.
  const top = skeletonTop(type, utils.getDefaultScreenTopPadding());
  return (
    <View {...told} style={[getStyle(styles.cover), !noZIndex && {zIndex: 999}, style, {marginTop: top}]}>
      <View style={[{flex: 1}, mirrored()]} onLayout={fit}>
        {svg ? (
          <SvgMask svg={svg}>
            <View style={getStyle(styles.ground)}>{isLong ? <Shimmer /> : null}</View>
          </SvgMask>
        ) : null}
      </View>
    </View>
  );
}

function Shimmer() {
  const {getColor} = useApp();
  const width = utils.getScreenWidth();
  // The band is three screens wide and brightest in its middle. On a screen of 400 its left edge
  // goes from -800 to 800, so the brightest line goes from -200 to 1400, entering and leaving out
  // of sight.
  const place = useSharedValue(-2 * width);
  useEffect(() => {
    // The -1 repeats without end, and each pass starts from the left again.
    place.value = withRepeat(withTiming(2 * width, {duration: SWEEP, easing: Easing.linear}), -1);
  }, [place, width]);
  const sweeping = useAnimatedStyle(() => ({transform: [{translateX: place.value}]}));
  const ground = getColor('loaderBg');
  return (
    <Animated.View style={[{width: 3 * width, height: '100%'}, sweeping]}>
      <LinearGradient
        colors={[ground, getColor('contentBackground'), ground]}
        start={{x: 0, y: 0}}
        end={{x: 1, y: 0}}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}

const styles = styleTable({
  cover: {...StyleSheet.absoluteFill, paddingHorizontal: SIDE, backgroundColor: 'contentBackground'},
  ground: {width: '100%', height: '100%', overflow: 'hidden', backgroundColor: 'loaderBg'},
});
