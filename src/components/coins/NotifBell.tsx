import {View, type StyleProp, type ViewStyle} from 'react-native';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';

/** The badge on the picture of a coin that has a price alert. */
export function NotifBell({style}: {style?: StyleProp<ViewStyle>}) {
  const {getStyle} = useApp();
  return (
    <View style={[getStyle(styles.badge), style]}>
      <Icon name="tiny_bell" size={7} />
    </View>
  );
}

const styles = styleTable({
  badge: {
    width: 12,
    height: 12,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'qvDark',
    zIndex: 1,
  },
});
