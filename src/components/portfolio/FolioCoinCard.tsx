/*
 * Draws one coin of a portfolio as a card: picture and rank at the side, then name and worth, and
 * the gain of the chosen period. The figures arrive computed; profitOf picks those of the period,
 * CoinWorth lays out the upper two lines and PriceDynamic the two changes below. The height hook
 * adds up the same line heights, border and padding that the styles use, so it is right only while
 * both agree. The picture is a component of its own, without a touch handler.
 */
import {memo, type Ref} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {NotifBell} from '#/components/coins/NotifBell';
import {PriceDynamic, useChangeHeight} from '#/components/coins/PriceDynamic';
import {SHEET_BUTTON} from '#/components/coins/SheetButton';
import {spokenChange} from '#/components/coins/spokenChange';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {useMoves} from '#/components/rows/Movable';
import {NoImage} from '#/components/loaders/NoImage';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import type {FolioCoinFigures} from '#/model/profit';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {CoinWorth} from './CoinWorth';
import {profitOf} from './profitOf';

type Props = {
  item: FolioCoinFigures;
  currencySymbol: string;
  /** An icon takes the place of the currency's sign before the balance. */
  isETH: boolean;
  /** Whose profit is shown. */
  period: string;
  /**
   * Left out, it counts as false and no bell is drawn.
   */
  hasAlerts?: boolean;
  /** It is being dragged. */
  isActive?: boolean;
  /**
   * Gets the coin, so one function can serve a whole list. The card is memoized by shallow
   * comparison: a function made anew on each render of the owner would redraw it each time.
   */
  onPress?: (coin: FolioCoinFigures) => void;
  /**
   * Goes to the touchable as it is, so it isn't given the coin as onPress and onEdit are.
   */
  onLongPress?: () => void;
  /** Opens the coin's actions. */
  onEdit?: (coin: FolioCoinFigures) => void;
  /**
   * Reaches the outer container, so it covers the button for the actions as well as the pressable
   * part.
   */
  onRef?: Ref<View>;
};

/** The margins of a card, its picture and its button. */
const SIDES = 108;
/**
 * The border is there even when transparent. Dragging only changes its colour, so the card keeps
 * its size and its contents don't shift.
 */
const BORDER = 1;
const PADDING = 7;

/** The height of a card at the user's font size. */
export function useFolioCardHeight() {
  const {getStyle} = useApp();
  // One line height for each row of the card: name, price and change. Unscaled, 24 + 18 + 2 * (1 +
  // 7) makes 58, to which the height of the change is added. Another row in the card must be added
  // here, too.
  const lines =
    getStyle(styles.mainText).lineHeight! + getStyle(styles.figure).lineHeight! + useChangeHeight();
  return lines + 2 * (BORDER + PADDING);
}

