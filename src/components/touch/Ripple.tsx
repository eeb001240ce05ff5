import {useEffect, useEffectEvent, useRef, useState, type ReactNode} from 'react';
import {Pressable, type PressableProps, type StyleProp, type ViewStyle} from 'react-native';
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
  getRippleStarter,
  ...rest
}: Props) {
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

  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={press}
      style={[style, {overflow: 'visible'}]}
      {...rest}
    >
      {plays ? (
        <RippleCircle
          plays={plays}
          duration={rippleDuration}
          style={{backgroundColor: rippleColor, opacity: rippleOpacity}}
        />
      ) : null}
      {children}
    </Pressable>
  );
}
