/*
 * Lets the user type a part of a coin's name and shows the matches in the same list as the market.
 * A search is sent only on request, from the search bar, the list's retry or a pull; typing alone
 * sends nothing. The answer arrives in a place of the store that other screens use too, so it is
 * copied into local state as soon as the request is accepted. A separate value follows whether
 * coins were found and is reported when the visit ends.
 */
import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {CoinsList} from '#/components/coins/CoinsList';
import {useCoinFigures} from '#/components/coins/useCoinFigures';
import {Header} from '#/components/header/Header';
import {SearchBar} from '#/components/input/SearchBar';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {NoResults} from '#/components/loaders/NoResults';
import {useApp} from '#/components/useApp';
import {listOf} from '#/store/core/fields';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {coinsSearchRequestAction, coinsSearchSuccessAction} from '#/store/slices/coins';
import {store} from '#/store/store';
import type {CoinItem} from '#/types/coins';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {useSearchView, type SearchResults} from './marketReports';

/**
 * One shared empty array: setting it again with each short text is no change for React, so it
 * causes no extra work.
 */
const noCoins: CoinItem[] = [];

/** Shorter texts would find half of the market. */
const SHORTEST = 3;

/** Finds coins by a part of their name. */
export function CoinsSearchScreen({navigation}: ScreenProps<'CoinsSearchScreen'>) {
  const {getColor, lang} = useApp();
  const dispatch = useAppDispatch();
  const connected = useAppSelector(({offline}) => offline.isConnected);
  const pinned = useAppSelector(({app}) => app.pinned_coins);
  // The currencies are taken out under a throwaway name so that they are not spread into the list
  // with the rest.
  const {currencies: _, alerted, ...figures} = useCoinFigures();
  const {state, isRunning, send} = useOwnRequest();
  const [text, setText] = useState('');
  /** What the last search has found. The store's place for it is shared with other screens that search. */
  const [found, setFound] = useState(noCoins);
  // Only chooses which loading sign the list shows, 'pull' or 'first'; the request is the same.
  const [isPulled, setPulled] = useState(false);
  const [results, setResults] = useState<SearchResults>('none');
  useSearchView(results);
  // Empties the shared place when the screen opens. The void keeps the effect from returning the
  // dispatched action, which React would take for a cleanup function.
  useEffect(() => void dispatch(coinsSearchSuccessAction({})), [dispatch]);

  const isSearchable = text.length >= SHORTEST;
  const type = (typed: string) => {
    setText(typed);
    // Below three characters the old matches go. From "bitc" to "bit" they stay until the next
    // search is answered.
    if (typed.length < SHORTEST) setFound(noCoins);
  };
  const search = () => {
    setPulled(false);
    // A provisional answer from the coins already held, so that a visit which ends before the
    // reply, or whose request fails, no longer counts as one without a search.
    setResults(found.length ? 'true' : 'false');
    send(coinsSearchRequestAction({query: text, currency: figures.currencyName}), end => {
      // With any other end the earlier coins and the provisional result stay as they are.
      if (end !== 'accepted') return;
      // Read from the store at this moment, since a value from the render that sent the request
      // would be older than the answer.
      const coins = listOf(store.getState().coins.search_payload);
      setFound(coins);
      setResults(coins.length ? 'true' : 'false');
    });
  };
  const pull = () => {
    search();
    // Must follow search(), which sets the flag to false; the last value set wins when React
    // draws.
    setPulled(true);
  };

  const hasCoins = isSearchable && found.length > 0;
  // Coins from an earlier search outrank a failure. With none, the list is still drawn, empty,
  // because it carries the retry.
  const hasFailed = isSearchable && !hasCoins && (state === 'refused' || state === 'dropped');
  return (
    <ScreenWrapper
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      behavior="padding"
      style={{flex: 1, backgroundColor: getColor('contentBackground')}}
    >
      <Header spokenTitle={lang('search.portfolio.placeholder')} onBack={navigation.goBack} />
      {text !== '' && !isRunning && !hasCoins && !hasFailed ? <NoResults /> : null}
      {hasCoins || hasFailed ? (
        <View style={{flex: 1}}>
          <CoinsList
            data={found}
            pinnedCoins={pinned}
            notifCoins={alerted}
            loading={isRunning ? (isPulled ? 'pull' : 'first') : null}
            connected={connected}
            {...figures}
            onPress={item => navigation.navigate('CoinInfoScreen', {item})}
            onRefresh={pull}
            onGetAll={search}
          />
        </View>
      ) : null}
      <SearchBar
        autoFocus
        value={text}
        tooltip={lang('search.portfolio.placeholder')}
        onInput={({data}) => type(data)}
        onSearch={search}
        searchFetching={isRunning}
        hasResults={hasCoins}
      />
    </ScreenWrapper>
  );
}
