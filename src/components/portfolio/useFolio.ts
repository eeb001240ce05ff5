import {AppConstants} from '#/constants/AppConstants';
import {sameId} from '#/model/ids';
import type {FolioCoinFigures} from '#/model/profit';
import {useAppSelector} from '#/store/hooks';
import type {RootState} from '#/store/store';
import type {Folio, FolioId, FolioSort} from '#/types/folio';
import {utils} from '#/utils';
import {folioFigures} from './folioFigures';

const byId = ({app}: RootState, id: FolioId | null) => app.folio_all.find(folio => sameId(folio.id, id));

/** The portfolio with this id; without one the active portfolio, or the main one when none is active. */
export const findFolio = (state: RootState, id?: FolioId): Folio | undefined =>
  id === undefined
    ? (byId(state, state.app.folio_active_id) ?? state.app.folio_all.find(({main}) => main))
    : byId(state, id);

export const sortOf = ({app}: RootState, id: FolioId | undefined): FolioSort =>
  app.folio_active_sort[String(id)] ?? AppConstants.folioBaseSort;

const noCoins: FolioCoinFigures[] = [];

/** The computed coins of a portfolio, which stay the same list until one of their own figures changes. */
export const coinsOf = (state: RootState, folio: Folio | undefined) =>
  folio
    ? folioFigures(
        folio,
        state.portfolio.info_payload,
        sortOf(state, folio.id).sort_modal_currency,
        utils.getRates(),
      )
    : noCoins;

/** A portfolio as it is shown: its record, its sort, and its coins in its display currency. */
export function useFolio(id?: FolioId) {
  const folio = useAppSelector(state => findFolio(state, id));
  const sort = useAppSelector(state => sortOf(state, folio?.id));
  const coins = useAppSelector(state => coinsOf(state, folio));
  const currencySymbol = useAppSelector(() => utils.getCurrencySign(sort.sort_modal_currency));
  return {folio, sort, coins, currencySymbol, isETH: sort.sort_modal_currency === 'ETH'};
}
