/*
 * Shows a coin inside a dialog with the card's own parts, CoinPicture and CoinWorth, but in
 * smaller letters and without rank, gain or touch handling. It computes nothing: the caller
 * supplies finished figures and the currency's sign.
 */
import {View} from 'react-native';
import {useApp} from '#/components/useApp';
import type {FolioCoinFigures} from '#/model/profit';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {CoinWorth} from './CoinWorth';
import {CoinPicture} from './FolioCoinCard';

type Props = {item: FolioCoinFigures; currencySymbol: string; isETH?: boolean};

/** The margins of a dialog and its card, and the picture. */
const SIDES = 112;

/** The coin that a dialog is about. */
export function FolioCoinSummary({item, currencySymbol, isETH = false}: Props) {
  const {getStyle} = useApp();
  return (
    <View style={getStyle(styles.card)}>
      <CoinPicture image={item.image} style={{alignSelf: 'center'}} />
      <View style={getStyle(styles.rows)}>
        <CoinWorth
          item={item}
          currencySymbol={currencySymbol}
          isETH={isETH}
          sides={SIDES}
          mainText={styles.mainText}
          figureText={styles.figure}
        />
      </View>
    </View>
  );
}

/**
 * The picture's 24, the gap of 8 and the padding of 8 on both sides make up 48 of the 112 in
 * SIDES. Whoever changes one of them must change SIDES as well, or FigurePair reckons with the
 * wrong room.
 */
const styles = styleTable({
  card: {
    flexDirection: 'row',
    gap: 8,
    padding: 8,
    borderRadius: 8,
    backgroundColor: 'pale_grey_darker',
  },
  rows: {flex: 1},
  mainText: {fontSize: 12, lineHeight: 18, fontFamily: font(600), color: 'dark_white'},
  figure: {fontSize: 10, lineHeight: 14, fontFamily: font(500), color: 'medium_light', flexShrink: 1},
});
