/*
 * Draws the coin picker and hands the coin that is tapped to whoever needs it. The search text,
 * both lists and the loading state live in usePicker; the screen passes input, retries and the end
 * of scrolling back to it and draws what comes out. A tap ends in pick, which chooses between the
 * callback in the route's params and the transaction screen.
 */
import {View} from 'react-native';
import {Header} from '#/components/header/Header';
import {SearchBar} from '#/components/input/SearchBar';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {LoaderOver} from '#/components/loaders/LoaderOver';
import {NoInternet} from '#/components/loaders/NoInternet';
import {NoResults} from '#/components/loaders/NoResults';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {styleTable} from '#/theme/styleTable';
import type {CoinItem} from '#/types/coins';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {FolioAddList} from './FolioAddList';
import {usePicker} from './usePicker';

/** Picks a coin of the whole market: for a transaction, or for the screen that has asked for one. */
export function AddCoinScreen({navigation, route: {params}}: ScreenProps<'AddCoinScreen'>) {
  const {getStyle, lang} = useApp();
  const picker = usePicker();
  const {result, pinnedResult, searchText, isLoading, isSearching, isCutOff} = picker;
  useScreenView({Name: 'Select Coin'});

  // A callback in the params wins: it gets the coin first, then the picker goes back. The return
  // keeps such a pick from opening the transaction screen as well.
  const pick = (coin: CoinItem) => {
    if (params?.callback) {
      params.callback(coin);
      navigation.goBack();
      return;
    }
    // An editor that has asked for another coin is still open, and keeps the portfolio that it was opened for.
    navigation.navigate(
      'FolioTransactionScreen',
      {item: coin, fromCoins: true, from: 'Select Coin'},
      {pop: true, merge: true},
    );
  };

  // The cut-off case is tested first, since an empty list after a failed request doesn't mean that
  // no coin matches. While a search runs, nothing is shown here.
  const empty = isCutOff ? (
    <NoInternet onReload={picker.retry} />
  ) : searchText && !isSearching ? (
    <NoResults />
  ) : null;
  // Both lists are counted: when every listed coin is pinned, result is empty though there are
  // cards to draw.
  return (
    <ScreenWrapper
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      behavior="padding"
      style={getStyle(styles.screen)}
    >
      <Header
        text={lang(params?.type === 'favorite' ? 'user.favCoin.select' : 'portfolio.selectCoin')}
        onBack={navigation.goBack}
      />
      <View style={{flex: 1}}>
        {result.length + pinnedResult.length ? (
          <FolioAddList
            data={result}
            pinnedData={pinnedResult}
            hasTitles={!searchText && !isCutOff}
            onPress={pick}
            onLoadMore={picker.loadMore}
          />
        ) : (
          empty
        )}
      </View>
      {isLoading ? <LoaderOver /> : null}
      <SearchBar
        autoFocus
        value={searchText}
        tooltip={lang('search.portfolio.placeholder')}
        onInput={({data}) => picker.changeText(data)}
        onSearch={picker.doSearch}
        searchFetching={isSearching}
        hasResults={result.length > 0}
      />
    </ScreenWrapper>
  );
}

const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
});
