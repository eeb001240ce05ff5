import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import type {LegendEntry} from '#/model/folioLegend';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {shareText} from './shareText';

type Props = {legend: LegendEntry[]; active: number; onPick: (index: number) => void};

const MARGIN = 20;
const ROW = 20;
const GAP = 2;

/** It is the same at every font size. */
export const legendHeight = (coins: number) => MARGIN + Math.ceil(coins / 2) * (ROW + GAP) - GAP;

/** The coins of the ring with their shares, two in a row. A tap chooses a coin. */
export function ChartLegend({legend, active, onPick}: Props) {
  const {getStyle} = useApp();
  const cells = legend.map(({id, symbol, color, percentage}, index) => (
    <DebouncedTouchable
      key={id}
      role="radio"
      aria-checked={index === active}
      debounce={0}
      onPress={() => onPick(index)}
      style={getStyle(styles.cell)}
    >
      <Reach by={GAP / 2} sides={12} />
      <View style={[getStyle(styles.dot), {backgroundColor: color}]} />
      <QVText plain numberOfLines={1} style={getStyle(styles.label)}>
        {`${symbol} (${shareText(percentage)})`}
      </QVText>
    </DebouncedTouchable>
  ));
  // Each column is as wide as its longest text, so that the legend stands in the middle below the ring.
  const column = (side: 0 | 1) => (
    <View style={getStyle(styles.column)}>{cells.filter((_, index) => index % 2 === side)}</View>
  );
  return (
    <View role="radiogroup" style={getStyle(styles.columns)}>
      {column(0)}
      {cells.length > 1 ? column(1) : null}
    </View>
  );
}

const styles = styleTable({
  // Never wider than the card, however long the shares are.
  columns: {marginTop: MARGIN, maxWidth: '100%', paddingHorizontal: 16, flexDirection: 'row', columnGap: 24},
  column: {flexShrink: 1, rowGap: GAP},
  cell: {minHeight: ROW, flexDirection: 'row', alignItems: 'center', gap: 6},
  dot: {width: 12, height: 12, borderRadius: 6},
  label: {
    flexShrink: 1,
    fontSize: 10,
    lineHeight: 14,
    maxFontSize: 12,
    fontFamily: font(500),
    color: 'white',
  },
});
