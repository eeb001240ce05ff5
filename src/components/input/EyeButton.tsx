/*
 * Draws the eye at the end of a secret field and reports a press on it. It keeps no state: the
 * owner holds isVisible and turns it over in onPress.
 */
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {useSpoken} from '../text/useSpoken';
import {DebouncedTouchable} from '../touch/DebouncedTouchable';
import {Reach} from '../touch/Reach';
import {useApp} from '../useApp';

/**
 * The icon shows what a press will do, while aria-checked tells the present state: with isVisible
 * true the eye is the closed one and the switch counts as on.
 */
type Props = {isVisible: boolean; onPress: () => void};

/** The button is 32 high; a finger needs 44. */
const REACH = 6;

/** Shows a secret entry in clear, or hides it again. */
export function EyeButton({isVisible, onPress}: Props) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  return (
    <DebouncedTouchable
      role="switch"
      aria-checked={isVisible}
      aria-label={say('showPassword')}
      debounce={0}
      hitSlop={REACH}
      onPress={onPress}
      style={getStyle(styles.button)}
    >
      <Reach by={REACH} />
      <Icon name={isVisible ? 'eye_closed' : 'eye_open'} size={20} color={getColor('dark_white')} />
    </DebouncedTouchable>
  );
}

/**
 * Lies over the end of the field without taking room from the text, so a long entry can run
 * beneath it.
 */
const styles = styleTable({
  button: {
    position: 'absolute',
    end: 10,
    alignSelf: 'center',
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
