/*
 * Draws the head row of the coin screen from the computed coin it is handed: picture and rank at
 * the start, name and symbol in the middle, the held quantity at the end. It keeps no state and
 * requests nothing, so what it shows follows from its prop and the app's language and theme. The
 * rank is left out unless it is a number, while a rank of 0 would still be drawn.
 */
import {View} from 'react-native';
import {CoinPicture} from '#/components/portfolio/FolioCoinCard';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import type {ComputedCoin} from '#/model/profit';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';

/** Which coin it is, and how much of it is held. */
export function FolioPurchaseInfo({data}: {data: ComputedCoin}) {
  const {getStyle, lang} = useApp();
  return (
    <View style={getStyle(styles.row)}>
      <View style={getStyle(styles.side)}>
        <CoinPicture image={data.image} />
        {typeof data.rank === 'number' ? (
          <QVText numberOfLines={1} style={getStyle(styles.rank)}>
            {data.rank}
          </QVText>
        ) : null}
      </View>
      <View style={getStyle(styles.names)}>
        <QVText plain role="heading" numberOfLines={1} style={getStyle(styles.main)}>
          {data.name}
        </QVText>
        <QVText plain numberOfLines={1} style={getStyle(styles.minor)}>
          {data.symbol}
        </QVText>
      </View>
      <View style={getStyle(styles.amount)}>
        <QVText numberOfLines={1} style={getStyle(styles.main)}>
          {String(utils.formatNumber({n: data.computedQuantity}))}
        </QVText>
        <QVText numberOfLines={1} style={getStyle(styles.minor)}>
          {lang('portfolio.addCoin.purchase.quantity')}
        </QVText>
      </View>
    </View>
  );
}

/**
 * The rank is at least 32 wide in a side column of 24, so being centred it reaches 4 past each
 * edge without moving the names. The amount does not shrink but stops at 55% of the row; the names
 * take what is left and are cut to one line.
 */
const styles = styleTable({
  row: {flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingBottom: 12},
  side: {width: 24, alignItems: 'center'},
  rank: {
    marginTop: 4,
    minWidth: 32,
    textAlign: 'center',
    fontSize: 9,
    lineHeight: 12,
    maxFontSize: 12,
    fontFamily: font(500),
    color: 'medium_light',
  },
  names: {flex: 1, alignItems: 'flex-start'},
  amount: {flexShrink: 0, maxWidth: '55%', alignItems: 'flex-end'},
  main: {fontSize: 16, lineHeight: 24, fontFamily: font(600), color: 'dark_white'},
  minor: {fontSize: 12, lineHeight: 18, fontFamily: font(500), color: 'medium_light'},
});
