/*
 * Draws a bottom sheet with one radio row for each choice of currency, period or sort. `sortRows`
 * turns the settings into rows, and `press` decides what a tap means: a row with `hasOrder`
 * reports the opposite order and doesn't close the sheet itself, while another row closes it and
 * then reports its name through `onPick`. No choice is kept here: the picked row and the lit arrow
 * come from `activeSort`, so a tap shows only once the parent has passed new props.
 */
import {useRef} from 'react';
import {View, type ScrollView} from 'react-native';
import {BottomSheet} from '#/components/frames/BottomSheet';
import {SheetCard} from '#/components/frames/SheetCard';
import {SheetScrollView} from '#/components/frames/SheetScrollView';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import type {SortModalType} from '#/constants/records';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font, hex2rgba} from '#/theme/theme';
import type {CurrencyItem, SortDirection} from '#/types/coins';
import type {MarketSort} from '#/types/settings';
import {otherOrder, sortRows, type SortRow} from './sortLabels';

type Props = {
  visible?: boolean;
  sortModalType: SortModalType;
  activeSort: MarketSort;
  /** Offers the periods and sorts of portfolios. */
  portfolio?: boolean;
  /**
   * Read only by the sheet of currencies; an empty array gives that sheet no rows.
   */
  currencies: CurrencyItem[];
  /** Called after the sheet was told to close. */
  onPick: (choice: {type: SortModalType; value: string}) => void;
  /**
   * Gets the order that is wanted, not a request to toggle. A row passes the opposite of the
   * present order, an arrow its own, so a tap on the lit arrow reports the order already in force.
   */
  onChangeOrder?: (order: SortDirection) => void;
  hideModal: () => void;
};

/** Rows above the picked one that show that the list goes on there. */
const ROWS_ABOVE = 2;

/** The sheet in which currency, period or sort of a list of coins is picked. */
export function SortModal({
  visible = true,
  sortModalType: type,
  activeSort,
  portfolio = false,
  currencies,
  onPick,
  onChangeOrder,
  hideModal,
}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const list = useRef<ScrollView>(null);
  // Must stay below the hooks, which have to run in the same number on each render, whether the
  // sheet is visible or not.
  if (!visible) return null;

  const rows = sortRows({type, sort: activeSort, currencies, isPortfolio: portfolio}, lang);
  // Only the sheet of currencies counts as long: it gets a triangle above and below the list, a
  // gap of 12 instead of 24 at the top, and a scroll to its picked row.
  const isLong = type === 'sort_modal_currency';
  const hint = (name: 'triangle_up' | 'triangle_down') =>
    isLong ? <Icon name={name} size={10} color={getColor('qvMedium')} style={getStyle(styles.hint)} /> : null;
  // The first tap on a sort picks it; once it is active and sortable, the next one turns it. With
  // `sort_mkap` in force as 'desc', a tap on its row reports 'asc'. Without `onChangeOrder` such a
  // tap does nothing.
  const press = ({name, hasOrder}: SortRow) => {
    if (hasOrder) onChangeOrder?.(otherOrder(activeSort.order));
    else {
      // The timer isn't cleared, so `onPick` runs even if this component is gone by then, and it
      // is the callback of the render that was tapped.
      hideModal();
      // The sheet begins to leave before the list is drawn anew.
      setTimeout(() => onPick({type, value: name}), 0);
    }
  };
  return (
    <BottomSheet hideModal={hideModal}>
      <SheetCard title={lang(AppConstants.sortType2Locale[type])}>
        <View style={{height: isLong ? 12 : 24}} />
        {hint('triangle_up')}
        <SheetScrollView ref={list} role="radiogroup" style={getStyle(styles.list)}>
          {rows.map(row => (
            <OptionRow
              key={row.name}
              row={row}
              order={activeSort.order}
              onPress={() => press(row)}
              onChangeOrder={onChangeOrder}
              onPlace={
                row.isPicked && isLong
                  ? (y, height) => list.current?.scrollTo({y: y - ROWS_ABOVE * height, animated: true})
                  : undefined
              }
            />
          ))}
        </SheetScrollView>
        {hint('triangle_down')}
      </SheetCard>
    </BottomSheet>
  );
}

type RowProps = {
  row: SortRow;
  order: SortDirection;
  onPress: () => void;
  onChangeOrder?: (order: SortDirection) => void;
  /**
   * Given only to the picked row of the long list. It may be called more than once, as each new
   * layout of the row reports its place again and scrolls the list.
   */
  onPlace?: (y: number, height: number) => void;
};

/**
 * The label and the arrows are separate buttons side by side, not one inside the other, so a tap
 * on an arrow doesn't also run `onPress`.
 */
function OptionRow({row, order, onPress, onChangeOrder, onPlace}: RowProps) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  // One function draws both arrows, and `order === own` sets the checked state and the colour
  // together. With 'desc' in force the lower triangle is yellow and checked, the upper one
  // neither.
  const arrow = (own: SortDirection) => (
    <DebouncedTouchable
      role="radio"
      aria-checked={order === own}
      aria-label={say(own === 'asc' ? 'ascending' : 'descending')}
      debounce={0}
      onPress={() => onChangeOrder?.(own)}
      style={getStyle(own === 'asc' ? styles.up : styles.down)}
    >
      <Icon
        name={own === 'asc' ? 'triangle_up' : 'triangle_down'}
        size={13}
        color={getColor(order === own ? 'qvYellow' : 'white_dark')}
      />
    </DebouncedTouchable>
  );
  const background = row.isPicked && {backgroundColor: hex2rgba(getColor('qvLight'), 70)};
  // The place is measured on the whole row, not on the button inside it, whose `y` would count
  // from the row. A picked row at 480 with a height of 48 scrolls the list to 480 - 2 * 48 = 384.
  return (
    <View
      style={[getStyle(styles.row), background]}
      onLayout={({nativeEvent: {layout}}) => onPlace?.(layout.y, layout.height)}
    >
      <DebouncedTouchable
        role="radio"
        aria-checked={row.isPicked}
        debounce={0}
        onPress={onPress}
        style={getStyle(styles.press)}
      >
        <QVText style={getStyle(styles.label)}>{row.label}</QVText>
      </DebouncedTouchable>
      {row.hasOrder ? (
        <View role="radiogroup" aria-label={say('sortOrder')}>
          {arrow('asc')}
          {arrow('desc')}
        </View>
      ) : null}
    </View>
  );
}

/**
 * Each arrow fills half of the row's height, so its whole half can be tapped. `up` and `down` then
 * push their triangles towards the middle, where they meet as a pair.
 */
const arrow = {flex: 1, width: 56, alignItems: 'center'} as const;

/**
 * `list` takes no more height than its rows need, but may shrink below it; without the shrinking a
 * long list would overflow the sheet instead of scrolling.
 */
const styles = styleTable({
  hint: {alignSelf: 'center', marginVertical: 12},
  list: {flexGrow: 0, flexShrink: 1},
  row: {minHeight: 48, marginHorizontal: 24, borderRadius: 8, flexDirection: 'row'},
  // A Latin name keeps to the start in a mirrored layout, too.
  press: {flex: 1, alignItems: 'flex-start', justifyContent: 'center', padding: 12},
  label: {fontSize: 14, lineHeight: 24, fontFamily: font(400), color: 'dark_white'},
  up: {...arrow, justifyContent: 'flex-end', paddingBottom: 1},
  down: {...arrow, justifyContent: 'flex-start', paddingTop: 1},
});
