import {useMemo} from 'react';
import {fromUsd, ratesOf, toUsd} from '#/model/currencies';
import {useAppSelector} from '#/store/hooks';
import type {CoinItem, CurrencyItem} from '#/types/coins';
import type {RouteParams} from '#/types/navigation';
import {utils} from '#/utils';
import type {Subject} from './alertEditor';

const none: CurrencyItem[] = [];

/** The currencies with their rates: the latest list, or the one of the start data. */
export const useCurrencies = () =>
  useAppSelector(
    ({coins, app}) => coins.currencies_payload?.items ?? app.init_response_data?.currencies ?? none,
  );

/** The coin's record, wherever it was loaded. */
export const useCoin = (id = -1): Partial<CoinItem> | undefined =>
  useAppSelector(
    ({coins, portfolio}) =>
      coins.info_payload[id] ??
      portfolio.info_payload[id] ??
      coins.coins_list_payload.items?.find(coin => coin.id === id),
  );

/** Below this, the format of prices leaves one digit. */
const TINY = 0.000001;

/** An amount as it is read elsewhere. Whoever leaves it as it stands has set no more digits than he saw. */
export const offeredAmount = (amount: number) =>
  Number(amount < TINY ? amount.toPrecision(6) : utils.formatNumber({n: amount, skipFormatting: true}));

/** What the edited alert watches, with what it is worth now. */
export function useSubject({type, coin_id, defaultValues}: RouteParams['NotifScreen']): Subject {
  const currencies = useCurrencies();
  const coin = useCoin(coin_id);
  const parameters = useAppSelector(({alerts}) => alerts.get_global_payload);
  return useMemo(() => {
    const rates = ratesOf(currencies);
    if (type === 'global') return {type, parameters};
    if (type === 'folio') {
      const {visibleFolioBalance = 0, currency: shown = 'USD'} = defaultValues ?? {};
      return {
        type,
        balanceIn: to => offeredAmount(fromUsd(toUsd(visibleFolioBalance, shown, rates), to, rates)),
      };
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
  }, [type, currencies, coin, parameters, defaultValues]);
}
