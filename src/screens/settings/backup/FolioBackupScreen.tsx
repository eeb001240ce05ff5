/*
 * Lets the user upload, fetch, restore and delete copies, with a question before anything is
 * fetched, deleted or restored. Questions wait in a queue, and the first one is shown. Agreeing to
 * a load fetches the copy, which then puts its own restore question at the end of the queue;
 * agreeing to that one replaces the portfolios or leads to the sign-in. useBackups holds the files
 * and their progress, while this screen decides when its methods are called.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {QuestionModal} from '#/components/frames/QuestionModal';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {Loader} from '#/components/loaders/Loader';
import {LoaderOver} from '#/components/loaders/LoaderOver';
import {SeeAllHeader} from '#/components/paging/SeeAllHeader';
import {keepFolios} from '#/components/portfolio/keepFolios';
import {useFolioLock} from '#/components/portfolio/useFolioLock';
import {Button} from '#/components/touch/Button';
import {useQuietTime} from '#/components/touch/useQuietTime';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {Icon} from '#/icons/Icon';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {styleTable} from '#/theme/styleTable';
import type {ScreenProps} from '#/types/navigation';
import type {FolioBackupFile} from './backupFile';
import {BackupsList} from './BackupsList';
import type {Restore} from './restore';
import {ServiceRows} from './ServiceRows';
import {useBackups} from './useBackups';

/** It remembers the copies themselves: their rows may move meanwhile. */
type Question = {load: FolioBackupFile} | {remove: FolioBackupFile[]} | {restore: Restore};

/** Keeps copies of the portfolios in the user's own cloud, and brings them back. A locked portfolio has none. */
export function FolioBackupScreen({navigation}: ScreenProps<'FolioBackupScreen'>) {
  // Backups is a component of its own so that its hooks, the listing of copies among them, don't
  // run while the lock holds.
  const {getStyle} = useApp();
  const isLocked = useFolioLock({
    navigation,
    enter: () => navigation.navigate('FolioBackupScreen', undefined, {pop: true}),
    // The question and this screen.
    leave: () => navigation.pop(2),
  });
  return isLocked ? <ScreenWrapper style={getStyle(styles.screen)} /> : <Backups navigation={navigation} />;
}

function Backups({navigation}: Pick<ScreenProps<'FolioBackupScreen'>, 'navigation'>) {
  const {getColor, getStyle, lang} = useApp();
  const dispatch = useAppDispatch();
  // One coin in one portfolio is enough; with none in any of them the upload button stays
  // disabled.
  const hasCoins = useAppSelector(({app}) =>
    app.folio_all.some(({folio_coins}) => Object.keys(folio_coins).length > 0),
  );
  const isRestoring = useAppSelector(({trevano}) => trevano.folio_restore_fetching);
  const {send} = useOwnRequest();
  const backups = useBackups();
  const [isConnecting, setConnecting] = useState(false);
  // A copy may arrive while another question is open: its own one must not slip under the finger.
  const [questions, setQuestions] = useState<Question[]>([]);
  const question = questions.at(0);
  // Questions are added through the updater because load calls this after an await, when the queue
  // seen by its render may be out of date.
  const ask = (next: Question) => setQuestions(open => [...open, next]);
  const close = () => setQuestions(open => open.slice(1));
  const isNewTap = useQuietTime(1000);
  useScreenView({Name: 'Settings Backups'});

  // At most one of the three parts is expected from a copy. An unreadable one has none, so
  // agreeing to its text merely closes the question.
  const restore = ({request, change, signIn}: Restore) => {
    // The done mark stays if the request ends as 'accepted'; any other end takes it away.
    if (request) send(request, end => end !== 'accepted' && backups.clearDone());
    // The older form is applied on the device when signed out. The dispatch goes first, so that
    // keepFolios runs after the store has taken the change.
    if (change) {
      dispatch(change);
      keepFolios();
    }
    if (signIn) {
      backups.clearDone();
      navigation.navigate('AuthScreen', {from: 'Settings Backups'});
    }
  };
  // The fetch takes time, so the user may have left by its end; the focus check keeps the question
  // from opening over another screen. Without a result nothing is asked.
  const load = async (file: FolioBackupFile) => {
    const found = await backups.fetchCopy(file);
    if (found && navigation.isFocused()) ask({restore: found});
  };
  const agree = (asked: Question) => {
    // This question comes by itself: the second tap of a double tap is no answer to it.
    const isAnswer = isNewTap();
    if ('restore' in asked && !isAnswer) return;
    // The answered question leaves the queue before its action starts, so a question that waited
    // behind it can show during the fetch or removal.
    close();
    if ('load' in asked) void load(asked.load);
    else if ('remove' in asked) void backups.remove(asked.remove);
    else restore(asked.restore);
  };
  // Refusing a restore also clears the done marks, since the fetched copy wasn't used. Refusing a
  // load or a removal has nothing to undo.
  const refuse = (asked: Question) => {
    close();
    if ('restore' in asked) backups.clearDone();
  };
  const textOf = (asked: Question) => {
    // Set apart, or an Arabic question would turn the parts of its date round.
    if ('load' in asked) return `${lang('setting.backup.alert.load')} \u2068${asked.load.name}\u2069`;
    // The removal text is the same for one copy and for all; a restore brings its own text, which
    // depends on the copy and on whether the user is signed in.
    return lang('remove' in asked ? 'setting.backup.alert.delete' : asked.restore.text);
  };

  const {service, files, isUploading} = backups;
  const canUpload = service !== null && hasCoins && !isUploading;
  const iconColor = getColor(canUpload ? 'qvDark' : 'defaultText');
  // Passed into the list as its header, so it scrolls along with the copies.
  const top = (
    <>
      <ServiceRows service={service} isConnecting={isConnecting} onConnecting={setConnecting} />
      <Button
        text={lang('setting.backup.upload')}
        disabled={!canUpload}
        onPress={backups.upload}
        style={[getStyle(styles.upload), !canUpload && {opacity: 0.5}]}
      >
        <View style={getStyle(styles.icon)}>
          {isUploading ? (
            <Loader size={20} color={iconColor} />
          ) : (
            <Icon name="cloud_upload" size={20} color={iconColor} />
          )}
        </View>
      </Button>
      {files.length ? (
        <SeeAllHeader
          inSettings
          headerTextKey="setting.backup.backups"
          allTextKey="notificationCenter.deleteAll"
          headerAction={() => ask({remove: files})}
          style={getStyle(styles.title)}
        />
      ) : null}
    </>
  );
  return (
    <ScreenWrapper style={getStyle(styles.screen)}>
      <Header text={lang('setting.backup.title')} onBack={navigation.goBack} />
      <BackupsList
        files={files}
        inProgress={backups.inProgress}
        done={backups.done}
        listHeader={top}
        onApplyBackup={file => ask({load: file})}
        onDeleteBackup={file => ask({remove: [file]})}
      />
      {isRestoring || backups.isListing || isConnecting ? <LoaderOver /> : null}
      {question ? (
        <QuestionModal
          visible
          text={textOf(question)}
          onOKpress={() => agree(question)}
          hideModal={() => refuse(question)}
        />
      ) : null}
    </ScreenWrapper>
  );
}

const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  upload: {marginTop: 24, alignSelf: 'center', width: 'auto', minWidth: 194, paddingHorizontal: 16},
  icon: {marginEnd: 8},
  title: {marginTop: 32, marginBottom: 12},
});
