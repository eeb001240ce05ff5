/*
 * Shows the size of the saved articles beside a trash icon, or a loader while the size is unknown,
 * and makes the whole row the button for deleting them.
 */
import {View} from 'react-native';
import {Loader} from '#/components/loaders/Loader';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

/**
 * Null and 0 differ: null draws the loader, 0 draws a size of 0.00.
 */
type Props = {
  /** Of the saved articles; null while it is being counted. */
  bytes: number | null;
  /**
   * OfflineModeScreen sets this while the size is unknown or 0, so a press always has something to
   * delete.
   */
  disabled: boolean;
  /**
   * Deletes nothing by itself in OfflineModeScreen, where it opens a question first.
   */
  onPress: () => void;
};

/**
 * Bytes are divided by this and rounded to two decimals: 5,242,880 bytes read 5.00, and 1,000
 * bytes read 0.00.
 */
const MEBIBYTE = 1024 * 1024;

/** What the saved articles take, and the way to be rid of them. */
export function DeletionRow({bytes, disabled, onPress}: Props) {
  const {getColor, getStyle, lang} = useApp();
  return (
    <DebouncedTouchable disabled={disabled} onPress={onPress} style={getStyle(styles.row)}>
      {bytes === null ? (
        <Loader size={20} color={getColor('qvYellow')} />
      ) : (
        <QVText style={getStyle(styles.text)}>
          {lang('setting.offline.deleteDescr')} ({(bytes / MEBIBYTE).toFixed(2)} {lang('megabytes')})
        </QVText>
      )}
      <View style={disabled && {opacity: 0.5}}>
        <Icon name="trash_circled" size={14} color={getColor(disabled ? 'dark_light' : 'qvRed')} />
      </View>
    </DebouncedTouchable>
  );
}

const styles = styleTable({
  row: {
    minHeight: 48,
    paddingVertical: 8,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  text: {
    flexShrink: 1,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(400),
    color: 'dark_light',
    opacity: 0.5,
  },
});
