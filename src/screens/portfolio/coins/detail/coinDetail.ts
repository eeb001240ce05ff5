/*
 * Gathers what the coin screen and its pages show: the portfolio, the coin, its transactions, the
 * computed figures, and the requests for alerts, coin info and chart. The screen calls
 * useCoinDetail once and provides the result through the context, from which the pages read it
 * with useDetail. Currency and chart settings come from the store and are part of the requests, so
 * changing them changes what is asked for.
 */
import {createContext, use, useState} from 'react';
import {useFolio} from '#/components/portfolio/useFolio';
import {useFolioCoin} from '#/components/portfolio/useFolioCoin';
import {AppConstants} from '#/constants/AppConstants';
import {calcCoin} from '#/model/profit';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useCanAsk, useNeeded} from '#/store/hooks/useNeeded';
import {selectors} from '#/store/selectors';
import {alertsCoinsListRequestAction} from '#/store/slices/alerts';
import {coinsChartRequestAction} from '#/store/slices/coins';
import {folioCoinsInfoRequestAction} from '#/store/slices/portfolio';
import type {ChartInterval, CoinItem} from '#/types/coins';
import type {FolioTransaction} from '#/types/folio';
import type {RouteParams} from '#/types/navigation';

const intervals: Record<string, ChartInterval | undefined> = AppConstants.chartPeriod2Api;
/**
 * One shared empty list, so a coin without transactions gets the same reference on each render.
 */
const none: FolioTransaction[] = [];

/** A coin of a portfolio as its screen shows it, in the portfolio's display currency. */
export function useCoinDetail({item, folioEditId}: RouteParams['FolioCoinInfoScreen']) {
  const {id} = item;
  const opened = useFolio(folioEditId);
  // The screen stays with its portfolio when another one becomes the active one.
  const [folioId] = useState(folioEditId ?? opened.folio?.id);
  // Looked up again by the pinned id, so changes to that portfolio still come through.
  const {folio} = useFolio(folioId);
  const currency = useAppSelector(state => selectors.activeFolioSort(state).sort_modal_currency);
  const currencySymbol = useAppSelector(state => selectors.currencySign(state, currency));
  const coin = useFolioCoin(item);
  const rates = useAppSelector(selectors.rates);
  const {type, period} = useAppSelector(({app}) => app.chart_settings);
  const purchases = folio?.folio_coins[id]?.purchases ?? none;

  // Handed to all three requests below, so they are held to the same condition.
  const canAsk = useCanAsk();
  const alerts = useNeeded(alertsCoinsListRequestAction(), canAsk);
  const info = useNeeded(folioCoinsInfoRequestAction({ids: [id], currency}), canAsk);
  const interval = intervals[period] ?? 'daily';
  const chart = useNeeded(coinsChartRequestAction({id, type, currency, interval}), canAsk);
  const added = folio?.folio_coins[id]?.created ?? 0;
  return {
    /** As the opener handed it over. */
    item,
    coin,
    folioId: folio?.id,
    purchases,
    figures: {...calcCoin({coinInfo: coin as CoinItem, purchases, currency}, rates), folioAddDate: added},
    currency,
    currencySymbol,
    rates,
    alerts,
    chart,
    canAsk,
    // Asks for all three again, whichever of them prompted the call.
    getAllData: () => [alerts, info, chart].forEach(({ask}) => ask()),
  };
}

type CoinDetail = ReturnType<typeof useCoinDetail>;

/** For the pages of the screen. */
export const CoinDetailContext = createContext<CoinDetail | null>(null);
/**
 * The `!` only satisfies the type checker. Outside the provider this returns null, and
 * destructuring the result would throw.
 */
export const useDetail = () => use(CoinDetailContext)!;
