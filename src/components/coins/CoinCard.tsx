/*
 * Draws one coin as a card: symbol, change and price on top, rank and name below, then the market
 * figures unless the card is short. The content is built once and put either into a touchable or,
 * without `onPress`, into a plain view. The button for further actions is a sibling of that
 * touchable, so a press on it isn't a press on the card. The room left on the screen decides
 * whether the change stands beside the price or under it.
 */
import {memo} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {NoImage} from '#/components/loaders/NoImage';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {QVText} from '#/components/text/QVText';
import {useMoves} from '#/components/rows/Movable';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {CoinItem} from '#/types/coins';
import {utils} from '#/utils';
import {CoinAmounts} from './CoinAmounts';
import {priceText} from './coinFigures';
import {NotifBell} from './NotifBell';
import {PriceDynamic} from './PriceDynamic';
import {SHEET_BUTTON, SheetButton} from './SheetButton';
import {spokenChange} from './spokenChange';
import {useRoomFor} from './useRoomFor';

/**
 * The card is memoized and compares these by identity: a callback, style or coin made anew on each
 * render draws it again.
 */
type Props = {
  /**
   * May lack fields. A missing name or symbol shows as "-", a missing picture as a placeholder,
   * and a missing rank as an empty place.
   */
  item: Partial<CoinItem>;
  /**
   * Goes with the sign below into the texts of the price and of the market figures.
   */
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
  /**
   * Turns the symbol blue.
   */
  selvar?: boolean;
  noShadow?: boolean;
  /**
   * Changes the card's colours and, in the last row, adds the pin and other text colours.
   */
  isPinned?: boolean;
  /**
   * Puts a bell on the corner of the picture.
   */
  inNotifs?: boolean;
  /** It is being dragged. */
  isActive?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * Without it the card isn't touchable, and then neither the long press nor the row's moves are
   * attached.
   */
  onPress?: (coin: CoinItem) => void;
  onLongPress?: () => void;
  /**
   * Gets the same coin as `onPress`, from the button at the side.
   */
  onSheet?: (coin: CoinItem) => void;
  /** A first-run tooltip points at this card's button. */
  shouldReportDimensions?: boolean;
};

/** A screen as wide as so many letters holds symbol, change and price in one row. */
const ROW_LETTERS = 23;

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
  onLongPress,
  onSheet,
  shouldReportDimensions = false,
}: Props) {
  const {getStyle, getColor} = useApp();
  // Spread over the touchable after its own props, so a prop of the same name from here wins.
  const moves = useMoves();
  // The change stands below the price where it doesn't fit beside it.
  const isNarrow = !useRoomFor(ROW_LETTERS, styles.symbol) && !short;
  // These defaults stand in for undefined only; a null passes through.
  const {name = '-', symbol = '-', image, rank} = item;
  const currency = {currencyName, currencySymbol, isETH};
  // The field's name is a plain string, so the compiler can't check it. An unknown one gives
  // undefined: the short card then leaves the change out, while the full one still draws it.
  const change = item[dynamicFilter as keyof CoinItem] as number | undefined;
  // Made once, for the visible text and the spoken label alike.
  const price = priceText(item, currency);
  // The callbacks ask for a complete coin, but they receive the very record that was passed in,
  // with whatever it lacks.
  const coin = item as CoinItem;
  // `false` in a list of styles is ignored, so the full card keeps its own fonts.
  const boldText = short && {fontFamily: font(600)};

  // Decides both whether the button is drawn and whether room is kept for it. The price gets a
  // margin of `SHEET_BUTTON` and the lower change one of `SHEET_BUTTON - 4`; without the button
  // these are 0 and −4, so the two stay aligned in either case.
  const hasSheet = detailed && !short;

  const content = (
    <>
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
        <View style={[getStyle(styles.price), hasSheet && {marginEnd: SHEET_BUTTON}]}>
          {short || isNarrow ? null : (
            <PriceDynamic value={change} withBackground={false} style={{marginEnd: 4}} />
          )}
          {isETH ? <Icon name="eth" size={12} color={getColor('dark_light')} style={{marginEnd: 3}} /> : null}
          <QVText numberOfLines={1} style={[getStyle(styles.priceText), short && {marginEnd: 4}, boldText]}>
            {price}
          </QVText>
        </View>
        {/* A message names its coin without figures. */}
        {short && change !== undefined ? <PriceDynamic value={change} /> : null}
      </View>

      <View style={getStyle(styles.nameRow)}>
        <QVText style={getStyle(styles.rank)}>{typeof rank === 'number' ? rank : ''}</QVText>
        <QVText
          plain
          role={short ? 'heading' : undefined}
          numberOfLines={1}
          style={[getStyle(styles.name), boldText]}
        >
          {name}
        </QVText>
        {isNarrow ? (
          <PriceDynamic
            value={change}
            withBackground={false}
            style={[getStyle(styles.lowerChange), hasSheet && {marginEnd: SHEET_BUTTON - 4}]}
          />
        ) : null}
      </View>

      {short ? null : (
        <CoinAmounts
          item={item}
          currency={currency}
          isPinned={isPinned}
          style={detailed && {marginEnd: 16}}
        />
      )}
    </>
  );
  // Without the button at the side, the end gets the same 8 as the start.
  const inside = [getStyle(styles.inside), !detailed && {paddingEnd: 8}];
  // Later styles win. The caller's comes before those of the card's states and can't override
  // them; a short pinned card has a transparent border, and a dragged one is yellow whatever else
  // applies. The label of the touchable is one sentence of name, price and change, where a missing
  // change is spoken as 0.
  return (
    <ShadowContainer
      noShadow={noShadow}
      style={[
        getStyle(styles.card),
        style,
        isPinned && getStyle(styles.pinnedCard),
        short && getStyle(styles.shortCard),
        !detailed && getStyle(styles.plainCard),
        isActive && getStyle(styles.activeCard),
      ]}
    >
      {onPress ? (
        <DebouncedTouchable
          debounce={0}
          activeOpacity={1}
          style={inside}
          onPress={() => onPress(coin)}
          onLongPress={onLongPress}
          {...moves}
          aria-label={`${name}, ${price}, ${spokenChange(change ?? 0, `${utils.formatNumber({n: change ?? 0, abs: true})}%`)}`}
        >
          {content}
        </DebouncedTouchable>
      ) : (
        <View style={inside}>{content}</View>
      )}
      {hasSheet ? (
        <SheetButton name={name} onPress={() => onSheet?.(coin)} reports={shouldReportDimensions} />
      ) : null}
    </ShadowContainer>
  );
});

