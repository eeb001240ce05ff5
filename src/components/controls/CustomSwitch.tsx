import {useState} from 'react';
import {Pressable, type StyleProp, type ViewStyle} from 'react-native';
import Animated, {useAnimatedStyle, useDerivedValue, withTiming} from 'react-native-reanimated';
import {isRTL} from '#/platform/drawing/layoutDirection';
import {styleTable} from '#/theme/styleTable';
import {Reach} from '../touch/Reach';
import {useApp} from '../useApp';
import {pressBySpace} from './pressBySpace';

type Props = {
  /** The owner's value. */
  isOn?: boolean;
  /** Receives the value that a tap asks for. */
  onSwitch?: (isOn: boolean) => void;
  /** A held switch does this in place of what a tap does. */
  onLongPress?: () => void;
  disabled?: boolean;
  /** A tap only reports: the switch moves when the owner changes `isOn`. */
  lazy?: boolean;
  /** Always shows `isOn`, also after a tap that the owner didn't take up. */
  syncSwitcherState?: boolean;
  /** The thumb is white when off, whatever the theme. */
  noDarkMode?: boolean;
  'aria-label'?: string;
  style?: StyleProp<ViewStyle>;
};

/** How far the thumb moves. */
const WAY = 20;
const DURATION = 150;
/** The switch is 24 high; a finger needs 44. */
const REACH = 10;

/** Turns a setting on and off. A tap shows at once, before the owner has taken it up. */
export function CustomSwitch({
  isOn = false,
  onSwitch,
  onLongPress,
  disabled = false,
  lazy = false,
  syncSwitcherState = false,
  noDarkMode = false,
  'aria-label': label,
  style,
}: Props) {
  const {getColor, getStyle} = useApp();
  const [enabled, setEnabled] = useState(isOn);
  const [lastIsOn, setLastIsOn] = useState(isOn);
  if (isOn !== lastIsOn) {
    setLastIsOn(isOn);
    setEnabled(isOn);
  }
  const shown = syncSwitcherState ? isOn : enabled;

  const press = () => {
    if (disabled) return;
    if (!lazy) setEnabled(!shown);
    onSwitch?.(!shown);
  };

  const forward = isRTL() ? -1 : 1;
  const way = useDerivedValue(() => withTiming(shown ? WAY : 0, {duration: DURATION}));
  const moving = useAnimatedStyle(() => ({transform: [{translateX: forward * way.get()}]}));

  const grey = getColor('light_grey_dark');
  const track = disabled ? grey : getColor(shown ? 'qvMedium' : 'light_medium');
  const off = getColor(noDarkMode ? 'white' : 'default_dark_grey');
  const thumb = disabled
    ? {backgroundColor: grey, borderColor: getColor('qvDarker')}
    : {
        backgroundColor: shown ? getColor('qvYellow') : off,
        borderColor: getColor(shown ? 'qvYellow' : 'qvDarker'),
      };
  return (
    <Pressable
      role="switch"
      aria-checked={shown}
      aria-disabled={disabled}
      aria-label={label}
      disabled={disabled}
      hitSlop={REACH}
      onPress={press}
      onLongPress={onLongPress}
      {...pressBySpace(press)}
      style={[getStyle(styles.track), {backgroundColor: track}, style]}
    >
      <Reach by={REACH} />
      <Animated.View style={[getStyle(styles.thumb), thumb, moving]} />
    </Pressable>
  );
}

const styles = styleTable({
  track: {width: 44, height: 24, padding: 2, borderRadius: 12},
  thumb: {width: 20, height: 20, borderWidth: 2, borderRadius: 10},
});
