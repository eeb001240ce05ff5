/*
 * Lists the alerts on the value of the active portfolio and lets the user add, open, switch and
 * delete them. The list is read from the trevano slice under the portfolio's id, and an effect
 * asks for it again when the portfolio changes, when loading becomes possible and when an edit has
 * ended. Switching and deleting go out as edit requests, so the fresh list follows from their end
 * and not from a call here. Adding and opening hand over to NotifScreen, together with the balance
 * from the route.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {View} from 'react-native';
import type {AnyAlert} from '#/components/alerts/alertFigures';
import {CoinNotifications} from '#/components/alerts/CoinNotifications';
import {QuestionModal} from '#/components/frames/QuestionModal';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {useApp} from '#/components/useApp';
import {sameId} from '#/model/ids';
import {endOf} from '#/store/endOf';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {
  folioAlertsEditRequestAction,
  folioAlertsListRequestAction,
  folioRequestAction,
} from '#/store/slices/trevano';
import type {ScreenProps} from '#/types/navigation';

/**
 * One shared array keeps the fallback identical between renders; a literal in its place would be a
 * new list each time.
 */
const none: AnyAlert[] = [];

/** The alerts on the value of one portfolio. */
export function FolioNotifsScreen({route, navigation}: ScreenProps<'FolioNotifsScreen'>) {
  const {getColor, lang} = useApp();
  const dispatch = useAppDispatch();
  const folioId = useAppSelector(({app}) => app.folio_active_id) ?? '';
  const name = useAppSelector(({app}) => app.folio_all.find(({id}) => sameId(id, folioId))?.name ?? '');
  const alerts = useAppSelector(({trevano}) => trevano.alerts_payload[folioId]) ?? none;
  const {alerts_list_fetching, alerts_list_error, alerts_edit_fetching, folio_fetching, folio_error} =
    useAppSelector(({trevano}) => trevano);
  const [doomed, setDoomed] = useState<AnyAlert | null>(null);

  // Nobody is asked for the alerts of a guest, or of a user whose session has ended: nothing has failed there.
  const isSignedIn = useAppSelector(selectors.isSignedIn);
  const isInAccount = useAppSelector(state => selectors.isFolioOfAccount(state, folioId));
  const canLoad = isSignedIn && isInAccount;
  const load = () => {
    if (canLoad) dispatch(folioAlertsListRequestAction({params: null, folioId}));
  };
  // load is a new function on each render and would restart the effect as a dependency. The effect
  // event leaves it out, yet still sees the newest canLoad and folioId.
  const reload = useEffectEvent(load);
  useEffect(() => {
    // Runs at mount and again when alerts_edit_fetching falls back to false. While an edit is
    // under way nothing is asked, as the answer could still hold the state before it.
    if (!alerts_edit_fetching) reload();
  }, [alerts_edit_fetching, folioId, canLoad]);

  // Until the account's portfolios have come, they are what has to load; the alerts follow by themselves.
  const [isLoading, hasFailed, retry] = isInAccount
    ? [alerts_list_fetching, alerts_list_error, load]
    : [folio_fetching, folio_error, () => dispatch(folioRequestAction())];

  const change = ({id: alertId}: AnyAlert, action_type: 'enable' | 'disable' | 'delete') =>
    endOf(folioAlertsEditRequestAction({folioId, params: {alertId, action_type}}));
  // The question closes at once, without waiting for the request; doomed still holds the alert of
  // this render when it is sent.
  const remove = () => {
    if (doomed) void change(doomed, 'delete');
    setDoomed(null);
  };
  const defaultValues = route.params?.balanceParams;
  const edit = {type: 'folio', folioId, defaultValues} as const;
  const add = () => {
    // A balance of 1000 gives above 1000 and below 1000, with both changes 0. Because isNew is
    // set, the editor doesn't load this item as a stored alert, but useSubject takes from it the
    // level and currency from which other currencies are converted.
    const {visibleFolioBalance: balance, currency} = defaultValues ?? {};
    const item = {currency, above: balance, below: balance, aboveDx: 0, belowDx: 0};
    navigation.navigate('NotifScreen', {...edit, item, isNew: true});
  };
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('contentBackground')}}>
      <Header text={`${lang('folio.notifs')} «${name}»`} onBack={navigation.goBack} />
      <CoinNotifications
        folio
        data={alerts}
        refreshWrap={false}
        alertsFetch={isLoading || alerts_edit_fetching}
        loadError={isSignedIn && Boolean(hasFailed)}
        onRefresh={retry}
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
