import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import type {IconName} from '#/icons/names';
import {Icon} from '#/icons/Icon';
import {keepsFocus} from '#/platform/drawing/textField';
import {styleTable} from '#/theme/styleTable';
import type {SpokenKey} from '#/translations/spoken';

type Props = {
  label: SpokenKey;
  icon: IconName;
  size: number;
  isOpen: boolean;
  onPress: () => void;
  isChosen?: boolean;
  isWarning?: boolean;
};

/** A finger needs 44. */
const REACH = 6;

/** A button of the toolbar or of an open block. The keyboard stays when it is pressed. */
export function EntryButton({label, icon, size, isOpen, onPress, isChosen, isWarning}: Props) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  const color = isWarning ? 'qvRed' : isChosen ? 'qvDark' : 'dark_light';
  return (
    <DebouncedTouchable
      aria-label={say(label)}
      // Phones know no pressed buttons, and browsers no selected ones.
      aria-selected={isChosen}
      aria-pressed={isChosen}
      debounce={0}
      disabled={!isOpen}
      hitSlop={REACH}
      onPress={onPress}
      style={[getStyle(styles.button), isChosen && getStyle(styles.chosen), !isOpen && atRest]}
      {...keepsFocus}
    >
      <Reach by={REACH} />
      <Icon name={icon} size={size} color={getColor(color)} />
    </DebouncedTouchable>
  );
}

/** Touches go to the block, which they open. */
const atRest = {opacity: 0.3, pointerEvents: 'none'} as const;

const styles = styleTable({
  button: {width: 32, height: 32, borderRadius: 8, alignItems: 'center', justifyContent: 'center'},
  chosen: {backgroundColor: 'qvYellow'},
});
