import {memo, useRef} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {NoImage} from '#/components/loaders/NoImage';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {CoinItem} from '#/types/coins';
import {utils} from '#/utils';
import {amountText, priceText} from './coinFigures';
import {NotifBell} from './NotifBell';
import {PriceDynamic} from './PriceDynamic';

type Props = {
  item: Partial<CoinItem>;
  currencyName: string;
  currencySymbol: string;
  /** The field that holds the shown change. */
  dynamicFilter: string;
  /** An icon takes the place of the currency's sign. */
  isETH?: boolean;
  /** Heads the coin's own screens: no figures below and no actions. */
  short?: boolean;
  /** Shows the button that opens the coin's actions. */
  detailed?: boolean;
  selvar?: boolean;
  noShadow?: boolean;
  isPinned?: boolean;
  inNotifs?: boolean;
  /** It is being dragged. */
  isActive?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress?: (coin: CoinItem) => void;
  onSheet?: (coin: CoinItem) => void;
  /** A first-run tooltip points at this card's button. */
  shouldReportDimensions?: boolean;
};

/** One coin of a list: price, change and market figures. */
export const CoinCard = memo(function CoinCard({
  item,
  currencyName,
  currencySymbol,
  dynamicFilter,
  isETH = false,
  short = false,
  detailed = true,
  selvar = false,
  noShadow = false,
  isPinned = false,
  inNotifs = false,
  isActive = false,
  style,
  onPress,
  onSheet,
  shouldReportDimensions = false,
}: Props) {
  const {getStyle, getColor, lang} = useApp();
  const {name = '-', symbol = '-', image, rank} = item;
  const currency = {currencyName, currencySymbol, isETH};
  const change = item[dynamicFilter as keyof CoinItem] as number | undefined;
  const price = priceText(item, currency);
  const coin = item as CoinItem;
  const boldText = short && {fontFamily: font(600)};

  const box = [
    getStyle(styles.card),
    isPinned && getStyle(styles.pinnedCard),
    short && getStyle(styles.shortCard),
    !detailed && getStyle(styles.plainCard),
    isActive && getStyle(styles.activeCard),
  ];
  return (
    <ShadowContainer
      noShadow={noShadow}
      activeOpacity={1}
      style={[box[0], style, ...box.slice(1)]}
      onPress={onPress && (() => onPress(coin))}
      aria-label={`${name}, ${price}`}
    >
      <View style={getStyle(styles.topRow)}>
        <View style={getStyle(styles.picture)}>
          {image ? (
            <QvBaseImage source={image} width={24} height={24} style={{borderRadius: 12}} />
          ) : (
            <NoImage size={20} style={{borderRadius: 2}} />
          )}
          {inNotifs ? <NotifBell style={getStyle(styles.bell)} /> : null}
        </View>
        <QVText
          plain
          numberOfLines={1}
          style={[getStyle(styles.symbol), selvar && {color: getColor('qvBlue')}, boldText]}
        >
          {symbol}
        </QVText>
        <View style={getStyle(styles.price)}>
          {short ? null : <PriceDynamic value={change} withBackground={false} style={{marginEnd: 4}} />}
          {isETH ? <Icon name="eth" size={12} color={getColor('dark_light')} style={{marginEnd: 3}} /> : null}
          <QVText numberOfLines={2} style={[getStyle(styles.priceText), short && {marginEnd: 4}, boldText]}>
            {price}
          </QVText>
        </View>
        {short ? <PriceDynamic value={change} /> : null}
        {!short && detailed ? (
          <SheetButton label={name} onPress={() => onSheet?.(coin)} reports={shouldReportDimensions} />
        ) : null}
      </View>

      <View style={getStyle(styles.nameRow)}>
        <View style={getStyle(styles.rank)}>
          {typeof rank === 'number' ? <QVText style={getStyle(styles.rankText)}>{rank}</QVText> : null}
        </View>
        <QVText plain numberOfLines={1} style={[getStyle(styles.name), boldText]}>
          {name}
        </QVText>
      </View>

      {short ? null : (
        <View style={getStyle(styles.figures)}>
          <View style={getStyle(styles.pin)}>
            {isPinned ? <Icon name="pin_big" size={20} color={getColor('dark_medium')} /> : null}
          </View>
          <View style={[getStyle(styles.amounts), detailed && {marginEnd: 16}]}>
            <Amount
              label={lang('coinMarketCap.marketCap.little')}
              value={amountText(item, 'marketCap', currency)}
              isPinned={isPinned}
            />
            <Amount
              label={lang('coinMarketCap.volume.24h.full')}
              value={amountText(item, 'volume24h', currency)}
              isPinned={isPinned}
            />
          </View>
        </View>
      )}
    </ShadowContainer>
  );
});

