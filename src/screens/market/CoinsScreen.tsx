import {useState} from 'react';
import {View} from 'react-native';
import {CoinsList, type CoinsLoading} from '#/components/coins/CoinsList';
import {FadeLine} from '#/components/layout/FadeLine';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {BlockLoader} from '#/components/loaders/BlockLoader';
import {marketCapRef} from '#/components/tabLists';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {signOf} from '#/model/currencies';
import {listOf} from '#/store/fields';
import {useAppDispatch, useAppSelector} from '#/store/hooks';
import {coinsPinCoinAction, coinsSetPinnedAction} from '#/store/slices/app';
import type {ScreenProps} from '#/types/navigation';
import {changeField, fullRefresh, nextPageRequest, rearrangedPins, shownCoins} from './marketData';

/** The header's room above the list. */
const HEAD = AppConstants.headerHeight;
/** The skeleton also leaves room for figures and filters, which don't stand here yet. */
const MISSING_HEAD = 88;

/** The market: every coin with its price. */
export function CoinsScreen({navigation}: ScreenProps<'Market'>) {
  const {getColor} = useApp();
  const dispatch = useAppDispatch();
  const sort = useAppSelector(({app}) => app.active_sort);
  const pinned = useAppSelector(({app}) => app.pinned_coins);
  const coins = useAppSelector(state => state.coins);
  const currencies = useAppSelector(({app}) => app.init_response_data?.currencies);
  const alerts = useAppSelector(state => listOf(state.alerts.coins_list_payload));
  const connected = useAppSelector(({offline}) => offline.isConnected);
  const [asked, setAsked] = useState<CoinsLoading>('all');

  const {coins_list_payload: page, coins_list_fetching: fetching, info_payload} = coins;
  const currency = sort.sort_modal_currency;
  const sign = signOf(currencies, currency);
  const data = shownCoins(pinned, page.items, info_payload);

  // The first page comes with the app's start.
  const isStarting = useAppSelector(({app}) => app.init_fetching) && !data.length;
  const loading = isStarting ? 'all' : fetching ? asked : null;

  const refresh = (kind: CoinsLoading) => {
    setAsked(kind);
    fullRefresh(sort, pinned).forEach(dispatch);
  };
  const loadMore = () => {
    const request = nextPageRequest(sort, page);
    if (!request) return;
    setAsked('page');
    dispatch(request);
  };
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('contentBackground')}}>
      <View style={{height: HEAD}} />
      <FadeLine height={10} />
      {/* What lies under the skeleton is old: nobody should hear it either. */}
      <View style={{flex: 1}} aria-hidden={loading === 'all'}>
        <CoinsList
          isDraggable
          data={data}
          pinnedCoins={pinned}
          notifCoins={alerts.map(({coin}) => coin.id)}
          loading={loading}
          connected={connected}
          currencyName={currency}
          currencySymbol={sign}
          isETH={sign === 'ETH'}
          dynamicFilter={changeField(sort)}
          onRef={list => (marketCapRef.current = list)}
          onPress={item => navigation.navigate('CoinInfoScreen', {item})}
          onSheet={coin => dispatch(coinsPinCoinAction(coin))}
          onRefresh={() => refresh('pull')}
          onGetAll={() => refresh('all')}
          onLoadMore={loadMore}
          onRearrange={visible => dispatch(coinsSetPinnedAction(rearrangedPins(pinned, visible)))}
        />
      </View>
      {loading === 'all' ? (
        <View style={{position: 'absolute', top: -MISSING_HEAD, bottom: 0, width: '100%'}}>
          <BlockLoader type="coins_list" noZIndex />
        </View>
      ) : null}
    </ScreenWrapper>
  );
}
