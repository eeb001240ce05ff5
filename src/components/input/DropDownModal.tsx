/*
 * Shows the options of a drop-down in a bottom sheet and turns a press into one of two reports. A
 * press on an unselected option gives its position to onPick and closes the sheet. A press on the
 * selected one gives the option to onChangeOrder if the order can be turned round, or picks it
 * again if not. What is selected follows from the options and currentSettings by way of
 * isSelected, so the marked row changes only when the owner passes new settings.
 */
import {useWindowDimensions, View} from 'react-native';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font, hex2rgba} from '#/theme/theme';
import {utils} from '#/utils';
import {BottomSheet} from '../frames/BottomSheet';
import {ModalPull} from '../frames/ModalPull';
import {SheetScrollView} from '../frames/SheetScrollView';
import {QVText} from '../text/QVText';
import {DebouncedTouchable} from '../touch/DebouncedTouchable';
import {useApp} from '../useApp';
import {isSelected, type CurrentSettings, type DropDownOption, type DropDownReport} from './dropDownTypes';

type Props<V> = {
  /**
   * While this is false nothing is drawn, though the component may stay mounted.
   */
  visible: boolean;
  options: DropDownOption<V>[];
  currentSettings?: CurrentSettings<V>;
  /** The selected option can be turned round. */
  ascDesc?: boolean;
  /** Shows the title. */
  sortable?: boolean;
  /**
   * Receives the place in `options` and not the option, so the owner can look it up in a list of
   * its own that has the same order.
   */
  onPick: (position: number) => void;
  onChangeOrder?: (report: DropDownReport<V>) => void;
  hideModal: () => void;
  /**
   * This and `field` go back unchanged with a report of a new order; onPick doesn't get them.
   */
  index?: number;
  field?: string;
};

/**
 * Serves both as the least height of a row and as the measure for guessing whether the list is
 * long, so the two stay in step.
 */
const ROW = 48;

/** The options of a drop-down in a sheet. */
export function DropDownModal<V>({
  visible,
  options,
  currentSettings,
  ascDesc = true,
  sortable,
  onPick,
  onChangeOrder,
  hideModal,
  index,
  field = '',
}: Props<V>) {
  const {getColor, getStyle, lang} = useApp();
  const {height} = useWindowDimensions();
  // Has to come after the hooks: their number must not change between a closed and an open sheet.
  if (!visible) return null;

  // Only the pick of another option closes the sheet. After a change of order it stays open, so
  // the arrows can show the new direction and the order can be turned again.
  const press = (option: DropDownOption<V>, position: number) => {
    if (!isSelected(option, currentSettings)) {
      onPick(position);
      hideModal();
    } else if (ascDesc) onChangeOrder?.({data: option, index, field});
    else onPick(position);
  };
  // Triangles above and below a long list hint that it scrolls. In a window 800 high, 8 options
  // make 384 and get none; 9 make 432, more than half of 800, and get both. Rows that grow beyond
  // ROW aren't counted.
  const hint = (name: 'triangle_up' | 'triangle_down') =>
    options.length * ROW > height / 2 ? (
      <Icon name={name} size={10} color={getColor('qvMedium')} style={getStyle(styles.hint)} />
    ) : null;
  return (
    <BottomSheet hideModal={hideModal}>
      <View
        style={[
          getStyle(styles.card),
          AppConstants.shadow,
          {maxHeight: height * 0.7, paddingBottom: 16 + utils.getBottomInset() / 1.5},
        ]}
      >
        {sortable ? <ModalPull text={lang('coinPrice.sort.title')} /> : null}
        <View style={getStyle(styles.space)} />
        {hint('triangle_up')}
        <SheetScrollView role="radiogroup" style={getStyle(styles.list)}>
          {options.map((option, position) => (
            <OptionRow
              key={position}
              option={option}
              isChosen={isSelected(option, currentSettings)}
              hasArrows={ascDesc}
              onPress={() => press(option, position)}
            />
          ))}
        </SheetScrollView>
        {hint('triangle_down')}
      </View>
    </BottomSheet>
  );
}

type RowProps<V> = {option: DropDownOption<V>; isChosen: boolean; hasArrows: boolean; onPress: () => void};

/**
 * One option, with both arrows if it is selected and can be turned round. An `order` of 'asc'
 * means that a press would switch to ascending: the upper arrow is then 'white_dark' and the lower
 * one, for the current descending order, yellow.
 */
function OptionRow<V>({option: {label, order}, isChosen, hasArrows, onPress}: RowProps<V>) {
  const {getColor, getStyle} = useApp();
  // The option holds the order that it switches to: the current one is the other.
  const arrowColor = (own: 'asc' | 'desc') => getColor(order === own ? 'white_dark' : 'qvYellow');
  const background = isChosen && {borderRadius: 8, backgroundColor: hex2rgba(getColor('qvLight'), 30)};
  return (
    <DebouncedTouchable
      role="radio"
      aria-checked={isChosen}
      debounce={0}
      onPress={onPress}
      style={[getStyle(styles.row), background]}
    >
      <QVText plain style={getStyle(styles.label)}>
        {label}
      </QVText>
      {isChosen && hasArrows ? (
        <View style={getStyle(styles.arrows)}>
          <Icon name="triangle_up" size={13} color={arrowColor('asc')} />
          <Icon name="triangle_down" size={13} color={arrowColor('desc')} />
        </View>
      ) : null}
    </DebouncedTouchable>
  );
}

/**
 * The card is limited to 0.7 of the window height. The list may shrink but not grow, so a short
 * one leaves the card small and a long one scrolls inside it. The arrows lie outside the flow, and
 * the label's 85% keeps most of their room free.
 */
const styles = styleTable({
  card: {borderTopLeftRadius: 16, borderTopRightRadius: 16, backgroundColor: 'defaultBackground'},
  space: {height: 24},
  hint: {alignSelf: 'center', marginBottom: 12},
  list: {flexGrow: 0, flexShrink: 1},
  row: {
    minHeight: ROW,
    marginHorizontal: 24,
    padding: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  label: {maxWidth: '85%', fontSize: 14, lineHeight: 24, fontFamily: font(400), color: 'dark_white'},
  arrows: {
    position: 'absolute',
    end: 0,
    width: 50,
    height: ROW,
    gap: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