function Amount({label, value, isPinned}: {label: string; value: string; isPinned: boolean}) {
  const {getStyle} = useApp();
  return (
    <View style={getStyle(styles.amount)}>
      <QVText numberOfLines={1} style={getStyle(isPinned ? styles.pinnedLabel : styles.label)}>
        {label}
      </QVText>
      <QVText numberOfLines={1} style={getStyle(isPinned ? styles.pinnedValue : styles.value)}>
        {value}
      </QVText>
    </View>
  );
}

function SheetButton({label, onPress, reports}: {label: string; onPress: () => void; reports: boolean}) {
  const {getColor, getStyle} = useApp();
  const view = useRef<View>(null);
  return (
    <DebouncedTouchable
      onRef={view}
      debounce={0}
      hitSlop={2}
      aria-label={`${label}: …`}
      style={getStyle(styles.sheetButton)}
      onPress={onPress}
      onLayout={reports ? () => utils.cacheLayoutDimensions(view.current, 'CoinActionsTooltip') : undefined}
    >
      <Icon name="tripple_dots" size={16} color={getColor('dark_white')} />
    </DebouncedTouchable>
  );
}

const mainText = {
  fontSize: 14,
  lineHeight: 18,
  maxFontSize: 20,
  fontFamily: font(600),
  color: 'dark_white',
} as const;
const smallText = {
  fontSize: 12,
  lineHeight: 16,
  maxFontSize: 14,
  fontFamily: font(500),
  // The figures of the largest coins just fit.
  letterSpacing: -0.4,
} as const;

const styles = styleTable({
  card: {
    // 84 with the usual fonts; larger ones need more
    minHeight: 84,
    justifyContent: 'center',
    marginHorizontal: 16,
    marginBottom: 4,
    paddingVertical: 5,
    paddingStart: 8,
    borderWidth: 1,
    borderRadius: 8,
    backgroundColor: 'default_dark_grey',
    borderColor: 'default_dark_grey',
  },
  pinnedCard: {backgroundColor: 'pinnedCard', borderColor: 'pinnedCard'},
  shortCard: {minHeight: 0, marginBottom: 0, borderColor: 'transparent'},
  plainCard: {paddingEnd: 8, borderColor: 'transparent'},
  activeCard: {borderWidth: 1, borderColor: 'qvYellow'},
  topRow: {flexDirection: 'row', alignItems: 'center', minHeight: 24},
  picture: {width: 24, height: 24, marginEnd: 8},
  bell: {position: 'absolute', top: -4, end: -4},
  symbol: {...mainText, flexShrink: 1},
  price: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    minHeight: 22,
    flexShrink: 1,
    marginStart: 'auto',
  },
  priceText: {...mainText, flexShrink: 1},
  sheetButton: {width: 40, height: 40, marginVertical: -8, alignItems: 'center', justifyContent: 'center'},
  nameRow: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 14,
    marginStart: -8,
    marginTop: 2,
    marginBottom: 8,
  },
  rank: {width: 40, alignItems: 'center'},
  rankText: {
    fontSize: 9,
    lineHeight: 12,
    maxFontSize: 12,
    fontFamily: font(500),
    color: 'dark_white',
    opacity: 0.6,
  },
  name: {
    fontSize: 12,
    lineHeight: 12,
    maxFontSize: 14,
    fontFamily: font(500),
    color: 'dark_white',
    flexShrink: 1,
    // room for what hangs below the line
    paddingVertical: 3,
    marginVertical: -3,
  },
  figures: {flexDirection: 'row', alignItems: 'center', maxHeight: 40},
  pin: {width: 24, height: 24, marginEnd: 8, alignItems: 'center', justifyContent: 'center'},
  amounts: {flex: 1, flexDirection: 'row', justifyContent: 'space-between', columnGap: 4},
  amount: {flexDirection: 'row', flexShrink: 1},
  // Where both figures don't fit, their labels give way.
  label: {...smallText, color: 'qvLight', flexShrink: 1},
  pinnedLabel: {...smallText, color: 'dark_light', flexShrink: 1},
  value: {...smallText, color: 'medium_white', marginStart: 4, flexShrink: 0},
  pinnedValue: {...smallText, color: 'dark_white', marginStart: 4, flexShrink: 0},
});
