/*
 * Shows the price alerts of one coin from the store and lets the user add, edit, switch or delete
 * them. Adding and editing lead to another screen, switching sends its request at once, and
 * deleting first asks. The alerts are requested either here or by the screen around, which then
 * passes in `asked`. Switches and deletions are also reported to analytics.
 */
import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {reportedTargets, type AnyAlert} from '#/components/alerts/alertFigures';
import {CoinNotifications} from '#/components/alerts/CoinNotifications';
import {QuestionModal} from '#/components/frames/QuestionModal';
import {useApp} from '#/components/useApp';
import {endOf} from '#/store/endOf';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {useNeeded} from '#/store/hooks/useNeeded';
import {alertsCoinsActionsRequestAction, alertsCoinsListRequestAction} from '#/store/slices/alerts';
import type {CoinAlert} from '#/types/alerts';
import {utils} from '#/utils';
import {reportedCoin} from './coinActions';
import {useFreshAlerts} from './useFreshAlerts';

/**
 * One shared array, so that a coin without alerts hands the list the same prop on each render.
 */
const noAlerts: CoinAlert[] = [];
/**
 * Used both as the origin given to the next screen and as the screen's name in reports, so a new
 * text changes both.
 */
const FROM = 'Coin Alerts';

const common = ({coin, currency}: CoinAlert) => ({
  Coin: reportedCoin(coin),
  Currency: currency,
  TargetName: 'price',
  Language: utils.getLang(),
});

/**
 * Expects the alert as it was before the switch: an active one is reported as "off".
 */
const reportSwitch = (alert: CoinAlert) =>
  utils.eventReporter({
    analyticsEvent: 'AlertSwitch',
    data: {...common(alert), Switch: alert.active ? 'off' : 'on'},
  });

/**
 * An alert with a `quantity` other than 0 is reported as "Once", the others as "Constantly".
 */
const reportDeletion = (alert: CoinAlert) =>
  utils.eventReporter({
    analyticsEvent: 'AlertAction',
    data: {
      ...common(alert),
      ...reportedTargets(alert),
      Action: 'Delete',
      Screen: FROM,
      Frequency: alert.quantity ? 'Once' : 'Constantly',
    },
  });

type Props = {
  coinId: number;
  /**
   * Holds back the request made here until it may be sent; it has no effect on one passed in as
   * `asked`.
   */
  canAsk: boolean;
  /** The request for them, when the screen around sends it. */
  asked?: {ask: () => void; hasFailed: boolean};
};

/** The page with the price alerts of a coin. */
export function CoinTabAlerts({coinId, canAsk, asked}: Props) {
  const {lang} = useApp();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const data = useAppSelector(({alerts}) => alerts.by_coin_payload[coinId]) ?? noAlerts;
  const isLoading = useAppSelector(({alerts}) => alerts.coins_list_fetching);
  const isChanging = useAppSelector(({alerts}) => alerts.coins_action_fetching || alerts.coins_edit_fetching);
  // A hook has to run on every render, so with `asked` it still runs, but gets no action.
  const needed = useNeeded(asked ? null : alertsCoinsListRequestAction(), canAsk);
  const {ask, hasFailed} = asked ?? needed;
  // Both the alert to delete and the state of the question: it is open as long as this isn't null.
  const [doomed, setDoomed] = useState<CoinAlert | null>(null);
  useFreshAlerts();

  // The list hands back the records that it was given.
  const own =
    <Result,>(act: (alert: CoinAlert) => Result) =>
    (alert: AnyAlert) =>
      act(alert as CoinAlert);
  const edit = (item: AnyAlert) => {
    // While a change is under way, the record in the list may soon be outdated, so it isn't opened
    // for editing.
    if (isChanging) return;
    navigation.navigate('NotifScreen', {item, isNew: false, type: 'coins', coin_id: coinId, from: FROM});
  };
  // Returns what `endOf` gives for the request, so that the list can follow it.
  const toggle = (alert: CoinAlert) => {
    reportSwitch(alert);
    return endOf(
      alertsCoinsActionsRequestAction({id: alert.id, action: alert.active ? 'disable' : 'enable'}),
    );
  };
  const remove = () => {
    // Also narrows the type; after an answer there is nothing left to delete.
    if (!doomed) return;
    dispatch(alertsCoinsActionsRequestAction({id: doomed.id, action: 'delete'}));
    reportDeletion(doomed);
    // Closes the question without waiting for the request to end.
    setDoomed(null);
  };
  return (
    <>
      <CoinNotifications
        withFade
        data={data}
        alertsFetch={isLoading}
        loadError={hasFailed}
        onRefresh={ask}
        onAddNotif={() =>
          navigation.navigate('NotifScreen', {isNew: true, type: 'coins', coin_id: coinId, from: FROM})
        }
        onPressNotif={edit}
        onEnableNotif={own(toggle)}
        onDeleteNotif={own(setDoomed)}
      />
      <QuestionModal
        visible={doomed !== null}
        text={lang('alerts.delete.title')}
        onOKpress={remove}
        hideModal={() => setDoomed(null)}
      />
    </>
  );
}
