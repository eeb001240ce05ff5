import {View, type StyleProp, type ViewStyle} from 'react-native';
import {Picture, type PictureProps} from '#/platform/drawing/picture';

type Props = PictureProps & {
  width?: number;
  height?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The app's picture: until it has loaded, and when it can't be, it draws nothing, and what lies behind it shows. */
export function QvBaseImage({width, height, style, containerStyle, ...rest}: Props) {
  const picture = <Picture {...rest} style={[{width, height}, style]} />;
  return containerStyle ? <View style={containerStyle}>{picture}</View> : picture;
}
