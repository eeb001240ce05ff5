import {useRef} from 'react';
import type {View} from 'react-native';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';

type Props = {
  /** Whose actions it opens. */
  name: string;
  onPress: () => void;
  /** A first-run tooltip points at this button. */
  reports: boolean;
};

/** Its width and height. */
export const SHEET_BUTTON = 40;

/**
 * The "⋮" in the first row of a card. It stands beside the card's own button: inside, a screen reader wouldn't find it.
 */
export function SheetButton({name, onPress, reports}: Props) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  const view = useRef<View>(null);
  return (
    <DebouncedTouchable
      onRef={view}
      debounce={0}
      hitSlop={2}
      aria-label={`${name}: ${say('actions')}`}
      style={getStyle(styles.button)}
      onPress={onPress}
      onLayout={reports ? () => utils.cacheLayoutDimensions(view.current, 'CoinActionsTooltip') : undefined}
    >
      <Icon name="tripple_dots" size={16} color={getColor('dark_white')} />
    </DebouncedTouchable>
  );
}

const styles = styleTable({
  button: {
    position: 'absolute',
    top: -3,
    end: 0,
    width: SHEET_BUTTON,
    height: SHEET_BUTTON,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
