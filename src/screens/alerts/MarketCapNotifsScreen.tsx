/*
 * Shows the alerts on figures of the whole market and lets the user add, open, switch and delete
 * them. At mount it asks for the alerts and for the figures that can be watched. After that the
 * fetching flags of the alerts slice drive it: a change that has ended loads the list again, and a
 * list that came without an error records that the usual alerts have been set up. Without a
 * connection, a notice with a retry takes the place of the list.
 */
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {View} from 'react-native';
import {reportedTargets, type AnyAlert} from '#/components/alerts/alertFigures';
import {CoinNotifications} from '#/components/alerts/CoinNotifications';
import {QuestionModal} from '#/components/frames/QuestionModal';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {NoInternet} from '#/components/loaders/NoInternet';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {endOf} from '#/store/endOf';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {
  alertsGetGlobalRequestAction,
  alertsGlobalActionsRequestAction,
  alertsGlobalListRequestAction,
} from '#/store/slices/alerts';
import {alertsSetGeneratedAction} from '#/store/slices/app';
import {store} from '#/store/store';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';

/**
 * Names the screen to analytics both in the view event and in deletions, so the two have to stay
 * equal to be matched.
 */
const NAME = 'MarketCap Alerts';

/**
 * Expects the alert as it was before the switch: one that is still active is reported as "off".
 */
const reportSwitch = ({active, global}: AnyAlert) =>
  utils.eventReporter({
    analyticsEvent: 'AlertSwitch',
    data: {
      Coin: 'NA',
      Currency: 'NA',
      Language: utils.getLang(),
      Switch: active ? 'off' : 'on',
      TargetName: global?.nameEn ?? '',
    },
  });

/**
 * A quantity of 1 is reported as "Once"; 0 or a missing one as "Constantly".
 */
const reportDeletion = (alert: AnyAlert) =>
  utils.eventReporter({
    analyticsEvent: 'AlertAction',
    data: {
      ...reportedTargets(alert),
      Action: 'delete',
      TargetName: alert.global?.nameEn ?? '',
      Coin: 'N/A',
      Currency: 'N/A',
      Language: utils.getLang(),
      Screen: NAME,
      Frequency: alert.quantity ? 'Once' : 'Constantly',
    },
  });

/** The device's alerts on figures of the whole market. */
export function MarketCapNotifsScreen({navigation}: ScreenProps<'MarketCapNotifsScreen'>) {
  const {getColor, lang} = useApp();
  const dispatch = useAppDispatch();
  const isConnected = useAppSelector(({offline}) => offline.isConnected);
  const alerts = useAppSelector(state => state.alerts);
  const {global_list_fetching: isListing, global_list_error: hasFailed} = alerts;
  // Creating and editing count too, so an alert that the editor sends after it has closed also
  // leads to a new list.
  const isChanging =
    alerts.global_action_fetching || alerts.global_create_fetching || alerts.global_edit_fetching;
  const [doomed, setDoomed] = useState<AnyAlert | null>(null);
  useScreenView({Name: NAME});

  // Until one list has come, the server is also asked to set up its usual alerts.
  const load = () => {
    // Read from the store at the moment of the call, not from a render: when follow sets the flag
    // and loads in the same run, the request already says "false".
    const generate = store.getState().app.global_alerts_generated ? 'false' : 'true';
    dispatch(alertsGlobalListRequestAction({generate}));
  };
  const begin = useEffectEvent(() => {
    load();
    dispatch(alertsGetGlobalRequestAction({}));
  });
  useEffect(() => begin(), []);

  // The flags of the previous run, by which follow tells the end of a request (true, then false)
  // from its start. It is a ref because writing to it must not cause a render.
  const before = useRef({isListing, isChanging});
  const follow = useEffectEvent(() => {
    const was = before.current;
    // Stored before anything is dispatched, so that the next run compares with these flags and
    // doesn't take the same end for a new one.
    before.current = {isListing, isChanging};
    // After a failed list the flag stays as it was, so if no list has come yet, the next load asks
    // for the usual alerts again.
    if (was.isListing && !isListing && !hasFailed) dispatch(alertsSetGeneratedAction(true));
    // Also after a failure: the list then shows again what the server holds.
    if (was.isChanging && !isChanging) load();
  });
  useEffect(() => follow(), [isListing, isChanging]);

  // The report goes out as soon as the request has been made and doesn't depend on its result. The
  // caller gets the end of the request back.
  const toggle = (alert: AnyAlert) => {
    const action = alert.active ? 'disable' : 'enable';
    const end = endOf(alertsGlobalActionsRequestAction({action, id: alert.id}));
    reportSwitch(alert);
    return end;
  };
  // Nothing is reloaded from here: the deletion raises and lowers global_action_fetching, and
  // follow then asks for the list.
  const remove = () => {
    if (!doomed) return;
    reportDeletion(doomed);
    dispatch(alertsGlobalActionsRequestAction({action: 'delete', id: doomed.id}));
    setDoomed(null);
  };
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('contentBackground')}}>
      <Header text={lang('globalAlerts.title')} onBack={navigation.goBack} />
      {isConnected ? (
        <CoinNotifications
          data={alerts.global_list_payload}
          refreshWrap={false}
          alertsFetch={
            isListing ||
            alerts.get_global_fetching ||
            alerts.global_action_fetching ||
            alerts.global_create_fetching
          }
          loadError={Boolean(hasFailed)}
          onRefresh={load}
          onAddNotif={() => navigation.navigate('NotifScreen', {isNew: true, type: 'global'})}
          onPressNotif={item =>
            navigation.navigate('NotifScreen', {item, from: 'cmc', isNew: false, type: 'global'})
          }
          onEnableNotif={toggle}
          onDeleteNotif={setDoomed}
        />
      ) : (
        <View style={{flex: 1}}>
          <NoInternet errorType="connection" onReload={load} />
        </View>
      )}
      <QuestionModal
        visible={doomed !== null}
        text={lang('alerts.delete.title')}
        onOKpress={remove}
        hideModal={() => setDoomed(null)}
      />
    </ScreenWrapper>
  );
}
