import {View, type StyleProp, type ViewStyle} from 'react-native';
import {styleTable} from '#/theme/styleTable';
import {useApp} from '../useApp';

/** The yellow dot on unread or active items; its owner's style places it. */
export function NotifMarker({style}: {style?: StyleProp<ViewStyle>}) {
  const {getStyle} = useApp();
  return <View style={[getStyle(styles.dot), style]} />;
}

const styles = styleTable({
  dot: {
    position: 'absolute',
    width: 10,
    height: 10,
    borderRadius: 8,
    borderWidth: 2,
    borderColor: 'white',
    backgroundColor: 'qvYellow',
    zIndex: 10,
  },
});
