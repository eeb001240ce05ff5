/*
 * Edits one alert, new or stored, on a coin, a figure of the market or a portfolio. useSubject
 * turns the route's parameters into a subject that knows the current values, and the pure
 * functions of alertEditor turn each choice into a whole new state. Until something is chosen, the
 * state of a new alert is derived from the subject on each render, so a price that arrives late
 * still fills the fields. Saving hands the state to saveAlert, reports it and leaves the screen
 * without waiting for the server.
 */
import {useEffect, useState} from 'react';
import {ScrollView} from 'react-native';
import {reportedTargets} from '#/components/alerts/alertFigures';
import {Header} from '#/components/header/Header';
import {DropDown} from '#/components/input/DropDown';
import type {DropDownOption} from '#/components/input/dropDownTypes';
import {FloatingButtons} from '#/components/layout/FloatingButtons';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {LoaderOver} from '#/components/loaders/LoaderOver';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {AppConstants} from '#/constants/AppConstants';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {useCanAsk, useNeeded} from '#/store/hooks/useNeeded';
import {selectors} from '#/store/selectors';
import {alertsGetGlobalRequestAction} from '#/store/slices/alerts';
import {coinsCurrenciesRequestAction, coinsInfoRequestAction} from '#/store/slices/coins';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {
  canSave,
  chooseCurrency,
  chooseMode,
  chooseParameter,
  editedFrom,
  newAlert,
  type Edited,
  type Stored,
} from './alertEditor';
import {saveAlert} from './saveAlert';
import {Choice, ThresholdRows} from './AlertFields';
import {useNewestCoin, useSubject} from './useSubject';

/**
 * How analytics names the places from which the editor is opened. An opener that isn't listed
 * here, or none at all, is reported as "cmc".
 */
const reportedOpeners: Record<string, string> = {'Coin Alerts': 'coin', list: 'list'};

