/*
 * Lets the user switch the portfolio's passcode and choose a fingerprint or a face to stand in for
 * it. The passcode row changes no setting itself: it opens SecurityScreen, and switching off
 * happens in the callback that screen runs on success. The two sensor rows write to
 * security_params at once. All three rows show what the store holds, so an abandoned passcode
 * screen leaves the switch as it was.
 */
import {ScrollView} from 'react-native';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {SwitchRow} from '#/components/rows/SwitchRow';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {AppConstants} from '#/constants/AppConstants';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {proSetSecurityAction} from '#/store/slices/pro';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {SettingsGroup} from '../SettingsGroup';
import {switchLock} from './switchLock';
import {useSensor} from './useSensor';

const {folioSecurity2text} = AppConstants;

/**
 * `State` is the value being switched to, not the present one, so callers pass the negated flag.
 */
const report = (IDType: string, State: boolean) =>
  utils.eventReporter({
    analyticsEvent: 'SecuritySettings',
    data: {IDType, State, Language: utils.getLang()},
  });

/** Whether the portfolio asks for a passcode, and what may take its place. */
export function FolioSecurityScreen({navigation}: ScreenProps<'FolioSecurityScreen'>) {
  const {getStyle, lang} = useApp();
  const dispatch = useAppDispatch();
  const {pin_enabled, fingerprint_enabled, face_id_enabled} = useAppSelector(({pro}) => pro.security_params);
  // Any sensor other than 'face' serves the fingerprint row, and 'face' serves the face row, which
  // is drawn on iOS alone. With no sensor, or with the passcode off, both rows are disabled.
  const sensor = useSensor(pin_enabled);
  useScreenView({Name: 'Settings Security'});

  const onPinChanged = () => {
    // Sent on the press, before a passcode has been set or entered, so the event tells of an
    // attempt and not of a finished change.
    report('passcode', !pin_enabled);
    // A setup gets no callback because SecurityScreen leaves by itself once the new passcode is
    // set. Switching off needs one, as that screen neither closes nor changes anything on its own
    // after a right entry.
    navigation.navigate(
      'SecurityScreen',
      pin_enabled
        ? {isDisable: true, header: lang('disable.pass'), successCallback: onDisablePass}
        : {isSetup: true},
    );
  };
  // Runs while SecurityScreen is still on top, so goBack closes that screen and returns here; then
  // the lock is switched off. The function is declared after onPinChanged, which works because it
  // is read only on a press, when the render has long assigned it.
  const onDisablePass = () => {
    navigation.goBack();
    switchLock(false);
  };
  // One of them at most is asked.
  const toggleFinger = () => {
    report('touchID', !fingerprint_enabled);
    // Both flags are written in one action, so no state with both on lies in between. With the
    // face on, a press here gives fingerprint true and face false; a second press leaves both
    // false, and only the passcode remains.
    dispatch(proSetSecurityAction({face_id_enabled: false, fingerprint_enabled: !fingerprint_enabled}));
  };
  // Reporting after the dispatch sends the same value as reporting before it, since the flag is a
  // constant of this render and the dispatch doesn't alter it.
  const toggleFace = () => {
    dispatch(proSetSecurityAction({fingerprint_enabled: false, face_id_enabled: !face_id_enabled}));
    report('faceID', !face_id_enabled);
  };
  const look = {style: getStyle(styles.row), textStyle: getStyle(styles.text)};
  return (
    <ScreenWrapper style={getStyle(styles.screen)}>
      <Header text={lang('setting.portfolioSecurity.title')} onBack={navigation.goBack} />
      <ScrollView contentContainerStyle={getStyle(styles.page)}>
        <SettingsGroup>
          <SwitchRow
            {...look}
            rowText={lang(folioSecurity2text.pin_enabled)}
            isOn={pin_enabled}
            onPress={onPinChanged}
          />
        </SettingsGroup>
        <SettingsGroup>
          <SwitchRow
            {...look}
            rowText={lang(folioSecurity2text.fingerprint_enabled)}
            isOn={fingerprint_enabled}
            disabled={!pin_enabled || !sensor || sensor === 'face'}
            onPress={toggleFinger}
          />
          {utils.getPlatform() === 'ios' ? (
            <SwitchRow
              {...look}
              rowText={lang(folioSecurity2text.face_id_enabled)}
              isOn={face_id_enabled}
              disabled={!pin_enabled || sensor !== 'face'}
              onPress={toggleFace}
            />
          ) : null}
        </SettingsGroup>
      </ScrollView>
    </ScreenWrapper>
  );
}

const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  page: {paddingHorizontal: 16, paddingBottom: 32},
  row: {minHeight: 48, paddingVertical: 8, paddingHorizontal: 16},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
});
