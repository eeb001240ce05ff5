/*
 * Draws a pressable row with its text at the start and an icon at the end, coloured by the theme.
 */
import type {StyleProp, TextStyle, ViewStyle} from 'react-native';
import {Icon} from '#/icons/Icon';
import type {IconName} from '#/icons/names';
import {styleTable} from '#/theme/styleTable';
import {font, type ThemeKey} from '#/theme/theme';
import {utils} from '#/utils';
import {ShadowContainer} from '../layout/ShadowContainer';
import {QVText} from '../text/QVText';
import {useApp} from '../useApp';

type Props = {
  text?: string;
  icon?: IconName;
  iconSize?: number;
  /**
   * A key of the theme, which is looked up at each drawing.
   */
  iconColor?: ThemeKey;
  /** Without one the icon is turned a quarter, so that the chevron points onwards. */
  iconStyle?: ViewStyle;
  /**
   * Comes after the row's own style and so wins over it.
   */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
};

const nothing = () => {};

/** A row that leads somewhere. */
export function ArrowBlock({
  text = '',
  icon = 'chevron_up',
  iconSize = 14,
  iconColor = 'dark_white',
  iconStyle,
  style,
  textStyle,
  onPress = nothing,
}: Props) {
  const {getColor, getStyle} = useApp();
  // A quarter clockwise makes the upward chevron point right, and the other way it points left for
  // languages read from there. A given `iconStyle` replaces this turn altogether, so it must bring
  // its own.
  const turned = {transform: [{rotate: utils.isRTL() ? '-90deg' : '90deg'}]};
  return (
    <ShadowContainer debounce={1000} onPress={onPress} style={[getStyle(styles.row), style]}>
      <QVText style={[getStyle(styles.text), textStyle]}>{text}</QVText>
      <Icon rtl name={icon} size={iconSize} color={getColor(iconColor)} style={iconStyle ?? turned} />
    </ShadowContainer>
  );
}

/**
 * `flexShrink` lets a long text wrap instead of pushing the icon out.
 */
const styles = styleTable({
  row: {
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 8,
    gap: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: 8,
    backgroundColor: 'default_bg_dark',
  },
  text: {flexShrink: 1, fontSize: 16, lineHeight: 24, fontFamily: font(500), color: 'dark_white'},
});
