import {View} from 'react-native';
import {BottomOpacity} from '#/components/layout/BottomOpacity';
import {useSpoken} from '#/components/text/useSpoken';
import {Button} from '#/components/touch/Button';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';

type Props = {
  text: string;
  disabled: boolean;
  onPress?: () => void;
  /** Absent at the first question. */
  onBack?: () => void;
};

const HEIGHT = 36;
const EDGE = 16;
/** What scrolls below the bar leaves this free at its end. */
export const ROOM_FOR_BAR = 64;

/** The back button is 36 wide; a finger needs 44. */
const REACH = 4;

/** What leads on through the poll, over the lower edge of the screen. */
export function PollBar({text, disabled, onPress, onBack}: Props) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  return (
    <>
      {/* What scrolls ends behind the button, not below it. */}
      <BottomOpacity style={{height: EDGE + HEIGHT / 2, backgroundColor: getColor('contentBackground')}} />
      <View style={getStyle(styles.bar)}>
        {onBack ? (
          <DebouncedTouchable
            aria-label={say('previousQuestion')}
            debounce={0}
            hitSlop={REACH}
            onPress={onBack}
            style={getStyle(styles.back)}
          >
            <Reach by={REACH} />
            <Icon name="chevron_left" size={12} color={getColor('dark_white')} rtl />
          </DebouncedTouchable>
        ) : null}
        <Button
          deCap={false}
          text={text}
          disabled={disabled}
          onPress={onPress}
          style={[getStyle(styles.button), disabled && {backgroundColor: getColor('light_medium')}]}
        />
      </View>
    </>
  );
}

const styles = styleTable({
  bar: {position: 'absolute', start: 16, end: 16, bottom: EDGE, flexDirection: 'row', gap: 8},
  back: {
    width: HEIGHT,
    height: HEIGHT,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'pollsGrey',
  },
  button: {flex: 1, width: 'auto'},
});
