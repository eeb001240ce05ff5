/*
 * Draws a portfolio's total balance, its profit over the chosen period and the button that opens
 * its actions. Before drawing it estimates the widths of both figures and decides whether the
 * profit fits beside the balance or goes on a line below. FitText then shrinks the balance to the
 * room that this decision leaves. Unknown totals show an ellipsis and no profit.
 */
import {useWindowDimensions, View} from 'react-native';
import {PriceDynamic} from '#/components/coins/PriceDynamic';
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
import {textWidth} from '#/components/portfolio/textWidth';

type Props = {
  /** Null while they aren't known. */
  totals: FolioTotals | null;
  /** The name of the period that the profit covers. */
  timePeriod: string;
  currencySymbol: string;
  /** An icon takes the place of the sign. */
  isETH: boolean;
  hasCoins: boolean;
  /** Opens the portfolio's actions. */
  onEdit: () => void;
};

/**
 * The width of the actions button, used by its style and subtracted from the room for the figures.
 */
const MENU = 46;
/**
 * The icon is drawn 4 smaller, at 20, and the gap of the balance row adds 4 again. A change of
 * that gap must be repeated here.
 */
const ETH_ICON = 24;
/** The margins of the card and its inner one. */
const SIDES = 48;
/** The triangle of the profit and the gaps around it. */
const TRIANGLE = 20;

/** What a portfolio is worth, and what it gained. */
export function FolioHeader({totals, timePeriod, currencySymbol, isETH, hasCoins, onEdit}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const say = useSpoken();
  // Zeros stand in while the totals are unknown. They don't reach the screen, because hasProfit is
  // false then.
  const changes = totals?.changes ?? {CURRENCY: 0, PERCENT: 0};
  const amount = changes.CURRENCY;
  const balanceFigure = totals ? utils.balanceText(totals.balance.CURRENCY, currencySymbol) : '…';
  const total = isETH ? balanceFigure : utils.money(currencySymbol, balanceFigure);

  // What the balance and the profit share. A window of 360 leaves 360 - 48 - 46 = 266, or 242 with
  // the icon.
  const room = useWindowDimensions().width - SIDES - MENU - (isETH ? ETH_ICON : 0);
  // Only measured, not drawn. It is put together from the same helpers as the amount below, so
  // that the estimate follows the figure's format.
  const gain = utils.money(currencySymbol, utils.totalText(amount, currencySymbol));
  const hasProfit = hasCoins && totals !== null;
  // Read back through getStyle, so that the measurement uses the resolved size and not the raw one
  // from the table.
  const gainSize = Number(getStyle(styles.gain).fontSize);
  // Without a profit nothing is reserved, and the balance may use the whole room.
  const gainWidth = hasProfit ? textWidth(gain, gainSize) + TRIANGLE : 0;
  // Beside a long profit a long balance would become smaller than that.
  const isStacked = textWidth(total, gainSize) > room - gainWidth;

  // Made once and placed in one of two spots below. Beside the balance the percentage stands above
  // the amount; on its own line they stand next to each other. The triangle points up for zero as
  // well.
  const profit = hasProfit ? (
    <View style={getStyle(isStacked ? styles.lowerChanges : styles.changes)}>
      <Icon
        name={amount < 0 ? 'triangle_down' : 'triangle_up'}
        size={6}
        color={utils.getColorByValue(amount)}
      />
      <View style={isStacked && getStyle(styles.line)}>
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
          prefix={utils.money(currencySymbol, '')}
          postfix=""
          valueFormatter={value => utils.totalText(value, currencySymbol)}
          style={getStyle(styles.change)}
        />
      </View>
    </View>
  ) : null;
  // Say the room is 266 and the profit takes 120, which leaves 146. A total measuring 150 at the
  // profit's size is stacked and gets all 266; one measuring 80 stays beside the profit and is
  // fitted into 146.
  return (
    <View style={getStyle(styles.block)}>
      <QVText numberOfLines={1} style={getStyle(styles.title)}>
        {`${lang('folio.totalBalance')} / ${timePeriod}:`}
      </QVText>
      <View style={getStyle(styles.row)}>
        <View style={getStyle(styles.balance)}>
          {isETH ? <Icon name="eth" size={ETH_ICON - 4} color={getColor('white')} /> : null}
          <FitText room={isStacked ? room : room - gainWidth} style={styles.balanceText}>
            {total}
          </FitText>
        </View>
        {isStacked ? null : profit}
        <DebouncedTouchable
          debounce={0}
          aria-label={say('actions')}
          onPress={onEdit}
          style={getStyle(styles.edit)}
        >
          <Icon name="tripple_dots" size={16} color={getColor('qvLight')} />
        </DebouncedTouchable>
      </View>
      {isStacked ? profit : null}
    </View>
  );
}

/**
 * The gain entry isn't applied to an element; it supplies the size for measuring. If the size in
 * which PriceDynamic draws changes, this one has to follow.
 */
const styles = styleTable({
  block: {paddingTop: 8},
  title: {marginHorizontal: 16, fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'qvLight'},
  row: {flexDirection: 'row', alignItems: 'center', paddingStart: 16, minHeight: 44},
  balance: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4},
  balanceText: {fontSize: 28, lineHeight: 36, maxFontSize: 34, fontFamily: font(600), color: 'white'},
  changes: {flexDirection: 'row', alignItems: 'center', marginStart: 8},
  lowerChanges: {flexDirection: 'row', alignItems: 'center', marginStart: 16},
  line: {flexDirection: 'row', columnGap: 8},
  change: {padding: 0, minHeight: 16},
  // As the profit's figures are drawn.
  gain: {fontSize: 12, maxFontSize: 16},
  edit: {width: MENU, minHeight: 44, alignItems: 'center', justifyContent: 'center'},
});
