/*
 * Draws a gradient from the screen colour, or a dark one, to almost nothing, hanging out below a
 * low box that lets touches through.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {hex2rgba} from '#/theme/theme';
import {useApp} from '../useApp';

/**
 * Only `height` takes room in the layout. With 10 and 15 the gradient runs from 9 to 24,
 * overlapping the box's end by 1.
 */
type Props = {style?: StyleProp<ViewStyle>; forceDark?: boolean; height?: number; fadeHeight?: number};

/** Fades the screen colour out below a header or a bar. */
export function FadeLine({style, forceDark, height = 10, fadeHeight = 15}: Props) {
  const {getColor} = useApp();
  const color = getColor(forceDark ? 'qvDark' : 'contentBackground');
  return (
    <View style={[{width: '100%', height, zIndex: 998, pointerEvents: 'none'}, style]}>
      <LinearGradient
        colors={[color, hex2rgba(color, 1)]}
        style={{width: '100%', height: fadeHeight, zIndex: 998, transform: [{translateY: height - 1}]}}
      />
    </View>
  );
}