/** One coin of a portfolio: what it is worth, and what it has gained. */
export const FolioCoinCard = memo(function FolioCoinCard({
  item,
  currencySymbol,
  isETH,
  period,
  hasAlerts = false,
  isActive = false,
  onPress,
  onLongPress,
  onEdit,
  onRef,
}: Props) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  // Spread after the press handlers and before the label: a handler of the same name in it would
  // replace those above, while the card's own label and style stay.
  const moves = useMoves();
  const {name, rank} = item;
  // Only for the spoken label, which names the currency even where the eye sees an icon; CoinWorth
  // makes its visible text itself.
  const balance = utils.amountText(item.computedBalance);
  // Both come from the same source. A period without values of its own falls back to the coin's
  // totals, so percentage and amount can't belong to different periods.
  const {percent, amount} = profitOf(item, period);
  // From 1000 on in either direction the decimals go, to save room beside the amount: 999.5 keeps
  // two places, -1000 has none. The spoken label keeps its precision of 2.
  const percentSize = Math.abs(percent) >= 1000 ? 0 : 2;
  return (
    <ShadowContainer
      onRef={onRef}
      noShadow={isActive}
      softShadow
      style={[getStyle(styles.card), isActive && getStyle(styles.active)]}
    >
      <DebouncedTouchable
        debounce={0}
        activeOpacity={1}
        onPress={() => onPress?.(item)}
        onLongPress={onLongPress}
        {...moves}
        aria-label={`${name}, ${utils.mirroredMoney(currencySymbol, balance)}, ${spokenChange(percent, `${utils.formatNumber({n: percent, abs: true, precision: 2})}%`)}`}
        style={getStyle(styles.inside)}
      >
        <View style={getStyle(styles.side)}>
          <CoinPicture image={item.image} hasAlerts={hasAlerts} />
          {typeof rank === 'number' ? (
            <QVText numberOfLines={1} style={getStyle(styles.rank)}>
              {rank}
            </QVText>
          ) : null}
        </View>
        <View style={getStyle(styles.rows)}>
          <CoinWorth
            item={item}
            currencySymbol={currencySymbol}
            isETH={isETH}
            sides={SIDES}
            mainText={styles.mainText}
            figureText={styles.figure}
          />
          <View style={getStyle(styles.row)}>
            <PriceDynamic
              value={percent}
              precision={percentSize}
              withBackground={false}
              style={getStyle(styles.percent)}
            />
            <PriceDynamic
              value={amount}
              withBackground={false}
              prefix={utils.money(currencySymbol, '')}
              postfix=""
              valueFormatter={value => utils.amountText(Math.abs(value))}
              style={getStyle(styles.gain)}
            />
          </View>
        </View>
      </DebouncedTouchable>
      <DebouncedTouchable
        debounce={0}
        aria-label={`${name}: ${say('actions')}`}
        onPress={() => onEdit?.(item)}
        style={getStyle(styles.edit)}
      >
        <Icon name="tripple_dots" size={16} color={getColor('medium_white')} />
      </DebouncedTouchable>
    </ShadowContainer>
  );
});

/**
 * Without an image a placeholder is drawn. The style comes after the picture's own, so a caller
 * can override its size or alignment.
 */
type PictureProps = {image?: string; hasAlerts?: boolean; style?: StyleProp<ViewStyle>};

/** The coin's picture, with a bell while an alert watches its price. */
export function CoinPicture({image, hasAlerts = false, style}: PictureProps) {
  const {getStyle} = useApp();
  return (
    <View style={[getStyle(styles.picture), style]}>
      {image ? (
        <QvBaseImage source={image} width={24} height={24} style={{borderRadius: 12}} />
      ) : (
        <NoImage size={20} style={{borderRadius: 2}} />
      )}
      {hasAlerts ? <NotifBell style={getStyle(styles.bell)} /> : null}
    </View>
  );
}

/**
 * The line heights of mainText and figure also feed useFolioCardHeight. The edit button lies over
 * the card's end, and the inner padding there is 4 less than its width, so the contents may reach
 * 4 under it. The rank's minimum of 32 is wider than its column of 24; being centred, it sticks
 * out by 4 on both sides.
 */
const styles = styleTable({
  card: {
    marginHorizontal: 16,
    borderWidth: BORDER,
    borderRadius: 8,
    borderColor: 'transparent',
    backgroundColor: 'default_dark_grey',
  },
  active: {borderColor: 'qvYellow'},
  inside: {flexDirection: 'row', padding: PADDING, paddingEnd: SHEET_BUTTON - 4},
  side: {width: 24, marginEnd: 8, alignItems: 'center'},
  picture: {width: 24, height: 24},
  bell: {position: 'absolute', top: -4, end: -4},
  rank: {
    marginTop: 4,
    minWidth: 32,
    textAlign: 'center',
    fontSize: 9,
    lineHeight: 12,
    maxFontSize: 12,
    fontFamily: font(500),
    color: 'dark_white',
    opacity: 0.6,
  },
  rows: {flex: 1},
  row: {flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', columnGap: 8},
  mainText: {fontSize: 14, lineHeight: 24, maxFontSize: 20, fontFamily: font(600), color: 'dark_white'},
  figure: {
    fontSize: 12,
    lineHeight: 18,
    maxFontSize: 16,
    fontFamily: font(500),
    color: 'qvMedium',
    flexShrink: 1,
  },
  percent: {paddingHorizontal: 0},
  gain: {paddingHorizontal: 0, flexShrink: 1},
  edit: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    end: 0,
    width: SHEET_BUTTON,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
