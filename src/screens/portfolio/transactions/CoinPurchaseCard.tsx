/*
 * Draws one row with the coin's picture, name, symbol and unit price, and an edit button if the
 * caller passes a handler. It keeps no state and converts nothing: the price and the currency sign
 * come ready from the caller, which must take both from the same currency.
 */
import {View} from 'react-native';
import {CoinPicture} from '#/components/portfolio/FolioCoinCard';
import type {CoinPart} from '#/components/portfolio/useFolioCoin';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';

type Props = {
  coin: CoinPart;
  currencySymbol: string;
  /**
   * The price of one coin, already in the currency that currencySymbol stands for; a mismatch
   * would show a wrong amount without any error.
   */
  pricePerUnitBase: number;
  /** Chooses another coin; without it the coin is fixed. */
  onPressEdit?: () => void;
};

/** The coin whose transactions are edited, with its price now. */
export function CoinPurchaseCard({coin, currencySymbol, pricePerUnitBase, onPressEdit}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const say = useSpoken();
  // The number is formatted with precision 8 first, and the currency sign is joined to the
  // finished text below.
  const price = String(utils.formatNumber({n: pricePerUnitBase, precision: 8}));
  return (
    <View style={getStyle(styles.row)}>
      <CoinPicture image={coin.image} />
      <View style={{flex: 1}}>
        <QVText plain numberOfLines={1} style={getStyle(styles.name)}>
          {coin.name} ({coin.symbol})
        </QVText>
        <QVText style={getStyle(styles.price)}>
          {utils.money(currencySymbol, price)} / {lang('folio.singleCoinPrice')}
        </QVText>
      </View>
      {onPressEdit ? (
        <DebouncedTouchable
          aria-label={say('changeCoin')}
          onPress={onPressEdit}
          style={getStyle(styles.edit)}
        >
          <Icon name="edit_coin" size={21} color={getColor('medium_white')} />
        </DebouncedTouchable>
      ) : null}
    </View>
  );
}

/**
 * The edit button measures 44 by 44 around an icon of 21, so the area to tap is larger than the
 * picture. The text column between takes the remaining width.
 */
const styles = styleTable({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    gap: 12,
    paddingStart: 20,
    paddingEnd: 12,
    paddingBottom: 8,
  },
  name: {
    alignSelf: 'flex-start',
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(600),
    color: 'dark_white',
  },
  price: {
    alignSelf: 'flex-start',
    fontSize: 12,
    lineHeight: 18,
    fontFamily: font(500),
    color: 'medium_light',
  },
  edit: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center'},
});
