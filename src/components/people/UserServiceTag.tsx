/*
 * Draws a small green disc with a dollar sign, and nothing while the store has user services
 * switched off; whether this user offers one is left to whoever places the tag.
 */
import {View} from 'react-native';
import {Icon} from '#/icons/Icon';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {styleTable} from '#/theme/styleTable';
import {useApp} from '../useApp';

/** Marks a user who offers a paid service. */
export function UserServiceTag() {
  const {getColor, getStyle} = useApp();
  const isEnabled = useAppSelector(selectors.userServicesEnabled);
  if (!isEnabled) return null;
  return (
    <View style={getStyle(styles.disc)}>
      <Icon name="dollar" size={12} color={getColor('white')} />
    </View>
  );
}

/**
 * The radius is half of the width, which makes the square a disc.
 */
const styles = styleTable({
  disc: {
    width: 14,
    height: 14,
    borderRadius: 7,
    marginStart: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'qvGreen',
  },
});
