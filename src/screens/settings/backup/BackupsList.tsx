import {FlashList} from '@shopify/flash-list';
import type {ReactElement} from 'react';
import {View} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {useApp} from '#/components/useApp';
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
      ListHeaderComponent={listHeader}
      contentContainerStyle={{paddingHorizontal: 16, paddingBottom: 32}}
      renderItem={({item, index}) => (
        <ShadowContainer
          // A shadow between the rows would cut the card into pieces.
          noShadow={index < files.length - 1}
          style={[
            getStyle(styles.part),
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
      )}
    />
  );
}

const styles = styleTable({
  part: {backgroundColor: 'default_dark_grey'},
  first: {borderTopLeftRadius: 8, borderTopRightRadius: 8},
  last: {borderBottomLeftRadius: 8, borderBottomRightRadius: 8},
  line: {height: 1, backgroundColor: 'separator'},
});
