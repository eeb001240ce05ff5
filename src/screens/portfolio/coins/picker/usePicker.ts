/*
 * Keeps the state behind the coin picker: the paged market list, the pinned coins' records and the
 * user's own search. Pages and records come from the store, while the text and the finds are local
 * to the opened picker. pickerLists turns them into the two lists to draw.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {listOf} from '#/store/core/fields';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useCanAsk, useNeeded} from '#/store/hooks/useNeeded';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {usePagedList} from '#/store/hooks/usePagedList';
import {coinsInfoRequestAction, coinsSearchRequestAction} from '#/store/slices/coins';
import {folioCoinsListRequestAction} from '#/store/slices/portfolio';
import {store} from '#/store/store';
import type {CoinItem} from '#/types/coins';
import {pickerLists} from './pickerLists';

/** Shorter texts would find half of the market. */
const SHORTEST = 3;
/**
 * One shared array, so setting it again while nothing is found leaves the state unchanged.
 */
const noCoins: CoinItem[] = [];

const listPage = (page: number) =>
  folioCoinsListRequestAction({page, currency: 'USD', sort_dir: 'desc', sort_by: 'marketCap'});

/** What the coin picker offers, and how far it has loaded. */
export function usePicker() {
  const records = useAppSelector(({coins}) => coins.info_payload);
  const pinnedIds = useAppSelector(({app}) => app.pinned_coins);
  const currency = useAppSelector(({app}) => app.active_sort.sort_modal_currency);
  const connected = useAppSelector(({offline}) => offline.isConnected);
  const canAsk = useCanAsk();
  const list = usePagedList({
    held: ({portfolio}) => portfolio.folio_coins_list_payload,
    ask: listPage,
    begins: canAsk,
  });
  useNeeded(pinnedIds.length ? coinsInfoRequestAction({ids: pinnedIds, currency}) : null, canAsk);
  const search = useOwnRequest();
  const [searchText, setText] = useState('');
  const [found, setFound] = useState(noCoins);

  // The next opening begins with the first page.
  const leave = useEffectEvent(() => {
    // Read from the store at the moment of leaving. After page 3 the first page is asked for
    // again; on page 1 nothing is sent.
    const {page = 1} = store.getState().portfolio.folio_coins_list_payload;
    if (page > 1) store.dispatch(listPage(1));
  });
  // With no dependencies the cleanup runs when the picker unmounts, not after each render.
  useEffect(() => () => leave(), []);

  const doSearch = () => {
    if (searchText.length < SHORTEST) return;
    search.send(coinsSearchRequestAction({currency: 'USD', query: searchText}), end => {
      // A refused search leaves the earlier finds in place.
      if (end === 'accepted') setFound(listOf(store.getState().coins.search_payload));
    });
  };
  const {hasFailed} = list;
  return {
    ...pickerLists({hasFailed, searchText, found, listed: list.rows, pinnedIds, records}),
    searchText,
    isSearching: search.isRunning,
    isLoading: list.loading !== null,
    /** Nothing can be fetched now, or nothing could be. */
    isCutOff: !connected || hasFailed || (searchText !== '' && search.state === 'refused'),
    changeText(text: string) {
      setText(text);
      // Finds stay while the text is edited and go once the field is empty.
      if (!text) setFound(noCoins);
    },
    doSearch,
    // A failed page empties both lists even during a search, so it is reloaded before any search
    // is repeated.
    retry: () => (hasFailed || searchText.length < SHORTEST ? list.reload() : doSearch()),
    loadMore() {
      // Pages belong to the list of all coins; finds have none.
      if (!searchText && !search.isRunning && connected) list.loadMore();
    },
  };
}
