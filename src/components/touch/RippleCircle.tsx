import {useEffect, useState} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import Animated, {useAnimatedStyle, useSharedValue, withSequence, withTiming} from 'react-native-reanimated';

type Props = {
  /** Each new number plays it once. */
  plays: number;
  /** Milliseconds of each half of the animation. */
  duration: number;
  style: StyleProp<ViewStyle>;
};

/** Grows behind the content of its parent, and shrinks again. */
export function RippleCircle({plays, duration, style}: Props) {
  const [diameter, setDiameter] = useState(0);
  const scale = useSharedValue(0);
  useEffect(() => {
    scale.set(withSequence(withTiming(1.5, {duration}), withTiming(0, {duration})));
  }, [plays, duration, scale]);
  const growing = useAnimatedStyle(() => ({transform: [{scale: scale.get()}]}));
  return (
    <View
      style={styles.behind}
      onLayout={({nativeEvent: {layout}}) => setDiameter(Math.min(layout.width, layout.height))}
    >
      <Animated.View style={[{width: diameter, height: diameter, borderRadius: 1000}, style, growing]} />
    </View>
  );
}

const styles = StyleSheet.create({
  behind: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none'},
});
