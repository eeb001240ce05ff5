/*
 * Draws a list of alerts, or in its place a notice that there are none or that loading failed,
 * with the add button floating above either. The alerts and the fetching flag come from the
 * parent, and every action goes back to it through callbacks. The only state kept here tells a
 * load that the user started by pulling from any other, because each has its own sign of progress.
 */
import {useState, type ReactElement} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {FadeLine} from '#/components/layout/FadeLine';
import {FloatingButtons} from '#/components/layout/FloatingButtons';
import {LoaderOver} from '#/components/loaders/LoaderOver';
import {NoInternet} from '#/components/loaders/NoInternet';
import {NoNotifs} from '#/components/loaders/NoNotifs';
import {RefreshableWrapper} from '#/components/refresh/RefreshableWrapper';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {FlashList} from '#/platform/drawing/flashList';
import type {AnyAlert, SwitchAlert} from './alertFigures';
import {NotifSettingsCard} from './NotifSettingsCard';

type Act = (alert: AnyAlert) => void;
type Props = {
  data?: AnyAlert[];
  onAddNotif?: () => void;
  onPressNotif?: Act;
  onEnableNotif?: SwitchAlert;
  onDeleteNotif?: Act;
  /** Loads the list again. */
  onRefresh?: () => void;
  alertsFetch?: boolean;
  loadError?: boolean;
  /** The alerts of a portfolio. */
  folio?: boolean;
  withFade?: boolean;
  listHeader?: ReactElement;
  /** The list can be pulled down. */
  refreshWrap?: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * One array for all draws: a literal as the default would be a new list each time.
 */
const none: AnyAlert[] = [];
const keyOf = ({id}: AnyAlert) => String(id);

/** Price alerts of any kind, with a button that adds one. */
export function CoinNotifications({
  data = none,
  onAddNotif,
  onPressNotif,
  onEnableNotif,
  onDeleteNotif,
  onRefresh,
  alertsFetch = false,
  loadError = false,
  folio = false,
  withFade = false,
  listHeader,
  refreshWrap = true,
  style,
}: Props) {
  const {lang} = useApp();
  const [isPulled, setPulled] = useState(false);
  const [wasFetching, setWasFetching] = useState(alertsFetch);
  // Compares with the previous draw, so the pull ends when the flag goes from true to false, not
  // while it is still false just after the pull. The new value must be stored first: otherwise the
  // condition would hold on every pass and drawing would never settle.
  if (wasFetching !== alertsFetch) {
    setWasFetching(alertsFetch);
    if (!alertsFetch) setPulled(false);
  }
  const pull = () => {
    setPulled(true);
    onRefresh?.();
  };

  // The wrapper's props come first, so the list's own win where both set the same one.
  const drawList = (props: object = {}) => (
    <FlashList
      {...props}
      data={data}
      keyExtractor={keyOf}
      renderItem={({item}) => (
        <NotifSettingsCard
          item={item}
          onPress={onPressNotif}
          onEnable={onEnableNotif}
          onDelete={onDeleteNotif}
        />
      )}
      showsVerticalScrollIndicator={false}
      ListHeaderComponent={listHeader ?? <View style={{height: withFade ? 8 : 16}} />}
      ListFooterComponent={<View style={{height: 80}} />}
    />
  );
  // A pull already shows its own indicator; the loader over the list is for the other loads.
  const isLoading = alertsFetch && !isPulled;
  // Seen only when there are no alerts: after a failed load, those already here stay on screen.
  const empty = loadError ? (
    <NoInternet onReload={onRefresh} style={{marginTop: 20}} />
  ) : (
    <NoNotifs
      withHeader
      headerText={folio ? lang('folio.noAlerts') : undefined}
      text={lang('alerts.noAlerts')}
    />
  );
  const list = refreshWrap ? (
    <RefreshableWrapper isLoading={isPulled} onRefresh={pull} isRecyclingList>
      {props => drawList(props)}
    </RefreshableWrapper>
  ) : (
    drawList()
  );
  return (
    <View style={[{flex: 1}, style]}>
      {withFade ? <FadeLine height={8} /> : null}
      {data.length ? list : empty}
      <FloatingButtons>
        <Button shared text={lang('addAlert.title.add')} onPress={onAddNotif} />
      </FloatingButtons>
      {isLoading ? <LoaderOver top="45%" /> : null}
    </View>
  );
}
