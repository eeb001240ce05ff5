/*
 * Lays a dashed line with a small icon badge over a chart for each price level that levelsIn
 * returns for the range. The levels come in three groups, each with its own icon and colours, and
 * plot.yOf turns a level into a height, so the markers share the scale of the chart's axis. The
 * rows take no touches, which pass through to what lies beneath.
 */
import {StyleSheet, View} from 'react-native';
import Svg, {Line} from 'react-native-svg';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import type {IconName} from '#/icons/names';
import type {ThemeKey} from '#/theme/theme';
import type {Plot} from './ChartFrame';
import {DASHES, levelsIn, type Range} from './chartGeometry';

export type TransactionValue = {sale: boolean; price: number};

type Props = {range: Range; plot: Plot; alerts: number[]; transactions: TransactionValue[]};

const pricesOf = (transactions: TransactionValue[], areSales: boolean) =>
  transactions.filter(({sale}) => sale === areSales).map(({price}) => price);

/** Lines at the prices of purchases, sales and alerts. */
export function ChartMarkers({range, plot, alerts, transactions}: Props) {
  // Later groups lie over earlier ones where levels meet, so an alert covers a sale and a sale
  // covers a purchase.
  const groups = [
    {levels: pricesOf(transactions, false), icon: 'folio_add', iconColor: 'white', lineColor: 'qvGreen'},
    {levels: pricesOf(transactions, true), icon: 'folio_sell', iconColor: 'white', lineColor: 'qvRed'},
    {levels: alerts, icon: 'bell_single', iconColor: 'qvDark', lineColor: 'qvYellow'},
  ] as const;
  // The icon differs from group to group, which keeps the keys unique although index starts at 0
  // in each.
  return groups.flatMap(({levels, ...look}) =>
    levelsIn(levels, range).map((level, index) => (
      <Marker key={`${look.icon}${index}`} top={plot.yOf(level)} width={plot.plotWidth} {...look} />
    )),
  );
}

const BADGE = 16;

type MarkerProps = {top: number; width: number; icon: IconName; iconColor: ThemeKey; lineColor: ThemeKey};

/**
 * top is the height of the line, not of the row: at 100 the row begins at 100 - 16 / 2 = 92, and
 * the line at 8 within it lies on 100 again.
 */
function Marker({top, width, icon, iconColor, lineColor}: MarkerProps) {
  const {getColor} = useApp();
  const color = getColor(lineColor);
  return (
    <View style={[still.row, {top: top - BADGE / 2, width}]}>
      <Svg width={width} height={BADGE} style={StyleSheet.absoluteFill}>
        <Line x2={width} y1={BADGE / 2} y2={BADGE / 2} stroke={color} strokeDasharray={DASHES} />
      </Svg>
      <View style={[still.badge, {backgroundColor: color}]}>
        <Icon name={icon} size={10} color={getColor(iconColor)} />
      </View>
    </View>
  );
}

const still = StyleSheet.create({
  row: {position: 'absolute', left: 0, height: BADGE, pointerEvents: 'none'},
  badge: {width: BADGE, height: BADGE, borderRadius: 4, alignItems: 'center', justifyContent: 'center'},
});
