import {isMoney, ratesOf, signOf, type Rates} from '#/model/currencies';
import {oncePer} from '#/platform/running/oncePer';
import type {CoinsById, CurrencyItem} from '#/types/coins';
import type {RootState} from '../store';

const ratesIn = oncePer(ratesOf);
const moneyIn = oncePer((records: CoinsById) => Object.values(records).filter(isMoney));
const none: CurrencyItem[] = [];

const withPricesOf = oncePer((listed: CurrencyItem[]) =>
  oncePer((coins: ReturnType<typeof moneyIn>) =>
    listed.map(currency => {
      const priceUsd = coins.find(({symbol}) => symbol === currency.name)?.priceUsd;
      return priceUsd ? {...currency, priceUsd} : currency;
    }),
  ),
);

/** The coins that are currencies, too. */
export const moneyCoins = ({portfolio}: Pick<RootState, 'portfolio'>) => moneyIn(portfolio.info_payload);

/**
 * The currencies with their rates: the latest list, or the one of the start data. A coin's rate is the price that the
 * portfolios show: with one of another moment a bitcoin would be worth more or less than one.
 */
export const currencies = (state: RootState): CurrencyItem[] =>
  withPricesOf(state.coins.currencies_payload?.items ?? state.app.init_response_data?.currencies ?? none)(
    moneyCoins(state),
  );

/** What one unit of each currency is worth in US dollars. */
export const rates = (state: RootState): Rates => ratesIn(currencies(state));

/** The symbol of a currency. */
export const currencySign = ({app}: RootState, currency: string) =>
  signOf(app.init_response_data?.currencies, currency);
