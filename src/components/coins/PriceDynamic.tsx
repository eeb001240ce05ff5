/*
 * Turns a signed change into a pill with a triangle and an amount. The value is made a number
 * once, and colour, triangle, drawn text and spoken text all start from that number. With a
 * background the sign's colour fills the pill and the text is white; without one the text itself
 * takes that colour.
 */
import {View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {spokenAs} from '#/platform/drawing/spokenAs';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {spokenChange} from './spokenChange';

type Props = {
  /** The signed change; anything but a number counts as 0. */
  value?: number | string | null;
  withBackground?: boolean;
  precision?: number;
  prefix?: string;
  postfix?: string;
  hideTriangle?: boolean;
  /**
   * Receives the number with its sign and takes the place of unsigned(), so precision has no
   * effect beside it.
   */
  valueFormatter?: (value: number) => string;
  style?: StyleProp<ViewStyle>;
  dynamicTextStyle?: StyleProp<TextStyle>;
};

/** The triangle and the colour carry the sign. */
const unsigned = (value: number, precision?: number) => utils.amountText(Math.abs(value), {precision});

/** A change with a triangle, coloured by its sign. */
export function PriceDynamic({
  value = 0,
  withBackground = true,
  precision,
  prefix = '',
  postfix = '%',
  hideTriangle = false,
  valueFormatter,
  style,
  dynamicTextStyle,
}: Props) {
  const {getColor, getStyle} = useApp();
  // '-2.5' becomes -2.5, while '5%' gives NaN and then 0. A change of 0 gets the upward triangle,
  // as just values below 0 point down.
  const change = Number(value) || 0;
  const signColor = utils.getColorByValue(change);
  const color = withBackground ? getColor('white') : signColor;
  const amount = valueFormatter ? valueFormatter(change) : unsigned(change, precision);
  // A formatter may leave a minus in the amount. It is cut from the spoken text, where the change
  // itself is passed along, but the drawn text keeps it.
  return (
    <View style={[getStyle(styles.pill), withBackground && {backgroundColor: signColor}, style]}>
      {hideTriangle ? null : (
        <Icon name={change < 0 ? 'triangle_down' : 'triangle_up'} size={6} color={color} />
      )}
      <QVText
        numberOfLines={1}
        ellipsizeMode="middle"
        {...spokenAs(spokenChange(change, prefix + amount.replace(/^-/, '') + postfix))}
        style={[getStyle(withBackground ? styles.text : styles.bareText), {color}, dynamicTextStyle]}
      >
        {prefix}
        {amount}
        {postfix}
      </QVText>
    </View>
  );
}

/**
 * Shared with useChangeHeight(), which must add up to what the pill takes: at an unscaled line
 * height of 13 that is 13 + 2 * 4 = 21, above the pill's minHeight of 18.
 */
const PADDING = 4;
const text = {marginStart: 3, fontFamily: font(600), flexShrink: 1} as const;

const styles = styleTable({
  pill: {flexDirection: 'row', alignItems: 'center', minHeight: 18, padding: PADDING, borderRadius: 4},
  text: {...text, fontSize: 10, lineHeight: 12, maxFontSize: 15},
  bareText: {...text, fontSize: 12, lineHeight: 13, maxFontSize: 16},
});

/** The height of a change without a background, at the user's font size. */
export const useChangeHeight = () => useApp().getStyle(styles.bareText).lineHeight! + 2 * PADDING;
