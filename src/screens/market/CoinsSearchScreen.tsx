import {useState} from 'react';
import {View} from 'react-native';
import {CoinsList} from '#/components/coins/CoinsList';
import {useCoinFigures} from '#/components/coins/useCoinFigures';
import {Header} from '#/components/header/Header';
import {SearchBar} from '#/components/input/SearchBar';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {NoResults} from '#/components/loaders/NoResults';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {listOf} from '#/store/fields';
import {useAppSelector} from '#/store/hooks';
import {coinsSearchRequestAction} from '#/store/slices/coins';
import {store} from '#/store/store';
import {useOwnRequest} from '#/store/useOwnRequest';
import type {CoinItem} from '#/types/coins';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';

/** What the server said to a text; without coins the search has failed. */
type Answer = {text: string; coins?: CoinItem[]};

/** Shorter texts would find half of the market. */
const SHORTEST = 3;

/** Finds coins by a part of their name. */
export function CoinsSearchScreen({navigation}: ScreenProps<'CoinsSearchScreen'>) {
  const {getColor, lang} = useApp();
  const connected = useAppSelector(({offline}) => offline.isConnected);
  const pinned = useAppSelector(({app}) => app.pinned_coins);
  const {currencies: _, alerted, ...figures} = useCoinFigures();
  const {isRunning, send} = useOwnRequest();
  const [text, setText] = useState('');
  const [answer, setAnswer] = useState<Answer | null>(null);
  useScreenView({
    Name: 'Search',
    Results: answer ? String(Boolean(answer.coins?.length)) : 'none',
    SearchOption: 'name',
    SearchType: 'currencies',
  });

  const search = () =>
    send(coinsSearchRequestAction({query: text, currency: figures.currencyName}), end => {
      if (end === 'accepted') setAnswer({text, coins: listOf(store.getState().coins.search_payload)});
      // Another search screen may have asked meanwhile.
      else setAnswer({text});
    });

  const isSearchable = text.length >= SHORTEST;
  // Coins stand only under the text that found them.
  const found = isSearchable && answer?.text === text ? answer : null;
  const hasNone = found ? found.coins?.length === 0 : text !== '' && !isSearchable;
  return (
    <ScreenWrapper
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      behavior="padding"
      style={{flex: 1, backgroundColor: getColor('contentBackground')}}
    >
      <Header spokenTitle={lang('search.portfolio.placeholder')} onBack={navigation.goBack} />
      {hasNone ? <NoResults /> : null}
      {found && !hasNone ? (
        <View style={{flex: 1}}>
          <CoinsList
            data={found.coins ?? []}
            pinnedCoins={pinned}
            notifCoins={alerted}
            loading={isRunning ? 'pull' : null}
            connected={connected}
            {...figures}
            onPress={item => navigation.navigate('CoinInfoScreen', {item})}
            onRefresh={search}
            onGetAll={search}
          />
        </View>
      ) : null}
      <SearchBar
        autoFocus
        value={text}
        tooltip={lang('search.portfolio.placeholder')}
        onInput={({data}) => setText(data)}
        onSearch={search}
        searchFetching={isRunning}
        hasResults={Boolean(found?.coins?.length)}
      />
    </ScreenWrapper>
  );
}
