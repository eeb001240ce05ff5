/*
 * Lists the offered clouds as switches, of which at most one is on, and connects or disconnects
 * them. A tap on the service in use switches it off at once, while a tap on another asks its
 * client for access and leaves the result to the callbacks. The owner holds both service and
 * isConnecting and gets the latter back through onConnecting.
 */
import {SwitchRow} from '#/components/rows/SwitchRow';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {showSystemAlert} from '#/platform/exchange/alert';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {SettingsGroup} from '../SettingsGroup';
import {offered, switchOff, switchOn, type Service} from './services';

type Offered = (typeof offered)[number];

type Props = {
  /** The one that is on. */
  service: Service | null;
  /** The user is being asked for access. */
  isConnecting: boolean;
  onConnecting: (isConnecting: boolean) => void;
};

/** The clouds that can keep the copies. A switch moves when the service has given access. */
export function ServiceRows({service, isConnecting, onConnecting}: Props) {
  const {getStyle, lang} = useApp();

  // The debug case returns before onConnecting, so no loader appears for it.
  const connect = async (chosen: Offered) => {
    if (chosen.key === 'bkp_dropbox' && utils.isDebug()) {
      // Dropbox leads back to the released app alone.
      showSystemAlert('', 'Недоступно в Testing сборке', [{text: lang('common.ok')}]);
      return;
    }
    onConnecting(true);
    // auth may resolve before either callback has run, as with Dropbox, whose answer comes later
    // by a link. If the user closes the page, neither needs to run.
    await chosen.client.auth({
      successCallback: () => switchOn(chosen),
      failureCallback: reason => switchOff(chosen, reason),
    });
    onConnecting(false);
  };
  // Taps during a connection are ignored, so two requests for access don't overlap. The service in
  // use is found by identity, so it must be the very object from offered.
  const press = (tapped: Offered) => {
    if (isConnecting) return;
    if (tapped === service) switchOff(tapped);
    else void connect(tapped);
  };
  return (
    <SettingsGroup title={lang('setting.backup.create')}>
      {offered.map(each => (
        <SwitchRow
          key={each.key}
          rowText={lang(AppConstants.backupTypes[each.key])}
          isOn={each === service}
          onPress={() => press(each)}
          style={getStyle(styles.row)}
          textStyle={getStyle(styles.text)}
        />
      ))}
    </SettingsGroup>
  );
}

const styles = styleTable({
  row: {minHeight: 48, paddingVertical: 8, paddingHorizontal: 16},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
});
