/*
 * Draws an icon with an optional number beside it, in one of two roles. With isOwn given, be it
 * true or false, it is a switch that assistive technology can report as on or off; with isOwn left
 * out, as for sharing, it is a plain button. It keeps no state: a tap calls onPress, and the look
 * changes when new props come in.
 */
import type {StyleProp, ViewStyle} from 'react-native';
import Animated, {FlipInXUp, LayoutAnimationConfig} from 'react-native-reanimated';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import type {IconName} from '#/icons/names';
import {styleTable} from '#/theme/styleTable';
import {font, type ThemeKey} from '#/theme/theme';
import {utils} from '#/utils';

type Props = {
  label: string;
  icon: IconName;
  color: ThemeKey;
  isUpsideDown?: boolean;
  /** Of a reaction: whether it is the user's own. */
  isOwn?: boolean;
  /**
   * Zero and undefined both draw no number and leave the spoken label as it is. The number is also
   * the key of the animated view, so going from 3 to 4 mounts a new view that flips in, while
   * skipEntering keeps the number still when the button itself first appears.
   */
  count?: number;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** What can be done with a meme. */
export function MemeButton({label, icon, color, isUpsideDown, isOwn, count, onPress, style}: Props) {
  const {getColor, getStyle} = useApp();
  return (
    <DebouncedTouchable
      role={isOwn === undefined ? 'button' : 'switch'}
      aria-checked={isOwn}
      aria-label={count ? `${label}: ${count}` : label}
      onPress={onPress}
      style={[getStyle(styles.button), isOwn && {backgroundColor: getColor('medium_light')}, style]}
    >
      <Icon name={icon} size={18} color={getColor(color)} style={isUpsideDown && upsideDown} />
      <LayoutAnimationConfig skipEntering>
        {count ? (
          <Animated.View key={count} entering={FlipInXUp} style={narrow}>
            <QVText
              numberOfLines={1}
              style={[getStyle(styles.count), isOwn && {color: getColor('white_dark')}]}
            >
              {utils.formatNumber({n: count})}
            </QVText>
          </Animated.View>
        ) : null}
      </LayoutAnimationConfig>
    </DebouncedTouchable>
  );
}

const upsideDown = {transform: [{rotate: '180deg'}]};
/**
 * A share of the button's width, so that a long number is cut in its single line and leaves room
 * for the icon.
 */
const narrow = {maxWidth: '70%'} as const;

const styles = styleTable({
  button: {
    height: 40,
    borderRadius: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    backgroundColor: 'qvDark',
  },
  count: {fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'white'},
});
