import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import type {FolioCoinFigures} from '#/model/profit';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {amountText, money, signedMoney} from './amounts';
import {FigurePair} from './FigurePair';
import {CoinPicture} from './FolioCoinCard';

type Props = {item: FolioCoinFigures; currencySymbol: string; isETH?: boolean};

/** The margins of a dialog and its card, and the picture. */
const SIDES = 112;

/** The coin that a dialog is about. */
export function FolioCoinSummary({item, currencySymbol, isETH = false}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const balance = amountText(item.computedBalance);
  return (
    <View style={getStyle(styles.card)}>
      <CoinPicture image={item.image} style={{alignSelf: 'center'}} />
      <View style={getStyle(styles.rows)}>
        <View style={getStyle(styles.row)}>
          <QVText plain numberOfLines={1} style={getStyle(styles.name)}>
            {item.name}
          </QVText>
          <View style={getStyle(styles.balance)}>
            {isETH ? <Icon name="eth" size={12} color={getColor('dark_white')} /> : null}
            <QVText numberOfLines={1} style={getStyle(styles.balanceText)}>
              {isETH ? balance : signedMoney(currencySymbol, balance)}
            </QVText>
          </View>
        </View>
        <FigurePair
          figures={[
            money(currencySymbol, amountText(item.computedPrice)),
            `${amountText(item.quantity)} ${lang('folio.coinCount', item.quantity)}`,
          ]}
          sides={SIDES}
          style={styles.figure}
        />
      </View>
    </View>
  );
}

const text = {fontSize: 12, lineHeight: 18, fontFamily: font(600), color: 'dark_white'} as const;

const styles = styleTable({
  card: {
    flexDirection: 'row',
    gap: 8,
    padding: 8,
    borderRadius: 8,
    backgroundColor: 'pale_grey_darker',
  },
  rows: {flex: 1},
  row: {flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', columnGap: 8},
  name: {...text, flexShrink: 1},
  balance: {flexDirection: 'row', alignItems: 'center', gap: 3, flexShrink: 0, maxWidth: '75%'},
  balanceText: {...text, flexShrink: 1},
  figure: {fontSize: 10, lineHeight: 14, fontFamily: font(500), color: 'qvMedium', flexShrink: 1},
});
