/*
 * Lays a strip 22 high over its parent's bottom edge and lets touches through to what lies
 * beneath.
 */
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {hex2rgba} from '#/theme/theme';
import {utils} from '#/utils';
import {useApp} from '../useApp';

/** A half-transparent strip over the bottom edge. */
export function BottomOpacity({style}: {style?: StyleProp<ViewStyle>}) {
  const {getColor} = useApp();
  // As wide as the screen, not the parent: in a padded parent it is centred and reaches over the
  // padding.
  const strip: ViewStyle = {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    width: utils.getScreenWidth(),
    height: 22,
    backgroundColor: hex2rgba(getColor('contentBackground'), 50),
    pointerEvents: 'none',
  };
  return <View style={[strip, style]} />;
}
