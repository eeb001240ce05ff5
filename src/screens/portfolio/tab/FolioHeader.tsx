import {useState} from 'react';
import {View} from 'react-native';
import {PriceDynamic} from '#/components/coins/PriceDynamic';
import {money} from '#/components/portfolio/amounts';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {FitText} from './FitText';
import type {FolioTotals} from './folioTotals';
import {balanceText, totalText} from './summaryTexts';

type Props = {
  totals: FolioTotals;
  /** The name of the period that the profit covers. */
  timePeriod: string;
  currencySymbol: string;
  /** An icon takes the place of the sign. */
  isETH: boolean;
  hasCoins: boolean;
  /** Opens the portfolio's actions. */
  onEdit: () => void;
};

const ETH_ICON = 20;

/** What a portfolio is worth, and what it gained. */
export function FolioHeader({totals, timePeriod, currencySymbol, isETH, hasCoins, onEdit}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const say = useSpoken();
  const [room, setRoom] = useState(0);
  const {balance, changes} = totals;
  const amount = changes.CURRENCY;
  const total = balanceText(balance.CURRENCY, currencySymbol);
  return (
    <View style={getStyle(styles.block)}>
      <QVText numberOfLines={1} style={getStyle(styles.title)}>
        {`${lang('folio.totalBalance')} / ${timePeriod}:`}
      </QVText>
      <View style={getStyle(styles.row)}>
        <View
          style={getStyle(styles.balance)}
          onLayout={({nativeEvent}) => setRoom(nativeEvent.layout.width)}
        >
          {isETH ? <Icon name="eth" size={ETH_ICON} color={getColor('white')} /> : null}
          {room ? (
            <FitText room={isETH ? room - ETH_ICON - 4 : room} style={styles.balanceText}>
              {isETH ? total : money(currencySymbol, total)}
            </FitText>
          ) : null}
        </View>
        {hasCoins ? (
          <View style={getStyle(styles.changes)}>
            <Icon
              name={amount < 0 ? 'triangle_down' : 'triangle_up'}
              size={6}
              color={utils.getColorByValue(amount)}
            />
            <View>
              <PriceDynamic
                hideTriangle
                withBackground={false}
                value={changes.PERCENT}
                precision={2}
                style={getStyle(styles.change)}
              />
              <PriceDynamic
                hideTriangle
                withBackground={false}
                value={amount}
                prefix={money(currencySymbol, '')}
                postfix=""
                valueFormatter={value => totalText(value, currencySymbol)}
                style={getStyle(styles.change)}
              />
            </View>
          </View>
        ) : null}
        <DebouncedTouchable
          debounce={0}
          aria-label={say('actions')}
          onPress={onEdit}
          style={getStyle(styles.edit)}
        >
          <Icon name="tripple_dots" size={16} color={getColor('qvLight')} />
        </DebouncedTouchable>
      </View>
    </View>
  );
}

const styles = styleTable({
  block: {paddingTop: 8},
  title: {marginHorizontal: 16, fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'qvLight'},
  row: {flexDirection: 'row', alignItems: 'center', paddingStart: 16, minHeight: 44},
  balance: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4},
  balanceText: {fontSize: 28, lineHeight: 36, maxFontSize: 34, fontFamily: font(600), color: 'white'},
  changes: {flexDirection: 'row', alignItems: 'center', marginStart: 8},
  change: {padding: 0, minHeight: 16},
  edit: {width: 46, minHeight: 44, alignItems: 'center', justifyContent: 'center'},
});
