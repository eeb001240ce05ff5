/*
 * Draws one copy as a row: a delete button, its time and device, and a restore button. It changes
 * nothing itself and hands the whole file to the callbacks of its owner, which also decides
 * through isBusy and isDone what the right side shows. The time and device are cut out of the
 * file's name, as nothing else about the copy is known here.
 */
import {Pressable, View} from 'react-native';
import {Loader} from '#/components/loaders/Loader';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {linesOf, type FolioBackupFile} from './backupFile';

type Props = {
  file: FolioBackupFile;
  /**
   * While set, the delete button is disabled and a loader takes the place of the restore button.
   */
  isBusy: boolean;
  /** It has been fetched since the screen was opened. */
  isDone: boolean;
  onApplyBackup: (file: FolioBackupFile) => void;
  onDeleteBackup: (file: FolioBackupFile) => void;
};

/** A copy: when and on which device it was made. */
export function BackupRow({file, isBusy, isDone, onApplyBackup, onDeleteBackup}: Props) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  // A name that doesn't have exactly two parts comes back whole as the time with an empty device,
  // and the second line is then left out.
  const [time, device] = linesOf(file.name);
  // Shared by the row and its button, so a press beside the button restores as well. The row is
  // kept out of the accessibility tree and the tab order, which leaves the two labelled buttons to
  // be reached one by one.
  const restore = () => onApplyBackup(file);
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={restore} style={getStyle(styles.row)}>
      <DebouncedTouchable
        aria-label={`${say('delete')} ${time}`}
        disabled={isBusy}
        onPress={() => onDeleteBackup(file)}
        style={getStyle(styles.button)}
      >
        <Icon name="trash_circled" size={20} color={getColor('qvRed')} />
      </DebouncedTouchable>
      <View style={{flex: 1, alignItems: 'flex-start'}}>
        <QVText plain numberOfLines={1} style={getStyle(styles.time)}>
          {time}
        </QVText>
        {device ? (
          <QVText plain numberOfLines={1} style={getStyle(styles.device)}>
            {device}
          </QVText>
        ) : null}
      </View>
      {isBusy ? (
        <View style={getStyle(styles.button)}>
          <Loader size={20} />
        </View>
      ) : (
        <DebouncedTouchable
          aria-label={`${say('restore')} ${time}`}
          onPress={restore}
          style={getStyle(styles.button)}
        >
          <Icon
            name={isDone ? 'done' : 'cloud_download'}
            size={isDone ? 20 : 24}
            color={getColor(isDone ? 'qvGreen' : 'dark_white')}
          />
        </DebouncedTouchable>
      )}
    </Pressable>
  );
}

/**
 * The loader sits in the same 52 by 72 box as the button it replaces, so the text keeps its width
 * when they change places.
 */
const styles = styleTable({
  row: {height: 72, flexDirection: 'row', alignItems: 'center'},
  button: {width: 52, height: 72, alignItems: 'center', justifyContent: 'center'},
  time: {fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'dark_white'},
  device: {fontSize: 12, lineHeight: 18, fontFamily: font(400), color: 'medium_light'},
});
