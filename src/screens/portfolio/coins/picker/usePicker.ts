import {useEffect, useEffectEvent, useState} from 'react';
import {useCanAsk, useNeeded} from '#/components/coins/useNeeded';
import {listOf} from '#/store/fields';
import {useAppSelector} from '#/store/hooks';
import {coinsInfoRequestAction, coinsSearchRequestAction} from '#/store/slices/coins';
import {folioCoinsListRequestAction} from '#/store/slices/portfolio';
import {store} from '#/store/store';
import {useOwnRequest} from '#/store/useOwnRequest';
import type {CoinItem} from '#/types/coins';
import {pickerLists} from './pickerLists';

/** Shorter texts would find half of the market. */
const SHORTEST = 3;
const MOST_PAGES = 1000;
const noCoins: CoinItem[] = [];

const listPage = (page: number) =>
  folioCoinsListRequestAction({page, currency: 'USD', sort_dir: 'desc', sort_by: 'marketCap'});

/** What the coin picker offers, and how far it has loaded. */
export function usePicker() {
  const {items: listed = noCoins} = useAppSelector(({portfolio}) => portfolio.folio_coins_list_payload);
  const records = useAppSelector(({coins}) => coins.info_payload);
  const pinnedIds = useAppSelector(({app}) => app.pinned_coins);
  const currency = useAppSelector(({app}) => app.active_sort.sort_modal_currency);
  const connected = useAppSelector(({offline}) => offline.isConnected);
  const canAsk = useCanAsk();
  const list = useNeeded(listPage(1), canAsk);
  useNeeded(pinnedIds.length ? coinsInfoRequestAction({ids: pinnedIds, currency}) : null, canAsk);
  const search = useOwnRequest();
  const [searchText, setText] = useState('');
  const [found, setFound] = useState(noCoins);

  // The next opening begins with the first page.
  const leave = useEffectEvent(() => {
    const {page = 1} = store.getState().portfolio.folio_coins_list_payload;
    if (page > 1) store.dispatch(listPage(1));
  });
  useEffect(() => () => leave(), []);

  const doSearch = () => {
    if (searchText.length < SHORTEST) return;
    search.send(coinsSearchRequestAction({currency: 'USD', query: searchText}), end => {
      setFound(end === 'accepted' ? listOf(store.getState().coins.search_payload) : noCoins);
    });
  };
  const hasFailed = searchText ? search.state === 'refused' : list.hasFailed;
  return {
    ...pickerLists({searchText, found, listed, pinnedIds, records}),
    searchText,
    isSearching: search.isRunning,
    isLoading: list.isLoading,
    /** Nothing can be fetched now, or nothing could be. */
    isCutOff: !connected || hasFailed,
    changeText(text: string) {
      setText(text);
      if (!text) setFound(noCoins);
    },
    doSearch,
    retry: () => (searchText.length < SHORTEST ? list.ask() : doSearch()),
    loadMore() {
      const {page = 0, pages = MOST_PAGES} = store.getState().portfolio.folio_coins_list_payload;
      const isBusy = list.isLoading || search.isRunning || !connected;
      if (!searchText && !isBusy && page < pages) list.send(listPage(page + 1));
    },
  };
}
