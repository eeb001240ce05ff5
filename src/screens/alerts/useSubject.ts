/*
 * Builds the subject that the alert editor works on from the route's parameters and the store.
 * Coins and portfolios get functions that convert an amount into the currency asked for, at the
 * store's rates; the market gets its list of figures. The result is memoised and made anew when
 * one of these sources changes.
 */
import {useMemo} from 'react';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import type {CoinItem} from '#/types/coins';
import type {RouteParams} from '#/types/navigation';
import {utils} from '#/utils';
import type {Subject} from './alertEditor';

/**
 * A hook can't be called conditionally, so without a coin the selector still runs, with -1 for the
 * id.
 */
export const useNewestCoin = (id = -1): Partial<CoinItem> | undefined =>
  useAppSelector(state => selectors.newestCoin(state, id));

/** What the edited alert watches, with what it is worth now. */
export function useSubject({type, coin_id, item, defaultValues}: RouteParams['NotifScreen']): Subject {
  const rates = useAppSelector(selectors.rates);
  const coin = useNewestCoin(coin_id);
  const parameters = useAppSelector(({alerts}) => alerts.get_global_payload);
  return useMemo(() => {
    if (type === 'global') return {type, parameters};
    const amountIn =
      (value = 0, fromCurrency = 'USD') =>
      (toCurrency: string) =>
        toCurrency === fromCurrency ? value : utils.convertCurrency({value, fromCurrency, toCurrency}, rates);
    if (type === 'folio') {
      return {
        type,
        balanceIn: amountIn(defaultValues?.visibleFolioBalance, defaultValues?.currency),
        levelIn: amountIn(item?.above, item?.currency),
      };
    }
    // The amount is in USD, the default of amountIn, so a price asked for in USD needs no rate.
    const price = amountIn(coin?.priceUsd ?? 0);
    return {
      type,
      symbol: coin?.symbol,
      // A price of 0 is no price: its record or the rate hasn't come.
      priceIn: currency => utils.removeSciNot(price(currency)) || '',
    };
  }, [type, rates, coin, parameters, item, defaultValues]);
}
