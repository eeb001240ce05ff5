import {useEffect, useEffectEvent, useRef, useState, type ReactNode} from 'react';
import {
  Pressable,
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {RippleCircle} from './RippleCircle';

type Props = Omit<PressableProps, 'style' | 'onPress' | 'children'> & {
  children?: ReactNode;
  onPress?: () => void;
  /** Milliseconds from the tap to the call of `onPress`. */
  onPressDelay?: number;
  rippleColor?: string;
  rippleOpacity?: number;
  /** Milliseconds of each half of the animation. */
  rippleDuration?: number;
  style?: StyleProp<ViewStyle>;
  /** Receives, once, what plays the ripple without a tap. */
  getRippleStarter?: (play: () => void) => void;
};

/** Answers a tap with a circle that grows and shrinks behind its content, and acts shortly after. */
export function Ripple({
  children,
  onPress,
  onPressDelay = 100,
  disabled,
  rippleColor = '#000',
  rippleOpacity = 0.1,
  rippleDuration = 300,
  style,
  onLayout,
  getRippleStarter,
  ...rest
}: Props) {
  const [diameter, setDiameter] = useState<number | null>(null);
  /** Of the circle, which is drawn with the first one. */
  const [plays, setPlays] = useState(0);
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);

  const play = () => setPlays(before => before + 1);
  const handStarter = useEffectEvent(() => getRippleStarter?.(play));
  useEffect(() => handStarter(), []);

  // Of taps that follow each other within the delay only the last one acts.
  const press = () => {
    clearTimeout(pending.current);
    pending.current = setTimeout(() => onPress?.(), onPressDelay);
    play();
  };
  const measure = (event: LayoutChangeEvent) => {
    onLayout?.(event);
    const {width, height} = event.nativeEvent.layout;
    setDiameter(Math.min(width, height));
  };

  const size = diameter === null ? StyleSheet.absoluteFill : {width: diameter, height: diameter};
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={press}
      onLayout={measure}
      style={[style, styles.wrapper]}
      {...rest}
    >
      <View style={styles.behind}>
        {plays ? (
          <RippleCircle
            plays={plays}
            duration={rippleDuration}
            style={[size, {backgroundColor: rippleColor, opacity: rippleOpacity}]}
          />
        ) : null}
      </View>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  wrapper: {overflow: 'visible'},
  behind: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none'},
});
