import type {NavigationProp} from '@react-navigation/native';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {store} from '#/store/store';
import type {CoinItem} from '#/types/coins';
import type {RouteParams} from '#/types/navigation';
import {utils} from '#/utils';

/** Whether the main portfolio holds a coin. */
export const useIsInMainFolio = (id: number) =>
  useAppSelector(state => id in selectors.activeFolioCoins(state, true));

type Navigation = Pick<NavigationProp<RouteParams>, 'navigate'>;
type Coin = Pick<CoinItem, 'id'> & Partial<CoinItem>;

/** How reports name a coin. */
export const reportedCoin = ({name, symbol = ''}: Partial<CoinItem>) => `${name} (${symbol})`;

/** Opens what a coin's portfolio button leads to: its transactions, or the first one. */
export function openInFolio(navigation: Navigation, item: Coin, from: string) {
  const params = {item, from, folioEditId: utils.getMainFolioId()};
  if (utils.isFolioLocked() || !utils.getFolioCount()) {
    navigation.navigate('MainTabs', {screen: 'Portfolio'}, {pop: true});
  } else if (item.id in utils.getActiveFolioCoins(true)) {
    navigation.navigate('FolioCoinInfoScreen', {...params, page: 2});
  } else navigation.navigate('FolioTransactionScreen', params);
}

/** Reports that a coin is being pinned, or that its pin is taken away. */
export const reportPin = (item: Coin, from: string) =>
  utils.eventReporter({
    analyticsEvent: 'FixItem',
    data: {
      From: from,
      Language: utils.getLang(),
      Action: store.getState().app.pinned_coins.includes(item.id) ? 'unpin' : 'pin',
      Coin: reportedCoin(item),
    },
  });
