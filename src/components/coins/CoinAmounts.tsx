import {View, type StyleProp, type ViewStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {CoinItem} from '#/types/coins';
import {figureText, type Currency} from './coinFigures';
import {useRoomFor} from './useRoomFor';

type Props = {
  item: Partial<CoinItem>;
  currency: Currency;
  isPinned: boolean;
  style: StyleProp<ViewStyle>;
};

/** A screen as wide as so many letters holds both figures beside their labels; elsewhere these stand above them. */
const ROW_LETTERS = 27;
/** For each letter by which a currency's sign is longer than "$". It stands in both figures. */
const SIGN_LETTERS = 2.5;

/** The last row of a card: the pin, the market cap and the volume. */
export function CoinAmounts({item, currency, isPinned, style}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const longer = Math.max(0, currency.currencySymbol.length - 1);
  const isNarrow = !useRoomFor(ROW_LETTERS + SIGN_LETTERS * longer, styles.label);
  return (
    <View style={getStyle(styles.row)}>
      {isPinned ? (
        <Icon name="pin_big" size={20} color={getColor('dark_medium')} style={getStyle(styles.pin)} />
      ) : null}
      <View style={[getStyle(styles.amounts), style]}>
        <Amount
          label={lang('coinMarketCap.marketCap.little')}
          value={figureText(item, 'marketCap', currency)}
          isPinned={isPinned}
          style={isNarrow && {flexDirection: 'column', alignItems: 'flex-start'}}
        />
        <Amount
          label={lang('coinMarketCap.volume.24h.full')}
          value={figureText(item, 'volume24h', currency)}
          isPinned={isPinned}
          style={isNarrow && {flexDirection: 'column', alignItems: 'flex-end'}}
        />
      </View>
    </View>
  );
}

type AmountProps = {label: string; value: string; isPinned: boolean; style: StyleProp<ViewStyle>};

function Amount({label, value, isPinned, style}: AmountProps) {
  const {getStyle} = useApp();
  return (
    <View style={[getStyle(styles.amount), style]}>
      <QVText numberOfLines={1} style={getStyle(isPinned ? styles.pinnedLabel : styles.label)}>
        {label}
      </QVText>
      <QVText numberOfLines={1} style={getStyle(isPinned ? styles.pinnedValue : styles.value)}>
        {value}
      </QVText>
    </View>
  );
}

const text = {
  fontSize: 12,
  lineHeight: 16,
  maxFontSize: 14,
  fontFamily: font(500),
  // The figures of the largest coins just fit.
  letterSpacing: -0.4,
} as const;

const styles = styleTable({
  // The figures stand below the coin's name, the pin below its picture.
  row: {flexDirection: 'row', alignItems: 'center', minHeight: 24, maxHeight: 40, paddingStart: 32},
  pin: {position: 'absolute', start: 2},
  amounts: {flex: 1, flexDirection: 'row', justifyContent: 'space-between', columnGap: 4},
  amount: {flexDirection: 'row', flexShrink: 1, columnGap: 4},
  // Where both figures don't fit, their labels give way.
  label: {...text, color: 'qvLight', flexShrink: 1},
  pinnedLabel: {...text, color: 'dark_light', flexShrink: 1},
  value: {...text, color: 'medium_white', flexShrink: 0},
  pinnedValue: {...text, color: 'dark_white', flexShrink: 0},
});
