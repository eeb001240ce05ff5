import type {ReactElement} from 'react';
import {View} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {useApp} from '#/components/useApp';
import {FlashList} from '#/platform/drawing/flashList';
import {styleTable} from '#/theme/styleTable';
import type {FolioBackupFile} from './backupFile';
import {BackupRow} from './BackupRow';

type Props = {
  files: FolioBackupFile[];
  /** Ids of the copies that are being fetched or deleted. */
  inProgress: string[];
  /** Ids of the copies that were fetched. */
  done: string[];
  onApplyBackup: (file: FolioBackupFile) => void;
  onDeleteBackup: (file: FolioBackupFile) => void;
  listHeader: ReactElement;
};

/** The copies, as one card under the rest of the screen. */
export function BackupsList({files, inProgress, done, listHeader, ...actions}: Props) {
  const {getStyle} = useApp();
  return (
    <FlashList
      data={files}
      extraData={[inProgress, done, files.length]}
      keyExtractor={({id}) => id}
      bounces={false}
      // A new copy comes first, right below what the user looks at.
      maintainVisibleContentPosition={{disabled: true}}
      ListHeaderComponent={listHeader}
      contentContainerStyle={{paddingHorizontal: 16, paddingBottom: 32}}
      renderItem={({item, index}) => (
        <View style={getStyle(styles.slice)}>
          <ShadowContainer
            style={[
              getStyle(styles.card),
              index === 0 && getStyle(styles.first),
              index === files.length - 1 && getStyle(styles.last),
            ]}
          >
            {index ? <View style={getStyle(styles.line)} /> : null}
            <BackupRow
              {...actions}
              file={item}
              isBusy={inProgress.includes(item.id)}
              isDone={done.includes(item.id)}
            />
          </ShadowContainer>
        </View>
      )}
    />
  );
}

/** How far a card reaches over the rows beside its own one, which cut it off there: together they show one card. */
const BEYOND = 12;

const styles = styleTable({
  slice: {overflow: 'hidden', marginHorizontal: -16, paddingHorizontal: 16},
  card: {marginVertical: -BEYOND, paddingVertical: BEYOND, backgroundColor: 'default_dark_grey'},
  first: {marginTop: 0, paddingTop: 0, borderTopLeftRadius: 8, borderTopRightRadius: 8},
  last: {marginBottom: BEYOND, paddingBottom: 0, borderBottomLeftRadius: 8, borderBottomRightRadius: 8},
  line: {height: 1, backgroundColor: 'separator'},
});
