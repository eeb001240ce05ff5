import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {View} from 'react-native';
import type {AnyAlert} from '#/components/alerts/alertFigures';
import {CoinNotifications} from '#/components/alerts/CoinNotifications';
import {QuestionModal} from '#/components/frames/QuestionModal';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {useApp} from '#/components/useApp';
import {sameId} from '#/model/ids';
import {useAppDispatch, useAppSelector} from '#/store/hooks';
import {folioAlertsEditRequestAction, folioAlertsListRequestAction} from '#/store/slices/trevano';
import {useOwnRequest} from '#/store/useOwnRequest';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';

const none: AnyAlert[] = [];

/** The account keeps alerts for its own portfolios, whose ids are whole numbers. */
const isInAccount = (id: string | number) => /^\d+$/.test(String(id));

/** The alerts on the value of one portfolio. */
export function FolioNotifsScreen({route, navigation}: ScreenProps<'FolioNotifsScreen'>) {
  const {getColor, lang} = useApp();
  const dispatch = useAppDispatch();
  const balance = route.params.balanceParams;
  // Another portfolio may become the active one; this screen stays with its own.
  const activeId = useAppSelector(({app}) => app.folio_active_id);
  const [folioId] = useState(activeId ?? '');
  const name = useAppSelector(({app}) => app.folio_all.find(({id}) => sameId(id, folioId))?.name ?? '');
  const alerts = useAppSelector(({trevano}) => trevano.alerts_payload[folioId]) ?? none;
  const {alerts_list_fetching, alerts_list_error, alerts_edit_fetching} = useAppSelector(
    ({trevano}) => trevano,
  );
  const [doomed, setDoomed] = useState<AnyAlert | null>(null);

  const load = () => {
    if (utils.loggedIn() && isInAccount(folioId))
      dispatch(folioAlertsListRequestAction({params: null, folioId}));
  };
  const wasEditing = useRef(true);
  const reload = useEffectEvent(() => {
    if (wasEditing.current && !alerts_edit_fetching) load();
    wasEditing.current = alerts_edit_fetching;
  });
  useEffect(() => reload(), [alerts_edit_fetching]);

  const {send} = useOwnRequest();
  const [refusals, setRefusals] = useState(0);
  const change = ({id: alertId}: AnyAlert, action_type: 'enable' | 'disable' | 'delete') =>
    send(folioAlertsEditRequestAction({folioId, params: {alertId, action_type}}), end => {
      if (end === 'refused') setRefusals(refusals + 1);
    });
  const remove = () => {
    if (doomed) change(doomed, 'delete');
    setDoomed(null);
  };
  const edit = {type: 'folio', folioId, defaultValues: balance} as const;
  const add = () => {
    const {visibleFolioBalance: above = 0, currency = 'USD'} = balance ?? {};
    const item = {currency, aboveDx: 0, belowDx: 0, above, below: above};
    navigation.navigate('NotifScreen', {...edit, item, isNew: true});
  };
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('contentBackground')}}>
      <Header text={`${lang('folio.notifs')} «${name}»`} onBack={navigation.goBack} />
      <CoinNotifications
        // Without a connection no other record comes that would turn a switch back.
        key={refusals}
        folio
        data={alerts}
        refreshWrap={false}
        alertsFetch={alerts_list_fetching || alerts_edit_fetching}
        loadError={isInAccount(folioId) && Boolean(alerts_list_error)}
        onRefresh={load}
        listHeader={<View style={{height: 8}} />}
        onAddNotif={add}
        onPressNotif={item => navigation.navigate('NotifScreen', {...edit, item, isNew: false})}
        onEnableNotif={alert => change(alert, alert.active ? 'disable' : 'enable')}
        onDeleteNotif={setDoomed}
      />
      <QuestionModal
        visible={doomed !== null}
        text={lang('alerts.delete.title')}
        onOKpress={remove}
        hideModal={() => setDoomed(null)}
      />
    </ScreenWrapper>
  );
}
