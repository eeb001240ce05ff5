import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import type {FolioCoinFigures} from '#/model/profit';
import {styleTable, type StyleRecord} from '#/theme/styleTable';
import {utils} from '#/utils';
import {FigurePair} from './FigurePair';

type Props = {
  item: FolioCoinFigures;
  currencySymbol: string;
  isETH: boolean;
  /** What stands beside these lines on the screen. */
  sides: number;
  /** Of the name and the balance. */
  mainText: StyleRecord;
  /** Of the price and the quantity. */
  figureText: StyleRecord;
};

/** A coin's name with what it is worth, and below it the price and the quantity. */
export function CoinWorth({item, currencySymbol, isETH, sides, mainText, figureText}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const balance = utils.amountText(item.computedBalance);
  const text = [getStyle(mainText), {flexShrink: 1}];
  return (
    <>
      <View style={getStyle(styles.row)}>
        <QVText plain role="heading" numberOfLines={1} style={text}>
          {item.name}
        </QVText>
        <View style={getStyle(styles.balance)}>
          {isETH ? <Icon name="eth" size={12} color={getColor('dark_white')} /> : null}
          <QVText numberOfLines={1} style={text}>
            {isETH ? balance : utils.mirroredMoney(currencySymbol, balance)}
          </QVText>
        </View>
      </View>
      <FigurePair
        figures={[
          utils.money(currencySymbol, String(utils.formatNumber({n: item.computedPrice}))),
          `${utils.amountText(item.quantity)} ${lang('folio.coinCount', item.quantity)}`,
        ]}
        sides={sides}
        style={figureText}
      />
    </>
  );
}

const styles = styleTable({
  row: {flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', columnGap: 8},
  balance: {flexDirection: 'row', alignItems: 'center', gap: 3, flexShrink: 0, maxWidth: '75%'},
});
