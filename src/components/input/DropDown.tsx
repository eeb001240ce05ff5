/*
 * Draws a field with the label of the current choice and a triangle, and keeps the sheet of
 * options beside it. A press on the field opens the sheet; a pick there comes back as a position,
 * is looked up in `items` and goes to the owner through onChangeItem. The component holds only
 * whether the sheet is open and how large the field was laid out. The choice itself stays with the
 * owner, so the label changes only when a new `placeholder` is passed in.
 */
import {useState} from 'react';
import {
  Pressable,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {ShadowContainer} from '../layout/ShadowContainer';
import {QVText} from '../text/QVText';
import {useSpoken} from '../text/useSpoken';
import {DebouncedTouchable} from '../touch/DebouncedTouchable';
import {Reach} from '../touch/Reach';
import {useApp} from '../useApp';
import {DropDownModal} from './DropDownModal';
import type {CurrentSettings, DropDownOption, DropDownReport} from './dropDownTypes';

/**
 * V is the type of an option's value, which passes through here untouched.
 */
type Props<V> = {
  /** What a pick reports. */
  items: DropDownOption<V>[];
  /** Shown by the sheet in place of `items`, in the same order. */
  unReversedItems?: DropDownOption<V>[];
  /** The label of the current choice: its owner holds it. */
  placeholder?: string;
  /**
   * A small caption at the top of the field, drawn over it and not in the flow, so the owner's
   * styles have to make room for it.
   */
  tooltip?: string;
  /** Receives each pick, and each order that is chosen in the sheet. */
  onChangeItem?: (report: DropDownReport<V>) => void;
  /** Called by the triangle of a sort picker. */
  onChangeOrder?: () => void;
  /** Makes it a sort picker. */
  ascDesc?: boolean;
  /**
   * Only passed on to the sheet, where it shows the title. It doesn't make a sort picker:
   * `ascDesc` does.
   */
  sortable?: boolean;
  /**
   * Decides which option the sheet marks as selected and, in a sort picker, which way the triangle
   * points.
   */
  currentSettings?: CurrentSettings<V>;
  /**
   * Handed back with each pick, together with `index`, so that one handler can serve several
   * drop-downs.
   */
  field?: string;
  index?: number;
  /** Draws the triangle as a large button. */
  extended?: boolean;
  /**
   * Has an effect only together with `extended`, as the small button has no border.
   */
  iconBorder?: boolean;
  pickerButtonDark?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
  customTextStyle?: StyleProp<TextStyle>;
  tooltipTextStyle?: StyleProp<TextStyle>;
  iconContainerStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ViewStyle>;
};

/** The small triangle is 25 high; a finger needs 44. */
const REACH = 10;
/** So is the field of 32. */
const FIELD_REACH = 6;

/** A field that shows the current choice and opens a sheet with the others. */
export function DropDown<V>({
  items,
  unReversedItems = [],
  placeholder = '',
  tooltip = '',
  onChangeItem,
  onChangeOrder,
  ascDesc = false,
  sortable,
  currentSettings,
  field = '',
  index,
  extended = false,
  iconBorder = true,
  pickerButtonDark = false,
  containerStyle,
  textContainerStyle,
  customTextStyle,
  tooltipTextStyle,
  iconContainerStyle,
  iconStyle,
}: Props<V>) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  const [isOpen, setOpen] = useState(false);
  // Zero until the first layout. Extended sizes are worked out from it only after that, since a
  // height of 0 would give a side of -16.
  const [{width, height}, setSize] = useState({width: 0, height: 0});

  // The large button is a square with 8 free above and below: a field 56 high gets a button of 40.
  // If that field is 200 wide, the text area keeps 160.
  const side = height - 16;
  const isMeasured = extended && height > 0;
  // A plain drop-down has no order to show, so its triangle points down whatever the settings say.
  const isAscending = ascDesc && currentSettings?.order === 'asc';
  const triangle = (
    <Icon
      name={isAscending ? 'triangle_up' : 'triangle_down'}
      size={8}
      color={getColor(pickerButtonDark ? 'white_dark' : 'qvMedium')}
      style={iconStyle}
    />
  );
  // Later entries win: the measured side replaces the fixed 40 of the large button, the dark look
  // replaces its border and background, and the owner's style has the last word.
  const buttonStyle = [
    getStyle(extended ? styles.largeButton : styles.button),
    extended && !iconBorder && {borderWidth: 0},
    isMeasured && {width: side, height: side},
    pickerButtonDark && getStyle(styles.darkButton),
    iconContainerStyle,
  ];
  // In a sort picker the triangle is a button of its own that calls onChangeOrder without opening
  // the sheet. Otherwise it ignores touches, so a tap on it reaches the field underneath and opens
  // the sheet. The sheet receives onChangeItem for a change of order too, so both kinds of report
  // arrive at the same handler.
  return (
    <>
      <ShadowContainer
        noShadow
        onLayout={({nativeEvent}: LayoutChangeEvent) => setSize(nativeEvent.layout)}
        style={[getStyle(styles.box), containerStyle]}
      >
        <Pressable
          role="button"
          aria-expanded={isOpen}
          onPress={() => setOpen(true)}
          hitSlop={{top: FIELD_REACH, bottom: FIELD_REACH}}
          style={getStyle(styles.field)}
        >
          <Reach by={FIELD_REACH} sides={0} />
          {tooltip ? (
            <QVText
              numberOfLines={1}
              style={[getStyle(styles.tooltip), extended && {maxWidth: '70%'}, tooltipTextStyle]}
            >
              {tooltip}
            </QVText>
          ) : null}
          <View style={[getStyle(styles.textArea), isMeasured && {width: width - side}, textContainerStyle]}>
            <QVText plain numberOfLines={1} style={[getStyle(styles.text), customTextStyle]}>
              {placeholder}
            </QVText>
          </View>
        </Pressable>
        {ascDesc ? (
          <DebouncedTouchable
            debounce={0}
            hitSlop={REACH}
            aria-label={say('sortOrder')}
            onPress={onChangeOrder}
            style={buttonStyle}
          >
            <Reach by={REACH} />
            {triangle}
          </DebouncedTouchable>
        ) : (
          <View style={[buttonStyle, {pointerEvents: 'none'}]}>{triangle}</View>
        )}
      </ShadowContainer>
      <DropDownModal
        visible={isOpen}
        options={unReversedItems.length ? unReversedItems : items}
        ascDesc={ascDesc}
        sortable={sortable}
        currentSettings={currentSettings}
        onPick={position => onChangeItem?.({data: items[position], field, index})}
        onChangeOrder={onChangeItem}
        hideModal={() => setOpen(false)}
      />
    </>
  );
}

