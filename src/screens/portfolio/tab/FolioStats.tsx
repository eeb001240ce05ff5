/*
 * Draws the summary card: the header, then the ring and the button that folds it. The component
 * holds no state of its own; pressing the button hands the opposite of isCollapsed to the parent,
 * which has to pass it back as a prop before anything changes. It is memoised, so a legend or
 * callback created anew on each render of the parent would draw the card again.
 */
import {memo} from 'react';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import type {LegendEntry} from '#/model/folioLegend';
import {styleTable} from '#/theme/styleTable';
import {FolioChart} from './FolioChart';
import {FolioHeader} from './FolioHeader';
import type {FolioTotals} from './folioTotals';

type Props = {
  /** Null while they aren't known. */
  totals: FolioTotals | null;
  /**
   * An empty legend means a portfolio without coins: neither the ring nor the folding button is
   * drawn, whatever isCollapsed says.
   */
  legend: LegendEntry[];
  /** One choice for all portfolios. */
  isCollapsed: boolean;
  /**
   * The wording, such as "24 hour", not the key 'hr24' by which totals are computed.
   */
  timePeriod: string;
  currencySymbol: string;
  isETH: boolean;
  /**
   * Receives the state to change to, not the current one.
   */
  onCollapse: (collapsed: boolean) => void;
  onEdit: () => void;
  onChartCenterPress: (entry: LegendEntry) => void;
  /** Receives the height of the card. */
  onElementLayout?: (height: number) => void;
};

/** The summary at the top of a portfolio: its totals and the ring of its coins. */
export const FolioStats = memo(function FolioStats({
  totals,
  legend,
  isCollapsed,
  timePeriod,
  currencySymbol,
  isETH,
  onCollapse,
  onEdit,
  onChartCenterPress,
  onElementLayout,
}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const hasCoins = legend.length > 0;
  return (
    <ShadowContainer
      onLayout={({nativeEvent}) => onElementLayout?.(nativeEvent.layout.height)}
      style={getStyle(styles.card)}
    >
      <FolioHeader
        totals={totals}
        timePeriod={timePeriod}
        currencySymbol={currencySymbol}
        isETH={isETH}
        hasCoins={hasCoins}
        onEdit={onEdit}
      />
      {hasCoins && !isCollapsed ? (
        <FolioChart legend={legend} currencySymbol={currencySymbol} onChartCenterPress={onChartCenterPress} />
      ) : null}
      {hasCoins ? (
        <DebouncedTouchable
          debounce={0}
          aria-expanded={!isCollapsed}
          aria-label={lang(isCollapsed ? 'portfolio.chart.maximize' : 'portfolio.chart.minimize')}
          onPress={() => onCollapse(!isCollapsed)}
          style={getStyle(isCollapsed ? styles.open : styles.close)}
        >
          <Icon name={isCollapsed ? 'chevron_down' : 'chevron_up'} size={14} color={getColor('qvLight')} />
        </DebouncedTouchable>
      ) : null}
    </ShadowContainer>
  );
});

/**
 * "as const" keeps 'center' a literal type; as a plain string it wouldn't fit the style types once
 * spread below.
 */
const chevron = {height: 33, alignItems: 'center', justifyContent: 'center', borderRadius: 8} as const;

/**
 * Folded, the card may be taller than its contents because of its minimum height, and the
 * automatic margin pushes the button to the bottom edge. Unfolded, it follows the ring at a
 * distance of 8.
 */
const styles = styleTable({
  card: {
    minHeight: 108,
    marginTop: 8,
    marginBottom: 16,
    marginHorizontal: 16,
    borderRadius: 8,
    backgroundColor: 'qvDark',
  },
  close: {...chevron, marginTop: 8, paddingBottom: 8},
  open: {...chevron, marginTop: 'auto', paddingBottom: 8},
});
