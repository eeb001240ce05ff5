/*
 * Shows a reaction's picture with its count, and unfolds into a number field between a minus and a
 * plus button. Only being open is state of the chip. The number in the field is the mark that the
 * caller hands in, and both the buttons and typing send a new one through onMark, so nothing
 * changes on screen until the caller passes it back.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {QVInput} from '#/components/input/QVInput';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {markIn} from './moderatorMarks';

type Props = {
  name: string;
  /** Address of its picture. */
  icon: string;
  /**
   * Stands beside the picture while the chip is closed. A 0 is left out there and in the label,
   * which is then the bare name.
   */
  count: number;
  /** What moderators made of the count. */
  mark: number;
  /**
   * Gets the new number itself, not the difference: plus on a mark of 3 sends 4.
   */
  onMark: (mark: number) => void;
};

/** One reaction for moderators: a tap opens and closes the field in which they set its count. */
export function ModeratorChip({name, icon, count, mark, onMark}: Props) {
  const {getColor, getStyle} = useApp();
  const [isOpen, setOpen] = useState(false);
  // Minus stops at 0, so a mark of 0 is sent again as 0; plus has no upper limit. The label joins
  // name and step, as in "Wow, +1", which tells the buttons of several chips apart.
  const step = (by: 1 | -1) => (
    <DebouncedTouchable
      debounce={0}
      aria-label={`${name}, ${by < 0 ? '−' : '+'}1`}
      hitSlop={4}
      onPress={() => onMark(Math.max(0, mark + by))}
      style={getStyle(styles.step)}
    >
      <Icon name={by < 0 ? 'minus_thick' : 'plus_thick'} size={12} color={getColor('white_dark')} />
    </DebouncedTouchable>
  );
  // While closed, the touchable grows over the whole chip. Once open it shrinks to the picture,
  // which leaves room for the field and remains the way to close it.
  return (
    <View style={[getStyle(styles.chip), AppConstants.shadow, isOpen && getStyle(styles.open)]}>
      <DebouncedTouchable
        debounce={0}
        aria-label={[name, count || ''].filter(Boolean).join(', ')}
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={[getStyle(styles.picture), !isOpen && {flexGrow: 1}]}
      >
        <QvBaseImage source={icon} width={24} height={24} />
        {count && !isOpen ? <QVText style={getStyle(styles.count)}>{count}</QVText> : null}
      </DebouncedTouchable>
      {isOpen ? (
        <>
          {step(-1)}
          <QVInput
            masked
            noShadow
            placeholder={name}
            value={String(mark)}
            onInput={({data}) => onMark(markIn(data))}
            inputTextStyle={getStyle(styles.number)}
            style={getStyle(styles.field)}
          />
          {step(1)}
        </>
      ) : null}
    </View>
  );
}

const styles = styleTable({
  chip: {
    flexGrow: 1,
    flexBasis: '40%',
    maxWidth: '50%',
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    borderRadius: 20,
    backgroundColor: 'default_dark_grey',
  },
  open: {backgroundColor: 'dark_white'},
  picture: {minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: 6},
  count: {fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'dark_white'},
  step: {width: 24, height: 24, alignItems: 'center', justifyContent: 'center'},
  field: {
    flexShrink: 1,
    minWidth: 32,
    minHeight: 24,
    paddingHorizontal: 4,
    paddingVertical: 0,
    borderRadius: 6,
    backgroundColor: 'white_dark',
  },
  number: {fontSize: 14, lineHeight: 20, color: 'dark_white', textAlign: 'center'},
});
