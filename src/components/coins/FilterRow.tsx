/*
 * Draws a row of chips that scrolls sideways, one for each option. An option without a type
 * becomes an icon button; one with a type shows its label and reports the type when pressed, and
 * sort_interactable adds a second button that reports the opposite order. The row keeps no sort of
 * its own: it comes in as activeSort and changes go out through callbacks, so a chip shows a new
 * choice once the parent passes it. For a named screen the row is measured at layout, and again on
 * demand through onRef.
 */
import {useImperativeHandle, useRef, type Ref} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {NotifMarker} from '#/components/layout/NotifMarker';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import type {FilterButton, SortModalType} from '#/constants/records';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {SideScrollView} from '#/platform/drawing/sideScrollView';
import type {SortDirection} from '#/types/coins';
import type {MarketSort} from '#/types/settings';
import {utils} from '#/utils';
import {chipLabel, otherOrder} from './sortLabels';

type FilterRowHandle = {
  /** Measures the row again for the first-run tooltip that points at it. */
  onDimensions: () => void;
};

type Props = {
  options: readonly FilterButton[];
  activeSort: MarketSort;
  onFilterPress: (type: SortModalType) => void;
  onChangeOrder: (order: SortDirection) => void;
  /** The chip without a text, which leads to the alerts. */
  onIconPress?: () => void;
  hasAlerts?: boolean;
  /**
   * Stops the presses of every chip. Labels and triangles fade with it, while the icon chip keeps
   * its colour.
   */
  disabled?: boolean;
  /** Whose first-run tooltip points here. */
  screen?: 'Market' | 'Folio';
  onRef?: Ref<FilterRowHandle>;
  style?: StyleProp<ViewStyle>;
};

/** The chips are 32 high; a finger needs 44. */
const REACH = 6;

/**
 * The names under which measure() stores the row's dimensions; whatever reads them has to use the
 * same ones.
 */
const tooltips = {Market: 'MCFilterTooltip', Folio: 'FolioSortTooltip'};

/** The chips above a list of coins: they name its currency, period and sort, and open the sheets that change them. */
export function FilterRow({
  options,
  activeSort,
  onFilterPress,
  onChangeOrder,
  onIconPress,
  hasAlerts = false,
  disabled = false,
  screen,
  onRef,
  style,
}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const say = useSpoken();
  const row = useRef<View>(null);
  const measure = () => {
    // Without a screen nothing is measured, and onDimensions() does nothing either.
    if (screen) utils.cacheLayoutDimensions(row.current, tooltips[screen]);
  };
  // With no dependency list the handle is made anew after each render, so its measure() knows the
  // current screen.
  useImperativeHandle(onRef, () => ({onDimensions: measure}));

  const {order} = activeSort;
  // When enabled this is false, which a style array skips. When disabled it stands after the
  // label's style and so overrides its colour.
  const faded = disabled && {color: getColor('qvLight')};
  const drawChip = (option: FilterButton) => {
    const {type, icon, sortable, sort_interactable} = option;
    // The key of this chip is fixed, so the options may hold just one without a type, and that one
    // must have an icon: the assertion below checks nothing at run time. The other chips use their
    // type as key, which must not occur twice.
    if (!type) {
      return (
        <DebouncedTouchable
          key="icon"
          aria-label={say('notifications')}
          disabled={disabled}
          activeOpacity={1}
          onPress={onIconPress}
          hitSlop={REACH}
          style={[getStyle(styles.chip), getStyle(styles.iconChip)]}
        >
          <Reach by={REACH} sides={4} />
          <Icon name={icon!} size={13} color={getColor('medium_light')} />
          {hasAlerts ? <NotifMarker style={getStyle(styles.marker)} /> : null}
        </DebouncedTouchable>
      );
    }
    // Just the chip with sort_interactable turns its triangle with the order; on others it points
    // down whatever the order is. It is drawn in one of two places, in the label's button or in
    // the order button beside it.
    const triangle = sortable ? (
      <Icon
        name={sort_interactable && order === 'asc' ? 'triangle_up' : 'triangle_down'}
        size={8}
        color={getColor(disabled ? 'qvLight' : 'medium_light')}
      />
    ) : null;
    // Both the visible text and the end of the spoken name, which puts the kind of filter before
    // it.
    const label = chipLabel(option, activeSort, lang);
    // The label's button reaches past the chip just upwards and downwards, so it takes no touches
    // from its neighbours. The order button also reaches 16 to the right, as wide as the padding
    // at the row's end.
    return (
      <View key={type} style={[getStyle(styles.chip), sort_interactable && getStyle(styles.lastChip)]}>
        <DebouncedTouchable
          aria-label={`${lang(AppConstants.sortType2Locale[type])}: ${label}`}
          debounce={300}
          disabled={disabled}
          activeOpacity={0.5}
          onPress={() => onFilterPress(type)}
          hitSlop={{top: REACH, bottom: REACH}}
          style={[getStyle(styles.press), sort_interactable && {paddingEnd: 0}]}
        >
          <Reach by={REACH} sides={0} />
          <QVText numberOfLines={1} style={[getStyle(styles.label), faded]}>
            {label}
          </QVText>
          {sort_interactable ? null : triangle}
        </DebouncedTouchable>
        {sort_interactable ? (
          <DebouncedTouchable
            aria-label={say(order === 'asc' ? 'ascending' : 'descending')}
            debounce={0}
            disabled={disabled}
            activeOpacity={0.5}
            onPress={() => onChangeOrder(otherOrder(order))}
            hitSlop={{top: REACH, bottom: REACH, right: 16}}
            style={getStyle(styles.order)}
          >
            <Reach by={REACH} />
            {triangle}
          </DebouncedTouchable>
        ) : null}
      </View>
    );
  };
  // onLayout runs when the row's size or place in its parent changes. Scrolling the chips is
  // neither, so it measures nothing anew.
  return (
    <View style={style}>
      <SideScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={getStyle(styles.scroller)}
        contentContainerStyle={getStyle(styles.content)}
      >
        <View ref={row} role="toolbar" onLayout={measure} style={getStyle(styles.row)}>
          {options.map(drawChip)}
        </View>
      </SideScrollView>
    </View>
  );
}

/**
 * With 6 of padding above and below the chips, the scroller is 32 + 2 * 6 = 44 high, and its
 * margins of -6 make it take up just 32 in the layout. Both follow REACH and must stay equal and
 * opposite.
 */
const styles = styleTable({
  // The chips' reach lies within.
  scroller: {flexGrow: 0, marginVertical: -REACH},
  content: {flexGrow: 1, paddingVertical: REACH, paddingHorizontal: 16},
  row: {flexGrow: 1, flexDirection: 'row', gap: 8},
  chip: {height: 32, flexDirection: 'row', borderRadius: 8, backgroundColor: 'pale_grey_darker'},
  iconChip: {width: 32, alignItems: 'center', justifyContent: 'center'},
  lastChip: {flexGrow: 1},
  press: {
    flexGrow: 1,
    flexShrink: 1,
    height: '100%',
    gap: 8,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
  },
  label: {
    flexShrink: 1,
    fontSize: 12,
    lineHeight: 16,
    maxFontSize: 14,
    fontFamily: font(600),
    color: 'dark_white',
  },
  order: {width: 28, height: '100%', alignItems: 'center', justifyContent: 'center'},
  marker: {top: 5, end: 5, width: 8, height: 8, borderWidth: 1, borderColor: 'contentBackground'},
});
