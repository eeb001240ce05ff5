/*
 * Draws the switches of the offline mode from the stored parameters and sends each press to
 * onChangeParams, so the rows change when the store does. Turning the mode off also deletes the
 * saved articles, without the question that the deletion row asks. The size shown is measured by
 * useOfflineSize, which counts again whenever the text it is given changes; this screen builds
 * that text from the switch and a counter of deletions. While the mode is off, the other rows are
 * disabled.
 */
import {useState} from 'react';
import {ScrollView} from 'react-native';
import {QuestionModal} from '#/components/frames/QuestionModal';
import {SimpleModal} from '#/components/frames/SimpleModal';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {SwitchRow} from '#/components/rows/SwitchRow';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {AppConstants} from '#/constants/AppConstants';
import {openAppSettings} from '#/platform/exchange/links';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';
import {SettingsGroup} from '../SettingsGroup';
import {DeletionRow} from './DeletionRow';
import {clearCache, onChangeParams} from './offlineMode';
import {useOfflineSize} from './useOfflineSize';

const {offlineModes} = AppConstants;

/** Whether and how the news of the last day are saved for reading without a connection. */
export function OfflineModeScreen({navigation}: ScreenProps<'OfflineModeScreen'>) {
  const {getStyle, lang} = useApp();
  const {enabled, type, no_images} = useAppSelector(({pro}) => pro.offline_params);
  // One state for both dialogs, so they can't be open together.
  const [dialog, setDialog] = useState<'delete' | 'notice' | null>(null);
  // Its value is never shown; it exists to make the size be measured again.
  const [deletions, setDeletions] = useState(0);
  // A deletion turns 'true 0' into 'true 1', and the row shows its loader until the new size is
  // known.
  const bytes = useOfflineSize(`${enabled} ${deletions}`);
  useScreenView({Name: 'Settings OfflineMode'});

  // The counter moves after the clearing has finished; raised earlier, it could start a
  // measurement that still finds the old files.
  const deleteAll = async () => {
    setDialog(null);
    await clearCache();
    setDeletions(count => count + 1);
  };
  // `enabled` is still the value from before the press, so the deletion runs when the mode has
  // just been switched off.
  const toggle = () => {
    onChangeParams('enabled', !enabled);
    if (enabled) void deleteAll();
  };
  // `type` holds the mode drawn before the press: going from manual to automatic brings up the
  // notice, pressing the automatic mode again doesn't.
  const choose = (mode: keyof typeof offlineModes) => {
    onChangeParams('type', mode);
    if (mode === 'load_auto' && type !== mode) setDialog('notice');
  };
  const close = () => setDialog(null);

  // Shared by the switch rows, so they keep the same height and text.
  const look = {style: getStyle(styles.row), textStyle: getStyle(styles.text)};
  return (
    <ScreenWrapper style={getStyle(styles.screen)}>
      <Header text={lang('setting.offline.title')} onBack={navigation.goBack} />
      <ScrollView contentContainerStyle={getStyle(styles.page)}>
        <SettingsGroup>
          <SwitchRow
            {...look}
            rowText={lang('proVersion.info.offMode.tittle')}
            isOn={enabled}
            onPress={toggle}
          />
        </SettingsGroup>
        <SettingsGroup title={lang('setting.offline.chooseTheVar')} disabled={!enabled}>
          {(['load_manual', 'load_auto'] as const).map(mode => (
            <SwitchRow
              key={mode}
              {...look}
              rowText={lang(offlineModes[mode].header)}
              description={lang(offlineModes[mode].descr)}
              isOn={mode === type}
              disabled={!enabled}
              onPress={() => choose(mode)}
            />
          ))}
        </SettingsGroup>
        <SettingsGroup>
          <SwitchRow
            {...look}
            rowText={lang('setting.offline.dontLoadImage')}
            isOn={no_images}
            disabled={!enabled}
            onPress={() => onChangeParams('no_images', !no_images)}
          />
        </SettingsGroup>
        <SettingsGroup title={lang('setting.offline.memoryUsage')} disabled={!enabled}>
          <DeletionRow bytes={bytes} disabled={!enabled || !bytes} onPress={() => setDialog('delete')} />
        </SettingsGroup>
      </ScrollView>
      <QuestionModal
        visible={dialog === 'delete'}
        text={`${lang('setting.offline.deleteDescr')}?`}
        onOKpress={deleteAll}
        hideModal={close}
      />
      <SimpleModal
        visible={dialog === 'notice'}
        rightButtonText={lang('settingsC.title')}
        onOKpress={() => {
          // Closed first, so the notice is gone when the user comes back from the system settings.
          close();
          void openAppSettings();
        }}
        hideModal={close}
      >
        <QVText role="heading" style={getStyle(styles.notice)}>
          {lang('offline.auto.descr')}
        </QVText>
      </SimpleModal>
    </ScreenWrapper>
  );
}

const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  page: {paddingHorizontal: 16, paddingBottom: 32},
  row: {minHeight: 48, paddingVertical: 8, paddingHorizontal: 16},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
  notice: {
    margin: 8,
    marginBottom: 24,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(400),
    color: 'dark_white',
  },
});