/**
 * Shared by symbol and price, so that both grow alike with the user's font size. `as const` keeps
 * the colour a literal name instead of any string.
 */
const mainText = {
  fontSize: 14,
  lineHeight: 18,
  maxFontSize: 20,
  fontFamily: font(600),
  color: 'dark_white',
} as const;

/**
 * Heights are minimums, so the card grows with larger text. The negative vertical margins take
 * back what padding or a taller child would add to a row: the name's 3 above and below cancel out.
 */
const styles = styleTable({
  card: {
    // 84 with the usual fonts; larger ones need more
    minHeight: 84,
    marginHorizontal: 16,
    marginBottom: 4,
    borderWidth: 1,
    borderRadius: 8,
    backgroundColor: 'default_dark_grey',
    borderColor: 'default_dark_grey',
  },
  pinnedCard: {backgroundColor: 'pinnedCard', borderColor: 'pinnedCard'},
  shortCard: {minHeight: 0, marginBottom: 0, borderColor: 'transparent'},
  plainCard: {borderColor: 'transparent'},
  activeCard: {borderWidth: 1, borderColor: 'qvYellow'},
  inside: {flexGrow: 1, justifyContent: 'center', paddingVertical: 5, paddingStart: 8},
  topRow: {flexDirection: 'row', alignItems: 'center', minHeight: 24},
  picture: {width: 24, height: 24, marginEnd: 8},
  bell: {position: 'absolute', top: -4, end: -4},
  symbol: {...mainText, flexShrink: 1},
  price: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    minHeight: 22,
    // A long symbol gives way before a price does.
    maxWidth: '66%',
    marginStart: 'auto',
    paddingStart: 8,
  },
  priceText: {...mainText, flexShrink: 1},
  // Its figure ends where the price does.
  lowerChange: {marginStart: 'auto', marginVertical: -3, marginEnd: -4},
  nameRow: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 14,
    marginStart: -8,
    marginTop: 2,
    marginBottom: 8,
  },
  rank: {
    width: 40,
    flexShrink: 0,
    textAlign: 'center',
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
    marginEnd: 16,
    // room for what hangs below the line
    paddingVertical: 3,
    marginVertical: -3,
  },
});
