import type {Ref} from 'react';
import {Pressable, type PressableProps, type StyleProp, type View, type ViewStyle} from 'react-native';
import {useQuietTime} from './useQuietTime';

export type DebouncedTouchableProps = Omit<PressableProps, 'style' | 'onPress'> & {
  onPress?: () => void;
  /** Milliseconds for which taps that follow a tap are dropped. */
  debounce?: number;
  /** The opacity while it is touched. */
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  onRef?: Ref<View>;
};

/** Dims while it is touched, and ignores repeated taps. */
export function DebouncedTouchable({
  onPress,
  debounce = 1000,
  activeOpacity = 0.2,
  style,
  onRef,
  ...rest
}: DebouncedTouchableProps) {
  const mayAct = useQuietTime(debounce);
  const press = () => {
    if (mayAct()) onPress?.();
  };
  return (
    <Pressable
      role="button"
      ref={onRef}
      onPress={press}
      style={({pressed}) => [style, pressed && {opacity: activeOpacity}]}
      {...rest}
    />
  );
}
