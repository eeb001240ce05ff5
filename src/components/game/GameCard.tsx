import {LinearGradient} from 'expo-linear-gradient';
import {useState, type ReactNode} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import Animated, {SlideInLeft} from 'react-native-reanimated';
import {FrostedGlass} from '#/platform/drawing/blur';
import {hex2rgba} from '#/theme/theme';
import {ShadowContainer} from '../layout/ShadowContainer';
import {Pressable} from '../touch/Pressable';
import {randomDelay} from './randomDelay';

const Frame = Animated.createAnimatedComponent(ShadowContainer);

type Props = {
  children?: ReactNode;
  /** Slides in from the left when it is first shown: after so many milliseconds, or "soon" at a moment of its own. */
  enters?: number | 'soon';
  onPress?: () => void;
  /** Its body fills the room that `outerStyle` gives it. */
  fills?: boolean;
  noGradient?: boolean;
  noBlur?: boolean;
  /** Of the content. */
  style?: StyleProp<ViewStyle>;
  outerStyle?: StyleProp<ViewStyle>;
  /** Lies over the card and may reach over its edge. */
  outerElement?: ReactNode;
};

/** The game's card of dark glass. */
export function GameCard({
  children,
  enters,
  onPress,
  fills = false,
  noGradient = false,
  noBlur = false,
  style,
  outerStyle,
  outerElement,
}: Props) {
  const Glass = noBlur ? null : FrostedGlass;
  const body = [styles.body, fills && styles.filling];
  const content = (
    <>
      {Glass ? <Glass amount={3} /> : null}
      {noGradient ? null : <LinearGradient colors={shades} style={StyleSheet.absoluteFill} />}
      <View style={[fills && styles.filling, style]}>{children}</View>
    </>
  );
  const [delay] = useState(() => (enters === 'soon' ? randomDelay(0, 300) : (enters ?? 0)));
  return (
    <Frame
      entering={enters === undefined ? undefined : SlideInLeft.delay(delay)}
      noShadow={!Glass}
      style={[styles.frame, outerStyle]}
    >
      {onPress ? (
        <Pressable onPress={onPress} style={body}>
          {content}
        </Pressable>
      ) : (
        <View style={body}>{content}</View>
      )}
      {outerElement}
    </Frame>
  );
}

const shades = [hex2rgba('#191C1E', 60), hex2rgba('#FFF', 40)] as const;

const styles = StyleSheet.create({
  frame: {borderWidth: 1, borderColor: hex2rgba('#FFF', 15), borderRadius: 28},
  body: {borderRadius: 28, overflow: 'hidden'},
  filling: {flexGrow: 1},
});