/** Creates or changes a price alert on a coin, a figure of the market or a portfolio. */
export function NotifScreen({route: {params}, navigation}: ScreenProps<'NotifScreen'>) {
  const {type, isNew = false, item, coin_id, defaultValues, from = ''} = params;
  const {getStyle, lang} = useApp();
  const dispatch = useAppDispatch();
  const marketCurrency = useAppSelector(({app}) => app.active_sort.sort_modal_currency) ?? 'USD';
  const isLoading = useAppSelector(({coins}) => coins.info_fetching || coins.currencies_fetching);
  const currencies = useAppSelector(selectors.currencies);
  const coin = useNewestCoin(coin_id);
  const subject = useSubject(params);
  /** Until the first touch a new alert follows the figures that arrive. */
  const [changed, setChanged] = useState<Edited | null>(() =>
    item && !isNew ? editedFrom(item as Stored) : null,
  );
  // A stored alert fills changed from the start, so later prices don't move it; a new one is fixed
  // by the first choice or key. A new portfolio alert begins in the currency of the balance that
  // was passed, a coin's in that of the market list. For a figure of the market newAlert doesn't
  // use the currency.
  const edited =
    changed ?? newAlert(subject, type === 'folio' ? (defaultValues?.currency ?? 'USD') : marketCurrency);
  const {currency} = edited;

  useScreenView({Name: isNew ? 'AddAlert' : 'EditAlert', From: reportedOpeners[from] ?? 'cmc'});
  const canAsk = useCanAsk();
  // Compared with undefined and not tested for truth, so that an id of 0 would count as a coin.
  const isOnCoin = type === 'coins' && coin_id !== undefined;
  // Null unless a coin is watched: the figures of the market have a request of their own below,
  // and a portfolio's balance comes with the route.
  const priceRequest = isOnCoin ? coinsInfoRequestAction({ids: [coin_id], currency: marketCurrency}) : null;
  const price = useNeeded(priceRequest, canAsk);
  useNeeded(alertsGetGlobalRequestAction({}), canAsk);
  // currency is a dependency, so the currencies are asked for again whenever the alert changes to
  // another one, not just at mount.
  useEffect(() => {
    if (isOnCoin) dispatch(coinsCurrenciesRequestAction({update: 0}));
  }, [isOnCoin, currency, dispatch]);

  // The values are parameter ids for the market and currency names otherwise. A currency is left
  // out only if it is BTC or ETH and also the coin's own symbol: an alert on BTC can be set in ETH
  // but not in BTC, where its price would always be 1. Any other coin that shares its symbol with
  // a currency keeps that currency in the list.
  const options: DropDownOption<string | number>[] =
    subject.type === 'global'
      ? subject.parameters.map(parameter => ({label: parameter.name, value: parameter.id}))
      : currencies
          .filter(({name}) => name !== coin?.symbol || !['BTC', 'ETH'].includes(name))
          .map(({name}) => ({label: name, value: name}));
  // Takes either kind of value from the list above, and the subject's type decides how it is read.
  // Both ways replace the sides by what the editor offers for the new choice, so typed thresholds
  // are lost.
  const choose = (value: string | number) => {
    if (subject.type !== 'global') {
      price.ask();
      return setChanged(chooseCurrency(subject, edited, String(value)));
    }
    // An id that the present figures don't contain changes nothing.
    const parameter = subject.parameters.find(({id}) => id === value);
    if (parameter) setChanged(chooseParameter(subject, edited, parameter));
  };
  // Given to the drop-down as its placeholder, so the choice is kept in edited alone. It is
  // undefined while the market's figures haven't come, because global_id is still null then.
  const chosen =
    subject.type === 'global'
      ? subject.parameters.find(({id}) => id === edited.global_id)?.name
      : (currency ?? undefined);

  // A new alert sends two events, one for being switched on and one for being added; a changed
  // alert sends just the second, as "Edit". Coin and currency are named for alerts on coins and
  // are "N/A" for the others.
  const report = () => {
    const ofCoin = type === 'coins';
    const Coin = ofCoin && coin ? `${coin.name} (${coin.symbol})` : 'N/A';
    const Currency = (ofCoin && currency) || 'N/A';
    const target = (item as {global?: {nameEn?: string}} | undefined)?.global?.nameEn ?? '';
    const common = {Coin, Currency, TargetName: ofCoin ? 'price' : target, Language: utils.getLang()};
    if (isNew) utils.eventReporter({analyticsEvent: 'AlertSwitch', data: {...common, Switch: 'on'}});
    utils.eventReporter({
      analyticsEvent: 'AlertAction',
      data: {
        ...common,
        ...reportedTargets(edited),
        Action: isNew ? 'Add' : 'Edit',
        Frequency: edited.quantity ? 'Once' : 'Constantly',
        Screen: isNew ? 'AddAlert' : 'EditAlert',
      },
    });
  };
  // If all sides are empty or zero, or no figure of the market is chosen, nothing is sent and the
  // editor stays open.
  const save = () => {
    if (!canSave(subject, edited)) return;
    // Not awaited: saveAlert gets all it needs as arguments and works through the store, so it can
    // finish after this screen has gone.
    void saveAlert(params, edited);
    report();
    navigation.goBack();
  };

  return (
    <ScreenWrapper
      style={getStyle(styles.screen)}
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      behavior="padding"
    >
      <Header text={lang(isNew ? 'addAlert.title.add' : 'addAlert.title.edit')} onBack={navigation.goBack} />
      <ScrollView contentContainerStyle={getStyle(styles.content)} keyboardShouldPersistTaps="handled">
        <QVText role="heading" style={getStyle(styles.heading)}>
          {lang('addAlert.setTargets')}
        </QVText>
        <DropDown
          extended
          items={options}
          placeholder={chosen}
          tooltip={lang(type === 'global' ? 'globalAlerts.add.parameter' : 'addAlert.currency')}
          onChangeItem={({data}) => choose(data.value)}
          containerStyle={[getStyle(styles.choice), AppConstants.shadow]}
          textContainerStyle={getStyle(styles.chosen)}
        />
        <Choice
          isFirst={!edited.isDx}
          first={lang('coins.sort.price')}
          second={lang('coins.sort.change24h')}
          onChoose={isFirst => setChanged(chooseMode(subject, edited, !isFirst))}
        />
        <ThresholdRows subject={subject} edited={edited} onChange={setChanged} />
        <QVText role="heading" style={getStyle(styles.heading)}>
          {lang('addAlert.sendNotifications')}
        </QVText>
        <Choice
          isFirst={edited.quantity === 1}
          first={lang('alerts.notify.one')}
          second={lang('addAlert.notify.always')}
          onChoose={once => setChanged({...edited, quantity: once ? 1 : 0})}
        />
      </ScrollView>
      <FloatingButtons>
        <Button shared text={lang(isNew ? 'common.save' : 'common.saveChange')} onPress={save} />
      </FloatingButtons>
      {isLoading ? <LoaderOver top="40%" /> : null}
    </ScreenWrapper>
  );
}

/**
 * Colours stand here as names of the theme and not as values, so each style passes through
 * getStyle before it reaches a component.
 */
const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
  content: {paddingHorizontal: 16, paddingBottom: 88, gap: 16},
  heading: {marginTop: 8, fontSize: 16, lineHeight: 24, fontFamily: font(600), color: 'dark_white'},
  choice: {minHeight: 56, borderRadius: 16},
  chosen: {marginTop: 16},
});
