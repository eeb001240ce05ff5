/*
 * Draws the mark only and takes no presses; role and checked state belong to the touchable around
 * it.
 */
import {View} from 'react-native';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';

type Props = {checked: boolean; /** One of several that may be picked together. */ isCheckBox: boolean};

/** Shows whether an answer is picked. */
export function CheckMark({checked, isCheckBox}: Props) {
  const {getColor, getStyle} = useApp();
  return (
    <View
      style={[getStyle(styles.mark), isCheckBox && {borderRadius: 8}, checked && getStyle(styles.picked)]}
    >
      {checked ? <Icon name="check" size={12} color={getColor('white_dark')} /> : null}
    </View>
  );
}

/**
 * A radius of 24 on a box of 24 makes a circle. For check boxes the 8 wins because it comes later
 * in the style array, as the picked background does over the default one.
 */
const styles = styleTable({
  mark: {
    width: 24,
    height: 24,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'defaultBackground',
  },
  picked: {backgroundColor: 'dark_white'},
});
