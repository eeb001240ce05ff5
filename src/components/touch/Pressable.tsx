import type {ReactNode} from 'react';
import {Pressable as Touchable, type StyleProp, type ViewStyle} from 'react-native';

type Props = {
  onPress?: () => void;
  /** The touch begins. */
  onPressIn?: () => void;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  'aria-label'?: string;
};

/** A plain view that reports taps, for cards and backdrops that need no feedback. */
export const Pressable = (props: Props) => <Touchable role="button" {...props} />;
