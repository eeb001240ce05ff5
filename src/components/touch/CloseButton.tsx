/*
 * Draws the close icon in a small square and hands taps to `onPress` through `DebouncedTouchable`,
 * whose default quiet time of 1000 ms keeps a double tap from closing twice.
 */
import type {StyleProp, ViewStyle} from 'react-native';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import type {ThemeKey} from '#/theme/theme';
import {useSpoken} from '../text/useSpoken';
import {useApp} from '../useApp';
import {DebouncedTouchable} from './DebouncedTouchable';
import {Reach} from './Reach';

/**
 * `size` changes the icon only; the touch area keeps its own size unless `style` changes it.
 */
type Props = {onPress: () => void; color?: ThemeKey; size?: number; style?: StyleProp<ViewStyle>};

/** The area is 24 wide; a finger needs 44. */
const REACH = 10;

/** The cross in the corner of a page or dialog. */
export function CloseButton({onPress, color = 'white', size = 14, style}: Props) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  return (
    <DebouncedTouchable
      aria-label={say('close')}
      hitSlop={REACH}
      onPress={onPress}
      style={[getStyle(styles.area), style]}
    >
      <Reach by={REACH} />
      <Icon name="close" size={size} color={getColor(color)} />
    </DebouncedTouchable>
  );
}

/**
 * With `REACH` on both sides, 24 + 10 + 10 makes 44.
 */
const styles = styleTable({
  area: {width: 24, height: 24, alignItems: 'center', justifyContent: 'center'},
});
