/*
 * Fills its parent with a tinted ground and centres the emblem on it.
 */
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {images} from '#/images/images';
import {hex2rgba} from '#/theme/theme';
import {QvBaseImage} from '../pictures/QvBaseImage';
import {useApp} from '../useApp';

type Props = {
  /** The side of the emblem. */
  size?: number;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
};

/** Stands in for a missing picture. */
export function NoImage({size = 50, backgroundColor, style}: Props) {
  const {getColor} = useApp();
  // A colour passed in is used as it is; only the default is thinned. The ground comes after
  // `style`, so a background colour in `style` is overruled.
  const ground = backgroundColor ?? hex2rgba(getColor('qvMedium'), 30);
  return (
    <View style={[box, style, {backgroundColor: ground}]}>
      <QvBaseImage source={images.qvEmblem} width={size} height={size} />
    </View>
  );
}

const box: ViewStyle = {width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center'};
