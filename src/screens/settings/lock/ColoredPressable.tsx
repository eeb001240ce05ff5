import {Pressable, type PressableProps, type StyleProp, type ViewStyle} from 'react-native';
import {useApp} from '#/components/useApp';

type Props = Omit<PressableProps, 'style'> & {
  /** By default the app's yellow. */
  pressedColor?: string;
  style?: StyleProp<ViewStyle>;
};

/** Takes on a colour for as long as it is touched. */
export function ColoredPressable({pressedColor, style, ...props}: Props) {
  const {getColor} = useApp();
  const color = pressedColor ?? getColor('qvYellow');
  return (
    <Pressable
      role="button"
      style={({pressed}) => [style, pressed && {backgroundColor: color, borderColor: color}]}
      {...props}
    />
  );
}
