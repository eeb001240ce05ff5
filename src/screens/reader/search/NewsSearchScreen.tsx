/*
 * Lets the reader type a query, choose how strictly it has to match and browse what was found.
 * Typed text is kept here, while the results and the requests belong to `useNewsSearch`. `type`
 * stores the text and clears the results once it is too short to search for; `search` asks for the
 * current text. From the text, the results and the state of the request `shownPart` then picks
 * what fills the screen: recent searches, a note that nothing was found, or the list.
 */
import {useCallback, useState} from 'react';
import {Header} from '#/components/header/Header';
import {SearchBar} from '#/components/input/SearchBar';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {NoResults} from '#/components/loaders/NoResults';
import {NewsList} from '#/components/news/NewsList';
import {useApp} from '#/components/useApp';
import {NO_TAB} from '#/constants/newsLists';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import type {ScreenProps} from '#/types/navigation';
import type {NewsItem} from '#/types/news';
import {utils} from '#/utils';
import {useWholeView} from '../useWholeView';
import {isSearchable, shownPart, type MatchType} from './newsSearch';
import {RecentSearches} from './RecentSearches';
import {SearchParams} from './SearchParams';
import {useNewsSearch} from './useNewsSearch';

/**
 * Also a key of `openers` in readerReports.ts, so the two should change together.
 */
const FROM = 'Search';
/**
 * In milliseconds, handed to the search bar as its debounce.
 */
const TYPING_PAUSE = 500;

/** Finds articles by their titles. */
export function NewsSearchScreen({navigation}: ScreenProps<'NewsSearchScreen'>) {
  const {getStyle, lang, open} = useApp();
  const recent = useAppSelector(({app}) => app.search_recent);
  const {results, state, found, ask, askMore, clear} = useNewsSearch();
  const [searchText, setSearchText] = useState('');
  const [searchParam, setSearchParam] = useState<MatchType>('any');
  const [isChoosing, setChoosing] = useState(false);
  // Turns true with the first search that is really sent and stays so, even after the field is
  // cleared.
  const [hasSearched, setSearched] = useState(false);

  const hasItems = Boolean(results.items?.length);
  // `Results` is 'none' before the first search, and 'true' or 'false' as text from then on.
  useWholeView({
    Name: FROM,
    SearchType: 'news',
    SearchOption: searchParam === 'strict' ? 'exact' : 'partial',
    Results: hasSearched ? String(hasItems) : 'none',
  });

  // The match type can be passed in because a state that was just set is seen only on the next
  // render. Text that isn't searchable ends here, with no request and without counting as a
  // search.
  const search = (searchType = searchParam) => {
    if (!isSearchable(searchText)) return;
    setSearched(true);
    ask({searchQuery: searchText, searchType});
  };
  // Also runs when a recent search is chosen, and doesn't search by itself. While the text remains
  // searchable, the old results stay on the screen until others replace them.
  const type = (text: string) => {
    setSearchText(text);
    if (!isSearchable(text)) clear();
  };
  // Passes the new type on directly: `search()` would still read the old `searchParam` here and
  // repeat the search with the previous choice.
  const chooseMatch = (searchType: MatchType) => {
    setSearchParam(searchType);
    search(searchType);
  };
  // Keeps the same function between renders, so typing doesn't hand the list a new `onReact` with
  // each letter.
  const react = useCallback(
    (item: NewsItem) =>
      open({type: 'react', value: {newsData: item, fromScreen: FROM, isVisible: true, selvar: false}}),
    [open],
  );

  const isRunning = state === 'running';
  const part = shownPart({text: searchText, hasItems, state});
  // `search` is wrapped wherever it serves as a callback, as an argument from the caller would
  // otherwise land in `searchType`. The bar is told of results only when they belong to exactly
  // the text in the field: those for 'bit' don't count once it says 'bitc'.
  return (
    <ScreenWrapper
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      behavior="padding"
      style={getStyle(styles.screen)}
    >
      <Header spokenTitle={lang('search.news.title')} onBack={navigation.goBack} />
      <SearchParams
        searchParam={searchParam}
        onCheck={chooseMatch}
        isOpen={isChoosing}
        onToggle={() => setChoosing(!isChoosing)}
      />
      {part === 'recent' ? <RecentSearches data={recent} onChoose={type} /> : null}
      {part === 'nothing' ? <NoResults /> : null}
      {part === 'list' ? (
        <NewsList
          newsData={results}
          rubric={NO_TAB}
          fetching={isRunning}
          error={state === 'refused'}
          searchWord={searchText}
          getNewsCards={() => search()}
          onLoadMore={askMore}
          onReact={react}
          onScrollBegin={() => setChoosing(false)}
          analyticsScreen={FROM}
          analyticsTabName={FROM}
          // Clear of the fading edge of the options.
          paddingTop={32}
          style={{paddingBottom: 72}}
        />
      ) : null}
      <SearchBar
        autoFocus
        value={searchText}
        field="searchText"
        tooltip={lang('search.news.title')}
        debounce={TYPING_PAUSE}
        onInput={({data}) => type(data)}
        onSearch={() => search()}
        searchFetching={isRunning}
        // Who types on keeps the keyboard.
        hasResults={hasItems && found?.searchQuery === searchText}
      />
    </ScreenWrapper>
  );
}

const styles = styleTable({screen: {flex: 1, backgroundColor: 'contentBackground'}});
