import {useMemo} from 'react';
import {isWhole} from '#/components/portfolio/missingCoins';
import {useFolio} from '#/components/portfolio/useFolio';
import {fromUsd, toUsd} from '#/model/currencies';
import {balanceOf} from '#/model/profit';
import {listOf} from '#/store/fields';
import {useAppSelector} from '#/store/hooks';
import {selectors} from '#/store/selectors';
import type {CoinItem} from '#/types/coins';
import type {RouteParams} from '#/types/navigation';
import {utils} from '#/utils';
import {offeredAmount, type Subject} from './alertEditor';

export const useCoin = (id = -1): Partial<CoinItem> | undefined =>
  useAppSelector(state => selectors.newestCoin(state, id));

/** What the edited alert watches, with what it is worth now. */
export function useSubject({type, coin_id, folioId}: RouteParams['NotifScreen']): Subject {
  const rates = useAppSelector(selectors.rates);
  const coin = useCoin(coin_id);
  const parameters = useAppSelector(({alerts}) => alerts.get_global_payload);
  const {folio, coins, sort} = useFolio(folioId);
  const unlisted = useAppSelector(({portfolio}) => listOf(portfolio.unlisted_coins));
  const shown = sort.sort_modal_currency;
  return useMemo(() => {
    if (type === 'global') return {type, parameters};
    if (type === 'folio') {
      const isKnown = folio && isWhole(folio, coins, unlisted);
      const balance = isKnown ? toUsd(balanceOf(coins), shown, rates) : 0;
      return {type, balanceIn: to => offeredAmount(fromUsd(balance, to, rates))};
    }
    return {
      type,
      symbol: coin?.symbol,
      priceIn(currency) {
        const priceUsd = coin?.priceUsd ?? 0;
        const price = offeredAmount(currency === 'USD' ? priceUsd : fromUsd(priceUsd, currency, rates));
        // A price of 0 is no price: its record or the rate hasn't come.
        return price ? (price < 1 ? utils.toPlainDecimal(price) : price) : '';
      },
    };
  }, [type, rates, coin, parameters, folio, coins, unlisted, shown]);
}
