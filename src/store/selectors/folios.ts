import {AppConstants} from '#/constants/AppConstants';
import {isOfAccount} from '#/model/folioSync';
import {sameId} from '#/model/ids';
import type {Folio, FolioCoins, FolioId, FolioSort} from '#/types/folio';
import type {RootState} from '../store';

const byId = ({app}: RootState, id: FolioId | null) => app.folio_all.find(folio => sameId(folio.id, id));
const mainFolio = ({app}: RootState) => app.folio_all.find(({main}) => main);

/** The portfolio with this id; without one the active portfolio, or the main one when none is active. */
export const findFolio = (state: RootState, id?: FolioId): Folio | undefined =>
  id === undefined ? (byId(state, state.app.folio_active_id) ?? mainFolio(state)) : byId(state, id);

export const folioCount = ({app}: RootState) => app.folio_all.length;
export const folioName = (state: RootState, id: FolioId) => byId(state, id)?.name ?? '';
export const folioIndex = ({app}: RootState, id: FolioId) =>
  app.folio_all.findIndex(folio => sameId(folio.id, id));

/**
 * Whether the account can be asked about a portfolio. Until its list has come, the last user's may stand here, and the
 * active one may have gone since.
 */
export const isFolioOfAccount = (state: RootState, id: FolioId | null) =>
  id !== null &&
  isOfAccount(id) &&
  Array.isArray(state.trevano.folio_payload) &&
  byId(state, id) !== undefined;

/** -1 without any portfolio. */
export const mainFolioId = (state: RootState) => (folioCount(state) ? mainFolio(state)?.id : -1);

/** Whether the portfolios wait for their passcode. */
export const isFolioLocked = ({pro}: RootState) =>
  pro.security_params.pin_enabled && !pro.correct_pin_entered;

const noCoins: FolioCoins = {};

/** The coins of the shown portfolio or of the main one; of the first when there is no such portfolio. */
export const activeFolioCoins = (state: RootState, main = false): FolioCoins =>
  ((main ? mainFolio(state) : byId(state, state.app.folio_active_id)) ?? state.app.folio_all.at(0))
    ?.folio_coins ?? noCoins;

export const folioSort = ({app}: RootState, id: FolioId | null | undefined): FolioSort =>
  app.folio_active_sort[String(id)] ?? AppConstants.folioBaseSort;

/** How the coins of the shown portfolio, of the main one or of the one with this id are sorted. */
export const activeFolioSort = (state: RootState, main = false, id?: FolioId) =>
  folioSort(state, id ?? (main ? mainFolio(state)?.id : state.app.folio_active_id));