/**
 * Shared by both sizes of the triangle button. It lies over the field and takes no room in it,
 * which is why the text area has an end padding of 28: it keeps the label clear of the small
 * button's 25.
 */
const button = {
  position: 'absolute',
  alignSelf: 'center',
  alignItems: 'center',
  justifyContent: 'center',
} as const;
const styles = styleTable({
  box: {
    flexGrow: 1,
    minHeight: 32,
    borderRadius: 8,
    justifyContent: 'center',
    backgroundColor: 'default_bg_dark',
  },
  field: {flexGrow: 1, justifyContent: 'center', alignItems: 'flex-start'},
  tooltip: {
    position: 'absolute',
    top: 6,
    start: 16,
    maxWidth: '80%',
    fontSize: 12,
    lineHeight: 16,
    fontFamily: font(400),
    color: 'medium_light',
  },
  textArea: {alignItems: 'flex-start', paddingStart: 16, paddingEnd: 28, maxWidth: '100%'},
  text: {fontSize: 12, lineHeight: 24, fontFamily: font(500), color: 'dark_white'},
  button: {...button, end: 0, width: 25, height: 25},
  largeButton: {
    ...button,
    end: 8,
    width: 40,
    height: 40,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: 'light_white',
    backgroundColor: 'transparent_white',
  },
  darkButton: {borderWidth: 0, backgroundColor: 'dark_white'},
});
