import {useMemo} from 'react';
import {signOf} from '#/model/currencies';
import {listOf} from '#/store/core/fields';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {changeField} from './coinFigures';

/** How the market's screens show a coin: in which currency, with the change over which period, and its alert badge. */
export function useCoinFigures() {
  const sort = useAppSelector(({app}) => app.active_sort);
  const currencyName = sort.sort_modal_currency;
  const startCurrencies = useAppSelector(({app}) => app.init_response_data?.currencies);
  const currencies = useAppSelector(selectors.currencies);
  const alerts = useAppSelector(state => listOf(state.alerts.coins_list_payload));
  const alerted = useMemo(() => alerts.map(({coin}) => coin.id), [alerts]);
  const currencySymbol = signOf(startCurrencies, currencyName);
  return {
    currencies,
    /** The coins with a price alert. */
    alerted,
    currencyName,
    currencySymbol,
    isETH: currencySymbol === 'ETH',
    dynamicFilter: changeField(sort),
  };
}
