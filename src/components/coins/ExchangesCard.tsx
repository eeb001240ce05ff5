/*
 * Draws one exchange as a card: its logo and name above two figures, the price of one coin and the
 * volume of 24 hours. Both figures are turned into text with the currency's symbol first, and the
 * room on the screen then decides whether they share a line. A tap hands the whole item back to
 * the parent, which decides what happens.
 */
import {memo} from 'react';
import {View} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {NoImage} from '#/components/loaders/NoImage';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ExchangePriceRow} from '#/types/coins';
import {utils} from '#/utils';
import {useRoomFor} from './useRoomFor';

type Props = {
  item: ExchangePriceRow;
  symbol: string;
  currencySymbol: string;
  /**
   * memo() compares this by reference, so a card is drawn again when the parent passes a new
   * function.
   */
  onPress: (item: ExchangePriceRow) => void;
};

/** A screen as wide as so many letters holds price and volume side by side; elsewhere each has a line of its own. */
const ROW_LETTERS = 25;

/** What a coin costs at one exchange; a tap leads there. */
export const ExchangesCard = memo(function ExchangesCard({item, symbol, currencySymbol, onPress}: Props) {
  const {getColor, getStyle, lang} = useApp();
  // Measured with the style of the values, which are set larger than their labels. The result
  // changes nothing but the styles of the two figure blocks: lines of full width with label and
  // value at opposite ends, or two columns.
  const isNarrow = !useRoomFor(ROW_LETTERS, styles.value);
  // Some exchanges keep their volume to themselves.
  const price = utils.money(currencySymbol, String(utils.formatNumber({n: item.price ?? '-'})));
  // A missing volume becomes '-' before it is formatted, as a missing price does. A volume of 0
  // stays a number, because ?? replaces just null and undefined.
  const volume = utils.money(
    currencySymbol,
    String(utils.formatNumber({n: item.volume24h ?? '-', replaceTrailing: true})),
  );
  // An empty or missing image gives the placeholder. It is drawn at 20 inside a box of 24, so the
  // name starts at the same place with or without a logo.
  return (
    <ShadowContainer onPress={() => onPress(item)} style={getStyle(styles.card)}>
      <View style={getStyle(styles.head)}>
        <View style={getStyle(styles.logo)}>
          {item.image ? (
            <QvBaseImage source={{uri: item.image}} width={24} height={24} />
          ) : (
            <NoImage size={20} />
          )}
        </View>
        <QVText plain numberOfLines={2} style={getStyle(styles.name)}>
          {item.name}
        </QVText>
        <View style={{marginStart: 'auto'}}>
          <Icon name="globe" size={24} color={getColor('qvLight')} />
        </View>
      </View>
      <View style={getStyle(styles.figures)}>
        <View style={getStyle(isNarrow ? styles.line : styles.price)}>
          <QVText plain numberOfLines={1} style={getStyle(styles.label)}>{`1 ${symbol}`}</QVText>
          <QVText numberOfLines={1} style={getStyle(styles.value)}>
            {`${lang('starting.from')} ${price}`}
          </QVText>
        </View>
        <View style={getStyle(isNarrow ? styles.line : styles.volume)}>
          <QVText numberOfLines={1} style={getStyle(styles.label)}>
            {lang('coinPrice.exchangeVolume24h')}
          </QVText>
          <QVText numberOfLines={1} style={getStyle(styles.value)}>
            {volume}
          </QVText>
        </View>
      </View>
    </ShadowContainer>
  );
});

/**
 * The figures' paddingStart of 32 is the logo's width of 24 plus the head's columnGap of 8, which
 * puts them right below the name. Change the three together.
 */
const styles = styleTable({
  card: {
    marginHorizontal: 16,
    marginVertical: 4,
    padding: 8,
    borderRadius: 8,
    backgroundColor: 'default_dark_grey',
  },
  head: {flexDirection: 'row', alignItems: 'center', columnGap: 8},
  logo: {width: 24, height: 24, borderRadius: 4, overflow: 'hidden'},
  name: {flexShrink: 1, fontSize: 14, lineHeight: 18, fontFamily: font(600), color: 'dark_white'},
  // A long price moves the volume below it: neither is cut.
  figures: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, marginTop: 4, paddingStart: 32},
  price: {alignItems: 'flex-start'},
  volume: {marginStart: 'auto', alignItems: 'flex-end'},
  line: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  label: {
    fontSize: 10,
    lineHeight: 14,
    maxFontSize: 13,
    fontFamily: font(400),
    color: 'qvLight',
    flexShrink: 1,
  },
  value: {
    fontSize: 12,
    lineHeight: 16,
    maxFontSize: 15,
    fontFamily: font(500),
    color: 'dark_white',
    // Its label gives way.
    flexShrink: 0,
  },
});
