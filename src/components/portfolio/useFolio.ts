import type {FolioCoinFigures} from '#/model/profit';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import type {RootState} from '#/store/store';
import type {Folio, FolioId} from '#/types/folio';
import {folioFigures} from './folioFigures';

const noCoins: FolioCoinFigures[] = [];

/** The computed coins of a portfolio, which stay the same list until one of their own figures changes. */
export const coinsOf = (state: RootState, folio: Folio | undefined) =>
  folio
    ? folioFigures(
        folio,
        state.portfolio.info_payload,
        selectors.folioSort(state, folio.id).sort_modal_currency,
        selectors.rates(state),
      )
    : noCoins;

/** A portfolio as it is shown: its record, its sort, and its coins in its display currency. */
export function useFolio(id?: FolioId) {
  const folio = useAppSelector(state => selectors.findFolio(state, id));
  const sort = useAppSelector(state => selectors.folioSort(state, folio?.id));
  const coins = useAppSelector(state => coinsOf(state, folio));
  const currencySymbol = useAppSelector(state => selectors.currencySign(state, sort.sort_modal_currency));
  return {folio, sort, coins, currencySymbol, isETH: sort.sort_modal_currency === 'ETH'};
}
